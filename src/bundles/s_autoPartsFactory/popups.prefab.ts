import { handler, handlers, Label, node, type Prefab, Sprite, sprite } from '#engine';
import { textButton } from '#game/kit/ButtonFace';
import { confetti, rays, twinkle } from '#game/kit/celebration';
import { card, popupFrame } from '#game/kit/panelParts';
import { bright, COLOR, heading, small } from '#game/kit/style';
import { callToActionPulse } from '#game/motion/ComBreathe';
import { APFPopupGameFail } from './APFPopupGameFail.ts';
import { APFPopupGameLottery, PRIZES } from './APFPopupGameLottery.ts';
import { APFPopupGamePause } from './APFPopupGamePause.ts';
import { APFPopupGameWin } from './APFPopupGameWin.ts';
import { art } from './places.ts';
import { TOOL_NAMES, TOOLS, type ToolName } from './tools.ts';

const SCREEN = { w: 750, h: 1334 };

const APFPopupGamePausePrefab: Prefab = () => {
  const view = new APFPopupGamePause();
  const click = handlers(view, 'click');
  const button = { size: 'L' as const, w: 400 };
  return node('APFPopupGamePause', { ...SCREEN, use: [view] }, [
    popupFrame('暂停', { h: 590, w: 600, close: click('close') }, [
      textButton('goon', '继续游戏', { ...button, y: 142, tone: 'green', click: click('goon') }),
      textButton('restart', '重新开始', { ...button, y: 8, tone: 'blue', textX: -44, click: click('restart') }),
      node('cost', { x: 128, y: 12 }, [
        sprite('stamina', art('stamina'), { x: -18 }),
        bright('amount', '-1', 'blue', { x: 26, size: 38 }),
      ]),
      small('note', '零件和分数都会保留', { y: -66, size: 24 }),
      textButton('backLobby', '返回主页', { ...button, y: -150, tone: 'plain', click: click('backLobby') }),
    ]),
  ]);
};

const APFPopupGameFailPrefab: Prefab = () => {
  const view = new APFPopupGameFail();
  const click = handlers(view, 'click');
  const score = heading('score', '', { y: -70, size: 40, shrink: 520 });
  const button = { y: -206, size: 'L' as const };
  view.fillWith({ score: score.get(Label) });
  return node('APFPopupGameFail', { ...SCREEN, use: [view] }, [
    popupFrame('装不下啦', { h: 660 }, [
      sprite('heap', art('heap'), { y: 104 }),
      score,
      small('note', '复活后会腾出一半空间', { y: -120 }),
      textButton('quit', '放弃了', { y: -206, x: -182, w: 236, tone: 'plain', click: click('quit') }),
      textButton('relive', '免费复活', {
        ...button,
        x: 130,
        w: 340,
        tone: 'purple',
        use: [callToActionPulse()],
        click: click('relive'),
      }),
    ]),
  ]);
};

const APFPopupGameWinPrefab: Prefab = () => {
  const view = new APFPopupGameWin();
  const level = heading('level', '', { x: -130, y: 26, size: 36 });
  const score = heading('score', '', { x: 130, y: 26, size: 36, color: COLOR.red, shrink: 280 });
  const made = sprite('made', art('part/13'), { y: 206 });
  const gift = (name: ToolName, i: number) =>
    card(`${name}Card`, { x: (i - 1) * 204, y: -122, w: 192, h: 206 }, [
      sprite('icon', TOOLS[name].picture, { y: 46 }),
      heading('name', TOOLS[name].caption, { y: -16, size: 28 }),
      textButton(name, '免费获得', { y: -64, w: 176, size: 'S', tone: 'purple', click: handler(view, 'click', name) }),
    ]);
  view.fillWith({ level: level.get(Label), score: score.get(Label), made: made.get(Sprite) });
  return node('APFPopupGameWin', { ...SCREEN, use: [view] }, [
    popupFrame('合成成功', { h: 900 }, [
      rays('light', { y: 224, scale: 0.8 }),
      made,
      twinkle('twinkle', { y: 220, w: 520, h: 260 }),
      level,
      score,
      ...TOOL_NAMES.map(gift),
      textButton('nextLevel', '下一关', { y: -330, size: 'L', w: 360, click: handler(view, 'click', 'nextLevel') }),
      confetti('confetti', { y: -200 }),
    ]),
  ]);
};

const APFPopupGameLotteryPrefab: Prefab = () => {
  const view = new APFPopupGameLottery();
  const wheel = sprite(
    'wheel',
    art('wheel'),
    {},
    PRIZES.map(({ tool, count }, i) =>
      node('prize', { angle: -i * (360 / PRIZES.length) }, [
        sprite('icon', TOOLS[tool].picture, { y: 178 }),
        bright('count', `×${count}`, 0x5a3210, { y: 120, size: 34 }),
      ]),
    ),
  );
  view.fillWith({ wheel });
  return node('APFPopupGameLottery', { ...SCREEN, use: [view] }, [
    popupFrame('抽奖机会', { h: 860, close: handler(view, 'click', 'close') }, [
      node('disc', { y: 62 }, [sprite('rim', art('wheelRim')), wheel, sprite('hub', art('wheelHub'))]),
      textButton('lottery', '转一次', {
        y: -316,
        size: 'L',
        w: 360,
        tone: 'purple',
        click: handler(view, 'click', 'lottery'),
      }),
    ]),
  ]);
};

export const popups: Record<string, Prefab> = {
  APFPopupGamePause: APFPopupGamePausePrefab,
  APFPopupGameFail: APFPopupGameFailPrefab,
  APFPopupGameWin: APFPopupGameWinPrefab,
  APFPopupGameLottery: APFPopupGameLotteryPrefab,
};
