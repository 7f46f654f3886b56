import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { app, assets, BlockInput, bundle, button, fillParent, input, network, node } from '#engine';
import { Player } from '#play/Player';
import { PanelDef } from '../PanelDef.ts';
import { PlatformConfig } from '../platform/PlatformConfig.ts';
import { PlatformMgr } from '../platform/PlatformMgr.ts';
import { networkNotice } from '../run/NetworkNotice.ts';
import { ePlatformType, LayerType } from '../TypeManager.ts';
import { BaseUI } from './BaseUI.ts';
import { BaseUIHud } from './BaseUIHud.ts';
import { BaseUIPopup } from './BaseUIPopup.ts';
import { NodeManager } from './NodeManager.ts';
import { delayNextBundle, delayPanel } from './testing.ts';
import { UIManager } from './UIManager.ts';

let player: Player;
const log: string[] = [];

class GameLobby extends BaseUI {}
class GameCity extends BaseUI {}
class UIGuaGuaLe extends BaseUI {}
class UILadyInteract extends BaseUI {}
class p_PlotInteract extends BaseUI {}
class UIHudHead extends BaseUIHud {}
class UIHudBack extends BaseUIHud {
  setData(view: string): void {
    log.push(`back from ${view}`);
  }
}
class plotGame_YueDing extends BaseUI {}
class plotGame_chezheng extends BaseUI {}
class plotGame_chezhengNext extends BaseUI {}
class UIPopupSetting extends BaseUIPopup {}
class UIPopupSignIn extends BaseUIPopup {}
class UIPopupBag extends BaseUIPopup {
  override onShow(): void {
    throw new Error('broken panel');
  }
}
const panel = (Panel: new () => BaseUI) => () => node(Panel.name, { w: 750, h: 1334, use: [new Panel()] });
const source = (name: string, ...panels: (new () => BaseUI)[]) => ({
  [name]: async () => ({
    default: bundle({ name, prefabs: Object.fromEntries(panels.map((one) => [one.name, panel(one)])) }),
  }),
});

beforeEach(async () => {
  log.length = 0;
  assets.register({
    ...source('v_gameLobby', GameLobby),
    ...source('v_city', GameCity),
    ...source('s_guaguale', UIGuaGuaLe),
    ...source('p_ladyInteract', UILadyInteract),
    ...source('communal2', UIHudHead, UIHudBack),
    ...source('p_plotInteract', p_PlotInteract),
    ...source('p_plotGame_YueDing', plotGame_YueDing),
    ...source('p_setting', UIPopupSetting),
    ...source('p_signin', UIPopupSignIn),
    ...source('p_plotGame_chezheng', plotGame_chezheng),
    ...source('p_plotGame_chezhengNext', plotGame_chezhengNext),
    ...source('p_bag', UIPopupBag),
    ...source('p_lottery'),
  });
  const start = () => NodeManager.Instance.setCanvasNode(app.screen);
  player = await Player.open({ start, allowErrors: true });
});
afterEach(() => player.close());

const ui = () => UIManager.Instance;
const open = async (...paths: string[]) => {
  for (const path of paths) void ui().showUI(path, () => log.push(path));
  await player.wait(0.2);
};
const visible = () =>
  ui()
    .visible()
    .map((one) => one.node.name);

test('one view shows at a time; closing it brings back the one below', async () => {
  await open(PanelDef.V_GameLobby);
  expect(visible()).toEqual(['GameLobby', 'UIHudHead']);
  await open(PanelDef.V_GameCity);
  expect(visible()).toEqual(['GameCity']);
  expect(ui().perViewList).toEqual(['GameLobby', 'GameCity']);
  ui().getUIByName(PanelDef.V_GameCity)!.close();
  await player.wait(0.1);
  expect(visible()).toEqual(['GameLobby', 'UIHudHead']);
  expect(ui().perViewList).toEqual(['GameLobby']);
});

test('closing a panel a second time does not close the same panel when it was opened again', async () => {
  await open(PanelDef.P_Setting);
  const before = ui().getUIByName(PanelDef.P_Setting)!;
  before.close();
  await open(PanelDef.P_Setting);
  before.close();
  expect(visible()).toEqual(['UIPopupSetting']);
});

