import { foam } from '#art/carwash';
import { comicPanel } from '#art/comic';
import { attach } from '#art/figures/attach';
import { CAST } from '#art/figures/cast';
import { draw, figure, headshot } from '#art/figures/figure';
import { puppet } from '#art/figures/props';
import { icon, standing as stands } from '#art/icons';
import {
  type Art,
  at,
  clear,
  clipped,
  dice,
  fade,
  flat,
  floorShadow,
  line,
  oval,
  rect,
  ring,
  shape,
  times,
} from '#art/paint';
import { cloud, floor } from '#art/scenery';
import { CLIPS, type Clip, frame, pictures, piece, skeleton } from '#pictures/list';

const { idle } = CLIPS;

// ---------------------------------------------------------------- the visitor

/** She is drawn as large as people in front; the scene shrinks her node. */
const SIZE = 1.3;
const TV = { x: -128, y: -60 };
/** From where it lands to its place on the wall of the hall. */
const ON_THE_WALL = { x: 90, y: 118 };
const SCREEN = rect(-56, -42, 84, 78, 14);

const lamp = (): Art => [
  flat(oval(0, 0, 44), fade('glow', clear('#ff3b4e', 0.8), clear('#ff3b4e', 0.4), clear('#ff3b4e', 0))),
  shape(oval(0, 0, 17), '#ff4a5e', { depth: 6, shine: 1 }),
];
const visitor = () => {
  const doll = figure(CAST.daiyu);
  doll.bones[0].scale = SIZE;
  attach(doll, 'tv.shadow', floorShadow(150), { on: 'root', x: TV.x, y: 8, behind: true });
  attach(doll, 'tv', icon('television', 146), { on: 'root', ...TV });
  const inside = [flat(SCREEN, '#8fe0ff'), at(-14, 10, headshot(figure(CAST.daiyu), 76, { clip: 'win', t: 0.2 }))];
  attach(doll, 'inside', clipped(SCREEN, inside), { on: 'tv' });
  return attach(doll, 'd2', lamp(), { on: 'head', y: -134 });
};

const lifts: Clip['bones'] = {
  armL: { rotation: [0, 20, 0.3, 150, 0.6, 150, 0.8, 40, 1.7, 0] },
  armR: { rotation: [0, -20, 0.3, -130, 0.6, -130, 0.8, -60, 1.7, -16] },
  foreR: { rotation: [0, -40, 0.3, -10, 1.7, -112] },
};
const effort: Clip['slots'] = {
  eyes: { picture: [0, 'pain', 0.6, 'open'] },
  brows: { picture: [0, 'angry'] },
  mouth: { picture: [0, 'teeth', 0.6, 'open'] },
};
const VISITOR: Record<string, Clip> = {
  idle,
  // out of her sleeve, over her head, onto the floor
  go: {
    time: 1.7,
    bones: {
      ...lifts,
      whole: { y: [0, 0, 0.2, 8, 0.5, -10, 0.65, 0], rotation: [0, 0, 0.5, 6, 0.7, -9, 1.1, 0] },
      tv: {
        x: [0, -TV.x, 0.5, -TV.x, 1, 0],
        y: [0, -90, 0.35, -300, 0.5, -300, 0.72, -350, 1, 0, 1.1, -22, 1.22, 0],
        rotation: [0, 0, 0.5, 0, 1, -360],
        scaleX: [0, 0, 0.35, 1.1, 0.5, 1, 1, 1.14, 1.12, 1],
        scaleY: [0, 0, 0.35, 1.1, 0.5, 1, 1, 0.84, 1.12, 1],
      },
    },
    slots: { ...effort, 'tv.shadow': { alpha: [0, 0, 0.7, 0, 1, 1] } },
  },
  up: {
    time: 1.2,
    bones: {
      whole: { y: [0, 0, 0.3, 0, 0.5, -40, 1.2, -1300], scaleY: [0, 1, 0.28, 0.84, 0.45, 1.1, 1.2, 1.1] },
      armL: { rotation: [0, 0, 0.4, 160] },
    },
    slots: {
      eyes: { picture: [0, 'happy'] },
      mouth: { picture: [0, 'open'] },
      shadow: { alpha: [0, 1, 0.45, 1, 0.9, 0] },
    },
  },
  // back again, and head over heels into the set
  down: {
    time: 2.3,
    bones: {
      whole: {
        x: [0, 0, 1.12, 0, 1.5, TV.x],
        y: [0, -1300, 0.95, 0, 1.1, 0, 1.3, -190, 1.5, TV.y],
        scaleX: [0, 1, 0.95, 1.12, 1.1, 1, 1.25, 0.9, 1.5, 0.02],
        scaleY: [0, 1, 0.95, 0.84, 1.1, 1, 1.25, 0.9, 1.5, 0.02],
        rotation: [0, 0, 1.15, 0, 1.5, -300],
      },
      tv: {
        scaleX: [0, 1, 1.5, 1, 1.6, 1.24, 1.75, 0.9, 1.9, 1.06, 2.05, 1],
        scaleY: [0, 1, 1.5, 1, 1.6, 0.8, 1.75, 1.12, 1.9, 0.96, 2.05, 1],
      },
    },
    slots: {
      mouth: { picture: [0, 'open'] },
      shadow: { alpha: [0, 0, 0.6, 0, 0.95, 1, 1.15, 1, 1.3, 0] },
      inside: { alpha: [0, 0, 1.55, 0, 1.62, 1] },
    },
  },
  // waves from the screen, for as long as anybody looks
  idle2: {
    time: 120,
    loop: true,
    bones: {
      whole: {
        x: [0, TV.x, 1, TV.x + ON_THE_WALL.x],
        y: [0, TV.y, 1, TV.y + ON_THE_WALL.y],
        scaleX: [0, 0.02],
        scaleY: [0, 0.02],
      },
      tv: { x: [0, 0, 1, ON_THE_WALL.x], y: [0, 0, 1, ON_THE_WALL.y] },
    },
    slots: { inside: { alpha: [0, 1] }, shadow: { alpha: [0, 0] }, 'tv.shadow': { alpha: [0, 1, 0.3, 0] } },
  },
};

