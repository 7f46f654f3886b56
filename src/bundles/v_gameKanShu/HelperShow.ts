import { app, clamp, type Node, Sprite, stopTweens, tween } from '#engine';
import { random } from '#game/common/chance';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { sparkle } from '#game/kit/sparkle';
import { bright } from '#game/kit/style';
import { AudioManager } from '#game/sound/AudioManager';
import { ChangeMaterial } from '#game/widgets/ChangeMaterial';
import { BUNDLE, SOUNDS } from './constants.ts';
import { CHEST_ITEM, cashFor, rollTier } from './dropTiers.ts';
import type { MoneyTree } from './GameKanShu.ts';
import type { HitEffects } from './HitEffects.ts';

interface Variant {
  intro: string;
  attack: string;
  speed: number;
  /** Blows that the animation strikes. */
  blows: number;
  /** Seconds until the chest falls, and from there to the end. */
  chest: number;
  rest: number;
}
export const VARIANTS: [Variant, Variant] = [
  { intro: 'go2', attack: 'attack1', speed: 1.5, blows: 4, chest: 2, rest: 1.3 },
  { intro: 'go1', attack: 'attack2', speed: 1, blows: 5, chest: 3, rest: 1.73 },
];
const INTRO = 1.47;
const AWAY = 750;
/** Seconds until the chest lies on the grass, and half the width of the sum above it. */
const LANDED = 0.7;
const SUM = 210;
/** Where his axe meets the trunk. */
const BITE = { x: -40, y: -130 };
const ODDS: Parameters<typeof rollTier>[0] = [20, 60];
const SONGS: Record<string, string> = {
  sing1: '挥斧sing1',
  sing2: '连刀sing2',
  sing4: '小到大爆sing4',
  sing5: '聚爆sing5',
};

/** 虎虎 comes, strikes a few mighty blows and leaves again. */
export class HelperShow {
  #blows = 0;
  #earned = 0;

  constructor(
    readonly view: MoneyTree<
      | 'huhudaikanBtn'
      | 'huhudaikanSpine1'
      | 'huhudaikanSpine2'
      | 'tree'
      | 'kanshuEffectFrame'
      | 'toolHuHuAction'
      | 'backgroundState'
      | 'cuttingTreeState'
      | 'injectProgress'
      | 'takeDrop'
      | 'giveWood'
      | 'flyDrop'
    >,
    readonly effects: HitEffects,
  ) {}

  async HuHuDaiKanState(): Promise<void> {
    const { view } = this;
    const { huhudaikanSpine1: tiger, huhudaikanSpine2: intro } = view;
    const variant = VARIANTS[10 * random() > 5 ? 0 : 1];
    view.toolHuHuAction = true;
    this.#setButton(false);
    intro.node.active = true;
    intro.play(variant.intro, false);
    if (!view.backgroundState) AudioManager.Instance.playSound('登场', SOUNDS);
    if (await view.closedAfter(INTRO)) return;
    this.#slide(AWAY, 0, 0.3, 'backOut');
    this.#strike(variant);
    if (await view.closedAfter(variant.chest)) return;
    // a hidden figure plays no animation: its missing blows are made up for here
    while (this.#blows < variant.blows) this.#blow();
    void this.huhuDropProp();
    if (await view.closedAfter(variant.rest)) return;
    view.toolHuHuAction = false;
    tiger.speed = 1;
    tiger.play('idle');
    this.#slide(0, AWAY, 0.5, 'sineInOut');
    if (await view.closedAfter(0.5)) return;
    tiger.node.active = intro.node.active = false;
    this.#setButton(true);
  }
  #setButton(usable: boolean): void {
    const { huhudaikanBtn } = this.view;
    huhudaikanBtn.interactable = usable;
    huhudaikanBtn.node.get(ChangeMaterial).setItemSprite(usable ? 0 : 1);
  }
  #slide(from: number, to: number, seconds: number, ease: 'backOut' | 'sineInOut'): void {
    const { node } = this.view.huhudaikanSpine1;
    stopTweens(node);
    node.active = true;
    node.x = from;
    tween(node, { clock: 'game' }).to(seconds, { x: to }, ease).start();
  }

  #strike({ attack, speed }: Variant): void {
    const { view } = this;
    const tiger = view.huhudaikanSpine1;
    this.#blows = this.#earned = 0;
    tiger.speed = speed;
    tiger
      .play(attack, false)
      .on('attack', () => this.#blow())
      .on(Object.keys(SONGS), (song) => AudioManager.Instance.playSound(SONGS[song], SOUNDS));
    view.cuttingTreeState();
  }
  /** Five pieces of wood and 25 cuts. */
  #blow(): void {
    const { view } = this;
    this.#blows++;
    for (let pass = 0; pass < 50; pass++) {
      if (pass % 10 === 0) void this.huhuDropAttackProp();
      if (pass % 2 === 0) view.injectProgress();
    }
    this.effects.playAt(view.kanshuEffectFrame.toWorld(BITE));
    view.tree.play('hurt', false);
    view.tree.queue('idle');
    AudioManager.Instance.playSound('砍树', SOUNDS);
  }

  async huhuDropAttackProp(): Promise<void> {
    const { view } = this;
    const drop = await view.takeDrop({ x: 0, y: 200 });
    if (!drop) return;
    const tier = rollTier(ODDS);
    this.#earned += cashFor(tier, PlayerDataMgr.Instance.getCutTreeLevel());
    view.giveWood(drop, tier);
    view.flyDrop(drop, this.#ground);
  }
  async huhuDropProp(): Promise<void> {
    const { view } = this;
    const chest = await view.takeDrop({ x: 0, y: 200 });
    if (!chest) return;
    chest.tag = CHEST_ITEM;
    chest.zIndex = 4;
    chest.get(Sprite).picture = `${BUNDLE}/texture/dropProp/chest`;
    view.flyDrop(chest, this.#ground);
    if (!(await view.closedAfter(LANDED))) this.#sumUp(chest);
  }
  /** The chest shows the sum of his cuts. */
  #sumUp(chest: Node): void {
    const scene = this.view.node;
    const { x, y } = chest.placeUnder(scene);
    const room = app.visibleWidth / 2 - SUM;
    const sum = bright('sum', `合计${this.#earned}元`, 0xa3201f, {
      x: clamp(x, -room, room),
      y: y + 70,
      scale: 0,
      size: 64,
      color: 0xffe27a,
    });
    scene.addChild(sum);
    sparkle(chest);
    tween(sum, { clock: 'game' })
      .to(0.25, { scale: 1 }, 'backOut')
      .delay(1.1)
      .to(0.15, { scale: 0 })
      .call(() => sum.destroy())
      .start();
  }
  get #ground(): number {
    return -360 - 300 * random();
  }
}
