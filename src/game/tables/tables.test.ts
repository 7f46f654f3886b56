import { beforeAll, describe, expect, test, vi } from 'vitest';
import { readTables } from '../data/testing.ts';
import { ConfigMgr, eConfigTable } from './ConfigMgr.ts';
import { Chat, Game, Level } from './rows.ts';
import { unitConversion, unitConversionReverse } from './units.ts';

const config = () => ConfigMgr.Instance;
beforeAll(readTables);

describe('amounts', () => {
  test.each([
    [0, '0'],
    [9999.9, '9999'],
    [-123456, '-123456'],
    [10000, '1万'],
    [12345, '1万2345'],
    [123456789, '1亿2345万'],
    [100000000, '1亿'],
    [100005000, '1亿5000'],
    [1500000000000, '1兆5000亿'],
    [999999999999, '9999亿9999万'],
    [2e44, '2擦'],
    [3e128, '3顺'],
  ])('%d is written %s', (value, text) => {
    expect(unitConversion(value)).toBe(text);
  });
  test('are cut to the requested number of units, and never written with an exponent', () => {
    expect(unitConversion(123456789, 1)).toBe('1亿');
    expect(unitConversion(100005000, 1)).toBe('1亿');
    expect(unitConversion(1e300, 1)).toMatch(/^\d+顺$/);
    const error = vi.spyOn(console, 'error').mockImplementation(() => {});
    expect(unitConversion(Number.NaN)).toBe('');
    expect(error).toHaveBeenCalledWith('金币输入值不是数值类型！！！');
  });
  test.each([
    ['', undefined],
    ['0', 0],
    ['1000', 1000],
    ['万', 10000],
    ['1.5万', 15000],
    ['10亿', 1e9],
    ['-100万', -1e6],
    ['9999兆', 9999e12],
  ])('"%s" is read as %s', (text, value) => {
    expect(unitConversionReverse(text)).toBe(value);
  });
});

describe('tables', () => {
  test.each([
    [1, 1],
    [49, 1],
    [50, 2],
    [199, 4],
    [200, 5],
    [299, 5],
    [899, 11],
    [900, 12],
  ])('level %i has title %i', (level, id) => {
    const title = config().getAppellationInfoByPlayerLv(level)!;
    expect(title.id).toBe(id);
    expect(title.manLv).toBeLessThanOrEqual(level);
  });
  test('the last title has no upper limit', () => {
    expect(config().getAppellationIdByLv(4000)).toBe(43);
    expect(config().getAppellationInfoByPlayerLv(4000)).toBe([...config().AppellationList.values()].at(-1));
  });

  test('columns are renamed and converted', () => {
    const level = new Level(0, { level: 1, batch: '1', waterDownTime: '1', bulletShoot: '70', playerHp: 100 });
    expect(level).toMatchObject({ waterDownTime: 1, bulletShoot: 70, playerHp: 100, bosstype: undefined });
    expect(new Game(0, { time: 300, unlock_count: 3 })).toMatchObject({ cd: 300, unlockCount: 3 });
    expect(new Chat(0, { id: 1, talkId: 2, TxtContent: 'a' })).toMatchObject({ txtContent: 'a' });
    expect(new Chat(0, { talkId: 2 })).not.toHaveProperty('talkId');
  });

  test('rows are found by id, group, level and type', () => {
    const tables = new ConfigMgr();
    const places = [[0, 0], [4, 0], [4, 1], [3, 0], [4, 0]]; // biome-ignore format: one line
    tables.ReadData([
      { name: 'marbles', json: [{ id: 4, num: '-100万', ordering: '10|14' }] },
      { name: 'melon', json: [{ id: 1, size: '0.25', place: '4,2,3' }] },
      { name: 'lady_attribute', json: [0, 1].map((level) => ({ id: level + 1, group: 1, level })) },
      { name: 'exchange', json: [{ id: 1 }] },
      { name: 'top', json: [1, 1, 2].map((type, id) => ({ id, type })) },
      { name: 'item', json: places.map(([From, Rank], id) => ({ id, From, Rank })) },
    ]);
    expect(tables.getMarblesTransPriceById(4)).toBe(-1000000);
    expect(tables.getMarblesDescribeById(4)).toEqual([10, 14]);
    expect(tables.getMelonPlaceById(1)).toEqual([2, 3, 4]);
    expect(tables.getMelonSizeById(1)).toBe(0.25);
    expect(tables.GetLayd_AttributeInfoByIdAndLevel(1, 0)!.id).toBe(1);
    expect(tables.GetLayd_AttributeInfoByIdAndLevel(1, 2)).toBeNull();
    expect(tables.GetLady_AttributeByGroupList(99)).toEqual([]);
    expect(tables.GetExChangeListLen()).toBe(0);
    expect(tables.GetExChangeById(1)).toBeUndefined();
    expect([1, 2].map((type) => tables.getTopInfoByType(type).length)).toEqual([2, 1]);
    expect([...tables.GetItemDataByFrom(4).keys()]).toEqual([1, 2, 4]);
    expect([...tables.GetItemDataByFromAndRank(4, 1).keys()]).toEqual([1, 4]);
  });

  test('a later row replaces an earlier one with the same key; a missing table is empty', () => {
    const tables = new ConfigMgr();
    const rows = [1, 2, 1].map((id, i) => ({ id, Name: `row ${i}` }));
    tables.ReadData([{ name: 'item', json: rows }]);
    expect([...tables.ItemObjList.values()].map((item) => item.name)).toEqual(['row 2', 'row 1']);
    expect(tables.getLadyListLen()).toBe(0);
    expect(tables.getJsonByName([], eConfigTable.lady)).toEqual({});
  });
});
