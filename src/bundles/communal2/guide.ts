import { Button, handler, node, type Prefab } from '#engine';
import { ForcedGuide } from '#game/guide/ForcedGuide';
import { Guide } from '#game/guide/Guide';
import { HoleMask } from '#game/guide/HoleMask';
import { TouchBlocker2 } from '#game/guide/TouchBlocker2';
import { eHand, pointingHand } from '#game/kit/PointingHand';

/** The hand that the story's guides point with. */
export const guide: Prefab = () => pointingHand('guide', { rank: eHand.Forced, use: [new Guide()] });

export const mask2: Prefab = () => {
  const made = HoleMask.build('mask2');
  const blocker = made.add(new TouchBlocker2());
  made.get(HoleMask).frame.add(new Button().set({ press: false, click: [handler(blocker, 'onTouchMask')] }));
  return made;
};

export const forcedGuide: Prefab = () => {
  const view = new ForcedGuide();
  const guideMask = HoleMask.build('guideMask');
  const guideFrame = node('guideFrame', {}, [guideMask]);
  const guideFinger = pointingHand('guideFinger', { rank: eHand.Forced });
  view.fillWith({ guideMask, guideFrame, guideFinger });
  return node('ForcedGuide', { z: 900, use: [view] }, [guideFrame, guideFinger]);
};
