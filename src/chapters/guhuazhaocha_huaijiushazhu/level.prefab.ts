import { figure, node, type Prefab, Skeleton, sprite } from '#engine';
import { CoverScreen } from '#game/kit/CoverScreen';
import { chatBubble } from '#game/plot/PrologueChatAdapt';
import { animation, looping } from '../common/clips.ts';
import { levelRoot } from '../common/level.prefab.ts';
import { hitArea } from '../common/sceneParts.ts';
import { speaker } from '../common/speaker.ts';
import { darkness, thing } from '../kinds/tool/tool.prefab.ts';
import { level_guhuazhaocha_huaijiushazhu } from './level.ts';

const NAME = 'guhuazhaocha_huaijiushazhu';
const part = (name: string) => `${NAME}/texture/${name}`;
const GROUND = -150;
const BUTCHER = -232;
const FRONT = -5;
const FENCE = -33;
const STEP = 147;
const GAP = { x: 140, y: -590 };
const BASIN = { x: -110, y: -576 };

export const levelPrefab: Prefab = () => {
  const level = new level_guhuazhaocha_huaijiushazhu();
  const tool = (name: string, x: number, y: number, active = true) =>
    thing(level, name, part(`tool/${name}`), { x, y, active });
  const row = (names: string[], y: number) => names.map((name, i) => tool(name, (i - 2) * 138, y));
  const butcher = figure('spine_boy', `${NAME}/spine/butcher`, { x: BUTCHER, y: GROUND, scale: 1.2 });
  const smoke = figure('yan', `${NAME}/spine/smoke`, { x: FRONT, y: GROUND + 100, active: false });
  const shouting = chatBubble('boyTip', '', { x: BUTCHER + 16, y: 196, wrap: 340 });
  const grunting = chatBubble('pigTip', '', { wrap: 320 });
  const basin = tool('8a', BASIN.x, BASIN.y);
  basin.add(
    animation('pour', {
      '': {
        x: [0, GAP.x - 70, 1, GAP.x - 70],
        y: [0, GAP.y + 90, 1, GAP.y + 90],
        angle: [0, 0, 0.4, -110, 1, -110],
      },
    }),
  );
  const eagle = tool('10', 65, 292);
  eagle.child('look').add(looping({ '': { y: [0, 0, 0.5, 12, 1, 0] } }));

  const single = darkness();
  const root1 = node(
    'root1',
    {},
    Array.from({ length: level.max_lv }, (_, i) =>
      node(
        `${i + 1}`,
        { x: FRONT + STEP * i, y: GROUND, use: [animation('leave', { '': { x: [0, FRONT, 1, -560] } })] },
        [figure('pig', `${NAME}/spine/pig`, { scale: 1.4, play: 'idle' })],
      ),
    ),
  );
  level.speakers = {
    boy: speaker(shouting, butcher.get(Skeleton)),
    pig: speaker(grunting, root1.getBelow(Skeleton)), // the front one
  };
  const escaped = node(
    'escaped',
    {},
    Array.from({ length: level.max_lv }, (_, i) =>
      figure(`${i}`, `${NAME}/spine/pig`, {
        x: i ? i * 76 - 190 : -330, // clear of the butcher
        y: FENCE - 40,
        scale: 1.05,
        play: `laugh${i}`,
        active: false,
      }),
    ),
  );
  const contact = node('contact', {}, [
    hitArea('1', FRONT, GROUND + 90, 120, 190),
    hitArea('2', BUTCHER, GROUND + 160, 130, 290),
  ]);
  const hiddenTools = [...row(['1', '12', '3', '7', '6'], -300), ...row(['4', '5a', '2', '11', '13'], -440), basin];
  const target = node('target', { w: 750, h: 1334 }, [
    sprite('yard', part('yard'), { use: [new CoverScreen()] }),
    escaped,
    sprite('fence', part('fence'), { y: FENCE }),
    butcher,
    root1,
    smoke,
    contact,
    hitArea('headdress', FRONT, GROUND + 270, 230, 130), // no words cover the eagle
    sprite('9a', part('cracked'), GAP),
    ...hiddenTools,
    eagle,
    tool('5', -138, -440, false),
    tool('8', BASIN.x, BASIN.y, false),
    tool('9', GAP.x, GAP.y, false),
    single,
    sprite('yin', part('caught'), {
      active: false,
      use: [looping({ '': { angle: [0, -4, 0.12, 4, 0.24, -4] } }, 'shake')],
    }),
  ]);
  level.fillWith({
    yan: smoke.get(Skeleton),
    spine_boy: butcher.get(Skeleton),
    single,
    root1,
    escaped,
    contact,
    hiddenTools,
    target,
  });
  return levelRoot(NAME, level, [target, shouting, grunting]);
};
