import {
  ClipPlayer,
  clip,
  figure,
  fillParent,
  handler,
  type Node,
  node,
  type Prefab,
  Skeleton,
  sprite,
  tween,
} from '#engine';
import { textButton } from '#game/kit/ButtonFace';
import { CoverScreen } from '#game/kit/CoverScreen';
import { rays } from '#game/kit/celebration';
import { cover } from '#game/kit/cover';
import { closeButton, pill, titleRibbon } from '#game/kit/panelParts';
import { bright, COLOR, heading, small } from '#game/kit/style';
import { backStrip } from '#game/widgets/UIHudBack';
import { BULLETS, cxz_DaQiQiu } from './cxz_DaQiQiu.ts';
import { AIM, art, BUNDLE, COLORS, FACE, MUZZLE, WHEEL } from './places.ts';

const INK = 0x5a1f4a;
const LOOKS = ['balloon', 'tear', 'shreds'];

/** A balloon. The level sets its pictures and sizes. */
const xiaoqiu: Prefab = () => {
  const burst = clip({
    tracks: {
      qiu: { active: [0, false] },
      sui1: { active: [0, true, 0.09, false], scale: [0, 0.7, 0.09, 1.15] },
      sui2: { active: [0, false, 0.05, true], scale: [0.05, 0.6, 0.25, 1.25], opacity: [0.12, 255, 0.25, 0] },
    },
  });
  return node('xiaoqiu', { use: [new ClipPlayer().set({ clips: { qiusui: burst } })] }, [
    sprite('qiu', art('balloon/0')),
    sprite('sui1', art('tear/0'), { active: false }),
    sprite('sui2', art('shreds/0'), { active: false }),
  ]);
};
/** A cork that flies from the muzzle into the crosshair. */
const zidan: Prefab = () => {
  const cork = sprite('cork', art('cork'), { ...MUZZLE, scale: 1.3 });
  tween(cork)
    .to(0.18, { x: 0, y: 0, scale: 0.5, angle: 300 }, 'sineOut')
    .to(0.2, { y: -46, opacity: 0 }, 'quadIn')
    .start();
  return node('zidan', {}, [node('hit', { w: 20, h: 20 }), cork]);
};
const jiangli: Prefab = () =>
  node('jiangli', {}, [
    sprite('coin', 'communal2/texture/coin', { x: -84, scale: 0.8 }),
    bright('text', '', 0x8a2a00, { size: 52, x: 18, color: 0xffe27a }),
  ]);

function gun(): Node {
  const kick = clip({
    tracks: {
      gun: { x: [0, 0, 0.05, 16, 0.22, 0], y: [0, 0, 0.05, -30, 0.22, 0], angle: [0, 0, 0.05, -5, 0.22, 0] },
      flash: { active: [0, true, 0.09, false], scale: [0, 0.6, 0.09, 1.3] },
    },
  });
  const use = [new ClipPlayer().set({ clips: { kq: kick } })];
  return node('qiang', { ...MUZZLE, use }, [
    sprite('gun', art('gun'), { scale: 0.8 }),
    sprite('flash', art('flash'), { active: false }),
  ]);
}

const popup = (name: string, children: (Node | false)[]): Node =>
  node(name, { w: 750, h: 1334, active: false, use: [fillParent()] }, [
    cover('dark', { color: 0x0d0820, opacity: 180 }),
    node('panel', {}, children),
  ]);

function noBullets(view: cxz_DaQiQiu): Node {
  return popup('tanchuang1', [
    sprite('back', 'communal2/texture/panel', { w: 620, h: 480 }),
    titleRibbon('子弹打光啦', { y: 236 }),
    closeButton(handler(view, 'btnclosetc1'), { x: 288, y: 216 }),
    rays('light', { y: 74, scale: 0.5 }),
    sprite('corks', art('corks'), { y: 74, scale: 2.2 }),
    heading('text', '子弹不足，是否看视频补充子弹?', { y: -56, size: 34, shrink: 560 }),
    textButton('addBtn', `+${BULLETS}发子弹`, {
      y: -154,
      w: 340,
      size: 'L',
      tone: 'purple',
      click: handler(view, 'btnAddZiDan'),
    }),
  ]);
}
function leaving(view: cxz_DaQiQiu, earned: Node): Node {
  return popup('tanchuang2', [
    sprite('back', 'communal2/texture/panel', { w: 640, h: 560 }),
    titleRibbon('不再打一会？', { y: 276 }),
    heading('earned', '本轮打枪一共赚取', { y: 172, size: 36 }),
    pill('sum', { y: 98, w: 380, h: 78 }, [sprite('coin', 'communal2/texture/coin', { x: -160, scale: 1.2 }), earned]),
    heading('text', '再打一会就可以暴富了，确定不继续吗？', { y: 14, size: 32, shrink: 580 }),
    small('note', '本局累计的子弹数量也会清空哦', { y: -38, size: 26 }),
    textButton('leaveBtn', '离开', {
      x: -146,
      y: -172,
      w: 240,
      size: 'L',
      tone: 'coral',
      click: handler(view, 'tuichu'),
    }),
    textButton('stayBtn', '继续打', {
      x: 146,
      y: -172,
      w: 280,
      size: 'L',
      tone: 'green',
      click: handler(view, 'btnclosetc2'),
    }),
  ]);
}

