// Only the head of the hostess, who looks out of the hub.
import { type Figure, figure } from '#art/figures/figure';
import { CLIPS, type Clip } from '#pictures/list';

const SEEN = new Set(['head', 'face', 'tail']);

export function hostess(): Figure {
  const whole = figure({
    build: 'woman',
    eyes: '#3f6ad0',
    lips: '#ff5f8a',
    wear: {
      hair: { style: 'buns', color: '#e8609a', trim: '#ffc83d' },
      earrings: {},
      bow: { color: '#ffc83d' },
    },
  });
  return { ...whole, slots: whole.slots.filter(({ bone }) => SEEN.has(bone)) };
}
const onlyHead = (clip: Clip, more: Clip['bones'] = {}): Clip => ({
  ...clip,
  bones: { ...Object.fromEntries(Object.entries(clip.bones ?? {}).filter(([name]) => SEEN.has(name))), ...more },
});
export const hostessClips: Record<string, Clip> = {
  idle: onlyHead(CLIPS.idle),
  touch: onlyHead(
    { ...CLIPS.hit, time: 0.9 },
    {
      head: { rotation: [0, 0, 0.08, 20, 0.3, -12, 0.55, 7, 0.9, 0] },
    },
  ),
};
