import { Component, type Label, type Sprite } from '#engine';
import { RANK_TONES, type Tone } from '#game/kit/style';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import { type eGameRewardType, isStall } from './rewardTypes.ts';

export interface GameReward {
  /** An item, or for the stall the place in its list of goods. */
  id: number;
  count: number;
}

const STALL_ATLAS = 's_cxz_GouWu/image/game1';
/** Goods of the market stall: picture, price, stock, name. */
export const GouWuItemNames: [frame: string, price: string, quantity: string, name: string][] = [
  ['ciqi', '4500', '20', '瓷器'],
  ['hbaoshi', '4500', '20', '红宝石'],
  ['jiutan', '900', '40', '酒坛'],
  ['longxia', '900', '40', '龙虾'],
  ['pangxie', '900', '40', '螃蟹'],
  ['shanzi', '900', '40', '扇子'],
  ['shoulian', '1800', '40', '手链'],
  ['shuzi', '900', '40', '梳子'],
  ['touchai', '1800', '40', '头钗'],
  ['wazi', '900', '40', '袜子'],
  ['xiangrang', '1800', '40', '香囊'],
  ['xiuhuaxie', '900', '40', '绣花鞋'],
  ['yanzhi', '900', '40', '胭脂'],
  ['yubanzhi', '1800', '40', '玉扳指'],
];

function look(id: number, type: eGameRewardType): { picture: string; name: string; tone: Tone } | null {
  if (isStall(type)) {
    const goods = GouWuItemNames[id];
    return goods ? { picture: `${STALL_ATLAS}/${goods[0]}`, name: goods[3], tone: 'blue' } : null;
  }
  const item = ConfigMgr.Instance.GetItemDataByID(id);
  if (!item) return null;
  // in the colour that it has in the bag
  return { picture: `communal2/texture/items/${item.icon}`, name: item.name, tone: RANK_TONES[item.rank] };
}

/** One thing that was won. */
export class GameRewardItems extends Component {
  frame!: Sprite;
  propIcon!: Sprite;
  propName!: Label;
  propCount!: Label;

  setData({ id, count }: GameReward, type: eGameRewardType): void {
    this.propCount.text = String(count);
    const known = look(id, type);
    if (!known) return console.error(`没有道具${id}`);
    this.frame.picture = `communal2/texture/tile/${known.tone}`;
    this.propIcon.picture = known.picture;
    this.propName.text = known.name;
  }
}
