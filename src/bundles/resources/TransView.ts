import { BlockInput, Label, label, node, type Prefab, Sprite, sprite, tween, Widget } from '#engine';
import { loadingBar } from '#game/common/loadingBar';
import { DataLoading } from './DataLoading.ts';

export const TransView: Prefab = () => {
  const view = new DataLoading();
  const { bar, fill, car, caption } = loadingBar({ y: -452, w: DataLoading.maskWidth });
  const percent = label('progressLabel', '0 %', { size: 24, font: 'title', edge: 0x7a4a20, y: 0 });
  const softInfo = label('softInfo', '', {
    size: 22,
    font: 'text',
    color: 0xffffff,
    edge: 0x1c4f8f,
    y: -560,
    wrap: 690,
    align: 'center',
  });
  const logo = sprite('logo', 'resources/texture/loading/logo', { y: 380 });
  bar.addChild(percent);
  Object.assign(view, {
    progressBar: fill,
    progressPoint: car,
    progressLabel: percent.get(Label),
    softInfo,
    logo: logo.get(Sprite),
    loadingDes: caption.get(Label),
  });
  const team = sprite('team', 'resources/texture/loading/team', { y: -330 });
  const made = node(
    'TransView',
    { w: 750, h: 1334, use: [new BlockInput(), new Widget({ left: 0, right: 0, top: 0, bottom: 0 })] },
    [sprite('scene', 'resources/texture/loading/scene'), team, logo, bar, softInfo],
  );
  made.add(view);
  tween(logo).to(0.9, { scale: 1.03 }, 'sineInOut').to(0.9, { scale: 1 }, 'sineInOut').forever().start();
  tween(team).to(0.35, { scaleY: 1.012 }, 'sineInOut').to(0.35, { scaleY: 1 }, 'sineInOut').forever().start();
  return made;
};
