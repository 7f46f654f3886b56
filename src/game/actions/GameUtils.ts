import { app, clamp, type Node } from '#engine';
import { random, shuffled } from '../common/chance.ts';
import { PlayerDataMgr } from '../data/PlayerDataMgr.ts';
import { isTestBuild } from '../platform/hostObject.ts';
import { compareVersions } from '../platform/inDouyin.ts';
import { Tool } from '../platform/Tool.ts';
import { GlobalGold } from '../widgets/GlobalGold.ts';
import { WorldNodeMgr, WorldTargetName } from '../widgets/WorldNodeMgr.ts';
import { GameLoads } from './GameLoads.ts';

const LAUNCH_DATE = 'lastLaunchDate';
const twoDigits = (value: number) => String(value).padStart(2, '0');
const today = () => new Date(app.host.now());
const dateText = (date: Date) => `${date.getFullYear()}/${date.getMonth() + 1}/${date.getDate()}`;

export class GameUtils extends GameLoads {
  // ------------------------------------------------------------ texts

  static secondsToDaysHours(seconds: number): { days: number; hours: number } {
    return { days: Math.floor(seconds / 86400), hours: Math.floor((seconds % 86400) / 3600) };
  }
  static compareVersions = compareVersions;

  // ------------------------------------------------------------ days

  static isNewDay(): boolean {
    const stored = app.host.storage.get(LAUNCH_DATE);
    if (!stored) {
      Tool.log('没有日期存储记录！');
      return true;
    }
    // earlier versions wrote the date as the device does
    const date = new Date(stored);
    if (Number.isNaN(date.getTime())) return stored !== today().toLocaleDateString();
    return dateText(date) !== dateText(today());
  }
  static updateLastLaunchDate(): void {
    app.host.storage.set(LAUNCH_DATE, dateText(today()));
  }

  // ------------------------------------------------------------ the rest

  static judgeIsEnvVersion = isTestBuild;

  /** Lets coins fly from the node to the cash display, and pays the amount when they arrive. */
  static async goldFlyEffect(node: Node, amount: number, target = WorldTargetName.RewardPos): Promise<void> {
    const arrive = PlayerDataMgr.Instance.sendCash(amount);
    const to = WorldNodeMgr.Instance.getWorldTargetPosByName(target);
    if (node.isValid && node.parent) {
      const coins = node.add(new GlobalGold());
      await coins.goldCoinFlying(node.toWorld(), to, node.parent);
      coins.destroy();
    }
    arrive();
  }

  /** Completes the last step of the lobby's guide once the first three are done. */
  static ForcedGuideLottery(): void {
    const player = PlayerDataMgr.Instance;
    const done = (step: number) => player.getSyncLobbyGuideStateByStep(step);
    if (done(4) === false && done(1) && done(2) && done(3)) player.setSyncLobbyGuideState(4, true);
  }

  // ------------------------------------------------------------ no screen uses these at present

  static isNumber(value: unknown): value is number {
    return typeof value === 'number';
  }
  static isBoolean(value: unknown): value is boolean {
    return typeof value === 'boolean';
  }

  /** Items that are in only one of the two lists. */
  static arrayDifference<T>(a: readonly T[], b: readonly T[]): T[] {
    return [...a.filter((item) => !b.includes(item)), ...b.filter((item) => !a.includes(item))];
  }
  static arraysEqual(a: readonly unknown[], b: readonly unknown[]): boolean {
    const same = (x: unknown, y: unknown) =>
      Array.isArray(x) && Array.isArray(y) ? GameUtils.arraysEqual(x, y) : x === y;
    return a.length === b.length && a.every((item, i) => same(item, b[i]));
  }
  static shuffleArray = shuffled;
  /** Shuffles the list in place and returns its first items. */
  static shuffleAndSelect<T>(list: T[], count: number): T[] {
    list.splice(0, Infinity, ...shuffled(list));
    return list.slice(0, count);
  }
  /** Each distinct item with its number of occurrences. */
  static countOccurrences<T>(list: readonly T[]): Map<T, number> {
    const counts = new Map<T, number>();
    for (const item of list) counts.set(item, (counts.get(item) ?? 0) + 1);
    return counts;
  }
  static transformArray(ids: readonly number[]): { id: number; count: number }[] {
    return [...GameUtils.countOccurrences(ids)].sort(([a], [b]) => a - b).map(([id, count]) => ({ id, count }));
  }
  /** From `min` up to, but not including, `max`. */
  static getRanNumber(min: number, max: number, whole = true, mode = 'floor'): number {
    const drawn = random(min, max);
    if (!whole) return drawn;
    return mode === 'floor' ? Math.floor(drawn) : Math.ceil(drawn);
  }
  /** `max` included. */
  static getClosureRanNumber(min: number, max: number, whole = true, mode = 'floor'): number {
    return GameUtils.getRanNumber(min, max + 1, whole, mode);
  }
  static mapValue(value: number, inMin: number, inMax: number, outMin: number, outMax: number): number {
    const part = (clamp(value, inMin, inMax) - inMin) / (inMax - inMin);
    const mapped = outMin + part * (outMax - outMin);
    // halves are rounded away from zero
    return Math.sign(mapped) * Math.round(Math.abs(mapped)) + 0;
  }
  /** Compound growth. */
  static calculateIncrease(base: number, times: number, rate: number): number {
    let value = base;
    for (let i = 0; i < times; i++) value += value * rate;
    return Math.round(value);
  }

  /** "HH:MM" */
  static timeConversion(seconds: number): string {
    return `${twoDigits(Math.floor(seconds / 3600))}:${twoDigits(Math.floor((seconds % 3600) / 60))}`;
  }
  /** "MM:SS" */
  static timeMinuteConversion(seconds: number): string {
    return `${twoDigits(Math.floor(seconds / 60))}:${twoDigits(seconds % 60)}`;
  }
  static getVerticalName(chars: readonly string[]): string | undefined {
    return chars.length >= 1 && chars.length <= 6 ? chars.join('\n') : undefined;
  }
  /** The value of an id in "1:a|2:b". */
  static getContentById(text: string, id: string | number): string | null {
    const start = text.indexOf(`${id}:`);
    return start < 0
      ? null
      : text
          .slice(start + `${id}:`.length)
          .split('|')[0]
          .trim();
  }

  static setGpPropertyGameGot(_a?: unknown, _b?: unknown, _c?: unknown): void {}
  static exampleFunction(flag: boolean): string {
    Tool.log(`条件为 ${flag}`);
    return `返回值为 ${flag}`;
  }

  static #last = { scene: null as Node | null, time: 0, rest: 0 };
  /** Drops calls that follow the last accepted one too soon, whoever makes them. */
  static throttle(call: () => void, ms = 100): void {
    const { scene, time, rest } = GameUtils.#last;
    if (scene === app.scene && app.since(time) < rest) return;
    GameUtils.#last = { scene: app.scene, time: app.host.now(), rest: ms / 1000 };
    call();
  }

  /** "/root/…/name" of the first node of that name. */
  static findNodePath(root: Node, name: string): string | null {
    if (root.name === name) return `/${name}`;
    for (const child of root.children) {
      const path = GameUtils.findNodePath(child, name);
      if (path) return `/${root.name}${path}`;
    }
    return null;
  }
}
