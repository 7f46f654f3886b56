// Lettering of the dialog: what was won and how it can be claimed.
import { type Art, at, both, label, shape } from '#art/paint';
import { STAR } from '#art/signs';
import { TONES } from '#art/ui';
import { pictures, piece } from '#pictures/list';

const title = (text: string) => piece(() => label(text, 58, { edge: '#8e1b20' }));
const caption = (text: string, edge: string) => piece(() => label(text, 46, { edge }));

const won = (): Art => [
  both([
    at(214, 8, shape(STAR, '#ffd23f', { depth: 10, shine: 0.9 }), { rotate: 14, scale: 0.9 }),
    at(276, 36, shape(STAR, '#ffb52e', { depth: 10, shine: 0.9 }), { rotate: 24, scale: 0.55 }),
  ]),
  label('大获全胜', 96, { color: '#ffe27a', edge: '#a3201f', edgeWidth: 17 }),
];

export default pictures({
  'texture/titleInfo/btjl': title('摆摊奖励'),
  'texture/titleInfo/hdjli': title('获得奖励'),
  'texture/titleInfo/fxmbao': title('发现秘宝'),
  'texture/titleInfo/bfwpky': piece(() => label('部分物品可以使用，先收好！', 32, { edge: '#3a2213' })),
  'texture/titleInfo/game': piece(won),
  'texture/tipInfo/hdwpjl': piece(() => label('获得物品奖励', 44, { color: '#ffe27a', edge: '#3a2213' })),
  'texture/buttonInfo/zjlqu2': caption('直接领取', TONES.green.text),
  'texture/buttonInfo/frbbao': caption('放入背包', TONES.green.text),
  'texture/buttonInfo/sblqu': caption('双倍领取', TONES.purple.text),
});
