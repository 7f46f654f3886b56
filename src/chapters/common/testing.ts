import { basename } from 'node:path';
import { expect, onTestFinished } from 'vitest';
import { app, Component, type Node, type Point } from '#engine';
import { PanelDef } from '#game/PanelDef';
import { UIManager } from '#game/panels/UIManager';
import { bubbleFaults } from '#game/plot/bubbleFaults';
import { drag } from '#game/touch/drag';
import { LevelSheet } from '#play/LevelSheet';
import { Player, type PlayerOptions } from '#play/Player';
import { middleInPicture } from '#play/visibleNodes';
import table from '../../bundles/res/json/hanzi_levelconfig.json';
import type { levelbase } from './levelbase.ts';
import { shangyehua } from './shangyehua.ts';

export interface Playthrough<T extends levelbase> {
  player: Player;
  /** The current level: after a loss it is a new one. */
  readonly level: T;
  /** "level_game_win" or "level_game_fail", as the level reported them. */
  ends: string[];
  /** True once the win is saved. */
  readonly isSaved: boolean;
}
const LOOK_INTERVAL = 0.1;
/** A fault counts after so many checks in a row: somebody may only run past. */
const MOMENTS = 3;
/** Fails each test in which a speech bubble covers what it must not, or is hidden by the clock or the title. */
class BubbleWatch extends Component {
  readonly misplaced = new Set<string>();
  #seen = new Map<string, number>();

  override start(): void {
    this.every(LOOK_INTERVAL, this.#look);
  }
  #look = (): void => {
    const mainView = UIManager.Instance.getUIByName(PanelDef.V_ChapterMain);
    const { tipBtn, timeBtn, resetBtn, backBtn, commitBtn, cdTimeNode, nameLbl } = mainView ?? {};
    const all = [tipBtn, timeBtn, resetBtn, backBtn, commitBtn, cdTimeNode, nameLbl?.node.parent];
    const taken = all.filter((one) => !!one?.activeInHierarchy);
    const faults = bubbleFaults(taken.map((one) => ({ ...one!.worldBox(), name: one!.name })));
    this.#seen = new Map(faults.map((fault) => [fault, (this.#seen.get(fault) ?? 0) + 1]));
    for (const [fault, times] of this.#seen) if (times >= MOMENTS) this.misplaced.add(fault);
  };
}

/** So many checks may pass between the player's last move and the decision. */
const AT_ONCE = 4;
/** Fails each test in which a level is decided too late: its clock ran on while the player could do nothing. */
class VerdictWatch extends Component {
  readonly late: string[] = [];
  #judged: levelbase | null = null;
  /** Checks since the player could do something. They count from the first touch on. */
  #looks = Number.NEGATIVE_INFINITY;

