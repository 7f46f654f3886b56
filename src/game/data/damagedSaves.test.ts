import { beforeEach, expect, test, vi } from 'vitest';
import { Player } from '#play/Player';
import { eRemakeType } from '../TypeManager.ts';
import { BuildDataMgr } from './BuildDataMgr.ts';
import { DataManager } from './DataManager.ts';
import { GameStorage } from './GameStorage.ts';
import { HaremDataMgr } from './HaremDataMgr.ts';
import { PlotDataMgr } from './PlotDataMgr.ts';
import { StorageData } from './StorageData.ts';
import { openRecords } from './testing.ts';

const KEY = '青禾物语';
const TEXTS = ['', 'null', 'true', '-1', '1e400', 'NaN', '{}', '[]', '[null]', '{"_isMap":true}', '"x"', '[[1,{}]]'];
const ENTRIES = [
  '[[1,null]]',
  '[[null,1]]',
  '[[1,{"lock":"yes"}],[2]]',
  '7',
  '[1]',
  '[[99,-5]]',
  '[["__proto__",{"a":1}]]',
];

beforeEach(() => {
  for (const kind of ['log', 'warn', 'error'] as const) vi.spyOn(console, kind).mockImplementation(() => {});
});

/** A whole saved game, and copies of it with some values cut off, mixed up or from elsewhere. */
function saves() {
  const host = openRecords();
  DataManager.Instance!.reSetGame();
  GameStorage.Instance.resetData();
  GameStorage.Instance.save();
  const whole = { ...host.saved };
  const pick = <T>(list: readonly T[]) => list[Math.floor(host.random() * list.length)];
  const damage = [
    () => pick(TEXTS),
    () => `{"_isMap":true,"entries":${pick(ENTRIES)}}`,
    () => String((host.random() - 0.5) * 10 ** Math.floor(host.random() * 300)),
    () => pick(Object.values(whole)),
    (text: string) => text.slice(0, Math.floor(host.random() * text.length)),
    (text: string) => text.replace(/[\d:]/, pick(['', '"', '{', '-9'])),
  ];
  return (count: number) => {
    const hurt = Array.from({ length: count }, () => pick(Object.keys(whole)));
    const save = { ...whole };
    for (const key of hurt) save[key] = pick(damage)(save[key]);
    return { hurt, save };
  };
}

/** All fields as the game has read them, each beside its default. */
const readFields = () =>
  [...DataManager.Instance!.allDataManager, GameStorage.Instance].flatMap((record) => {
    const { data } = record as unknown as { data: Record<string, unknown> };
    const initial = new (data.constructor as new () => Record<string, unknown>)();
    return Object.entries(data).map(([field, value]) => ({ field, value, initial: initial[field] }));
  });

test('a damaged field gets a valid value, and all other fields keep theirs', { tags: 'long' }, () => {
  const damaged = saves();
  const kind = (value: unknown) =>
    value instanceof Map ? 'map' : Array.isArray(value) ? 'list' : value === undefined ? 'boolean' : typeof value;
  const faults: string[] = [];
  for (let round = 0; round < 2000; round++) {
    const { hurt, save } = damaged(3);
    // flying cash is added to the cash
    if (hurt.includes(`${KEY}cashOnItsWay`)) hurt.push(`${KEY}GemCount`);
    // the task follows from the event
    if (hurt.includes(`${KEY}currEvent`)) hurt.push(`${KEY}plotTask`);
    openRecords(save);
    for (const { field, value, initial } of readFields()) {
      const untouched = !hurt.includes(KEY + field) && !hurt.includes(`KOWL${field}`) && field !== 'homeHouseState';
      const text = StorageData.toText(value);
      const sound = kind(value) === kind(initial) && (typeof value !== 'number' || Number.isFinite(value));
      if (!sound || (untouched && text !== StorageData.toText(initial))) faults.push(`${field}: ${text}`);
    }
  }
  expect(faults).toEqual([]);
  expect(BuildDataMgr.Instance.getRemakeType()).toBeLessThanOrEqual(eRemakeType.LV6);
});

test('levels and ids of a damaged save are limited to those in the tables', () => {
  const saved = (field: string, text: string) => ({ [KEY + field]: text });
  for (const [bad, lady, intimacy] of [
    [1e6, 100, 3],
    [2.5, 2, 2],
    [-7, 0, 0],
  ]) {
    openRecords({
      ...saved('secretaryList', StorageData.toText(new Map([[1, bad]]))),
      ...saved('intimacyList', StorageData.toText(new Map([[1, { level: bad, intimacy: 5 }]]))),
      ...saved('curLoopTaskId', String(bad)),
    });
    const ladies = HaremDataMgr.Instance;
    expect(ladies.getSecretaryListStateById(1)).toBe(lady);
    expect(ladies.getIntimacyListStateById(1)).toEqual({ level: intimacy, intimacy: 5 });
    expect(PlotDataMgr.Instance.getCurTaskLoopId()).toBe(-1);
  }
});

test('the game starts and runs with any damaged save', { tags: 'long' }, async () => {
  const damaged = saves();
  for (let seed = 0; seed < 20; seed++) {
    const { save } = damaged(20);
    const player = await Player.open({ save: { ...save, KOWLisNewPlayer: 'false', KOWLgameStep: '3' }, seed });
    await player.wait(12);
    expect((await player.state()).panels).toContain('V_GameLobby');
    player.close();
  }
});
