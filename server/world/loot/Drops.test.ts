/*
 * Throws a heap beside the boss of three floors, next to a chest, and gathers each piece that the
 * portal, the chest or an earlier piece would hide.
 */
import { expect, test } from 'vitest';
import { FRAGMENT } from '../events/Prophecies';
import { addChest } from '../events/treasure';
import { returnToCity } from '../runs';
import { testRun } from '../testRun';

test("a boss's loot lies neither behind the portal nor behind a chest, and no piece on another", async () => {
  const t = await testRun({}, 'veteran');
  const hidden: unknown[] = [];
  for (const chapter of [2, 6, 10]) {
    t.enter(chapter, 1);
    t.run.goTo(2);
    t.arrive();
    const { floor } = t.run;
    const boss = floor.monsters.find(({ isLord }) => isLord)!;
    const chest = floor.grid.reach(boss, { x: boss.x + 30, y: boss.y });
    addChest(t.run, chest, false);
    for (let i = 0; i < 24; i++) floor.drops.add(boss, FRAGMENT, 1);
    // Read after the throws: `add` replaces the array, so a reference taken earlier would miss
    // them.
    const { lying } = floor.drops;
    for (const [i, { x, y }] of lying.entries()) {
      const [toPortal, abovePortal] = [Math.abs(x - floor.exit.x), floor.exit.y - y];
      const isBehindPortal = toPortal < 18 && abovePortal >= 0 && abovePortal < 28;
      const isBehindChest = Math.abs(x - chest.x) < 24 && Math.abs(y - chest.y) < 10;
      // Half a plate of 24 by 10: names may touch, but a piece 10 across and 4 down from another
      // counts as hidden.
      const isOnAnother = lying.slice(0, i).some((one) => Math.abs(x - one.x) < 12 && Math.abs(y - one.y) < 5);
      if (isBehindPortal || isBehindChest || isOnAnother) hidden.push({ map: floor.plan.map, x, y });
    }
    returnToCity(t.client.player);
  }
  t.client.server.stop();
  expect(hidden).toEqual([]);
});
