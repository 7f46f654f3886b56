import { afterEach, expect, test } from 'vitest';
import { PanelDef } from '#game/PanelDef';
import { openPanel } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import type { Player } from '#play/Player';
import type { UIPopupComplaint } from './UIPopupComplaint.ts';

let player: Player;
afterEach(() => player.close());
const open = async () => {
  player = await openPanel('P_Complaint');
};
const form = (): UIPopupComplaint | null => UIManager.Instance.getUIByName(PanelDef.P_Complaint);
const canSubmit = () => player.sees('submitBtn');
const tick = async (reason: string) => {
  await player.tap(reason);
  await player.wait(0.5);
};
const write = async (text: string) => {
  await player.tap('editBox');
  expect(form()!.editBox.text).toBe('');
  await player.type(text);
  await player.wait(0.5);
};

test('the form can be submitted while a reason is ticked or words are written', async () => {
  await open();
  const seen = [form()!.editBox.text, canSubmit()];
  for (const reason of ['dataLoss', 'contentNotMatch', 'dataLoss', 'contentNotMatch']) {
    await tick(reason);
    seen.push(canSubmit());
  }
  expect(seen).toEqual(['反馈内容', false, true, true, true, false]);
  await write('水太凉了');
  expect(form()!.alreadyEntered).toBe(true);
  expect(canSubmit()).toBe(true);
  await write('');
  expect(form()!.alreadyEntered).toBe(false);
  expect(canSubmit()).toBe(false);
});

test('reasons ticked in quick succession all count, and a double tap ticks once', async () => {
  await open();
  await player.tap('dataLoss');
  await player.wait(0.1);
  await player.tapQuickly('gameFreezes', 2, 0.1);
  expect(form()!.dataLossSelected).toBe(true);
  expect(form()!.gameFreezesSelected).toBe(true);
});

test('the form says thanks, closes after a second and a half, and starts clean the next time', async () => {
  await open();
  await tick('gameFreezes');
  await player.tap('submitBtn');
  await player.wait(1.35);
  expect(player.sees('thanks')).toBe(true);
  expect(!!form()).toBe(true);
  await player.wait(0.2);
  expect(form()).toBe(null);
  await UIManager.Instance.showUI(PanelDef.P_Complaint);
  expect(form()!.gameFreezesSelected).toBe(false);
  expect(player.sees('gameFreezesBtn')).toBe(false);
  expect(canSubmit()).toBe(false);
});
