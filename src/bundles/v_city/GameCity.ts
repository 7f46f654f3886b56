import { app, assets, input, instantiate, type Node, type Prefab, Sprite } from '#engine';
import { showWhenLoaded } from '#game/common/showWhenLoaded';
import { eSSRPlot, PlotDataMgr } from '#game/data/PlotDataMgr';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { PanelDef } from '#game/PanelDef';
import { BaseUIView } from '#game/panels/BaseUIView';
import { UIHelp } from '#game/panels/UIHelp';
import { UIManager } from '#game/panels/UIManager';
import { GameEvent } from '#game/platform/GameEvent';
import { ServerConfig } from '#game/platform/ServerConfig';
import { clickSound } from '#game/sound/clickSound';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import { HanziEnterItem } from './HanziEnterItem.ts';

interface Destination {
  /** Analytics key. */
  event?: string;
  /** Places without a panel can't be visited: the story has to open them first. */
  opens?: string;
}
const DESTINATIONS = {
  daheishan: { event: 'click_daheishanCount' },
  saichechang: { event: 'click_saichechangCount' },
  xingheyuan: { event: 'click_xingheyuanCount' },
  wangshi: { event: 'click_wangshiCount' },
  tiansheng: { event: 'click_tianshengCount' },
  youlechang: { event: 'click_youlechangCount', opens: PanelDef.V_ChangLeFang },
  yuchang: { event: 'click_yucunCount', opens: PanelDef.S_Cxz_YuChang2 },
  zahuopo: { event: 'click_chengrenguanCount', opens: PanelDef.V_ZhaHuoPo },
  hanzi: { opens: PanelDef.V_ChapterList },
} satisfies Record<string, Destination>;
/** What the buttons send. */
export type CityKey = 'close' | 'ssr' | keyof typeof DESTINATIONS;

/** The strip of levels: spacing of the pictures, pixels a second, seconds before it begins to scroll. */
const STRIP = { step: 96, speed: 100, delay: 3 };

/** The city from above: every place is a button. */
export class GameCity extends BaseUIView {
  /** Exclamation mark over the storyteller. */
  ssrjth!: Node;
  hanziItemPref!: Prefab;
  hudBack!: Node;
  /** Parent of the pictures in the strip. */
  quickEnter!: Node;
  /** Seconds since the city was opened. */
  deltaTime = 0;
  /** A finger holds the strip. */
  #held = false;
  /** The storyteller's scene, from the tap on him until it is over. */
  #talk: Node | 'loading' | null = null;

  override onLoad(): void {
    super.onLoad();
    EventCenter.regisEvent(EventController.GAME_HIDE_BACK_STATE, this.syncHudBack, this);
  }
  override onDestroy(): void {
    EventCenter.removeEventWithStarget(this);
  }
  override onEnable(): void {
    this.playBgm('城市bgm');
    this.ssrjth.active = !this.#isTold;
    this.#fillStrip();
  }
  syncHudBack(shown: boolean): void {
    this.hudBack.active = shown;
  }
  get #isTold(): boolean {
    return PlotDataMgr.Instance.getSSRPlotFinishList(eSSRPlot.one);
  }

  // ------------------------------------------------------------ strip

  #fillStrip(): void {
    for (const old of [...this.quickEnter.children]) old.destroy();
    this.#held = false;
    const { banlist } = ServerConfig.Instance.gameconfig.config;
    const levels = [...ConfigMgr.Instance.getHanziLevelConfig().values()];
    for (const [i, { id }] of levels.filter(({ prefab }) => !banlist.includes(prefab)).entries()) {
      const item = this.quickEnter.addChild(instantiate(this.hanziItemPref));
      this.#place(item, STRIP.step * i);
      item.on('touch-start', () => (this.#held = true));
      for (const end of ['touch-end', 'touch-cancel'] as const) item.on(end, () => (this.#held = false));
      const enter = item.get(HanziEnterItem);
      enter.setData(id);
      this.syncHanziIcon(id, enter.icon);
    }
  }
  syncHanziIcon(id: number, icon: Node): void {
    const level = ConfigMgr.Instance.getHanziInfoById(id);
    if (level) void showWhenLoaded(icon.get(Sprite), `hanzi_chapters/texture/icons/${level.icon}`);
  }
  override update(dt: number): void {
    this.deltaTime += dt;
    if (this.deltaTime <= STRIP.delay || this.#held) return;
    const { children } = this.quickEnter;
    for (const item of children) {
      const x = item.x - STRIP.speed * dt;
      // moved by the whole length of the strip, so that the spacing stays even
      this.#place(item, x <= -STRIP.step ? x + STRIP.step * children.length : x);
    }
  }
  /** Masks are slow to draw: pictures beyond the edge of the screen aren't drawn. */
  #place(item: Node, x: number): void {
    item.x = x;
    item.drawn = x < app.visibleWidth;
  }

  // ------------------------------------------------------------ buttons

  @clickSound()
  override click(_event: unknown, name: CityKey): void {
    if (name === 'ssr') this.#visitStoryteller();
    else if (name === 'close') this.backToLobby();
    else {
      const { event, opens }: Destination = DESTINATIONS[name];
      if (event) GameEvent.sendEvent(event);
      if (opens) void UIManager.Instance.showUI(opens, true);
      else UIHelp.showTip('根据主线剧情开启');
    }
  }
  #visitStoryteller(): void {
    this.ssrjth.active = false;
    if (this.#isTold) void UIManager.Instance.showUI(PanelDef.V_HanZiEnter);
    else void this.loadPrefab();
  }
  async loadPrefab(): Promise<void> {
    if (this.#talk === 'loading' || this.#talk?.isValid) return;
    this.#talk = 'loading';
    const prefab = await assets.prefab('v_city/prefab/plotGame_Talk1').catch(() => null);
    // he may have tapped on something else since: the talk would lie over that screen
    this.#talk = prefab && this.isInFront ? this.node.addChild(instantiate(prefab)) : null;
    // a place that is still pressed would open over the talk, which couldn't go on and would block the city
    if (this.#talk) input.cancelAll();
  }
}
