import { Layout, type Node, type Point, type Prefab, type Skeleton, Sprite, tween } from '#engine';
import { BundleManager } from '#game/common/BundleManager';
import { offer } from '#game/kit/offer';
import { sparkle } from '#game/kit/sparkle';
import { appear } from '#game/motion/appear';
import { BaseUIPlotView } from '#game/plot/BaseUIPlotView';
import type { Camera } from '#game/plot/Camera';
import { HintHand } from '#game/plot/HintHand';
import type { PrologueChatAdapt } from '#game/plot/PrologueChatAdapt';
import { type ClueRecord, PrologueItem } from '#game/plot/PrologueItem';
import { Stage } from '#game/plot/Stage';
import { clickSound } from '#game/sound/clickSound';
import { eImportantEventId } from '#game/tables/PlotTask';
import { drag } from '#game/touch/drag';
import { SceneUtil } from '#game/touch/SceneUtil';
import { LINES } from './lines.ts';
import { ALL, AMBULANCE, art, FEET, GIRL_X, LEFT, MIDDLE, RIGHT } from './places.ts';

/** Index of all lists of people. */
export enum eDefeatRole {
  boy = 0,
  man = 1,
  old = 2,
  xs = 3,
  lry = 4,
}
const { boy, man, old, xs, lry } = eDefeatRole;

const portraitTable: readonly ClueRecord[] = [
  { icon: 'boy', name: '我', url: art('head/') },
  { icon: 'man', name: '王富贵', url: art('head/') },
  { icon: 'old', name: '夏母', url: art('head/') },
];
const clueTable: readonly ClueRecord[] = [
  { icon: '1', name: '天价彩礼', url: art('item/') },
  { icon: '2', name: '订婚照', url: art('item/') },
  { icon: '3', name: '护身伞', url: art('item/') },
  { icon: '4', name: '真心话', url: art('item/') },
];
/** How far beside a portrait it can still be taken: as far as its card reaches. */
const CARD_REACH = 50;
const SLOW = 0.1;
/** Seconds in which the lady with the umbrella falls from the sky. */
const FALL_TIME = 0.5;

/** What the player can tap. */
type Tap = 'boyClick' | 'man' | 'old' | 'xs' | 'photo';

/** After the duel all guests talk, and some throw things. */
export class plotGame_DefeatWFG extends BaseUIPlotView {
  /** "placed": all portraits lie where they belong. */
  declare stage: Stage<Tap | 'placed'>;
  /** By `eDefeatRole`. */
  roleList: Skeleton[] = [];
  sayNodeList: PrologueChatAdapt[] = [];
  role_shadowList: Node[] = [];
  roleClick: Node[] = [];
  /** The bar of portraits, then of clues. */
  plotItems!: Node;
  plotItem!: Prefab;
  tt!: Node;
  photo!: Node;
  itemMove!: Node;
  hand!: Node;
  /** The cake in slow motion. */
  zidan!: Node;
  jiuhuche!: Node;
  jiuhuche_Say!: PrologueChatAdapt;
  /** Dark veil while time stands still. */
  dusk!: Node;
  camera!: Camera;

  currSceneState = 1;
  iconArr: Node[] = [];
  itemList: PrologueItem[] = [];

  override onLoad(): void {
    super.onLoad();
    this.stage = new Stage(this, this.hand.get(HintHand));
    this.camera.look(...ALL, 0);
    for (const role of this.roleList) {
      role.node.active = true; // figures know their slots once they have been shown
      role.setSlot('zui', 0);
      role.node.active = false;
    }
  }
  override start(): void {
    this.stage.music('逆袭bgm2');
    this.stage.run(() => this.#play());
  }
  async #play(): Promise<void> {
    await this.stage.untilVisible();
    await this.stage.wait(1);
    await this.#portraits();
    await this.#quarrel();
    await this.#photo();
    await this.#cake();
    await this.#confession();
    this.gameOver();
  }

  // ------------------------------------------------------------ the portraits

