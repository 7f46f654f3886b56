import { clip, figure, type Node, type NodeOptions, node, type Prefab, Sprite, sprite } from '#engine';
import { CoverScreen } from '#game/kit/CoverScreen';
import { chatBubble } from '#game/plot/PrologueChatAdapt';
import { clips } from '../common/clips.ts';
import { levelRoot } from '../common/level.prefab.ts';
import { CONFIG } from './config.ts';
import { level_zenjiuxiaojiejie } from './level.ts';

const NAME = 'level_zenjiuxiaojiejie';
const part = (name: string) => `${NAME}/texture/${name}`;
const spine = (name: string) => `${NAME}/spine/${name}`;

const MAP = { w: 1300, h: 1634 };
const GIRL = { x: -355, y: 257 };
/** The rope hangs from the sill into her raised hand. */
const ROPE = { x: -275, y: 352, step: 40 };
const PIECES = ['1', '2', '3', '4', '5', '6', '7', '8', '9', '10', '11', '12', '14'];

const thing = (name: string, x: number, y: number, more: NodeOptions = {}) =>
  sprite(name, part(name), { x, y, ...more });
const piece = (_: string, i: number): Node => {
  const icon = new Sprite();
  icon.fill = { from: 'top', range: 0 };
  return node(`${i + 1}`, { y: -ROPE.step * (i + 0.5) }, [node('icon', { use: [icon] })]);
};

export const levelPrefab: Prefab = () => {
  const level = new level_zenjiuxiaojiejie();
  const girl = node('girl', GIRL, [
    figure('body', spine('girl'), { y: -150, scale: 1.05, play: 'idle' }),
    node('shou', { x: 75, y: 100, w: 130, h: 110 }),
    thing('sw', 0, -112, { opacity: 0 }),
    thing('ym', -30, 8, { opacity: 0 }),
    thing('yp', 0, -14, { opacity: 0 }),
  ]);
  const stone = clip({
    length: 0.5,
    tracks: { look: { x: [0, 230, 0.5, 30], y: [0, 0, 0.25, 170, 0.5, 90], angle: [0, 0, 0.5, 400] } },
  });
  const bone = clip({
    length: 0.6,
    tracks: { look: { x: [0, 20, 0.6, 105], y: [0, 70, 0.2, 110, 0.6, -20], angle: [0, 0, 0.6, -340] } },
  });
  const dog = node('gou', { x: -425, y: -690 }, [
    figure('gou', spine('dog'), { scale: 1.2, play: 'idle' }),
    thing('gousheng', -18, 34),
    node('st', { active: false, use: [clips({ st: stone })] }, [sprite('look', part('st'))]),
    node('gutou', { active: false, use: [clips({ gutou: bone })] }, [sprite('look', part('gutou'))]),
  ]);
  const map = node('mapRoot', { ...MAP, x: 275, use: [new CoverScreen()] }, [
    sprite('street', part('street')),
    thing('chuanglian', -275, 492),
    thing('zhuwang', -588, 585),
    figure('door', spine('door'), { x: -485, y: -400, play: 'still' }),
    thing('chunlian', -485, -104),
    thing('nc', 5, 92),
    node('scope', ROPE, PIECES.map(piece)),
    girl,
    figure('nv2', spine('saved'), { x: -270, y: -440, scale: 1.05, active: false }),
    figure('man', spine('man'), { x: -565, y: -470, scale: 1.02, play: 'idle' }),
    thing('jiafa', -565, -205),
    thing('yijia', 0, -560),
    thing('dk', -8, -480),
    dog,
    thing('st', -190, -690),
    thing('gutou', -320, -710, { active: false }),
    thing('san', 320, -560),
    chatBubble('say1', '', { x: GIRL.x }),
    chatBubble('say2', '', { x: -555, y: -140 }),
    chatBubble('say3', '', { x: -270, y: -110 }),
  ]);
  level.fillWith({
    configtxt: CONFIG,
    girl,
    mapRoot: map,
    scopeAtlas: Object.fromEntries(PIECES.map((name) => [name, part(`scope/${name}`)])),
  });
  return levelRoot(NAME, level, [map]);
};
