import { Button, figure, handler, Label, type Node, node, type Prefab, Skeleton, Sprite, sprite } from '#engine';
import { gemChamber } from '#game/gems/chamber';
import { COLUMNS, ROWS } from '#game/gems/GemGrid';
import { gemBall, gemBlock } from '#game/gems/prefabs';
import { textButton } from '#game/kit/ButtonFace';
import { CoverScreen } from '#game/kit/CoverScreen';
import { bright } from '#game/kit/style';
import { HintHand, hintHand } from '#game/plot/HintHand';
import { guhuaBg_huiyi } from '../../common/guhuaBg.ts';
import { levelRoot } from '../../common/level.prefab.ts';
import { fangkuaiScript } from './fangkuaiScript.ts';
import type { GemLevel } from './GemLevel.ts';
import { shiTouScript } from './shiTouScript.ts';

const INK = 0x3a2213;
/** Balls reach to her waist. */
const HER_FEET = -184;

/**
 * A level of this kind, with the pictures of its own bundle. The smaller `wallX`, the later its walls close: they must not
 * do so before the clock runs out, or nobody is ever offered more time.
 */
export function gemScene(name: string, level: GemLevel, wallX: number): Node {
  const folder = `${name}/texture`;
  const yuan: Prefab = () => {
    const ball = gemBall(folder);
    ball.add(new shiTouScript());
    return ball;
  };
  const { childs, qiangs, qius, qiang1, qiang2, dig, parts } = gemChamber(folder, wallX);
  const bg = new guhuaBg_huiyi();
  const her = figure('her', `${name}/spine/her`, { y: HER_FEET, scale: 1.5 });
  const hand = hintHand([]);
  const bianhao = coordinates(childs);
  const still = left();
  const cut = tool(level);
  level.fillWith({
    bg,
    dig,
    SceneArrs: [childs, qiangs, qius, qiang1, qiang2],
    ArrPres: [yuan, () => gemBlock(new fangkuaiScript(), folder)],
    SpineArrs: [her.get(Skeleton)],
    qiuNum: still.child('qiuNum').get(Label),
    jingdu: still.child('jingdu').get(Sprite),
    bianhao,
    button1: cut.get(Button),
    hand: hand.get(HintHand),
  });
  return levelRoot(name, level, [
    node('place', { w: 1000, h: 1634, use: [new CoverScreen()] }, [sprite('bg', `${folder}/place`, { use: [bg] })]),
    her,
    ...parts,
    bianhao,
    still,
    cut,
    hand,
  ]);
}

/** How many balls must still fall. */
function left(): Node {
  const count = bright('qiuNum', '', INK, { size: 32, x: 12, color: 0xffe27a });
  const fill = sprite('jingdu', 'communal2/texture/progressFill/yellow', { w: 242, h: 38 });
  fill.get(Sprite).fill = { from: 'left', range: 0.1 };
  return sprite('left', 'communal2/texture/progressTrack', { x: -236, y: 462, w: 250, h: 46 }, [
    fill,
    bright('before', '还要掉', INK, { size: 28, x: -64 }),
    count,
    bright('after', '颗球', INK, { size: 28, x: 74 }),
  ]);
}
/** Takes out a single gem. */
const tool = (level: GemLevel): Node =>
  textButton('button1', '清除宝石', {
    x: 166,
    y: 462,
    w: 176,
    size: 'S',
    tone: 'green',
    click: handler(level, 'btn_1'),
  });
/** A to K and 1 to 10 along the edges of the gems. */
function coordinates({ x, y }: Node): Node {
  const mark = (text: string, at: { x: number; y: number }) => bright(`at${text}`, text, INK, { size: 24, ...at });
  return node('bianhao', { x, y, active: false }, [
    ...Array.from({ length: COLUMNS }, (_, i) => mark(String.fromCharCode(65 + i), { x: 65 * i - 295, y: -142 })),
    ...Array.from({ length: ROWS }, (_, i) => mark(`${i + 1}`, { x: -317, y: -180 - 65 * i })),
  ]);
}
