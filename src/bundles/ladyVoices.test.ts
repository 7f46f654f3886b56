import { expect, test, vi } from 'vitest';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import { bundles } from './index.ts';

// in mini-games all code is there at once, and runs before the tables are read
test.each([
  ['v_gameLobby', 'taici11'],
  ['p_ladyReward', 'text'],
])('ladies have a voice in %s, though the tables are read later than its code', async (name, column) => {
  const tables = new ConfigMgr();
  vi.spyOn(ConfigMgr, 'Instance', 'get').mockReturnValue(tables);
  const { default: parts } = await bundles[name]();
  const clip = () => parts.sounds?.['audio/欢迎光临'];
  expect(clip(), 'sounds are also asked for too early').toBeUndefined();
  tables.ReadData([{ name: 'lady', json: [{ group: 1, name: '遥遥', [column]: '欢迎光临' }] }]);
  expect(clip()).toBeDefined();
  expect(clip(), 'it would be rendered anew each time').toBe(clip());
});
