// The furniture of every screen. Buttons and panels carry no text: the game puts labels on them.
import { GUIDE_CLIPS, guideHand } from '#art/figures/props';
import { type IconName, icon } from '#art/icons';
import { at, fade, flat, floorShadow, line, oval, raised, rect, shape } from '#art/paint';
import * as signs from '#art/signs';
import * as ui from '#art/ui';
import { frame, type Picture, pictures, piece, skeleton } from '#pictures/list';
import { ITEM_HUES, ITEM_ICONS } from '../res/art/names.ts';
import { ITEMS } from './art/items.ts';
import { taskOver, taskOverGo } from './art/taskOver.ts';

const TONES = Object.keys(ui.TONES) as ui.Tone[];
const inTones = (name: string, draw: (tone: ui.Tone) => Picture) =>
  Object.fromEntries(TONES.map((tone) => [`texture/${name}/${tone}`, draw(tone)]));

const sign = (name: IconName) => piece(() => raised(icon(name, 72)));

const holeCorners = () =>
  at(0, 0, `<path fill-rule="evenodd" d="${rect(-40, -40, 80, 80)}${rect(-39, -39, 78, 78, 22)}"/>`);
const holeFrame = () => [
  line(rect(-35, -35, 70, 70, 19), '#ffb020', 8, 0.35),
  line(rect(-35, -35, 70, 70, 19), '#ffe27a', 4),
];

/** On things that can be pulled: the arrow shows which way. */
const pull = (rotate: number) => [
  shape(oval(0, 0, 31), '#ffffff', { depth: 9, shade: 0.25 }),
  at(0, 0, flat('M-17 -6H2V-17L20 0L2 17V6H-17Z', '#ff8a3d'), { rotate }),
];

