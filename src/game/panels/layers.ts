import { PanelDef } from '../PanelDef.ts';
import { LayerType } from '../TypeManager.ts';

/** Panels whose keys don't tell their layer. */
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
  [PanelDef.V_plotGame_DefeatWFG]: LayerType.View,
  [PanelDef.V_plotGame_OtherStory]: LayerType.View,
};
/** Layers of what fills the screen, from the lowest on. */
export const SCENES = [LayerType.View, LayerType.FreeView, LayerType.PlotView, LayerType.OnHook];

export function layerOf(path: string): LayerType {
  const key = PanelDef.getKeyByValue(path) ?? '';
  if (key.startsWith('P_')) return LayerType.Popup;
  return LAYERS[path] ?? (key.startsWith('V_plotGame_') ? LayerType.PlotView : LayerType.View);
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
