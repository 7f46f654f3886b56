import {
  BlockInput,
  type ClipTracks,
  figure,
  type Node,
  type NodeOptions,
  node,
  type Prefab,
  Skeleton,
  sprite,
} from '#engine';
import { CoverScreen } from '#game/kit/CoverScreen';
import { chatBubble } from '#game/plot/PrologueChatAdapt';
import { looping } from '../common/clips.ts';
import { levelRoot } from '../common/level.prefab.ts';
import { hitArea, tappable } from '../common/sceneParts.ts';
import { speaker } from '../common/speaker.ts';
import { darkOverlay } from '../common/transitions.ts';
import { gauge, item, restingItem } from '../kinds/gauge/gauge.prefab.ts';
import { blackOverlay, failCurtain } from '../kinds/runner/scene.ts';
import { level_guhuazhaocha_kBWeiXianZhuo2608 } from './level.ts';

const NAME = 'guhuazhaocha_kBWeiXianZhuo2608';
const part = (name: string) => `${NAME}/texture/${name}`;
const spine = (name: string) => `${NAME}/spine/${name}`;
const view = (name: string) => sprite(name, part(name), { use: [new CoverScreen()] });
const X = 30;
const CLOWN = { x: X, y: -330 };
const TABLE = { x: X, y: 42 };
const HER = { x: X, y: 48 };
/** The clown's head. */
const HEAD = -60;

/** A thing that is shown while it does its work. */
const working = (name: string, picture: string, tracks: ClipTracks, more: NodeOptions = {}, clip = 'go'): Node =>
  sprite(name, part(picture), { x: X, active: false, ...more, use: [looping({ '': tracks }, clip)] });
const beats: ClipTracks = {
  y: [0, 60, 0.2, HEAD + 50, 0.35, 60, 0.5, 60],
  angle: [0, 50, 0.2, -20, 0.35, 50, 0.5, 50],
};
const rubs: ClipTracks = { y: [0, -60, 0.25, -240, 0.5, -60], angle: [0, -10, 0.25, 10, 0.5, -10] };

