import type { Prefab } from '#engine';
import { COLOR } from '#game/kit/style';
import { ScratchBase } from '../ScratchBase.ts';
import { line, luckyPlate, mark, numbered, plate, ticket } from './ticket.ts';

const LUCKY = line(2, 184, { w: 170, h: 130, gap: 40 });
const OWN = [14, -172].flatMap((y) => line(4, y, { w: 130, h: 150, gap: 20 }));

export const ruiniaoyingfu: Prefab = () =>
  ticket('ruiniaoyingfu', new ScratchBase(), {
    title: '瑞鸟迎福',
    rule: '两只瑞鸟各带一个福号，对上一个就有奖！',
    ink: 0x9a1f4a,
    surface: { needCheckChild: true },
    plates: [...LUCKY.flatMap((place) => luckyPlate(place, '福号')), ...OWN.map((place) => plate(place))],
    winning: numbered('zjhm', LUCKY, COLOR.red),
    own: numbered('myhm', OWN),
    marks: [...LUCKY.map((place) => mark(place, '福号', 36)), ...OWN.map((place) => mark(place, '刮', 40))],
  });
