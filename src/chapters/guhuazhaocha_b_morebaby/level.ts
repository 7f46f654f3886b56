import { app, ClipPlayer, type Node, Skeleton, Sprite, tween } from '#engine';
import { click } from '#game/touch/click';
import { DragTargetLevel } from '../kinds/dragtarget/DragTargetLevel.ts';
import { CARERS, HINTS, LINES } from './lines.ts';

const LOOKS = 6;
const BATHROOM = '11';
const OUTSIDE = '15';
const THE_FATHER = ['2', '3', '4'];
/** Height to which the dancer's head has to be lifted. */
const REVEALED = 400;
const lookOf = (baby: Node) => Number(baby.name) % LOOKS || LOOKS;

/** Thirteen babies at once, and everybody in the house has to take one. */
export class level_guhuazhaocha_b_morebaby extends DragTargetLevel {
  override lines = LINES;
  override daans = Object.values(HINTS);
  override won = { toast: '游戏胜利', after: 1, cheers: true };
  override answer = [OUTSIDE];

  max_comp = 13;
  /** Where the babies fly in through the window. */
  startpos0 = { x: -175, y: 225 };
  man_getbaby = 0;
  is_10 = true;
  can_click = false;
  baby10!: Node;
  boy!: Skeleton;
  mao!: Skeleton;
  lvluo!: Skeleton;

  protected override get everybody(): readonly Node[] {
    return this.root1.children;
  }
  protected override async opening(): Promise<void> {
    const { stage, root2, target } = this;
    void this.play_tip('1');
    for (const baby of root2.children) {
      baby.position = this.startpos0;
      baby.scale = 0.5;
    }
    stage.run(async () => {
      for (const baby of root2.children) {
        await stage.wait(0.1);
        baby.active = true;
        this.sharedSound('消除');
        tween(baby)
          .to(0.2, { ...target.child(baby.name).position, scale: 1 }, 'quadOut')
          .start();
      }
    });
    await stage.wait(2);
    for (const { name } of [...root2.children]) {
      this.view_target(name);
      this.view_root2(name, false);
    }
  }

  // ------------------------------------------------------------ touches

  protected override released(item: Node): void {
    switch (item.name) {
      case 'door':
        return this.openDoor(item);
      case 'click_10':
        if (this.is_10) void this.leaveGourd();
        return;
      case 'baby10':
        if (!this.is_10) void this.enterGourd();
        return;
      case 'click_old':
        void this.play_tip('8');
        return;
      case 'drag_8':
        if (item.y > REVEALED) void this.callGrandpa(item);
        return;
      default:
        this.dropBaby(item);
    }
  }
  openDoor(door: Node): void {
    door.tryGet(click)?.destroy();
    door.active = false;
    void this.playSound('door');
    this.view_contact(BATHROOM);
  }
  dropBaby(baby: Node): void {
    const outside = this.contact.child(OUTSIDE);
    const door = this.target.child('door');
    const place = this.placeOf(baby);
    if (place) this.take(baby, place.name);
    else if (this.isOn(baby, door)) {
      // meant for whoever is behind it
      this.openDoor(door);
      this.take(baby, BATHROOM);
    } else if (this.isOn(baby, outside)) void this.play_tip('8');
  }

  take(baby: Node, name: string): void {
    const { line, moves } = CARERS[name];
    const look = lookOf(baby);
    this.answer.push(name);
    this.sharedSound('正确2131');
    // the other carers are figures, which hold the baby by themselves
    const alone = this.root1.find(`${name}a`);
    const carer = this.root1.find(name);
    if (alone) alone.active = false;
    if (carer) carer.active = true;
    const arms = carer?.findDeep('1');
    if (arms) {
      arms.active = true;
      arms.get(Sprite).picture = `${this.bundleName}/texture/baby/${look}`;
    }
    const empty = carer?.find('0');
    if (empty) empty.active = false;
    if (moves) carer?.tryGet(ClipPlayer)?.play();

    if (THE_FATHER.includes(name)) this.giveFather(look);
    if (name === '6') this.hold(this.mao, look);
    if (name === '14') this.hold(this.lvluo, look);
    if (name === '10') void this.tryGourd();

    this.comp_num++;
    this.useUp(baby);
    this.completeStep(HINTS[name]);
    void this.thank(line);
  }
  async thank(line?: keyof typeof LINES): Promise<void> {
    const isLast = this.comp_num >= this.max_comp;
    if (isLast && line) this.after(5, () => this.complete());
    if (line) await this.play_tip(line);
    if (isLast) this.complete();
  }

  // ------------------------------------------------------------ carers

  giveFather(look: number): void {
    this.view_slot(this.boy, `id${LOOKS * this.man_getbaby + look}`);
    this.man_getbaby++;
    this.boy.play(`idle${this.man_getbaby}`);
    if (this.man_getbaby < THE_FATHER.length) this.view_contact(THE_FATHER[this.man_getbaby]);
  }
  hold(carer: Skeleton, look: number): void {
    carer.node.active = true;
    carer.play('idle');
    for (let i = 1; i <= LOOKS; i++) this.view_slot(carer, `id${i}`, i === look);
  }

  /** Grandfather's partner turns out to be fake, and he stops dancing. */
  async callGrandpa(head: Node): Promise<void> {
    this.useUp(head);
    this.view_root1('8a2', false);
    this.view_root1('8b1');
    this.view_root1('click_old', false);
    this.view_contact(OUTSIDE, false);
    void this.play_tip('9');
    await this.stage.wait(2);
    this.view_root1('8a1', false);
    const inside = this.view_root1('8')!;
    // the rest of his words is read there
    this.speakers.grandpa.figure = inside.child('who').get(Skeleton);
    this.view_contact('8');
  }

  #gourdMoves(out: boolean): Promise<void> {
    this.baby10.get(ClipPlayer).play('ani_10', { reverse: !out });
    return new Promise((resolve) => {
      const ended = () => {
        this.baby10.off('finished', ended);
        resolve();
      };
      this.baby10.on('finished', ended);
    });
  }
  async tryGourd(): Promise<void> {
    const begun = app.time;
    void this.#gourdMoves(true);
    await this.stage.wait(2);
    // else it would interrupt whoever was given a baby meanwhile
    const isQuiet = this.speech.spokenAt <= begun;
    if (isQuiet && !this.isClosing) void this.play_tip('11');
    void this.#gourdMoves(false);
    await this.stage.wait(1);
    this.can_click = true;
    this.view_root1('click_10');
  }
  async leaveGourd(): Promise<void> {
    if (!this.can_click) return;
    this.is_10 = false;
    this.can_click = false;
    void this.play_tip('12');
    await this.#gourdMoves(true);
    this.can_click = true;
  }
  async enterGourd(): Promise<void> {
    if (!this.can_click) return;
    this.is_10 = true;
    this.can_click = false;
    void this.play_tip('11');
    await this.#gourdMoves(false);
    this.can_click = true;
  }

  override complete(): void {
    this.end(true, () => this.stage.wait(2));
  }
}
