import { BlockInput, figure, Label, label, node, type Prefab, Skeleton, sprite } from '#engine';
import { CoverScreen } from '#game/kit/CoverScreen';
import { COLOR } from '#game/kit/style';
import { chatBubble } from '#game/plot/PrologueChatAdapt';
import { animation, looping } from '../common/clips.ts';
import { levelRoot } from '../common/level.prefab.ts';
import { draggable, roomOf } from '../common/sceneParts.ts';
import { speaker } from '../common/speaker.ts';
import { darkOverlay } from '../common/transitions.ts';
import { answerBar, passingBy } from '../kinds/quiz/parts.ts';
import { level_guhuazhaocha_gyczc } from './level.ts';

const NAME = 'guhuazhaocha_gyczc';
const part = (name: string) => `${NAME}/texture/${name}`;

/** A short blackout between the stop and the drive. */
const drive = () => animation('drive', { dark: { opacity: [0, 0, 0.25, 255, 0.45, 255, 1, 0] } }, { length: 1 });
const dig = () =>
  animation(
    'dig',
    {
      shovel: { angle: [0, 20, 0.25, -24, 0.7, 20], y: [0, 60, 0.25, -10, 0.7, 60] },
      earth: { y: [0, -80, 0.25, -80, 0.5, 90, 0.7, -80], x: [0, 190, 0.25, 190, 0.7, 330], angle: [0, 0, 0.7, 300] },
    },
    { length: 0.7, loop: true },
  );
const shakes = (far: number, ...pause: number[]) =>
  [0, -far, far, -far, far, 0].flatMap((angle, i) => [i * 0.07, angle]).concat(pause);
/** The seat moves: a person hides in it. */
const wriggle = () => {
  const angle = [0, 1, 2].flatMap((i) => shakes(6).map((value, j) => (j % 2 ? value : value + i)));
  return animation('wriggle', { '': { angle } }, { length: 3 });
};
const jolt = () => {
  const y = [0, 0.9, 1.8].flatMap((at) => [at, 0, at + 0.06, 10, at + 0.16, -3, at + 0.24, 0]);
  return animation('jolt', { '': { y } }, { length: 2.2 });
};
const blinks = (first: boolean) => ({ opacity: first ? [0, 90, 0.25, 0, 0.5, 90] : [0, 0, 0.25, 90, 0.5, 0] });

const policeCars = () =>
  node('police', { y: 90, active: false }, [
    ...[-2, 2, -1, 1, 0].map((i) => sprite('car', part('police'), { x: i * 100, y: -Math.abs(i) * -14 })),
  ]);
const flashingLights = () =>
  node('siren', { active: false }, [
    darkOverlay('red', { color: 0xff2b3c, use: [looping({ '': blinks(true) })] }),
    darkOverlay('blue', { color: 0x2b5cff, use: [looping({ '': blinks(false) })] }),
  ]);

