import { assets, Component, type Node, Skeleton } from '#engine';
import { HaremDataMgr } from '#game/data/HaremDataMgr';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { ConfigMgr } from '#game/tables/ConfigMgr';

/** A lady's place in the hall: empty until she is hired. */
export class GirlState extends Component {
  girlId = 1;
  /** Where her words begin: "bindingLeft", or "bindingRight" if they open to the left. */
  mouth!: Node;

  get hired(): boolean {
    return HaremDataMgr.Instance.getSecretaryListStateById(this.girlId) > 0;
  }
  override onLoad(): void {
    EventCenter.regisEvent(EventController.GAME_LADY_UNLOCK_UPDATE, this.showState, this);
    this.showState();
  }
  override onDestroy(): void {
    EventCenter.removeEvent(EventController.GAME_LADY_UNLOCK_UPDATE, this.showState, this);
  }
  showState(): void {
    this.node.opacity = this.hired ? 255 : 0;
    const figure = this.node.get(Skeleton);
    figure.enabled = this.hired;
    if (this.hired && !figure.figure) void this.#dress(figure);
  }
  /** Loads her figure only when she is hired, and shows it when it is complete. */
  async #dress(figure: Skeleton): Promise<void> {
    const path = `r_gameHead/spine/${ConfigMgr.Instance.getLadyInfoById(this.girlId)!.spine}`;
    await assets.preload(path);
    if (this.isValid) figure.figure = path;
  }
}
