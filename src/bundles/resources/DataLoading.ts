import { app, Component, Label, type Node, type Sprite } from '#engine';
import { syncLoadBundle } from '#game/common/syncLoadBundle';
import { LoadingProgress } from '#game/kit/LoadingProgress';
import { hideLoadingScreen } from '#game/kit/loadingScreen';
import { hostObject } from '#game/platform/hostObject';
import { HOST_IDS, PlatformConfig } from '#game/platform/PlatformConfig';
import { PTConfig } from '#game/platform/PTConfig';
import { GameWindow } from '#game/run/GameWindow';

/** The loading screen: finds out which edition runs, opens the first scene and shows the progress. */
export class DataLoading extends Component {
  static readonly maskWidth = 606;

  progressBar!: Node;
  progressPoint!: Node;
  progressLabel!: Label;
  /** Legal line of the editions that need one. */
  softInfo!: Node;
  logo!: Sprite;
  loadingDes!: Label;
  /** Set when the first view is open. */
  isLoadingFinished = false;
  override clock = 'always' as const;
  #progress = new LoadingProgress();

  override onLoad(): void {
    this.#chooseEdition();
    void this.#openFirstScene();
  }

  #chooseEdition(): void {
    const host = HOST_IDS.map((id) => hostObject(id)).find(Boolean);
    PTConfig.GameAppId = hostObject('appId') ?? PTConfig.desktopAppId;
    const edition = PTConfig.getPTInfoByName();
    this.softInfo.get(Label).text = edition?.softInfo ?? '';
    if (PTConfig.pictureServer) this.logo.url = `${PTConfig.pictureServer}/logo/${PTConfig.GameAppId}.png`;
    if (!edition?.FENXAPPKEY) return;
    host?.fenxapi?.init({
      ...PlatformConfig.fenxconfig(),
      onLoginned: () => host.fenxSendEvent?.('enter_loading', undefined, console.log),
    });
  }
  async #openFirstScene(): Promise<void> {
    const firstScene = (await syncLoadBundle('first_scene'))?.prefab('prefab/FirstScene');
    if (firstScene) app.screen.addChild(firstScene());
  }

  override update(dt: number): void {
    if (this.#progress.value === 1) return;
    const progress = this.#progress.advance(dt, this.isLoadingFinished);
    this.progressBar.width = progress * DataLoading.maskWidth;
    this.progressPoint.x = progress * DataLoading.maskWidth;
    this.progressLabel.text = `${Math.round(progress * 100)} %`;
    this.loadingDes.text = GameWindow.LoadingDesc;
    if (progress === 1) hideLoadingScreen(this.node);
  }
}
