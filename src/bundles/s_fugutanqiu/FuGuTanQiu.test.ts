import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { gameClock } from '#engine';
import { RigidBody } from '#engine/physics';
import { DataCtrl } from '#game/actions/DataCtrl';
import { GameDataMgr } from '#game/data/GameDataMgr';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PanelDef } from '#game/PanelDef';
import { delayNextBundle, openPanel, type Saved, tipsFromNow } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import type { Player, PlayerOptions } from '#play/Player';
import { CLUB, VORTEX } from './board.ts';
import type { FuGuTanQiu } from './FuGuTanQiu.ts';
import { eLuckyBallState, LuckyBall } from './LuckyBall.ts';

const { UnReady, CollWall, CollVortex, CollClub } = eLuckyBallState;
let player: Player;
let view: FuGuTanQiu;
let tips: string[];
beforeEach(() => {
  tips = tipsFromNow();
});
afterEach(() => player.close());

async function open(records: Saved = {}, options: PlayerOptions = {}) {
  player = await openPanel('S_FuGuTanQiu', records, { ad: 'watched', ...options });
  view = UIManager.Instance.getUIByName(PanelDef.S_FuGuTanQiu)!;
}
const stock = () => GameDataMgr.Instance.getFugutanqiuBallCountState();
const cash = () => PlayerDataMgr.Instance.getGemCount();
const prize = (pocket: number) => ConfigMgr.Instance.getMarblesTransPriceById(pocket);
const restocking = () => UIManager.Instance.showingUIByName(PanelDef.P_GameRestock);
const balls = () => view.ballParent.getAllBelow(LuckyBall);
const floor = (pocket: number) => view.floors[pocket - 1];

/** Lets a ball fall straight into a pocket. */
function drop(ball: LuckyBall, pocket: number, state = CollClub) {
  ball.LuckyBallType = state;
  ball.node.setPosition(floor(pocket).x, floor(pocket).y + 50);
  ball.node.get(RigidBody).velocity = { x: 0, y: 0 };
}
async function shoot(pocket: number) {
  drop(balls()[0], pocket);
  await player.wait(1.5);
}

test('the club shoots as hard as it is pulled, and a weak shot costs nothing', async () => {
  await open();
  await player.tap('ballClub');
  expect(view.vigorSpeed).toBeCloseTo(46.8, 1);
  await player.wait(1.5);
  expect(balls()[0].LuckyBallType).toBe(UnReady);
  expect(stock()).toBe(5);
  await player.slide('ballClub', 0, 20);
  expect(player.sees('hint')).toBe(true);
  await player.wait(1.5);

  await player.slide('ballClub', 0, 310);
  expect(player.sees('hint')).toBe(false);
  expect(view.vigorSpeed).toBe(CLUB.power);
  await player.until(() => balls()[0].LuckyBallType === CollClub, 1);
  await player.until(() => stock() !== 5 || balls().length === 3, 20);
});

test('a phone call while the club is pulled shoots no ball', async () => {
  await open();
  player.host.events?.down({ id: 0, x: 663, y: 990 });
  player.host.events?.move({ id: 0, x: 663, y: 1300 });
  await player.wait(0.5);
  expect(view.ballClub.y).toBe(CLUB.pulled);
  await player.sleep(20);
  await player.wait(0.5);
  expect(view.ballClub.y).toBe(CLUB.rest);
  expect(balls()[0].LuckyBallType).toBe(UnReady);
});

test('the club meets the ball on slow phones, too', async () => {
  await open();
  player.host.clock.frame = 1 / 26;
  await player.slide('ballClub', 0, 310);
  await player.until(() => balls()[0].LuckyBallType === CollClub, 1);
});

test('a prize shows when its coins have landed; the ball is spent and the next one comes', async () => {
  await open();
  const [ball] = balls();
  await shoot(1);
  expect(cash()).toBe(prize(1));
  expect(stock()).toBe(4);
  expect(view.ballCount.text).toBe('X4');
  expect(tips).toEqual([`获得银两+ ${ConfigMgr.Instance.getMarblesPriceById(1)}`]);
  await player.wait(1);
  expect(balls()).toHaveLength(1);
  expect(balls()[0]).not.toBe(ball);
});

test('the red pocket takes its fine, or all cash if that is less', async () => {
  await open();
  const fine = -prize(4);
  PlayerDataMgr.Instance.setGemCount(3 * fine);
  await shoot(4);
  expect(cash()).toBe(2 * fine);
  expect(stock()).toBe(4);
  PlayerDataMgr.Instance.setGemCount(-fine - 1);
  await player.wait(1);
  await shoot(4);
  expect(cash()).toBe(0);
  expect(tips).toEqual([`扣除银两${ConfigMgr.Instance.getMarblesPriceById(4)}`, '银钱耗尽，后面要加油咯！']);
});

test('who has neither balls nor cash left is led out to earn some', async () => {
  await open({ fugutanqiuBallCount: 1 });
  await shoot(4);
  await player.wait(1);
  expect(tips).toEqual(['银钱耗尽，快去赚钱吧']);
  expect(UIManager.Instance.getUIByName(PanelDef.S_FuGuTanQiu)).toBeNull();
});

