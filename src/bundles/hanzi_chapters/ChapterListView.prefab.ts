import { BlockInput, button, fillParent, handler, Label, node, PageView, type Prefab, pageView, sprite } from '#engine';
import { CoverScreen } from '#game/kit/CoverScreen';
import { pill, titleRibbon } from '#game/kit/panelParts';
import { bright, COLOR } from '#game/kit/style';
import { backStrip } from '#game/widgets/UIHudBack';
import { CARD, chapterItem } from './ChapterItem.prefab.ts';
import { ChapterListView } from './ChapterListView.ts';

const GAP = 18;
const [DX, DY] = [(CARD.w + GAP) / 2, CARD.h + GAP];

const arrow = (name: string, x: number) =>
  button(name, { x, y: -468, w: 110, h: 96 }, [
    sprite('look', 'communal2/texture/backButton', { scale: [x < 0 ? 1 : -1, 1] }),
  ]);

export const ChapterListViewPrefab: Prefab = () => {
  const view = new ChapterListView();
  const pages = pageView('levelPage', { w: 750, h: 3 * DY + 20, y: 8 });
  const count = bright('pageLbl', '', COLOR.dark, { size: 40, y: 1 });
  const preBtn = arrow('preBtn', -190);
  const nextBtn = arrow('nextBtn', 190);
  // below the footlights, which stand lower on an unfolded phone: the dots would be lost among them
  const indicatorNode = node('indicatorNode', { y: -602 });
  const pager = node('pager', {}, [pill('pages', { y: -468, w: 180, h: 64 }, [count]), preBtn, nextBtn, indicatorNode]);
  const everywhere = fillParent();
  view.fillWith({
    itemPrefab: chapterItem,
    itemPositions: [DY, 0, -DY].flatMap((y) => [-DX, DX].map((x) => ({ x, y }))),
    levelPage: pages.get(PageView),
    pageLbl: count.get(Label),
    preBtn,
    nextBtn,
    indicatorNode,
    pager,
  });
  return node('ChapterListView', { w: 750, h: 1334, use: [view, everywhere] }, [
    sprite('theatre', 'hanzi_chapters/texture/theatre', { use: [new CoverScreen(), new BlockInput()] }),
    titleRibbon('趣味关卡', { y: 516 }),
    pages,
    pager,
    backStrip(handler(view, 'clickBack')),
  ]);
};
