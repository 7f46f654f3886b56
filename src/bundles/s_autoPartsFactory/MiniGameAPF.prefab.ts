import {
  BlockInput,
  fillParent,
  handler,
  Label,
  type Node,
  node,
  type Prefab,
  ProgressBar,
  sprite,
  tween,
} from '#engine';
import { BoxCollider, RigidBody } from '#engine/physics';
import { textButton } from '#game/kit/ButtonFace';
import { CoverScreen } from '#game/kit/CoverScreen';
import { badge, dockButton, pill, progressBar } from '#game/kit/panelParts';
import { bright } from '#game/kit/style';
import { ComBreathe } from '#game/motion/ComBreathe';
import { APFColliderWallAdapt } from './APFColliderWallAdapt.ts';
import { APFToolSDCCount } from './APFToolSDCCount.ts';
import { APFToolXPCCount } from './APFToolXPCCount.ts';
import { APFToolZDCount } from './APFToolZDCount.ts';
import { CarPartTypeNames } from './carParts.ts';
import { MiniGameAPF } from './MiniGameAPF.ts';
import { art, FLOOR, HANGING, WIDEST } from './places.ts';
import type { ToolCount } from './ToolCount.ts';
import { TOOLS, type ToolName } from './tools.ts';

const INK = 0x3a2213;
const THICK = 200;
const HIGH = 3000;
const TOOLS_Y = -570;
const HALL_HEIGHT = 1634;

/** The inner face of each wall lies on the position of its node. */
function walls(): Node {
  const wall = (name: string, place: { x?: number; y?: number }, [dx, dy]: [number, number], children: Node[] = []) => {
    const size = dx ? { width: THICK, height: HIGH } : { width: HIGH, height: THICK };
    const offset = { x: (dx * THICK) / 2, y: (dy * THICK) / 2 };
    const solid = new BoxCollider().set({ ...size, offset, friction: 0.3 });
    return node(name, { ...place, use: [new RigidBody().set({ type: 'static' }), solid] }, children);
  };
  // only screens that are wider than the widest bin show the side walls
  const post = (x: number) => sprite('post', art('post'), { x, w: 40, h: HIGH });
  return node('walls', { use: [new APFColliderWallAdapt()] }, [
    wall('topwall', { y: 462 }, [0, 1]),
    wall('bottomwall', { y: FLOOR }, [0, -1]),
    wall('leftwall', { x: -375 }, [-1, 0], [post(-20)]),
    wall('rightwall', { x: 375 }, [1, 0], [post(20)]),
  ]);
}

function toolButton(view: MiniGameAPF, name: ToolName, x: number, count: ToolCount): Node {
  const { caption, picture } = TOOLS[name];
  const mark = badge({ x: 44, y: 48 });
  mark.child('count').add(count);
  return dockButton(name, caption, picture, { x, click: handler(view, 'click', name) }, [
    mark,
    sprite('video', 'communal2/texture/video', { x: 40, y: 46, scale: 0.84 }),
  ]);
}

function howToPlay(): Node {
  const finger = sprite('finger', 'communal2/texture/tapHand', { x: -120, y: -74 });
  tween(finger).to(1, { x: 120 }, 'sineInOut').to(1, { x: -120 }, 'sineInOut').forever().start();
  return node('hint', { y: 60 }, [
    pill('plate', { w: 560, h: 68 }, [
      bright('text', '左右拖动，松手放下，相同的会合成！', INK, { size: 32, y: 2, shrink: 520 }),
    ]),
    finger,
  ]);
}

/** Head bar, rail and crane; (0, 0) lies on the rail. */
function head(view: MiniGameAPF) {
  const stamina = bright('staminaLabel', '', INK, { size: 34, x: 20, y: 1 });
  const score = progressBar('gameProgress', { tone: 'yellow', value: 1, x: 38, y: 154, w: 256, h: 58 });
  const guideLine = sprite('guideLine', art('guideLine'), { y: HANGING - 70, anchor: [0.5, 1], active: false });
  const craneNode = sprite('crane', art('crane'));
  const startPoint = node('startPoint', { y: HANGING });
  const tiers = node(
    'tiers',
    { y: 64 },
    CarPartTypeNames.map((name, i) => sprite(name, art(`tier/${i + 1}`), { x: (i - 6) * 55 })),
  );
  const uiTop = node('uiTop', {}, [
    // reaches the screen's upper edge even if a cut-out pushes the bar down
    sprite('plate', art('head'), { y: 180, w: 2 * WIDEST, h: 360, use: [new BlockInput()] }),
    pill('ladder', { y: 64, w: 734, h: 66 }),
    tiers,
    textButton('pause', '暂停', {
      x: -305,
      y: 154,
      w: 120,
      size: 'S',
      tone: 'coral',
      click: handler(view, 'click', 'pause'),
    }),
    pill('stamina', { x: -166, y: 154, w: 136, h: 56 }, [sprite('icon', art('stamina'), { x: -46, y: 2 }), stamina]),
    score,
    guideLine,
    sprite('rail', art('rail')),
    craneNode,
    startPoint,
  ]);
  return {
    uiTop,
    staminaLabel: stamina.get(Label),
    gameProgress: score.get(ProgressBar),
    scoreLabel: score.child('text').get(Label),
    tiers,
    guideLine,
    craneNode,
    startPoint,
  };
}

export const MiniGameAPFPrefab: Prefab = () => {
  const view = new MiniGameAPF();
  const sdcToolNode = toolButton(view, 'tool_sdc', -248, new APFToolSDCCount());
  const zdToolNode = toolButton(view, 'tool_zd', -124, new APFToolZDCount());
  const xpcToolNode = toolButton(view, 'tool_xpc', 0, new APFToolXPCCount());
  const touchContent = node('touchContent', { y: FLOOR, w: 2 * WIDEST, h: 2000, anchor: [0.5, 0] });
  const { uiTop, ...rail } = head(view);
  const colliderWarehouse = node('colliderWarehouse');
  const brim = sprite('brim', art('brim'));
  const hint = howToPlay();
  const uiRight = node('uiRight', { y: TOOLS_Y }, [sdcToolNode, zdToolNode, xpcToolNode]);
  const rewards = node('rewards', { y: TOOLS_Y }, [
    textButton('lottery', '抽道具', {
      size: 'L',
      tone: 'green',
      w: 290,
      sign: 'communal2/texture/gift',
      use: [new ComBreathe()],
      click: handler(view, 'click', 'lottery'),
    }),
  ]);
  view.fillWith({
    sdcToolNode,
    zdToolNode,
    xpcToolNode,
    touchContent,
    uiTop,
    ...rail,
    colliderWarehouse,
    brim,
    hint,
    uiRight,
    rewards,
  });
  return node('MiniGameAPF', { w: 750, h: 1334, use: [view, fillParent()] }, [
    node('content', { w: 750, h: 1334 }, [
      sprite('hall', art('hall'), {
        y: FLOOR,
        anchor: [0.5, 0.5 + FLOOR / HALL_HEIGHT],
        use: [new CoverScreen(), new BlockInput()],
      }),
      touchContent,
      walls(),
      uiTop,
      colliderWarehouse,
      brim,
      hint,
      uiRight,
      rewards,
    ]),
  ]);
};
