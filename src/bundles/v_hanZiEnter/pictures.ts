import { CAST, type Character } from '#art/figures/cast';
import { box, dark, flat, light, line, oval, shape, times } from '#art/paint';
import { type Clip, pictures, piece, skeleton } from '#pictures/list';

const WOOD = '#a85f35';

const table = () => [
  box(-420, -10, 840, 50, light(WOOD, 0.3), { r: 18, depth: 12 }),
  box(-390, 36, 780, 520, WOOD, { r: 10, depth: 14 }),
  times(5, (i) => line(`M${-260 + i * 130} 60V540`, dark(WOOD, 0.3), 5, 0.6)),
];
const bowl = () => [
  shape('M-34 -14H34Q30 18 12 20H-12Q-30 18 -34 -14Z', '#f4f8ff', { depth: 6 }),
  line('M-30 -4Q0 6 30 -4', '#4aa8f0', 4),
  flat(oval(0, -14, 34, 6), '#cfdcf0'),
];

/** He empties a bowl and puts it onto the pile. */
const EAT: Clip = {
  time: 1.6,
  loop: true,
  bones: {
    torso: { rotation: [0, 0, 0.4, -3, 0.9, -3, 1.2, 5, 1.6, 0] },
    head: { rotation: [0, 0, 0.4, 8, 0.6, 3, 0.8, 8, 1.2, -6, 1.6, 0] },
    armR: { rotation: [0, -16, 0.4, -46, 0.9, -46, 1.2, -64, 1.6, -16] },
    foreR: { rotation: [0, -54, 0.4, -104, 0.9, -104, 1.2, 10, 1.6, -54] },
    // the bowl stays upright
    handR: { rotation: [0, 84, 0.4, 164, 0.9, 164, 1.2, 68, 1.6, 84] },
    armL: { rotation: [0, 22, 0.4, 44, 0.9, 44, 1.6, 22] },
    foreL: { rotation: [0, -70, 0.4, -116, 0.6, -100, 0.8, -116, 1.6, -70] },
  },
  slots: {
    eyes: { picture: [0, 'open', 0.4, 'happy', 1.1, 'open'] },
    mouth: { picture: [0, 'smile', 0.4, 'open', 0.6, 'small', 0.8, 'open', 1, 'smile'] },
  },
  events: [
    [0.45, 'eat'],
    [1.2, 'attack'],
  ],
};

export default pictures(
  { 'texture/table': piece(table), 'texture/bowl': piece(bowl) },
  { 'spine/ssr': skeleton({ ...CAST.ssr, holds: 'steaming-bowl', stance: 'stand' } as Character, { go: EAT }) },
);
