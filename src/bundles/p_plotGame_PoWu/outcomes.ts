import { ClipPlayer, type Node } from '#engine';
import { appear } from '#game/motion/appear';
import type { plotGame_PoWu } from './plotGame_PoWu.ts';
import { eRepairItem, eRepairSpot } from './repairs.ts';

interface Outcome {
  right: boolean;
  /** The repair counts when its scene ends, not when it begins. */
  late?: boolean;
  play(scene: plotGame_PoWu): Promise<unknown>;
}
const { window, girl, bed, wc, water, mouse } = eRepairSpot;
const partOf = (scene: plotGame_PoWu, spot: eRepairSpot, name: string): Node => scene.itemNodeList[spot].child(name);

const reveal = (node: Node) => appear(node, { from: 0.8 });
/** The hero comes and works for some seconds. */
async function work(scene: plotGame_PoWu, animation: string, x: number, y: number, seconds: number): Promise<void> {
  const { stage: s, boySp: boy } = scene;
  const { scaleX: size } = boy.node;
  boy.node.setPosition(x, y);
  appear(boy.node, { from: size * 0.6, to: size, seconds: 0.2 });
  s.loop(boy, animation);
  await s.wait(seconds);
  s.hide(boy);
}
async function workWithSound(
  scene: plotGame_PoWu,
  sound: string,
  animation: string,
  x: number,
  y: number,
): Promise<void> {
  scene.stage.sound(sound, true);
  await work(scene, animation, x, y, 4);
  scene.stage.stopSound(sound);
  scene.stage.hide(scene.itemNodeList[water]);
}
async function playOnce(
  scene: plotGame_PoWu,
  effect: Parameters<typeof scene.stage.play>[0],
  sound: string,
): Promise<void> {
  scene.stage.sound(sound);
  await scene.stage.play(effect, 'go');
  scene.stage.hide(effect);
}

/** What each item does to the room. */
export const OUTCOMES: Record<eRepairItem, Outcome> = {
  // prison bars appear
  [eRepairItem.baozhi]: {
    right: false,
    async play(scene) {
      const { stage: s, baozhi } = scene;
      s.show(scene.useItemNode[eRepairItem.baozhi]!);
      s.hide(partOf(scene, window, 'chuanghu'));
      await s.play(baozhi, 'go', { sing1: () => s.sound('监狱门'), sing2: () => s.sound('铁管') });
      s.loop(baozhi, 'idle');
    },
  },
  [eRepairItem.muban]: {
    right: true,
    async play(scene) {
      const { stage: s, windowMuban } = scene;
      s.hide(partOf(scene, window, 'chuanghu'), scene.snowNode);
      s.stopSound('西北风');
      if (!scene.girlClick) s.loop(scene.girlSp, 'idle4_1');
      await s.play(windowMuban, 'go', { sing1: () => s.sound('门框'), sing2: () => s.sound('镶嵌玻璃') });
      s.loop(windowMuban, 'idle');
    },
  },
  [eRepairItem.maoyi]: {
    right: true,
    async play(scene) {
      scene.girlClick = true;
      scene.stage.loop(scene.girlSp, 'idle5');
      scene.stage.sound('女人正确');
      await scene.stage.wait(2);
    },
  },
  // she freezes
  [eRepairItem.zhonghuaniang]: {
    right: false,
    async play(scene) {
      const { stage: s, girlSp } = scene;
      const ice = partOf(scene, girl, 'ice');
      scene.girlClick = true;
      await s.play(girlSp, 'idle6');
      await s.play(ice, 'appear', { chu: () => s.sound('chu') });
      s.loop(ice, 'idle');
      await s.wait(1);
      await s.play(ice, 'go', { attack: () => s.hide(girlSp), po: () => s.sound('po') });
      s.hide(ice);
      reveal(partOf(scene, girl, 'note'));
      await s.wait(2);
    },
  },
  [eRepairItem.penghuoqi]: {
    right: false,
    async play(scene) {
      const { stage: s, boom } = scene;
      s.sound('火');
      await work(scene, 'go5', 120, 135, 2);
      scene.nextFrame(() => {
        s.hide(partOf(scene, bed, 'bed'));
        reveal(partOf(scene, bed, 'bed_hei'));
      });
      scene.girlReacts('gasp', true);
      await playOnce(scene, boom, '爆炸');
      await s.wait(2);
    },
  },
  [eRepairItem.shachongji]: {
    right: true,
    async play(scene) {
      const { stage: s } = scene;
      s.sound('喷雾');
      await work(scene, 'go6', 120, 135, 2);
      s.hide(partOf(scene, bed, 'bed'));
      reveal(partOf(scene, bed, 'bed2'));
    },
  },
  [eRepairItem.baoxianmo]: {
    right: true,
    late: true,
    async play(scene) {
      const { stage: s } = scene;
      const film = scene.useItemNode[eRepairItem.baoxianmo]!;
      s.hide(scene.greenPeng);
      s.sound('塑料膜绿水');
      s.show(film);
      await s.wait(1.5);
      s.sound('冲水');
      await s.wait(2.5);
      s.hide(film);
    },
  },
  [eRepairItem.zhandan]: {
    right: false,
    async play(scene) {
      const { stage: s, peng2 } = scene;
      s.hide(partOf(scene, wc, 'bg'), scene.greenPeng);
      reveal(scene.zhandankeng);
      scene.girlReacts('gasp', true);
      await playOnce(scene, scene.boom2, '爆炸');
      await Promise.all([playOnce(scene, peng2, '喷绿屎'), s.wait(2)]);
    },
  },
  // the mop was dirty
  [eRepairItem.tuobu]: {
    right: false,
    async play(scene) {
      await workWithSound(scene, '拖地', 'go9', 150, 100);
      reveal(partOf(scene, bed, 'jiaoyin'));
    },
  },
  [eRepairItem.shoupa]: {
    right: true,
    late: true,
    play: (scene) => workWithSound(scene, '擦地', 'go10', 150, 0),
  },
  // a mouse wheel makes power
  [eRepairItem.gunlun]: {
    right: true,
    async play(scene) {
      const { stage: s } = scene;
      s.sound('转轮');
      scene.itemNodeList[mouse].get(ClipPlayer).stop();
      s.loop(scene.mouseSp, 'idle2');
      s.loop(scene.dengBao, 'idle');
      await s.wait(2);
    },
  },
  [eRepairItem.jingu]: {
    right: false,
    late: true,
    async play(scene) {
      scene.stage.hide(scene.itemNodeList[mouse]);
      await playOnce(scene, scene.mouseFly, '孙悟空飞走');
    },
  },
};
