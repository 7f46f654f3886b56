import { afterEach, expect, test, vi } from 'vitest';
import { assets, gameClock, Sprite } from '#engine';
import { DataCtrl } from '#game/actions/DataCtrl';
import { GameDataMgr } from '#game/data/GameDataMgr';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { eTaskLoopType, TaskLoopManager } from '#game/data/TaskLoopManager';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { ComBreathe } from '#game/motion/ComBreathe';
import { PanelDef } from '#game/PanelDef';
import { GameManager } from '#game/panels/GameManager';
import { UIManager } from '#game/panels/UIManager';
import { AudioManager } from '#game/sound/AudioManager';
import { Player, type PlayerOptions } from '#play/Player';
import type { ZhengJiuRuYan } from './ZhengJiuRuYan.ts';

let player: Player;
afterEach(() => player.close());
const scene = (): ZhengJiuRuYan | null => UIManager.Instance.getUIByName(PanelDef.S_Zhengjiuruyan);
const isOpen = (path: string) => UIManager.Instance.showingUIByName(path);

async function play(directAccess = false, options: PlayerOptions = {}): Promise<ZhengJiuRuYan> {
  player = await Player.open({ panel: 'P_MiniGame', ...options });
  await player.until(() => isOpen(PanelDef.P_MiniGame));
  UIManager.Instance.closeUI(PanelDef.P_MiniGame);
  GameManager.syncLaunchMiniGame(1, directAccess);
  await player.until(() => scene()?.IsTimeStart);
  return scene()!;
}
/** Takes all but this many balls out of the heap. */
function leave(game: ZhengJiuRuYan, balls: number): void {
  for (const ball of game.heap.qius.slice(balls)) ball.y = -800;
}

test.each([
  ['Pc', 160, 108],
  ['TTGame', 120, 81],
])('on %s %i balls come, and the last of %i that fall out wins once', async (host, all, toGo) => {
  const game = await play(false, { host });
  await player.until(() => game.isStartChange, 4);
  expect(game.heap.qius).toHaveLength(all);
  expect(game.qiuNum.text).toBe(`${toGo}`);
  expect(game.jingdu.fillRange).toBe(0.1);
  leave(game, all - toGo);
  await player.wait(0.05);
  expect(game.qiuNum.text).toBe('0');
  expect(game.jingdu.fillRange).toBe(1);
  expect(game.IsGameOver).toBe(false);
  leave(game, all - toGo - 1);
  await player.until(() => game.IsGameOver);
  // the prize is saved while she still jumps for joy
  const { saved } = player;
  await player.until(() => isOpen(PanelDef.P_MiniGameEnd), 3);
  expect(PlayerDataMgr.Instance.getGemCount()).toBe(10000000);
  const { timeFrm } = game;
  leave(game, 0);
  await player.wait(2);
  expect(game.timeFrm).toBe(timeFrm);
  expect(PlayerDataMgr.Instance.getGemCount()).toBe(10000000);
  player.close();
  player = await Player.open({ save: saved });
  const { Instance: me } = PlayerDataMgr;
  expect(me.getGemCount()).toBe(10000000);
  expect(GameDataMgr.Instance.getRuyanRewardClaimedState()).toBe(true);
});

test('walls that have closed too far lose the game, even as the last ball falls; so does an idle minute', async () => {
  let game = await play();
  await player.until(() => game.isStartChange, 4);
  const wall = game.SceneArrs[4];
  const { x } = wall;
  await player.wait(1);
  expect(x - wall.x).toBeCloseTo(3.3, 0);
  wall.x = -331;
  leave(game, 0);
  await player.until(() => player.sees('loseBar'), 3);
  player.close();

  game = await play();
  await player.until(() => game.isStartChange, 4);
  game.heap.node.active = false; // without the balls a minute is simulated much faster
  await player.until(() => game.IsGameOver, 65);
  await player.until(() => player.sees('loseBar'), 3);
  expect(game.cdLabel.text).toBe('倒计时：0s');
  expect(game.SceneArrs[4].x).toBeGreaterThan(-330);
});

