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
/** Layers of full-screen scenes, from the lowest on. */
export const SCENES = [LayerType.View, LayerType.FreeView, LayerType.PlotView, LayerType.OnHook];

export function layerOf(path: string): LayerType {
  if (PanelDef.getKeyByValue(path)?.startsWith('P_')) return LayerType.Popup;
  return LAYERS[path] ?? LayerType.View;
}
/** Checks the bundle: the fight and some scenes of the story lie on the layer of the popups. */
export const isScene = (path: string): boolean => /^(v|s|p_plotGame)_/.test(path);
