import { describe, expect, test } from 'vitest';
import { CAST } from '#art/figures/cast';
import { ICON_BOXES } from '#art/icons';
import { eTaskLoopType } from '#game/data/TaskLoopManager';
import { unitConversionReverse as money } from '#game/tables/units';
import { ITEMS } from '../communal2/art/items.ts';
import { COVERS } from '../hanzi_chapters/art/covers.ts';
import { PHOTOS } from '../v_gameMail/art/photos.ts';
import * as pictures from './art/names.ts';
import res from './index.ts';
import { LADIES } from './ladyLevels.ts';

type Row = Record<string, any>;
const table = (name: string) => res.json![name] as Row[];

const names = Object.keys(res.json!);
const split = (text: string) => text.split('|').filter(Boolean);
const ids = (rows: Row[]) => rows.map((row) => row.id);
const unique = (values: unknown[]) => new Set(values).size === values.length;
const rising = (values: number[]) => values.every((value, i) => i === 0 || value >= values[i - 1]);

describe('every table', () => {
  test('has the same columns in every row', () => {
    for (const name of names) {
      const rows = table(name);
      const columns = Object.keys(rows[0]);
      for (const row of rows) {
        expect(Object.keys(row), name).toEqual(columns);
        expect(Object.values(row), `${name} ${row.id}`).not.toContain(null);
      }
    }
  });

  test('is numbered without gaps, so that callers can walk it', () => {
    const first: Record<string, number> = { chat: 1000 };
    const key: Record<string, string> = { lady: 'group', level: 'level' };
    for (const name of names) {
      const rows = name === 'top' ? table(name).filter((row) => row.type === 1) : table(name);
      const numbers = rows.map((row) => row[key[name] ?? 'id']);
      expect(numbers, name).toEqual(rows.map((_, i) => i + (first[name] ?? 1)));
    }
  });

  test('closes its colour tags, which the typewriter takes in pairs', () => {
    const texts = names.flatMap((name) => table(name).flatMap((row) => Object.values(row)));
    for (const text of texts.filter((value) => typeof value === 'string' && value.includes('<')))
      expect(text).toMatch(/^([^<]*<color=#[0-9a-f]{6}>[^<]+<\/color>)+[^<]*$/);
  });

  test('names only pictures that exist', () => {
    const { ITEM_ICONS, TRADE_ICONS, HEADS, EMOJI } = pictures;
    const chat = table('chat');
    const inLine = (text: string) => [...text.matchAll(/【(.+?)】/g)].flatMap(([, names]) => names.split(','));
    const used: [string[], Record<string, unknown>][] = [
      [table('item').map((row) => row.Icon), { ...ITEM_ICONS, ...ITEMS }],
      [['industry', 'invest', 'takeover'].flatMap((name) => table(name).map((row) => row.png)), TRADE_ICONS],
      [[...table('lady').flatMap((row) => [row.png, row.head]), ...table('incidet').map((row) => row.iconId)], HEADS],
      [chat.flatMap((row) => (row.type === 1 ? [row.TxtContent] : inLine(row.TxtContent))), EMOJI],
      [chat.filter((row) => row.type === 5).map((row) => row.TxtContent), PHOTOS],
      [table('top').map((row) => String(row.png)), { ...pictures.RIVAL_ICONS }],
      [table('hanzi_levelconfig').map((row) => row.icon), COVERS],
    ];
    for (const [names, known] of used) {
      expect(names.filter((name) => !(name in known))).toEqual([]);
      expect(Object.keys(known).filter((name) => !names.includes(name) && known !== EMOJI)).toEqual([]);
    }
    const icons = [ITEM_ICONS, TRADE_ICONS, EMOJI].flatMap((map) => Object.values(map));
    expect([...icons, ...pictures.RIVAL_ICONS].filter((name) => !(name in ICON_BOXES))).toEqual([]);
    expect(Object.values(HEADS).filter((name) => !(name in CAST))).toEqual([]);
    const looks = table('item').map(
      ({ Icon }) => `${ITEMS[Icon] ? Icon : ITEM_ICONS[Icon]} ${pictures.ITEM_HUES[Icon] ?? 0}`,
    );
    expect(looks.filter((look, i) => looks.indexOf(look) < i)).toEqual([]);
  });
});

describe('ladies', () => {
  const ladies = table('lady');
  const datable = ladies.filter((lady) => lady.homeSpine);

  test('who can be dated has all that a date needs', () => {
    const gifts = ['玫瑰花', '巧克力', '高定套装', '香水', '宝石', '包包', '跑车'];
    for (const lady of datable) {
      expect(gifts).toContain(lady.hobby);
      expect(split(lady.skin)).toHaveLength(2);
      for (const n of [1, 2, 3, 4, 11]) expect(split(lady[`taici${n}`])).toHaveLength(1);
      for (const n of [5, 6, 7]) expect(split(lady[`taici${n}`]).length).toBeGreaterThan(3);
    }
    for (const lady of ladies.filter((one) => !one.homeSpine))
      expect([lady.skin, lady.hobby, lady.job, lady.interest, lady.taici1, lady.taici5, lady.taici11].join('')).toBe(
        '',
      );
  });

  test('their lines can be names of sound files and fit a bubble', () => {
    for (const lady of ladies) {
      const lines = [lady.text, ...Array.from({ length: 11 }, (_, i) => split(lady[`taici${i + 1}`])).flat()];
      expect(unique(lines), lady.name).toBe(true);
      for (const line of lines) expect(line).toMatch(/^[^/\\|?:*"'<>\s]{5,28}$/);
    }
    expect(unique(ladies.map((lady) => lady.name))).toBe(true);
    expect(ladies.every((lady) => lady.age >= 20)).toBe(true);
  });

  test('ask only for a lady who can be hired before', () => {
    for (const { group, unlook } of ladies) {
      if (unlook === '0') continue;
      const [other, level] = unlook.split('|').map(Number);
      expect(other).toBeLessThan(group);
      expect(level).toBeLessThanOrEqual(10);
    }
  });

  test('earn and cost more with every level', () => {
    const levels = table('lady_attribute');
    for (const { group, name } of ladies) {
      const own = levels.slice(101 * (group - 1), 101 * group);
      expect(own.length, `levels of ${name} in ladyLevels.ts`).toBe(101);
      expect(own.map((row) => [row.group, row.level])).toEqual(own.map((_, level) => [group, level]));
      expect(rising(own.map((row) => money(row.afk))) && rising(own.map((row) => money(row.coin)))).toBe(true);
      expect(own[0].afk).toBe('0');
    }
  });

  test('earn and cost at the marked levels what was set for them', () => {
    for (const [i, { hire, second, afk }] of LADIES.entries()) {
      const own = table('lady_attribute').slice(101 * i, 101 * (i + 1));
      expect([own[0].coin, own[1].coin].map(Number)).toEqual([hire, second]);
      for (const [mark, level] of [1, 20, 50, 100].entries()) expect(own[level].afk / afk[mark]).toBeCloseTo(1, 9);
    }
  });
});

describe('items', () => {
  const items = table('item');
  const from = (place: number) => items.filter((item) => item.From === place);

  test('belong to their places', () => {
    const places = [0, 1, 2, 3, 4, 5, 6, 7, 8, 10];
    expect(new Set(items.map((item) => item.From))).toEqual(new Set(places));
    expect(items.every((item) => money(item.Value) > 0 && [0, 1, 2].includes(item.Rank))).toBe(true);
    expect(unique(items.map((item) => item.Name))).toBe(true);
    expect(items.filter((item) => item.Name.length > 5 || item.Text.length > 24)).toEqual([]);
  });

  test('the sea has common and precious catches, and four that only the net brings', () => {
    const catches = from(4).filter((item) => item.Rank < 1);
    // the yard compares the bare text with 20000: a value with a unit counts as precious
    const common = catches.filter((item) => Number(item.Value) <= 20000);
    expect(common.length, 'things of the sea worth 20000 or less').toBeGreaterThan(0);
    expect(catches.length - common.length, 'things of the sea worth more than 20000').toBeGreaterThan(0);
    expect([21, 22, 23, 49].map((id) => items[id - 1].Name)).toEqual(['珍珠', '玉如意', '金色茶碗', '海灵芝']);
  });

  test('the grocer has enough plain goods to fill nine places', () => {
    const goods = from(3);
    expect(goods.filter((item) => item.Rank !== 1).length).toBeGreaterThanOrEqual(9);
    for (const id of [8, 38, 39, 9, 43, 10, 44, 41, 42]) expect(ids(goods)).toContain(id);
  });

  test('can be put together only from items that exist', () => {
    for (const { compose } of table('exchange'))
      for (const id of split(compose)) expect(ids(items)).toContain(Number(id));
  });
});

describe('phone threads', () => {
  const threads = table('incidet');
  const chat = table('chat');
  const line = (code: number) => chat[code - 1000];
  const turns = (codes: string) =>
    codes.split(',').map((entry) => {
      const [turn, list] = entry.split('|');
      return { turn: Number(turn), codes: list.split('-').map(Number) };
    });

  test('use every line once, in the order in which it is said', () => {
    const said = threads.flatMap(({ ByAnswer, MyAnswer }) => {
      const replies = turns(MyAnswer);
      const spoken = turns(ByAnswer);
      expect(spoken.map(({ turn }) => turn)).toEqual(spoken.map((_, i) => i + 1));
      expect(spoken.length).toBeLessThan(11);
      expect(replies.every(({ turn }) => turn <= spoken.length)).toBe(true);
      return spoken.flatMap(({ turn, codes }) => [
        ...codes,
        ...(replies.find((reply) => reply.turn === turn)?.codes ?? []),
      ]);
    });
    expect(said).toEqual(ids(chat));
    expect(new Set(chat.map((row) => row.type))).toEqual(new Set([0, 1, 3, 5, 6]));
  });

  test('replies fit the button, and the inbox previews are words', () => {
    for (const { ByAnswer, MyAnswer } of threads) {
      const spoken = turns(ByAnswer).flatMap(({ codes }) => codes);
      for (const code of [spoken[0], spoken.at(-1)!]) expect(line(code).type).toBe(0);
      for (const code of spoken.filter((one) => line(one).type === 3))
        expect(money(line(code).TxtContent)).toBeGreaterThan(0);
      for (const code of turns(MyAnswer).flatMap(({ codes }) => codes)) {
        expect([0, 1]).toContain(line(code).type);
        expect(line(code).TxtContent.length).toBeLessThanOrEqual(8);
      }
    }
    expect(chat.filter((row) => row.TxtContent.length > 26)).toEqual([]);
  });

  test('the story sends the first six, the player level the others', () => {
    expect(threads.slice(0, 6).every(({ date }) => date === 0)).toBe(true);
    const dates = threads.slice(6).map(({ date }) => date);
    expect(rising([1, ...dates])).toBe(true);
    // a later thread of a sender takes the place of the first
    expect(unique(threads.slice(6).map(({ ByName, date }) => `${ByName} ${date}`))).toBe(true);
    const story = new Set(threads.slice(0, 6).map(({ ByName }) => ByName));
    expect(threads.slice(6).filter(({ ByName }) => story.has(ByName))).toEqual([]);
  });
});

test('trade assets grow dearer and pay more', () => {
  for (const name of ['industry', 'invest', 'takeover']) {
    const rows = table(name);
    expect(rising(rows.map((row) => money(row.value))) && rising(rows.map((row) => money(row.income))), name).toBe(
      true,
    );
    expect(
      rows.every((row) => row.name.length <= (name === 'invest' ? 3 : 5)),
      name,
    ).toBe(true);
  }
});

test('rivals have names of their own, and each is a lower level than the one before', () => {
  const rivals = table('top');
  expect(unique(rivals.map((rival) => rival.name))).toBe(true);
  expect(rivals.every(({ name }) => name.length >= 2 && name.length <= 9)).toBe(true);
  const best = rivals.filter((rival) => rival.type === 2);
  expect(ids(best)).toEqual(best.map((_, i) => 1001 + i));
  expect(best.every(({ level }, i) => i === 0 || level < best[i - 1].level)).toBe(true);
});

test('each loop task is counted by some action', () => {
  expect(ids(table('cycle')).filter((id) => !(id in eTaskLoopType))).toEqual([]);
});

test('rewards and loop tasks point at rewards that exist', () => {
  const rewards = ids(table('reward'));
  const named = [
    ...table('online').flatMap((row) => split(row.reward).map(Number)),
    ...table('cycle').map((row) => row.reward),
  ];
  expect(named.filter((id) => !rewards.includes(id))).toEqual([]);
});
