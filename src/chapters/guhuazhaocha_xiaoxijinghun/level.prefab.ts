import { figure, type Node, node, type Prefab, Skeleton, sprite } from '#engine';
import { CoverScreen } from '#game/kit/CoverScreen';
import { chatBubble } from '#game/plot/PrologueChatAdapt';
import { animation, fidgeting, looping } from '../common/clips.ts';
import { levelRoot } from '../common/level.prefab.ts';
import { hitArea, tappable } from '../common/sceneParts.ts';
import { speaker } from '../common/speaker.ts';
import { darkness, stepBar, thing } from '../kinds/tool/tool.prefab.ts';
import { level_guhuazhaocha_xiaoxijinghun } from './level.ts';
import { TOOLS } from './lines.ts';

const NAME = 'guhuazhaocha_xiaoxijinghun';
const part = (name: string) => `${NAME}/texture/${name}`;
/** The line begins here, and goes on to the right. */
const LINE = { x: -266, y: -110 };
const FIRST = { x: 206, y: -220 };
const STEP = 105;
const SIZE = 0.78;
const FRONT = { x: LINE.x + FIRST.x, y: LINE.y + FIRST.y };
const FACE = { x: FRONT.x, y: FRONT.y + 152 };
const CAPTAIN = { x: 112, y: -26 };
const CHEST = { x: -282, y: -4 };
const SHOVEL = { x: -153, y: 6 };
const SWIMMERS = 4;

type Level = level_guhuazhaocha_xiaoxijinghun;

const hidden = (name: string, picture: string, x: number, y: number) =>
  sprite(name, part(picture), { x, y, active: false });
const tool = (level: Level, name: string, x: number, y: number, active = true) =>
  thing(level, name, part(`tool/${name}`), { x, y, active });

/** The waiting girls, from the first to the last. */
const girls = (count: number): Node[] =>
  Array.from({ length: count }, (_, i) =>
    figure(`${i + 1}`, `${NAME}/spine/girl${(i % SWIMMERS) + 1}`, {
      x: FIRST.x + STEP * i,
      y: FIRST.y,
      scale: SIZE,
      play: 'idle2',
    }),
  );
const captain = (does: string) => figure('captain', `${NAME}/spine/captain`, { scale: 0.94, play: does });
/** The captain falls out of his hiding place. */
function falling(): Node {
  const { y } = CAPTAIN;
  const slip = animation('slip', { '': { y: [0, y, 0.3, y + 70, 0.9, y - 330], angle: [0, 0, 0.3, 20, 0.9, 100] } });
  return node('xiongshou2', { ...CAPTAIN, active: false, use: [slip] }, [captain('found')]);
}
/** Tools that move by themselves. */
function lively(level: Level): Node[] {
  const fish = tool(level, '3', 276, -432);
  fish.child('look').add(looping({ '': { y: [0, -10, 0.9, 10, 1.8, -10], angle: [0, -6, 0.9, 6, 1.8, -6] } }));
  const frog = tool(level, '4', -210, -574);
  frog
    .child('look')
    .add(looping({ '': { y: [0, 0, 0.2, 34, 0.4, 0, 1.4, 0], scaleY: [0, 1, 0.1, 1.1, 0.4, 0.85, 0.55, 1, 1.4, 1] } }));
  return [fish, frog];
}
function pump(level: Level): Node {
  const made = thing(level, '12', part('tool/12'), { x: 286, y: 30, w: 120, h: 120 });
  made.addChild(sprite('guan', part('hose'), { x: -30, y: -44, w: 22, h: 54, anchor: [0.5, 1], z: -1 }));
  made.add(animation('go', { '': { angle: [0, -4, 0.08, 4, 0.16, -4] } }, { loop: true }));
  return made;
}

