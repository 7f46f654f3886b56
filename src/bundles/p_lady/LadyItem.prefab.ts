import {
  type ButtonOptions,
  button,
  handler,
  Label,
  type Node,
  node,
  Particles,
  type Prefab,
  particles,
  row,
  Sprite,
  sprite,
} from '#engine';
import { showTooDear } from '#game/kit/ButtonFace';
import { bright, COLOR, heading, RANK_TONES, small, type Tone } from '#game/kit/style';
import { ComBreathe } from '#game/motion/ComBreathe';
import { rattle } from '#game/motion/rattle';
import { BUST_SIZE, eLadyItemBtn, LadyItem } from './LadyItem.ts';

export const CARD = { w: 312, h: 580 };
/** Middle of the buttons, relative to the middle of the card. */
export const BUTTON_Y = -224;
const BUTTON = { y: BUTTON_Y, w: 270, h: 84 };
const PORTRAIT = { y: 102, w: 290, h: 352 };
const BACK = { y: PORTRAIT.y + 4, w: 272, h: 330 };

const COIN = () => sprite('coin', 'communal2/texture/coin', { w: 32, h: 32 });

/** A button with a caption above another line. */
function cardButton(name: string, tone: Tone, caption: string, line: Node, click?: ButtonOptions['click']): Node {
  const made = button(name, { ...BUTTON, click }, [
    caption !== '' && bright('caption', caption, tone, { size: 30, y: 18 }),
    line,
  ]);
  made.add(new Sprite().set({ keepSize: true, picture: `communal2/texture/buttonM/${tone}` }));
  return made;
}
const value = (name: string, tone: Tone, size = 26) => bright(name, '', tone, { size, shrink: 220 });
const layout = (y: number, children: Node[]) => row('Layout', { y, h: 40, gap: 6, fit: true }, children);

function dateButton(view: LadyItem) {
  const yuehuiLock = sprite('yuehuiLock', 'communal2/texture/lock', { x: 28, y: 24, scale: 0.5 });
  const breathe = new ComBreathe().set({ enabled: false });
  const click = handler(view, 'assignationBtn');
  const yuehui = button('yuehui', { x: 104, y: 232, w: 84, h: 90, use: [breathe], click }, [
    sprite('plate', 'communal2/texture/menuPlate', { scale: 0.84 }),
    sprite('heart', 'communal2/texture/heart', { y: 6, scale: 0.78 }),
    bright('text', '约会', 0x8e1b20, { size: 24, y: -32 }),
    yuehuiLock,
  ]);
  return { yuehui, yuehuiLock };
}
/** In the order of `eLadyItemBtn`. */
function buttons(view: LadyItem): Node[] {
  const padlock = sprite('lock', 'communal2/texture/lock', { w: 32, h: 36 });
  const made = [
    cardButton(
      'freeUpLevel',
      'purple',
      '',
      node('content', {}, [
        sprite('video', 'communal2/texture/video', { x: -56, y: 18, h: 34 }),
        bright('caption', '免费升级', 'purple', { size: 28, x: 25, y: 18 }),
      ]),
      handler(view, 'freeUpLevel'),
    ),
    cardButton('get', 'green', '雇佣', layout(-15, [COIN(), value('valueLabel', 'green')]), handler(view, 'getBtn')),
    cardButton('upLevel', 'yellow', '升级', layout(-15, [COIN(), value('valueLabel', 'yellow')])),
    cardButton('lock', 'grey', '', layout(4, [padlock, value('Label', 'grey', 26)])),
    button('max', BUTTON, [
      sprite('tick', 'communal2/texture/tick', { x: -64, scale: 0.6 }),
      heading('text', '已满级', { x: 18, size: 34, color: COLOR.green }),
    ]),
  ];
  rattle(padlock, made[eLadyItemBtn.lock]);
  const unpaid = value('valueLabel', 'purple');
  showTooDear(unpaid.get(Label), 'purple', true); // it only shows while the cash is too little
  made[eLadyItemBtn.freeUpLevel].addChild(layout(-15, [COIN(), unpaid]));
  return made;
}

export const LadyItemPrefab: Prefab = () => {
  const view = new LadyItem();
  const inTones = (name: string) => RANK_TONES.map((tone) => `communal2/texture/${name}/${tone}`);
  const frames = inTones('tile');
  const plates = inTones('namePlate');

  const frame = sprite('kuangBg', frames[0], PORTRAIT);
  const back = sprite('iconBg', null, BACK);
  const bust = sprite('iconSp', null, { y: BACK.y - BACK.h / 2, scale: BUST_SIZE });
  const plate = sprite('tiaoBg', plates[0], { y: -74, w: 240, h: 60 });
  const name = bright('name', '', COLOR.dark, { y: -71, size: 34, shrink: 200 });
  const badge = sprite('levelBg', plates[0], { x: -92, y: 262, w: 112, h: 52 });
  const level = bright('level', '', COLOR.dark, { x: -92, y: 265, size: 28 });
  const income = heading('income', '', { y: -126, size: 30, shrink: 280 });
  const also = small('unlock2Label', '', { y: -159, size: 26, shrink: 280 });
  const sparks = particles('sparks', {
    y: BACK.y,
    w: BACK.w,
    h: BACK.h * 0.7,
    everywhere: true,
    emitting: false,
    pictures: ['communal2/texture/heart', 'communal2/texture/light/star'],
    rate: 90,
    life: [0.5, 0.9],
    speed: [140, 320],
    gravity: -300,
    size: [18, 38],
    grow: 0.5,
    colors: [0xffffff, 0xffe27a],
  });

  const lockMask = sprite('lockMask', 'communal2/texture/white', { ...BACK, color: 0x4a3a7c, opacity: 64 });
  const date = dateButton(view);
  const buttnList = buttons(view);
  view.fillWith({
    rankBgList: frames,
    levelList: plates,
    tiaoList: plates,
    iconBg: back.get(Sprite),
    iconSp: bust.get(Sprite),
    kuangBg: frame.get(Sprite),
    levelBg: badge.get(Sprite),
    tiaoBg: plate.get(Sprite),
    nameLabel: name.get(Label),
    levelLabel: level.get(Label),
    incomeLabel: income.get(Label),
    unlock2Label: also.get(Label),
    sparks: sparks.get(Particles),
    lockMask,
    buttnList,
    ...date,
  });
  return node('LadyItem', { ...CARD, use: [view] }, [
    sprite('card', 'communal2/texture/card', CARD),
    frame,
    back,
    sparks, // behind her: they hide no face
    bust,
    lockMask,
    badge,
    level,
    plate,
    name,
    income,
    also,
    date.yuehui,
    ...buttnList,
  ]);
};
