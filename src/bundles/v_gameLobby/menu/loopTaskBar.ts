import {
  button,
  handler,
  input,
  Label,
  mask,
  type Node,
  node,
  ProgressBar,
  RichText,
  richText,
  Sprite,
  sprite,
} from '#engine';
import { eHand, pointingHand } from '#game/kit/PointingHand';
import { progressBar, tile } from '#game/kit/panelParts';
import { bright, COLOR } from '#game/kit/style';
import { ComBreathe } from '#game/motion/ComBreathe';
import { BUNDLE } from '../constants.ts';
import { TaskLoop } from './TaskLoop.ts';

const W = 390;
const H = 90;
const card = (look: string) => `communal2/texture/card${look}`;

/** Lower left in the lobby; it slides in from the edge. */
export function loopTaskBar(): Node {
  const bar = new TaskLoop();
  const progress = progressBar('taskLoopProgress', { x: -10, y: -21, w: 220, h: 32 });
  const words = richText('taskLoopDes', '', {
    x: -10,
    y: 17,
    font: 'title',
    size: 25,
    color: COLOR.brown,
    shrink: 226,
  });
  const icon = sprite('icon', 'communal2/texture/up', { x: -158, scale: 0.78 });
  const claim = button('taskClaimTouchNode', { w: W, h: H, active: false, click: handler(bar, 'clickLoopTask') }, [
    sprite('claim', 'communal2/texture/buttonS/green', { x: 150, w: 84, h: 60, use: [breathing()] }, [
      bright('text', '领取', 'green', { size: 28, y: 3 }),
    ]),
  ]);
  const underWay = sprite('card', card(''), { w: W, h: H });
  underWay.on('touch-start', bar.showPlace, bar);
  input.passThrough(underWay); // a tap here washes like any other
  // the card fills with colour as the task proceeds
  const taskLoopMask = mask('taskLoopMask', { w: 0, h: H, anchor: [0, 0.5], x: -W / 2 }, [
    sprite('done', `${BUNDLE}/texture/taskDone`, { x: W / 2, w: W, h: H }),
  ]);
  const taskLoopType1 = node('taskLoopType1', {}, [
    underWay,
    taskLoopMask,
    tile('reward', 'communal2/texture/coin', { x: 152, scale: 0.66, tone: 'yellow' }),
  ]);
  const taskLoopType2 = sprite('taskLoopType2', card('Chosen'), { w: W, h: H, active: false });
  const loopTaskGuide = pointingHand('loopTaskGuide', {
    rank: eHand.Claim,
    // from the right, since the bar of the chests lies below
    x: 184,
    y: 0,
    scale: 0.8,
    angle: 62,
    play: 'dian1',
    active: false,
  });
  const taskLoop = node('taskLoop', { x: -1000 }, [
    node('bar', { x: -14 }, [taskLoopType1, taskLoopType2, icon, words, progress, claim, loopTaskGuide]),
  ]);
  bar.fillWith({
    taskLoop,
    taskLoopType1,
    taskLoopType2,
    taskLoopMask,
    loopTaskGuide,
    taskLoopProgress: progress.get(ProgressBar),
    taskLoopProgressDes: progress.child('text').get(Label),
    taskLoopDes: words.get(RichText),
    taskClaimTouchNode: claim,
    icon: icon.get(Sprite),
  });
  return node('loopTask', { use: [bar] }, [taskLoop]);
}
const breathing = () => new ComBreathe().set({ around: 1.08 });
