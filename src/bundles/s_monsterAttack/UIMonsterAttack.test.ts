import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { Node } from '#engine';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PanelDef } from '#game/PanelDef';
import { delayPanel } from '#game/panels/testing';
import { UIHelp } from '#game/panels/UIHelp';
import { UIManager } from '#game/panels/UIManager';
import { GameEvent } from '#game/platform/GameEvent';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import { Player } from '#play/Player';
import { addRang_MonsterAttack, countRang_MonsterAttack, skillRang_MonstAttack } from './items/zones.ts';
import { eBulletType_MonsterAttack, eMonsterType_MonsterAttack } from './kinds.ts';
import type { UIMonsterAttack } from './UIMonsterAttack.ts';
import { wavesOf } from './waves.ts';

const { monster1: SMALL, monster2: BIG } = eMonsterType_MonsterAttack;
const FRAME = 1 / 60;

let player: Player;
let game: UIMonsterAttack;
const scene = (): UIMonsterAttack | null => UIManager.Instance.getUIByName(PanelDef.S_MonstAttack);
const running = () => player.until(() => scene()?.gameMove);

beforeEach(async () => {
  player = await Player.open({ panel: 'S_MonstAttack', ad: 'none', seed: 1 });
  await running();
  game = scene()!;
  game.water.createWaterCount = 0;
});
afterEach(() => player.close());

/** Puts a monster onto the road that belongs to no wave. */
function putMonster(kind: eMonsterType_MonsterAttack, x: number, y = -376): number {
  const monster = game.waves.monsters.take();
  monster.node.setPosition(x, y);
  monster.setData(kind, 1000 + game.waves.monsters.live.size, 1);
  game.waves.monsters.live.set(monster.ID, monster);
  return monster.ID;
}
/** What the hero has at the beginning of a level. */
const fullHp = () => ConfigMgr.Instance.GetLevelByLevelId(game.setLevel)!.playerHp;
const hpOf = (id: number) => game.waves.monsters.live.get(id)?.HP ?? 0;
const alive = () => [...game.waves.monsters.live.keys()];
const gates = () => game.node.getAllBelow(addRang_MonsterAttack).map(({ node }) => node);

test('a drop is multiplied once by each gate on its way, and all of it becomes ammunition', async () => {
  const [lock] = game.node.getAllBelow(countRang_MonsterAttack);
  const middle = game.node.childDeep('gate2');
  expect(gates()).toContain(middle);
  for (const { suo } of game.node.getAllBelow(countRang_MonsterAttack)) suo.active = false;
  game.water.doCreaterWater(0, middle.toWorld({ x: 12, y: 60 }), 1, false);
  await player.until(() => !game.water.waterMax && !game.water.createWaterList.length);
  expect(game.water.bulletCount).toBe(2 * 3);
  expect(lock.count).toBe(5);
});

test('many drops are let go in fours, the newest first, while fewer than 200 are on their way', async () => {
  const place = { x: 375, y: 1000 };
  const onTheirWay = vi.spyOn(game.water, 'waterMax', 'get').mockReturnValue(200);
  game.water.createWater(1, place, 15, true);
  game.water.createWater(2, place, 8, true);
  expect(game.water.createWaterList.map(({ count }) => count)).toEqual([4, 4, 4, 3, 4, 4]);
  await player.wait(0.5);
  expect(game.water.createWaterList).toHaveLength(6);
  onTheirWay.mockRestore();
  await player.until(() => game.water.createWaterList.length === 4);
  expect([...game.water.waters.live.values()].map(({ touch }) => touch.tag)).toEqual(Array(8).fill(2));
});

test('a lock opens with its last drop and counts on', async () => {
  const lock = game.node.getAllBelow(countRang_MonsterAttack)[1];
  lock.count = 3;
  for (let i = 0; i < 3; i++) {
    expect(lock.suo.active).toBe(true);
    game.water.doCreaterWater(0, lock.node.toWorld({ x: i * 30 - 40, y: 95 }), 1, false);
    await player.wait(0.4);
  }
  expect(lock.suo.active).toBe(false);
  game.water.doCreaterWater(0, lock.node.toWorld({ x: 20, y: 95 }), 1, false);
  await player.wait(0.4);
  expect(lock.label.text).toBe('-1');
});

test('the hero shoots whoever came into range first until it is gone', async () => {
  const big = putMonster(BIG, 150);
  await player.wait(2 * FRAME);
  const near = putMonster(SMALL, 0);
  game.water.bulletCount = 30;
  await player.until(() => hpOf(big) === 1);
  expect(game.waves.monsters.live.get(big)!.hpProgress.progress).toBeCloseTo(1 / 3);
  await player.until(() => !alive().includes(big));
  await player.until(() => !alive().includes(near));
  expect(game.guns.killCount).toBe(2);
  const left = game.water.bulletCount;
  await player.wait(1);
  expect(game.water.bulletCount).toBe(left);
  expect(game.level!.playerSp.current).toBe('idle');
});