export default pictures(
  {
    // surfaces that stretch
    'texture/panel': frame(200, 200, () => ui.panel(200, 200), { slice: ui.SLICE.panel }),
    'texture/well': frame(100, 100, () => ui.well(100, 100), { slice: ui.SLICE.well }),
    'texture/listEnd': frame(8, 48, () => flat(rect(-4, -24, 8, 48), fade('down', '#f8e3b800', '#f8e3b8')), {
      slice: [2, 0, 2, 0],
    }),
    'texture/card': frame(100, 100, () => ui.card(100, 100), { slice: ui.SLICE.card }),
    'texture/cardLocked': frame(100, 100, () => ui.card(100, 100, { edge: '#cdb48c', fill: '#eadbbd' }), {
      slice: ui.SLICE.card,
    }),
    'texture/cardChosen': frame(100, 100, () => ui.card(100, 100, { edge: '#34b24a', fill: '#eaffd9' }), {
      slice: ui.SLICE.card,
    }),
    'texture/speechBubble': frame(120, 78, () => ui.speechBubble([''], 120, 'none'), { slice: ui.SLICE.speechBubble }),
    'texture/speechTail': piece(ui.speechTail),
    'texture/speechTailBeside': piece(ui.speechTailBeside),
    'texture/chatBubble/other': frame(132, 106, () => ui.chatBubble('', 100, 100), { slice: [44, 60, 42, 30] }),
    'texture/chatBubble/own': frame(132, 106, () => ui.chatBubble('', 100, 100, true), { slice: [42, 60, 44, 30] }),
    'texture/titleRibbon': frame(374, 108, () => at(0, -4, ui.titleRibbon('', 300)), { slice: ui.SLICE.titleRibbon }),
    'texture/banner': frame(306, 100, () => ui.banner('', 300), { slice: ui.SLICE.banner }),
    'texture/pill': frame(100, 56, () => ui.pill(100), { slice: ui.SLICE.pill }),
    'texture/toast': frame(120, 80, () => ui.toast('', 120), { slice: ui.SLICE.toast }),
    'texture/tip': frame(120, 80, () => ui.tipPlate(120), { slice: ui.SLICE.toast }),
    /** The bright spot in a guide's darkness. */
    'texture/holeCorners': frame(80, 80, holeCorners, { slice: [30, 30, 30, 30] }),
    'texture/holeFrame': frame(80, 80, holeFrame, { slice: [30, 30, 30, 30] }),
    'texture/progressTrack': frame(80, 38, () => ui.progressTrack(80), { slice: ui.SLICE.progressTrack }),
    ...inTones('progressFill', (tone) =>
      frame(80, 30, () => ui.progressFill(80, 30, tone), { slice: ui.SLICE.progressFill }),
    ),
    ...inTones('namePlate', (tone) => frame(100, 66, () => ui.namePlate('', tone, 100), { slice: ui.SLICE.namePlate })),
    'texture/tab/on': frame(100, 76, () => ui.tab('', true, 100), { slice: ui.SLICE.tab }),
    'texture/tab/off': frame(100, 76, () => ui.tab('', false, 100), { slice: ui.SLICE.tab }),
    ...inTones('buttonS', (tone) =>
      frame(100, 60, () => ui.button('', { size: 'S', w: 100, tone, picture: '' }), { slice: ui.SLICE.buttonS }),
    ),
    ...inTones('buttonM', (tone) =>
      frame(120, 84, () => ui.button('', { size: 'M', w: 120, tone, picture: '' }), { slice: ui.SLICE.buttonM }),
    ),
    ...inTones('buttonL', (tone) =>
      frame(140, 108, () => ui.button('', { size: 'L', w: 140, tone, picture: '' }), { slice: ui.SLICE.buttonL }),
    ),

    // fixed pieces
    'texture/closeButton': piece(() => ui.closeButton()),
    'texture/backButton': frame(84, 60, () => [
      ui.button('', { size: 'S', w: 84, tone: 'coral', picture: '' }),
      at(0, -3, signs.backArrow(40)),
    ]),
    'texture/menuPlate': piece(ui.menuPlate),
    'texture/dockPlate': piece(ui.dockPlate),
    ...inTones('avatar', (tone) => piece(() => ui.avatar('', 104, tone))),
    ...inTones('tile', (tone) => frame(94, 94, () => ui.tile('', 94, tone), { slice: [24, 40, 24, 26] })),
    'texture/toggle/on': piece(() => ui.toggle(true)),
    'texture/toggle/off': piece(() => ui.toggle(false)),
    'texture/badge': piece(() => ui.badge('')),
    'texture/badgeNew': piece(() => ui.badge('!')),
    'texture/tick': piece(() => ui.tick()),
    'texture/goOn': piece(() => [line('M-16 -10H16L0 12Z', '#f2b84b', 8), flat('M-16 -10H16L0 12Z', '#f2b84b')]),
    'texture/redEnvelope': piece(() => icon('red-envelope', 86)),

    // signs, about 72 high
    'texture/coin': piece(() => signs.coin(72)),
    'texture/chest': piece(() => signs.chest(76)),
    'texture/chestOpen': piece(() => signs.openChest(76)),
    'texture/wheel': piece(() => signs.luckyWheel(74)),
    'texture/tapHand': piece(() => signs.tapHand(78)),
    'texture/up': piece(() => signs.upArrow(72)),
    'texture/pull/right': piece(() => pull(0)),
    'texture/pull/left': piece(() => pull(180)),
    'texture/pull/up': piece(() => pull(-90)),
    'texture/pull/down': piece(() => pull(90)),
    'texture/video': piece(() => signs.videoSign(52)),
    'texture/lock': sign('locked'),
    'texture/crown': sign('crown'),
    'texture/clock': sign('alarm-clock'),
    'texture/sound': sign('speaker-high-volume'),
    'texture/music': sign('musical-note'),
    'texture/vibrate': sign('vibration-mode'),
    'texture/bag': sign('backpack'),
    'texture/gift': sign('wrapped-gift'),
    'texture/heart': sign('red-heart'),
    'texture/trophy': sign('trophy'),
    'texture/help': sign('red-question-mark'),

    // what the bag holds
    ...Object.fromEntries(
      Object.entries({
        ...Object.fromEntries(
          Object.entries(ITEM_ICONS).map(([name, picture]) => [
            name,
            () => icon(picture, 84, { hue: ITEM_HUES[name] }),
          ]),
        ),
        ...ITEMS,
      }).map(([name, art]) => [`texture/items/${name}`, piece(art, { scale: 1.5 })]),
    ),

    // light and bursts, white: tint them
    'texture/light/soft': piece(() => signs.softLight(200), { scale: 1 }),
    'texture/light/rays': piece(() => signs.rays(640), { scale: 1 }),
    'texture/light/glitter': piece(() => signs.glitter(56)),
    'texture/light/star': piece(() => at(0, 0, flat(signs.STAR, '#ffffff'), { scale: 0.5 })),
    'texture/light/ring': piece(() => line(oval(0, 0, 60), '#ffffff', 8)),
    'texture/light/dust': piece(() => signs.dust(80)),
    'texture/confetti/1': piece(() => signs.confetti(0)),
    'texture/confetti/2': piece(() => signs.confetti(1)),
    'texture/confetti/3': piece(() => signs.confetti(2)),
    'texture/star': piece(() => icon('star', 60)),
    'texture/floorShadow': piece(() => floorShadow(160), { scale: 1 }),
    'texture/white': frame(8, 8, () => flat(rect(-4, -4, 8, 8), '#ffffff'), { slice: [2, 2, 2, 2] }),
  },
  {
    'spine/guide': skeleton(() => guideHand(), GUIDE_CLIPS, { idle: 'dian1' }),
    'spine/taskOver': skeleton(taskOver, { go: taskOverGo }, { idle: '' }),
  },
);
