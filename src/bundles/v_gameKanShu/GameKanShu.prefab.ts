import {
  Button,
  figure,
  fillParent,
  handler,
  Label,
  type Node,
  node,
  type Prefab,
  ProgressBar,
  Skeleton,
  sprite,
  Widget,
} from '#engine';
import { textButton } from '#game/kit/ButtonFace';
import { CoverScreen } from '#game/kit/CoverScreen';
import { pointingHand } from '#game/kit/PointingHand';
import { pill, progressBar } from '#game/kit/panelParts';
import { bright, COLOR } from '#game/kit/style';
import { ComBreathe } from '#game/motion/ComBreathe';
import { ChangeMaterial } from '#game/widgets/ChangeMaterial';
import { backStrip } from '#game/widgets/UIHudBack';
import { BUNDLE } from './constants.ts';
import { GameKanShu } from './GameKanShu.ts';
import { FuFuBaoJiCd, JiSuKanKanCd, type ToolCd, ZiDongKanShuCd } from './ToolCd.ts';
import type { ToolKey } from './VideoTools.ts';

const art = (name: string) => `${BUNDLE}/texture/${name}`;
const spine = (name: string) => `${BUNDLE}/spine/${name}`;
const INK = 0x3a2213;
const VIOLET = 0x40158f;
/** Hits fall on the middle of the trunk. */
const TRUNK = { x: 18, y: -84 };

type ToolName = 'jisukankanBtn' | 'fufubaojiBtn' | 'zidongkanshuBtn' | 'huhudaikanBtn';
interface Tool {
  /** Also the name of its icon. */
  key: ToolKey;
  title: string;
  benefit: string;
  x: number;
  Bar?: new () => ToolCd;
}
const TOOLS: Record<ToolName, Tool> = {
  jisukankanBtn: { key: 'jisukankan', title: '极速砍砍', benefit: '一下顶三下', x: -273, Bar: JiSuKanKanCd },
  fufubaojiBtn: { key: 'fufubaoji', title: '斧斧暴击', benefit: '全是金丝楠', x: -91, Bar: FuFuBaoJiCd },
  zidongkanshuBtn: { key: 'zidongkanshu', title: '自动砍树', benefit: '离开也在砍', x: 91, Bar: ZiDongKanShuCd },
  huhudaikanBtn: { key: 'huhuDaijJia', title: '虎虎代砍', benefit: '一斧一大堆', x: 273 },
};
function toolButton(view: GameKanShu, name: ToolName): Node {
  const { key, title, benefit, x, Bar } = TOOLS[name];
  const plain = node('plain', {}, [
    bright('benefit', benefit, VIOLET, { y: -46, size: 24, strokeWidth: 3, color: 0xfff0c4 }),
    sprite('video', 'communal2/texture/video', { x: 58, y: 48, scale: 0.8 }),
  ]);
  const made = sprite(name, art('plate/idle'), { x, y: 82 }, [
    sprite('icon', art(`tool/${key}`), { x: -6, y: 40 }),
    bright('title', title, VIOLET, { y: -16, size: 34 }),
    plain,
  ]);
  made.add(new Button().set({ click: [handler(view, 'click', key)] }));
  if (!Bar) {
    made.add(new ChangeMaterial().set({ includeChild: true }));
    return made;
  }
  const left = progressBar('bar', { y: -46, w: 146, h: 26, tone: 'yellow' });
  const seconds = bright('seconds', '', INK, { x: 50, y: 50, size: 48, color: COLOR.gold });
  made.addChild(left);
  made.addChild(seconds);
  made.add(new Bar().fillWith({ progressBar: left.get(ProgressBar), cdLabel: seconds.get(Label), plain }));
  return made;
}

export const GameKanShuPrefab: Prefab = () => {
  const view = new GameKanShu();
  const tree = figure('tree', spine('tree'), { x: -125, y: -330 });
  const hint = pointingHand('guide_finger', { x: 20, y: -40, play: 'dian2' }, [
    pill('hint', { y: 96, w: 420, h: 60 }, [bright('text', '点大树，砍木头换钱！', INK, { size: 34, y: 2 })]),
  ]);
  const tiger = figure('huhudaikanSpine1', spine('huhu'), { scale: 1.12, active: false });
  const entrance = figure('huhudaikanSpine2', spine('huhuGo'), { y: 120, active: false });
  const progress = progressBar('progress', { w: 330, h: 46, tone: 'yellow' });
  const touchRing = sprite('touchRing', 'communal2/texture/light/ring', { active: false });
  const upgradeBtn = textButton('upgradeBtn', '升级', {
    size: 'L',
    tone: 'purple',
    w: 330,
    note: '升级奖励翻10倍',
    use: [new ComBreathe()],
    y: 240,
    active: false,
    click: handler(view, 'click', 'upgrade'),
  });
  const kanshuTouch = node('kanshuTouch', { w: 750, h: 1334, use: [fillParent()] });
  const jisukankan = toolButton(view, 'jisukankanBtn');
  const fufubaoji = toolButton(view, 'fufubaojiBtn');
  const zidongkanshu = toolButton(view, 'zidongkanshuBtn');
  const huhudaikan = toolButton(view, 'huhudaikanBtn');
  const kanshuFilingsFrame = node('kanshuFilingsFrame');
  const kanshuAxeFrame = node('kanshuAxeFrame', TRUNK);
  const kanshuEffectFrame = node('kanshuEffectFrame');
  const kanshuDropFrame = node('kanshuDropFrame', { y: 176 });
  const kanshuTipFrame = node('kanshuTipFrame', { y: 60 });
  view.fillWith({
    kanshuFilingsFrame,
    kanshuAxeFrame,
    kanshuEffectFrame,
    kanshuDropFrame,
    kanshuTipFrame,
    touchRing,
    upgradeBtn,
    jisukankanBtn: jisukankan.get(Button),
    fufubaojiBtn: fufubaoji.get(Button),
    zidongkanshuBtn: zidongkanshu.get(Button),
    huhudaikanBtn: huhudaikan.get(Button),
    kanshuTouch,
    tree: tree.get(Skeleton),
    guide_finger: hint.get(Skeleton),
    huhudaikanSpine1: tiger.get(Skeleton),
    huhudaikanSpine2: entrance.get(Skeleton),
    progressLabel: progress.child('text').get(Label),
    progressBar: progress.get(ProgressBar),
  });
  return node('GameKanShu', { w: 750, h: 1334, use: [view, fillParent()] }, [
    node('content', { w: 750, h: 1334, use: [fillParent()] }, [
      sprite('grove', art('grove'), { use: [new CoverScreen()] }),
      tree,
      kanshuFilingsFrame,
      kanshuAxeFrame,
      kanshuEffectFrame,
      hint, // behind the wood, which tools may bring before the first tap
      node('helper', { x: 212, y: -410 }, [tiger]),
      kanshuDropFrame,
      kanshuTipFrame,
      kanshuTouch,
      touchRing,
      node('goal', { y: 0, w: 400, h: 60, use: [new Widget({ top: 126 })] }, [
        progress,
        sprite('axe', art('dropProp/mu1'), { x: -176, scale: 0.62, angle: 12 }),
      ]),
      node('tools', { w: 750, h: 0, use: [new Widget({ bottom: 0 })] }, [
        upgradeBtn,
        jisukankan,
        fufubaoji,
        zidongkanshu,
        huhudaikan,
      ]),
      entrance,
      backStrip(handler(view, 'closeKanshu')),
    ]),
  ]);
};
