import { ClipPlayer, Label, type Node, Skeleton, warn } from '#engine';
import { appear } from '#game/motion/appear';
import { AudioManager } from '#game/sound/AudioManager';
import { CameraShake } from './CameraShake.ts';
import { eFailType, SOUNDS } from './cards.ts';
import type { Flyers } from './MiniGameJSGGW.ts';
import type { RevengeCar, Traffic, WindowCar } from './Traffic.ts';
import type { Ultimate } from './Ultimate.ts';

interface Attack {
  effect: Node;
  seconds: number;
  sound: string;
  word: string;
  /** The moment of the blow. */
  hit: number;
}

/** What drivers do when a flyer lands where it shouldn't. */
export class Revenge {
  constructor(
    readonly view: Flyers<'palmEffect' | 'spitEffect' | 'boomEffect' | 'gameMask' | 'street' | 'shout'>,
    readonly traffic: Traffic,
    readonly ultimate: Ultimate,
  ) {}

  judge(target: Node): void {
    const { traffic } = this;
    const found = traffic.findCarAndPolygonIndex(target.toWorld());
    if (!found) return warn('没有找到匹配的车或多边形');
    const { isFailZone, failType } = traffic.polygons[found.car - 1];
    if (this.ultimate.playingUltimate || !isFailZone) return;
    const car = found.car as RevengeCar;
    if (!traffic[`openCar${car}Skill`] || traffic[`triggerFailSkillsCar${car}`]) return;
    if (failType === eFailType.palm) {
      if (found.polygonIndex === 0) void this.playPalmEffect(car);
    } else if (traffic[`car${car as WindowCar}WindowOpening`])
      void (failType === eFailType.spit ? this.playSpitEffect() : this.playBoomEffect());
  }

  async playPalmEffect(car: RevengeCar): Promise<void> {
    const { palmEffect } = this.view;
    const attack = { effect: palmEffect, seconds: 1.5, sound: '扇大比兜', word: '啪！', hit: 0.3 };
    await this.#takeRevenge(car, attack, () => palmEffect.get(Skeleton).play('attack', false));
  }
  async playSpitEffect(): Promise<void> {
    const { spitEffect } = this.view;
    const attack = { effect: spitEffect, seconds: 2, sound: '吐痰', word: '噗——！', hit: 0.16 };
    await this.#takeRevenge(4, attack, () => {
      spitEffect.opacity = 255;
      spitEffect.get(ClipPlayer).play('spitEffect');
    });
  }
  async playBoomEffect(): Promise<void> {
    const { boomEffect } = this.view;
    const attack = { effect: boomEffect, seconds: 1, sound: 'RPG', word: '轰！', hit: 0.36 };
    await this.#takeRevenge(5, attack, () => boomEffect.get(ClipPlayer).play('boomEffect'));
  }

  async #takeRevenge(car: RevengeCar, { effect, seconds, sound, word, hit }: Attack, play: () => void): Promise<void> {
    const { traffic, view } = this;
    const { gameMask } = view;
    this.setCarSkillState(car, true);
    gameMask.active = effect.active = true;
    play();
    AudioManager.Instance.playSound(sound, SOUNDS);
    view.after(hit, () => this.#strike(word));
    if (await view.closedAfter(seconds)) return;
    // the cars share this mask: the first driver who is done removes it
    gameMask.active = effect.active = false;
    this.setCarSkillState(car, false);
    traffic.sendOff(car);
  }
  /** The car stops and its driver appears, or it drives on. */
  setCarSkillState(number: RevengeCar, angry: boolean): void {
    const { traffic } = this;
    traffic[`triggerFailSkillsCar${number}`] = angry;
    const car = traffic.car(number);
    for (const name of ['driverFace', 'carWeapon']) {
      const part = car.find(name);
      if (part) part.active = angry;
    }
    const driver = car.find('driverFront');
    if (driver) driver.active = !angry;
  }
  #strike(word: string): void {
    const { shout, street } = this.view;
    street.get(CameraShake).shake();
    shout.get(Label).text = word;
    shout.opacity = 255;
    appear(shout, { from: 0.3, seconds: 0.16 })
      .delay(0.4)
      .to(0.14, { opacity: 0 })
      .call(() => (shout.active = false));
  }
}