test('playing again opens a new scene that still leads back to the same place, and counts for no task', async () => {
  const told = vi.spyOn(TaskLoopManager.prototype, 'syncLTaskState');
  const first = await play(true);
  first.timeFrm = 1;
  await player.until(() => player.sees('restartBtn'), 3);
  await player.wait(0.6);
  await player.tap('restartBtn');
  await player.until(() => scene() !== first && scene()?.IsTimeStart, 5);
  expect(first.isValid).toBe(false);
  expect(scene()!.directAccess).toBe(true);
  expect(told.mock.calls.filter(([type]) => type === eTaskLoopType.Type20)).toHaveLength(1);
  await player.until(() => !isOpen(PanelDef.T_TransitionLayer), 3);
  await player.tap('back');
  await player.until(() => isOpen(PanelDef.V_GameLobby), 10);
  expect(AudioManager.Instance.bgmName).not.toBe('2643bgm');
  expect(scene()).toBeNull();
});

test('leaving while the transition to a new game loads opens no new game', async () => {
  const game = await play();
  game.timeFrm = 1;
  await player.until(() => player.sees('restartBtn'), 3);
  await player.wait(0.6);
  vi.spyOn(assets, 'preload').mockImplementationOnce(() => gameClock.wait(1));
  await player.tap('restartBtn');
  await player.tap('back');
  await player.wait(3);
  expect([PanelDef.S_Zhengjiuruyan, PanelDef.T_TransitionLayer].filter(isOpen)).toEqual([]);
});

test('a finger on the back button as the game ends is let go, and the popup of the result opens in the game', async () => {
  const game = await play();
  game.timeFrm = 1;
  await player.hold('back', 3);
  await player.wait(0.5);
  expect([PanelDef.S_Zhengjiuruyan, PanelDef.P_MiniGameEnd].filter(isOpen)).toHaveLength(2);
});

test('leaving the popup of the result tells the car wash once that the player is back', async () => {
  const game = await play();
  game.timeFrm = 1;
  await player.until(() => player.sees('restartBtn'), 3);
  await player.wait(0.6);
  const back = vi.fn();
  EventCenter.regisEvent(EventController.GAME_BACK_TO_LOBBY_STATE, back, player);
  await player.tap('backBtn');
  expect(scene()).toBeNull();
  expect(isOpen(PanelDef.P_MiniGameEnd)).toBe(false);
  expect(back).toHaveBeenCalledOnce();
});

test('outside the browser the tool costs a whole video, and the countdown waits for it', async () => {
  const game = await play(false, { host: 'Android' });
  let close = (_watched: boolean) => {};
  const video = vi.spyOn(DataCtrl, 'watchVideo').mockImplementation((answer) => void (close = answer));
  await player.tap('clearBtn');
  await player.tap('clearBtn');
  const { timeFrm } = game;
  await player.wait(3);
  expect(game.timeFrm).toBe(timeFrm);
  expect(video).toHaveBeenCalledTimes(1);
  close(false);
  expect(game.board.isOnchoose).toBe(false);
  expect(game.button1.interactable).toBe(true);
  expect(video.mock.calls[0][1]).toBe('video_clearBlock');
  video.mockImplementation((answer) => answer(true));
  await player.tap('clearBtn');
  expect(game.board.isOnchoose).toBe(true);
  expect(game.button1.interactable).toBe(false);
  await player.tap('gezi');
  expect(game.board.isOnchoose).toBe(false);
  expect(game.button1.interactable).toBe(true);
  await player.until(() => game.isStartChange, 4);
  leave(game, 0);
  await player.until(() => game.IsGameOver);
  await player.tap('clearBtn');
  expect(video).toHaveBeenCalledTimes(2);
});

test('a player without a possible move is shown the tool', async () => {
  const game = await play();
  for (const row of game.board.grid.geziszs) for (const slot of row) slot[0] = slot[1];
  await player.wait(8);
  expect(game.button1.node.tryGet(ComBreathe)).toEqual(expect.anything());
  expect(player.sees('say')).toBe(true);
});

test.each([
  [1334, [630, 630]],
  [1624, [695, 695]],
])('on a screen %i high the upper bar keeps its place, however often the scene is shown', async (height, places) => {
  const game = await play(false, { size: { width: 750, height } });
  game.node.active = false;
  game.node.active = true;
  expect([game.tipNode.y, game.backNode.y]).toEqual(places);
  expect(game.bg.node.getBelow(Sprite).node.scale).toBe(1);
});
