import { app } from '#engine';
import { GameStorage } from '../data/GameStorage.ts';
import { IncomeSecondManager } from '../data/IncomeSecondManager.ts';
import { perSecondFactor } from '../data/incomeFactors.ts';
import { PlayerDataMgr } from '../data/PlayerDataMgr.ts';
import { PlotDataMgr } from '../data/PlotDataMgr.ts';
import { PanelDef } from '../PanelDef.ts';
import { UIManager } from '../panels/UIManager.ts';
import { Global } from './Global.ts';

/** Where the game stands, for tests and the headless player. */
export function state() {
  if (!Global.isReady) return { panels: [], game: Math.floor(app.time) };
  const { layerNodeList, uiClassList } = UIManager.Instance;
  const panels = layerNodeList.flatMap((layer, i) =>
    layer.drawOrder
      .filter((node) => node.active)
      .flatMap((node) => [...uiClassList[i]].filter(([, panel]) => panel.node === node))
      .map(([path]) => PanelDef.getKeyByValue(path) ?? path),
  );
  return {
    panels,
    cash: PlayerDataMgr.Instance.getGemCount(),
    level: PlayerDataMgr.Instance.getPlayerLv(),
    perSecond: IncomeSecondManager.Instance.AllSecondCount * perSecondFactor(),
    storyEvent: PlotDataMgr.Instance.CurrEvent,
    gameStep: GameStorage.Instance.getGameStep(),
    game: Math.floor(app.time),
  };
}

/** The first view stands and the loading screen is gone. */
export const hasBegun = () => state().panels.length > 0 && !Global.Instance?.TransViewNode.active;
