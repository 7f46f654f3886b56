import { WIDE_BACKDROPS } from '#art/backdrops';
import { splash, splat } from '#art/carwash';
import { BANNER, moveBanner } from '#art/figures/banner';
import { CAST } from '#art/figures/cast';
import { puppet } from '#art/figures/props';
import { icon } from '#art/icons';
import { at, fade, flat, line, outline, oval, shape, soft } from '#art/paint';
import { ROOM_WIDTH } from '#art/rooms';
import { backdrop, CLIPS, type Clip, pictures, piece, skeleton } from '#pictures/list';

const { idle, shiver, talk, win, angry } = CLIPS;
const mud: Clip['slots'] = { mud: { alpha: [0, 1] } };

/** One wave, as high as the screen. */
const wave = () =>
  puppet({
    wave: {
      art: [
        soft(
          flat(
            outline(
              '-560,-620 -420,-760 -180,-700 60,-780 300,-700 520,-760 640,-560 560,-200 640,140 540,500 600,820 200,860 -300,860 -520,820 -440,420 -580,60 -470,-280',
            ),
            fade('down', '#bdf0ff', '#4fb4ff', '#2f7fe8'),
          ),
          { depth: 26 },
        ),
        ...[-420, -240, -60, 130, 310, 470].map((x, i) =>
          at(x, -690 + (i % 2) * 34, shape(oval(0, 0, 110 + (i % 3) * 16, 80), '#ffffff', { depth: 14 })),
        ),
        ...[-300, 0, 280].map((x, i) => line(`M${x} -480q60 260 -20 520t30 560`, '#ffffff', 16, 0.3 + i * 0.08)),
      ],
    },
    drops: { on: 'wave', x: -560, art: [at(0, -300, splash(260)), at(-40, 60, splash(320)), at(20, 420, splash(280))] },
  });
const WAVE: Clip = {
  time: 1.5,
  bones: {
    wave: {
      x: [0, 1350, 0.6, 30, 0.85, -30, 1.5, -1500],
      y: [0, 60, 0.4, 0, 0.7, 30, 1.5, 0],
      rotation: [0, -5, 0.7, 2, 1.5, 6],
    },
  },
  events: [[0.7, 'attack']],
};

export default pictures(
  {
    'texture/yard': backdrop(WIDE_BACKDROPS['carwash-old'], { w: ROOM_WIDTH }),
    'texture/moon': piece(() => icon('crescent-moon', 190)),
    'texture/mud1': piece(() => soft(flat(splat(120), '#8d6238'), { depth: 9, shine: 0.8 })),
    'texture/mud2': piece(() => soft(flat(splat(84), '#a0713f'), { depth: 8, shine: 0.8 })),
  },
  {
    'spine/boy': skeleton(
      CAST.heroPoor,
      {
        idle: { ...shiver, time: 0.3, slots: { ...shiver.slots, ...mud } },
        idle7: { ...talk, slots: { ...talk.slots, ...mud } },
        clean: win,
      },
      { idle: 'idle' },
    ),
    'spine/girl': skeleton(CAST.xs, { idle, idle1: talk }),
    'spine/man': skeleton(CAST.foreman, { idle, idle1: angry, talk }),
    'spine/dazhao': skeleton(() => moveBanner(CAST.foreman), { go: BANNER }),
    'spine/efx': skeleton(wave, { go: WAVE }, { scale: 1 }),
  },
);
