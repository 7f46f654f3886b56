import { chapterModel, PAGE } from '#chapters/common/chapterModel';
import { isBuilt } from '#chapters/index';
import { DESIGN, type Label, type Node, node, type PageView, type Point, type Prefab, sprite, tween } from '#engine';
import { askForVideo, videoComesFirst } from '#game/actions/videos';
import { HanZiDataMgr } from '#game/data/HanZiDataMgr';
import { PanelDef } from '#game/PanelDef';
import { BaseUIView } from '#game/panels/BaseUIView';
import { UIHelp } from '#game/panels/UIHelp';
import { UIManager } from '#game/panels/UIManager';
import { GameEvent } from '#game/platform/GameEvent';
import { Global } from '#game/run/Global';
import { AudioManager } from '#game/sound/AudioManager';
import { clickSound } from '#game/sound/clickSound';
import type { Hanzi_LevelConfig } from '#game/tables/rows';
import type { ChapterClick } from './ChapterItem.ts';
import { ChapterPage } from './ChapterPage.ts';
import { confirmScary } from './confirmScary.ts';

/** A drag this long fills the next page with cards. */
const PEEK = 20;
const DOTS_APART = 34;

/** All levels of the chapter mode, six a page. */
export class ChapterListView extends BaseUIView {
  levelPage!: PageView;
  preBtn!: Node;
  nextBtn!: Node;
  /** Holds the buttons, the number and the dots of the pages. */
  pager!: Node;
  pageLbl!: Label;
  /** A dot for each page. */
  indicatorNode!: Node;
  itemPrefab!: Prefab;
  itemPositions: Point[] = [];

  totalPage = 1;
  levelInfos: Hanzi_LevelConfig[] = [];
  chapterPages: ChapterPage[] = [];
  startScrollX = 0;
  scrolling = false;
  #curPage = -100;

