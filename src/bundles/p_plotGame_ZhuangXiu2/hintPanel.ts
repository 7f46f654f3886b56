import { BlockInput, type ButtonOptions, type Node, node, sprite } from '#engine';
import { textButton } from '#game/kit/ButtonFace';
import { popupFrame, well } from '#game/kit/furniture';
import { heading } from '#game/kit/style';
import { art } from './places.ts';

const STEPS = [
  ['communal2/texture/coin', '把硬币拖到圆圈上，坏的变新的'],
  [art('cheese'), '硬币不够？奶酪拖到老鼠洞，再请一位帮手'],
  [art('maozi'), '帽子挡路？用力甩出去'],
] as const;

/** Covers the scene while it is read. */
export function hintPanel(close: ButtonOptions['click']): Node {
  const step = ([picture, words]: (typeof STEPS)[number], i: number) =>
    well({ y: 150 - i * 136, w: 620, h: 122 }, [
      sprite('icon', picture, { x: -246, w: 84, h: 84, anchor: [0.5, 0.5] }),
      heading('words', words, { x: 44, size: 32, wrap: 450, line: 42 }),
    ]);
  return node('tipNode', { w: 1500, h: 2100, z: 40, active: false, use: [new BlockInput()] }, [
    sprite('mask', 'communal2/texture/white', { w: 1500, h: 2100, color: 0, opacity: 178 }),
    popupFrame('提示', { h: 640, close }, [
      ...STEPS.map(step),
      textButton('know', '知道了', { y: -236, tone: 'green', click: close }),
    ]),
  ]);
}
