import { label, type Node, type NodeOptions, node, ScrollView, scrollView, sprite, Widget } from '#engine';
import { COLOR } from '#game/kit/style';
import type { TrayLevel } from './TrayLevel.ts';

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

/** The strip of tools, and the tool that is pulled out of it in front of all nodes that are listed before. */
export function tray(level: TrayLevel, bottom = ABOVE_BUTTON): Node[] {
  const strip = scrollView('answerNodeMask', {
    x: -STRIP / 2,
    w: STRIP,
    h: TILE.h + 8,
    anchor: [0, 0.5],
    horizontal: true,
    layout: { gap: 8 },
  });
  strip.get(ScrollView).takesTouches = false;
  level.answers = strip.child('content');
  level.answers.name = 'Answers';
  level.pre = tile('pre', { active: false });
  level.curr_drag = tile('curr_drag', { active: false, z: 50 });
  return [
    sprite('tray', 'communal2/texture/well', { w: STRIP + 40, h: TILE.h + 32, use: [new Widget({ bottom })] }, [
      strip,
      level.pre,
    ]),
    level.curr_drag,
  ];
}
