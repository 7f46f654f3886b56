import { Button, ClipPlayer, clip, handler, type Node, node, type Prefab, sprite, Widget } from '#engine';
import { bright } from '#game/kit/style';
import { ComWobble } from '#game/motion/ComWobble';
import { GlobalGold } from '#game/widgets/GlobalGold';
import { BUNDLE } from '../constants.ts';
import { SLOTS } from '../hall/ChestHall.ts';
import { TreasureChestsGray } from '../hall/TreasureChestsGray.ts';

const art = (name: string) => `${BUNDLE}/texture/${name}`;
const CHEST = 0.5;
const BAR = { w: 224, h: 46, scale: 0.52 };

/** Jumps, swells and bursts open. */
const treasureBox = clip({
  tracks: {
    closed: {
      scaleX: [0, 1, 0.12, 1.2, 0.24, 0.86, 0.38, 1.25, 0.45, 1.1],
      scaleY: [0, 1, 0.12, 0.8, 0.24, 1.2, 0.38, 0.9, 0.45, 1.1],
      y: [0, 0, 0.12, -6, 0.24, 26, 0.38, 0],
      active: [0, true, 0.38, false],
    },
    opened: { active: [0, false, 0.38, true], scale: [0, 1, 0.38, 0.9, 0.5, 1.25, 0.75, 1.15] },
    light: { active: [0, false, 0.38, true], scale: [0.38, 0.3, 0.75, 1.6], angle: [0.38, 0, 0.75, 60] },
  },
});

export const treasureChest: Prefab = () => {
  const chest = new TreasureChestsGray();
  // chests stand so close that the next one would count as a slip of the last tap; to open one by mistake does no harm
  const button = new Button().set({ needsAim: false, click: [handler(chest, 'clickTreaBox')] });
  const made = node('treasureChests', { w: 128, h: 150, use: [chest, new GlobalGold(), button] }, [
    sprite('light', 'communal2/texture/light/rays', { w: 260, h: 260, color: 0xffe27a, active: false }),
    sprite('closed', art('chest')),
    sprite('opened', 'communal2/texture/chestOpen', { w: 120, active: false }),
  ]);
  made.add(new ClipPlayer().set({ clips: { treasureBox } }));
  made.add(new ComWobble().set({ wobbleSpeed: 0.35, wobbleAngle: 7 }));
  return made;
};

/** Five places for chests, and the bar that leads to the next one. */
export function chestShelf(): Node {
  const shelf = sprite('chestShelf', art('chestBar'), { x: -113, w: 492, h: 82 }, [
    ...SLOTS.map(({ x }) => sprite('slot', art('chestSlot'), { x: x * CHEST - 82, y: 3 })),
    node('progress', { x: 134, y: 3, scale: BAR.scale }, [
      sprite('track', 'communal2/texture/progressTrack', { w: BAR.w + 14, h: BAR.h + 14 }),
      sprite('progressBar', 'communal2/texture/progressFill/yellow', {
        x: -BAR.w / 2,
        w: 0,
        h: BAR.h,
        anchor: [0, 0.5],
        keepSize: true,
      }),
      bright('count', '', 0x4f2e13, { size: 43 }),
    ]),
    sprite('treasureChestsGray', art('chestGrey'), { x: 212, y: 3 }),
    node('treaboxHall', { x: -82, y: 3, scale: CHEST }),
  ]);
  return node('chests', { w: 750, h: 200, anchor: [0.5, 0], use: [new Widget({ bottom: 0 })] }, [
    node('shelfPlace', { y: 200 }, [shelf]),
  ]);
}
