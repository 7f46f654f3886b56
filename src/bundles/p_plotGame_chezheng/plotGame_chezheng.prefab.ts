import {
  BlockInput,
  button,
  ClipPlayer,
  clip,
  figure,
  fillParent,
  handlers,
  Label,
  node,
  Particles,
  type Prefab,
  ProgressBar,
  particles,
  Skeleton,
  sprite,
} from '#engine';
import { textButton } from '#game/kit/ButtonFace';
import { CoverScreen } from '#game/kit/CoverScreen';
import { progressBar } from '#game/kit/panelParts';
import { bright } from '#game/kit/style';
import { hintHand } from '#game/plot/HintHand';
import { chatBubble } from '#game/plot/PrologueChatAdapt';
import { shopName } from '#game/plot/shopName';
import { CRIES, LINES } from './lines.ts';
import { plotGame_chezheng } from './plotGame_chezheng.ts';

const art = (name: string) => `p_plotGame_chezheng/texture/${name}`;
const spine = (name: string) => `p_plotGame_chezheng/spine/${name}`;
/** The middle of the car; the scene zooms in on the seats above it. */
const CAR = { x: 0, y: -96, scale: 1.12 };
const SEATS = { x: 0, y: 60 };
/** The goose's bubble, relative to its owner's. */
const GOOSE = { x: -178, y: -122 };

/** One attempt: everything in the car hops, in a cloud of feathers. */
const SHAKE = clip({
  length: 0.9,
  tracks: {
    '': {
      y: [0, 0, 0.1, 16, 0.2, 0, 0.3, 18, 0.4, 0, 0.5, 16, 0.6, 0, 0.7, 10, 0.8, 0],
      angle: [0, 0, 0.1, 2.6, 0.3, -2.6, 0.5, 2.6, 0.7, -2, 0.9, 0],
    },
    'window/scuffle': {
      opacity: [0, 0, 0.08, 255, 0.76, 255, 0.9, 0],
      scale: [0, 0.5, 0.1, 1.05, 0.25, 0.92, 0.4, 1.08, 0.55, 0.94, 0.7, 1.04, 0.9, 0.7],
      angle: [0, 0, 0.15, 7, 0.3, -7, 0.45, 7, 0.6, -6, 0.9, 0],
    },
  },
});

/** The roadster with all who sit in it. */
function roadster() {
  const girlHand = figure('girlHand', spine('girlHand'), { x: -6, y: -96, scale: 1.1 });
  const feathers = particles('feathers', {
    picture: art('feather'),
    burst: 14,
    life: [0.8, 1.5],
    speed: [240, 620],
    direction: 90,
    spread: 150,
    gravity: -520,
    size: [22, 44],
    spin: [-260, 260],
    emitting: false,
    y: 110,
  });
  const shout = bright('shout', '', 0x6a2a8a, { size: 62, y: 250, active: false });
  const goose = figure('goose', spine('goose'), { x: 226, y: -10, scale: 0.9, play: 'tug' });
  const rescuer = figure('rescuer', spine('rescuer'), { x: 110, y: -92, scale: 1.1, active: false });
  const scuffle = node('window', { active: false }, [sprite('scuffle', art('scuffle'), { x: 70, y: 96, opacity: 0 })]);
  const chezhengAni = node('chezhengAni', { use: [new ClipPlayer().set({ clips: { chezheng: SHAKE } })] }, [
    sprite('seats', art('car/seats')),
    goose,
    rescuer,
    girlHand,
    sprite('body', art('car/body')),
    sprite('mud', art('car/mud')),
    scuffle,
  ]);
  return {
    car: node('car', { ...CAR, x: -900 }, [node('facing', { scale: [-1, 1] }, [chezhengAni]), feathers, shout]),
    girlHand,
    goose,
    rescuer,
    window: scuffle,
    chezhengAni,
    feathers: feathers.get(Particles),
    shout: shout.get(Label),
  };
}

/** The driver and her goose from close by. */
function closeUp() {
  const her = figure('girlcar', spine('girlcar'), { x: -60, y: -420, scale: 2.7 });
  // as large as its backdrop
  const cockpit = node('cockpit', { w: 1000, h: 1634, active: false, use: [new CoverScreen()] }, [
    sprite('seats', art('cockpit')),
    figure('goose', spine('goose'), { x: 372, y: -278, scale: 2, play: 'tug' }),
    her,
    // on long screens one would see her coat hang out below while she rises
    sprite('footwell', 'communal2/texture/white', { y: -590, w: 1120, h: 700, anchor: [0.5, 1], color: 0x3f78c0 }),
    sprite('dashboard', art('dashboard'), { y: -180 }),
  ]);
  return { cockpit, girlcar: her.get(Skeleton) };
}

export const plotGame_chezhengPrefab: Prefab = () => {
  const view = new plotGame_chezheng();
  const press = handlers(view, 'click');
  const bar = progressBar('chezhengProgress', {
    y: -372,
    w: 460,
    h: 46,
    tone: 'yellow',
    text: '把安全带抢回来！',
    active: false,
  });
  const boy = figure('boy', spine('boy'), { active: false });
  const gir = figure('gir', spine('gir'), { active: false });
  const { car, ...inCar } = roadster();
  const { cockpit, girlcar } = closeUp();
  const bg = node('bg', SEATS, [
    node('place', { x: -SEATS.x, y: -SEATS.y }, [
      sprite('forecourt', art('forecourt'), { use: [new CoverScreen()] }, [shopName()]),
      car,
    ]),
  ]);
  const qipaoNode = button(
    'qipaoNode',
    { x: -16, y: 190, w: 520, h: 420, active: false, press: false, click: press('clickQipao') },
    [chatBubble('say', LINES[1][1], { active: true, wrap: 440, lean: 20 })],
  );
  const qipaoList = node(
    'qipaoList',
    { x: -16, y: 190, active: false },
    // the first one is the goose's
    CRIES.map((text, i) =>
      chatBubble(`qipao${i + 1}`, text, { ...(i ? {} : GOOSE), lean: i % 2 ? 60 : -40, size: 34 }),
    ),
  );
  const helpBtn = textButton('helpBtn', '帮她下车', {
    y: -484,
    w: 340,
    size: 'L',
    tone: 'green',
    active: false,
    click: press('help'),
  });
  const hand = hintHand([]);
  view.fillWith({
    chezhengProgress: bar.get(ProgressBar),
    boy: boy.get(Skeleton),
    gir: gir.get(Skeleton),
    car,
    ...inCar,
    cockpit,
    girlcar,
    bg,
    qipaoNode,
    qipaoList,
    helpBtn,
    hand,
  });
  return node('plotGame_chezheng', { w: 750, h: 1334, use: [view, fillParent(), new BlockInput()] }, [
    bg,
    node('roles', { y: -262, scale: 1.3 }, [gir, boy]),
    cockpit,
    qipaoNode,
    qipaoList,
    bar,
    helpBtn,
    hand,
  ]);
};
