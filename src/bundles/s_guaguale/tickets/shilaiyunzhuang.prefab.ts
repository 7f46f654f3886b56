import type { Prefab } from '#engine';
import { COLOR } from '#game/kit/style';
import { ScratchWheel } from '../ScratchWheel.ts';
import { line, luckyPlate, mark, numbered, plate, ticket } from './ticket.ts';

const LUCKY = line(1, 184, { w: 220, h: 130, gap: 0 });
const OWN = [14, -172].flatMap((y) => line(4, y, { w: 130, h: 150, gap: 20 }));

export const shilaiyunzhuang: Prefab = () =>
  ticket('shilaiyunzhuang', new ScratchWheel(), {
    title: '时来运转',
    rule: '你的号码不小于幸运号码，奖金归你！',
    ink: 0x40158f,
    plates: [...LUCKY.flatMap((place) => luckyPlate(place, '幸运号码')), ...OWN.map((place) => plate(place))],
    winning: numbered('zjhm', LUCKY, COLOR.red),
    own: numbered('myhm', OWN),
    marks: [...LUCKY.map((place) => mark(place, '幸运号码', 36)), ...OWN.map((place) => mark(place, '刮', 40))],
  });
