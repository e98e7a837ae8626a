/*
 * Loads the page a second time in the middle of something and checks that it goes on: a fight, two
 * cooldowns and a countdown. Each test makes its own `Device`, brings the game to the state in
 * question and calls `load` again. The server is reached through `device.remote`, and the player
 * taken from it before the second load is still the one read after it.
 */
import { afterAll, expect, test } from 'vitest';
import { Device } from '../kit/reload';

const CHAPTER = 7;
const COST = 5;
const LONG = 60_000;

const loadKit = async () => ({
  ...(await import('../kit/scenes')),
  ...(await import('../kit/screen')),
  ...(await import('./moves')),
  ...(await import('./ledger')),
  ...(await import('../kit/endless')),
});

let device: Device<Awaited<ReturnType<typeof loadKit>>>;
afterAll(() => device.close());

test('a page that is loaded anew during a fight goes on with it, and the run is paid once', async () => {
  device = await Device.of('test', loadKit);
  const { server } = device.remote;
  let { game, kit } = await device.load();
  const player = server.accounts.get('test')!.roles[0]!;
  // More than the maximum, so that no stamina comes back meanwhile.
  player.set({ dxc_tili: 500 });
  const before = kit.owned(player);
  await game.play(async () => {
    await kit.setOut(CHAPTER);
    await kit.findFight();
  });
  const left = { map: kit.mapId(), monsters: kit.livingMonsters() };

  // Both variables are bound again, so that all that follows, closures included, works on the page
  // just loaded and not on the one before.
  ({ game, kit } = await device.load());
  await game.play(async () => {
    await kit.until(kit.isOnMap, 'the map runs again', LONG);
    // The fight runs on while the page arrives, so the last blow may have landed.
    const fallen = left.monsters - kit.livingMonsters();
    // With three monsters left before and two alive now, `fallen` is 1. A negative number would
    // mean that monsters came back, and more than 1 that the fight went on too far.
    expect([0, 1]).toContain(fallen);
    // If the last blow landed while the page arrived, nobody fights any more, so a fallen monster
    // is accepted in place of a running fight.
    expect([kit.mapId(), kit.isFighting() || fallen > 0]).toEqual([left.map, true]);
    await kit.fightOn();
    await kit.findFight();
    await kit.giveUp();
    await kit.leaveSettlement();
  });
  const after = kit.owned(player);
  // From 500 stamina 495 must remain. A run charged again after the second load would make the
  // difference 10.
  expect([before.dxc_tili - after.dxc_tili, after.gold > before.gold]).toEqual([COST, true]);
  expect([kit.shown(), game.errors, [...server.unanswered]]).toEqual([after, [], []]);
}, 300_000);

test('what cools down still does on a page that is loaded anew', async () => {
  device = await Device.of('test', loadKit);
  const { toughen } = await import('../states/dungeon');
  const { runOf } = await import('#server/world/runs');
  let { game, kit } = await device.load();
  const [skill, potion] = [`${kit.BAR}/skill1_3`, `${kit.BAR}/dj_1`];
  // Reads `kit` at each call, and so looks at whichever page is loaded. A component that is
  // missing counts as 0 seconds.
  const potionSeconds = () => Number(Reflect.get(kit.find(`${potion}/n4`) ?? {}, 'value') ?? 0);
  await game.play(() => kit.setOut(CHAPTER));
  const player = device.remote.server.accounts.get('test')!.roles[0]!;
  toughen(player, 50);
  runOf(player)!.party.leader.hp /= 2;
  await game.play(async () => {
    await kit.findFight();
    await kit.pass(1000);
    await kit.tap(skill);
    await kit.pass(1000);
    await kit.tap(potion);
    await kit.pass(500);
    expect([kit.isReady(skill), potionSeconds() > 0]).toEqual([false, true]);
  });

  ({ game, kit } = await device.load());
  await game.play(() => kit.until(kit.isOnMap, 'the map runs again', LONG));
  await game.until(() => !kit.isReady(skill), 'the skill still cools down');
  await game.advance(1000);
  // With late answers the potion may be ready again by now.
  const coolsDown = potionSeconds() > 0;
  // `coolsDown` is read before this tap, since tapping a potion that is ready starts its cooldown
  // and would hide which case it was.
  await game.tap(potion);
  await game.advance(700);
  expect(game.sees('药水冷却中')).toBe(coolsDown);
  expect(kit.isFighting()).toBe(true);
}, 300_000);

test('a page that is loaded anew on a passed endless floor goes on with its countdown', async () => {
  device = await Device.of('test', loadKit);
  const { clear } = await import('../states/dungeon');
  let { game, kit } = await device.load();
  await game.open('wujinmoshi');
  await game.advance(1500);
  await game.play(() => kit.enterNode(3));
  if (kit.isOffered()) await game.play(kit.takeBlessing);
  clear(device.remote.server.accounts.get('test')!.roles[0]!);
  await game.advance(30_000);
  // `parseInt` stops at the first character that is no digit, so "28秒后离开" gives 28.
  const secondsLeft = () => Number.parseInt(game.texts().find((text) => text.includes('秒后离开'))!, 10);
  const before = secondsLeft();
  expect(before).toBeLessThan(35);

  ({ game, kit } = await device.load());
  await game.play(() => kit.until(() => kit.sees('秒后离开'), 'the countdown shows', LONG));
  expect(secondsLeft()).toBeLessThanOrEqual(before);
}, 300_000);
