/*
 * Checks the idle chest's finds and coins and the limit on relayed chat, by sending requests as a
 * test player and reading the answers. The chest tests install a manual clock, so time passes only
 * where a test moves it.
 */
import { expect, it } from 'vitest';
import { ManualClock, setClock } from '@/engine/clock';
import { testPlayer } from '../../testPlayer';
import { welfare } from '../shop/shop';

it('finds as much in the idle chest however often it is claimed', async () => {
  const clock = setClock(new ManualClock());
  const [often, once] = [await testPlayer({}, 'often'), await testPlayer({}, 'once')];
  const found = { often: new Map<string, number>(), once: new Map<string, number>() };
  const claim = (client: typeof often, total: Map<string, number>) => {
    for (const [entry, count] of Object.entries(client.ask(12414, { type: 0 })!.rewards)) {
      total.set(entry, (total.get(entry) ?? 0) + Number(count));
    }
    // The answer to a claim describes the chest after it was emptied, so the finds are counted
    // from the query above.
    client.ask(12414, { type: 1 });
  };
  for (const client of [often, once]) client.ask(12414, { type: 1 });
  for (let visit = 0; visit < 6; visit++) {
    // 115 minutes is no multiple of the 20, 30 and 120 minute periods, so every visit leaves a
    // remainder that must carry over. Six visits make 690 minutes: from a fresh start 34, 23 and 5
    // finds. The total must stay below the chest's cap, or the single claim would lose time.
    clock.wallStart += 115 * 60_000;
    claim(often, found.often);
  }
  claim(once, found.once);
  expect(found.once.size).toBe(3);
  expect(found.often).toEqual(found.once);
});

it('pays half as many coins again, as the idle chest says, while both month cards are held', async () => {
  setClock(new ManualClock());
  const test = await testPlayer({});
  const coins = () => test.ask(12414, { type: 0 })!.rewards_fnb;
  const before = coins();
  welfare(test.player).dawnBlessing = 1;
  expect(coins()).toBe(1.5 * before);
  welfare(test.player).monthCardEnd = 0;
  expect(coins()).toBe(before);
});

it('passes on what a player says, but not without end', async () => {
  const test = await testPlayer({});
  for (let i = 0; i < 500; i++) test.ask(1902, { channel: 2, name: '', msg: `${i}`, flag: false });
  const lines = test.messages.filter(({ cmd }) => cmd === 1902);
  expect(lines[20]!.data).toMatchObject({ msg: '20' });
  expect(lines.length).toBeLessThan(200);
});
