import type { Prefab } from '#engine';
import { COLOR } from '#game/kit/style';
import { ScratchCode } from '../ScratchCode.ts';
import { line, luckyPlaces, luckyPlate, mark, numbered, plate, ticket } from './ticket.ts';

const LUCKY = luckyPlaces(1);
const OWN = [14, -172].flatMap((y) => line(5, y, { w: 106, h: 150, gap: 24, x: -4 }));

export const zuigaojiangjing: Prefab = () =>
  ticket('zuigaojiangjing', new ScratchCode().set({ max: 30 }), {
    title: '最高奖金',
    rule: '你的号码与神秘号码相同，奖金归你！',
    ink: 0x9a2a10,
    plates: [...LUCKY.flatMap((place) => luckyPlate(place, '神秘号码')), ...OWN.map((place) => plate(place))],
    winning: numbered('zjhm', LUCKY, COLOR.red),
    own: numbered('myhm', OWN),
    marks: [...LUCKY.map((place) => mark(place, '神秘号码', 36)), ...OWN.map((place) => mark(place, '刮', 40))],
  });
