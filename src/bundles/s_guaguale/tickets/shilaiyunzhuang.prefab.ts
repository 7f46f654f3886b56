import type { Prefab } from '#engine';
import { COLOR } from '#game/kit/style';
import { ScratchWheel } from '../ScratchWheel.ts';
import { luckyPlaces, luckyPlate, mark, numbered, OWN_PLACES, plate, ticket } from './ticket.ts';

const LUCKY = luckyPlaces(1);

export const shilaiyunzhuang: Prefab = () =>
  ticket('shilaiyunzhuang', new ScratchWheel(), {
    title: '时来运转',
    rule: '你的号码不小于幸运号码，奖金归你！',
    ink: 0x40158f,
    plates: [...LUCKY.flatMap((place) => luckyPlate(place, '幸运号码')), ...OWN_PLACES.map((place) => plate(place))],
    winning: numbered('zjhm', LUCKY, COLOR.red),
    own: numbered('myhm', OWN_PLACES),
    marks: [...LUCKY.map((place) => mark(place, '幸运号码', 36)), ...OWN_PLACES.map((place) => mark(place, '刮', 40))],
  });