// ---------------------------------------------------------------- light and fire

const PORTAL = ['#6f3fd0', '#4f8af0', '#6fe0ff', '#e8fbff'];
const portal = () =>
  puppet({
    glow: {
      art: flat(oval(0, 0, 260, 320), fade('glow', clear('#9fd8ff', 0.9), clear('#8f6ff0', 0.45), clear('#8f6ff0', 0))),
    },
    gate: {
      art: PORTAL.map((color, i) => shape(oval(0, 0, 176 - i * 34, 232 - i * 44), color, { depth: i ? 0 : 14 })),
    },
    swirl: {
      on: 'gate',
      art: ring(6, line('M20 30Q96 20 92 -70', '#ffffff', 9, 0.7)),
    },
    stars: { art: ring(8, at(0, -260, icon('star', 34))) },
  });
const opens = [0, 0, 0.5, 1.08, 0.65, 1, 1.7, 1, 2, 0];
const PORTAL_GO: Clip = {
  time: 2,
  bones: {
    glow: { scaleX: opens, scaleY: opens },
    gate: { scaleX: opens, scaleY: opens },
    swirl: { rotation: [0, 0, 2, 540] },
    stars: { scaleX: opens, scaleY: opens, rotation: [0, 0, 2, -120] },
  },
  events: [[1, 'attack']],
};

const FLAMES = [
  [0, 0, 210],
  [-80, 30, 140],
  [80, 30, 140],
];
const flames = () =>
  puppet(
    Object.fromEntries(
      FLAMES.map(([x, y, size], i) => [`flame${i}`, { x, y, art: stands('fire', size, { shadow: false }) }]),
    ),
  );
const flicker = Object.fromEntries(
  FLAMES.map((_, i) => [
    `flame${i}`,
    {
      scaleY: [
        0, 0.8, 0.1, 1.2, 0.2, 0.9, 0.3, 1.25, 0.4, 0.9, 0.5, 1.2, 0.6, 0.9, 0.7, 1.2, 0.8, 0.9, 0.9, 1.2, 1.2, 0.8,
      ],
    },
  ]),
);
const RISE: Clip = {
  time: 1.2,
  bones: {
    ...flicker,
    whole: { y: [0, 0, 0.45, 0, 1.2, -1560], scaleX: [0, 0.2, 0.3, 1, 1.2, 0.7], scaleY: [0, 0.1, 0.3, 1, 1.2, 1.7] },
  },
};
const FALL: Clip = {
  time: 1.3,
  bones: {
    ...flicker,
    whole: {
      y: [0, -1700, 0.95, 0],
      scaleX: [0, 0.7, 0.9, 0.8, 1.05, 1.9, 1.3, 0.1],
      scaleY: [0, 1.7, 0.9, 1.4, 1.05, 0.8, 1.3, 0],
    },
  },
};

// ---------------------------------------------------------------- the hero's eyes

const lid = (down: number): Art => [
  flat(`M-620 ${-down * 900}H620V0Q0 ${down * 120} -620 0Z`, '#1d1233'),
  line(`M-620 0Q0 ${down * 120} 620 0`, '#5a3a6e', 14),
];
const eyelids = () => puppet({ above: { art: lid(1) }, below: { art: lid(-1) } });
const lids = (...openness: number[]): Clip['bones'] => ({
  above: { y: openness.map((value, i) => (i % 2 ? 6 - value * 960 : value)) },
  below: { y: openness.map((value, i) => (i % 2 ? -6 + value * 960 : value)) },
});

