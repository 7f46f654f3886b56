const FIRST = '正在加载分包';

/** What the loading screen says under its bar. Start-up writes here what it is doing. */
export class GameWindow {
  static LoadingDesc = FIRST;
  static reset(): void {
    GameWindow.LoadingDesc = FIRST;
  }
}
