import { figure, node, type Prefab, Skeleton, sprite } from '#engine';
import { CoverScreen } from '#game/kit/CoverScreen';
import { chatBubble } from '#game/plot/PrologueChatAdapt';
import { animation, looping } from '../common/clips.ts';
import { levelRoot } from '../common/level.prefab.ts';
import { hitArea } from '../common/sceneParts.ts';
import { speaker } from '../common/speaker.ts';
import { darkness, pull, stepBar, thing } from '../kinds/tool/tool.prefab.ts';
import { level_guhuazhaocha_b_shuijintaosheng } from './level.ts';

const NAME = 'guhuazhaocha_b_shuijintaosheng';
const part = (name: string) => `${NAME}/texture/${name}`;
const GIRL = -130;
const COOK = 181;
const BANK = 78;
/** The balloon, seen from the cook's feet. */
const BALLOON = { x: -94, y: 232 };

export const levelPrefab: Prefab = () => {
  const level = new level_guhuazhaocha_b_shuijintaosheng();
  const tool = (name: string, x: number, y: number) => thing(level, name, part(`tool/${name}`), { x, y });
  const hidden = (name: string, picture: string, x: number, y: number) =>
    sprite(name, part(picture), { x, y, active: false });
  const her = figure('spine_girl', `${NAME}/spine/girl`, { y: -262, scale: 1.08 });
  const chef = figure('chef', `${NAME}/spine/chef`, { scale: 0.92 });
  const asking = chatBubble('girlTip', '', { x: GIRL, y: 66, wrap: 320 });
  const calling = chatBubble('killerTip', '', { x: COOK - 76, y: 292, wrap: 330 });

  const fish = tool('1', 270, -190);
  fish.child('look').add(looping({ '': { y: [0, -12, 1.1, 12, 2.2, -12], angle: [0, -5, 1.1, 5, 2.2, -5] } }));
  const shoot = tool('11', 150, -556);
  shoot.add(animation('prick', { '': { scale: [0, 1, 0.2, 1.2, 0.35, 0.85, 0.5, 1] } }));
  const phone = tool('8', 22, 114);
  phone.width = phone.height = 80; // a finger that only slips on it doesn't give it to her
  phone.addChild(hidden('2', 'ring', 0, 0));
  const reed = thing(level, '9', part('tool/9'), { x: 296, y: -470, w: 110, h: 190, opacity: 0 });
  const inHand = thing(level, '10', part('tool/10'), { x: COOK + BALLOON.x, y: BANK + BALLOON.y, opacity: 0 });
  inHand.addChild(hidden('hole', 'hole', 20, 10));

  const girl = node('girl', { x: GIRL }, [her]);
  level.speakers = {
    girl: speaker(asking, her.get(Skeleton)),
    chef: speaker(calling, chef.get(Skeleton)),
  };
  const xiongshou = node('xiongshou', { x: COOK, y: BANK }, [
    sprite('10', part('tool/10'), BALLOON, [hidden('hole', 'hole', 20, 10)]),
    chef,
    sprite('shou1', part('stew'), { x: 0, y: 112 }),
    hidden('2', 'found', -150, 290),
  ]);
  const [bar, loading] = stepBar(level.max_lv, 480, part('tool/6'));
  const single = darkness();
  const contact = node('contact', {}, [hitArea('1', GIRL, -140, 190, 330)]);
  const target = node('target', { w: 750, h: 1000 }, [
    sprite('pond', part('pond'), { use: [new CoverScreen()] }),
    xiongshou,
    girl,
    sprite('veil', part('veil'), { y: 60 - 450, w: 1300, h: 900 }),
    hidden('1a', 'help/1a', GIRL + 90, -60),
    hidden('3a', 'help/3a', GIRL, -40),
    sprite('png9', part('reeds'), { x: 296, y: -574 }),
    contact,
    tool('2', -66, -452),
    tool('3', -216, -446),
    tool('4', -296, 70),
    tool('5', -290, -560),
    tool('6', -144, -560),
    tool('7', 4, -560),
    fish,
    phone,
    reed,
    inHand,
    shoot,
    pull(level, 'drag_down', 'down', { x: GIRL, y: 150 }),
    hidden('xiongshou_2', 'arm', 112, 228),
    hidden('xiongshou_3', 'spoon', -52, 196),
    hidden('xiongshou_4', 'spoon', -78, 146),
    bar,
    single,
    sprite('yin', part('stink'), {
      x: GIRL,
      y: 130,
      active: false,
      use: [looping({ '': { scale: [0, 0.9, 0.15, 1.15, 0.3, 0.9], angle: [0, -6, 0.15, 6, 0.3, -6] } }, 'shake')],
    }),
  ]);
  level.fillWith({ words: asking, spine_girl: her.get(Skeleton), girl, xiongshou, single, contact, target, loading });
  return levelRoot(NAME, level, [target, asking, calling]);
};
