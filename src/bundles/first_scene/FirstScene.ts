import { assets, BlockInput, Component, figure, type Prefab, Skeleton, sound } from '#engine';
import { syncLoadBundle } from '#game/common/syncLoadBundle';
import { GameStorage } from '#game/data/GameStorage';
import { GameWindow } from '#game/run/GameWindow';
import { Global } from '#game/run/Global';

const OPENING = 'first_scene/spine/start';
const BUNDLES = ['Script', 'res', 'communal1', 'communal2'];

/** A little opening over the loading screen, while the bundles that every screen needs are fetched. */
export class FirstScene extends Component {
  override onLoad(): void {
    const skeleton = this.node.get(Skeleton);
    skeleton.setSlot('zimu', 0);
    // the opening plays from its beginning, even if its pictures come late
    void assets.preload(OPENING).then(() => skeleton.isValid && skeleton.play('start', false));
    if (GameStorage.Instance.getSoundSwitchState()) sound.effect('first_scene/audio/start', { volume: 1 });
    void this.initRender();
  }
  async initRender(): Promise<void> {
    GameWindow.LoadingDesc = '正在加载分包资源';
    for (const name of BUNDLES) if (!(await syncLoadBundle(name))) return;
    const canvas = this.node.parent;
    if (!canvas) return;
    void canvas.add(new Global()).globalGameInit();
    this.nextFrame(() => this.node.destroy());
  }
}

export const firstScene: Prefab = () => figure('FirstScene', OPENING, { use: [new BlockInput(), new FirstScene()] });
