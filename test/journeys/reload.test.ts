import { afterAll, expect, test } from 'vitest';
import { Device } from '../kit/reload';

const CHAPTER = 7;
const COST = 5;
const LONG = 60_000;

const loadKit = async () => ({
  ...(await import('./moves')),
  ...(await import('./ledger')),
  until: (await import('../kit/scenes')).until,
});

let device: Device<Awaited<ReturnType<typeof loadKit>>>;
afterAll(() => device.close());

test('a page that is loaded anew during a fight goes on with it, and the run is paid once', async () => {
  device = await Device.of('test', loadKit);
  const { server } = device.remote;
  let { game, kit } = await device.load();
  const player = server.accounts.get('test')!.roles[0]!;
  // Below the maximum, stamina would come back meanwhile.
  player.set({ dxc_tili: 500 });
  const before = kit.owned(player);
  await game.play(async () => {
    await kit.setOut(CHAPTER);
    await kit.findFight();
  });
  const left = { map: kit.mapId(), monsters: kit.livingMonsters() };

  ({ game, kit } = await device.load());
  await game.play(async () => {
    await kit.until(kit.isOnMap, 'the map runs again', LONG);
    // The fight runs on while the page arrives, so the last blow may have landed.
    const fallen = left.monsters - kit.livingMonsters();
    expect([0, 1]).toContain(fallen);
    expect([kit.mapId(), kit.isFighting() || fallen > 0]).toEqual([left.map, true]);
    await kit.fightOn();
    await kit.findFight();
    await kit.giveUp();
    await kit.leaveSettlement();
  });
  const after = kit.owned(player);
  expect([before.dxc_tili - after.dxc_tili, after.gold > before.gold]).toEqual([COST, true]);
  expect([kit.shown(), game.errors, [...server.unanswered]]).toEqual([after, [], []]);
}, 300_000);
