import { Skeleton, tween } from '#engine';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { AudioManager } from '#game/sound/AudioManager';
import { SOUNDS } from '../constants.ts';
import type { Lobby } from '../GameLobby.ts';
import type { SideColumns } from '../menu/SideColumns.ts';

const BUILDING_TIME = 3;

/** The animation in which the hall gets its new look. */
export class RenovationShow {
  constructor(
    readonly lobby: Lobby<'decorateNode' | 'uiList' | 'washHall'>,
    readonly columns: SideColumns,
  ) {}

  async decorateHouse(): Promise<void> {
    const { lobby } = this;
    const show = lobby.decorateNode;
    EventCenter.postEvent(EventController.GAME_HUD_TASKBAR_LOOP_INFORM, false);
    this.columns.dawuwuSyncState(false);
    lobby.uiList.active = false;
    show.active = true;
    show
      .child('show')
      .get(Skeleton)
      .play('go', false)
      .on('attack', () => EventCenter.postEvent(EventController.GAME_HOME_DEC_PRO_HOUSE_UPDATE))
      .on('sing', () => {
        AudioManager.Instance.playSound('牌匾落地', SOUNDS);
        lobby.washHall.emit('cheer', 1.5);
      })
      .on('sing2', () => {
        // a sound in the hero's home has the same name: if that still ran, this one would not start
        AudioManager.Instance.stopSoundByName('转轮');
        AudioManager.Instance.playSound('转轮', SOUNDS, 0.8, true);
      });
    await lobby.wait(BUILDING_TIME);
    AudioManager.Instance.stopSoundByName('转轮');
    await lobby.wait(1);
    EventCenter.postEvent(EventController.GAME_HUD_TASKBAR_LOOP_INFORM, true);
    this.columns.dawuwuSyncState(true);
    lobby.uiList.active = true;
    lobby.uiList.opacity = 0;
    tween(lobby.uiList).to(0.3, { opacity: 255 }).start();
  }
}
