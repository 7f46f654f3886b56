import type { Node } from '#engine';
import { DataCtrl } from '../actions/DataCtrl.ts';
import { fromPool, Pool } from '../common/Pool.ts';
import { EventCenter } from '../events/EventCenter.ts';
import { EventController } from '../events/EventController.ts';
import type { eRole } from '../plot/eRole.ts';
import { ForcedGuide, type GuideRequest } from './ForcedGuide.ts';

const OVERLAY = 'communal2/prefab/ForcedGuide';

interface Line {
  text: string;
  speaker: eRole;
  boxY: number;
  done?: () => void;
}

/** Leads a new player to one control of a popup after another, with a frame and a line of dialogue. */
export class PopupGuide {
  #overlay: Node | null = null;
  #round = 0;

  async show(content: Node, request: GuideRequest, { text, speaker, boxY, done }: Line): Promise<void> {
    const round = ++this.#round;
    // the mask stays from one control to the next
    const overlay = this.#overlay ?? (await fromPool(OVERLAY, content));
    if (!overlay) return;
    if (round !== this.#round) return Pool.put(OVERLAY, overlay);
    this.#overlay = overlay;
    content.addChild(overlay);
    overlay.setPosition(0, 0);
    overlay.get(ForcedGuide).showGameGuide(request);
    DataCtrl.syncTalk(text, speaker, done, false, boxY);
  }
  /** Hides the line, but not the frame. */
  hideLine(): void {
    if (this.#overlay) EventCenter.postEvent(EventController.GAME_PLOT_CONTINUE_INFORM);
  }
  /** Hides frame and line. */
  hide(): void {
    this.#round++;
    if (!this.#overlay) return;
    Pool.put(OVERLAY, this.#overlay);
    this.#overlay = null;
    EventCenter.postEvent(EventController.GAME_PLOT_CONTINUE_INFORM);
  }
}
