import { chapterModel } from '#chapters/common/chapterModel';
import { isBuilt } from '#chapters/index';
import { assets, type BubblingEvent, Component, type Label, type Node, type Sprite } from '#engine';
import { BundleManager } from '#game/common/BundleManager';
import type { Hanzi_LevelConfig } from '#game/tables/rows';

/** Tint of a locked level's cover, which stays recognizable. */
const CLOSED = 0xb4b4c4;

export interface ChapterClick extends BubblingEvent {
  data: Hanzi_LevelConfig;
}

/** One level in the list. */
export class ChapterItem extends Component {
  nameLbl!: Label;
  iconSprite!: Sprite;
  frameSprite!: Sprite;
  lockNode!: Node;
  completeNode!: Node;
  newTagNode!: Node;
  fireTagNode!: Node;
  /** Shown for a level that is still being made. */
  soonNode!: Node;

  data: Hanzi_LevelConfig | null = null;
  lockState = false;

  setData(level: Hanzi_LevelConfig | undefined): void {
    this.data = level ?? null;
    this.refresh();
  }
  refresh(): void {
    const { data } = this;
    this.node.active = !!data;
    if (!data) return;
    const model = chapterModel.Instance;
    const ready = isBuilt(data.prefab);
    this.lockState = model.checkLock(data.id);
    this.nameLbl.text = data.title;
    this.soonNode.active = !ready;
    const closed = ready && this.lockState;
    this.lockNode.opacity = closed ? 255 : 0;
    this.completeNode.opacity = model.checkComplete(data.id) ? 255 : 0;
    this.iconSprite.node.color = closed ? CLOSED : 0xffffff;
    this.frameSprite.picture = `communal2/texture/card${closed ? 'Locked' : ''}`;
    this.newTagNode.active = data.leveltype === 1;
    this.fireTagNode.active = data.leveltype === 2;
    void this.#loadPicture(data);
  }
  async #loadPicture(level: Hanzi_LevelConfig): Promise<void> {
    const path = `hanzi_chapters/texture/icons/${level.icon || level.id}`;
    if (!assets.loaded(path)) this.iconSprite.picture = null;
    const picture = await BundleManager.Instance.loadSpriteSync(path).catch(() => null);
    // the card may show another level by now
    if (picture && this.data === level) this.iconSprite.picture = picture;
  }
  click(): void {
    const { data } = this;
    if (data) this.node.dispatch({ type: 'click_chapter', bubbles: true, data } as ChapterClick);
  }

  // ------------------------------------------------------------ no screen uses these at present

  getData(): Hanzi_LevelConfig | null {
    return this.data;
  }
}
