import {
  app,
  ClipPlayer,
  clamp,
  input,
  instantiate,
  Label,
  type Node,
  type Prefab,
  pace,
  type Skeleton,
  Sprite,
  type TouchEvent,
  tween,
} from '#engine';
import { askForVideo, videoComesFirst } from '#game/actions/videos';
import { random } from '#game/common/chance';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { sparkle } from '#game/kit/sparkle';
import { appear } from '#game/motion/appear';
import { pulse } from '#game/motion/pulse';
import { BaseUIView } from '#game/panels/BaseUIView';
import { UIHelp } from '#game/panels/UIHelp';
import { clickSound } from '#game/sound/clickSound';
import { RisingSound } from '#game/sound/RisingSound';
import { unitConversion } from '#game/tables/units';
import { SceneUtil } from '#game/touch/SceneUtil';
import { AIM, BALLOON, COLORS, WHEEL } from './places.ts';
import { ringsOf } from './rings.ts';

export const BULLETS = 20;
/** The counter is amber for this many bullets or fewer. */
const FEW = 3;
/** Base value of a balloon on the first levels; the last one holds for all that follow. */
const VALUES = [500000, 1000000, 5000000, 40000000];
/** The text of each reward is this much larger than the one before, up to the twelfth balloon. */
const GROWTH = 0.03;
const MOST = 12;
/** Half the width of the coin before an amount. */
const COIN = 26;
/** From so far on the crosshair was dragged: a finger that taps moves a little, too. */
const DRAGGED = 30;
/** Share of a shot's box that has to lie on its target. */
const HIT = 0.6;

/** Is the middle of the mark on the balloon itself? */
function covers(balloon: Node, mark: Node): boolean {
  const { x, y } = mark.placeUnder(balloon);
  return Math.hypot((2 * x) / balloon.width, (2 * y) / balloon.height) <= 1;
}

export enum eScene {
  BigBall,
  juji,
  content,
  npc,
  zidanLab,
  ndbs,
  tanchuang1,
  tanchuang2,
  scoreMax,
  back,
}
enum ePrefab {
  xiaoqiu,
  zidan,
  jiangli,
}

/** A turning wheel of balloons; each one popped is worth more than the one before. */
export class cxz_DaQiQiu extends BaseUIView {
  /** In the order of `eScene` and `ePrefab`. */
  SceneArrs: Node[] = [];
  arrPres: Prefab[] = [];
  CanMoveNodeArrs: Node[] = [];
  /** Balloon, tear and shreds of each colour. */
  spfs: string[] = [];
  face!: Skeleton;
  /** How to play; gone once the crosshair was dragged. */
  hint!: Node;

  guanqiaid = 0;
  qiqiujiazhi = 0;
  qiqiujishashu = 0;
  nowNum = 5;
  minNum = 3;
  colorId = 0;
  bigBallR = WHEEL.radius;
  smallBallR = 50;
  ArrQiQiuNodes: Node[] = [];
  #bullets = BULLETS;
  #earned = 0;
  /** Each balloon sounds a little higher than the one before, as it is worth more. */
  readonly #rising = new RisingSound();

  get zidanNum(): number {
    return this.#bullets;
  }
  set zidanNum(count: number) {
    this.#bullets = count;
    const label = this.SceneArrs[eScene.zidanLab];
    label.get(Label).text = `剩余子弹:${count}`;
    label.color = count <= FEW ? 0xffc04a : 0xffffff;
    pulse(label, 1.12, 0.06);
  }
  get maxscore(): number {
    return this.#earned;
  }
  set maxscore(amount: number) {
    this.#earned = amount;
    this.SceneArrs[eScene.scoreMax].get(Label).text = unitConversion(amount);
  }

  override start(): void {
    const [area] = this.CanMoveNodeArrs;
    area.on('touch-start', input.hold, input); // the player waits until a balloon comes into the crosshair
    area.on('touch-start', this.onTouchStart, this);
    area.on('touch-move', this.onTouchMove, this);
    area.on('touch-end', this.onTouchEnd, this);
    area.on('touch-cancel', this.onTouchEnd, this);
    tween(this.SceneArrs[eScene.BigBall]).by(10, { angle: 360 }, 'linear').forever().start();
    this.zidanNum = BULLETS;
    this.maxscore = 0;
    this.chongzhi();
  }

