import { ClipPlayer, type Node, Skeleton } from '#engine';
import { drag } from '#game/touch/drag';
import { DragTargetLevel } from '../kinds/dragtarget/DragTargetLevel.ts';
import { HINTS, jobs, LINES } from './lines.ts';

const MIN_DRAG = 40;
const GARBAGE = '3';
const BROOM = '4';
const CAT = '14';
const SWEPT = -330;
const PUSHED = -110;
const BOWLS = 11;

/** A lazy man wakes up again and again, until there is one of him for every task in the flat. */
export class level_guhuazhaocha_b_lanhantaohuanxin extends DragTargetLevel {
  override lines = LINES;
  override daans = Object.values(HINTS);
  override won = { toast: '游戏胜利', after: 1 };

  max_man = 14;
  curr_man = 1;
  num_lj1 = 0;
  ani_lj1 = ['beiyong2', 'idle'];
  ctact_maxnum = jobs();
  spine_3a!: Skeleton;
  spine_4a!: Skeleton;
  spine_13a!: Skeleton;
  spine_girl!: Skeleton;

  protected override opening(): void {
    void this.play_tip('tc_1');
    this.music('bgm');
    this.every(4, () => this.node.findDeep('drag_guimen')?.active && void this.playSound('喵'));
  }
  #scolds = false;
  /** The woman scolds while her bubble is open. */
  override update(): void {
    if (this.tip1.active === this.#scolds) return;
    this.#scolds = this.tip1.active;
    this.spine_girl.play(this.#scolds ? 'idle2' : 'idle1');
  }

  // ------------------------------------------------------------ touches

  protected override released(item: Node): void {
    switch (item.name) {
      case 'click_door':
        this.done(item);
        this.view_contact('2');
        break;
      case 'drag_lj1':
        if (this.isOn(item, this.spine_3a.node)) this.takeGarbage(item);
        else if (this.carried(item) > MIN_DRAG) this.explainGarbage();
        break;
      case 'drag_4a':
        if (item.y < SWEPT) this.sweep(item);
        break;
      case 'drag_guimen':
        if (item.x > PUSHED) this.openCupboard(item);
        break;
      case 'drag_cat':
        if (this.isOn(item, this.spine_13a.node)) this.bedCat(item);
        else if (this.isOn(item, 'UI_13a')) void this.play_tip('tc_9');
        break;
      default:
        this.dropMan(item);
    }
    if (this.comp_num >= this.max_man) this.complete();
  }
  done(item: Node): void {
    this.sharedSound('正确2131');
    this.useUp(item);
  }
  count(place: string): void {
    this.comp_num++;
    this.addShangYeHuaId(HINTS[place]);
  }

  takeGarbage(bag: Node): void {
    this.done(bag);
    this.spine_3a.play(this.ani_lj1[this.num_lj1]);
    this.num_lj1++;
    if (this.num_lj1 === this.ani_lj1.length) this.count(GARBAGE);
  }
  /** Only the man at the door can take the garbage down. */
  explainGarbage(): void {
    void this.play_tip(this.spine_3a.node.active ? 'tc_3' : 'tc_6');
  }
  sweep(broom: Node): void {
    this.done(broom);
    this.view_target('UI_4a', false);
    this.spine_4a.play('idle2');
    this.count(BROOM);
  }
  openCupboard(door: Node): void {
    this.done(door);
    this.view_target('guimen', false);
    this.view_target('drag_cat');
  }
  bedCat(cat: Node): void {
    this.done(cat);
    this.view_slot(this.spine_13a, 'mao1');
    this.count(CAT);
  }

  // ------------------------------------------------------------ the man

  dropMan(man: Node): void {
    if (this.carried(man) <= MIN_DRAG) return;
    const place = this.placeOf(man);
    if (!place) {
      const closed = this.target.children.filter(({ name }) => name === 'drag_lj1' || name === 'click_door');
      if (closed.some((thing) => this.isOn(man, thing))) this.explainGarbage();
      return;
    }
    const { name } = place;
    const job = this.ctact_maxnum[name];
    this.done(man);
    this.view_target(job.view[job.curr]);
    if (job.hide.length) this.view_target(job.hide[job.curr], false);
    job.curr++;
    if (job.curr >= job.max) {
      this.answer.push(name);
      place.active = false;
      // the broom has to be used as well
      if (name !== BROOM) this.count(name);
    }
    if (name === BROOM) this.view_target('drag_4a');
    if (name === '13') this.view_slot(this.spine_13a, 'mao1', false);
    if (name === '6') this.stage.run(() => this.washUp());
    this.wakeNext();
    void this.play_tip(job.mp3);
  }
  wakeNext(): void {
    this.curr_man++;
    const next = this.target.find(`${this.curr_man}`);
    if (!next) return;
    next.active = true;
    next.get(drag).zindex = 2;
    this.view_root2(next.name, false);
  }
  async washUp(): Promise<void> {
    this.view_target('wan1');
    const pile = this.view_target('wan2')!;
    pile.child('1').active = true;
    for (let bowl = 1; bowl <= BOWLS; bowl++) {
      await this.stage.wait(0.3);
      pile.child(`${bowl}`).active = true;
    }
    pile.get(ClipPlayer).play();
    void this.playSound('crash');
  }

  override complete(): void {
    const speaks = this.speech.sayNum.some((lines) => lines > 0);
    this.end(true, async () => {
      await this.stage.wait(speaks ? 2.2 : 0.75);
      await this.play_tip('tc_10');
      // all men fall asleep
      for (const man of this.node.getAllBelow(Skeleton)) if (man.has('sleeps')) man.play('sleeps');
    });
  }
}
