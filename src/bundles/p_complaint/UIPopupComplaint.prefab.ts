import { BlockInput, button, EditBox, editBox, figure, handler, type Node, node, type Prefab, sprite } from '#engine';
import { textButton } from '#game/kit/ButtonFace';
import { rays } from '#game/kit/celebration';
import { card, popupFrame, speechBubble, well } from '#game/kit/panelParts';
import { COLOR, heading, small } from '#game/kit/style';
import { REASONS, type Reason, UIPopupComplaint } from './UIPopupComplaint.ts';

const H = 1030;
const ROW = { w: 598, h: 82 };
const MARK_X = 248;
const FIELD = { w: 634, h: 124 };
const CAPTIONS: Record<Reason, string> = {
  falseAdvertising: '虚假宣传',
  dataLoss: '数据丢失',
  gameFreezes: '游戏卡住不动',
  unableToWatchAds: '广告看不了',
  contentNotMatch: '内容与描述不符',
};
const left = { anchor: [0, 0.5] as [number, number], align: 'left' as const };

export const UIPopupComplaintPrefab: Prefab = () => {
  const view = new UIPopupComplaint();
  const box = () => sprite('box', 'p_complaint/texture/box', { x: MARK_X, y: 2 });
  const row = (reason: Reason, i: number): Node => {
    const mark = `${reason}Btn` as const;
    return button(reason, { ...ROW, y: 175 - i * 87, press: 0.98, click: handler(view, 'click', mark) }, [
      card('card', ROW),
      box(),
      node(mark, {}, [
        card('chosen', { ...ROW, look: 'Chosen' }),
        box(),
        sprite('tick', 'communal2/texture/tick', { x: MARK_X, y: 4, scale: 0.72 }),
      ]),
      sprite('icon', `p_complaint/texture/reason/${reason}`, { x: -250, y: 3 }),
      heading('caption', CAPTIONS[reason], { ...left, x: -204, y: 2, size: 32 }),
    ]);
  };
  const reasons = well({ w: 634, h: 450, y: 16 }, REASONS.map(row));
  const mark = (reason: Reason) => reasons.child(`${reason}/${reason}Btn`);
  const words = editBox(
    'editBox',
    {
      ...FIELD,
      y: -284,
      size: 28,
      line: 36,
      font: 'text',
      color: 0xffad00,
      shrink: undefined,
      wrap: FIELD.w - 100,
      maxLines: 3,
      maxLength: 50,
      placeholder: '反馈内容',
      ended: handler(view, 'editEnded'),
    },
    [
      sprite('field', 'p_complaint/texture/field', FIELD),
      sprite('pencil', 'p_complaint/texture/pencil', { x: 276, y: -20 }),
    ],
  );
  const submitBtn = textButton('submitBtn', '提交', {
    y: -420,
    size: 'L',
    w: 340,
    tone: 'green',
    click: handler(view, 'click', 'submit'),
  });
  const afterCommitedView = node('afterCommited', {}, [
    sprite('panel', 'communal2/texture/panel', { w: 690, h: H, use: [new BlockInput()] }),
    rays('light', { y: 90, scale: 0.86 }),
    figure('lady', 'r_gameHead/spine/mi01', { y: -90, scale: 1.3, play: 'idle2' }),
    heading('thanks', '感谢您的反馈！', { y: -170, size: 52, color: COLOR.red }),
    small('wish', '祝老板今天也日进斗金', { y: -236, size: 30 }),
  ]);
  const bubble = speechBubble('words', '哪里不舒服，您尽管说！\n我拿小本本记着呢', {
    x: 106,
    y: 352,
    w: 372,
    size: 28,
    tail: 'beside',
  });
  view.fillWith({
    falseAdvertisingBtn: mark('falseAdvertising'),
    dataLossBtn: mark('dataLoss'),
    gameFreezesBtn: mark('gameFreezes'),
    unableToWatchAdsBtn: mark('unableToWatchAds'),
    contentNotMatchBtn: mark('contentNotMatch'),
    editBox: words.get(EditBox),
    submitBtn,
    afterCommitedView,
  });
  return node('UIPopupComplaint', { w: 750, h: 1334, use: [view] }, [
    popupFrame('意见反馈', { h: H, close: handler(view, 'click', 'close') }, [
      figure('lady', 'r_gameHead/spine/mi01', { x: -196, y: 100, scale: 1.16, play: 'idle2' }),
      bubble,
      reasons,
      words,
      small('hint', '勾选一项，或者写上几句', { y: -420, size: 28 }),
      submitBtn,
      afterCommitedView,
    ]),
  ]);
};