/** Shown for a moment between two levels. */
function banner(): Node {
  const show = clip({
    tracks: {
      plate: {
        scale: [0, 0.2, 0.16, 1.16, 0.26, 1, 0.84, 1, 1, 0],
        angle: [0, -8, 0.2, 0],
        opacity: [0, 0, 0.08, 255],
      },
    },
  });
  return node('ndbs', { y: WHEEL.y, active: false, use: [new ClipPlayer().set({ clips: { ndbs: show } })] }, [
    node('plate', {}, [
      rays('light', { scale: 1.1 }),
      sprite('band', 'communal2/texture/banner', { w: 660, h: 150 }),
      bright('title', '难度升级！', 0xa3201f, { y: 10, size: 74, color: 0xffe27a }),
      bright('more', '气球更多，奖金更高', INK, { y: -96, size: 36 }),
    ]),
  ]);
}

function howToPlay(): Node {
  const finger = sprite('finger', 'communal2/texture/tapHand', { x: 0, y: -60 });
  tween(finger)
    .to(0.9, { x: 130, y: 20 }, 'sineInOut')
    .to(0.12, { scale: 0.82 })
    .to(0.12, { scale: 1 })
    .to(0.9, { x: 0, y: -60 }, 'sineInOut')
    .forever()
    .start();
  return node('hint', { ...AIM, y: AIM.y - 60 }, [
    pill('plate', { x: -180, y: -66, w: 364, h: 60 }, [
      bright('text', '拖动准星，松手发射！', INK, { size: 34, y: 2, shrink: 336 }),
    ]),
    finger,
  ]);
}

export const cxzDaQiQiuPrefab: Prefab = () => {
  const view = new cxz_DaQiQiu();
  const face = figure('face', `${BUNDLE}/spine/hostess`, { y: -FACE.feet, scale: 0.72 });
  const bullets = bright('zidanLab', '', INK, { x: 20, y: 2, size: 34, shrink: 220 });
  const earned = bright('scoreMax', '0', COLOR.dark, { x: 22, y: 2, size: 50, color: COLOR.gold, shrink: 280 });
  const strip = backStrip(handler(view, 'kaitanchuang2'));
  const wheel = node('BigBall', { y: WHEEL.y }, [sprite('wheel', art('wheel'))]);
  const npc = node('npc', { y: WHEEL.y, w: FACE.w, h: FACE.h }, [face]);
  const sight = node('juji', AIM, [gun(), sprite('cross', art('crosshair'))]);
  const content = node('shots');
  const level = banner();
  const out = noBullets(view);
  const leave = leaving(view, earned);
  const area = node('qiang', { w: 750, h: 1334, use: [fillParent()] });
  const hint = howToPlay();
  view.fillWith({
    hint,
    face: face.get(Skeleton),
    SceneArrs: [wheel, sight, content, npc, bullets, level, out, leave, earned, strip.child('backBtn')],
    arrPres: [xiaoqiu, zidan, jiangli],
    CanMoveNodeArrs: [area],
    spfs: Array.from({ length: COLORS }, (_, color) => LOOKS.map((look) => art(`${look}/${color}`))).flat(),
  });
  return node('cxz_DaQiQiu', { w: 750, h: 1334, use: [view, fillParent()] }, [
    node('content', { w: 750, h: 1334, use: [fillParent()] }, [
      sprite('gallery', art('gallery'), { use: [new CoverScreen()] }),
      wheel,
      sprite('hub', art('hub'), { y: WHEEL.y }),
      npc,
      pill('bullets', { y: 494, w: 300, h: 60 }, [sprite('corks', art('corks'), { x: -122, y: 4 }), bullets]),
      area,
      sight,
      content,
      bright('more', '(击破气球越多收益越高)', INK, { x: -180, y: -606, size: 32 }),
      hint,
      level,
      strip,
      out,
      leave,
    ]),
  ]);
};
