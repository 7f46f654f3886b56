import { Label, type Node, stopTweens, tween } from '#engine';
import { fromPool, Pool } from '#game/common/Pool';
import { unitConversion } from '#game/tables/units';
import { SIDES, type Side } from './sides.ts';

const HARM = 'v_fight/prefab/harmPref';

/** The lost health rises over the fighter. */
export async function showHarm(content: Node, side: Side, harm: number): Promise<void> {
  const number = await fromPool(HARM, content);
  if (!number) return;
  const { rest, harm: look } = SIDES[side];
  stopTweens(number);
  content.addChild(number);
  number.set({ x: rest.x, y: 0, opacity: 255, scale: 0.6, color: look.color });
  number.get(Label).set({ text: `-${unitConversion(harm)}`, stroke: look.stroke });
  tween(number)
    .to(0.3, { y: 300, scale: 1 }, 'sineInOut')
    .to(0.1, { opacity: 0 }, 'sineInOut')
    .call(() => Pool.put(HARM, number))
    .start();
}

/** Tints and flattens a fighter who has been hit, for a moment. */
export function flinch(figure: Node, side: Side): void {
  const { scaleY } = SIDES[side].rest;
  stopTweens(figure);
  figure.set({ color: 0x9fdcff, scaleY: scaleY * 0.93 });
  tween(figure).to(0.14, { color: 0xffffff, scaleY }, 'backOut').start();
}
