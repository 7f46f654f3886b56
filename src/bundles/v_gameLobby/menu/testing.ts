import { PanelDef } from '#game/PanelDef';
import { openPanel, type Saved } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import type { PlayerOptions } from '#play/Player';
import type { GameLobby } from '../GameLobby.ts';

/** Opens the lobby for a player who has been there before. */
export function openLobby(records: Saved = {}, options: PlayerOptions = {}) {
  return openPanel('V_GameLobby', records, { ad: 'watched', ...options });
}
export const lobby = (): GameLobby => UIManager.Instance.getUIByName(PanelDef.V_GameLobby)!;
export const isOpen = (panel: string) => UIManager.Instance.showingUIByName(panel);
