import { assets, type Node, type Prefab, type Skeleton, stopTweens, tween } from '#engine';
import { askForVideo, videoComesFirst } from '#game/actions/videos';
import { offer } from '#game/kit/offer';
import { appear } from '#game/motion/appear';
import { PanelDef } from '#game/PanelDef';
import { fetchPictures } from '#game/panels/buildPanel';
import { UIManager } from '#game/panels/UIManager';
import { GameEvent } from '#game/platform/GameEvent';
import type { PrologueChatAdapt } from '#game/plot/PrologueChatAdapt';
import { PrologueView } from '#game/plot/PrologueView';
import type { Stage } from '#game/plot/Stage';
import { clickSound } from '#game/sound/clickSound';
import type { PlotCom_Prologue_fly } from './PlotCom_Prologue_fly.ts';
import type { PlotCom_Prologue_hua } from './PlotCom_Prologue_hua.ts';
import { ALL, BOY_AND_GIRL, BOY_PLACE, DOORWAY, ENEMY_PLACE, GIRL, GOLDEN_COUPLE, SIZE, SIZE_BACK } from './places.ts';

const HOUSE = PanelDef.P_plotGame_PoWu;

/** What the player can tap. */
type Tap = 'carClick' | 'boyClick' | 'girl' | 'enemy' | 'fight' | 'lose';

/** The prologue: a cabbage, a golden car, and a puddle. */
export class GamePrologue extends PrologueView {
  declare stage: Stage<Tap>;
  /** Boy, girl, enemy. */
  roleList: Skeleton[] = [];
  roleClick: Node[] = [];
  BoySay: PrologueChatAdapt[] = [];
  GirlSay: PrologueChatAdapt[] = [];
  EnemySay: PrologueChatAdapt[] = [];
  car!: Node;
  carInside!: Node;
  carDoor!: Node;
  /** Music from the car, and what flies about when it stops. */
  notes!: Node;
  burst!: Node;
  carClick!: Node;
  cabbage!: Node;
  puddle!: Node;
  tip!: Node;
  /** Fight, lose, or a kick that takes a video. */
  selectPanel!: Node;
  fight!: Node;
  black!: Node;
  protected readonly startEvent = 'enter_juqing';

  override onLoad(): void {
    super.onLoad();
    for (const role of this.roleList) role.setSlot('zui', 0);
    this.camera.look(...ALL, 0);
  }

  // ------------------------------------------------------------ the scene

  protected async play(): Promise<void> {
    this.stage.music('开场bgm');
    await this.stage.wait(1);
    await this.#dancingCar();
    await this.#goldenCouple();
    await this.#quarrel();
    await this.#puddle();
    await this.#choice();
    await this.#goodbye();
    await this.#comic();
    this.#nextPart();
  }

