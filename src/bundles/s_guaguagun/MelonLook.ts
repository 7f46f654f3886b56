import { Component, clip, type Node, type Point, particles, type Sprite, stopTweens, tween } from '#engine';
import { art } from './places.ts';

/** The melon swells and bursts, then the next one appears. */
export const bomb = clip({
  tracks: { look: { scale: [0, 1.12, 0.05, 1.4, 0.051, 0, 1.1, 0, 1.25, 1.12, 1.35, 1] } },
  events: [[0.05, 'flyApart']],
});

/** How the melon turns, swells and bursts. */
export class MelonLook extends Component {
  look!: Node;
  skin!: Sprite;

  /** Turns the stripes to the direction in which the melon rolls. */
  turnTowards({ x, y }: Point): void {
    if (Math.hypot(x, y) > 20) this.skin.node.angle = (Math.atan2(-x, Math.abs(y)) * 180) / Math.PI;
  }
  /** Grows with the power and trembles near the end. */
  swell(power: number, time: number): void {
    this.look.scale = 1 + power * 0.16;
    this.look.x = power > 0.8 ? Math.sin(time * 70) * (power - 0.8) * 18 : 0;
  }
  settle(): void {
    stopTweens(this.look);
    this.look.setPosition(0, 0);
    tween(this.look).to(0.12, { scale: 1 }, 'backOut').start();
  }
  /** A new melon hops from the old one's place to the start. */
  comeFrom({ x, y }: Point): void {
    const { look } = this;
    stopTweens(look);
    look.setPosition(x - this.node.x, y - this.node.y);
    look.scale = 1;
    tween(look).to(0.28, { x: 0, y: 0 }, 'sineInOut').start();
  }

  flyApart(): void {
    const scatter = (names: string[], options: Parameters<typeof particles>[1]) =>
      particles('bits', {
        pictures: names.map((name) => art(`bits/${name}`)),
        gravity: -1300,
        spin: [-420, 420],
        life: [0.6, 1],
        grow: 0.7,
        direction: 90,
        spread: 230,
        ...options,
      });
    const splash = particles('splash', {
      pictures: [art('juice')],
      burst: 1,
      life: 0.32,
      speed: 0,
      size: 210,
      grow: 1.7,
    });
    const bits = [
      scatter(['slice'], { burst: 3, speed: [380, 620], size: [70, 90] }),
      scatter(['flesh', 'rind'], { burst: 14, speed: [300, 820], size: [24, 44] }),
      scatter(['seed'], { burst: 12, speed: [300, 900], size: [10, 18] }),
    ];
    for (const shower of [splash, ...bits]) {
      this.node.parent!.addChild(shower);
      shower.setPosition(this.node.x, this.node.y);
      tween(shower)
        .delay(1.2)
        .call(() => shower.destroy())
        .start();
    }
  }
}
