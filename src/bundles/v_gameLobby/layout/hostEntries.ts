import { handler, type Node } from '#engine';
import { eRedDotType } from '#game/data/eRedDotType';
import { menuButton } from '#game/kit/panelParts';
import { ComWobble } from '#game/motion/ComWobble';
import { ComPlatshow } from '#game/platform/ComPlatshow';
import { BUNDLE } from '../constants.ts';
import { Desktop } from '../menu/Desktop.ts';
import { SidebarBtn } from '../menu/SidebarBtn.ts';
import { redDot } from './entries.ts';

/** Entries shown only on hosts that support them. */
export function desktopEntry(): Node {
  const desktop = new Desktop();
  const options = { use: [desktop], click: handler(desktop, 'click', 'open') };
  return menuButton('desktopBtn', '添加桌面', `${BUNDLE}/texture/menu/desktop`, options, [
    redDot(eRedDotType.Desktop, 38, 28),
  ]);
}
export function sidebarEntry(): Node {
  const sidebar = new SidebarBtn();
  const douyinOnly = new ComPlatshow().set({ ttshow: true });
  const wobble = new ComWobble().set({ wobbleSpeed: 0.4, wobbleAngle: 5 });
  const options = { use: [douyinOnly, sidebar, wobble], click: handler(sidebar, 'click') };
  return menuButton('sidebarBtn', '侧边栏', `${BUNDLE}/texture/menu/sidebar`, options, [
    redDot(eRedDotType.Sidebar, 38, 28),
  ]);
}
