import { type IconName, icon } from '#art/icons';
import { flat, line, raised, rect } from '#art/paint';
import { frame, pictures, piece } from '#pictures/list';

const sign = (name: IconName) => piece(() => raised(icon(name, 56)));
const BOX = rect(-24, -24, 48, 48, 13);

export default pictures({
  'texture/box': piece(() => [flat(BOX, '#f8e3b8'), line(BOX, '#d9a95c', 5)]),
  'texture/field': frame(
    80,
    80,
    () => [flat(rect(-40, -40, 80, 80, 26), '#5a3a20'), flat(rect(-37, -35, 74, 72, 23), '#3a2213')],
    {
      slice: [30, 30, 30, 30],
    },
  ),
  'texture/pencil': piece(() => icon('pencil', 56)),
  'texture/reason/falseAdvertising': sign('loudspeaker'),
  'texture/reason/dataLoss': sign('floppy-disk'),
  'texture/reason/gameFreezes': sign('ice'),
  'texture/reason/unableToWatchAds': sign('television'),
  'texture/reason/contentNotMatch': sign('puzzle-piece'),
});
