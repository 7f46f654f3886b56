import { perRun } from '#engine';
import { isPlain } from '#game/common/collections';
import { GameStorage } from '#game/data/GameStorage';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { ServerConfig } from '#game/platform/ServerConfig';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import type { Hanzi_LevelConfig } from '#game/tables/rows';
import { BaseModel } from './BaseModel.ts';

export const PAGE = 6;

type Marks = Record<string, number>;
interface ChapterData {
  completeMap: Marks;
  unlockMap: Marks;
  tipMap: Marks;
  /** Place of the level entered last, in the table's order. */
  lastIndex: number;
}

/** The player's progress in the chapter mode. Changes are saved at once. */
export class chapterModel extends BaseModel<ChapterData> {
  static #run = perRun(() => new chapterModel());
  static get Instance(): chapterModel {
    return chapterModel.#run.get();
  }

  declare data: ChapterData & Record<string, unknown>;
  /** All levels of the table; empty until the list was built once. */
  #order: Hanzi_LevelConfig[] = [];

  constructor() {
    super('chapter', 'hanzi_chapter');
    this.#mend();
    EventCenter.regisEvent(EventController.GAME_DATA_CLEAR, this.reset, this);
  }
  #mend(): void {
    const { data } = this;
    for (const name of ['completeMap', 'unlockMap', 'tipMap'] as const) if (!isPlain(data[name])) data[name] = {};
    if (typeof data.lastIndex !== 'number') data.lastIndex = 0;
  }
  /** Forgets everything when the player begins anew. */
  reset(): void {
    this.data = {} as typeof this.data;
    this.#mend();
  }

  // ------------------------------------------------------------ the list

  /** The levels that the list shows, without banned ones. Those of the player's A/B group come first. */
  getChapters(): Hanzi_LevelConfig[] {
    this.#order = [...ConfigMgr.Instance.getHanziLevelConfig().values()];
    const { banlist, sceneAlist, sceneBlist } = ServerConfig.Instance.gameconfig.config;
    const shown = this.#order.filter(({ prefab }) => !banlist.includes(prefab));
    const first = GameStorage.Instance.getTwoSidesConfig() === 'b' ? sceneBlist : sceneAlist;
    const head = first.flatMap((name) => shown.find(({ id, prefab }) => prefab === name || String(id) === name) ?? []);
    return [...new Set([...head, ...shown])];
  }
  getCurrentPage(): number {
    return Math.floor(this.data.lastIndex / PAGE);
  }
  /** After the last one comes the first. */
  getNextLevel(id: number): Hanzi_LevelConfig | undefined {
    return this.#order[this.#placeOf(id) + 1] ?? this.#order[0];
  }
  #placeOf(id: number): number {
    return this.#order.findIndex((level) => level.id === id);
  }

  // ------------------------------------------------------------ progress

  complete(id: number): void {
    this.data.completeMap[id] = 1;
    const next = this.#placeOf(id) + 1;
    if (next > 0 && next < this.#order.length) {
      this.data.lastIndex = next;
      this.data.unlockMap[this.#order[next].id] = 1;
    }
    this.trySave();
  }
  checkComplete(id: number): number | undefined {
    return this.data.completeMap[id];
  }
  getLevelCompletedById(id: number): boolean {
    return !!this.checkComplete(id);
  }
  completeLevels(): number {
    return Object.keys(this.data.completeMap).length;
  }
  unlock(id: number): void {
    this.data.unlockMap[id] = 1;
    this.data.lastIndex = this.#placeOf(id);
    this.emit('unlock_prefab', id);
    this.trySave();
  }
  checkLock(id: number): boolean {
    return id !== this.#order[0]?.id && !this.checkComplete(id) && !this.data.unlockMap[id];
  }
  enterLevel(id: number): void {
    this.setLastIndex(this.#placeOf(id));
  }
  setLastIndex(place: number): void {
    this.data.lastIndex = place;
    this.trySave();
  }

  // ------------------------------------------------------------ no screen uses these at present

  hasNextLevel(id: number): boolean {
    return !!this.getNextLevel(id);
  }
  getLastIndex(): number {
    return this.data.lastIndex;
  }

  getLevelTipCount(id: number): number {
    return this.data.tipMap[id] ?? 0;
  }
  addLevelTipCount(id: number): void {
    this.data.tipMap[id] = this.getLevelTipCount(id) + 1;
    this.trySave();
  }
}