// ---------------------------------------------------------------- what he had forgotten

const sea = (): Art => [
  flat(rect(0, -150, 750, 1634), fade('down', '#5fd0f0', '#2f8fd8', '#2f58b0')),
  times(5, (i) =>
    flat(`M${60 + i * 150} -150L${130 + i * 150} -150L${60 + i * 170} 700L${-40 + i * 170} 700Z`, '#ffffff', 0.1),
  ),
  floor('sand', '#e8c890', { y: 560 }),
];
const bubbles = (seed: number): Art => {
  const random = dice(seed);
  return times(12, () =>
    at(random() * 750, 120 + random() * 440, line(oval(0, 0, 6 + random() * 14), '#ffffff', 4, 0.8)),
  );
};
const person = (who: Parameters<typeof figure>[0], clip: keyof typeof CLIPS, t = 0.3) => draw(figure(who), { clip, t });
const PANEL = { w: 660, h: 246 };
const BAREHANDED = { ...CAST.hero, holds: undefined };
const MEMORIES: Art[] = [
  // he washed turtles for the king of the sea …
  [
    sea(),
    at(70, 600, stands('coral', 130)),
    at(450, 606, stands('turtle', 280)),
    at(430, 440, foam(190)),
    at(210, 604, person(CAST.hero, 'win'), { scale: 0.74 }),
    at(670, 440, icon('tropical-fish', 90)),
    bubbles(3),
  ],
  // … got a pearl for it …
  [
    sea(),
    at(690, 606, stands('spiral-shell', 100)),
    at(530, 606, person({ ...CAST.boss02, holds: undefined }, 'wave'), { scale: 0.74 }),
    at(210, 604, person(BAREHANDED, 'win'), { scale: 0.74 }),
    at(362, 470, [
      flat(oval(0, 0, 120), fade('glow', clear('#ffffff', 1), clear('#8fe0ff', 0.6), clear('#8fe0ff', 0))),
      shape(oval(0, 0, 40), '#8fdcff', { depth: 12, shine: 1 }),
    ]),
    bubbles(5),
  ],
  // … and slipped on the soap
  [
    sea(),
    at(590, 490, icon('cyclone', 250)),
    at(300, 590, person(BAREHANDED, 'hit', 0.15), { scale: 0.74, rotate: 24 }),
    at(180, 590, icon('soap', 90), { rotate: -20 }),
    line('M70 470H190M50 510H170M80 550H150', '#ffffff', 8, 0.7),
    bubbles(9),
  ],
];

export default pictures(
  {
    'texture/pearl': piece(() => [
      flat(oval(0, 0, 190), fade('glow', clear('#ffffff', 0.95), clear('#7fdcff', 0.5), clear('#7fdcff', 0))),
      shape(oval(0, 0, 92), fade('corner', '#f0fdff', '#7fd0ff', '#3f8ff0'), { depth: 26, shine: 1 }),
      at(6, 6, icon('droplet', 84)),
      flat(oval(-36, -42, 20, 13), '#ffffff', 0.9),
    ]),
    ...Object.fromEntries(
      MEMORIES.map((scene, i) => [
        `texture/memory${i + 1}`,
        frame(PANEL.w, PANEL.h, () => comicPanel(PANEL.w, PANEL.h, scene, [-330, -431, 0.88])),
      ]),
    ),
    'texture/mist': frame(PANEL.w + 20, PANEL.h + 20, () => [
      flat(rect(-PANEL.w / 2 - 4, -PANEL.h / 2 - 4, PANEL.w + 8, PANEL.h + 8, 16), '#3a2a5c'),
      times(9, (i) =>
        at(
          -250 + (i % 5) * 125 + (i > 4 ? 62 : 0),
          -60 + Math.floor(i / 5) * 100,
          cloud(190, i % 2 ? '#8f80c0' : '#a898d4'),
          {
            alpha: 0.85,
          },
        ),
      ),
    ]),
  },
  {
    'spine/lady': skeleton(visitor, VISITOR, { idle: 'idle' }),
    'spine/appearefx': skeleton(portal, { go: PORTAL_GO }),
    'spine/upefx': skeleton(flames, { go: RISE }),
    'spine/downefx': skeleton(flames, { go: FALL }),
    'spine/eyes': skeleton(
      eyelids,
      {
        close: { time: 1.8, bones: lids(0, 1, 0.4, 0.2, 0.8, 0.7, 1.3, 0, 1.8, 0) },
        go: { time: 1.2, bones: lids(0, 0, 0.4, 0.25, 0.6, 0.1, 1.2, 1) },
      },
      { scale: 0.5 },
    ),
  },
);
