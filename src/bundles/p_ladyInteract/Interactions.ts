import { Label } from '#engine';
import { askForVideo } from '#game/actions/videos';
import { oneOf } from '#game/common/chance';
import { HaremDataMgr, MOST_TOKENS } from '#game/data/HaremDataMgr';
import { eTaskLoopType, TaskLoopManager } from '#game/data/TaskLoopManager';
import { popUp } from '#game/motion/popUp';
import { UIHelp } from '#game/panels/UIHelp';
import { GameEvent } from '#game/platform/GameEvent';
import { eDownPanel } from './eDownPanel.ts';
import { IntimacyConfig, intimacyOf } from './intimacy.ts';
import type { UILadyInteract } from './UILadyInteract.ts';

interface Interaction {
  gain: 'weChat' | 'mo' | 'kiss';
  lines: 'taici5' | 'taici6' | 'taici7';
  animation: string;
  isUnlocked: () => boolean;
  /** For all ladies. */
  unlock: () => void;
}
const INTERACTIONS: Record<string, Interaction> = {
  weChatBtn: { gain: 'weChat', lines: 'taici5', animation: 'idle1', isUnlocked: () => true, unlock: () => {} },
  strokeBtn: {
    gain: 'mo',
    lines: 'taici6',
    animation: 'idle2',
    isUnlocked: () => HaremDataMgr.Instance.getMoVideo(),
    unlock: () => HaremDataMgr.Instance.setMoVideo(true),
  },
  kissBtn: {
    gain: 'kiss',
    lines: 'taici7',
    animation: 'idle3',
    isUnlocked: () => HaremDataMgr.Instance.getKissVideo(),
    unlock: () => HaremDataMgr.Instance.setKissVideo(true),
  },
};

/** Tokens that each video brings. */
export const REFILL = 1;
const tokens = () => HaremDataMgr.Instance.getAssistantInterState();

/** Chatting, patting, kissing: each takes a token of the one pool that all ladies share. */
export class Interactions {
  #room: UILadyInteract;

  constructor(room: UILadyInteract) {
    this.#room = room;
  }

  draw(): void {
    const left = tokens();
    for (const [name, interaction] of Object.entries(INTERACTIONS)) {
      const button = this.#room.downList[eDownPanel.btn].child(name);
      const isUnlocked = interaction.isUnlocked();
      const video = button.find('video');
      if (video) video.active = !isUnlocked;
      button.child('redDot').active = left > 0 && isUnlocked;
      button.child('redDot/count').get(Label).text = String(left);
    }
  }

  do(name: string): void {
    const interaction = INTERACTIONS[name];
    if (!interaction.isUnlocked()) this.#askToUnlock(name, interaction);
    else if (tokens() <= 0) popUp(this.#room.tokenTip);
    else {
      const room = this.#room;
      const { lady } = room;
      GameEvent.sendEvent(`do_${name}`);
      const gain = room.addIntimacy(0, IntimacyConfig[intimacyOf(lady.group).level][interaction.gain], 1);
      HaremDataMgr.Instance.setAssistantInterState(-1);
      room.drawIntimacy();
      this.draw();
      const pool = lady[interaction.lines].split('|');
      room.showTilk(oneOf(pool), interaction.animation);
      if (interaction.gain === 'kiss') {
        room.affection.kiss(() => room.figure.cheek, 0.42);
        room.affection.burst(14);
      }
      if (interaction.gain === 'mo') room.affection.pat(room.figure.top);
      void room.affection.showGain(gain);
      TaskLoopManager.Instance.syncLTaskState(eTaskLoopType.Type3);
    }
  }
  #askToUnlock(name: string, interaction: Interaction): void {
    this.#ask(`video_${name}`, () => {
      interaction.unlock();
      UIHelp.showTip(tokens() < MOST_TOKENS ? `解锁成功，互动次数+${REFILL}` : '解锁成功');
      TaskLoopManager.Instance.syncLTaskState(eTaskLoopType.Type3);
    });
  }
  refill(): void {
    this.#ask('hudongVideoBtn', () => {
      if (this.#room.isValid) this.#room.tokenTip.active = false;
    });
  }
  #ask(key: string, done: () => void): void {
    askForVideo(key, () => {
      done();
      HaremDataMgr.Instance.setAssistantInterState(REFILL);
      if (this.#room.isValid) this.draw();
    });
  }
}
