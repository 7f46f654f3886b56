import { figure, handlers, Label, node, type Prefab, sprite } from '#engine';
import { HIGHEST_COMBO } from '#game/data/PlayerDataMgr';
import { LADY_BONUS_LEVEL } from '#game/data/PlayerFormula';
import { textButton } from '#game/kit/ButtonFace';
import { listRow, popupFrame, speechBubble } from '#game/kit/panelParts';
import { bright, COLOR, small } from '#game/kit/style';
import { FightingFailPopup } from './FightingFailPopup.ts';

const ROW = { w: 634 };
const BUTTON = { x: 232, w: 154, size: 'S' as const };

export const FightingFailPopupPrefab: Prefab = () => {
  const view = new FightingFailPopup();
  const press = handlers(view, 'click');
  const count = bright('dotterCount', '', 'purple', { x: 10, y: 24, size: 34, anchor: [0, 0.5], align: 'left' });
  const tool1 = listRow('tool1', {
    ...ROW,
    y: -14,
    picture: 'communal2/texture/tapHand',
    tone: 'purple',
    title: '连点器',
    text: '一次点击=1次',
  });
  tool1.addChild(count);
  // "one tap = 1" alone would sound like a tool that does nothing
  tool1.addChild(small('most', `最高${HIGHEST_COMBO}次`, { x: -20, y: -20, anchor: [0, 0.5], color: COLOR.green }));
  tool1.addChild(textButton('useBtn', '立即启用', { ...BUTTON, x: 210, w: 198, tone: 'purple', click: press('use') }));
  view.fillWith({ tool1, dotterCount: count.get(Label), dotterDes: tool1.child('des').get(Label) });
  return node('FightingFailPopup', { w: 750, h: 1334, use: [view] }, [
    popupFrame('很遗憾挑战失败了', { h: 932, ribbon: 480 }, [
      figure('lady', 'r_gameHead/spine/mi01', { x: -214, y: 136, scale: 0.82, play: 'idle2' }),
      speechBubble('advice', '提升等级，招募员工，购买企业\n会让你更强哦！', {
        x: 90,
        y: 262,
        w: 420,
        size: 28,
        tail: 'beside',
      }),
      sprite('tip', 'communal2/texture/banner', { y: 84, w: 420, h: 84 }, [
        bright('text', '挑战神器！', 0xa3201f, { size: 40, y: 2 }),
      ]),
      tool1,
      listRow(
        'secretary',
        {
          ...ROW,
          y: -140,
          picture: 'r_gameHead/head/lady01',
          tone: 'green',
          title: '秘书',
          text: `升级秘书到${LADY_BONUS_LEVEL}级， 点击翻倍`,
        },
        [textButton('toSecretaryBtn', '前往秘书', { ...BUTTON, tone: 'blue', click: press('toSecretary') })],
      ),
      listRow(
        'upgrade',
        {
          ...ROW,
          y: -266,
          picture: 'communal2/texture/up',
          tone: 'yellow',
          title: '升级',
          text: '提升等级，增加 点击收益',
        },
        [textButton('toUpgradeBtn', '前往升级', { ...BUTTON, tone: 'blue', click: press('toUpgrade') })],
      ),
      textButton('restartBtn', '重新挑战', { x: 130, y: -384, w: 300, click: press('restart') }),
      textButton('backBtn', '确认返回', { x: -182, y: -384, w: 236, tone: 'plain', click: press('back') }),
    ]),
  ]);
};