export const levelPrefab: Prefab = () => {
  const level = new level_guhuazhaocha_gyczc();
  const girl = figure('spine_girl1', `${NAME}/spine/girl`, { x: 165, y: -420, scale: 1.5, opacity: 0 });
  const driver = figure('spine_killer', `${NAME}/spine/killer`, { x: -190, y: -530, scale: 1.8 });
  const says = {
    girl: chatBubble('girlSay', '', { wrap: 330 }),
    killer: chatBubble('killerSay', '', { wrap: 330 }),
    girl2: chatBubble('girl2Say', '', { wrap: 330 }),
    girl_dream: chatBubble('girlDream', '', { wrap: 400 }),
  };
  const caption = label('words', '', { size: 40, font: 'title', color: COLOR.white });

  const spine_girl1 = girl.get(Skeleton);
  const atWindow = node('face', { x: 16, y: -26, w: 130, h: 126 });
  const chuang = sprite('chuang', part('atWindow'), { x: 140, y: 146 }, [atWindow]);
  level.speakers = {
    girl: speaker(says.girl, atWindow),
    killer: speaker(says.killer, driver.get(Skeleton)),
    girl2: speaker(says.girl2, spine_girl1),
    girl_dream: speaker(says.girl_dream, spine_girl1),
    hengfu: { bubble: caption.get(Label) },
  };
  const street = passingBy(part('outside'));
  street.active = false;
  const caller = label('caller', '爸爸', { size: 28, font: 'text', color: COLOR.brown, x: 4, y: 60, active: false });
  const phone = draggable(
    level,
    sprite(
      'phone',
      part('phone'),
      { x: 262, y: -196, opacity: 0, use: [animation('ring', { '': { angle: shakes(8, 1.1, 0) } }, { loop: true })] },
      [caller],
    ),
  );
  const upwards = sprite('upwards', 'communal2/texture/pull/up', { x: 262, y: -80, active: false });
  const gleam = sprite('gleam', part('underCloth'), {
    x: 165,
    y: -262,
    active: false,
    use: [looping({ '': { opacity: [0, 90, 0.7, 255, 1.4, 90] } })],
  });
  const seat = sprite('seat', part('seat'), { x: 25, y: -323, use: [wriggle()] });
  const stars = sprite('stars', part('stars'), { y: 146 });
  const spade = node('spade', { x: 48, y: -214 }, [sprite('look', part('shovel'), { scale: 0.68, angle: -12 })]);
  const phoneLight = sprite('phoneLight', part('phoneLight'), { x: 205, y: -170 });
  const police = policeCars();
  const siren = flashingLights();
  const qunzi = draggable(level, sprite('qunzi', part('blanket'), { x: 165, y: -345, opacity: 0 }));
  const body1 = sprite('body1', part('ghostTail'), { x: 165, y: -330, active: false });
  const single = sprite('single', part('night'), { active: false, use: [new CoverScreen()] });
  const yin = node('yin', { y: -60, active: false, use: [dig()] }, [
    sprite('earth', part('earth')),
    sprite('girl', part('digs/girl'), { y: -86, active: false }),
    sprite('driver', part('digs/driver'), { y: -86, active: false }),
    sprite('shovel', part('shovel'), { x: 150 }),
    sprite('heap', part('heap'), { y: -150 }),
  ]);
  const fail = sprite('fail', part('field'), { y: -1700, active: false, use: [new CoverScreen(), new BlockInput()] });
  const bg3 = node('bg3', { use: [drive()] }, [darkOverlay('dark', { color: 0x120f2e, opacity: 0 })]);

  const car = node('target', { w: 750, h: 1000, use: [jolt()] }, [
    sprite('parked', part('outside'), { y: 146 }),
    street,
    stars,
    police,
    chuang,
    roomOf(part('cabin')),
    seat,
    sprite('mirror', part('mirror'), { y: 372 }),
    spade,
    girl,
    phoneLight,
    body1,
    gleam,
    qunzi,
    phone,
    upwards,
    driver,
    sprite('wheel', part('wheel'), { x: -190, y: -370, scale: 0.9 }),
    sprite('dashboard', part('dashboard'), { y: -560 }),
    siren,
  ]);
  const [answers, answerParts] = answerBar(level);
  level.fillWith({
    spine_girl1,
    spine_killer: driver.get(Skeleton),
    chuang,
    street,
    caller,
    phone,
    upwards,
    gleam,
    seat,
    props: [null, null, null, spade, stars, phoneLight],
    police,
    siren,
    qunzi,
    body1,
    single,
    yin,
    fail,
    bg3,
    car,
    ...answerParts,
  });

  return levelRoot(NAME, level, [
    car,
    answers,
    bg3,
    fail,
    single,
    yin,
    ...Object.values(says),
    sprite('hengfu', part('banner'), { y: 250, active: false }, [caption]),
  ]);
};
