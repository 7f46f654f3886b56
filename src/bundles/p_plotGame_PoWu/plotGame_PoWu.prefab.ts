import {
  BlockInput,
  figure,
  fillParent,
  handlers,
  Label,
  node,
  type Prefab,
  particles,
  Skeleton,
  Sprite,
  sprite,
  Widget,
} from '#engine';
import { textButton } from '#game/kit/ButtonFace';
import { pill } from '#game/kit/panelParts';
import { bright } from '#game/kit/style';
import { hintHand } from '#game/plot/HintHand';
import { roomOptions } from '#game/plot/homeRoom';
import { choiceBox, ending, workButton } from './overlays.ts';
import { plotGame_PoWu } from './plotGame_PoWu.ts';
import { eRepairItem, REPAIRS_TO_WIN } from './repairs.ts';
import { art, brokenThings, MOUSE, SIZE, spine, TOILET, WINDOW } from './things.ts';

export const plotGame_PoWuPrefab: Prefab = () => {
  const view = new plotGame_PoWu();
  const press = handlers(view, 'click');
  const broken = brokenThings(view);
  const boy = figure('boySp', spine('boy'), { scale: SIZE, active: false });
  const lamp = figure('dengBao', spine('dengBao'), { x: 110, y: 470 });
  const bars = figure('bars', spine('baozhi'));
  const newWindow = figure('windowMuban', spine('muban'), { ...WINDOW, active: false });
  const count = bright('completeLabel', '修复破旧的房屋:0/6', 0x3a2213, { size: 32, y: 2 });
  const verdict = sprite('verdict', null, { z: 19, active: false });
  const overWindow = node('baozhi', { ...WINDOW, active: false }, [bars]);
  const film = figure('baoxianmo', spine('baoxianmo'), { x: TOILET.x - 18, y: TOILET.y - 56, z: 7, active: false });
  const gunlunNode = figure('gunlunNode', spine('mouse'), { ...MOUSE, z: 4, play: 'idle2', active: false });
  const snowNode = particles('snowNode', {
    ...WINDOW,
    w: 180,
    h: 190,
    z: 8,
    everywhere: true,
    rate: 20,
    life: [1.6, 2.8],
    speed: [90, 190],
    direction: -35,
    spread: 40,
    size: [9, 20],
  });
  const mouseFly = figure('mouseFly', spine('mouseFly'), { ...MOUSE, z: 30, active: false });
  const boom = figure('boom', spine('boom'), { x: -196, y: 0, z: 30, active: false });
  const boom2 = figure('boom2', spine('boom'), { ...TOILET, z: 30, active: false });
  const peng2 = figure('peng2', spine('peng2'), { z: 31, active: false });
  const tipNode = pill('tipNode', { w: 600, h: 60, z: 10, active: false, use: [new Widget({ bottom: 20 })] }, [
    bright('tip', '点一点坏掉的东西，选个办法修好它', 0x3a2213, { size: 30, y: 2 }),
  ]);
  const uiNode = node('uiNode', { z: 20, active: false }, [choiceBox(view)]);
  const hand = hintHand([]);
  const levelHomeBtn = workButton('levelHomeBtn', press('levelHome'));
  const levelHomeMove = workButton('levelHomeMove', press('levelHome')).set({ y: 0 });
  const winNode = ending(
    'winNode',
    '焕然一新',
    'win',
    '凑合能住了，发财再装修！',
    textButton('winClose', '确认', { size: 'L', tone: 'green', click: press('winClose') }),
  );
  const loseNode = ending(
    'loseNode',
    '越修越破',
    'lose',
    `夏树：你这是拆房子！至少修好${REPAIRS_TO_WIN}样嘛！`,
    textButton('reset', '重新挑战', { size: 'L', click: press('reset') }),
  );
  const jumpBtn = textButton('jumpBtn', '跳过', {
    size: 'S',
    w: 150,
    tone: 'purple',
    z: 50,
    click: press('jump'),
    use: [new Widget({ left: 20, top: 26 })],
  });
  view.fillWith({
    ...broken,
    useItemNode: { [eRepairItem.baozhi]: overWindow, [eRepairItem.baoxianmo]: film },
    gunlunNode,
    snowNode,
    mouseFly,
    boom,
    boom2,
    peng2,
    tipNode,
    uiNode,
    hand,
    levelHomeBtn,
    levelHomeMove,
    winNode,
    loseNode,
    jumpBtn,
    boySp: boy.get(Skeleton),
    dengBao: lamp.get(Skeleton),
    baozhi: bars.get(Skeleton),
    windowMuban: newWindow.get(Skeleton),
    completeLabel: count.get(Label),
    verdict: verdict.get(Sprite),
  });

  return node('plotGame_PoWu', { w: 750, h: 1334, use: [view, fillParent(), new BlockInput()] }, [
    node('home', { ...roomOptions(), z: -5 }, [
      sprite('room', art('room'), { z: -5 }),
      lamp,
      ...broken.itemNodeList,
      overWindow,
      film,
      newWindow,
      node('floor', { x: -230, y: -200, z: 5 }, [boy]),
      gunlunNode,
      snowNode,
      mouseFly,
      boom,
      boom2,
      peng2,
    ]),
    tipNode,
    pill('progress', { w: 400, h: 60, z: 10, use: [new Widget({ top: 104 })] }, [count]),
    uiNode,
    hand,
    verdict,
    levelHomeBtn,
    levelHomeMove,
    winNode,
    loseNode,
    jumpBtn,
  ]);
};