test('the old scene fades out over the new one, which takes touches and popups at once', async () => {
  const pictures = ui().layerNodeList[LayerType.OnHook].children;
  const fading = () => pictures.map(({ opacity }) => opacity);
  await open(PanelDef.V_GameLobby);
  void ui().showUI(PanelDef.V_GameCity);
  await player.until(() => visible().includes('GameCity'));
  expect(fading()[0]).toBeGreaterThan(200);
  await player.wait(0.3);
  expect(fading()).toEqual([]);
  ui().closeUI(PanelDef.V_GameCity);
  void ui().showUI(PanelDef.P_Setting);
  expect(visible()).toEqual(['GameLobby', 'UIHudHead']);
  expect(fading()).toEqual([255]);
  expect(input.nodeAt({ x: 375, y: 667 })).toBeNull();
  await player.until(() => visible().includes('UIPopupSetting'), 0.1);
  await player.wait(0.3);
  expect(fading()).toEqual([]);
});

test('a scene that is still loading does not open after the player has gone back', async () => {
  await open(PanelDef.V_GameLobby);
  await open(PanelDef.V_GameCity);
  await open(PanelDef.P_PlotInteract);
  player.cutNetwork(2);
  await open(PanelDef.S_Guaguale);
  ui().closeUI(PanelDef.V_GameCity);
  const hall = ['GameLobby', 'UIHudHead'];
  expect(visible()).toEqual(hall);
  await player.wait(4);
  expect(visible()).toEqual(hall);
  expect(ui().requests.isWaiting).toBe(false);
  // but a scene may lead on to the next one while it closes
  await open(PanelDef.V_GameCity);
  void ui().showUI(PanelDef.S_Guaguale);
  ui().closeUI(PanelDef.V_GameCity);
  await player.wait(0.2);
  expect(visible()).toEqual(['UIGuaGuaLe', 'UIHudBack']);
});

test('nothing is drawn behind a scene', async () => {
  const { layerNodeList } = ui();
  const drawn = () => [LayerType.View, LayerType.Hud, LayerType.PlotView].map((layer) => layerNodeList[layer].drawn);
  await open(PanelDef.V_GameLobby, PanelDef.P_Setting);
  expect(drawn()).toEqual([true, true, true]);
  ui().closeUI(PanelDef.P_Setting);
  await open(PanelDef.V_plotGame_YueDing);
  expect(drawn()).toEqual([false, false, true]);
  ui().closeUI(PanelDef.V_plotGame_YueDing);
  expect(drawn()).toEqual([true, true, true]);
});

test('on a tall phone a scene covers the whole screen as soon as it appears', async () => {
  player.host.resize(750, 1624);
  await open(PanelDef.V_GameLobby);
  const below = node('below', { y: -800, w: 100, h: 20, use: [new BlockInput()] });
  ui().getUIByName(PanelDef.V_GameLobby)!.node.addChild(below);
  const edge = below.toWorld();
  expect(input.nodeAt(edge)).toBe(below);
  const scene = (await ui().openUI(PanelDef.V_plotGame_YueDing))!;
  scene.node.add(fillParent());
  scene.node.add(new BlockInput());
  ui().show(scene, null, false);
  expect(input.nodeAt(edge)).toBe(scene.node);
});

test('a dialogue that is still loading does not open after the player has left its scene', async () => {
  await open(PanelDef.V_GameLobby, PanelDef.V_plotGame_YueDing);
  delayNextBundle(2);
  await open(PanelDef.P_PlotInteract);
  ui().closeUI(PanelDef.V_plotGame_YueDing);
  await player.wait(3);
  expect(visible()).toEqual(['GameLobby', 'UIHudHead']);
  expect(ui().viewIsFree).toBe(true);
});

test('a button that is held down while a scene opens is not clicked', async () => {
  await open(PanelDef.V_GameLobby);
  const { node } = ui().getUIByName(PanelDef.V_GameLobby)!;
  node.addChild(button('other', { w: 100, h: 100, click: () => log.push('pressed') }));
  const lift = player.press('other');
  await open(PanelDef.P_plotGame_getLady);
  lift();
  expect(log).not.toContain('pressed');
});

