import { figure, fillParent, type Node, node, type Prefab, particles, Skeleton, sprite } from '#engine';
import { chatBubble } from '#game/plot/PrologueChatAdapt';
import { looping } from '../common/clips.ts';
import { levelRoot } from '../common/level.prefab.ts';
import { draggable, hitArea } from '../common/sceneParts.ts';
import { speaker } from '../common/speaker.ts';
import { tray } from '../kinds/tray/tray.prefab.ts';
import { level_guhuazhaocha_2085SiLangZaoQiao } from './level.ts';

const NAME = 'guhuazhaocha_2085SiLangZaoQiao';
const part = (name: string) => `${NAME}/texture/${name}`;
const BRIDGE = { x: 0, y: 340 };
const YARD = { x: 196, y: -175 };
const EMPEROR = { x: -225, y: -330 };

const planned = (name: string) => sprite(name, part(name), BRIDGE);
const built = (name: string) => sprite(name, part(name), { ...BRIDGE, active: false });

/** Rain, splashes and wreck of the endings. */
function endings() {
  const jinBiYu = particles('jinBiYu', {
    y: 640,
    w: 700,
    h: 20,
    active: false,
    pictures: ['communal2/texture/coin'],
    rate: 36,
    duration: 2,
    life: [1.6, 2.2],
    speed: [40, 160],
    direction: 270,
    spread: 40,
    gravity: -700,
    size: [44, 66],
    spin: [-200, 200],
    everywhere: true,
  });
  const splash = particles('splash', {
    x: -20,
    y: 165,
    active: false,
    burst: 60,
    life: [0.5, 1.1],
    speed: [160, 480],
    direction: 90,
    spread: 90,
    gravity: -900,
    size: [14, 40],
    colors: [0xffffff, 0xbfefff, 0x7fdcff],
  });
  const petals = particles('petals', {
    ...BRIDGE,
    w: 340,
    h: 220,
    active: false,
    pictures: [part('petal')],
    rate: 50,
    duration: 3,
    life: [1.4, 2.4],
    speed: [40, 130],
    direction: 90,
    spread: 160,
    gravity: -120,
    size: [20, 34],
    everywhere: true,
    spin: [-200, 200],
  });
  const afloat = sprite('afloat', part('afloat'), {
    x: -70,
    y: 235,
    active: false,
    use: [looping({ '': { y: [0, 235, 0.8, 243, 1.6, 235], angle: [0, -9, 0.8, 9, 1.6, -9] } })],
  });
  const places = [
    [-292, 432],
    [-225, 400],
    [-280, 366],
    [-335, 332],
  ];
  const courtiers = node(
    'courtiers',
    { active: false },
    places.map(([x, y], i) => figure('courtier', `${NAME}/spine/courtier${i % 2}`, { x, y, scale: 0.44, play: 'hop' })),
  );
  return { jinBiYu, splash, petals, afloat, courtiers };
}

/** Where tools are used, in the order of the steps. */
function places(): (Node | null)[] {
  // the river flows from the lower left to the upper right
  const river = hitArea('river', -200, 170, 160, 200, {});
  for (const step of [-2, -1, 0, 1, 2, 3, 4]) river.addChild(hitArea('water', step * 110, step * 66, 130, 190));
  return [
    hitArea('emperorPlace', EMPEROR.x, EMPEROR.y + 170, 170, 330),
    null,
    hitArea('site', 0, 335, 300, 220),
    river,
    hitArea('yard', YARD.x, YARD.y, 300, 210),
  ];
}

export const levelPrefab: Prefab = () => {
  const level = new level_guhuazhaocha_2085SiLangZaoQiao();
  const actor = (name: string, x: number, y: number, scale = 1) =>
    figure(name, `${NAME}/spine/${name}`, { x, y, scale, active: false });
  const drawing = actor('drawing', 0, 60);
  const digger = actor('digger', 125, 155, 1.3);
  const welding = actor('welding', 0, 345);
  const wreck = actor('wreck', BRIDGE.x, BRIDGE.y);
  const car = actor('car', 0, 0);
  const emperor = actor('emperor', EMPEROR.x, EMPEROR.y, 1.05);
  emperor.active = true;
  digger.scaleX *= -1; // the digger stands on the bank and reaches into the river
  const says = chatBubble('qipao', '', { x: EMPEROR.x + 20, y: 35, wrap: 300 });
  level.speakers = { emperor: speaker(says, emperor.get(Skeleton)) };

  const ending = endings();
  const shaZiAnime = sprite('shaZiAnime', part('shaZi'), { y: 330, active: false });
  const shengChengHunNingTu = sprite('shengChengHunNingTu', part('concrete'), { ...YARD, y: -215, active: false });
  const cheZheZhao = node('cheZheZhao', {}, [car]);
  const shore = node('shore', {}, [sprite('near', part('near'), { y: -285 })]);
  const targets = places();
  const bucket = sprite('shuiTongShui', part('shuiTongShui'), { x: -270, y: 120, active: false });
  const scroll = node('shangHuaClick', { x: EMPEROR.x + 40, y: EMPEROR.y + 100, w: 96, h: 110 }, [
    sprite('huazhi', part('plan'), { y: 70, active: false }),
  ]);
  const bg = node('bg', { w: 900, h: 1700 }, [
    sprite('far', part('far'), { y: 420 }),
    ending.courtiers,
    planned('planDiji'),
    built('diji'),
    planned('planQiaoDui'),
    built('qiaoDui'),
    node('riverbed', { x: 10, y: 190 }, [shaZiAnime]),
    wreck,
    ending.splash,
    ending.afloat,
    shore,
    planned('planPeizi'),
    ...['gangJia', 'peizi', 'lu', 'zhuangShiQiao', 'hulanFar'].map(built),
    cheZheZhao,
    built('hulan'),
    ending.petals,
    sprite('shaZi', part('shaZi'), { x: YARD.x - 75, y: YARD.y - 10, active: false }),
    sprite('shuiNiDui', part('shuiNiDui'), { x: YARD.x + 72, y: YARD.y - 25, scale: 0.95, active: false }),
    sprite('shuiTongDaoShui', part('pouring'), { x: YARD.x + 10, y: YARD.y + 70, active: false }),
    ...targets,
    emperor,
    draggable(level, scroll),
    draggable(level, bucket),
    digger,
    welding,
    drawing,
    shengChengHunNingTu,
    says,
  ]);
  const [strip, tools] = tray();
  level.fillWith({
    tuZhi_ske: drawing.get(Skeleton),
    wajueji_ske: digger.get(Skeleton),
    dianHan_ske: welding.get(Skeleton),
    errorQiao_ske: wreck.get(Skeleton),
    car_ske: car.get(Skeleton),
    silang_ske: emperor.get(Skeleton),
    ...ending,
    shaZiAnime,
    shengChengHunNingTu,
    cheZheZhao,
    shore,
    targets,
    bg,
    atlas1: part('tools'),
    ...tools,
  });
  return levelRoot(NAME, level, [node('view', { use: [fillParent()] }, [bg]), ...strip, ending.jinBiYu]);
};
