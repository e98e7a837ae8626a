import { expect, test } from 'vitest';
import { FRAGMENT } from '../events/Prophecies';
import { addChest } from '../events/treasure';
import { testRun } from '../testRun';

test("a boss's loot lies neither behind the portal nor behind a chest", async () => {
  const t = await testRun();
  const hidden: unknown[] = [];
  for (const chapter of [1, 5, 10]) {
    t.enter(chapter, 1);
    t.run.goTo(2);
    t.arrive();
    const { floor } = t.run;
    const boss = floor.monsters.find(({ isLord }) => isLord)!;
    const chest = floor.grid.reach(boss, { x: boss.x + 30, y: boss.y });
    addChest(t.run, chest, false);
    for (let i = 0; i < 24; i++) floor.drops.add(boss, FRAGMENT, 1);
    for (const { x, y } of floor.drops.lying) {
      const [toPortal, abovePortal] = [Math.abs(x - floor.exit.x), floor.exit.y - y];
      const isBehindPortal = toPortal < 18 && abovePortal >= 0 && abovePortal < 28;
      if (isBehindPortal || (Math.abs(x - chest.x) < 24 && Math.abs(y - chest.y) < 10)) hidden.push({ chapter, x, y });
    }
    t.run.end();
  }
  t.client.server.stop();
  expect(hidden).toEqual([]);
});
