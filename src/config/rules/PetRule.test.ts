/*
 * Checks when `searchPetSprite_full` treats an essence as used up, with two pets that share
 * essence 500. Each case swaps `pets`, which the registered service reads at call time. `tips` is
 * not emptied between tests, so the last test relies on the case for 501 having run before it.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { table } from '#test/kit/rows';
import { provide } from '@/core/registry';
import { LocalConfig } from '../archive/LocalConfig';
import { PetRule } from './PetRule';

const tips: string[] = [];
let pets: { entry: number; juexing: number }[];

beforeAll(() => {
  provide({
    SystemAlert: { showTip: (text: string) => tips.push(text) },
    _PetService: class {
      getContainer = () => pets;
    },
  } as never);
  const essence = (id: number) => ({ id, type: 104 });
  LocalConfig.mBaseGoods = table(essence(500), essence(501), { ...essence(502), type: 101 });
  LocalConfig.mPet.parsePet(table({ id: 1, spirit: 500 }, { id: 2, spirit: 500 }));
});
beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
});

const pet = (entry: number, juexing: number) => ({ entry, juexing });
// Entry 3 in the first case is not among the kinds for 500, so its 0 is ignored.
it.each([
  ['no longer once all its pets are awakened', 500, [pet(1, 3), pet(2, 3), pet(3, 0)], true],
  ['while one of its pets is missing', 500, [pet(1, 3)], false],
  ['while one of two equal pets sleeps', 500, [pet(1, 3), pet(2, 3), pet(2, 2)], false],
  ['never when no pet takes it', 501, [], true],
  ['as far as the rule goes when it is no essence', 502, [], false],
])('an essence is of use %s', (_, item, owned, full) => {
  pets = owned;
  expect(PetRule.I.searchPetSprite_full(item)).toBe(full);
});

it('tells of an essence without a pet', () => {
  expect(tips).toEqual(['不存在使用这个精魄的宠物501']);
});
