import { PanelDef } from '../PanelDef.ts';
import { LayerType } from '../TypeManager.ts';

const LAYERS: Record<string, LayerType> = {
  [PanelDef.TP_Tip]: LayerType.Tip_Popup,
  [PanelDef.T_TaskTip]: LayerType.Tip_Popup,
  [PanelDef.H_HudHead]: LayerType.Hud,
  [PanelDef.H_HudBack]: LayerType.Hud,
  [PanelDef.T_TransitionLayer]: LayerType.Transition,
  [PanelDef.L_Loading]: LayerType.Loading,
  [PanelDef.V_GameKanShu]: LayerType.OnHook,
  [PanelDef.V_plotGame_ZhuangXiu]: LayerType.FreeView,
  [PanelDef.V_MainSceneHome]: LayerType.FreeView,
  [PanelDef.V_HanZiEnter]: LayerType.FreeView,
  [PanelDef.V_plotGame_chezheng]: LayerType.PlotView,
  [PanelDef.V_plotGame_DestroyHome]: LayerType.PlotView,
  [PanelDef.V_plotGame_chezhengNext]: LayerType.PlotView,
  [PanelDef.V_plotGame_YueDing]: LayerType.PlotView,
  [PanelDef.V_plotGame_ZhuangXiu2]: LayerType.PlotView,
  [PanelDef.V_plotGame_Wedding]: LayerType.PlotView,
};
/** Layers of what fills the screen, from the lowest on. */
export const SCENES = [LayerType.View, LayerType.FreeView, LayerType.PlotView, LayerType.OnHook];

export function layerOf(path: string): LayerType {
  if (PanelDef.getKeyByValue(path)?.startsWith('P_')) return LayerType.Popup;
  return LAYERS[path] ?? LayerType.View;
}
/** These scenes stand on the layer of the popups. */
const HIGH: string[] = [
  PanelDef.P_Fight,
  PanelDef.P_plotGame_getLady,
  PanelDef.P_plotGame_PoWu,
  PanelDef.P_LadyInteract,
];
export const isScene = (path: string): boolean => SCENES.includes(layerOf(path)) || HIGH.includes(path);

/** Layers of scenes and popups, without bars and tips. */
export const IN_SIGHT = [...SCENES, LayerType.Popup, LayerType.Transition];