  // ------------------------------------------------------------ levels

  chongzhi(): void {
    this.SceneArrs[eScene.back].active = true;
    this.guanqiaid++;
    for (const balloon of this.ArrQiQiuNodes) balloon.destroy();
    this.ArrQiQiuNodes = [];
    this.#layOut(this.nowNum === 5 ? 154 : 22 * this.nowNum);
    this.colorId = (this.colorId + 1) % COLORS;
    this.qiqiujishashu = 0;
    this.#rising.restart();
    this.qiqiujiazhi = VALUES[Math.min(this.guanqiaid, VALUES.length) - 1];
  }
  #layOut(width: number): void {
    this.smallBallR = width;
    const height = width * BALLOON.h;
    for (const { radius, angle } of ringsOf(width, height, this.bigBallR)) {
      const balloon = this.#blow(width, height);
      const turn = (angle * Math.PI) / 180;
      balloon.setPosition(radius * Math.cos(turn), radius * Math.sin(turn));
      balloon.angle = angle - 90;
      this.SceneArrs[eScene.BigBall].addChild(balloon);
      this.ArrQiQiuNodes.push(balloon);
    }
  }
  #blow(width: number, height: number): Node {
    const balloon = instantiate(this.arrPres[ePrefab.xiaoqiu]);
    const { burst1, burst2 } = BALLOON;
    const sizes = [
      [1, BALLOON.h],
      [burst1.w, burst1.h],
      [burst2.w, burst2.h],
    ];
    balloon.setSize(width, height);
    balloon.children.forEach((part, i) => {
      part.get(Sprite).picture = this.spfs[COLORS * this.colorId + i];
      part.setSize(width * sizes[i][0], width * sizes[i][1]);
    });
    appear(balloon.child('qiu'), { seconds: 0.35, delay: random(0, 0.2) });
    return balloon;
  }

  // ------------------------------------------------------------ shooting

  onTouchStart(): void {
    const sight = this.SceneArrs[eScene.juji];
    const { x, y } = sight.toWorld();
    // dragged off the screen it would be lost for good
    if (x < 0 || y < 0 || x > app.visibleWidth || y > app.visibleHeight) sight.position = { ...AIM };
  }
  onTouchMove({ delta }: TouchEvent): void {
    const sight = this.SceneArrs[eScene.juji];
    sight.setPosition(sight.x + delta.x, sight.y + delta.y);
    // who only taps the balloons still has to learn it, or he would lose all bullets
    if (Math.hypot(sight.x - AIM.x, sight.y - AIM.y) > DRAGGED) this.hint.active = false;
  }
  onTouchEnd({ interrupted }: TouchEvent): void {
    if (interrupted) return;
    if (this.zidanNum <= 0) return this.#popUp(eScene.tanchuang1);
    // between two levels there is nothing to hit, and who shoots on would lose his bullets
    if (!this.ArrQiQiuNodes.length) return;
    const sight = this.SceneArrs[eScene.juji];
    sight.child('qiang').get(ClipPlayer).play('kq');
    const bullet = instantiate(this.arrPres[ePrefab.zidan]);
    this.SceneArrs[eScene.content].addChild(bullet);
    bullet.position = sight.placeUnder(this.SceneArrs[eScene.content]);
    this.zidanNum--;
    // who taps the balloons looks at them, not at the words below
    if (this.hint.active) UIHelp.showTip('把准星拖到气球上，再松手！');
    void this.playSound('开枪音效');
    this.after(0.18, () => this.#testHit(bullet));
  }
  #testHit(bullet: Node): void {
    const marker = bullet.child('hit');
    const near = this.ArrQiQiuNodes.filter((balloon) => SceneUtil.checkWorldBox(balloon, marker, HIT));
    // the boxes of turned balloons reach over their neighbours: the one in the crosshair goes first
    const hit = near.find((balloon) => covers(balloon, marker)) ?? near[0];
    if (hit) this.#pop(hit);
    const isFace = SceneUtil.checkWorldBox(this.SceneArrs[eScene.npc], marker, HIT);
    if (!hit && !isFace) void this.playSound('打空');
    if (isFace) {
      this.face.play('touch', false);
      this.face.queue('idle', true);
      void this.playSound('气球打中女人');
    }
    this.after(0.08, () => marker.destroy());
    this.after(0.25, () => {
      bullet.destroy();
      this.#goOn();
    });
  }
  #pop(balloon: Node): void {
    balloon.get(ClipPlayer).play('qiusui');
    void this.playSound('气球爆炸');
    this.after(0.25, () => balloon.destroy());
    this.ArrQiQiuNodes.splice(this.ArrQiQiuNodes.indexOf(balloon), 1);
    // multiplied by 4.1, at the end of level 2, the value would be inexact and read 409万9999
    const value = this.qiqiujiazhi + (this.qiqiujiazhi / 10) * this.qiqiujishashu;
    PlayerDataMgr.Instance.setGemCount(value);
    this.maxscore += value;
    this.qiqiujishashu++;
    this.#rising.climb();
    this.#showReward(balloon, value);
  }
  #showReward(balloon: Node, value: number): void {
    const content = this.SceneArrs[eScene.content];
    const reward = content.addChild(instantiate(this.arrPres[ePrefab.jiangli]));
    reward.position = balloon.placeUnder(content);
    const coin = reward.child('coin');
    const text = reward.child('text');
    text.get(Label).text = `+${unitConversion(value)}`;
    coin.x = text.x - text.width / 2 - COIN;
    // large amounts would reach over the edge of the screen
    const size = 1 + Math.min(MOST, this.qiqiujishashu) * GROWTH;
    const [left, right] = [COIN - coin.x, text.x + text.width / 2].map((width) => app.visibleWidth / 2 - width * size);
    reward.x = clamp(reward.x, -left, right);
    reward.scale = 0.5;
    tween(reward).by(0.25, { y: 50 }, 'sineOut').start();
    tween(reward).to(0.2, { scale: size }, 'backOut').delay(0.6).to(0.2, { scale: 0 }, 'backIn').start();
    this.after(1, () => reward.destroy());
  }
  /** After each shot: the next level, or more bullets. */
  #goOn(): void {
    const banner = this.SceneArrs[eScene.ndbs];
    if (!this.ArrQiQiuNodes.length && !banner.active) {
      banner.active = true;
      banner.get(ClipPlayer).play('ndbs');
      void this.playSound('难度升级');
      this.after(1, () => {
        if (this.nowNum > this.minNum) this.nowNum--;
        this.chongzhi();
        banner.active = false;
      });
    }
    if (this.zidanNum <= 0) this.#popUp(eScene.tanchuang1);
  }

  // ------------------------------------------------------------ the two popups

  #popUp(which: eScene): void {
    const popup = this.SceneArrs[which];
    if (popup.active) return;
    popup.active = true;
    const panel = popup.child('panel');
    // the player is still tapping to shoot when this popup opens
    if (which === eScene.tanchuang1) pace.pauseUntilCalm(panel);
    appear(panel, { from: 0.7, seconds: 0.22 });
  }
  @clickSound()
  btnAddZiDan(): void {
    askForVideo('video_daqiqiu', () => {
      if (!this.isValid) return false;
      this.zidanNum += BULLETS;
      void this.playSound('增加子弹时播放');
      sparkle(this.SceneArrs[eScene.zidanLab]);
      this.SceneArrs[eScene.tanchuang1].active = false;
    });
  }
  btnclosetc1(): void {
    if (videoComesFirst()) return;
    this.SceneArrs[eScene.tanchuang1].active = false;
    this.kaitanchuang2();
  }
  @clickSound(200)
  kaitanchuang2(): void {
    this.#popUp(eScene.tanchuang2);
    this.SceneArrs[eScene.back].active = false;
  }
  @clickSound(200)
  btnclosetc2(): void {
    this.SceneArrs[eScene.tanchuang2].active = false;
    this.SceneArrs[eScene.back].active = true;
  }
  @clickSound()
  tuichu(): void {
    this.close();
  }
}
