import { type Node, tween } from '#engine';
import { askForVideo } from '#game/actions/videos';
import { randomInt } from '#game/common/chance';
import { ButtonFace } from '#game/kit/ButtonFace';
import { sparkle } from '#game/kit/sparkle';
import { BaseUIPopup } from '#game/panels/BaseUIPopup';
import { UIHelp } from '#game/panels/UIHelp';
import { clickSound } from '#game/sound/clickSound';
import { TOOLS, type ToolName } from './tools.ts';

/** Prizes on the wheel, clockwise from the top. */
export const PRIZES: { tool: ToolName; count: number }[] = [
  { tool: 'tool_sdc', count: 1 },
  { tool: 'tool_zd', count: 1 },
  { tool: 'tool_xpc', count: 1 },
  { tool: 'tool_zd', count: 2 },
  { tool: 'tool_sdc', count: 1 },
  { tool: 'tool_xpc', count: 2 },
  { tool: 'tool_zd', count: 1 },
  { tool: 'tool_sdc', count: 3 },
];
const SECTOR = 360 / PRIZES.length;

/** A wheel of tools; each turn costs a video. */
export class APFPopupGameLottery extends BaseUIPopup {
  wheel!: Node;
  #turning = false;

  @clickSound()
  override click(_event: unknown, name: 'lottery' | 'close'): void {
    if (name === 'close') return this.close();
    if (!this.#turning) askForVideo('video_minigameAPFLottery', () => this.#turn());
  }
  /** The prize is saved before the wheel turns. */
  #turn(): void {
    const place = randomInt(0, PRIZES.length - 1);
    const { tool, count } = PRIZES[place];
    TOOLS[tool].add(count);
    if (!this.isValid) return;
    const { wheel } = this;
    const button = this.node.childDeep('lottery').get(ButtonFace);
    this.#turning = true;
    button.isEnabled = false;
    void this.playSound('转盘');
    tween(wheel)
      .to(2.6, { angle: wheel.angle - (wheel.angle % 360) - 1440 + place * SECTOR }, 'quintOut')
      .call(() => {
        this.#turning = false;
        button.isEnabled = true;
        sparkle(wheel);
        UIHelp.showTip(`获得${TOOLS[tool].caption}×${count}`);
        void this.playSound('中奖');
      })
      .start();
  }
}