  get #layout(): Node {
    return this.plotItems.child('Layout');
  }
  #addItem(record?: ClueRecord): PrologueItem {
    const item = this.#layout.addChild(this.plotItem()).get(PrologueItem);
    item.setData(record);
    return item;
  }
  async #portraits(): Promise<void> {
    const s = this.stage;
    this.iconArr = portraitTable.map((record) => {
      const { Icon } = this.#addItem(record);
      Icon.add(new drag().set({ isback: true, touchReach: CARD_REACH }));
      Icon.on('touch-start', () => s.sound('拿起'), this);
      for (const end of ['touch-end', 'touch-cancel']) Icon.on(end, () => this.#drop(Icon), this);
      return Icon;
    });
    s.show(this.tt, this.plotItems);
    await s.wait(0.05); // the bar has its places after a frame
    this.#hint();
    await s.tap('placed');
    s.hide(this.tt, this.hand);
    for (const child of [...this.#layout.children]) child.destroy();
    this.#layout.get(Layout).gap = 10;
    this.itemList = clueTable.map(() => this.#addItem());
  }
  #hint(): void {
    const next = this.role_shadowList.findIndex((shadow) => shadow.active);
    if (next < 0) return void this.stage.tapped('placed');
    // from its card: the portrait itself may still be on its way back there
    const card = this.iconArr[next].parent!;
    this.hand.get(HintHand).showDrag(card, middleOf(this.role_shadowList[next], this.hand));
  }
  #drop(icon: Node): void {
    const role = this.role_shadowList.findIndex((shadow) => shadow.active && SceneUtil.checkWorldBox(icon, shadow));
    if (eDefeatRole[role] !== icon.name) return;
    const { node } = this.roleList[role];
    this.stage.hide(icon, this.role_shadowList[role]);
    this.stage.sound('放置人物');
    appear(node, { from: 0.7 });
    sparkle(node);
    this.#hint();
  }

  // ------------------------------------------------------------ the quarrel

  async #say(role: eDefeatRole, clip: keyof typeof LINES, keepSounds = false): Promise<void> {
    this.stage.linesCutOff = !keepSounds;
    await this.stage.say(this.roleList[role], this.sayNodeList[role], `${clip}`, LINES[clip][1]);
  }
  async #tapOn(role: eDefeatRole, name: Tap, state: number): Promise<void> {
    this.currSceneState = state;
    this.camera.look(...ALL, 0.3);
    await this.stage.tapOn(name, this.roleClick[role]);
  }

  async #quarrel(): Promise<void> {
    const { stage: s, roleList } = this;
    await this.#tapOn(boy, 'boyClick', 1);
    this.camera.look(...LEFT);
    s.loop(roleList[boy], 'idle');
    const said = this.#say(boy, 1);
    s.sound('水枪');
    await said;
    this.camera.look(...RIGHT);
    await s.play(roleList[man], 'go1');
    s.loop(roleList[man], 'idle1');
    s.loop(roleList[old], 'cheer');
    void this.showItemMove(this.roleClick[man], 1);
    await this.#say(man, 2, true);
    s.loop(roleList[old], 'idle');
  }
  async #photo(): Promise<void> {
    const { stage: s, roleList, photo } = this;
    await this.#tapOn(old, 'old', 2);
    this.camera.look(...MIDDLE);
    await this.#say(old, 3);
    s.sound('扔照片');
    await s.play(roleList[old], 'go');
    s.loop(roleList[old], 'idle');
    s.show(photo);
    s.sound('啪的一声');
    const picture = photo.child('picture');
    picture.set({ scale: 0.3, angle: -30 });
    tween(picture).to(0.3, { scale: 1, angle: -4 }, 'backOut').start();
    void offer(this, [photo]); // who is still tapping would never see it
    await s.tap('photo');
    s.hide(photo);
    this.camera.look(...LEFT);
    s.loop(roleList[boy], 'idle1');
    await this.#say(boy, 4);
    void this.showItemMove(this.roleClick[boy], 2);
  }

  async #cake(): Promise<void> {
    const { stage: s, roleList, zidan, dusk } = this;
    await this.#tapOn(man, 'man', 3);
    this.camera.look(...RIGHT);
    await this.#say(man, 5);
    s.sound('爆炸');
    s.run(() => s.play(roleList[man], 'idle2'));
    this.#setSpeed(SLOW);
    s.sound('左轮');
    s.sound('时间静止');
    this.camera.look(...MIDDLE, 1);
    dusk.opacity = 0;
    s.show(dusk);
    void s.move(dusk, { opacity: 130 }, 0.3);
    const struck = this.#rescue();
    s.run(async () => {
      await s.wait(FALL_TIME);
      await this.#say(lry, 6, true);
    });
    s.sound('防护罩');
    s.run(() => s.play(zidan, 'go'));
    await struck;
    this.#setSpeed(1);
    s.hide(zidan, dusk);
    this.camera.look(...ALL, 0.2);
    s.sound('啪的一声');
    s.loop(roleList[old], 'gasp');
    await s.play(roleList[man], 'go3');
    s.loop(roleList[man], 'idle3');
    s.sound('爆炸');
    await s.wait(2);
    await this.#ambulance();
  }
  #setSpeed(speed: number): void {
    for (const [role, figure] of this.roleList.entries()) if (role !== lry) figure.speed = speed;
  }
  /** Resolves when she strikes back. */
  #rescue(): Promise<void> {
    const { stage: s, roleList } = this;
    return new Promise((struck) => {
      s.run(async () => {
        await s.play(roleList[lry], 'go', { attack: struck });
        struck();
        s.loop(roleList[lry], 'idle');
        await this.showItemMove(roleList[lry].node, 3);
      });
    });
  }
  /** Fetches two men. */
  async #ambulance(): Promise<void> {
    const { stage: s, roleList, jiuhuche, jiuhuche_Say: bubble } = this;
    jiuhuche.position = { x: AMBULANCE.x, y: 1300 };
    s.show(jiuhuche);
    s.sound('车落下');
    await s.move(jiuhuche, { y: AMBULANCE.y }, 0.5, 'quadIn');
    await s.play(jiuhuche, 'go');
    s.hide(roleList[old], roleList[man]);
    bubble.setChatText(LINES[9][1], bubble.bubbleType);
    s.sound('9');
    await s.read(s.wait(4), '9');
    bubble.hideChat();
    s.sound('救护车');
    await s.move(jiuhuche, { x: 3000 }, 0.5, 'quadIn');
    s.hide(jiuhuche);
  }

  /** She steps back from the hero, whom she has protected. */
  async #makeRoom(): Promise<void> {
    const { stage: s, roleList } = this;
    s.loop(roleList[lry], 'walk');
    await s.move(roleList[lry], { x: FEET[old].x }, 0.7);
    s.loop(roleList[lry], 'idle');
  }
  async #confession(): Promise<void> {
    const { stage: s, roleList } = this;
    const girl = roleList[xs];
    s.run(() => this.#makeRoom());
    s.loop(girl, 'walk');
    await s.move(girl, { x: GIRL_X }, 1);
    s.loop(girl, 'idle');
    await this.#tapOn(xs, 'xs', 4);
    void this.showItemMove(girl.node, 4);
    s.loop(roleList[boy], 'idle2');
    s.loop(girl, 'sorry');
    this.camera.look(...RIGHT);
    await this.#say(xs, 7);
    s.loop(girl, 'idle');
    this.camera.look(...LEFT);
    s.loop(roleList[boy], 'vow');
    await this.#say(boy, 8);
  }

  // ------------------------------------------------------------ clues, and the end

  /** A person's clue flies to its place. */
  async showItemMove(from: Node, clue: number): Promise<void> {
    const { stage: s, itemMove } = this;
    const record = clueTable[clue - 1];
    const slot = this.itemList[clue - 1];
    const start: Point = from.placeUnder(itemMove.parent!);
    const picture = await BundleManager.Instance.loadSpriteSync(record.url + record.icon).catch(() => null);
    if (!picture || !this.isValid) return;
    itemMove.get(Sprite).picture = picture;
    itemMove.set({ position: start, scale: 1.4 });
    s.show(itemMove);
    await s.move(itemMove, { ...slot.box.placeUnder(itemMove.parent!), scale: 0.74 }, 0.5, 'quadIn');
    slot.setData(record);
    s.hide(itemMove);
    s.sound('得到线索');
    sparkle(slot.node);
  }
  gameOver(): void {
    this.stage.end(eImportantEventId.plot_FightWFG);
  }
  @clickSound()
  override click(_event: unknown, name: Tap): void {
    this.stage.tapped(name);
  }
}

const middleOf = (node: Node, seenBy: Node): Point => {
  const { x, y, width, height } = node.worldBox();
  return seenBy.parent!.toLocal({ x: x + width / 2, y: y + height / 2 });
};
