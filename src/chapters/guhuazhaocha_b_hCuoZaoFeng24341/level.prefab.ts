import { figure, fillParent, label, type Node, node, type Prefab, Skeleton, sprite, Widget } from '#engine';
import { chatBubble } from '#game/plot/PrologueChatAdapt';
import { levelRoot } from '../common/level.prefab.ts';
import { hitArea, roomOf } from '../common/sceneParts.ts';
import { speaker } from '../common/speaker.ts';
import { darkOverlay } from '../common/transitions.ts';
import { tray } from '../kinds/tray/tray.prefab.ts';
import { level_guhuazhaocha_b_hCuoZaoFeng24341 } from './level.ts';

const NAME = 'guhuazhaocha_b_hCuoZaoFeng24341';
const part = (name: string) => `${NAME}/texture/${name}`;
const spine = (name: string) => `${NAME}/spine/${name}`;
const DOOR = { x: -205, y: -33 };
const SEAT = { x: 170, y: -270 };
const BACK = { x: 0, y: 20 };
/** How far the scene can be enlarged without looking larger than it was drawn. */
const ZOOM = 1.2;

export const levelPrefab: Prefab = () => {
  const level = new level_guhuazhaocha_b_hCuoZaoFeng24341();
  const actor = (name: string, options = {}): Node => figure(name, spine(name), options);
  const wife = actor('wife', { scale: 1.35, play: 'bodyIdle' });
  const husband = actor('husband', { ...SEAT, scale: 1.4, play: 'bodyIdle' });
  const shaking = actor('shaking', { ...SEAT, scale: 1.4, active: false });
  const back = actor('back', BACK);
  const mishap = actor('mishap', { ...BACK, active: false });
  const bubbles = {
    wife: chatBubble('say0', '', { wrap: 320 }),
    husband: chatBubble('say1', '', { wrap: 320 }),
    back: chatBubble('say2', '', { wrap: 230 }),
    both: chatBubble('qipao', '', { wrap: 340 }),
  };
  const head = node('head', { y: BACK.y + 345, w: 150, h: 200 });
  const his = node('his', { x: 95, y: 385, w: 130, h: 130 });
  const hers = node('hers', { x: -165, y: 250, w: 150, h: 150 });
  level.speakers = {
    wife: speaker(bubbles.wife, wife.get(Skeleton)),
    husband: speaker(bubbles.husband, husband.get(Skeleton)),
    back: speaker(bubbles.back, head),
    both: speaker(bubbles.both, his),
    admirer: speaker(bubbles.both, hers),
  };

  const doorClose = sprite('doorClose', part('doorClose'), DOOR);
  const doorOpen = sprite('doorOpen', part('doorOpen'), { ...DOOR, active: false });
  const girlNode = node('girlNode', { x: DOOR.x, y: -70, scale: 0.7, active: false }, [wife]);
  const succssJs = sprite('succssJs', part('couple'), { y: -270, active: false }, [his, hers]);
  const night = darkOverlay('night', { active: false });
  const firstBg = node('firstBg', {}, [
    roomOf(part('bathroom')),
    doorClose,
    doorOpen,
    girlNode,
    husband,
    shaking,
    night,
    succssJs,
  ]);
  const houBeiSc = hitArea('houBeiSc', BACK.x, BACK.y - 10, 460, 420);
  const cuo = sprite('cuo', part('cuo'), { ...BACK, active: false });
  const mainBg = node('mainBg', { active: false }, [
    roomOf(part('closeUp')),
    back,
    head,
    mishap,
    sprite('tub', part('tub'), { y: -250, scale: 1.08 }),
    houBeiSc,
    cuo,
  ]);
  const heiTu = darkOverlay('heiTu', { active: false });
  const tipsTalk = label('tipsTalk', '危险动作，请勿模仿', {
    size: 28,
    font: 'text',
    stroke: 0x5a4630,
    use: [new Widget({ bottom: 44 })],
  });
  const bg = node('bg', { w: 750 * ZOOM, h: 1334 * ZOOM, scale: 1 / ZOOM }, [
    node('scene', { scale: ZOOM }, [firstBg, mainBg, ...Object.values(bubbles), heiTu]),
  ]);
  const [strip, tools] = tray(100);
  level.fillWith({
    wife: wife.get(Skeleton),
    nanOn: husband.get(Skeleton),
    fail_ske: shaking.get(Skeleton),
    houBei_ske: back.get(Skeleton),
    error_ske: mishap.get(Skeleton),
    doorClose,
    doorOpen,
    girlNode,
    succssJs,
    night,
    firstBg,
    houBeiSc,
    cuo,
    mainBg,
    heiTu,
    tipsTalk,
    bg,
    atlas1: part('tools'),
    ...tools,
  });
  return levelRoot(NAME, level, [node('view', { use: [fillParent()] }, [bg]), tipsTalk, ...strip]);
};
