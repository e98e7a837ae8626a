/*
 * Measures potions and stamina by comparison. The first test takes a baseline, switches a potion
 * on and repeats the same steps, so the tables' base amounts need not be known. The second checks
 * that time spent with a full bar is not saved up. Time passes through the clock that `testRun`
 * returns.
 */
import { expect, test } from 'vitest';
import { welfare } from '#server/handlers/shop/shop';
import { rows } from '#server/tables';
import { testRun } from '#server/world/testRun';
import { PotionRequest } from '@/shop/potions/potionRules';

const MINUTE = 60_000;
const [FINDS, EXPERIENCE, STAMINA] = [1, 2, 3];

test('a potion that is switched on does what it says, for as many runs as it has charges', async () => {
  const t = await testRun({ goods: { 210005: 50 } });
  const { client } = t;
  welfare(client.player).monthCardEnd = 0;
  const turn = (id: number, isOn: boolean) =>
    client.ask(12500, { type: isOn ? PotionRequest.SWITCH_ON : PotionRequest.SWITCH_OFF, id });
  client.ask(12500, { type: PotionRequest.UNLOCK, id: 0 });
  // Each run has the same experience and gold before it settles, so that two settlements differ by
  // the potions alone.
  const settled = () => {
    t.enter();
    t.run.exp = 1000;
    t.run.gold = 300;
    const settlement = t.run.settle(true);
    client.ask(2520, {} as never);
    return settlement;
  };
  const gained = () => settled().exp;
  const usual = gained();
  const charges = client.ask(12500, { type: 0, id: 0 })!.list[EXPERIENCE]!.num;
  turn(EXPERIENCE, true);
  expect(gained()).toBe(Math.floor(1.2 * Number(usual)));
  expect(client.ask(12500, { type: 0, id: 0 })!.list[EXPERIENCE]!.num).toBe(Number(charges) - 1);

  // This gold is the baseline, so the run has to settle before the potion for finds is on.
  const { gold, amgf_active: isBrewed } = settled();
  expect(isBrewed).toBe(0);
  turn(FINDS, true);
  expect(settled()).toMatchObject({ gold: 2 * Number(gold), amgf_active: 1 });

  // The first request brings stamina up to date, so that the difference covers just the 80
  // minutes.
  const recovered = () => {
    client.ask(12371, { type: 0 });
    const before = Number(client.player.detail.dxc_tili);
    t.clock.advance(80 * MINUTE);
    client.ask(12371, { type: 0 });
    return Number(client.player.detail.dxc_tili) - before;
  };
  const slow = recovered();
  turn(STAMINA, true);
  expect(recovered() / slow).toBeGreaterThan(1.4);
});

test('no stamina comes back for the time with a full bar', async () => {
  const { client, clock } = await testRun();
  const { player } = client;
  const stamina = () => Number(player.detail.dxc_tili);
  client.ask(12371, { type: 0 });
  player.set({ dxc_tili: Number(player.detail['max_dxc_tili']) - 1 });
  const full = stamina() + 1;
  // The client's bar has the same maximum.
  expect(full).toBe(rows('mRelife.parseLevel')[player.detail.level - 1]!.energy);
  clock.advance(600 * MINUTE);
  // One point was missing, so the bar filled during the 600 minutes. Time saved up beyond that
  // would refill some of these 30 points at the next request.
  player.spend([[210005, 30]]);
  client.ask(12371, { type: 0 });
  expect(stamina()).toBe(full - 30);
  clock.advance(9 * MINUTE);
  client.ask(12371, { type: 0 });
  expect(stamina()).toBe(full - 29);
});