test('the vortex splits a ball in three; in the lane they return to stock, and the third ends the shot', async () => {
  await open();
  const [ball] = balls();
  ball.LuckyBallType = CollClub;
  ball.node.setPosition(view.vortexNode.x, VORTEX.y + 60);
  await player.until(() => balls().length === 3, 2);
  for (const { node } of balls()) expect(node.get(RigidBody).velocity.y).toBeGreaterThan(-100);
  const [one, two, three] = balls();
  three.node.get(RigidBody).enabled = false;
  for (const returning of [one, two]) {
    returning.node.setPosition(CLUB.x, -150);
    returning.node.get(RigidBody).velocity = { x: 0, y: 0 };
    await player.wait(0.8);
  }
  expect(stock()).toBe(7);
  expect(view.vortexBallCount).toBe(2);
  three.node.get(RigidBody).enabled = true;
  drop(three, 5, CollVortex);
  await player.wait(1.5);
  expect(stock()).toBe(6);
  expect(three.LuckyBallType).toBe(CollWall);
  await player.wait(1);
  expect(balls()).toHaveLength(1);
  expect(view.vortexBallCount).toBe(0);
  expect(cash()).toBe(prize(5));
});

test('without balls more are offered for a video, each time the player wants to shoot', async () => {
  player = await openPanel('V_ChangLeFang', { fugutanqiuBallCount: 0 }, { ad: 'watched' });
  await player.tap('danzhu');
  await player.until(restocking);
  view = UIManager.Instance.getUIByName(PanelDef.S_FuGuTanQiu)!;
  view.restart();
  await player.wait(0.6);
  await player.tap('rejectBtn');
  await player.wait(0.3);
  expect(restocking()).toBe(false);
  expect(balls()).toHaveLength(0);
  await player.tap('ballClub');
  await player.until(restocking);
  await player.wait(0.6);
  await player.tap('sureBtn');
  await player.wait(0.5);
  expect(restocking()).toBe(false);
  expect(stock()).toBe(5);
  expect(balls()).toHaveLength(1);
  await player.tap('purchaseBtn');
  await player.wait(0.5);
  expect(stock()).toBe(10);
  expect(balls()).toHaveLength(1);
});

test.each([0.5, 4])('balls bought with none left, by a video of %f s, can be shot at once', async (seconds) => {
  await open({ fugutanqiuBallCount: 1 });
  vi.spyOn(DataCtrl, 'watchVideo').mockImplementation((done) => void gameClock.after(seconds, () => done(true)));
  drop(balls()[0], 2);
  await player.until(() => tips.length);
  await player.tap('purchaseBtn');
  await player.until(() => stock() === 5);
  const ball = balls().at(-1);
  await player.wait(3);
  expect(balls()).toEqual([ball]);
  expect(restocking()).toBe(false);
});

test('the offer of balls stays away if the player buys some while it loads', async () => {
  await open();
  GameDataMgr.Instance.setFugutanqiuBallCountState(-stock());
  delayNextBundle(2);
  view.callRestockPopup();
  await player.tap('purchaseBtn');
  await player.wait(3);
  expect(stock()).toBe(5);
  expect(restocking()).toBe(false);
});

test('balls from a video that ends after the player has left are there the next time', async () => {
  await open();
  let end = (_watched: boolean) => {};
  vi.spyOn(DataCtrl, 'watchVideo').mockImplementation((done) => void (end = done));
  await player.tap('purchaseBtn');
  UIManager.Instance.closeUI(PanelDef.S_FuGuTanQiu);
  end(true);
  expect(stock()).toBe(10);
});

test('leaving while coins fly keeps the prize, and the ball is spent', async () => {
  await open();
  drop(balls()[0], 2);
  await player.wait(0.5);
  await player.tap('backBtn');
  await player.wait(3);
  expect(UIManager.Instance.getUIByName(PanelDef.S_FuGuTanQiu)).toBeNull();
  expect(cash()).toBe(prize(2));
  expect(stock()).toBe(4);
});

test('a prize is saved even if the game goes into the background while its coins fly', async () => {
  await open();
  drop(balls()[0], 2);
  await player.until(() => tips.length);
  expect(cash()).toBe(0);
  player.host.events?.hide();
  await player.wait(0);
  const saved = Object.entries(player.saved).find(([key]) => key.endsWith('GemCount'));
  expect(cash()).toBe(prize(2));
  expect(stock()).toBe(4);
  expect(saved?.[1]).toBe(`${prize(2)}`);
});

test('a stuck ball is pushed on', async () => {
  await open();
  const [ball] = balls();
  ball.LuckyBallType = CollClub;
  const body = ball.node.get(RigidBody);
  body.gravityScale = 0;
  ball.node.setPosition(0, 0);
  body.velocity = { x: 0, y: 0 };
  await player.wait(1.2);
  expect(Math.hypot(ball.node.x, ball.node.y)).toBeGreaterThan(10);
});

test('the vortex stays in its groove and changes its speed at both ends', async () => {
  await open();
  const paces = new Set<number>();
  for (let i = 0; i < 3000; i++) {
    view.lateUpdate(1 / 20);
    paces.add(view.vortexMoveSpeed);
    expect(Math.abs(view.vortexNode.x)).toBeLessThanOrEqual(VORTEX.reach);
  }
  expect(paces.size).toBeGreaterThan(5);
  expect(Math.min(...paces)).toBeGreaterThanOrEqual(50);
  expect(Math.max(...paces)).toBeLessThan(250);
});