  override start(): void {
    this.every(LOOK_INTERVAL, this.#look);
    app.screen.onCapture('touch-end', () => (this.#looks = 0), this);
  }
  #look = (): void => {
    const level = UIManager.Instance.getUIByName(PanelDef.V_ChapterMain)?.curLevel;
    if (!level || level === this.#judged) return;
    this.#looks++;
    if (level.isDecided) {
      if (this.#looks > AT_ONCE) this.late.push(`decided ${(this.#looks * LOOK_INTERVAL).toFixed(1)} s late`);
      this.#judged = level;
      this.#looks = Number.NEGATIVE_INFINITY;
    } else if (canAct(level as AnyLevel)) this.#looks = Math.min(this.#looks, 0);
  };
}

const [WIDTH, HEIGHT] = (process.env.SIZE ?? '750x1334').split('x').map(Number);
/** A place in the level's 750 × 1334 picture, wherever that lies on a larger screen. */
export const onScene = (x: number, y: number): Point => ({ x: x + (WIDTH - 750) / 2, y: y + (HEIGHT - 1334) / 2 });

/** Records what levels report from now on. */
export function recordEnds(owner: object = {}): { ends: string[]; isSaved: boolean } {
  const heard = { ends: [] as string[], isSaved: false };
  for (const end of ['level_game_win', 'level_game_fail']) app.screen.on(end, () => heard.ends.push(end), owner);
  app.screen.on('level_save_win', () => (heard.isSaved = true), owner);
  return heard;
}
/** Opens a level, ready to be touched. `SIZE=1000x1334` plays it on another screen. */
export async function playLevel<T extends levelbase>(
  name: string,
  options: PlayerOptions = {},
): Promise<Playthrough<T>> {
  const player = await Player.open({ panel: name, ad: 'watched', size: { width: WIDTH, height: HEIGHT }, ...options });
  const mainView = () => UIManager.Instance.getUIByName(PanelDef.V_ChapterMain);
  await player.until(() => mainView()?.curLevel);
  const { misplaced } = app.screen.add(new BubbleWatch());
  const { late } = app.screen.add(new VerdictWatch());
  const stale: string[] = [];
  const heard = recordEnds();
  app.screen.on('level_game_win', () => stale.push(...staleHints(mainView()!.curLevel!)), heard);
  onTestFinished(() =>
    expect({ misplaced: [...misplaced], stale, late }).toEqual({ misplaced: [], stale: [], late: [] }),
  );
  const { ends } = heard;
  await player.until(() => !player.sees('UILoading'));
  await player.wait(0.05); // it begins in the frame after
  if (process.env.SHEETS) {
    const { target = '' } = Object.values(table).find(({ prefab }) => prefab === name) ?? {};
    if (target) mainView()?.setTitle(target);
    const { currentTestName = '', testPath = '' } = expect.getState();
    const own = testPath.includes(name) ? name : `${name} ${basename(testPath, '.test.ts')}`;
    new LevelSheet(player, own, currentTestName, ends, () => !!mainView()?.curLevel?.IsGameOver);
  }
  return {
    player,
    ends,
    get level() {
      return mainView()!.curLevel as T;
    },
    get isSaved() {
      return heard.isSaved;
    },
  };
}

/** Waits for the end and returns how the level ended. */
export async function waitForEnd({ player, ends }: Playthrough<levelbase>): Promise<string[]> {
  await player.until(() => ends.length, 40);
  return ends;
}
/** Buys a hint, which takes six seconds to come, and closes it. */
export async function readHint({ player }: Playthrough<levelbase>): Promise<void> {
  player.cutNetwork(6);
  await player.tap('tipBtn');
  await player.until(() => player.sees('ChapterTipPopup'));
  await player.wait(1);
  await player.tap('closeBtn');
}
/** The lines that the level speaks from now on. */
export function linesFromNow(level: levelbase): string[] {
  const said: string[] = [];
  const say = level.say.bind(level);
  level.say = (voice) => {
    said.push(voice);
    return say(voice);
  };
  return said;
}

/** Each kind of level has its own name for "the player may act now". */
interface AnyLevel {
  isFree?: boolean;
  cantouch?: boolean;
  can_click?: boolean;
  CanMoveNodeArrs?: readonly (Node | null)[];
  canDrag?(thing: Node): boolean;
  hasChance?: boolean;
  jiaQianBtn?: Node;
}
const isOpen = ({ isFree, cantouch, can_click }: AnyLevel): boolean => isFree ?? cantouch ?? can_click ?? true;
/** Whether the player can act. He may also have a last chance: a swipe, or a video that brings the missing money. */
const canAct = (level: AnyLevel): boolean => isOpen(level) || !!level.hasChance || !!level.jiaQianBtn?.active;
/** All that can be dragged now. */
function toolsOf(level: levelbase & AnyLevel): Node[] {
  const pieces = level.node.getAllBelow(drag).flatMap(({ isback, node }) => (isback ? node : []));
  const things = (level.CanMoveNodeArrs ?? []).flatMap((thing) => (thing && level.canDrag?.(thing) ? thing : []));
  return [...pieces, ...things].filter((thing) => thing.activeInHierarchy);
}
/** Numbers of the steps that are done. */
const doneSteps = (level: levelbase): number[] => [
  ...(level.node.find('shangyehuond')?.tryGet(shangyehua)?.hadUsedIds ?? []),
];
/** Hints of steps that are done, but not marked as done. The last step may be open: it can be the win itself. */
function staleHints(level: levelbase): string[] {
  const done = doneSteps(level);
  return level.daans.slice(0, -1).filter((_, step) => !done.includes(step));
}
/** For tests that begin near the end: all steps but the last are done. */
export function skipSteps(level: levelbase): void {
  for (const step of level.daans.slice(1).keys()) level.addShangYeHuaId(step);
}

/**
 * Checks the things to drag. A mere tap uses none of them up. A tool that is dropped on the middle of a goal
 * is accepted there, and not by another goal. `goals` has the paths of each tool's goals.
 */
export async function checkTools(
  game: Playthrough<levelbase>,
  goals: Record<string, readonly string[]> = {},
): Promise<void> {
  const { player } = game;
  // some levels don't report when their first steps are open
  const ready = () => player.until(() => isOpen(game.level as AnyLevel), 20).catch(() => {});
  await ready();
  for (const node of toolsOf(game.level)) {
    const before = doneSteps(game.level);
    await player.tap(middleInPicture(node.worldBox()));
    await player.wait(0.3);
    const isThere = node.isValid && node.active;
    const after = doneSteps(game.level);
    expect({ isThere, after }, `a tap on "${node.name}"`).toEqual({ isThere: true, after: before });
  }
  for (const [tool, places] of Object.entries(goals)) {
    const taken = new Set<number>();
    for (const place of places) {
      await ready();
      const before = doneSteps(game.level).length;
      await player.drag(tool, place);
      await player.wait(0.3);
      const done = doneSteps(game.level).slice(before);
      const steps = done.length;
      const isNew = !taken.has(done[0]);
      expect({ steps, isNew }, `"${tool}" on "${place}"`).toEqual({ steps: 1, isNew: true });
      taken.add(done[0]);
    }
  }
}
