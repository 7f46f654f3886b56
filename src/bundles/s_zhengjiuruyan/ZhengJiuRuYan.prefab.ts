import { Button, figure, handler, Label, node, type Prefab, Sprite, sprite } from '#engine';
import { gemChamber } from '#game/gems/chamber';
import { gemBall, gemBlock } from '#game/gems/prefabs';
import { textButton } from '#game/kit/ButtonFace';
import { CoverScreen } from '#game/kit/CoverScreen';
import { pill, speechBubble, titleRibbon } from '#game/kit/panelParts';
import { bright } from '#game/kit/style';
import { HintHand, hintHand } from '#game/plot/HintHand';
import { ZhengJiuBg } from './ZhengJiuBg.ts';
import { ZhengJiuBlockItem } from './ZhengJiuBlockItem.ts';
import { ZhengJiuRuYan } from './ZhengJiuRuYan.ts';
import { ZhengJiuStoneItem } from './ZhengJiuStoneItem.ts';

const FOLDER = 's_zhengjiuruyan/texture';
const art = (name: string) => `${FOLDER}/${name}`;
const INK = 0x3a2213;
/** Relative to her chest. */
const HER_FEET = -250;

const yuan: Prefab = () => {
  const ball = gemBall(FOLDER);
  ball.add(new ZhengJiuStoneItem());
  return ball;
};
const gezi: Prefab = () => gemBlock(new ZhengJiuBlockItem(), FOLDER);

export const ZhengJiuRuYanPrefab: Prefab = () => {
  const view = new ZhengJiuRuYan();
  const bg = new ZhengJiuBg();
  const { childs, qiangs, qius, qiang1, qiang2, dig, parts } = gemChamber(FOLDER, 130);
  const her = (name: string, play: string) =>
    node(name, {}, [figure('ruyan', 's_zhengjiuruyan/spine/ruyan', { y: HER_FEET, scale: 1.5, play })]);
  const hand = hintHand([]);
  const nv1 = her('nv1', 'cry');
  const nv2 = her('nv2', 'fear');
  const xqs = node('xqs', {}, [sprite('ring', art('ring'), { x: 34, y: 20, scale: [1, 0.5] })]);
  const say = speechBubble('say', '快救我出去！', { x: 200, y: 326, w: 220, active: false });
  const backNode = node('backNode', { x: -291, y: 630 }, [
    textButton('back', '返回', { y: -19, w: 128, size: 'S', tone: 'coral', click: handler(view, 'closeGame') }),
  ]);
  const { tipNode, ...tipParts } = tip(view);
  view.fillWith({
    bg,
    dig,
    SceneArrs: [childs, qiangs, qius, qiang1, qiang2],
    ArrPres: [yuan, gezi],
    hand: hand.get(HintHand),
    nv1,
    nv2,
    xqs,
    say,
    backNode,
    tipNode,
    ...tipParts,
  });
  return node('ZhengJiuRuYan', { w: 750, h: 1334, use: [view] }, [
    node('place', { w: 1000, h: 1634, use: [new CoverScreen()] }, [sprite('bg', art('cellar'), { use: [bg] })]),
    node('ruyan', { x: -75, y: 160 }, [nv1, nv2, xqs]),
    ...parts,
    say,
    hand,
    tipNode,
    backNode,
  ]);
};

function tip(view: ZhengJiuRuYan) {
  const count = bright('qiuNum', '', INK, { size: 32, x: 12, color: 0xffe27a });
  const seconds = bright('cdLabel', '', INK, { size: 29, x: -60, anchor: [0, 0.5], align: 'left' });
  const fill = sprite('jingdu', 'communal2/texture/progressFill/yellow', { w: 262, h: 38 });
  fill.get(Sprite).fill = { from: 'left', range: 0.1 };
  const clear = textButton('clearBtn', '清除宝石', {
    x: 245,
    y: -209,
    w: 200,
    size: 'S',
    tone: 'purple',
    click: handler(view, 'clearBtn'),
  });
  const tipNode = node('tipNode', { y: 630 }, [
    titleRibbon('消除宝石，拯救如烟', { x: -6, y: -27, w: 380 }),
    pill('clock', { x: -208, y: -127, w: 246, h: 58 }, [sprite('icon', art('clock'), { x: -98, y: 2 }), seconds]),
    sprite('left', 'communal2/texture/progressTrack', { x: 210, y: -127, w: 270, h: 46 }, [
      fill,
      bright('before', '还要掉', INK, { size: 30, x: -68 }),
      count,
      bright('after', '颗球', INK, { size: 30, x: 78 }),
    ]),
    clear,
  ]);
  return {
    tipNode,
    qiuNum: count.get(Label),
    cdLabel: seconds.get(Label),
    jingdu: fill.get(Sprite),
    button1: clear.get(Button),
  };
}