test('an explosion kills the monsters near it, but none that come later', async () => {
  const hit = putMonster(BIG, 200);
  const near = putMonster(BIG, 260);
  const far = putMonster(SMALL, 330);
  game.guns.hitMonster(hit, eBulletType_MonsterAttack.daodan);
  await player.wait(3 * FRAME);
  expect([hit, near, far].map((id) => alive().includes(id))).toEqual([false, false, true]);
  putMonster(SMALL, 200);
  await player.wait(4 * FRAME);
  expect(alive()).toHaveLength(2);
});

test('a drop calls the mecha: it heals the hero and takes his place, and the game waits until it has landed', async () => {
  game.setLevel = 2;
  game.gameReset();
  await running();
  game.water.createWaterCount = 0;
  game.playerHp = 40;
  putMonster(SMALL, 300);
  const [{ node: call }] = game.node.getAllBelow(skillRang_MonstAttack);
  game.water.doCreaterWater(0, call.toWorld({ x: 0, y: 60 }), 1, false);
  await player.until(() => !game.gameMove, 1);
  expect(game.playerHp).toBe(fullHp());
  expect(game.level!.hpLabel.text).toBe(`${fullHp()}`);
  await player.until(() => game.gameMove, 4);
  expect(!!game.guns.currSkill).toBe(true);
  expect(game.level!.playerSp.node.active).toBe(false);
  game.water.bulletCount = 20;
  await player.until(() => game.guns.killCount === 1);
  expect(game.guns.bullets[eBulletType_MonsterAttack.daodan].live.size).toBeGreaterThan(0);
});

test('the player loses at exactly 0, gets 1000 a kill, and plays the same level again', async () => {
  const cash = () => PlayerDataMgr.Instance.getGemCount();
  const before = cash();
  game.guns.killCount = 7;
  game.playerHp = 2;
  putMonster(SMALL, -140);
  putMonster(SMALL, -140, -400);
  putMonster(SMALL, -140, -350);
  await player.until(() => !game.gameMove);
  // the prize is saved while the hero still hangs his head
  expect(cash() - before).toBe(0);
  expect(PlayerDataMgr.Instance.data.cashOnItsWay).toBe(7000);
  await player.until(() => player.sees('restartBtn'));
  expect(game.playerHp).toBe(0);
  expect(game.gameMove).toBe(false);
  expect(cash() - before).toBe(7000);
  expect(GameEvent.recorded.map(({ key }) => key)).toContain('MonsterAttack_lose_1');
  await player.wait(1);
  await player.tap('restartBtn');
  await player.until(() => game.gameMove);
  expect(game.playerHp).toBe(fullHp());
  expect(game.guns.killCount).toBe(0);
  expect(game.setLevel).toBe(1);
  expect(alive()).toHaveLength(0);
  putMonster(SMALL, -140);
  await player.until(() => game.playerHp < fullHp());
  expect(game.playerHp).toBe(fullHp() - 1);
});

test('a win pays 1000 a kill times the number of the next level, which then begins', async () => {
  const before = PlayerDataMgr.Instance.getGemCount();
  const first = putMonster(SMALL, 300);
  const last = putMonster(SMALL, 400);
  game.waves.isReadyOver = true;
  game.guns.hitMonster(first, eBulletType_MonsterAttack.default);
  await player.wait(1.5);
  expect(player.sees('challengeOnBtn')).toBe(false);
  game.guns.hitMonster(last, eBulletType_MonsterAttack.default);
  await player.wait(0.8);
  expect(player.sees('challengeOnBtn')).toBe(false);
  expect(game.level!.playerSp.current).toBe('win');
  // the prize is saved while the hero still rejoices
  expect(PlayerDataMgr.Instance.getGemCount() - before).toBe(0);
  expect(PlayerDataMgr.Instance.data.cashOnItsWay).toBe(4000);
  await player.until(() => player.sees('challengeOnBtn'), 0.5);
  expect(game.setLevel).toBe(2);
  expect(PlayerDataMgr.Instance.getGemCount() - before).toBe(4000);
  await player.wait(1);
  await player.tap('challengeOnBtn');
  await player.until(() => game.gameMove);
  expect(game.node.getAllBelow(skillRang_MonstAttack)).toHaveLength(1);
});

