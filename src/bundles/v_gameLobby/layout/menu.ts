import {
  button,
  ClipPlayer,
  clip,
  handler,
  Label,
  type Node,
  type NodeOptions,
  node,
  ProgressBar,
  sprite,
  Widget,
} from '#engine';
import { eRedDotType } from '#game/data/eRedDotType';
import { textButton } from '#game/kit/ButtonFace';
import { eHand, pointingHand } from '#game/kit/PointingHand';
import { pill, progressBar } from '#game/kit/panelParts';
import { BEYOND, bright, COLOR } from '#game/kit/style';
import { ComBreathe } from '#game/motion/ComBreathe';
import { ComWobble } from '#game/motion/ComWobble';
import { BUNDLE } from '../constants.ts';
import type { GameLobby } from '../GameLobby.ts';
import { LevelSign } from '../hall/LevelSign.ts';
import { eTaskTipType, TaskFingerTip } from '../scene/TaskFingerTip.ts';
import { chestShelf } from './chestShelf.ts';
import { DOCK, dockEntry, type Entry, LEFT, RIGHT, redDot, sideEntry, videoMark } from './entries.ts';
import { desktopEntry, sidebarEntry } from './hostEntries.ts';

const FIRST = 206;
const STEP = 106;
/** Height of the bottom bar. */
const BAR = 148;
/** Wider than any screen. */
const LONG = 1400;

/** Everything that can be pressed round the hall. */
export function menu(lobby: GameLobby): Node {
  const whole = { left: 0, right: 0, top: 0, bottom: 0 };
  const rightUI = column(lobby, 'rightUI', 313, RIGHT, desktopEntry());
  rightUI.addChild(complaint(lobby));
  return node('uiList', { use: [new Widget(whole)] }, [
    column(lobby, 'leftUI', -313, LEFT, sidebarEntry()),
    rightUI,
    chestShelf(),
    bottomRow(lobby),
  ]);
}

function column(lobby: GameLobby, name: string, x: number, entries: Entry[], last: Node): Node {
  const buttons = entries.map((entry) => {
    const button = sideEntry(lobby, entry, EXTRAS[entry.key]?.());
    FINISH[entry.key]?.(button);
    return button;
  });
  buttons.push(last);
  buttons.forEach((button, i) => {
    button.y = -FIRST - STEP * i;
  });
  return node(name, { x, w: 110, h: 1334, anchor: [0.5, 1], use: [new Widget({ top: 0 })] }, buttons);
}

/** A pointing hand on a button that the story wants pressed. */
const fingerTip = (rank: eHand): Node =>
  pointingHand('guideTip', {
    rank,
    // from the hall's side, so that the button's name can be read
    x: -26,
    y: 14,
    scale: [-0.85, 0.85],
    angle: -62,
    active: false,
  });
/** Small, under the corner that belongs to the host. */
const complaint = (lobby: GameLobby): Node =>
  button('complaintBtn', { x: 16, y: -124, w: 84, h: 76, click: handler(lobby, 'click', 'complaint') }, [
    sprite('icon', `${BUNDLE}/texture/menu/complaint`, { scale: 0.62 }),
  ]);

/** Blinks beside the button that shows the current task again. */
const taskTip = (): Node =>
  pill('taskTipNode', { x: 132, y: 2, w: 152, h: 56, opacity: 0 }, [
    bright('text', '任务在这里', COLOR.dark, { size: 26, color: COLOR.gold }),
  ]);
/** Small letters, readable on colourful pictures. */
const countOn = (name: string, options: NodeOptions = {}): Node =>
  bright(name, '', COLOR.dark, { y: -12, size: 26, strokeWidth: 5, ...options });
const EXTRAS: Record<string, () => Node[]> = {
  timesReward: () => [videoMark(false), countOn('multipleCd', { active: false })],
  dotter: () => [countOn('times'), videoMark(true)],
  auto: () => [videoMark(true)],
  task: () => [taskTip()],
  mainLinePlot: () => [fingerTip(eHand.Story)],
  city: () => [fingerTip(eHand.City)],
};
const FINISH: Record<string, (button: Node) => void> = {
  timesReward: (button) => {
    button.child('name').name = 'title';
  },
  phone: (button) => phone(button.child('icon')),
  mainLinePlot: (button) => watch(button, eTaskTipType.StepOne),
  city: (button) => watch(button, eTaskTipType.StepTwo),
};
function watch(button: Node, taskType: eTaskTipType): void {
  button.add(new TaskFingerTip().fillWith({ taskType, guideTip: button.child('guideTip') }));
}

/** Shakes and shows a jumping letter when a message comes. */
function phone(icon: Node): void {
  const ring = clip({ loop: true, tracks: { '': { y: [0, 8, 0.1, 14, 0.2, 8, 0.3, 14, 0.4, 8, 1.4, 8] } } });
  const jump = clip({ loop: true, tracks: { '': { y: [0, 12, 0.25, 22, 0.5, 12, 1, 12] } }, ease: 'sineInOut' });
  const tip = sprite('tip', `${BUNDLE}/texture/phoneAlert`, { x: 34, y: 12, scale: 0.74, active: false });
  tip.add(new ClipPlayer().set({ clips: { iphone_tip1: jump } }));
  icon.addChild(tip);
  icon.add(new ClipPlayer().set({ clips: { iphone_tip2: ring } }));
  icon.add(new ComWobble().set({ wobbleSpeed: 0.12, wobbleAngle: 7, enabled: false }));
  icon.add(new ComBreathe().set({ around: 1.1, enabled: false }));
}

function bottomRow(lobby: GameLobby): Node {
  const y = 70;
  const guided = (name: string, x: number, height: number, button: Node) => node(name, { x, y: height }, [button]);
  const price = textButton('upgradeBtn', '升级', {
    size: 'L',
    w: 250,
    note: '0',
    price: true,
    click: handler(lobby, 'click', 'upgrade'),
  });
  const dot = redDot(eRedDotType.Upgrade, 112, 42);
  if (dot) price.addChild(dot);
  const level = progressBar('levelBar', { y: 138, w: 250, h: 38, text: '还差49级' });
  const sign = new LevelSign();

  const place = (entry: Entry, x: number) => {
    const button = dockEntry(lobby, entry);
    button.setPosition(x, y);
    return button;
  };
  const row = node('bottomUI', { w: 1000, h: BAR, anchor: [0.5, 0], use: [new Widget({ bottom: 0 }), sign] }, [
    sprite('bar', `${BUNDLE}/texture/dock`, { y: -BEYOND, w: LONG, h: BAR + BEYOND, anchor: [0.5, 0] }),
    place(DOCK.build, -311),
    guided('ladyGuide', -191, y, dockEntry(lobby, DOCK.employ)),
    guided('challengeGuide', 191, y, dockEntry(lobby, DOCK.challenge)),
    place(DOCK.trade, 311),
    level,
    guided('upgradeGuide', 0, 62, price),
  ]);
  sign.fillWith({ button: price, bar: level.get(ProgressBar), text: level.child('text').get(Label) });
  return row;
}
