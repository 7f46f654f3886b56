import { type Node, Skeleton, Sprite, tween } from '#engine';
import { eBubbleType, PrologueChatAdapt } from '#game/plot/PrologueChatAdapt';
import { DragDropCtrl, type DragDropOwner } from '#game/touch/DragDropCtrl';
import { MapMoveContainerCtrl } from '#game/touch/MapMoveContainerCtrl';
import { shakeRefused, TAP_SLOP } from '../common/touchFeedback.ts';
import { levelbase_new, type StepConfig } from '../kinds/toolkit/levelbase_new.ts';

interface Step extends StepConfig {
  opts: string[];
  actions: string[];
}
const STEP_TIME = 0.5;
/** Length of the rope from which on the map also moves sideways. */
const WIDE_FROM = 11;
const TORN = ['jiafa', 'ym'];

/** A woman hangs from a window: whatever is at hand becomes a piece of her rope. */
export class level_zenjiuxiaojiejie extends levelbase_new implements DragDropOwner {
  override timeFrm = 120;
  configtxt = '';
  girl!: Node;
  /** Pictures of the rope's pieces. */
  scopeAtlas: Record<string, string> = {};
  override won = { after: 0 };
  girlStep = 40;
  girlInitY = 257;
  scopeIndex = 0;
  scopes: Node[] = [];
  override configs: Step[] = [];
  id2Ctrl: Record<string, DragDropCtrl> = {};
  dragDropCtrls: DragDropCtrl[] = [];
  declare mapCtrl: MapMoveContainerCtrl;
  #isHit = false;
  /** Nodes that lie unseen over a part of her figure until they are dragged. */
  #unseen = new Set<Node>();

  override onLoad(): void {
    super.onLoad();
    this.mapCtrl = new MapMoveContainerCtrl(this.mapRoot!, { canx: false, cany: true }).start();
    this.configs = this.configtxt
      .trim()
      .split(/[\r\n]+/)
      .map((line) => {
        const [id = '', tip = '', opts = '', actions = ''] = line.split('\t').map((field) => field.trim());
        return { id, tip, opts: opts.split(','), actions: actions.split('|'), complete: 0 };
      });
    this.scopes = [...this.getChild('scope')!.children];
  }
  override start(): void {
    this.setStartShangyehua();
    void this.say('救命呀，救救我', 1);
    for (const { id, opts } of this.configs) {
      if (opts.length < 2) continue;
      const [from, to] = opts.map((path) => this.getChild(path));
      if (from && to) this.id2Ctrl[id] = this.registerDragDrop(from);
      else console.log('找不到开始或结束目标:', opts);
    }
    this.reset();
  }
  override registerDragDrop(node: Node): DragDropCtrl {
    const controller = new DragDropCtrl(node, this, { count: 0 });
    controller.initLocalPosition();
    node.on('start_move', () => this.#grabbed(node), this);
    this.dragDropCtrls.push(controller.start());
    return controller;
  }
  reset(): void {
    this.scopeIndex = 0;
    this.showNode('chuanglian');
    this.girl.y = this.girlInitY;
    for (const scope of this.scopes) this.#icon(scope).fillRange = 0;
    for (const id of ['4', '5', '9']) this.id2Ctrl[id]?.stop();
    const { x, y, scale } = this.mapRoot!;
    // on long phones the map is enlarged, and shows the same part of it
    this.mapCtrl.setResictPos(x * (scale - 1), y - 0.5 * (1200 - (this.node.height - 400)));
  }
  /** The screen may get another size, and has its own only after the first frame. */
  override lateUpdate(): void {
    this.mapCtrl.setResictPos();
  }
  #icon(scope: Node): Sprite {
    return scope.child('icon').get(Sprite);
  }

  // ------------------------------------------------------------ dragging

