/*
 * Checks the pure rules behind the node windows, without starting a game: the price of fleeing,
 * the tiers of a suit, the time when ranks are counted and the order of the character picker.
 */
import { expect, it } from 'vitest';
import { clock } from '@/engine/clock';
import type { Candidate } from '@/ui/roster/RosterPicker';
import { isCountingRanks } from '../results/RunResult';
import { suitTiers } from './blessingCard';
import { inPickerOrder } from './CharacterPicker';
import { escapePrice } from './FightWindow';

it.each([
  [3, false, 0],
  [3, true, 1],
  [4, false, 2],
  [5, true, 3],
])('fleeing from a fight of type %i, raised: %s, costs the price at %i', (type, isRaised, at) => {
  expect(escapePrice(type, isRaised)).toBe(at);
});

it('a suit of three has its first bonus, and shows how far the others are', () => {
  const suit = {
    id: 1,
    qianzhui: 's',
    name2: 'A',
    des_2: 'a',
    name4: 'B',
    des_4: 'b',
    name5: 'C',
    des_5: 'c',
    att_2: 0,
    att_4: 0,
    att_5: 0,
  };
  // Three pieces reach the tier of two, which shows no count; the tiers of four and five show 3/4
  // and 3/5.
  expect(suitTiers(suit, 3)).toEqual([
    { mark: 'tzsx_1', text: 'A\na' },
    { mark: 'tzsx_2_2', text: 'B  (3/4)\nb' },
    { mark: 'tzsx_3_3', text: 'C  (3/5)\nc' },
  ]);
});

it('nothing can be claimed around midnight, by the clock of the device', () => {
  const at = (hour: number, minute: number) => new Date(clock.wall()).setHours(hour, minute, 30);
  // Each time has 30 seconds added, so 0:05:30 is still closed and 0:06:30 open again.
  const times = [
    [23, 54],
    [23, 55],
    [0, 5],
    [0, 6],
  ] as const;
  expect(times.map(([hour, minute]) => isCountingRanks(at(hour, minute)))).toEqual([false, true, true, false]);
});

it('those who fight come first, then companions, then the most stars; reserves count as free', () => {
  const one = (id: number, grade: number, favourite = 0): Candidate => ({
    ...{ id, grade, favourite },
    ...{ name: '', element: 1, level: 1 },
  });
  const roster = [one(1, 4), one(2, 5), one(3, 6), one(4, 4, 1), one(5, 5)];
  // Character 5 fights in place 1. Character 3 stands in place 4, a reserve, so companion 4 goes
  // before it despite fewer stars.
  expect(roster.sort(inPickerOrder({ 1: 5, 4: 3 })).map(({ id }) => id)).toEqual([5, 4, 3, 2, 1]);
});
