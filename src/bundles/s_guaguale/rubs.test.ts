import { expect, test } from 'vitest';
import type { Node, Point } from '#engine';
import { PanelDef } from '#game/PanelDef';
import { openPanel } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import { toPicture } from '#play/visibleNodes';
import { ScratchBase } from './ScratchBase.ts';
import { ScratchTicket } from './ScratchTicket.ts';

const INSET = 16;
const STRIPE = 40;

/** There and back from the top of a cell to its foot, a little inside its frame. */
function rub(surface: ScratchTicket, { x, y, width, height }: Node): void {
  const [left, right] = [x - width / 2 + INSET, x + width / 2 - INSET];
  const [top, bottom] = [y + height / 2 - INSET, y - height / 2 + INSET];
  const seen: Parameters<ScratchTicket['clearMask']>[1] = [];
  const wipe = (place: Point) => surface.clearMask(place, seen);
  wipe({ x: left, y: top });
  for (let stripe = 0; top - stripe * STRIPE >= bottom - 1; stripe++)
    for (let part = 1; part <= 6; part++) {
      const distance = ((right - left) * part) / 6;
      const down = top - (stripe + part / 6) * STRIPE;
      wipe({ x: stripe % 2 ? right - distance : left + distance, y: Math.max(bottom, down) });
    }
}

test('rubbing one cell free opens that cell and no other', async () => {
  const player = await openPanel('S_Guaguale', { GemCount: 5e11 }, { ad: 'watched', seed: 5 });
  await player.until(() => !player.sees('TransView'));
  await player.wait(1);
  const shop = UIManager.Instance.getUIByName(PanelDef.S_Guaguale)!;
  const wrong: string[] = [];
  let rubbed = 0;
  for (const key of Object.keys(shop.gameCnfs)) {
    await player.tap(key);
    await player.wait(2.5);
    const ticket = shop.content.children[0];
    const surface = ticket.get(ScratchTicket);
    const { winning, own } = ticket.get(ScratchBase);
    // this ticket prints its winning numbers uncovered
    const covered = key === 'daxiaopk' ? own : [...winning, ...own];
    const cells = covered.map(({ node }) => node);
    for (const cell of cells) {
      surface.reset();
      rubbed++;
      rub(surface, cell);
      const open = cells.filter((one) => surface.checkNode(one)).map(({ name }) => name);
      if (open.join() !== cell.name) wrong.push(`${key}: ${cell.name} opens "${open}"`);
    }
    await player.tap('closeBtn');
    await player.wait(0.5);
  }
  expect(rubbed).toBe(51);
  expect(wrong).toEqual([]);
  player.close();
});

test('what can be read counts', async () => {
  const player = await openPanel('S_Guaguale', { GemCount: 5e11 }, { ad: 'watched', seed: 5 });
  await player.until(() => !player.sees('TransView'));
  // from where to where the finger rubs beside the cell's middle, and how far above and below it
  for (const [key, kinds, from, to, ...heights] of [
    ['zuigaojiangjing', 'winning', 35, -35, 0],
    ['shilaiyunzhuan', 'winning', 35, -35, 0],
    ['ruiniaoyingfu', 'winning', 35, -35, 0],
    ['niuniudabiping', 'all', 265, -218, 0],
    // what the cards are worth, without the cards
    ['niuniudabiping', 'all', 270, 260, 0],
    ['chaojimajiang', 'own', 220, -220, 50, -50],
  ] as const) {
    await player.tap(key);
    await player.wait(key === 'chaojimajiang' ? 2.5 : 1);
    const { winning, own } = UIManager.Instance.getUIByName(PanelDef.S_Guaguale)!.content.children[0].get(ScratchBase);
    for (const cell of { winning, own, all: [...winning, ...own] }[kinds]) {
      const { x, y } = toPicture(cell.node.toWorld());
      for (const up of heights) await player.drag({ x: x + from, y: y - up }, { x: x + to, y: y - up }, 0.4);
      expect(cell.complete, `${key} ${cell.node.name}`).toBe(1);
    }
    await player.tap('closeBtn');
    await player.wait(0.5);
  }
  player.close();
});

test('a rub that begins on the paper beside the foil counts', async () => {
  const player = await openPanel('S_Guaguale', { GemCount: 5e11 });
  await player.until(() => !player.sees('TransView'));
  await player.tap('daxiaopk');
  await player.wait(1);
  const surface = UIManager.Instance.getUIByName(PanelDef.S_Guaguale)!.content.children[0].get(ScratchTicket);
  const { width, height } = surface.ticketNode;
  const [beside, middle] = [-width / 2 - 30, 0].map((x) => toPicture(surface.ticketNode.toWorld({ x, y: 0 })));
  await player.drag(beside, middle, 0.4);
  expect(surface.checkPosHit(width / 4, height / 2)).toBe(1);
  player.close();
});
