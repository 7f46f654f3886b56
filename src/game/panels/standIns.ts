// Screens that are not built yet can be opened too, so that every way through the game leads on.
import { BlockInput, type BundleModule, type BundleParts, type Node, node, type Prefab, sprite } from '#engine';
import { CoverScreen } from '../common/CoverScreen.ts';
import { EventCenter } from '../events/EventCenter.ts';
import { EventController } from '../events/EventController.ts';
import { Global } from '../Global.ts';
import { closeButton, popupFrame } from '../kit/furniture.ts';
import { heading } from '../kit/style.ts';
import { PanelDef } from '../PanelDef.ts';
import { LayerType } from '../TypeManager.ts';
import { BaseUI } from './BaseUI.ts';
import { BaseUIPopup } from './BaseUIPopup.ts';
import { BaseUIView } from './BaseUIView.ts';
import { UIManager } from './UIManager.ts';

type Sources = Record<string, () => Promise<BundleModule>>;

/** Adds a stand-in for each panel whose prefab a bundle doesn't have. */
export function withStandIns(sources: Sources): Sources {
  const all: Sources = { ...sources };
  for (const key of PanelDef.panels) {
    const [name] = (PanelDef as unknown as Record<string, string>)[key].split('/');
    all[name] = async () => {
      const module = await sources[name]?.();
      const parts: BundleParts = module?.default ?? module?.bundle ?? { name };
      return { default: { ...parts, prefabs: { ...standInsOf(name), ...parts.prefabs } } };
    };
  }
  return all;
}

function standInsOf(bundle: string): Record<string, Prefab> {
  const prefabs: Record<string, Prefab> = {};
  for (const key of PanelDef.panels) {
    const path = (PanelDef as unknown as Record<string, string>)[key];
    const name = path.slice(path.lastIndexOf('/') + 1);
    if (path.startsWith(`${bundle}/`)) prefabs[name] = () => standIn(key, name);
  }
  return prefabs;
}

/** What openers call on panels. */
const CALLS = {
  setData() {},
  startGame() {},
  startFighting() {},
  startPrologue() {},
  showKuang() {},
  setOpenTypeIsTrue() {},
  setString(this: BaseUI, _text: string, _speaker: number, done?: () => void) {
    this.close();
    done?.();
  },
};

function standIn(key: string, name: string): Node {
  // panels are found by the name of their class
  const Base = key.startsWith('P_') ? BaseUIPopup : key.startsWith('H_') || key.startsWith('T_') ? BaseUI : BaseUIView;
  const Panel = { [name]: class extends (Base as unknown as new () => BaseUI) {} }[name];
  const panel = Object.assign(new Panel(), CALLS);
  const close = () => {
    panel.close();
    // nobody is left on an empty screen
    if (!key.startsWith('P_')) Global.Instance?.gotoGameLobby();
    // the popup that it came from goes on
    if (UIManager.Instance.getFaceUIByType(LayerType.Popup)) return;
    EventCenter.postEvent(EventController.GAME_BACK_TO_LOBBY_STATE);
  };
  if (Base === BaseUI) return node(name, { use: [panel] });
  const text = heading('text', '敬请期待', { size: 44, y: 10 });
  if (key.startsWith('P_'))
    return node(name, { w: 750, h: 1334, use: [panel] }, [popupFrame('新内容', { h: 460, close }, [text])]);
  return node(name, { w: 750, h: 1334, use: [panel] }, [
    sprite('back', 'resources/texture/loading/scene', { use: [new CoverScreen(), new BlockInput()] }),
    sprite('panel', 'communal2/texture/panel', { w: 560, h: 300 }, [
      text,
      key !== 'V_GameLobby' && closeButton(close, { x: 262, y: 130 }),
    ]),
  ]);
}
