import { figure, type Node, node, type Prefab, Skeleton, sprite } from '#engine';
import { chatBubble } from '#game/plot/PrologueChatAdapt';
import { animation } from '../common/clips.ts';
import { levelRoot } from '../common/level.prefab.ts';
import { hitArea, roomOf, tappable } from '../common/sceneParts.ts';
import { speaker } from '../common/speaker.ts';
import { pull, stepBar, thing } from '../kinds/tool/tool.prefab.ts';
import { DRESSES } from './dresses.ts';
import { level_guhuazhaocha_guandaotaosheng } from './level.ts';

const NAME = 'guhuazhaocha_guandaotaosheng';
const part = (name: string) => `${NAME}/texture/${name}`;
/** x of the pipe and the girl below. */
const PIPE = 160;
const FLOOR = -422;
const SIZE = 1.28;
const FAR = 0.62;

const girl = (color: number, play: string): Node => {
  const sister = figure('girl', `${NAME}/spine/girl`, { scale: SIZE, play });
  sister.get(Skeleton).setSlot(`dress${color}`, 1);
  return sister;
};
/** The sisters in a row at the wall. The first one stands at the pipe already. */
const queue = (): Node[] =>
  DRESSES.map((_, i) =>
    i === 0
      ? node('1', { x: PIPE, y: -260, z: 10 }, [node('body', {}, [girl(1, 'scared')])])
      : node(`${i + 1}`, { x: -170 + i * 140, y: 54 }, [node('body', { scale: FAR }, [girl(i + 1, 'idle')])]),
  );

export const levelPrefab: Prefab = () => {
  const level = new level_guhuazhaocha_guandaotaosheng();
  const tool = (name: string, x: number, y: number, active = true) =>
    thing(level, name, part(`tool/${name}`), { x, y, active });
  const help = (name: string, x: number, y: number) => sprite(name, part(`help/${name}`), { x, y, active: false });
  const opener = (
    name: string,
    picture: string,
    x: number,
    y: number,
    w: number,
    h: number,
    anchor: [number, number],
  ) =>
    tappable(
      level,
      node(name, { x, y, w, h, anchor }, [
        sprite('shut', part(picture)),
        sprite('1', part(`${picture}Open`), { active: false }),
      ]),
    );
  const burger = tool('8', -112, 122, false);
  const bites = animation('eaten', { '': { scale: [0, 1, 0.15, 0.8, 0.3, 0.86, 0.45, 0.55, 0.6, 0.6, 0.9, 0] } });
  burger.add(bites);
  const rising = animation(
    'rise',
    { '': { y: [0, -250, 0.8, -190, 1.6, -250], opacity: [0, 120, 0.8, 255, 1.6, 120] } },
    { loop: true },
  );
  const climber = girl(1, 'idle');
  const snatched = girl(1, 'scared');
  const boss = figure('spine_boss', `${NAME}/spine/boss`, { x: -196, y: -402, scale: 1.62 });
  const saying = chatBubble('girlTip', '', { wrap: 330 });
  const growling = chatBubble('killerTip', '', { wrap: 300 });

  climber.setPosition(PIPE, FLOOR);
  const spine_girl_fail2 = node('spine_girl_fail2', { x: 230, y: FLOOR, active: false }, [snatched]);
  level.speakers = { boss: speaker(growling, boss.get(Skeleton)), girl: speaker(saying, climber.get(Skeleton)) };
  const root1 = node('root1', { y: FLOOR + 260 }, queue());
  const contact = node('contact', {}, [hitArea('1', PIPE, -230, 210, 400)]);
  const target = node('target', {}, [
    roomOf(part('cellar')),
    sprite('shelf', part('shelf'), { x: -176, y: 282 }),
    opener('men2', 'door', -276, -34, 152, 236, [0.5, 0]),
    opener('gui2', 'cupboard', -112, 134, 150, 174, [0.5, 0.5]),
    sprite('checkers', part('checkers'), { x: -20, y: -446 }),
    help('6a', PIPE, -440),
    help('7a', PIPE, -430),
    root1,
    boss,
    help('1a', PIPE + 130, -430),
    help('2a', PIPE, -430),
    help('4a', PIPE, -430),
    help('5a', PIPE - 90, -130),
    spine_girl_fail2,
    climber,
    help('3a', PIPE, -480),
    sprite('pi', part('pi'), { x: PIPE, y: -440, active: false }),
    sprite('pipe', part('pipe'), { x: PIPE, y: 295 }),
    sprite('xiangwei', part('smell'), { x: PIPE, y: -250, active: false, use: [rising] }),
    contact,
    hitArea('flight', PIPE, -330, 230, 200),
    tool('5', -276, 70, false),
    burger,
    tool('1', -290, 350),
    tool('4', -176, 346),
    tool('7', -60, 346),
    tool('2', -290, -560),
    tool('3', -150, -556),
    tool('9', -10, -560),
    tool('6', 130, -560),
    tool('10', 270, -560),
    pull(level, 'drag_up', 'up', { x: PIPE, y: -160 }),
  ]);
  const [bar, loading] = stepBar(level.max_lv, 525, part('tool/1'));
  level.fillWith({
    spine_girl: climber.get(Skeleton),
    spine_boss: boss.get(Skeleton),
    spine_girl_fail2,
    root1,
    contact,
    target,
    loading,
  });
  return levelRoot(NAME, level, [target, bar, saying, growling]);
};
