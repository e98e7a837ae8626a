/*
 * Counts what one small monster leaves in 400 kills with the luck events on, then off, and
 * compares the two.
 */
import { expect, test } from 'vitest';
import { switchEvent } from '#server/calendar';
import { testRun } from '#server/world/testRun';
import { GameIds } from '@/core/const/GameIds';
import { dropSpoils } from './spoils';

test('while luck is announced, monsters leave more, and the announced item above all', async () => {
  const t = await testRun();
  t.enter();
  const { run } = t;
  const monster = run.floor.monsters.find(({ rank }) => rank === 'small')!;
  const announced = t.client.last(3512)?.itemid ?? GameIds.JINENG_SUIPIAN;
  const finds = () => {
    const lying = Array.from({ length: 400 }, () => {
      // Empty the ground: on a full one, each drop would search for a place among all others.
      run.floor.drops.lying = [];
      dropSpoils(run, monster);
      return run.floor.drops.lying;
    }).flat();
    // Counts pieces on the ground, not their `num`: a find that comes twice in one kill is still
    // one drop. Coins go to the purse and never count.
    const favourite = lying.filter(({ entry }) => entry === announced).length;
    return [lying.length - favourite, favourite] as const;
  };
  const [others, favourite] = finds();
  // Must follow the first count, which needs the events still running.
  for (const event of ['luckyDrops', 9] as const) switchEvent(run.player.server, event, false);
  const [usualOthers, usualFavourite] = finds();
  expect(others / usualOthers).toBeGreaterThan(1.2);
  expect(favourite / usualFavourite).toBeGreaterThan(2);
});
