import { afterAll, expect, test } from 'vitest';
import { Device } from '../kit/reload';

const [EASY, CHAPTER] = [1, 7];
const COST = 5;
const LONG = 60_000;
const STANDARD_POOL = 5;
const DUST = 171001;

const loadKit = async () => ({
  ...(await import('../kit/scenes')),
  ...(await import('../kit/screen')),
  ...(await import('./moves')),
  ...(await import('./ledger')),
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

test('a page that is loaded anew while the cards of a draw lie face down lists the prizes, once', async () => {
  device = await Device.of('test', loadKit);
  let { game, kit } = await device.load();
  const player = device.remote.server.accounts.get('test')!.roles[0]!;
  await game.play(async () => {
    await kit.open('chouka', STANDARD_POOL);
    await kit.press('choukaMain/n36');
    await kit.until(() => kit.find('ChoukaIng'), 'the cards lie on the table');
  });
  const dust = player.count(DUST);

  ({ game, kit } = await device.load());
  await game.play(() => kit.until(() => kit.find('GetItemList'), 'the prizes are listed', LONG));
  // The city, which opens meanwhile, leaves the list there.
  await game.advance(5000);
  expect([player.count(DUST), game.sees('命运之尘')]).toEqual([dust, true]);

  ({ game, kit } = await device.load());
  await game.advance(5000);
  expect(game.find('GetItemList')).toBe(null);
}, 300_000);

test('a page that is loaded anew on the result of a run lists the loot', async () => {
  device = await Device.of('test', loadKit);
  let { game, kit } = await device.load();
  const player = device.remote.server.accounts.get('test')!.roles[0]!;
  await game.play(async () => {
    await kit.setOut(EASY);
    await kit.winRun();
    await kit.until(() => kit.find('SettlementWindow'), 'the settlement opens');
  });
  const found = Object.keys(kit.loot(player)).map(Number);

  ({ game, kit } = await device.load());
  await game.play(() => kit.until(() => kit.find('GetItemList'), 'the loot is listed', LONG));
  const listed = kit.find('GetItemList')!;
  const entries = (Reflect.get(listed, 'goodslist') as { entry: number }[]).map(({ entry }) => entry);
  expect(found.length).toBeGreaterThan(0);
  expect(entries).toEqual(expect.arrayContaining(found));
  expect(kit.shown()).toEqual(kit.owned(player));
}, 300_000);
