import { figure, type Node, node, type Prefab, Skeleton, sprite } from '#engine';
import { chatBubble } from '#game/plot/PrologueChatAdapt';
import { levelRoot } from '../common/level.prefab.ts';
import { draggable, roomOf, tappable } from '../common/sceneParts.ts';
import { speaker } from '../common/speaker.ts';
import { level_QuanJiaJianFei } from './level.ts';
import { Member, VOICES } from './lines.ts';

const NAME = 'level_QuanJiaJianFei';
const part = (name: string) => `${NAME}/texture/${name}`;
const people = ['bb', 'mm', 'jj', 'nn'];
/** Place and size of everybody. The place is the middle of the feet. */
const PLACES: [who: keyof typeof Member, x: number, y: number, w: number, h: number][] = [
  ['bb', -265, -405, 110, 320],
  ['mm', -85, -405, 110, 310],
  ['jj', -270, -40, 110, 280],
  ['nn', 95, -405, 100, 230],
  ['bing', 290, -45, 110, 240],
  ['gui', 270, -400, 120, 90],
  ['shu', 42, -78, 80, 80],
  ['niao', -85, 242, 90, 90],
  ['tv', 90, 114, 150, 100],
];

export const levelPrefab: Prefab = () => {
  const level = new level_QuanJiaJianFei();
  const hidden = ['jj', 'shu', 'niao', 'tv'];
  const look = (who: string, shape: 'fat' | 'fit', h: number): Node => {
    if (who === 'niao') return figure('gezi', `${NAME}/spine/pigeon`, { play: 'idle' });
    if (people.includes(who)) return figure('look', `${NAME}/spine/${shape}/${who}`, { scale: 1.12, play: 'idle' });
    return sprite('look', part(`${shape}/${who}`), who === 'shu' || who === 'tv' ? { y: h / 2 } : {});
  };
  const members = (shape: 'fat' | 'fit') =>
    PLACES.map(([who, x, y, w, h]) =>
      node(`${shape}_${who}`, { x, y, w, h, anchor: [0.5, 0], active: shape === 'fat' && !hidden.includes(who) }, [
        look(who, shape, h),
        node('middle', { y: h / 2 }),
      ]),
    );
  const pangList = members('fat');
  const gangList = members('fit');
  const gezi = pangList[Member.niao].child('gezi').get(Skeleton);

  const doorNode = tappable(level, sprite('door', part('door'), { x: -270, y: -33 }));
  const windowNode = tappable(level, sprite('window', part('window'), { x: -85, y: 312 }));
  const tvNode = tappable(level, sprite('tv', part('screen'), { x: 90, y: 164, opacity: 0 }));
  // the cheese can be put in front of either door
  const guiDoorNode = node('guiDoor', { x: 90, y: 28, w: 226, h: 92, opacity: 0 }, [
    sprite('open', part('cupboard'), { x: -50 }),
  ]);
  const barbells = pangList.map((_, i) =>
    draggable(
      level,
      node('gang', { x: -278 + (i % 5) * 136, y: i < 5 ? -510 : -590, w: 90, h: 76 }, [
        sprite('look', part('gang'), { scale: 0.9 }),
      ]),
    ),
  );
  const cheese = draggable(level, sprite('nailao', part('nailao'), { x: 268, y: -585 }));

  const qipao = chatBubble('qipao', '', { wrap: 320 });
  level.speakers = Object.fromEntries(
    Object.keys(VOICES).map((who) => {
      const member = Member[who as keyof typeof VOICES];
      if (who === 'niao') return [who, speaker(qipao, gezi.node)]; // a beak doesn't move
      // mother speaks before she trains, the others afterwards
      const shown = (who === 'mm' ? pangList : gangList)[member];
      return [who, speaker(qipao, shown.tryGetBelow(Skeleton) ?? shown)];
    }),
  );
  const inPlace = (...who: Member[]) => who.flatMap((one) => [pangList[one], gangList[one]]);
  const { jj, niao, tv, shu, bing, bb, mm, nn, gui } = Member;
  const bg = node('bg', { w: 750, h: 1334 }, [
    roomOf(part('home')),
    ...inPlace(jj, niao),
    doorNode,
    windowNode,
    sprite('tvShut', part('tvShut'), { x: 90, y: 164 }),
    sprite('guiDoorShut', part('guiDoorShut'), { x: 40, y: 28 }),
    tvNode,
    guiDoorNode,
    ...inPlace(tv, shu, bing, bb, mm, nn, gui),
    ...barbells,
    cheese,
    qipao,
  ]);
  level.fillWith({ pangList, gangList, gezi, doorNode, windowNode, tvNode, guiDoorNode, qipao, bg });
  return levelRoot(NAME, level, [bg]);
};