test('an offered popup opens only where nothing else is open, and ignores quick taps at first', async () => {
  await open(PanelDef.V_GameLobby);
  const hall = ['GameLobby', 'UIHudHead'];
  const offer = () => void ui().offerUI(PanelDef.P_Setting, () => log.push('offered'));
  for (const other of [PanelDef.P_PlotInteract, PanelDef.V_plotGame_YueDing, PanelDef.V_GameCity])
    for (const isFirst of [true, false]) {
      if (isFirst) offer();
      void ui().showUI(other);
      expect(ui().viewIsFree).toBe(false);
      if (!isFirst) offer();
      await player.wait(0.2);
      expect(visible()).not.toContain('UIPopupSetting');
      ui().closeUI(other);
      await player.wait(0.2);
    }
  expect(visible()).toEqual(hall);
  expect(log.includes('offered')).toBe(false);
  expect(ui().viewIsFree).toBe(true);
  ui()
    .getUIByName(PanelDef.V_GameLobby)!
    .node.addChild(button('other', { w: 100, h: 100, click: () => log.push('pressed') }));
  const lift = player.press('other');
  offer();
  await player.wait(0.2);
  lift();
  expect(visible()).toEqual([...hall, 'UIPopupSetting']);
  expect(log.at(-1)).toBe('offered');
  // its buttons don't take the taps of somebody who is still washing, but those of somebody who goes on and on
  const { content } = ui().getUIByName(PanelDef.P_Setting)!;
  content.addChild(button('claim', { w: 100, h: 100, click: () => log.push('claimed') }));
  const came = player.host.now();
  for (let taps = 0; taps < 60 && log.at(-1) === 'offered'; taps++) await player.tap({ x: 375, y: 667 });
  expect(app.since(came)).toBeCloseTo(2, 0);
});

test('a loading popup stays away if another one was asked for since, or if it was closed', async () => {
  const late = PanelDef.P_Setting;
  delayPanel(late, 0.5);
  for (const [then, shown] of [
    [() => void ui().showUI(PanelDef.P_SignIn), ['UIPopupSignIn']],
    [() => void ui().offerUI(PanelDef.P_SignIn), ['UIPopupSetting']],
    // an impatient player taps the same button again
    [() => void ui().showUI(late), ['UIPopupSetting']],
    [() => ui().closeUI(late), []],
    // a line of the story comes by itself
    [() => void ui().showUI(PanelDef.P_PlotInteract), ['p_PlotInteract', 'UIPopupSetting']],
  ] as const) {
    const answer = vi.fn();
    void ui().showUI(late).then(answer);
    await player.wait(0.1);
    then();
    await player.wait(3);
    expect(visible()).toEqual(shown);
    expect(answer).toHaveBeenCalledWith(shown.some((name) => name === 'UIPopupSetting'));
    ui().closeAllUI();
  }
  // popups of the same frame both open
  await open(late, PanelDef.P_SignIn);
  await player.wait(3);
  expect(visible()).toEqual(['UIPopupSignIn', 'UIPopupSetting']);
});

test('an announced popup outlives the popup below it and comes over later ones, but not in another scene', async () => {
  const late = PanelDef.P_Bag;
  const close = () => ui().closeUI(PanelDef.P_Setting);
  const openOther = () => void ui().showUI(PanelDef.P_SignIn);
  const leave = () => void ui().showUI(PanelDef.V_GameCity);
  const visitLady = () => void ui().showUI(PanelDef.P_LadyInteract);
  const ask = { answer: () => ui().showUI(late), news: () => ui().announce(late, () => {}) };
  delayPanel(late, 0.5);
  for (const [kind, then, comes] of [
    ['answer', close, false],
    ['news', close, true],
    ['news', openOther, true],
    ['news', leave, false],
    ['news', visitLady, false],
  ] as const) {
    await open(PanelDef.V_GameLobby);
    await open(PanelDef.P_Setting);
    void ask[kind]();
    await player.wait(0.1);
    then();
    await player.wait(3);
    expect(visible().includes('UIPopupBag'), `${kind}, ${then.name}`).toBe(comes);
    ui().closeAllUI();
  }
});

