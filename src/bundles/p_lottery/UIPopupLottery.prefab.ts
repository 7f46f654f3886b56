import { button, handlers, type Node, node, type Prefab, sprite, tween } from '#engine';
import { MULTIPLE_TIME } from '#game/data/PlayerDataMgr';
import { textButton } from '#game/kit/ButtonFace';
import { confetti, nightMask, rays } from '#game/kit/celebration';
import { popupFrame } from '#game/kit/panelParts';
import { bright, heading } from '#game/kit/style';
import { callToActionPulse } from '#game/motion/ComBreathe';
import { Pointer } from './Pointer.ts';
import { DropLibs } from './sectors.ts';
import { UIPopupLottery } from './UIPopupLottery.ts';

const WHEEL_Y = 70;
const SECTORS = ['double', 'triple', 'quadruple', 'quintuple', 'decuple'];
const EDGES = [0x17632a, 0x154c8c, 0x40158f, 0x8e1b20, 0x9a5200];

/** Two rows of lamps that take turns. */
const lamps = (angle: number, first: number): Node => {
  const made = sprite('lamps', 'p_lottery/texture/lamps', { angle, opacity: first });
  tween(made)
    .to(0.45, { opacity: 315 - first })
    .to(0.45, { opacity: first })
    .forever()
    .start();
  return made;
};
/** How much the sector brings, upright when it lies under the pointer. */
const amount = (i: number): Node =>
  node('amount', { angle: -72 * i }, [
    bright('multiple', `×${DropLibs[i].multiple}`, EDGES[i], { y: 182, size: i === 4 ? 84 : 70 }),
  ]);

export const UIPopupLotteryPrefab: Prefab = () => {
  const view = new UIPopupLottery();
  const wheel = sprite('wheel', 'p_lottery/texture/wheel', {}, [
    ...SECTORS.map((name, i) => sprite(name, 'p_lottery/texture/highlight', { angle: -72 * i, opacity: 0 })),
    ...DropLibs.map((_, i) => amount(i)),
  ]);
  const click = handlers(view, 'click');
  const turn = () => ({ y: -318, w: 420, size: 'L' as const, use: [callToActionPulse()] });
  const lotteryBtn = textButton('lotteryBtn', '抽取倍率', { ...turn(), tone: 'green', click: click('lottery') });
  const videoLotteryBtn = textButton('videoLotteryBtn', '抽取倍率', {
    ...turn(),
    tone: 'purple',
    click: click('videoLottery'),
  });
  const burst = (name: string, x: number) => confetti(name, { x, y: -260, count: 45 });
  const leftParticle = burst('leftParticle', -300);
  const rightParticle = burst('rightParticle', 300);
  const light = rays('light', { y: WHEEL_Y, scale: 1.02 });
  view.fillWith({ wheel, lotteryBtn, videoLotteryBtn, leftParticle, rightParticle, light });

  return node('UIPopupLottery', { w: 750, h: 1334, use: [view] }, [
    nightMask(), // hides the hall, which shows the prize before the wheel stops
    popupFrame('多倍转盘', { h: 1000 }, [
      heading('note', `转一转，接下来${MULTIPLE_TIME / 60}分钟收益翻倍！`, { y: 408, size: 30 }),
      light,
      node('disc', { y: WHEEL_Y }, [
        sprite('rim', 'p_lottery/texture/rim'),
        lamps(0, 255),
        lamps(18, 60),
        wheel,
        button('go', { w: 160, h: 160, click: click('go') }, [
          sprite('hub', 'p_lottery/texture/hub', { use: [new Pointer().fillWith({ wheel })] }),
          bright('text', 'GO', 'coral', { size: 50, y: 2 }),
        ]),
      ]),
      lotteryBtn,
      videoLotteryBtn,
      textButton('reject', '暂时不了', { y: -426, w: 200, size: 'S', tone: 'plain', click: click('reject') }),
      leftParticle,
      rightParticle,
    ]),
  ]);
};
