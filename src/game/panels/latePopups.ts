import { app } from '#engine';
import { PanelDef } from '../PanelDef.ts';
import { LayerType } from '../TypeManager.ts';
import { isScene, layerOf, SCENES } from './layers.ts';
import type { UIManager } from './UIManager.ts';

// Over a slow network a popup may be ready only after the player has turned to something else: then it stays away.

/** Layers in front of the ordinary views. */
const IN_FRONT = [...SCENES.slice(1), LayerType.Popup, LayerType.Transition];

const viewOf = (ui: UIManager) => ui.getFaceUIByType(LayerType.View);
/** Paths of what is open in front of the view. */
const inFront = (ui: UIManager) => ui.visible(IN_FRONT).map(({ PanelName }) => PanelName);
/** What is going to stand there, or to replace the view, after the panel that is being opened. */
const coming = ({ requests: { all, opening } }: UIManager) =>
  [...all].filter((one) => one !== opening && [LayerType.View, ...IN_FRONT].includes(layerOf(one.uiClass)));

/** Nothing stands in front of the view, and nothing but the panel that is being opened is about to. */
export const isFree = (ui: UIManager): boolean => !coming(ui).length && !inFront(ui).length;

/** Whether a popup that comes by itself is still welcome. */
export function whileFree(ui: UIManager): () => boolean {
  const view = viewOf(ui);
  return () => viewOf(ui) === view && isFree(ui);
}

/** Whether the player has opened nothing else since. */
export function whileUndisturbed(ui: UIManager): () => boolean {
  const asked = app.time;
  const view = viewOf(ui);
  const known = inFront(ui);
  // the dialogue box may stay open while it explains a button, but not while it tells a line of the story
  const isTelling = () => !!ui.getUIByName(PanelDef.P_PlotInteract)?.currMsg;
  const isOther = (path: string) => (path === PanelDef.P_PlotInteract ? isTelling() : !known.includes(path));
  return () =>
    viewOf(ui) === view &&
    !coming(ui).some(({ uiClass, time }) => isOther(uiClass) && (time > asked || isScene(uiClass))) &&
    !inFront(ui).some(isOther);
}

/** Whether the player still waits for the popup that answers a button: what the button lies on is there, too. */
export function whileAwaited(ui: UIManager): () => boolean {
  const isUndisturbed = whileUndisturbed(ui);
  // the dialogue box may have explained the button
  const asker = inFront(ui).findLast((path) => path !== PanelDef.P_PlotInteract);
  return () => isUndisturbed() && (!asker || ui.showingUIByName(asker));
}
