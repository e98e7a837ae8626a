/*
 * Checks the pure rules behind the character windows with plain literals: feeding forecasts, level
 * caps, oath energy, skin offers and the way back. No game is started; each case calls a function
 * and compares its whole result. The test of the overseas price is the one that touches shared
 * state, a static flag and a spied method.
 */
import { expect, it, vi } from 'vitest';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { PayUtil } from '@/core/pay/PayUtil';
import { itemsToCap, predict } from '@/ui/growth/feedingRules';
import { energyText } from '../abilities/shownSkill';
import { isAwakeningDue, levelCap, levelOfCap } from '../growth/growthRules';
import { skinOffer } from '../wardrobe/skinOffer';
import { wayBack } from './wayBack';

const curve = Array.from({ length: 12 }, (_, i) => ({ level: i + 1, exp: 100 }));
const learner = { level: 5, exp: 50, cap: 10, curve };

// The learner holds 50 of 100 at level 5. 50 more fill the level exactly, giving level 6 and share
// 0; 500 make 550, five levels and half of the next. 9000 run off the twelve rows, which ends at
// level 13 with a full share.
it.each([
  [0, 5, 0.5],
  [50, 6, 0],
  [500, 10, 0.5],
  [9000, 13, 1],
])('predicts %i more experience', (gained, level, share) => {
  expect(predict(learner, gained)).toEqual({ level, share });
});

// From level 5 to the cap of 10 take 500 less the 50 held; 450 in items of 100 round up to 5.
it('counts the items up to the cap, at least one', () => {
  expect([itemsToCap(learner, 100), itemsToCap({ ...learner, level: 10 }, 100)]).toEqual([5, 1]);
});

// The cap is the lower of two limits: two awakenings allow 30, but a player of level 23 holds it
// at 23.
it.each([
  [10, 0, 60, true, 10, '10/20'],
  [10, 1, 60, false, 20, '10/30'],
  [23, 2, 23, false, 23, '23/40'],
  [50, 4, 60, true, 50, 'MAX'],
  [50, 5, 60, false, 50, 'MAX'],
])('level %i with %i awakenings under a player of level %i', (level, jx_num, playerLevel, due, cap, next) => {
  const record = { level, jx_num };
  expect([isAwakeningDue(record), levelCap(record, playerLevel), levelOfCap(level, jx_num + 1)]).toEqual([
    due,
    cap,
    next,
  ]);
});

// Oath level 2 reads the third entry; a missing entry and a 0 give the same text.
it('takes the energy of the oath level', () => {
  expect(['10;8;6', '10;8', '1;1;0'].map((energy) => energyText({ energy }, { ming: 2 }))).toEqual([
    '6',
    '无消耗',
    '无消耗',
  ]);
});

const PAST = '2020-01-01 00:00:00;2020-02-01 00:00:00';
it.each([
  [0, '', false, false, '￥68', null],
  [0, '', false, true, null, null],
  [0, PAST, false, false, null, 'event'],
  [1, '', true, false, null, null],
  [1, PAST, true, false, null, 'event'],
  [2, '', false, false, null, null],
  [3, '', false, false, '免费', null],
  [6, '', false, false, null, 'event'],
  [5, '', true, false, null, null],
  [7, '', false, false, 'event', null],
])(
  'offers a skin of kind %i (sale "%s", owned %s, payment hidden %s)',
  (cstype, time, isOwned, hidesPay, buy, hint) => {
    const now = Date.UTC(2024, 0, 1);
    expect(skinOffer({ cstype, time, price: 68, hdtj: 'event' }, { isOwned, hidesPay, now })).toEqual({ buy, hint });
  },
);

it('names the price of a skin in dollars overseas', () => {
  WebParamInfo.VER_HaiWai = true;
  // Only 801 has a price here, so passing on another id would fail the check.
  vi.spyOn(PayUtil, 'getGoodsMoney').mockImplementation((payId) => (payId === 801 ? '$ 9.99' : ''));
  const skin = { cstype: 0, time: '', price: 68, hdtj: '', payid: 801 };
  expect(skinOffer(skin, { isOwned: false, hidesPay: false, now: 0 }).buy).toBe('$ 9.99');
  WebParamInfo.VER_HaiWai = false;
});

const tab3 = { groupName: 'zhanling', index: 2 } as const;
// `tab4` wins over `tab3`, and `tab6` over `tab5`.
it.each([
  [{}, ['jueseentry', 9]],
  [{ tab3, tab4: 1 }, ['chouka', { index: 5, sp: 1 }]],
  [{ tab3, tab5: 1, tab6: 3 }, ['chouka', { index: 2, openSqRoleSelectWin: 3 }]],
  [{ tab3, tab5: 1 }, ['chouka', { index: 2, openRoleSelectWin: 1 }]],
  [{ tab3: { ...tab3, index: null } }, ['zhanling', undefined]],
])('leads back from %j', (params, way) => {
  expect(wayBack(params, 9)).toEqual(way);
});
