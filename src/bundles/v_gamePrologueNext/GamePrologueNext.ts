import type { Node, Skeleton } from '#engine';
import type { PrologueChatAdapt } from '#game/plot/PrologueChatAdapt';
import { PrologueView } from '#game/plot/PrologueView';
import type { Stage } from '#game/plot/Stage';
import { clickSound } from '#game/sound/clickSound';

/** Where the camera looks, and how close it is. */
const ALL = [0, 1.12] as const;
const COUPLE = [-90, 1.32] as const;
const BOSS = [120, 1.32] as const;
const HIS_FACE = [190, 1.7] as const;
/** Seconds from his tap to his great move. */
const WINDS_UP = 5;

/** What the player can tap. */
type Tap = 'boyClick' | 'girl' | 'man';

/** The hero asks for work and gets washed himself. */
export class GamePrologueNext extends PrologueView {
  declare stage: Stage<Tap>;
  /** Boy, girl, man. */
  roleList: Skeleton[] = [];
  roleClick: Node[] = [];
  sayNodeList: PrologueChatAdapt[] = [];
  /** The name of the great move, and the move. */
  dazhao!: Skeleton;
  efx!: Skeleton;
  /** Mud over everything. */
  ni!: Node;
  black!: Node;
  lastWords = '';
  protected readonly startEvent = 'enter_juqingNext';
  protected override reportsStartTwice = true;

  override onLoad(): void {
    super.onLoad();
    for (const role of this.roleList) role.setSlot('zui', 0);
    this.jumpBtn.active = false;
    // the black already lies over everything while the last words are said
    this.black.on('touch-start', () => this.stage.goOn(), this);
    this.camera.look(...ALL, 0);
  }

  protected async play(): Promise<void> {
    const s = this.stage;
    const [boy, girl, man] = this.roleList;
    const [boySay, girlSay, manSay] = this.sayNodeList;
    await s.wait(1);
    await s.tapOn('boyClick', this.roleClick[0], 0);
    this.camera.look(...COUPLE);
    s.loop(boy, 'idle7');
    await s.say(boy, boySay, '7');
    s.loop(boy, 'idle');
    s.loop(girl, 'idle1');
    s.loop(man, 'idle1');
    await s.say(girl, girlSay, '8');
    s.loop(girl, 'idle');
    this.camera.look(...ALL, 0.35);
    await s.tapOn('man', this.roleClick[2], 1);
    this.camera.look(...BOSS);
    s.loop(man, 'idle');
    const ready = s.wait(WINDS_UP);
    await s.say(man, manSay, '9');
    s.loop(man, 'idle1');
    this.camera.look(...HIS_FACE, 2);
    await Promise.race([ready, s.wait(3)]);
    await this.#greatWash();
    s.loop(man, 'talk');
    // starts the snow early enough
    this.black.set({ active: true, opacity: 0 });
    const said = s.say(man, manSay, '10', this.lastWords).then(() => s.loop(man, 'idle'));
    await Promise.race([said, s.wait(3)]);
    await s.move(this.black, { opacity: 255 }, 1);
    await s.wait(2);
    this.#end();
  }

  async #greatWash(): Promise<void> {
    const s = this.stage;
    const [boy, , man] = this.roleList;
    this.camera.look(...ALL);
    s.sound('横幅');
    const banner = s.play(this.dazhao, 'go');
    await s.wait(0.25); // behind the banner nobody sees him go
    s.hide(man);
    await banner;
    s.hide(this.dazhao);
    s.show(man);
    s.sound('大招');
    await s.play(this.efx, 'go', {
      attack: () => {
        s.hide(this.ni);
        s.loop(boy, 'clean');
        s.loop(man, 'idle');
      },
    });
    s.hide(this.efx);
  }
  #end(): void {
    this.close();
    if (!this.openType) this.toHouse();
  }

  @clickSound()
  override click(_event: unknown, name: 'jump' | 'jumpPrologue' | Tap): void {
    if (name === 'jump') this.#skip();
    else if (name === 'jumpPrologue') this.skipToLobby();
    else this.stage.tapped(name);
  }
  #skip(): void {
    this.stage.cut();
    this.#end();
  }
}
