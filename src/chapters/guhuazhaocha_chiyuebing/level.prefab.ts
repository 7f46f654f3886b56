import { figure, node, type Prefab, Skeleton, sprite } from '#engine';
import { CoverScreen } from '#game/kit/CoverScreen';
import { chatBubble } from '#game/plot/PrologueChatAdapt';
import { animation } from '../common/clips.ts';
import { levelRoot } from '../common/level.prefab.ts';
import { hitArea, tappable } from '../common/sceneParts.ts';
import { speaker } from '../common/speaker.ts';
import { thing } from '../kinds/tool/tool.prefab.ts';
import { level_guhuazhaocha_chiyuebing } from './level.ts';

const NAME = 'guhuazhaocha_chiyuebing';
const part = (name: string) => `${NAME}/texture/${name}`;
const CAKE = { x: 0, y: -466 };
const PIECES = 8;
const SPREAD = 95;
const FEET = -246;
const WIFE = -160;
const MAN = 20;
const KID = 170;
const CUPBOARD = { x: 240, y: 66 };
const TANK = { x: -274, y: 4 };
const PORTRAIT = { x: -252, y: 326 };
const TELEVISION = { x: -62, y: 318 };
const SHRINE = { x: 130, y: 360 };
const CAT = { x: 304, y: -300 };
const FLOWER = { x: -306, y: -300 };

const picture = (name: string, at: { x: number; y: number }, active = true) =>
  sprite(name, part(name), { ...at, active });
const person = (name: string, who: string, x: number, scale: number, active = true) =>
  figure(name, `${NAME}/spine/${who}`, { x, y: FEET, scale, active });
const shark = (name: string, x: number, late: number) =>
  sprite(name, part('shark'), {
    ...TANK,
    active: false,
    use: [
      animation('leap', {
        '': {
          x: [0, TANK.x, late, TANK.x, late + 0.5, x, late + 0.9, x + 60],
          y: [0, TANK.y, late, TANK.y, late + 0.25, 190, late + 0.5, -130, late + 0.9, -100],
          scale: [0, 0.2, late, 0.2, late + 0.5, 1.2, late + 0.9, 1.1],
        },
      }),
    ],
  });
const slices = (level: level_guhuazhaocha_chiyuebing) =>
  Array.from({ length: PIECES }, (_, i) => {
    const turn = (i * 360) / PIECES;
    const [dx, dy] = [Math.sin((turn * Math.PI) / 180), Math.cos((turn * Math.PI) / 180)];
    return thing(level, 'drag1', part('slice'), {
      x: CAKE.x + dx * SPREAD,
      y: CAKE.y + dy * SPREAD,
      w: 84,
      h: 96,
      angle: -turn,
    });
  });
/** Where slices are wanted. */
const eaters = () =>
  node('contact', {}, [
    hitArea('2', PORTRAIT.x, PORTRAIT.y + 85, 170, 190), // the frame stands on its point
    hitArea('3', TELEVISION.x, TELEVISION.y, 180, 130),
    hitArea('8', KID, FEET + 138, 70, 236), // the child jumps in front of the cupboard, so its zone comes first
    hitArea('4', CUPBOARD.x, CUPBOARD.y, 150, 190),
    hitArea('5', SHRINE.x, SHRINE.y, 130, 140, { active: false }),
    hitArea('6', WIFE, FEET + 150, 110, 240),
    hitArea('7', MAN, FEET + 150, 110, 240),
    hitArea('9', CAT.x, CAT.y + 60, 100, 120),
    hitArea('10', FLOWER.x, FLOWER.y + 130, 100, 220),
    hitArea('11', TANK.x, TANK.y, 170, 130),
  ]);

export const levelPrefab: Prefab = () => {
  const level = new level_guhuazhaocha_chiyuebing();
  const round = person('a1', 'round', WIFE, 1.04, false);
  const wife = person('girl', 'wife', WIFE, 1.04);
  const man = person('nan1', 'man', MAN, 0.98);
  const kid = person('hai1', 'kid', KID, 1.1);
  const grandpa = picture('2b', PORTRAIT, false);
  const star = picture('3b', TELEVISION, false);
  const talkers = {
    yeye: grandpa,
    dianshi: star,
    woman: wife.get(Skeleton),
    man: man.get(Skeleton),
    kid: kid.get(Skeleton),
  };
  const bubbles = Object.keys(talkers).map((who) => chatBubble(`${who}Tip`, '', { wrap: 320 }));
  const flower = figure('spine_flower', `${NAME}/spine/flower`, { x: -140, y: FEET - 50, scale: 1.3, active: false });

  const sha1 = shark('sha1', -80, 0);
  const sha2 = shark('sha2', 130, 0.12);
  level.speakers = Object.fromEntries(Object.entries(talkers).map(([who, one], i) => [who, speaker(bubbles[i], one)]));
  const another = sprite('another', part('whole'), { x: 760, y: CAKE.y, active: false });
  const gold = thing(level, 'drag_6a', part('gold'), { x: CUPBOARD.x, y: CUPBOARD.y - 30, active: false });
  const contact = eaters();
  const target = node('target', { w: 750, h: 1000 }, [
    sprite('room', part('room'), { use: [new CoverScreen()] }),
    picture('2a', PORTRAIT),
    grandpa,
    picture('3a', TELEVISION),
    star,
    tappable(level, node('click_4a', { ...CUPBOARD, w: 168, h: 208 }, [sprite('open', part('4open'))])),
    picture('4a', CUPBOARD),
    picture('4b', CUPBOARD, false),
    sprite('wanted', part('wanted'), { x: SHRINE.x, y: SHRINE.y - 20, scale: 0.8, opacity: 90 }),
    sprite('5a', part('5a'), { x: SHRINE.x, y: SHRINE.y - 66, opacity: 0 }),
    sprite('5b', part('5b'), { x: SHRINE.x, y: SHRINE.y - 66, active: false }),
    picture('11a', TANK),
    picture('11b', TANK, false),
    wife,
    round,
    man,
    person('a2', 'manEats', MAN, 0.98, false),
    kid,
    person('a3', 'kidEats', KID, 1.1, false),
    picture('8a', CAT),
    picture('8b', CAT, false),
    picture('7a', FLOWER),
    picture('7b', FLOWER, false),
    contact,
    sprite('plate', part('plate'), CAKE),
    ...slices(level),
    another,
    gold,
    flower,
    sha1,
    sha2,
  ]);
  level.fillWith({
    spine_a1: round.get(Skeleton),
    spine_flower: flower.get(Skeleton),
    sha1,
    sha2,
    another,
    contact,
    target,
  });
  return levelRoot(NAME, level, [target, ...bubbles]);
};
