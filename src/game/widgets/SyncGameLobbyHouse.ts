import { app, assets, Component, Sprite } from '#engine';
import { BuildDataMgr } from '../data/BuildDataMgr.ts';
import { EventCenter } from '../events/EventCenter.ts';
import { EventController } from '../events/EventController.ts';
import type { eRemakeType } from '../TypeManager.ts';

export enum eHouseType {
  Bg = 0,
  Logo = 1,
  Tv = 2,
}
interface Look {
  bg: string;
  logo?: { picture: string; x: number; y: number };
  /** Hangs from the ceiling, also on a tall screen, unless the length of its cords is given. */
  tv: { x: number; y: number; cords?: number };
}
/** By shop level. */
const LOOKS: Look[] = [
  { bg: '1bg', logo: { picture: '1house', x: 80, y: 330 }, tv: { x: -233, y: 330 } },
  { bg: '2bg', logo: { picture: '2house', x: 5.5, y: 333 }, tv: { x: -233, y: 316 } },
  { bg: '3bg', logo: { picture: '3house', x: -5, y: 395 }, tv: { x: -233, y: 253 } },
  { bg: '4bg', logo: { picture: '4house', x: 6.6, y: 312 }, tv: { x: -233, y: 253 } },
  // hangs from the frame of the gate
  { bg: '5bg', tv: { x: -75, y: 313, cords: 121 } },
  // stands on a glass case
  { bg: '6bg', tv: { x: -208, y: 262, cords: 0 } },
];
const USUAL_HEIGHT = 1334;
const CEILING_CORDS = 900;
const picture = (name: string) => `r_gameHead/house/${name}`;
const look = () => LOOKS[BuildDataMgr.Instance.getRemakeUsingType()] ?? LOOKS[0];
/** Backdrop of the car wash at the shop level in use. */
export const currentBackdrop = () => picture(look().bg);
/** Fetches a shop level's pictures before it is built. On a slow network the dust would clear before they come. */
export function fetchHouse(level: eRemakeType): void {
  const { bg, logo } = LOOKS[level];
  void assets.preload(picture(bg), ...(logo ? [picture(logo.picture)] : []));
}

/** A part of the car wash whose look depends on the shop level in use. */
export class SyncGameLobbyHouse extends Component {
  houseType = eHouseType.Bg;

  override onLoad(): void {
    EventCenter.regisEvent(EventController.GAME_HOME_DEC_PRO_HOUSE_UPDATE, this.updateHouseState, this);
    app.events.on('resize', this.updateHouseState, this);
    void this.updateHouseState();
  }
  override onDestroy(): void {
    app.events.offTarget(this);
    EventCenter.removeEvent(EventController.GAME_HOME_DEC_PRO_HOUSE_UPDATE, this.updateHouseState, this);
  }

  async updateHouseState(): Promise<void> {
    const { bg, logo, tv } = look();
    const lift = Math.max(0, (app.visibleHeight - USUAL_HEIGHT) / 2);
    if (this.houseType === eHouseType.Bg) await this.#show(bg);
    else if (this.houseType === eHouseType.Tv) {
      const { x, y, cords = CEILING_CORDS } = tv;
      this.node.setPosition(x, y + (tv.cords === undefined ? lift : 0));
      for (const cord of this.node.children) cord.set({ active: cords > 0, height: cords });
    } else {
      this.node.active = !!logo;
      if (logo && (await this.#show(logo.picture))) this.node.setPosition(logo.x, logo.y + lift);
    }
  }
  /** The old picture stays until the new one is there. False if the player has chosen another house meanwhile. */
  async #show(name: string): Promise<boolean> {
    const chosen = look();
    await assets.preload(picture(name));
    if (!this.isValid || look() !== chosen) return false;
    if (assets.picture(picture(name))) this.node.get(Sprite).picture = picture(name);
    return true;
  }
}