test('news that come again while their popup loads are shown once, the latest ones', async () => {
  delayPanel(PanelDef.P_Bag, 0.5);
  const shown = vi.fn();
  for (const news of ['first', 'second', 'third']) {
    void ui().announce(PanelDef.P_Bag, () => shown(news));
    await player.wait(0.1);
  }
  await player.wait(3);
  expect(shown.mock.calls).toEqual([['third']]);
});

test('the next scene is preloaded: it opens at once, even without a network', async () => {
  await open(PanelDef.V_plotGame_chezheng);
  await player.wait(3);
  player.cutNetwork(60);
  const covering = vi.spyOn(NodeManager.Instance, 'openUILoading');
  void ui().showUI(PanelDef.V_plotGame_chezhengNext, true);
  await player.wait(0.2);
  expect(visible().at(-1)).toBe('plotGame_chezhengNext');
  expect(covering).not.toHaveBeenCalled();
});

test('a scene waits for late pictures behind the loading screen, a popup only for a moment', async () => {
  vi.spyOn(assets, 'preload').mockImplementation(() => new Promise((loaded) => player.host.setTimer(loaded, 5)));
  const opened = async (path: string) => {
    const before = player.host.now();
    await open(path);
    await player.until(() => log.includes(path));
    return Math.round((player.host.now() - before) / 1000);
  };
  expect([await opened(PanelDef.P_Setting), await opened(PanelDef.V_GameCity)]).toEqual([2, 5]);
});

test('a double tap on a back button goes back one step', async () => {
  const steps: string[] = [];
  for (const view of [PanelDef.V_GameLobby, PanelDef.V_GameCity]) {
    await open(view);
    const click = () => {
      steps.push(view);
      if (view === PanelDef.V_GameCity) ui().closeUI(view);
    };
    ui()
      .getUIByName(view)!
      .node.addChild(button('back', { w: 100, h: 100, click }));
  }
  for (const pause of [0.1, 0.4, 0]) {
    await player.tap({ x: 375, y: 667 });
    await player.wait(pause);
  }
  expect(steps).toEqual([PanelDef.V_GameCity, PanelDef.V_GameLobby]);
});

test('the bar with the back button only shows over its views', async () => {
  await open(PanelDef.V_GameLobby);
  await open(PanelDef.S_Guaguale);
  expect(visible()).toEqual(['UIGuaGuaLe', 'UIHudBack']);
  expect(log).toContain('back from UIGuaGuaLe');
  await open(PanelDef.V_GameLobby);
  expect(visible()).toEqual(['GameLobby', 'UIHudHead']);
});

test('showUI brings an open panel to the front instead of building it again', async () => {
  const order = [PanelDef.P_Setting, PanelDef.P_Bag, PanelDef.P_Setting];
  const front = [];
  for (const path of order) {
    await open(path);
    front.push(ui().layerNodeList[LayerType.Popup].drawOrder.at(-1));
  }
  const [setting, bag] = order.map((path) => ui().getUIByName(path)!.node);
  expect(front).toEqual([setting, bag, setting]);
  expect(log).toEqual(order);
});

test('a panel that cannot open does not hold up the next one', async () => {
  const prefabMissing = PanelDef.P_Lottery;
  const bundleMissing = PanelDef.P_Trade;
  await open(prefabMissing, bundleMissing, PanelDef.P_Bag, 'nobody/prefab/Knows', PanelDef.P_Setting);
  expect(log.sort()).toEqual([PanelDef.P_Bag, PanelDef.P_Setting]);
  expect(ui().readyUI).toBe('');
});

