import { Component, type Label, type Node } from '#engine';
import { askForVideo } from '#game/actions/videos';
import { HaremDataMgr } from '#game/data/HaremDataMgr';
import { sparkle } from '#game/kit/sparkle';
import { appear } from '#game/motion/appear';
import { AudioManager } from '#game/sound/AudioManager';
import { clickSound } from '#game/sound/clickSound';
import type { Lady } from '#game/tables/rows';

const HOBBY = 3;
/** x of a text beside the button. */
const BESIDE = -74;
const LINES: ((lady: Lady) => string)[] = [
  ({ age }) => `年龄:${age}岁`,
  ({ interest }) => `兴趣:${interest}`,
  ({ job }) => `职业:${job}`,
  () => '',
];

/** One line about a lady. A video reveals what she loves. */
export class LadyInfo_Interact extends Component {
  label!: Label;
  /** Reveals for a video what she loves. */
  showLikeButton!: Node;
  declare lady: Lady;
  #index = 0;

  override onLoad(): void {
    this.showLikeButton.active = false;
  }

  setDate(lady: Lady, index: number): void {
    this.lady = lady;
    this.#index = index;
    this.label.text = LINES[index](lady);
    this.resetInfo();
  }
  resetInfo(): void {
    if (this.#index !== HOBBY) return;
    const known = HaremDataMgr.Instance.getLikeLockListStateById(this.lady.group);
    this.showLikeButton.active = !known;
    this.label.text = known ? `爱好:${this.lady.hobby}` : '?????';
    this.label.node.x = known ? 0 : BESIDE;
  }
  showInfoTween(): void {
    appear(this.node);
  }

  @clickSound()
  unLockBtn(): void {
    const { group } = this.lady;
    askForVideo('infoUnlocklike', () => {
      HaremDataMgr.Instance.setLikeLockListState(group, true);
      AudioManager.Instance.playSound('解锁', 'bundle/p_ladyInteract/audio/');
      if (!this.isValid) return;
      this.resetInfo();
      sparkle(this.node);
    });
  }
}
