import { type Handler, handler, Label, node, type Prefab, Sprite, sprite } from '#engine';
import { textButton } from '#game/kit/ButtonFace';
import { card, tile } from '#game/kit/panelParts';
import { COLOR, heading, small } from '#game/kit/style';
import { TradeItem } from './TradeItem.ts';

const SIZE = { w: 590, h: 130 };
/** Where the lines begin, and the middle of what stands at the right end. */
const [LEFT, RIGHT] = [-174, 204];
const left = { anchor: [0, 0.5] as [number, number], align: 'left' as const };

/** A caption and, after it, the value that changes. */
function line(name: string, caption: string, y: number) {
  const value = heading(name, '', { ...left, x: LEFT + caption.length * 24, y, size: 26, shrink: 200 });
  return { value: value.get(Label), nodes: [small('caption', caption, { ...left, x: LEFT, y }), value] };
}

export const TradeItemPrefab: Prefab = () => {
  const view = new TradeItem();
  const name = heading('name', '', { ...left, x: LEFT, y: 38 });
  const picture = tile('tile', '', { x: -234, y: 3 });
  const iconSprite = picture.child('icon').get(Sprite);
  iconSprite.node.scale = 0.94;

  const button = (id: string, text: string, tone: 'yellow' | 'blue', y: number, click: Handler) =>
    textButton(`${id}Btn`, text, { x: RIGHT, y, size: 'S', w: 150, tone, click });
  const buyBtn = button('buy', '购买', 'yellow', 0, handler(view, 'click', 'buy'));
  const sellBtn = button('sell', '出售', 'blue', 0, handler(view, 'click', 'sell'));
  const upgradeBtn = button('upgrade', '升级', 'yellow', -20, handler(view, 'upgrade'));

  const paid = line('buyPrice', '买入价：', -2);
  const now = line('nowPrice', '当前价：', -36);
  const rate = heading('rate', '', { ...left, x: LEFT + 142, y: 38, size: 24, color: COLOR.green, shrink: 140 });
  const bonus = heading('bonus', '', { x: RIGHT, y: 36, size: 24, color: COLOR.red, shrink: 160 });
  const level = line('level', '等级：', -2);
  const income = line('income', '秒赚：', -36);
  const price = heading('price', '', { ...left, x: -46, size: 26, shrink: 124 });
  const unlock = heading('unlock', '', { x: RIGHT, y: -20, size: 30, color: COLOR.green });

  const assetPart = node('assetPart', {}, [...paid.nodes, ...now.nodes, rate, bonus, sellBtn]);
  const takeoverPart = node('takeoverPart', {}, [
    ...level.nodes,
    ...income.nodes,
    node('priceView', { x: RIGHT, y: 36 }, [sprite('coin', 'communal2/texture/coin', { x: -64, scale: 0.42 }), price]),
    upgradeBtn,
    unlock,
  ]);
  const made = card('TradeItem', SIZE, [picture, name, assetPart, takeoverPart, buyBtn]);
  made.add(view);
  view.fillWith({
    tile: picture,
    iconSprite,
    nameLabel: name.get(Label),
    buyBtn,
    sellBtn,
    upgradeBtn,
    assetPart,
    takeoverPart,
    frame: made.get(Sprite),
    rateLabel: rate.get(Label),
    bonusLabel: bonus.get(Label),
    buyPriceLabel: paid.value,
    nowPriceLabel: now.value,
    levelLabel: level.value,
    incomeLabel: income.value,
    priceLabel: price.get(Label),
    unlockLabel: unlock.get(Label),
  });
  return made;
};
