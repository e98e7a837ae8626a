/*
 * Checks what `completePurchase` sets off for a player without the real client. The tests read the
 * server's messages or watch `gain`, and each sets a manual clock before it makes its player.
 */
import { expect, test, vi } from 'vitest';
import { GameIds } from '@/core/const/GameIds';
import { Cmd } from '@/core/net/messages';
import { ManualClock, setClock } from '@/engine/clock';
import { amounts } from '../Player';
import { rows } from '../tables';
import { testPlayer } from '../testPlayer';
import { completePurchase } from './products';

test('a payment tells at once which gifts for payments are due', async () => {
  setClock(new ManualClock());
  const client = await testPlayer();
  const { days } = client.ask(Cmd.reqDailyPay30Info, { id: 0 })!;
  // This total may hold earlier payments, so only the difference is checked: 68 paid adds 6800.
  const { pay_ingot_ldhd: before } = client.ask(Cmd.reqHistoryPayInfo, { id: 0 })!;
  completePurchase(client.player, 1, 68);
  expect(client.last(Cmd.reqDailyPay30Info)).toMatchObject({ days: Number(days) + 1, list: { [Number(days) + 1]: 1 } });
  expect(client.last(Cmd.reqDailyPayInfo)).toMatchObject({ pay: 6800 });
  expect(client.last(Cmd.reqHistoryPayInfo)).toMatchObject({ pay_ingot_ldhd: Number(before) + 6800 });
});

test('every pack that is sold for money brings its contents once', async () => {
  setClock(new ManualClock());
  const { player } = await testPlayer();
  // Records the rewards and hands out nothing, so one player can buy all the packs in turn.
  const gain = vi.spyOn(player, 'gain').mockReturnValue([]);
  // Offers of several days also bring the packs that are linked to them.
  const series = new Set(rows('mPay.parseLianGouLibao').map(({ payid }) => payid));
  const packs = rows('mPay.parsePay').filter(({ id, type, gift }) => type === 0 && gift && !series.has(id));
  const came = packs.map(({ id, money }) => {
    gain.mockClear();
    completePurchase(player, id!, Number(money));
    // A pack delivered twice would list its contents twice here.
    return [id, gain.mock.calls.flatMap(([reward]) => [...amounts(reward)])];
  });
  const sold = packs.map(({ id, gift }) => {
    const contents = rows('mGift.parseData').find((one) => one.id === gift);
    return [id, [...amounts(String(contents?.item))]];
  });
  // Two empty lists would be equal too, so the filter must have found packs.
  expect(sold.length).toBeGreaterThan(20);
  expect(came).toEqual(sold);
});

test('the last day of a month card is a whole one, also when it was renewed', async () => {
  const clock = setClock(new ManualClock());
  const client = await testPlayer({}, 'newcomer');
  // Counts from midnight of the day on which the clock stands, so the moves add up: day 29, then
  // 29 + 31 = 60, then 61.
  const at = (days: number, hour: number) => {
    clock.wallStart += new Date(clock.wall()).setHours(24 * days + hour, 0, 0, 0) - clock.wall();
  };
  const claim = () => client.ask(Cmd.reqYueka, { type: 1 })?.putong_get;
  at(0, 15);
  completePurchase(client.player, GameIds.PAY_FIRSTPUTONG, 30);
  expect(claim()).toBe(1);
  at(29, 15);
  completePurchase(client.player, GameIds.PAY_PUTONG, 30);
  at(31, 23);
  expect(claim()).toBe(1);
  // Just one hour after the last claim that is granted, but on a new day.
  at(1, 0);
  expect(claim()).toBeUndefined();
});