  startDrag({ node }: DragDropCtrl): void {
    if (!node || node.opacity > 1) return;
    this.#unseen.add(node);
    node.opacity = 255;
    if (node.name !== 'sw') this.hideSlot('girl/body', node.name);
  }
  #grabbed({ name }: Node): void {
    if (TORN.includes(name)) void this.playSound('假发和腋毛撕开播放');
    else this.sharedSound('点击');
  }
  dropTarget(controller: DragDropCtrl): boolean {
    const step = this.configs.find(({ id }) => this.id2Ctrl[id] === controller)!;
    const target = this.getChild(step.opts[1])!;
    const { node, localPosition: home } = controller;
    // the curtain hangs at her hand: a mere tap would use it
    if (this.isClosing || Math.hypot(node!.x - home!.x, node!.y - home!.y) < TAP_SLOP) return false;
    if (!this.isOn(node!, target)) return false;
    if (this.scopeIndex === WIDE_FROM) this.mapCtrl.param.canx = true;
    this.doDragDropComplete(step);
    this.doExtraAction(step.id);
    return true;
  }
  resetPosition(controller: DragDropCtrl): void {
    const node = controller.node!;
    shakeRefused(node, 0);
    controller.resetPosition(() => {
      if (!this.#unseen.delete(node)) return;
      node.opacity = 0;
      this.showSlot('girl/body', node.name);
    });
  }

  // ------------------------------------------------------------ steps

  #isDone(id: string): boolean {
    return this.configs.some((step) => step.id === id && step.complete);
  }
  doDragDropComplete(step: Step): void {
    this.sharedSound('yes');
    const controller = this.id2Ctrl[step.id];
    controller.stop();
    controller.node!.active = false;
    // the stockings stay on her until they hang at the rope
    if (controller.node!.name === 'sw') this.hideSlot('girl/body', 'sw');
    step.complete = 1;
    this.#markHint(step);
    for (const action of step.actions) this.doAction(action);
  }
  /** The hint for the stone also tells of the bone, so it is done with that. */
  #markHint({ id, tip }: Step): void {
    if (id === '12') return;
    this.completeStep(tip || this.configs.find((step) => step.id === '12')!.tip!);
  }
  doExtraAction(id: string): void {
    if (id === '1') this.playSpine('door', 'idle');
    if (id === '3') for (const freed of ['4', '5']) this.id2Ctrl[freed].start();
    if (id === '4' || id === '5') void this.playSound('假发和腋毛撕开播放');
    if (id === '8') this.id2Ctrl['9'].start();
    if (id === '11') this.#calm();
  }
  /** The dog barks no more once it is free and has dropped its bone. */
  #calm(): void {
    if (this.#isHit && this.#isDone('11')) this.playSpine('gou/gou', 'idle2');
  }
  doAction(action: string): void {
    const [kind, first, second] = action.split(':');
    if (kind === 'sound') void this.say(first, Number(second ?? 1));
    if (kind === 'script') this.#script(first);
    if (kind === 'show') this.showNode(first);
    if (kind === 'showslot') this.showSlot(first, second);
    if (kind === 'scope') this.#lengthen(first);
  }
  #script(name: string): void {
    const scripts: Record<string, () => Promise<void>> = { doShiTou: () => this.doShiTou() };
    if (scripts[name]) this.stage.run(scripts[name]);
    else console.log('无法执行角本');
  }
  async doShiTou(): Promise<void> {
    this.showNode('gou/st');
    await this.playAnimSync('gou/st', 'st');
    this.hideNode('gou/st');
    this.hideSlot('gou/gou', 'gutou');
    void this.playSound('狗被石头砸播放');
    this.showNode('gou/gutou');
    await this.playAnimSync('gou/gutou', 'gutou');
    this.hideNode('gou/gutou');
    this.showNode('gutou');
    this.#isHit = true;
    this.#calm();
  }

  // ------------------------------------------------------------ the rope

  #lengthen(frame: string): void {
    const scope = this.scopes[this.scopeIndex];
    if (!scope) return;
    this.pauseSystemEvents();
    void this.playSound('人物绳索下移播放');
    const icon = this.#icon(scope);
    if (this.scopeAtlas[frame]) {
      icon.picture = this.scopeAtlas[frame];
      tween(icon).to(STEP_TIME, { fillRange: 1 }).start();
    }
    const y = this.girlInitY - this.girlStep * (this.scopeIndex + 1);
    tween(this.girl).to(STEP_TIME, { y }).start();
    this.after(STEP_TIME, () => this.#lowered());
  }
  #lowered(): void {
    this.resumeSystemEvents();
    this.scopeIndex++;
    if (this.scopeIndex < this.scopes.length) return;
    this.end(true, () => {
      this.girl.active = false;
      this.hideNode('say1');
      this.showNode('nv2');
      this.#lookAtHer();
      return this.say('谢谢你救了我，加个联系方式吧', 3);
    });
  }
  /** Moves the map back to her: the last thing lay far away. */
  #lookAtHer(): void {
    const map = this.mapRoot!;
    const from = map.x;
    this.mapCtrl.setResictPos(map.width, 0);
    const { x } = map;
    map.x = from;
    void this.stage.move(map, { x }, STEP_TIME, 'sineInOut');
  }
  /** Speaks a line in the bubble of this number. */
  override async say(text: string, bubble = 1): Promise<void> {
    const box = this.getChild(`say${bubble}`);
    if (!box) return;
    box.active = true;
    const chat = box.get(PrologueChatAdapt);
    const who = ['girl', 'man', 'nv2'][bubble - 1];
    const figure = this.getChild(who)?.tryGetBelow(Skeleton) ?? undefined;
    chat.setChatText(text, eBubbleType.One, this.speech.speaking({ figure }));
    await this.playSound(text);
    if (chat.text === text) box.active = false; // else she says something newer
  }
}
