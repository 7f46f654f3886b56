import { label, type Node, type NodeOptions, node, ScrollView, scrollView, sprite, Widget } from '#engine';
import { COLOR } from '#game/kit/style';

const TILE = { w: 114, h: 146 };
const STRIP = 650;
/** Clear of the main view's button. */
const ABOVE_BUTTON = 136;

function tile(name: string, options: NodeOptions = {}): Node {
  const text = label('name', '', { y: -52, size: 24, font: 'text', color: COLOR.brown, shrink: TILE.w - 12 });
  return node(name, { ...TILE, ...options }, [
    sprite('card', 'communal2/texture/card', { ...TILE }),
    sprite('map', null, { y: 16 }),
    text,
  ]);
}

/**
 * The strip of tools, and the tool that is pulled out of it in front of all nodes that are listed before. Returns both,
 * and what the level is filled with.
 */
export function tray(bottom = ABOVE_BUTTON) {
  const strip = scrollView('answerNodeMask', {
    x: -STRIP / 2,
    w: STRIP,
    h: TILE.h + 8,
    anchor: [0, 0.5],
    horizontal: true,
    layout: { gap: 8 },
  });
  strip.get(ScrollView).takesTouches = false;
  const answers = strip.child('content');
  answers.name = 'Answers';
  const pre = tile('pre', { active: false });
  const curr_drag = tile('curr_drag', { active: false, z: 50 });
  const well = { w: STRIP + 40, h: TILE.h + 32, use: [new Widget({ bottom })] };
  const shown = [sprite('tray', 'communal2/texture/well', well, [strip, pre]), curr_drag];
  return [shown, { answers, pre, curr_drag }] as const;
}
