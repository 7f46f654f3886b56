import { figure, node, type Prefab, Skeleton, sprite } from '#engine';
import { cover } from '#game/kit/cover';
import { heading } from '#game/kit/style';
import { LINES } from './lines.ts';
import { PlotCom_Prologue_fly } from './PlotCom_Prologue_fly.ts';
import { PlotCom_Prologue_hua } from './PlotCom_Prologue_hua.ts';
import { BOY_PLACE, ENEMY_PLACE, SIZE } from './places.ts';

const art = (name: string) => `v_chapterone/texture/${name}`;

export const fly: Prefab = () => {
  const flight = new PlotCom_Prologue_fly();
  const boy = figure('boyNew', 'v_chapterone/spine/boyNew', { ...BOY_PLACE, scale: SIZE, active: false });
  const enemy = figure('emenyNew', 'v_chapterone/spine/emenyNew', { ...ENEMY_PLACE, scale: SIZE, active: false });
  const bg2 = sprite('bg2', art('clouds'), { active: false });
  const bg3 = sprite('bg3', art('space'), { active: false });
  flight.fillWith({ boyNew: boy.get(Skeleton), emenyNew: enemy.get(Skeleton), bg2, bg3 });
  return node('fly', { use: [flight] }, [bg2, bg3, boy, enemy]);
};

const said = (text: string, x: number, y: number) =>
  sprite('said', 'communal2/texture/speechBubble', { x, y, w: 560, h: 78 }, [
    heading('text', text, { size: 30, font: 'text', shrink: 510, y: 3 }),
  ]);

export const huaNode: Prefab = () =>
  node('huaNode', { w: 750, h: 1334, use: [new PlotCom_Prologue_hua()] }, [
    node('bg', { active: false }, [
      cover('back', { color: 0x2a2140 }),
      sprite('m1', art('m1'), { x: -900, y: 300, active: false }, [said(LINES.上面那句[1], 0, 226)]),
      sprite('m3', art('m3'), { x: -900, y: -300, z: 1, active: false }, [said(LINES.下面那句[1], 0, -226)]),
      sprite('m2', art('m2'), { x: 900, y: 20, z: 2, angle: -6, active: false }, [
        heading('text', '招洗车工', { size: 42, y: 76, color: 0xe8453c }),
        heading('more', '包吃包住', { size: 30, y: 30 }),
      ]),
    ]),
  ]);
