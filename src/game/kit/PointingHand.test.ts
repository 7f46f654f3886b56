import { afterEach, expect, test } from 'vitest';
import { app, BlockInput, button, type Node, node } from '#engine';
import { Player } from '#play/Player';
import { eHand, PointingHand, pointingHand } from './PointingHand.ts';

let player: Player;
afterEach(() => player.close());

test('only the most urgent hand is visible, leaving out those that are covered or off the screen', async () => {
  const target = (y: number, rank: eHand) => {
    const hand = pointingHand('hand', { rank });
    return button(`${rank}`, { y, w: 200, h: 100 }, [hand]);
  };
  let buttons: Node[] = [];
  let popup!: Node;
  player = await Player.open({
    start: () => {
      buttons = [target(0, eHand.City), target(200, eHand.Claim), target(-200, eHand.Idle)];
      popup = node('Popup', {}, [node('panel', { y: 200, w: 300, h: 150, active: false, use: [new BlockInput()] })]);
      app.screen.addChild(node('View', {}, [node('lobby', {}, buttons)]));
      app.screen.addChild(popup);
    },
  });
  const seen = () => buttons.filter(({ children: [hand] }) => hand.active && hand.drawn).map(({ name }) => name);
  const after = async (change: () => void) => {
    change();
    await player.wait(0.3);
    return seen();
  };
  expect(await after(() => {})).toEqual([`${eHand.Claim}`]);
  expect(PointingHand.first?.node.parent).toBe(buttons[1]);
  expect(await after(() => (popup.children[0].active = true))).toEqual([`${eHand.City}`]);
  expect(await after(() => (buttons[0].children[0].opacity = 0))).toContain(`${eHand.Idle}`);
  expect(await after(() => (popup.children[0].active = false))).toEqual([`${eHand.Claim}`]);
  expect(await after(() => (buttons[1].x = -1000))).toEqual([`${eHand.Idle}`]);
});