  override onLoad(): void {
    super.onLoad();
    HanZiDataMgr.Instance.IsRandomChoose = false;
    GameEvent.sendEvent('hanzi_enterChapter');
    // nearer to the thumb on a tall screen
    this.pager.y = (DESIGN.height - this.node.parent!.height) / 4;
  }
  override onEnable(): void {
    this.preBtn.on('click', this.#previous, this);
    this.nextBtn.on('click', this.#next, this);
    const pages = this.levelPage.node;
    pages.on('scroll-began', this.#dragBegan, this);
    pages.on('scrolling', this.#dragged, this);
    pages.on('scroll-ended', this.#dragEnded, this);
    pages.on('page-turning', this.#turned, this);
    this.node.on('click_chapter', this.onChapter, this);
    this.node.on('refresh_chapter', this.refreshList, this);
    AudioManager.Instance.stopBgm();
    this.refreshList();
  }
  override onDisable(): void {
    for (const one of [this.preBtn, this.nextBtn, this.levelPage.node, this.node]) one.offTarget(this);
  }
  override onShow(): void {
    super.onShow();
    AudioManager.Instance.playBGM('说书bgm');
  }

  // ------------------------------------------------------------ pages

  refreshList(): void {
    this.setLevels(chapterModel.Instance.getChapters());
  }
  setLevels(levels: Hanzi_LevelConfig[], page = chapterModel.Instance.getCurrentPage()): void {
    this.levelInfos = levels;
    this.totalPage = Math.max(1, Math.ceil(levels.length / PAGE));
    const { width: w, height: h } = this.levelPage.node;
    for (let i = this.chapterPages.length; i < this.totalPage; i++) {
      const root = node(`page-${i + 1}`, { w, h });
      this.levelPage.addPage(root);
      this.chapterPages.push(new ChapterPage(root, this.itemPositions, this.itemPrefab));
    }
    for (const [i, one] of this.chapterPages.entries()) {
      one.root.active = i < this.totalPage;
      one.setdatas(levels.slice(i * PAGE, (i + 1) * PAGE));
    }
    this.#layDots();
    this.#curPage = -100;
    this.curPage = Math.min(page, this.totalPage - 1);
    this.chapterPages[this.curPage].work(true);
    this.#freeOthers();
  }
  #layDots(): void {
    const { indicatorNode: dots, totalPage } = this;
    if (dots.children.length === totalPage) return;
    dots.destroyChildren();
    const x = (i: number) => (i - (totalPage - 1) / 2) * DOTS_APART;
    for (let i = 0; i < totalPage; i++)
      dots.addChild(
        sprite(`dot-${i + 1}`, 'communal2/texture/progressFill/yellow', { x: x(i), w: 30, h: 30, scale: 0.7 }),
      );
  }
  get curPage(): number {
    return Math.max(0, this.#curPage);
  }
  set curPage(page: number) {
    if (page === this.#curPage) return;
    const isNear = this.#curPage >= 0 && Math.abs(page - this.#curPage) === 1;
    this.#curPage = page < 0 ? this.totalPage - 1 : page >= this.totalPage ? 0 : page;
    this.levelPage.turnTo(this.#curPage, isNear ? 0.3 : 0.1);
    this.pageLbl.text = `${this.#curPage + 1}/${this.totalPage}`;
    for (const [i, dot] of this.indicatorNode.children.entries()) dot.opacity = i === this.#curPage ? 255 : 90;
    this.chapterPages[this.#curPage].work();
  }
  #previous(): void {
    this.#turn(-1);
  }
  #next(): void {
    this.#turn(1);
  }
  #turn(by: number): void {
    void AudioManager.Instance.playSoundHanzi('fanye');
    this.curPage += by;
  }
  #turned(): void {
    this.curPage = this.levelPage.index;
  }
  #dragBegan(): void {
    this.startScrollX = this.levelPage.content.x;
    this.scrolling = true;
  }
  #dragged(): void {
    // a mouse wheel turns pages without a drag
    if (!this.scrolling) return this.chapterPages[this.levelPage.index]?.work();
    const way = this.startScrollX - this.levelPage.content.x;
    if (Math.abs(way) >= PEEK) this.chapterPages[this.curPage + Math.sign(way)]?.work();
  }
  #dragEnded(): void {
    this.scrolling = false;
    this.#freeOthers();
  }
  #freeOthers(): void {
    for (const [i, page] of this.chapterPages.entries()) if (i !== this.curPage) page.free();
  }

  // ------------------------------------------------------------ a level

  @clickSound()
  onChapter({ data: level, target }: ChapterClick): void {
    if (!isBuilt(level.prefab)) {
      if (target) tween(target).by(0.05, { x: 8 }).by(0.1, { x: -16 }).by(0.05, { x: 8 }).start();
      return UIHelp.showTip('敬请期待');
    }
    // a video may be unlocking another level, which would open in place of this one
    if (videoComesFirst()) return;
    if (!chapterModel.Instance.checkLock(level.id)) return this.#askAndEnter(level);
    askForVideo('video_hanziUnlock', () => {
      chapterModel.Instance.unlock(level.id);
      if (this.isValid) this.#askAndEnter(level);
    });
  }
  #askAndEnter(level: Hanzi_LevelConfig): void {
    confirmScary(level, (yes) => {
      if (yes) this.#enter(level);
      else this.chapterPages[this.curPage].work(true); // it may have lost its lock
    });
  }
  #enter(level: Hanzi_LevelConfig): void {
    const model = chapterModel.Instance;
    const completed = model.getLevelCompletedById(level.id);
    const count = model.completeLevels();
    void UIManager.Instance.showUI(PanelDef.V_ChapterMain, false, (mainView) =>
      mainView.setData(level, completed, count),
    );
  }

  @clickSound()
  clickBack(): void {
    this.close();
    // no view is left: to the lobby
    if (!UIManager.Instance.perViewList.length) Global.Instance?.gotoGameLobby();
  }
}
