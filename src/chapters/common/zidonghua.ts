import { type Node, type Point, perRun, type TouchEvent, touchEndOf, tween } from '#engine';
import { HanZiDataMgr } from '#game/data/HanZiDataMgr';
import { PlatformConfig } from '#game/platform/PlatformConfig';
import { ePlatformType } from '#game/TypeManager';
import type { levelbase } from './levelbase.ts';

const STREAMS = [ePlatformType.Pc_ZhiBo, ePlatformType.Pc_DuanShiPing];
export const isStreamed = (): boolean => STREAMS.includes(PlatformConfig.PlatformType);
const GLIDE = 0.5;
type Fields = Record<string, unknown> & Record<string, (event: TouchEvent, data: string) => void>;

/** Autoplay: plays a level on streamers' screens while nobody touches it. */
export class zidonghua {
  static #run = perRun(() => new zidonghua());
  static getInstance(): zidonghua {
    return zidonghua.#run.get();
  }

  /** Called whenever the level waits for the player; `flag` names its field that lets it act. */
  randomChoose(level: levelbase, flag: string): void {
    if (!HanZiDataMgr.Instance.IsRandomChoose || !isStreamed()) return;
    const isWaiting = level.yanchitime > 0;
    level.yanchitime = level.jiangeTime;
    if (isWaiting) return;
    this.#open(level, flag);
    level.startChoose();
  }
  /** A drag: the piece glides to its place, then the level judges the drop. */
  chooseControlNeedMove(
    level: levelbase,
    flag: string,
    node: Node,
    { x, y }: Point,
    method: string,
    _unused?: unknown,
    data = '',
  ): void {
    tween(node)
      .to(GLIDE, { x, y })
      .call(() => this.chooseControlNeedClick(level, flag, node, method, _unused, data))
      .start();
  }
  chooseControlNeedClick(
    level: levelbase,
    flag: string,
    node: Node,
    method: string,
    _unused?: unknown,
    data = '',
  ): void {
    this.#open(level, flag);
    (level as unknown as Fields)[method](touchEndOf(node), data);
  }
  #open(level: levelbase, flag: string): void {
    (level as unknown as Record<string, unknown>)[flag] = true;
  }
}
