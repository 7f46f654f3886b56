import { label, type Node, node, type Prefab, sprite } from '#engine';
import { CoverScreen } from '#game/kit/CoverScreen';
import { COLOR, heading } from '#game/kit/style';
import { animation } from '../common/clips.ts';
import { cardRow } from '../kinds/dressing/cards.ts';
import { body, zoomScene } from '../kinds/zoom/scene.ts';
import { level_guhuazhaocha_font_taolifangjian } from './level.ts';

const NAME = 'guhuazhaocha_font_taolifangjian';
const part = (name: string) => `${NAME}/texture/${name}`;
const spine = (name: string) => `${NAME}/spine/${name}`;

const FLOOR = -33;
const DOOR = { x: -195, y: FLOOR };
const GIRL = { x: 45, y: -335 };
const CABINET = { x: 235, y: FLOOR - 20 };
const NOTE = [
  '蹦着走路，一步三跳',
  '官服天天穿，从来不换',
  '脸白得会发光',
  '指甲尖，牙齿更尖',
  '家家挂着自己的画像',
  '它回头看的时候，千万别动！',
];

const note = () =>
  node('tanchuang', { y: -240, w: 560, h: 600, z: 60 }, [
    node('shu2', { active: false }, [
      sprite('page', part('page')),
      heading('title', '僵尸观察笔记', { size: 46, y: 215 }),
      ...NOTE.map((text, i) =>
        label(`line${i}`, `${i + 1}. ${text}`, {
          font: 'text',
          size: 32,
          color: i === 5 ? 0xe8453c : COLOR.brown,
          y: 125 - i * 57,
        }),
      ),
      label('close', '点一下收起来', { font: 'text', size: 24, color: COLOR.small, y: -245 }),
    ]),
  ]);

/** Two tools at work on her: the lamp and the file. */
const lamp = () =>
  node(
    'nd4',
    {
      x: GIRL.x,
      y: GIRL.y + 330,
      active: false,
      use: [
        animation(
          'nd4',
          {
            light: { opacity: [0, 0, 0.2, 255, 0.3, 40, 0.4, 255, 0.5, 40, 0.6, 255], scale: [0, 0.9, 1.3, 1.15] },
            lamp: { y: [0, 60, 0.2, 0] },
          },
          { length: 1.3 },
        ),
      ],
    },
    [sprite('light', part('light'), { y: -110 }), sprite('lamp', part('tool/4'))],
  );
function file(): Node {
  const x = [0, -26, 0.16, 26, 0.32, -26, 0.48, 26, 0.64, -26, 0.8, 26, 0.96, -26, 1.12, 26, 1.3, 0];
  const place = { x: GIRL.x + 62, y: GIRL.y + 92, active: false };
  return node('nd7', { ...place, use: [animation('nd7', { file: { x } }, { length: 1.3 })] }, [
    sprite('file', part('tool/7')),
  ]);
}

export const levelPrefab: Prefab = () => {
  const level = new level_guhuazhaocha_font_taolifangjian();
  const [girlBody, girl] = body('girl', spine('girl'), { ...GIRL, play: 'idle' });
  const [watcherBody, watcher] = body('jiangshi', spine('monster'), { ...DOOR, size: 0.95, play: 'idle' });
  const [awake, awakeFigure] = body('shibai2', spine('monster'), { ...DOOR, size: 0.95, play: 'point', active: false });
  awakeFigure.setSlot('tou2', 1);
  const [near, inspector] = body('shibai3', spine('monster'), { x: -120, y: -300, play: 'look', active: false });
  const [hungryBody, hungry] = body('hungry', spine('monster'), { x: 0, y: -390, size: 1.5, play: 'look' });

  const thing = (name: string, x: number, y: number) => sprite(name, part(name), { x, y });
  const book = thing('shu', -305, -232);
  const brush = thing('bi', -222, -228);
  const fang = thing('ya', CABINET.x, CABINET.y + 128);
  const spring = thing('tanhuang', -150, -425);
  const notes = note();
  const cabinet = sprite('guimen', part('cabinet'), CABINET);
  const painting = thing('hua', 250, -345);

  const blank = sprite('hua1', part('portrait1'));
  const painted = sprite('hua2', part('portrait2'), { active: false });
  const flying = sprite('moveNd', null, {});
  const target = node('endPos', { x: GIRL.x, y: GIRL.y + 150 });
  const opened = sprite('men', part('cabinetOpen'), { ...CABINET, active: false });
  const lair = node('shibai', { z: 250, active: false }, [
    sprite('dark', part('lair'), { use: [new CoverScreen()] }),
    hungryBody,
  ]);

  const [cards, ArrBtns] = cardRow(level, part('card'), { y: -552 });
  level.fillWith({
    Spa: part('tool'),
    talkers: { girl, monster: watcher },
    SpineArrs: [girl, watcher, inspector, hungry],
    CanMoveNodeArrs: [book, brush, fang, spring, notes, cabinet, painting],
    SceneArrs: [flying, target, blank, painted, opened, lair, awake, near],
    ArrBtns,
  });
  return zoomScene(NAME, level, [
    sprite('room', part('room'), { use: [new CoverScreen()] }),
    sprite('hall', part('hall'), { x: DOOR.x, y: DOOR.y + 190 }),
    watcherBody,
    awake,
    sprite('jamb', part('jamb'), DOOR),
    node('huakuang', { x: 50, y: 245 }, [blank, painted]),
    opened,
    cabinet,
    fang,
    sprite('table', part('table'), { x: -262, y: -335 }),
    book,
    brush,
    near,
    girlBody,
    spring,
    painting,
    lamp(),
    file(),
    target,
    cards,
    flying,
    notes,
    lair,
  ]);
};
