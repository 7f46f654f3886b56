import { handler, Label, type Node, node, type Prefab, RichText, richText, sprite } from '#engine';
import { LADY_BONUS_LEVEL } from '#game/data/PlayerFormula';
import { textButton } from '#game/kit/ButtonFace';
import { popupFrame } from '#game/kit/panelParts';
import { bright, COLOR, heading, small } from '#game/kit/style';
import { callToActionPulse } from '#game/motion/ComBreathe';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import { LEGEND, REWARDS } from './rewards.ts';
import { UIPopupSignIn } from './UIPopupSignIn.ts';

const STEP = { x: 212, y: 238 };
const LAST = 7;

/** Over the reward: a veil and the tick. */
const claimed = (w: number, h: number, x: number, y: number): Node =>
  node('claimed', {}, [
    sprite('veil', 'communal2/texture/card', { w, h, opacity: 110 }),
    sprite('tick', 'communal2/texture/tick', { x, y }),
  ]);
const rank = (text: string, x: number, y: number, size: number): Node =>
  bright('rank', text, 0xb03a00, { x, y, size, angle: 8, color: COLOR.gold });

function dayCell(day: number): Node {
  const { text, mark } = REWARDS[day];
  return node(`day${day}`, { x: ((day - 1) % 3) * STEP.x - STEP.x, y: day > 3 ? 0 : STEP.y }, [
    sprite('card', 'p_signin/texture/day'),
    sprite('select', 'p_signin/texture/today'),
    bright('day', `第${day}天`, 0x154c8c, { y: 84, size: 30 }),
    sprite('icon', `p_signin/texture/reward/${day}`, { y: -4 }),
    heading('text', text, { y: -81, size: 26, shrink: 178 }),
    mark !== undefined && rank(mark, 62, 34, 36),
    claimed(192, 212, 62, -22),
  ]);
}
/** The last day has a larger cell. */
function lastCell(): Node {
  const { text, mark } = REWARDS[LAST];
  const bonus = 100 * Number(ConfigMgr.Instance.getLadyInfoById(LEGEND)!.overshoot);
  return node(`day${LAST}`, { y: -STEP.y }, [
    sprite('select', 'communal2/texture/card', { w: 640, h: 234, color: 0xffb020 }),
    sprite('card', 'p_signin/texture/lastDay'),
    bright('day', `第${LAST}天`, 0x40158f, { x: 112, y: 58, size: 34 }),
    bright('text', text, 0x40158f, { x: 112, y: 2, size: 52, color: 0xffe27a }),
    bright('bonus', `${LADY_BONUS_LEVEL}级后 点击收益 +${bonus}%`, 0x40158f, { x: 112, y: -54, size: 27, shrink: 330 }),
    rank(mark!, -64, 66, 44),
    claimed(616, 206, -84, -50), // on the right it would hide the end of the bonus
  ]);
}

export const UIPopupSignInPrefab: Prefab = () => {
  const view = new UIPopupSignIn();
  const count = richText('signDayCount', '', { y: 436, size: 32, font: 'title' });
  const hint = small('hint', '', { y: -464, size: 26 });
  const button = { y: -382, w: 400, size: 'L' as const };
  const dayList = node('dayList', { y: 50 }, [...[1, 2, 3, 4, 5, 6].map(dayCell), lastCell()]);
  const signInBtn = textButton('signInBtn', '签到', {
    ...button,
    use: [callToActionPulse()],
    click: handler(view, 'click', 'sign'),
  });
  const reSignInBtn = textButton('reSignInBtn', '再签一次', {
    ...button,
    tone: 'purple',
    use: [callToActionPulse()],
    click: handler(view, 'click', 'signAgain'),
  });
  view.fillWith({ dayList, signInBtn, reSignInBtn, signDayCount: count.get(RichText), hint: hint.get(Label) });
  return node('UIPopupSignIn', { w: 750, h: 1334, use: [view] }, [
    popupFrame('七日签到', { h: 1040, ribbon: 430, close: handler(view, 'click', 'close') }, [
      count,
      dayList,
      signInBtn,
      reSignInBtn,
      hint,
    ]),
  ]);
};
