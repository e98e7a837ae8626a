/*
 * Checks how the loot of a fight is put together from its own rewards and a faked bag. The bag
 * holds ten times an item's id, so each total shows where it came from.
 */
import { expect, it, vi } from 'vitest';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import { GameService } from '@/core/services/GameService';
import { lootOf } from './fightLoot';

it('what a fight has brought into the bag counts once for each item', () => {
  const find = (id: number, entry: number, more = {}) => ({ id, entry, ...more });
  const records = [
    find(1, 7),
    find(2, 7),
    find(3, 8),
    find(4, 9),
    find(5, GConst.ITEM_COIN_FN),
    find(6, 10, { play_only: 1 }),
  ];
  const bag = { records: () => records, getItemcountByGoodsBaseid: (_bag: number, item: number) => 10 * item };
  vi.spyOn(GameService, 'bag', 'get').mockReturnValue(bag as never);
  vi.spyOn(LocalConfig, 'getItemLInfo').mockImplementation((id) => ({ dixiacheng: Number(Number(id) === 9) }) as never);
  const record = { status: 2, type: 3, nandu: 1, bossid: 0, pingjia: 0, time: 0, jiangli: [{ id: 7, num: 5 }] };
  expect(lootOf(record)).toEqual(['7;5']);
  expect(lootOf({ ...record, jiangli: [...record.jiangli, { id: 7, num: 3 }] })).toEqual(['7;5', '7;3']);
  // Record 3 is left out by its id. Item 7 has two records but is counted once: 5 + 70 = 75.
  expect(lootOf({ ...record, equip_set: { 3: 1 } })).toEqual(['7;75']);
  // An empty set leaves out no record, so item 8 joins with 80.
  expect(lootOf({ ...record, equip_set: {} })).toEqual(['7;75', '8;80']);
});
