import { ClipPlayer, type Node, type Skeleton, sprite, tween } from '#engine';
import { drag } from '#game/touch/drag';
import { SceneUtil } from '#game/touch/SceneUtil';
import { DragTargetLevel } from '../kinds/dragtarget/DragTargetLevel.ts';
import { BOTTLE, HAMMER, HINTS, LINES, TOOLS, type Tool } from './lines.ts';

const STRIKES_AT = { x: -166, y: 62 };
const CURTAIN_OPEN = 100;
const MAT_UP = -260;
const BOTTLE_FREE = 5;

/** A racing driver is covered with mud, and a bath attendant has tools for everything. */
export class level_guhuazhaocha_xiyucuozao2 extends DragTargetLevel {
  override lines = LINES;
  override daans = Object.values(HINTS);
  override won = { toast: '游戏胜利', after: 1.5 };

  max_comp = 8;
  slot_ind = ['ni1', 'ni2', 'ni3', 'ni4', 'ni5', 'ni6', 'ni7', 'ni8'];
  is_doview12 = false;
  spine_dama!: Skeleton;
  ni_1!: Skeleton;
  contact_1!: Node;
  contact_2!: Node;

  protected override opening(): void {
    void this.play_tip('A');
    this.music('bgm');
    this.every(3, () => this.#squirt());
  }

  /** A bubble shows that the attendant's bottle can be taken. */
  #squirt(): void {
    const bottle = this.node.findDeep('12');
    if (!bottle?.active || this.isClosing) return;
    const bubble = sprite('bubble', `${this.bundleName}/texture/bubble`, { x: bottle.x, y: bottle.y + 40, scale: 0.3 });
    bottle.parent!.addChild(bubble);
    tween(bubble)
      .to(1.4, { y: bubble.y + 130, scale: 1.2 }, 'quadOut')
      .to(0.12, { opacity: 0, scale: 1.6 })
      .call(() => bubble.destroy())
      .start();
  }

  // ------------------------------------------------------------ touches

  protected override ownerOf({ name }: Node): [owner: Skeleton, slot: string] | null {
    return name === '12' ? [this.spine_dama, '12'] : null;
  }
  protected override isRight(item: Node): boolean {
    switch (item.name) {
      case '8':
        return item.x > CURTAIN_OPEN;
      case '10':
        return item.y > MAT_UP;
      case '7':
        return this.isOn(item, this.contact_1);
      // not `isOn`: these places count while they are hidden, too
      case '12':
        return SceneUtil.checkWorldBox(item, this.contact_1);
      default:
        return SceneUtil.checkWorldBox(item, this.contact_2);
    }
  }
  protected override released(item: Node): void {
    const { name } = item;
    if (!this.isRight(item)) return;
    if (name === '8') this.uncover(item, '5', '9');
    else if (name === '10') this.uncover(item, '11');
    else if (name === '7') this.stage.run(() => this.strike(item));
    else if (name === '12') this.scrub(item, BOTTLE);
    else if (this.contact_2.active) this.scrub(item, TOOLS[name]);
    else void this.play_tip('B');
  }
  uncover(cover: Node, ...tools: string[]): void {
    this.useUp(cover);
    this.view_target(`${cover.name}a`, false);
    this.view_target(`${cover.name}b`);
    for (const tool of tools) this.view_target(tool);
    this.sharedSound('fanye');
  }

  async strike(hammer: Node): Promise<void> {
    const { stage, ni_1: crust } = this;
    const piece = hammer.get(drag);
    this.contact_1.active = false;
    this.cantouch = false;
    void this.play_tip(HAMMER.audio);
    piece.isback = false;
    hammer.position = STRIKES_AT;
    hammer.get(ClipPlayer).play();
    await stage.wait(0.5);
    void this.playSound('80');
    crust.play('idle2');
    await stage.wait(1.6);
    crust.play('go', false);
    this.contact_2.active = true;
    hammer.active = false;
    this.cantouch = true;
    this.addShangYeHuaId(HAMMER.hint);
  }

  scrub(item: Node, tool: Tool): void {
    this.useUp(item);
    this.comp_num++;
    this.cantouch = false;
    if (this.comp_num >= BOTTLE_FREE && !this.is_doview12) {
      this.is_doview12 = true;
      this.view_target('12');
    }
    this.sharedSound('正确2131');
    this.completeStep(tool.hint);
    const mud = this.slot_ind[this.comp_num - 1];
    const isLast = this.comp_num >= this.max_comp;
    this.stage.run(async () => {
      await this.work(tool);
      this.view_slot(this.spine_dama, mud, false);
      this.cantouch = true;
    });
    this.stage.run(async () => {
      await this.play_tip(tool.audio);
      if (isLast) this.complete();
    });
    // a line silences whatever was heard before it
    if (tool.sound) void this.playSound(tool.sound);
  }
  /** Shows a tool at work for two seconds. */
  async work(tool: Tool): Promise<void> {
    const { stage, spine_dama: dama } = this;
    if (tool.view) this.view_target(tool.view);
    else dama.play(tool.ani!);
    await stage.wait(1);
    if (tool === BOTTLE) {
      this.view_target(tool.view!, false);
      dama.play('go5');
    }
    await stage.wait(1);
    if (tool.view) this.view_target(tool.view, false);
    dama.play('idle');
  }

  override complete(): void {
    const { stage, spine_dama: dama } = this;
    this.end(true, async () => {
      await stage.wait(1);
      await this.play_tip('10');
      dama.play('angry_fail', false);
      await stage.wait(3);
      this.view_target('endview');
      await this.play_tip('11');
      await stage.wait(1.5);
    });
  }
}
