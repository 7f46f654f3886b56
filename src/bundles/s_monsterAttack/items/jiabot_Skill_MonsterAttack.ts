import { type ClipPlayer, Component } from '#engine';
import { eBulletType_MonsterAttack } from '../kinds.ts';
import { gameNow } from './game.ts';

/** The mecha. Its tubes flash one after the other, and each flash fires a missile. */
export class jiabot_Skill_MonsterAttack extends Component {
  showAni: ClipPlayer | null = null;
  attackAni: ClipPlayer | null = null;
  attackAniLsit: ClipPlayer[] = [];
  #next = 0;

  override onLoad(): void {
    const { guns } = gameNow();
    for (const light of this.attackAniLsit)
      light.node.on('finished', () => {
        light.node.active = false;
        guns.createBullet(light.node.toWorld(), eBulletType_MonsterAttack.daodan);
      });
  }
  startSkill(onShown: () => void): void {
    const { showAni } = this;
    if (!showAni) return;
    showAni.node.active = true;
    showAni.node.once('finished', () => {
      showAni.node.active = false;
      if (this.attackAni) this.attackAni.node.active = true;
      onShown();
    });
    showAni.play();
  }
  startAttack(): void {
    const { attackAni, attackAniLsit: lights } = this;
    if (!attackAni) return;
    if (!attackAni.isPlaying()) attackAni.play();
    const light = lights[this.#next];
    light.node.active = true;
    light.play('jiabot_light');
    this.#next = (this.#next + 1) % lights.length;
  }
}
