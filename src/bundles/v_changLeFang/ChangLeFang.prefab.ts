import { button, fillParent, handler, node, type Prefab, particles, sprite, tween } from '#engine';
import { CoverScreen } from '#game/kit/CoverScreen';
import { bright } from '#game/kit/style';
import { backStrip } from '#game/widgets/UIHudBack';
import { ChangLeFang } from './ChangLeFang.ts';

const art = (name: string) => `v_changLeFang/texture/${name}`;
const INK = 0x3a2213;
/** Feet of the back and of the front row. */
const ROWS = [-24, -546];
const STALLS = [
  { key: 'qiqiu', title: '打气球', edge: 0x8e1b20 },
  { key: 'guaguale', title: '刮刮乐', edge: 0x9a5200 },
  { key: 'xigua', title: '瓜瓜滚', edge: 0x17632a },
  { key: 'danzhu', title: '复古弹球', edge: 0x154c8c },
] as const;

export const ChangLeFangPrefab: Prefab = () => {
  const view = new ChangLeFang();

  const stalls = STALLS.map(({ key, title, edge }, i) => {
    const emblem = sprite('emblem', art(`emblem/${key}`), { y: 320 });
    const lean = tween(emblem)
      .to(0.7, { angle: 5, scaleY: 1.03 }, 'sineInOut')
      .to(0.7, { angle: -5, scaleY: 1 }, 'sineInOut');
    lean
      .delay(i * 0.13)
      .forever()
      .start();
    return button(
      key,
      { x: i % 2 ? 182 : -182, y: ROWS[i >> 1], w: 340, h: 440, anchor: [0.5, 0], click: handler(view, 'click', key) },
      [
        emblem,
        sprite('stall', art(`stall/${key}`)),
        bright('title', title, edge, { y: 46, size: 52, strokeWidth: 5, shrink: 262 }),
        key === 'guaguale' &&
          !ChangLeFang.sellsCards &&
          sprite('fence', art('fence'), { x: -106, y: -66, scale: 0.64 }),
      ],
    );
  });
  return node('ChangLeFang', { w: 750, h: 1334, use: [view, fillParent()] }, [
    node('content', { w: 750, h: 1334, use: [fillParent()] }, [
      sprite('square', art('square'), { use: [new CoverScreen()] }, [
        particles('balloons', {
          picture: art('balloon'),
          y: 60,
          w: 860,
          h: 20,
          everywhere: true,
          rate: 0.7,
          life: [7, 10],
          speed: [60, 110],
          direction: 90,
          spread: 16,
          size: [26, 54],
        }),
        sprite('nameBoard', art('nameBoard'), { y: 424 }, [
          bright('title', '游乐场', INK, { y: 53, size: 62, color: 0xffe27a, strokeWidth: 5 }),
        ]),
        ...stalls,
      ]),
      backStrip(handler(view, 'click', 'close')),
    ]),
  ]);
};
