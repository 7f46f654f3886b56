import { figure, handlers, Label, type Node, node, type Prefab, RichText, richText, Skeleton, sprite } from '#engine';
import { textButton } from '#game/kit/ButtonFace';
import { confetti, rays, twinkle } from '#game/kit/celebration';
import { card, popupFrame } from '#game/kit/panelParts';
import { bright, COLOR } from '#game/kit/style';
import { callToActionPulse } from '#game/motion/ComBreathe';
import { FightingWinPopup } from './FightingWinPopup.ts';

const STAGE_Y = 150;
const amount = (name: string) => bright(name, '', COLOR.dark, { size: 44, y: 12, color: COLOR.gold, shrink: 262 });
const prize = (name: string, x: number, coins: string, children: Node[]): Node =>
  card(name, { x, y: -204, w: 292, h: 232 }, [sprite('coins', coins, { y: 74, h: 68 }), ...children]);

export const FightingWinPopupPrefab: Prefab = () => {
  const view = new FightingWinPopup();
  const press = handlers(view, 'click');
  const reward = amount('rewardLabel');
  const video = amount('rewardVideoLabel');
  const title = richText('defeatTitle', '', { font: 'title', size: 38, color: COLOR.brown, y: -44 });
  const firstVictory = sprite('firstVictory', 'v_fight/texture/first', { x: 204, y: STAGE_Y + 60 });
  const repeatVictory = sprite('repeatVictory', 'v_fight/texture/repeat', { x: 204, y: STAGE_Y + 60 });
  const hero = figure('hero', 'v_fight/spine/player', { y: -8, scale: 1.02, play: 'win' });
  const button = { y: -62, w: 262 };
  const backBtn = textButton('backBtn', '返回', { y: -378, w: 180, size: 'S', tone: 'plain', click: press('back') });
  view.fillWith({
    backBtn,
    firstVictory,
    repeatVictory,
    hero: hero.get(Skeleton),
    defeatTitle: title.get(RichText),
    rewardLabel: reward.get(Label),
    rewardVideoLabel: video.get(Label),
  });
  return node('FightingWinPopup', { w: 750, h: 1334, use: [view] }, [
    popupFrame('胜利', { h: 900 }, [
      rays('light', { y: STAGE_Y, scale: 0.86 }),
      hero,
      twinkle('twinkle', { y: STAGE_Y, w: 520, h: 260 }),
      firstVictory,
      repeatVictory,
      title,
      prize('single', -154, 'communal2/texture/coin', [
        reward,
        textButton('claimBtn', '领取', { ...button, tone: 'green', click: press('claim') }),
      ]),
      prize('fivefold', 154, 'communal2/texture/chestOpen', [
        video,
        textButton('claimVideoBtn', '五倍领取', {
          ...button,
          tone: 'purple',
          use: [callToActionPulse()],
          click: press('claimVideo'),
        }),
      ]),
      backBtn,
      confetti('confetti', { y: -200 }),
    ]),
  ]);
};