test('without a network a notice is shown, and a panel opens once the network is back', async () => {
  app.screen.addChild(networkNotice());
  await open(PanelDef.V_GameLobby);
  player.cutNetwork(60);
  const shown = vi.spyOn(UIPopupSetting.prototype, 'onShow');
  await open(PanelDef.P_Setting);
  await open(PanelDef.P_Setting);
  await player.wait(3);
  expect(visible()).toEqual(['GameLobby', 'UIHudHead']);
  expect(player.sees('tryAgain')).toBe(true);
  player.host.offline = false;
  await player.tap('tryAgain');
  await player.wait(0.2);
  expect(log).toEqual([PanelDef.V_GameLobby, PanelDef.P_Setting, PanelDef.P_Setting]);
  expect(shown).toHaveBeenCalledTimes(1);
  expect(player.sees('tryAgain')).toBe(false);
  shown.mockRestore();
});

test.each<[string, () => void]>([
  [
    'fails',
    () => {
      throw new Error('broken callback');
    },
  ],
  ['hides the panel', () => ui().hideUI(PanelDef.P_Setting)],
])('without a network two requests for a panel both get it, even if the first callback %s', async (_, first) => {
  await open(PanelDef.V_GameLobby);
  player.cutNetwork(60);
  void ui().showUI(PanelDef.P_Setting, first);
  await player.wait(3);
  void ui().showUI(PanelDef.P_Setting, ({ node: { active } }) => log.push(`open: ${active}`));
  player.host.offline = false;
  network.retryNow();
  await player.wait(1);
  expect(log.at(-1)).toBe('open: true');
  expect(visible().at(-1)).toBe('UIPopupSetting');
});

test('closeAllUI also drops the panels that are still loading', async () => {
  await open(PanelDef.V_GameLobby, PanelDef.V_GameCity);
  await assets.load('p_setting');
  void ui().showUI(PanelDef.P_Setting);
  void ui().showUI(PanelDef.V_GameCity, () => log.push('late'));
  await Promise.resolve();
  await Promise.resolve();
  expect(ui().readyUI).toBe(PanelDef.P_Setting);
  expect(ui().readyUIList).toHaveLength(1);
  ui().closeAllUI();
  await player.wait(0.3);
  expect(visible()).toEqual([]);
  expect(log.includes('late')).toBe(false);
  await open(PanelDef.P_Setting);
  expect(visible()).toEqual(['UIPopupSetting']);
});

test('a popup scales up while its mask darkens', async () => {
  await open(PanelDef.P_Setting);
  const { content, node: popup } = ui().getUIByName(PanelDef.P_Setting)!;
  expect(content.scale).toBeGreaterThan(0);
  expect(content.scale).toBeLessThan(1);
  await player.wait(0.15);
  expect(content.scale).toBe(1);
  expect(popup.child('mask').opacity).toBe(177);
});

test.each(['hide', 'close'] as const)(
  'after %s a popup takes no touches, and its picture fades out, also in a paused game',
  async (way) => {
    await open(PanelDef.P_Setting);
    await player.wait(0.6);
    const popup = ui().getUIByName(PanelDef.P_Setting)!;
    const layer = ui().layerNodeList[LayerType.Popup];
    app.pause(layer);
    const left = way === 'hide' ? [popup.node] : [];
    popup[way]();
    expect(popup.node.isValid && popup.node.active).toBe(false);
    expect(layer.children).toHaveLength(2 + left.length);
    expect(input.nodeAt({ x: 375, y: 667 })).toBeNull(); // the next tap is for what lies below
    await player.wait(0.2);
    expect(layer.children).toEqual(left);
  },
);

test('on Android the banner under a popup goes with it, even if another panel closes it', async () => {
  PlatformConfig.PlatformType = ePlatformType.Android;
  const shown = vi.spyOn(PlatformMgr.Instance(), 'bannerShow');
  const hidden = vi.spyOn(PlatformMgr.Instance(), 'bannerHide');
  await open(PanelDef.P_Setting);
  expect(shown).toHaveBeenCalled();
  hidden.mockClear();
  ui().closeUI(PanelDef.P_Setting);
  expect(hidden).toHaveBeenCalled();
});

test('a closed popup fades out in front of the one below it', async () => {
  await open(PanelDef.P_Setting);
  await open(PanelDef.P_SignIn);
  await player.wait(0.6);
  const { node: below } = ui().getUIByName(PanelDef.P_Setting)!;
  ui().closeUI(PanelDef.P_SignIn);
  expect(below.parent!.drawOrder.indexOf(below)).toBe(0);
});
