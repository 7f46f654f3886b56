import { figure, type Node, node, PageView, Particles, particles, sprite } from '#engine';
import { pill } from '#game/kit/panelParts';
import { bright, COLOR } from '#game/kit/style';
import { currentBackdrop, eHouseType, SyncGameLobbyHouse } from '#game/widgets/SyncGameLobbyHouse';
import { BUNDLE } from '../constants.ts';
import type { GameLobby } from '../GameLobby.ts';
import { GirlState } from '../hall/GirlState.ts';
import { Ladies, type Stand } from '../hall/Ladies.ts';
import { Moods } from '../hall/Moods.ts';
import { mascot } from './mascot.ts';
import { PageFit } from './PageFit.ts';
import { PAGE, place } from './place.ts';
import { street } from './street.ts';

const art = (name: string) => `${BUNDLE}/texture/${name}`;

const house = (houseType: eHouseType) => new SyncGameLobbyHouse().set({ houseType });
/** A lady's place. Her figure is loaded when she is hired. */
const girl = (id: number): Node => {
  const mouth = node('bindingLeft', { x: 40, y: 300 });
  return figure(`girl${id}`, null, { opacity: 0, use: [new GirlState().fillWith({ girlId: id, mouth })] }, [mouth]);
};

/** The hall and, to its left, the two rooms that fill up later. */
export function hallPages(lobby: GameLobby): Node {
  const wash = washPage(lobby);
  const lounge = loungePage();
  const throne = thronePage();
  const content = node('content', PAGE, [wash, lounge, throne]);
  // not draggable: a moving finger washes, and the page turns when a swipe ends
  const pages = new PageView().fillWith({ content, enabled: false, draggable: false });
  const fit = new PageFit().fillWith({
    grounds: [wash.child('touchBg'), lounge.child('touchBg2'), throne.child('touchBg3')],
    fittings: [wash.child('street'), wash.child('signs')],
  });
  return node('pageView', { ...PAGE, use: [pages, fit] }, [content]);
}

function washPage(lobby: GameLobby): Node {
  const washHall = ladies('washHall', [
    sprite('stage', art('stage'), { ...place(376, 750), active: false }),
    ...[1, 2, 3, 4, 5, 6, 7, 8, 15].map(girl),
  ]);
  washHall.add(new Ladies());
  return node('washPage', PAGE, [
    sprite('touchBg', currentBackdrop(), { ...PAGE, use: [house(eHouseType.Bg)] }),
    street(),
    mascot(lobby),
    node('signs', {}, [sprite('logo', null, { use: [house(eHouseType.Logo)] }), television()]),
    node('carShowPos', place(375, 660)),
    washHall,
    node('watetStains', {}, [
      sprite('puddle1', art('water/puddle'), { ...place(200, 1034), scale: 0.9 }),
      sprite('puddle2', art('water/puddle'), { ...place(540, 1040), scale: 0.7 }),
    ]),
    soundBox(),
    dust(),
    node('carGarage', place(352, 876)),
    node('foamGarage'),
    node('sewageReservoirGarage'),
    sparkles(),
    figure('plotLady', `${BUNDLE}/spine/plotLady`, { ...place(180, 1050), scale: 1.2, active: false }),
    robot(),
    node('gunPlace', { x: -45, y: -100, angle: 20 }, [node('air', { x: 250, y: -460, scale: 0.62 }), waterGun()]),
  ]);
}

/** Flies to and fro over the car's roof, with the time it has left. */
const robot = (): Node =>
  node('autoMachine', { y: place(0, 710).y, active: false }, [
    figure('robot', `${BUNDLE}/spine/robot`),
    pill('timePill', { y: -72, w: 104, h: 40 }, [bright('robotTime', '', COLOR.dark, { size: 26, color: COLOR.gold })]),
  ]);

/** The ladies of a room, who react to the player. */
function ladies(name: string, children: Node[]): Node {
  const hearts = particles('hearts', {
    picture: 'communal2/texture/heart',
    burst: 5,
    emitting: false,
    z: PAGE.h,
    life: [0.6, 1],
    speed: [90, 200],
    direction: 90,
    spread: 90,
    size: [22, 46],
    grow: 0.5,
  });
  return node(name, { use: [new Moods().fillWith({ hearts: hearts.get(Particles) })] }, [...children, hearts]);
}

/** Hangs from the ceiling, since not every hall has a wall there. */
const television = (): Node =>
  sprite('tvNode', art('tv'), { scale: 0.62, active: false, use: [house(eHouseType.Tv)] }, [
    ...[-36, 36].map((x) =>
      sprite('cord', 'communal2/texture/white', { x, y: 40, w: 6, anchor: [0.5, 0], color: 0x5b4a86, z: -1 }),
    ),
  ]);

const waterGun = (): Node =>
  node('waterGun', { x: 250, y: -460, scale: 0.62, angle: -10 }, [
    sprite('gun', art('washcar/squirtgun/gun1'), { z: 2 }),
    sprite('palm', art('hand/palm'), { z: 0 }),
    sprite('fingers', art('hand/fingers'), { z: 3 }),
    node('muzzle', { x: -170, y: 250 }),
  ]);

/** Shown round a car that has just become clean. */
const sparkles = (): Node =>
  particles('sparkles', {
    picture: 'communal2/texture/light/glitter',
    burst: 12,
    rate: 22,
    duration: 1,
    emitting: false,
    life: [0.4, 0.8],
    speed: [0, 40],
    size: [30, 70],
    grow: 0.3,
    everywhere: true,
    colors: [0xffffff, 0xfff0a0],
    ...place(352, 860),
    w: 480,
    h: 240,
  });

/** Dust where wheels land, and behind a leaving car. */
const dust = (): Node =>
  particles('dust', {
    picture: 'communal2/texture/light/dust',
    burst: 14,
    emitting: false,
    everywhere: true,
    colors: [0xfff6e6],
    life: [0.3, 0.75],
    speed: [40, 240],
    direction: 120,
    spread: 120,
    size: [60, 150],
    grow: 0.25,
    ...place(352, 975),
    w: 440,
    h: 20,
    opacity: 215,
  });

/** Shown with the quick music. */
const soundBox = (): Node =>
  node('acoustics', { ...place(84, 950) }, [
    sprite('box', art('soundBox'), { scale: 0.52 }),
    sprite('note', art('note'), { x: 52, y: 62, scale: 0.8 }),
  ]);

const row = (ids: number[], spots: Stand[]): Node[] =>
  ids.map((id, i) => {
    const [x, y, scale] = spots[i];
    const made = girl(id);
    made.position = place(x, y);
    made.scale = scale;
    if (x > 375) made.get(GirlState).mouth.name = 'bindingRight';
    return made;
  });
const LOUNGE: Stand[] = [
  [160, 784, 1],
  [304, 772, 1],
  [448, 772, 1],
  [592, 784, 1],
  // their feet stay clear of the task bar
  [210, 974, 1.15],
  [375, 992, 1.15],
  [540, 974, 1.15],
];
const THRONES: Stand[] = [
  [190, 960, 1.2],
  [560, 960, 1.2],
  [375, 860, 1.25],
];

const loungePage = (): Node =>
  node('loungePage', PAGE, [
    sprite('touchBg2', art('hall2'), PAGE),
    ladies('lounge', row([9, 10, 11, 12, 13, 14, 16], LOUNGE)),
  ]);
const thronePage = (): Node =>
  node('thronePage', PAGE, [
    sprite('touchBg3', art('hall3'), PAGE),
    ladies('throneLadies', row([17, 18, 19], THRONES)),
  ]);
