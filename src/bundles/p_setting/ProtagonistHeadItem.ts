import { Component, type Node, Sprite } from '#engine';
import { askForVideo } from '#game/actions/videos';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { sparkle } from '#game/kit/sparkle';
import { pulse } from '#game/motion/pulse';
import { clickSound } from '#game/sound/clickSound';
import { heroHead } from '#game/widgets/SyncProtagonistHead';

/** One of the hero's portraits. */
export class ProtagonistHeadItem extends Component {
  icon!: Sprite;
  lock!: Node;
  select!: Node;

  headId = 1;
  unlocked = false;
  isUsing = false;
  callback: () => void = () => {};

  setData(id: number, callback: () => void): void {
    this.headId = id;
    this.callback = callback;
    this.icon.picture = heroHead(id);
    this.refreshInfo();
  }
  refreshInfo(): void {
    this.unlocked = PlayerDataMgr.Instance.getProtagonistHeadById(this.headId);
    this.isUsing = PlayerDataMgr.Instance.getProtagonistUsingHeadById(this.headId);
    this.lock.active = !this.unlocked;
    this.select.active = this.isUsing;
    this.icon.node.opacity = this.unlocked ? 255 : 130;
    this.node.get(Sprite).picture =
      `communal2/texture/avatar/${this.isUsing ? 'yellow' : this.unlocked ? 'blue' : 'grey'}`;
  }

  @clickSound()
  clickItem(): void {
    if (!this.lock.active) return this.#choose();
    askForVideo('video_unlockHead', () => this.#choose());
  }
  #choose(): void {
    const isNew = !this.unlocked;
    PlayerDataMgr.Instance.setProtagonistHeadById(this.headId, true);
    PlayerDataMgr.Instance.setProtagonistUsingHeadById(this.headId);
    if (!this.isValid) return;
    this.refreshInfo();
    this.callback();
    pulse(this.node, 1.12);
    if (isNew) sparkle(this.node);
  }
}