test('waves come as the table says', async () => {
  const first = wavesOf(ConfigMgr.Instance.GetLevelByLevelId(1)!);
  expect(first).toHaveLength(15);
  expect(first[3]).toEqual({ count: 35, from: 3, to: 6, pause: 3.5, kind: 1 });
  expect(first[7]).toEqual({ count: 5, from: 1, to: 1, pause: 4, kind: 2 });
  game.isWudi = true;
  await player.wait(4.2);
  expect(game.killCountLabel.text).toBe('进度：0%');
  expect(alive()).toHaveLength(0);
  await player.wait(0.2);
  const group = alive().length;
  expect(group).toBeGreaterThan(0);
  game.clearAllMonster();
  game.waves.monsterCount = 0;
  game.waves.gameBatch = 4;
  await player.until(() => game.waves.gameBatch === 5);
  expect(game.killCountLabel.text).toBe('进度：34%');
  expect(game.BossShowTip.active).toBe(true);
  expect(game.startGameTip.active).toBe(false);
  game.clearAllMonster();
  game.waves.monsterCount = 5;
  game.waves.everyCount = [3, 5];
  await player.until(() => !game.waves.monsterStart);
  expect(alive().length).toBeGreaterThanOrEqual(5);
  expect(alive().length).toBeLessThanOrEqual(9);
});

test('a finger moves the cup as far as the machine reaches', async () => {
  const role: Node = game.level!.role;
  await player.drag({ x: 375, y: 900 }, { x: 475, y: 900 });
  await player.wait(0.3);
  expect(role.x).toBeCloseTo(100, 0);
  await player.drag({ x: 700, y: 900 }, { x: 20, y: 900 });
  await player.wait(0.5);
  expect(role.x).toBe(-285);
  // the cup is back in the middle when the next game begins
  game.gameReset();
  await running();
  await player.wait(0.5);
  expect(game.level!.role.x).toBe(0);
});

test('a hand shows how to move the cup until it was dragged, which a resting thumb does not prevent', async () => {
  await player.tap({ x: 375, y: 300 });
  expect(player.sees('dragHint')).toBe(true);
  player.press({ x: 640, y: 900 }, 1);
  await player.wait(0.6);
  await player.drag({ x: 375, y: 300 }, { x: 175, y: 300 });
  expect(game.water.moveDicX).toBe(-200);
  expect(player.sees('dragHint')).toBe(false);
});

test("only levels that exist can be chosen, and timers of the old level don't reach the new one", async () => {
  const tip = vi.spyOn(UIHelp, 'showTip');
  for (const text of [`${ConfigMgr.Instance.GetAllLevelCount() + 1}`, '0', '-1', 'x', '']) {
    game.levelEditBox.text = text;
    game.click(null, 'queding');
    expect(tip.mock.lastCall?.[0]).toBe('关卡不存在');
    expect(game.gameMove).toBe(true);
    expect(game.setLevel).toBe(1);
  }
  game.levelEditBox.text = '3';
  game.click(null, 'queding');
  // the first wave of the old level would have come by now
  await player.wait(4.5);
  expect(game.setLevel).toBe(3);
  expect(game.gameMove).toBe(true);
  expect(game.waves.monsterStart).toBe(false);
});

test.each(['in the middle of a game', 'after a defeat', 'after a win'])(
  'a new player who leaves %s comes to the lobby',
  async (when) => {
    game.setData(true);
    if (when !== 'in the middle of a game') {
      const last = putMonster(SMALL, -140);
      game.playerHp = 1;
      game.waves.isReadyOver = true;
      if (when === 'after a win') game.guns.hitMonster(last, eBulletType_MonsterAttack.default);
      await player.until(() => player.sees('modelView'));
      await player.wait(1);
    }
    await player.tap('backBtn');
    await player.until(() => UIManager.Instance.showingUIByName(PanelDef.V_GameLobby));
    await player.wait(1);
    expect(scene()).toBeNull();
    expect(player.sees('modelView')).toBe(false);
    expect(player.sees('GameLobby')).toBe(true);
  },
);

test('leaving a won game before its popup opens still pays the prize, and nothing opens afterwards', async () => {
  const { Instance: me } = PlayerDataMgr;
  delayPanel(PanelDef.P_MiniGameEnd);
  const last = putMonster(SMALL, -140);
  game.waves.isReadyOver = true;
  game.guns.hitMonster(last, eBulletType_MonsterAttack.default);
  const prize = me.data.cashOnItsWay;
  const before = me.getGemCount();
  await player.until(() => UIManager.Instance.requests.isAsked(PanelDef.P_MiniGameEnd));
  await player.tap('backBtn');
  await player.wait(5);
  expect(me.getGemCount()).toBe(before + prize);
  expect(me.data.cashOnItsWay).toBe(0);
  expect(player.sees('modelView')).toBe(false);
  expect(prize).toBeGreaterThan(0);
});

test('a cup that stays in the middle loses; one above the largest factors wins', { tags: 'long' }, async () => {
  const play = async (x: number) => {
    game.gameReset();
    await player.until(() => game.gameMove);
    game.water.moveDicX = x;
    await player.until(() => player.sees('UIPopupMiniGameEnd'), 300);
    const won = game.playerHp > 0;
    await player.wait(1);
    UIManager.Instance.closeUI(PanelDef.P_MiniGameEnd);
    return won;
  };
  expect([await play(0), await play(-235)]).toEqual([false, true]);
});
