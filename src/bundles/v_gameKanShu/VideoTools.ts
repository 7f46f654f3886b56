import { type Button, Sprite } from '#engine';
import { askForVideo } from '#game/actions/videos';
import { GlobalData } from '#game/data/GlobalData';
import { BUNDLE } from './constants.ts';
import type { MoneyTree } from './GameKanShu.ts';
import type { HelperShow } from './HelperShow.ts';
import { FuFuBaoJiCd, JiSuKanKanCd, type ToolCd, ZiDongKanShuCd } from './ToolCd.ts';

/** Seconds between two chops of the auto tool. */
const AUTO = { usual: 0.2, fast: 0.1 };

/** What the tools' buttons send. */
export type ToolKey = 'jisukankan' | 'fufubaoji' | 'zidongkanshu' | 'huhuDaijJia';
interface Tool {
  /** Set until the tool has ended. */
  asked: 'clickJiSuBtn' | 'clickFuFuBtn' | 'clickAutoBtn' | 'clickHuHuBtn';
  video: string;
  start: () => unknown;
}

/** The four helpers of the money tree, each for one video. */
export class VideoTools {
  clickJiSuBtn = false;
  clickFuFuBtn = false;
  clickAutoBtn = false;
  clickHuHuBtn = false;

  constructor(
    readonly view: MoneyTree<
      | 'jisukankanBtn'
      | 'fufubaojiBtn'
      | 'zidongkanshuBtn'
      | 'toolJiSuAction'
      | 'toolFuFuAction'
      | 'toolAutoAction'
      | 'chop'
      | 'chopAnimation'
      | 'countForTasks'
    >,
    readonly helper: HelperShow,
  ) {}

  readonly #tools: Record<ToolKey, Tool> = {
    jisukankan: { asked: 'clickJiSuBtn', video: 'video_fastTree', start: () => this.JiSuToolState() },
    fufubaoji: { asked: 'clickFuFuBtn', video: 'video_criTree', start: () => this.FufuBaojiState() },
    zidongkanshu: { asked: 'clickAutoBtn', video: 'video_autoTree', start: () => this.ZiDongKanShuState() },
    huhuDaijJia: { asked: 'clickHuHuBtn', video: 'video_hhTree', start: () => this.#callHuHu() },
  };

  buy(name: ToolKey): void {
    const tool = this.#tools[name];
    if (this[tool.asked]) return;
    askForVideo(tool.video, () => {
      if (this.view.cancelPromises) return false;
      this[tool.asked] = true;
      tool.start();
    });
  }

  /** Starts a tool, which ends when its bar has run empty. */
  #run(button: Button, Bar: new () => ToolCd, ended: () => void): void {
    const plate = button.node.get(Sprite);
    const work = (on: boolean) => {
      button.interactable = !on;
      plate.picture = `${BUNDLE}/texture/plate/${on ? 'running' : 'idle'}`;
    };
    work(true);
    button.node.get(Bar).setData(() => {
      ended();
      work(false);
    });
  }
  JiSuToolState(): void {
    const { view } = this;
    view.toolJiSuAction = true;
    this.#run(view.jisukankanBtn, JiSuKanKanCd, () => {
      view.toolJiSuAction = this.clickJiSuBtn = false;
    });
  }
  FufuBaojiState(): void {
    const { view } = this;
    view.toolFuFuAction = true;
    this.#run(view.fufubaojiBtn, FuFuBaoJiCd, () => {
      view.toolFuFuAction = this.clickFuFuBtn = false;
    });
  }
  ZiDongKanShuState(): void {
    const { view } = this;
    GlobalData.KanshuCutting = view.toolAutoAction = true;
    void this.toolAutoKanshuState();
    this.#run(view.zidongkanshuBtn, ZiDongKanShuCd, () => {
      GlobalData.KanshuCutting = view.toolAutoAction = this.clickAutoBtn = false;
    });
  }
  async #callHuHu(): Promise<void> {
    await this.helper.HuHuDaiKanState();
    this.clickHuHuBtn = false;
  }
  async toolAutoKanshuState(): Promise<void> {
    const { view } = this;
    while (view.toolAutoAction && !view.cancelPromises) {
      void view.chop(view.chopAnimation);
      if (await view.closedAfter(view.toolJiSuAction ? AUTO.fast : AUTO.usual)) return;
      view.countForTasks();
    }
  }
}
