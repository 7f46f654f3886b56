import { button, handler, Label, node, type Prefab, Sprite, sprite } from '#engine';
import { twinkle } from '#game/kit/celebration';
import { avatar } from '#game/kit/panelParts';
import { bright, COLOR, heading, type Tone } from '#game/kit/style';
import { ComBreathe } from '#game/motion/ComBreathe';
import { RankingItem } from './RankingItem.ts';

const SIZE = { w: 598, h: 112 };
const left = { anchor: [0, 0.5] as [number, number], align: 'left' as const };
const NAME = 0x884f2e;
const RINGS: Tone[] = ['yellow', 'grey', 'coral', 'blue'];

export const RankingItemPrefab: Prefab = () => {
  const view = new RankingItem();
  const own = (name: string) => [1, 2, 3].map((place) => `p_ranking/texture/${name}/${place}`);
  const medals = own('medal');

  const medal = sprite('rankingOrderPic', medals[0], { x: -250, scale: 0.94 });
  const place = heading('rankingOrderNum', '', { x: -250, size: 38, color: COLOR.small, shrink: 76 });
  const head = avatar('rankingHFFrame', '', { x: -156, scale: 0.86 });
  const name = heading('nickname', '', { ...left, x: -92, size: 32, color: NAME, shrink: 190 });
  const level = heading('level', '', { ...left, x: 104, size: 30, color: COLOR.small, shrink: 100 });
  const worshipTip = node('worshipTip', { x: 246 }, [
    sprite('envelope', 'communal2/texture/redEnvelope', {
      y: 10,
      scale: 0.7,
      use: [new ComBreathe().set({ around: 0.62, initAround: 0.7 })],
    }),
    bright('text', '膜拜', 'coral', { y: -32, size: 24 }),
  ]);
  const boxEffect = twinkle('boxEffect', { w: SIZE.w - 30, h: SIZE.h - 20, rate: 5 });
  const made = button('RankingItem', { ...SIZE, press: false, click: handler(view, 'clickItem') }, [
    medal,
    place,
    head,
    boxEffect, // behind the texts
    name,
    level,
    worshipTip,
  ]);
  made.add(view);
  view.fillWith({
    rankingFrames: [...own('row'), 'communal2/texture/card', 'communal2/texture/cardChosen'],
    rankingOrderFrames: medals,
    rankingHFFrames: RINGS.map((tone) => `communal2/texture/avatar/${tone}`),
    worshipTip,
    boxEffect,
    rankingFrame: made.add(new Sprite().set({ keepSize: true })),
    rankingOrderPic: medal.get(Sprite),
    rankingOrderNum: place.get(Label),
    rankingHFFrame: head.get(Sprite),
    headFrame: head.child('head').get(Sprite),
    nickname: name.get(Label),
    level: level.get(Label),
  });
  return made;
};
