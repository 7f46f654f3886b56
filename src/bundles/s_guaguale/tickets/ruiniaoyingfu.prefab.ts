import type { Prefab } from '#engine';
import { COLOR } from '#game/kit/style';
import { ScratchBase } from '../ScratchBase.ts';
import { luckyPlaces, luckyPlate, mark, numbered, OWN_PLACES, plate, ticket } from './ticket.ts';

const LUCKY = luckyPlaces(2);

export const ruiniaoyingfu: Prefab = () =>
  ticket('ruiniaoyingfu', new ScratchBase(), {
    title: '瑞鸟迎福',
    rule: '两只瑞鸟各带一个福号，对上一个就有奖！',
    ink: 0x9a1f4a,
    surface: { needCheckChild: true },
    plates: [...LUCKY.flatMap((place) => luckyPlate(place, '福号')), ...OWN_PLACES.map((place) => plate(place))],
    winning: numbered('zjhm', LUCKY, COLOR.red),
    own: numbered('myhm', OWN_PLACES),
    marks: [...LUCKY.map((place) => mark(place, '福号', 36)), ...OWN_PLACES.map((place) => mark(place, '刮', 40))],
  });
