import { expect, test } from 'vitest';
import { Cmd } from '@/core/net/messages';
import { ManualClock, setClock } from '@/engine/clock';
import { testPlayer } from '../testPlayer';
import { completePurchase } from './products';

test('a payment tells at once which gifts for payments are due', async () => {
  setClock(new ManualClock());
  const client = await testPlayer();
  const { days } = client.ask(Cmd.reqDailyPay30Info, { id: 0 })!;
  const { pay_ingot_ldhd: before } = client.ask(Cmd.reqHistoryPayInfo, { id: 0 })!;
  completePurchase(client.player, 1, 68);
  expect(client.last(Cmd.reqDailyPay30Info)).toMatchObject({ days: Number(days) + 1, list: { [Number(days) + 1]: 1 } });
  expect(client.last(Cmd.reqDailyPayInfo)).toMatchObject({ pay: 6800 });
  expect(client.last(Cmd.reqHistoryPayInfo)).toMatchObject({ pay_ingot_ldhd: Number(before) + 6800 });
});
