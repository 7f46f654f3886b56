import { Component, instantiate, Label, type Node, RichText } from '#engine';
import { BackpackDataMgr } from '#game/data/BackpackDataMgr';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { ConfigMgr } from '#game/tables/ConfigMgr';

const WOOD = 16;
const WOOD_NEEDED = 10;

/** Lists the items that the story needs from the sea, held and needed. */
export class PlotItemList extends Component {
  bg!: Node;
  baseItem!: Node;
  layout!: Node;

  itemList: Node[] = [];

  override onLoad(): void {
    EventCenter.regisEvent(EventController.GAME_UI_TASK_EVENT_UPDATE, this.resetInfo, this);
    EventCenter.regisEvent(EventController.GAME_ADD_ITEM_UPDATE, this.resetInfo, this);
  }
  override onEnable(): void {
    this.resetInfo();
  }
  override onDestroy(): void {
    EventCenter.removeEventWithStarget(this);
  }
  /** The story asks for nothing at the moment. */
  resetInfo(): void {}

  // ------------------------------------------------------------ no screen uses these at present

  /** Held and needed by item. */
  itemCount = new Map<number, number>();
  itemMax = new Map<number, number>();
  needItemList: number[] = [];
  mutouCount = 0;

  addItem(id: number, count: number): void {
    if (id !== WOOD) return;
    this.mutouCount = count;
    this.showItem();
  }
  showItem(): void {
    this.needItemList.forEach((id, i) => {
      const line = (this.itemList[i] ??= this.layout.addChild(instantiate(this.baseItem)));
      line.active = true;
      this.itemMax.set(id, id === WOOD ? WOOD_NEEDED : 1);
      const inBag = Math.min(1, BackpackDataMgr.Instance.getBackpackPropCountById(id));
      this.itemCount.set(id, id === WOOD ? this.mutouCount : inBag);
      this.showItemCount(line, id);
    });
    for (const line of this.itemList.slice(this.needItemList.length)) line.active = false;
    this.bg.active = this.needItemList.length > 0;
    this.nextFrame(() => (this.bg.height = this.layout.height + 30));
  }
  showItemCount(line: Node, id: number): void {
    const held = this.itemCount.get(id)!;
    const needed = this.itemMax.get(id)!;
    line.child('nameLabel').get(Label).text = ConfigMgr.Instance.GetItemDataByID(id)?.name ?? '';
    line
      .child('numLabel')
      .get(
        RichText,
      )!.text = `<color=${held >= needed ? '#00ff00' : '#ff0000'}>${held}</color>/<color=#00ff00>${needed}</color>`;
  }
}