  /** Loads the next scenes in the meantime. */
  #fetchNext(): void {
    void UIManager.Instance.showUI(PanelDef.T_TaskTip, false);
    void assets.preload('v_chapterone/', 'v_gamePrologueNext/');
    void assets.load(HOUSE);
  }

  async #dancingCar(): Promise<void> {
    const s = this.stage;
    const [boy] = this.roleList;
    s.show(boy, this.tip);
    await s.move(this.tip, { y: 360 }, 0.4, 'backOut');
    const others = Promise.all(this.later.map((node) => fetchPictures(node)));
    await s.wait(0.8);
    this.#fetchNext();
    await s.move(this.tip, { y: 1000 }, 0.3, 'quadIn');
    s.hide(this.tip);
    this.#shakeCar();
    await s.say(boy, this.BoySay[0], '1');
    await others; // takes long only on a slow network
    await s.wait(0); // ends the scene here if it was skipped meanwhile
    await s.tapOn('carClick', this.carClick, 0);
    GameEvent.sendEvent('gamePrologue_carClick');
  }
  #shakeCar(): void {
    const { car, notes } = this;
    tween(car).to(0.12, { angle: 2, y: 12 }, 'sineOut').to(0.12, { angle: -2, y: 0 }, 'sineIn').forever().start();
    notes.active = true;
    tween(notes).to(0, { y: 150, opacity: 255 }).to(0.9, { y: 260, opacity: 0 }, 'sineOut').forever().start();
  }

  /** The door opens: first the girl, then the man who owns the car. */
  async #goldenCouple(): Promise<void> {
    const s = this.stage;
    const { car, carInside, carDoor, notes, burst } = this;
    const [, girl, enemy] = this.roleList;
    stopTweens(car);
    car.set({ angle: 0, y: 0 });
    s.hide(notes);
    s.show(burst);
    s.sound('车爆混合');
    await s.wait(1);
    s.hide(burst);
    s.sound('开车门');
    s.show(carInside, carDoor);
    await s.move(carDoor, { scaleX: 0.2 }, 0.35, 'backOut');
    const steppingOut = this.#stepOut(girl, -26);
    await s.wait(1);
    await Promise.all([steppingOut, this.#stepOut(enemy, ENEMY_PLACE.x)]);
    await s.move(carDoor, { scaleX: 1 }, 0.1);
    s.hide(carInside, carDoor);
  }
  async #stepOut(who: Skeleton, x: number): Promise<void> {
    const s = this.stage;
    who.node.set(DOORWAY);
    s.loop(who, 'walk');
    await s.move(who, { x, y: -352, scale: SIZE_BACK }, 0.9, 'quadOut');
    s.loop(who, 'idle');
  }

  async #quarrel(): Promise<void> {
    const s = this.stage;
    const [boy, girl, enemy] = this.roleList;
    this.camera.look(...GOLDEN_COUPLE);
    s.loop(enemy, 'idle1');
    await s.say(enemy, this.EnemySay[0], '2');
    this.camera.look(...BOY_AND_GIRL);
    s.loop(enemy, 'idle');
    s.run(async () => {
      await s.play(girl, 'attack');
      s.loop(girl, 'idle');
    });
    await s.say(girl, this.GirlSay[0], '3');
    await this.#dropCabbage(boy);
    await s.tapOn('boyClick', this.roleClick[0], 1);
    GameEvent.sendEvent('gamePrologue_boyClick');
    s.loop(boy, 'idle3');
    s.loop(girl, 'idle1');
    s.loop(enemy, 'idle2');
    await s.say(boy, this.BoySay[1], '4');
  }
  async #dropCabbage(boy: Skeleton): Promise<void> {
    const s = this.stage;
    s.sound('摔东西音效');
    const startled = s.play(boy, 'idle1-2');
    s.show(this.cabbage);
    await s.move(this.cabbage, { x: -250, y: 50, angle: 200 }, 0.25, 'quadOut');
    await s.move(this.cabbage, { x: -330, y: -440, angle: 380 }, 0.35, 'bounceOut');
    await startled;
    s.loop(boy, 'idle2');
  }

  /** The boy lands in the mud. */
  async #puddle(): Promise<void> {
    const s = this.stage;
    const [boy, , enemy] = this.roleList;
    this.camera.look(...ALL, 0.35);
    await s.tapOn('enemy', this.roleClick[2], 2);
    GameEvent.sendEvent('gamePrologue_enemy');
    this.camera.look(...BOY_AND_GIRL, 0.3);
    enemy.node.zIndex = 4;
    await s.move(enemy, { x: 100, y: ENEMY_PLACE.y, scale: SIZE }, 0.2);
    await s.play(enemy, 'attack', {
      attack: () => {
        s.sound('扇大比兜');
        s.run(async () => {
          await s.play(boy, 'idle3-4');
          s.loop(boy, 'idle4');
        });
      },
    });
    await s.play(enemy, 'attack1', {
      attack: () => {
        s.sound('踢人');
        s.loop(boy, 'idle5');
        this.camera.look(...ALL, 0.4);
        void s.move(boy, { x: BOY_PLACE.x + 50 }, 0.3, 'quadOut');
        this.#splash();
      },
    });
    s.loop(enemy, 'idle2');
    await s.move(enemy, { x: ENEMY_PLACE.x }, 0.2);
    GameEvent.sendEvent('gamePrologue6');
    await s.say(enemy, this.EnemySay[1], '5');
  }
  #splash(): void {
    const mud = this.puddle;
    mud.active = true;
    mud.scale = 0;
    tween(mud).delay(0.35).to(0.25, { scaleX: 1.5, scaleY: 0.55 }, 'backOut').start();
  }

  async #choice(): Promise<void> {
    const s = this.stage;
    const [boy, , enemy] = this.roleList;
    const panel = this.selectPanel;
    appear(panel, { from: 0.6, seconds: 0.25 });
    // the girl can be tapped, too, but without a frame: the buttons come first
    const her = this.roleClick[1];
    s.hide(her.child('fangkuai'));
    s.show(her);
    const choices = [her, ...panel.children];
    void offer(this, choices);
    let chosen = await s.tap('fight', 'lose', 'girl');
    if (chosen === 'fight') {
      GameEvent.sendEvent('prologue_fight');
      s.hide(panel, her, boy, enemy);
      s.show(this.fight);
      s.sound('打架');
      await s.wait(2);
      s.hide(this.fight);
      s.loop(enemy, 'idle2');
      s.loop(boy, 'idle5_2');
      s.hide(panel.child('fightBtn'));
      panel.x = -110; // centres the two buttons that are left
      s.show(panel, her);
      void offer(this, choices);
      chosen = await s.tap('lose', 'girl');
    }
    GameEvent.sendEvent(chosen === 'girl' ? 'gamePrologue_girl' : 'prologue_lose');
    s.hide(panel, her);
  }

  async #goodbye(): Promise<void> {
    const s = this.stage;
    const girl = this.roleList[1];
    await this.#comeForward();
    s.loop(girl, 'idle2');
    const said = s.say(girl, this.GirlSay[1], '6');
    await Promise.race([s.wait(4), said.then(() => s.wait(1))]);
    this.black.opacity = 0;
    s.show(this.black);
    await s.move(this.black, { opacity: 255 }, 1);
  }
  async #comeForward(): Promise<void> {
    const girl = this.roleList[1];
    girl.node.zIndex = 5;
    this.camera.look(...GIRL);
    await this.stage.move(girl, { x: 30, y: ENEMY_PLACE.y, scale: SIZE }, 0.2);
  }

  async #comic(): Promise<void> {
    GameEvent.sendEvent('gamePrologue_manhua');
    const pages = await this.#add<PlotCom_Prologue_hua>('huaNode', this.node);
    pages.node.zIndex = 60;
    await new Promise<void>((done) => void pages.show(done));
  }
  async #add<T>(name: string, place: Node): Promise<T> {
    const prefab: Prefab = await assets.prefab(`v_chapterone/prefab/${name}`);
    const effect = prefab();
    place.addChild(effect);
    return effect.components[0] as unknown as T;
  }

  /** The kick that a video pays for. */
  async #kick(): Promise<void> {
    const s = this.stage;
    const [boy, girl, enemy] = this.roleList;
    s.hide(this.selectPanel, this.roleClick[1], boy, this.puddle);
    const flight = await this.#add<PlotCom_Prologue_fly>('fly', this.camera.node);
    flight.node.zIndex = 4;
    await new Promise<void>((done) => flight.fly(enemy.node, done));
    await this.#comeForward();
    s.loop(girl, 'idle');
    await s.say(girl, this.GirlSay[1], '6');
    s.loop(flight.boyNew, 'idle2');
    await s.say(flight.boyNew, this.BoySay[2], '11');
    s.loop(flight.boyNew, 'walk');
    await s.move(flight.boyNew, { x: -2000 }, 1, 'quadIn');
    this.#nextPart();
  }

  #nextPart(): void {
    const isReplay = this.openType;
    void UIManager.Instance.showUI(PanelDef.V_GamePrologueNext, false, (next) => {
      // closed earlier, this scene would leave the lobby visible, with its music
      this.close();
      if (isReplay) next.setOpenTypeIsTrue();
      void next.startPrologue();
    });
  }

  // ------------------------------------------------------------ buttons

  @clickSound()
  override click(_event: unknown, name: 'videoFight' | 'jump' | 'jumpPrologue' | Tap): void {
    if (videoComesFirst()) return;
    if (name === 'videoFight') askForVideo('video_Fight', () => this.#startKick());
    else if (name === 'jump') askForVideo('jump_xuzhang', () => this.#skip());
    else if (name === 'jumpPrologue') this.skipToLobby();
    else this.stage.tapped(name);
  }
  #startKick(): void | false {
    if (!this.isValid || !this.selectPanel.active) return false;
    this.stage.cut();
    this.stage.run(() => this.#kick());
  }
  #skip(): void {
    // the story may have gone on to its second part meanwhile, or to its end
    const next = UIManager.Instance.getUIByName(PanelDef.V_GamePrologueNext);
    if (!this.isValid && !next) return;
    if (this.isValid) this.stage.cut();
    this.close();
    next?.close();
    this.toHouse();
  }
}
