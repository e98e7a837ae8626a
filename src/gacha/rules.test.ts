/*
 * Pins down the rules for which pools are open, when their periods end, how many tickets a draw
 * still lacks and how results add up to gains. The cases call the rule functions directly with
 * small records, so no window takes part.
 */
import { expect, test } from 'vitest';
import { characterGains, missingTickets, petGains } from './draws/drawRules';
import { CardPoolType, endOfLocalDay, endOfUtcDay, openPools, type PoolInfo, type Progress } from './pools';

const { RoleXS, RoleXD_SP, Role_SELFSELECT, RoleXD, RoleCZ, PetCZ } = CardPoolType;
/**
 * This record adds no pool to RoleCZ: the 30 newbie draws are used up, and both periods end at 0,
 * long before now = 100.
 */
const CLOSED = { xs: 30, xd_up_start: 0, xd_up_end: 0, sp_up_start: 0, sp_up_end: 0, zx_up: 0, sqzx_up: 0 } as PoolInfo;
const PLAYER: Progress = { now: 100, level: 4, isGuided: false, hasPetUnlock: false };

// A period that starts or ends exactly at now = 100 leaves its pool out of the expected list.
test.each<[Partial<PoolInfo>, Partial<Progress>, number[]]>([
  [{ xs: 29, zx_up: 1 }, {}, [RoleXS, Role_SELFSELECT, RoleCZ]],
  [{ xs: 0, zx_up: 1 }, { level: 3 }, [RoleCZ]],
  [{ xs: 0 }, { level: 3, isGuided: true }, [RoleXS, RoleCZ]],
  [{ xd_up_start: 99, xd_up_end: 101, sp_up_start: 100, sp_up_end: 101 }, {}, [RoleXD, RoleCZ]],
  [{ xd_up_start: 99, xd_up_end: 100, sp_up_start: 99, sp_up_end: 101 }, {}, [RoleXD_SP, RoleCZ]],
  [{}, { level: 40 }, [RoleCZ, PetCZ]],
  [{}, { hasPetUnlock: true }, [RoleCZ, PetCZ]],
])('open pools of %j for %j', (info, progress, open) => {
  expect(openPools({ ...CLOSED, ...info }, { ...PLAYER, ...progress })).toEqual(open);
});

test('self-select periods end in local time, pet periods in UTC', () => {
  expect(endOfLocalDay('2026-3-1')).toBe(new Date(2026, 2, 2).getTime() - 1);
  expect(endOfUtcDay('2026-03-01')).toBe(Date.UTC(2026, 2, 2));
  // A missing or unreadable date gives NaN, which toEqual accepts as equal to NaN.
  expect([endOfLocalDay(undefined), endOfUtcDay('soon')]).toEqual([Number.NaN, Number.NaN]);
});

// Ten RoleXS draws take 7 tickets, so 3 held leave 4 missing; a held count of -2 counts as none.
test.each([
  [RoleXS, 10, 3, 4],
  [RoleXS, 10, 7, 0],
  [RoleCZ, 10, 7, 3],
  [PetCZ, 1, -2, 1],
] as const)('pool %i, %i draws, %i tickets: %i missing', (pool, count, held, missing) => {
  expect(missingTickets({ pool, count }, held)).toBe(missing);
});

test('gains are summed by item; only character results list dust of 0', () => {
  // The two 9s add up to 4, while -1 and 0 add no item.
  const list = [9, -1, 7, 9, 0].map((zhuanhuan) => ({ goodsid: 1, lv: 2, zhuanhuan, zhuanhuanNum: 2 }));
  expect(characterGains({ list, myzc: 0, xshd_3: 0 })).toEqual([
    { goodsid: 171001, num: 0 },
    { goodsid: 7, num: 2 },
    { goodsid: 9, num: 4 },
  ]);
  const goods = [5, 5].map((entry) => ({ entry, num: 3, pet: 0, zhuanhuan: -1, zhuanhuanNum: 3 }));
  expect(petGains({ goods, myzc: 0, xshd_3: 1 })).toEqual([
    { goodsid: 5, num: 6 },
    { goodsid: 220001, num: 1 },
  ]);
});