export const levelPrefab: Prefab = () => {
  const level = new level_guhuazhaocha_kBWeiXianZhuo2608();
  const clown = figure('spine_xiaoChou', spine('xiaoChou'), { ...CLOWN, scale: 1.05 });
  const girl = figure('spine_girl', spine('girl'), { scale: 0.86, play: 'shiver' });
  const winner = figure('clown', spine('winner'), { x: -40, y: -480, scale: 2.4, play: 'win' });
  const says = {
    girl: chatBubble('qiPao0', '', { x: X + 20, y: 320, wrap: 330 }),
    clown: chatBubble('qiPao1', '', { x: X + 84, y: HEAD, wrap: 270 }),
    winner: chatBubble('qipao', '', { x: -10, y: 330, wrap: 340 }),
  };
  level.speakers = {
    girl: speaker(says.girl, girl.get(Skeleton)),
    clown: speaker(says.clown, clown.get(Skeleton)),
    winner: speaker(says.winner, winner.get(Skeleton)),
  };
  const thing = (name: string, x: number, y: number, more: NodeOptions = {}, picture = name) =>
    item(level, name, part(picture), { x, y, ...more });
  const resting = (name: string, x: number, y: number) =>
    restingItem(level, name, part(name), sprite(`${name}On`, part(name), { x, y }));

  const mainBg = node('bg', {}, [
    view('kitchen'),
    sprite('cupboard', part('cupboard'), { x: -185, y: 328 }),
    sprite('guiMenKai', part('guiMenKai'), { x: -284, y: 328, active: false }),
    thing('feiZao', -227, 300, { active: false }),
    tappable(level, sprite('guiMenClick', part('guiMenClick'), { x: -227, y: 328 })),
    ...resting('zhiZhuWang', -232, 168),
    ...resting('fengShan', 293, 104),
    thing('pingDiGuo', 293, 232),
    sprite('tableFoot', part('tableFoot'), { x: X, y: -425 }),
    clown,
    hitArea('xiaoChouSc', X, -180, 110, 290),
    sprite('chouOnXia', part('chouOnXia'), { ...CLOWN, scale: 1.05, active: false }),
    figure('shibaixc1', spine('winner'), { x: X - 100, y: TABLE.y, scale: 0.86, active: false, play: 'win' }),
    sprite('tableTop', part('tableTop'), TABLE),
    sprite('shoes', part('shoes'), { ...HER, active: false }),
    node('girlSc', { ...HER, w: 110, h: 270, anchor: [0.5, 0] }, [girl]),
    working('shibaixc2', 'feather', { x: [0, X - 30, 0.15, X, 0.3, X - 30] }, { y: 160, scale: 0.8 }),
    thing('shiWu', -92, 78),
    thing('youMaBu', 166, 284, { active: false }),
    thing('guanDao', 275, -440),
    thing('zhangLang', -265, -500),
    thing('siWa', -140, -590),
    thing('maBuDrag', 0, -510, {}, 'maBu'),
    thing('shiKuai', 140, -590),
    working('pingDiGuoOn', 'pingDiGuo', beats, { x: X + 40 }),
    working('guanDaoOn', 'guanDao', beats, { x: X + 40 }),
    working('siWaOn', 'siWa', { y: [0, 160, 0.4, HEAD, 0.6, HEAD], angle: [0, 0, 0.6, 360] }),
    working('feiZaoOn', 'feiZao', rubs),
    working('youMaBuOn', 'youMaBu', rubs),
    working('maBuOn', 'maBu', rubs, {}, 'ani_maBuOn'),
    working('shiKuaiOn', 'shiKuai', { x: [0, 260, 0.5, X, 2, X] }, { y: -385 }, 'ani_shiKuai'),
    working('chouChi', 'shiWu', { y: [0, HEAD - 30, 0.12, HEAD - 18, 0.24, HEAD - 30] }, {}, 'ani_chi'),
    working('nvChi', 'shiWu', { y: [0, 150, 0.12, 164, 0.24, 150] }),
    working('nvPi', 'nvPi', { y: [0, 60, 0.6, HEAD, 4, HEAD], scale: [0, 0.4, 0.6, 1.4, 4, 1.5] }),
    working('maBuMo', 'maBu', { x: [0, X + 70, 0.15, X + 130, 0.3, X + 70] }, { y: 50 }),
    sprite('youMaBuFei', part('youMaBu'), { x: X + 90, y: 60, active: false }),
    node('fengShanChui', { x: 240, y: -120, active: false }, [
      sprite('body', part('fanBody')),
      sprite('5a2', part('blades'), { use: [looping({ '': { angle: [0, 0, 0.3, -360] } }, 'ani_shanZhuan')] }),
      sprite('feng', part('feng'), {
        active: false,
        use: [looping({ '': { x: [0, -70, 0.4, -170], opacity: [0, 0, 0.15, 255, 0.4, 0] } }, 'ani_shanFeng')],
      }),
    ]),
  ]);
  const shiBaiChou = node('shiBaiChou', { active: false, use: [new BlockInput()] }, [
    view('stage'),
    winner,
    sprite('shou', part('feather'), {
      scale: 2,
      active: false,
      use: [looping({ '': { x: [0, 120, 0.3, 160, 0.6, 120], y: [0, -330, 0.3, -300, 0.6, -330] } }, 'ani_shou')],
    }),
    sprite('xian', part('xian'), { x: 130, y: -130, scale: 1.2, active: false }),
  ]);
  const jianHei = darkOverlay('jianHei');
  const [bars, gaugeParts] = gauge(part('muscle'), 'yellow');
  const heiTu = blackOverlay();
  const [curtain, curtainParts] = failCurtain(part('face'));
  level.fillWith({
    spine_xiaoChou: clown.get(Skeleton),
    spine_girl: girl.get(Skeleton),
    mainBg,
    shiBaiChou,
    jianHei,
    ...gaugeParts,
    heiTu,
    ...curtainParts,
  });
  return levelRoot(NAME, level, [mainBg, ...bars, shiBaiChou, jianHei, heiTu, ...Object.values(says), ...curtain]);
};
