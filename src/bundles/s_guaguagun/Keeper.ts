import { Label, tween } from '#engine';
import { appear } from '#game/motion/appear';
import type { MelonScene } from './GuaGuaGun.ts';
import { CHAIR, HOP, SPEECH } from './places.ts';

/** The woman who keeps the stall: what she says, and what she does when a melon hits her. */
export class Keeper {
  /** She has jumped off her chair, and stands where melons reach her. */
  touchChaired = false;
  /** No melon hits her any more in this throw. */
  touchGirlRange = false;

  constructor(readonly scene: MelonScene<'girlSpine' | 'girlCollider' | 'chair' | 'say' | 'playSound'>) {}

  syncGirlSpineAnim(name: string, loop: boolean): void {
    this.scene.girlSpine.play(name, loop);
  }
  speak(sound: string, text: string, seconds: number): void {
    const { say } = this.scene;
    void this.scene.playSound(sound);
    say.child('text').get(Label).text = text;
    appear(say, { seconds: 0.25 }).delay(seconds).to(0.15, { scale: 0 }, 'backIn');
  }
  cheer(): void {
    const { girlSpine, girlCollider } = this.scene;
    // she is still jumping
    if (this.touchChaired && !girlCollider.active) return;
    const seat = this.touchChaired ? 2 : 1;
    girlSpine.play(`win${seat}`, false);
    girlSpine.queue(`idle${seat}`);
  }

  hitChair(): void {
    if (this.touchChaired) return;
    const { scene } = this;
    this.touchChaired = this.touchGirlRange = true;
    this.syncGirlSpineAnim('go2', false);
    void scene.playSound('西瓜击中椅子播放');
    tween(scene.chair).to(0.07, { angle: -16 }).to(0.1, { angle: 11 }).to(0.3, { angle: 0 }, 'backOut').start();
    scene.after(0.97, () => {
      this.syncGirlSpineAnim('idle2', true);
      scene.girlCollider.active = true;
      scene.say.x = CHAIR.x + HOP - SPEECH;
      this.speak('西瓜击中女人', '我的椅子！', 1.6);
    });
  }
  hitGirl(smash: () => void): void {
    if (this.touchGirlRange) return;
    this.touchGirlRange = true;
    this.syncGirlSpineAnim('touch', false);
    this.speak('西瓜击中女人', '哎哟喂！', 1.2);
    this.scene.after(0.43, () => {
      this.syncGirlSpineAnim('idle2', true);
      smash();
    });
  }
}
