import { BlockInput, type Component, Label, type Node, node, type Prefab, sprite } from '#engine';
import { CoverScreen } from '#game/kit/CoverScreen';
import { cover } from '#game/kit/cover';
import { bright } from '#game/kit/style';
import { chatBubble } from '#game/plot/PrologueChatAdapt';
import { looping } from '../common/clips.ts';
import { levelRoot } from '../common/level.prefab.ts';
import { hitArea } from '../common/sceneParts.ts';
import { speaker } from '../common/speaker.ts';
import { darkness, narrator, stepBar, thing } from '../kinds/tool/tool.prefab.ts';
import { level_guhuazhaocha_xiangfujiutoushe } from './level.ts';
import { HEADS } from './lines.ts';

const NAME = 'guhuazhaocha_xiangfujiutoushe';
const part = (name: string) => `${NAME}/texture/${name}`;
const HOLE = { x: 288, y: -226 };
const ROWS = [
  ['1', '2', '3', '4', '5'],
  ['6', '7', '9', '10', '11'],
];

export const levelPrefab: Prefab = () => {
  const level = new level_guhuazhaocha_xiangfujiutoushe();
  const tools = ROWS.flatMap((row, j) =>
    row.map((name, i) => thing(level, name, part(`tool/${name}`), { x: (i - 2) * 140, y: -392 - j * 148 })),
  );
  const words = chatBubble('girlTip', '', { wrap: 340 });
  const banner = narrator('hengfuTip', -272);

  level.speakers = {
    girl: speaker(words),
    hengfu: speaker(banner),
  };
  const headbase = node(
    'headbase',
    {},
    Object.entries(HEADS).map(([name, at], i) =>
      sprite(name, part('head/head1'), {
        ...at,
        use: [looping({ '': { angle: [0, -4, 0.9 + i * 0.13, 4, 1.8 + i * 0.26, -4] } })],
      }),
    ),
  );
  const contact = node(
    'contact',
    {},
    Object.entries(HEADS).map(([name, { x, y }]) => hitArea(name, x, y, 112, 104)),
  );
  const fail = node('fail', { active: false }, [
    cover('night', { color: 0x3a2a6a }),
    sprite('suduxian1', part('speed'), { scale: 2.2, opacity: 0 }),
    node('she', { y: -2235 }, [
      sprite('neck', part('neck'), { y: 330 }),
      sprite('head', part('head/strike'), { y: 860, scale: 4 }),
    ]),
  ]);
  const [bar, loading] = stepBar(level.max_lv, 480, part('head/head1'));
  const left = bright('loadnum', `${level.max_lv}`, 0x4a2a10, { size: 30, y: 2 });
  bar.addChild(left);
  const single = darkness();
  const forest = (...use: Component[]): Node => sprite('forest', part('forest'), { use: [new CoverScreen(), ...use] });
  const target = node('target', { w: 750, h: 1334 }, [
    forest(),
    sprite('contact_hole', part('hole'), HOLE),
    sprite('food', part('tool/11'), { x: HOLE.x, y: HOLE.y - 20, scale: 0.6, active: false }),
    sprite('body', part('body')),
    headbase,
    contact,
    ...tools,
    thing(level, '8', part('tool/8'), { x: HOLE.x - 6, y: HOLE.y - 16, active: false }),
    node('win', { active: false }, [
      forest(new BlockInput()),
      sprite('worm', part('worm'), { y: -60, use: [looping({ '': { angle: [0, -5, 0.5, 5, 1, -5] } })] }),
    ]),
    bar,
    fail,
    single,
    sprite('yin', part('caught'), {
      active: false,
      use: [looping({ '': { angle: [0, -9, 0.2, 9, 0.4, -9], y: [0, 0, 0.2, 16, 0.4, 0] } }, 'shake')],
    }),
  ]);
  level.fillWith({ words, headbase, contact, fail, single, target, loading, loadnum: left.get(Label) });
  return levelRoot(NAME, level, [target, words, banner]);
};