export const levelPrefab: Prefab = () => {
  const level = new level_guhuazhaocha_xiaoxijinghun();
  const calling = chatBubble('killerTip', '', { wrap: 340 });
  const asking = chatBubble('girlTip', '', { wrap: 320 });
  const line = girls(level.max_lv);
  const spine_girl = line.map((girl) => girl.get(Skeleton));
  const root1 = node('root1', {}, [...line].reverse());
  const swimmer = figure('spine2', `${NAME}/spine/girl1`, { ...FIRST, scale: SIZE, opacity: 0 });
  const looking = captain('idle');
  const xiongshou = node('xiongshou', CAPTAIN, [looking]);
  const xiongshou2 = falling();
  level.speakers = { killer: speaker(calling, looking.get(Skeleton)), girl: speaker(asking, spine_girl[0]) };

  const chest = hidden('11', 'chest', CHEST.x, CHEST.y);
  chest.addChild(hidden('open', 'chestOpen', 0, 16));
  const air = tool(level, '7', CAPTAIN.x - 104, 40);
  air.scale = 0;
  const cloud = hidden('13c', 'tool/7', FRONT.x + 20, FRONT.y + 20);
  cloud.scale = 0.1;
  const [bar, loading] = stepBar(level.max_lv, 480, part('tool/1'));
  const single = darkness();
  const contact = node('contact', {}, [
    hitArea('1', FRONT.x, FRONT.y + 110, 110, 230),
    hitArea('2', CAPTAIN.x - 72, CAPTAIN.y + 178, 280, 296), // with his thought, which shows what he wants
    hitArea('3', CHEST.x, CHEST.y + 6, 120, 110),
    hitArea('4', 0, -280, 740, 330),
  ]);
  const target = node('target', { w: 750, h: 1334 }, [
    sprite('creek', part('creek'), { use: [new CoverScreen()] }),
    xiongshou,
    xiongshou2,
    sprite('deep', part('deep'), { y: -590, w: 1300, h: 1100 }),
    hidden('xiongshou3', 'soaked', CAPTAIN.x, -70),
    node(
      'friends',
      { y: -455, active: false },
      Array.from({ length: SWIMMERS }, (_, i) =>
        figure(`friend${i}`, `${NAME}/spine/girl${i + 1}`, { x: -255 + i * 170, y: (i % 2) * 60, play: 'joy' }),
      ),
    ),
    node('swimmers', LINE, [root1, swimmer]),
    sprite('shui', part('water'), { y: -590, w: 1300, h: 1100 }),
    ...TOOLS.map((name) => hidden(`${name}a`, `worn/${name}`, FACE.x, FACE.y)),
    hidden('13a', 'tool/13', CAPTAIN.x, CAPTAIN.y + 190),
    hidden('13b', 'tool/13', FACE.x, FACE.y - 20),
    cloud,
    contact,
    chest,
    hidden('png11', 'heap', CHEST.x, CHEST.y),
    sprite('ani10', part('tool/10'), {
      x: CHEST.x + 40,
      y: CHEST.y + 60,
      active: false,
      use: [
        looping({
          '': { angle: [0, 0, 0.25, 40, 0.5, 0], y: [0, CHEST.y + 60, 0.25, CHEST.y + 30, 0.5, CHEST.y + 60] },
        }),
      ],
    }),
    hidden('png10', 'tool/10', SHOVEL.x, SHOVEL.y),
    tool(level, '10', SHOVEL.x, SHOVEL.y, false),
    tappable(level, sprite('14', part('tool/14'), { x: -288, y: 176, use: [fidgeting(6)] })),
    tool(level, '9', CAPTAIN.x + 40, CAPTAIN.y + 92),
    tool(level, '1', -276, -432),
    tool(level, '2', -138, -432),
    tool(level, '5', 0, -432),
    tool(level, '6', 138, -432),
    ...lively(level),
    tool(level, '13', 210, -574),
    air,
    pump(level),
    tool(level, '8', CHEST.x, CHEST.y + 62, false),
    tappable(level, hidden('14b', 'map', -120, 120)),
    bar,
    single,
    sprite('yin', part('socks'), {
      active: false,
      use: [looping({ '': { angle: [0, -4, 0.15, 4, 0.3, -4] } }, 'shake')],
    }),
  ]);
  level.fillWith({
    spine_girl,
    root1,
    spine2: swimmer.get(Skeleton),
    xiongshou,
    xiongshou2,
    single,
    contact,
    target,
    loading,
  });
  return levelRoot(NAME, level, [target, asking, calling]);
};
