import { onClose } from '#engine';

const FIRST = '正在加载分包';

/** The text below the bar of the loading screen. The start-up writes here what it is doing. */
export class GameWindow {
  static LoadingDesc = FIRST;
}
onClose(() => {
  GameWindow.LoadingDesc = FIRST;
});
