import { clip, figure, node, type Prefab, Skeleton, Sprite, sprite } from '#engine';
import { chatBubble } from '#game/plot/PrologueChatAdapt';
import { clips, looping } from '../common/clips.ts';
import { levelRoot } from '../common/level.prefab.ts';
import { draggable, roomOf } from '../common/sceneParts.ts';
import { speaker } from '../common/speaker.ts';
import { answerRow, quizScene } from '../kinds/quiz/parts.ts';
import { level_guhuazhaocha_font_bFanXiangXuYuan2330 } from './level.ts';

const NAME = 'guhuazhaocha_font_bFanXiangXuYuan2330';
const part = (name: string) => `${NAME}/texture/${name}`;

const puff = clip({
  length: 0.6,
  loop: false,
  tracks: { '': { scale: [0, 0.3, 0.25, 1.1, 0.6, 1.4], opacity: [0, 255, 0.35, 255, 0.6, 0] } },
});
/** Where smoke and lightning appear. */
const SMOKE = [
  [-300, -240],
  [-140, -250],
  [-230, -90],
  [-310, -30],
  [-130, -20],
  [-220, 60],
];
const BOLTS = [
  [60, 300, 0.9],
  [200, 330, 1.2],
  [320, 290, 0.8],
  [90, 90, 0.8],
  [330, 80, 0.9],
  [250, 180, 0.6],
];

export const levelPrefab: Prefab = () => {
  const level = new level_guhuazhaocha_font_bFanXiangXuYuan2330();
  const hidden = (name: string, x: number, y: number, options = {}) =>
    sprite(name, part(name), { x, y, active: false, ...options });
  const deity = figure('spine_boy', `${NAME}/spine/boy`, { x: 200, y: -200, scale: 1.5 });
  const table = sprite('zhuoZi', part('table'), { x: 188, y: -373 });
  const says = {
    visitor: chatBubble('visitorSay', '', { x: -180, y: 170, wrap: 330 }),
    deity: chatBubble('deitySay', '', { x: 130, y: 236, wrap: 330 }),
    heaven: chatBubble('heavenSay', '', { x: -150, y: 330, wrap: 330 }),
  };

  level.speakers = {
    visitor: speaker(says.visitor),
    deity: speaker(says.deity, deity.get(Skeleton)),
    heaven: speaker(says.heaven),
  };
  const zui = sprite('zui', part('mouth'), { active: false });
  const renWuNode = sprite('renWuNode', part('person0'), { scale: 0.56, active: false }, [zui]);
  const shaoJi = hidden('shaoJi', -222, -250);
  const moTuoChe = hidden('moTuoChe', -222, -250);
  const tangPing = hidden('tangPing', -190, -300);
  const spine_suLiaoDai = figure('spine_suLiaoDai', `${NAME}/spine/bag`, { x: -222, y: -300, active: false });
  const yanWu = SMOKE.map(([x, y], i) =>
    sprite(`yanWu${i + 2}`, part('smoke'), { x, y, active: false, use: [clips({ yan2: puff })] }),
  );
  const leiJi = BOLTS.map(([x, y, scale], i) => sprite(`leiJi${i + 1}`, part('bolt'), { x, y, scale, active: false }));
  const shangHuaZhuo = draggable(level, hidden('shangHuaZhuo', 188, -236));
  // something below it glows and stirs
  shangHuaZhuo.addChild(sprite('light', 'communal2/texture/light/soft', { y: -14, w: 240, h: 150, color: 0xffd23d }));
  shangHuaZhuo.add(
    looping({
      '': { angle: [0, 0, 0.8, 0, 0.9, 2, 1, -2, 1.1, 2, 1.2, 0] },
      light: { opacity: [0, 60, 0.6, 200, 1.2, 60] },
    }),
  );
  const bianShenQi = draggable(level, hidden('bianShenQi', 188, -250));
  const [answers, answerParts] = answerRow(level);
  level.fillWith({
    zhuoZiNew_dl: part('tableBare'),
    perSon_dl: Array.from({ length: 12 }, (_, i) => part(`person${i}`)),
    zhuoZi: table.get(Sprite),
    spine_boy: deity.get(Skeleton),
    zui,
    renWuNode,
    shaoJi,
    moTuoChe,
    tangPing,
    spine_suLiaoDai,
    yanWu,
    leiJi,
    shangHuaZhuo,
    bianShenQi,
    ...answerParts,
  });

  return levelRoot(NAME, level, [
    quizScene([
      roomOf(part('temple')),
      deity,
      table,
      renWuNode,
      shaoJi,
      moTuoChe,
      tangPing,
      spine_suLiaoDai,
      node('smoke', {}, yanWu),
      node('lightning', {}, leiJi),
      shangHuaZhuo,
      bianShenQi,
    ]),
    ...Object.values(says),
    answers,
  ]);
};
