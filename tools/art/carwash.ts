// What the hero works with: the dirty car, foam and water.
import { icon, iconArt } from './icons.js';
import { type Art, at, define, fade, flat, floorShadow, glow, line, oval, polygon, rect, ring, soft } from './paint.js';

/** Heap of soap foam, flat at the bottom. */
export function foam(w: number): string {
  const heap = [
    [-52, -9, 10],
    [-36, -15, 16],
    [-14, -22, 23],
    [12, -19, 20],
    [34, -13, 14],
    [51, -8, 9],
    [0, -8, 11],
    [-24, -8, 9],
    [24, -8, 9],
  ];
  const bubbles = [
    [-62, -26, 6],
    [-40, -40, 5],
    [44, -34, 7],
    [62, -20, 4],
    [22, -46, 5],
  ];
  const art = [
    soft(
      heap.map(([x, y, r]) => flat(oval(x, y, r), '#f7fdff')),
      { depth: 6 },
    ),
    bubbles.map(([x, y, r]) => [
      flat(oval(x, y, r), '#ffffff', 0.35),
      line(oval(x, y, r), '#ffffff', 1.6),
      flat(oval(x - r * 0.3, y - r * 0.3, r * 0.3), '#ffffff'),
    ]),
  ];
  return at(0, 0, art, { scale: w / 124 });
}

// Details for the 32 x 32 picture of the car; a bare icon looks empty above 300 px.
const rim = [
  flat(oval(0, 0, 1.5), '#b9a3d6'),
  ring(5, line('M0 -1.1V-.3', '#f4ecff', 0.56)),
  flat(oval(0, 0, 0.45), '#f4ecff'),
];
const DETAILS: Art = [
  line('M14.5 11Q15.5 10.7 17 10.7H23.5M3.6 19.6Q4.4 18.8 6 18.8H7.6M13 19.1H27.6', '#ffffff', 0.5, 0.5),
  line('M12.4 19V23.8M17 18.2V23.8M17 12V18M25 12V18.2Q25 20.5 24 21.4', '#2a1450', 0.22, 0.35),
  flat(
    'M12.6 17.6L15 12.4H16V13L13.8 17.6ZM18.6 17.4L21 12.4H22.4L20 17.6H18.9ZM26.3 17.6L27.2 14.4L27.9 16L27.4 17.6Z',
    '#ffffff',
    0.38,
  ), // glare on the glass
  [14.6, 21.6].map((x) => flat(rect(x, 19.9, 1.7, 0.6, 0.3), '#f6e8f4')),
  line('M2 20.6h1.6M2 21.5h1.7M2 22.4h1.6', '#ffffff', 0.35, 0.8),
  [8.5, 23.5].map((x) => at(x, 25.5, rim)),
];
const BLOTS = [
  [0, 0, 0.9],
  [-0.85, 0.2, 0.55],
  [0.85, 0.1, 0.6],
  [-0.4, -0.6, 0.5],
  [0.45, -0.55, 0.45],
  [0.15, 0.7, 0.5],
  [-0.5, 0.75, 0.35],
  [1.65, -0.5, 0.2],
  [-1.6, -0.45, 0.24],
  [1.45, 0.85, 0.16],
  [-1.2, 1.1, 0.14],
  [0.2, -1.4, 0.16],
];
const splash = (x: number, y: number, scale: number) =>
  at(
    x,
    y,
    [
      BLOTS.map(([bx, by, r]) => `<circle cx="${bx}" cy="${by}" r="${r}"/>`),
      `<rect x="-.7" y=".5" width=".3" height="1.1" rx=".15"/><rect x=".3" y=".6" width=".34" height="1.5" rx=".17"/>`,
    ],
    { scale },
  );
const MUD = [
  [splash(14.6, 22, 1.5), splash(18, 23.2, 1)],
  [splash(27, 20.8, 1.2), splash(28.6, 23, 1)],
  [splash(5, 20.6, 1.2), splash(2.6, 23, 1)],
  [splash(22, 14.6, 0.95)],
  [splash(10.6, 21, 1), splash(18.6, 11, 0.7)],
];

/** The car on its wheels. mud = how many of the five layers of dirt are left; hue turns its colour. */
export function dirtyCar(w: number, { mud = 5, hue = 0 } = {}): string {
  const scale = w / 28;
  const units = (art: Art) => at(-16 * scale, -29 * scale, art, { scale });
  const wheels = [8.5, 23.5].map((x) => `<circle cx="${x}" cy="25.5" r="3.8"/>`);
  const white = `<g filter="url(#${define('filter', '', '<feFlood flood-color="#ffffff"/><feComposite in2="SourceAlpha" operator="in"/>')})">${iconArt('automobile')}</g>`;
  const body = define('mask', `maskUnits="userSpaceOnUse" x="0" y="0" width="32" height="32"`, white + wheels.join(''));
  const dirt = [
    flat(rect(1, 19, 30, 8), fade('down', '#9a6b3c00', '#9a6b3cd9')),
    `<g fill="#8d6238">${MUD.slice(0, mud).flat(2).join('')}</g>`,
  ];
  return (
    floorShadow(w * 1.06, { h: w * 0.16 }) +
    units([
      iconArt('automobile', { hue, turn: 'warm' }),
      DETAILS,
      mud > 0 && `<g mask="url(#${body})">${soft(dirt, { depth: 0.3 })}</g>`,
    ])
  );
}

/** Water from the muzzle to the point that it hits. */
export function jet([x1, y1]: [number, number], [x2, y2]: [number, number]): string {
  const length = Math.hypot(x2 - x1, y2 - y1);
  const [nx, ny] = [(y1 - y2) / length, (x2 - x1) / length];
  const cone = (a: number, b: number, color: string, opacity: number) =>
    flat(
      polygon(x1 + nx * a, y1 + ny * a, x2 + nx * b, y2 + ny * b, x2 - nx * b, y2 - ny * b, x1 - nx * a, y1 - ny * a),
      color,
      opacity,
    );
  const drops = [10, 50, 85, 130, 170, 215, 250, 290, 330].map((angle, i) =>
    at(0, 0, at(0, -64 - (i % 3) * 18, icon('droplet', 24 + (i % 3) * 9)), { rotate: angle }),
  );
  return [
    cone(9, 30, '#6cc8ff', 0.55),
    cone(7, 20, '#bdebff', 0.85),
    cone(3, 8, '#ffffff', 1),
    at(x2, y2, [
      glow(92, { color: '#ffffff', strength: 0.8 }),
      drops,
      at(0, 10, foam(108)),
      at(0, 6, foam(108), { rotate: 180 }),
    ]),
  ].join('');
}
