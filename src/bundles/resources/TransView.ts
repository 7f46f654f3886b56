import { label, type Prefab } from '#engine';
import { loadingScreen } from '#game/kit/loadingScreen';
import { DataLoading } from './DataLoading.ts';

export const TransView: Prefab = () => {
  const { node, fill, car, percent, caption, logo } = loadingScreen('TransView', DataLoading.maskWidth);
  const softInfo = label('softInfo', '', {
    size: 22,
    font: 'text',
    stroke: 0x1c4f8f,
    y: -590,
    wrap: 690,
    align: 'center',
  });
  node.addChild(softInfo);
  node.add(
    new DataLoading().fillWith({
      progressBar: fill,
      progressPoint: car,
      progressLabel: percent,
      softInfo,
      logo,
      loadingDes: caption,
    }),
  );
  return node;
};
