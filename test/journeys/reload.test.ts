import { afterAll, expect, test } from 'vitest';
import type { Handler } from '#server/api';
import type { Good } from '#server/Player';
import { Device } from '../kit/reload';

const [EASY, CHAPTER] = [1, 7];
const COST = 5;
const LONG = 60_000;
const STANDARD_POOL = 5;
const DUST = 171001;
const POOLS = 2623;
/** The kind of that request which draws. */
const DRAW = 2;
const [WELL, LOT] = [3002, 213002];

const loadKit = async () => ({
  ...(await import('../kit/scenes')),
  ...(await import('../kit/screen')),
  ...(await import('./moves')),
  ...(await import('./ledger')),
  ...(await import('../kit/latency')),
  ...(await import('../kit/reconnect')),
  ...(await import('../kit/summon')),
  ...(await import('../kit/endless')),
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

test('what cools down still does on a page that is loaded anew', async () => {
  device = await Device.of('test', loadKit);
  const { toughen } = await import('../states/dungeon');
  const { runOf } = await import('#server/world/runs');
  let { game, kit } = await device.load();
  const [skill, potion] = [`${kit.BAR}/skill1_3`, `${kit.BAR}/dj_1`];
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
  // While answers are late, the potion is ready again by now.
  const coolsDown = potionSeconds() > 0;
  await game.tap(potion);
  await game.advance(700);
  expect(game.sees('药水冷却中')).toBe(coolsDown);
  expect(kit.isFighting()).toBe(true);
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

test('prizes that were listed after a lost connection are not listed again on a new page', async () => {
  device = await Device.of('test', loadKit);
  const { gameHandlers } = await import('#server/api');
  const answer = gameHandlers[POOLS] as Handler<{ type: number }>;
  const answerLost: typeof answer = (session, data) => {
    if (data.type === DRAW) session.close();
    return answer(session, data);
  };
  gameHandlers[POOLS] = answerLost as Handler<never>;
  let { game, kit } = await device.load();
  await game.open('chouka', STANDARD_POOL);
  await game.advance(1500);
  await game.tap('choukaMain/n36');
  await kit.reconnect(game);
  await game.until(() => game.find('GetItemList'), 'the prizes are listed');

  ({ game, kit } = await device.load());
  await game.advance(5000);
  expect(game.find('GetItemList')).toBe(null);
}, 300_000);

test('a draw that never reached the server leaves nothing to list on a new page', async () => {
  device = await Device.of('test', loadKit);
  const { gameHandlers } = await import('#server/api');
  const answer = gameHandlers[POOLS] as Handler<{ type: number }>;
  const requestLost: typeof answer = (session, data) => {
    if (data.type !== DRAW) return answer(session, data);
    session.close();
    return undefined;
  };
  gameHandlers[POOLS] = requestLost as Handler<never>;
  let { game, kit } = await device.load();
  const player = device.remote.server.accounts.get('test')!.roles[0]!;
  await game.open('chouka', STANDARD_POOL);
  await game.advance(1500);
  await game.tap('choukaMain/n36');
  await kit.reconnect(game);
  await game.advance(1000);
  kit.loader().closeAllWindow();
  player.gain([[DUST, 5]]);
  await game.advance(1000);

  ({ game, kit } = await device.load());
  await game.advance(5000);
  expect(game.find('GetItemList')).toBe(null);
}, 300_000);

test('a page that is loaded anew while a wish is on its way lists what it has brought', async () => {
  device = await Device.of('test', loadKit);
  let { game, kit } = await device.load();
  const player = device.remote.server.accounts.get('test')!.roles[0]!;
  player.gain([[LOT, 10]]);
  const lots = player.count(LOT);
  await game.open('yuandanhuodong', WELL);
  kit.latency.ms = 1000;
  await game.tap('lanmu9/btn_ten');
  await game.until(() => player.count(LOT) < lots, 'the wish is paid');

  ({ game, kit } = await device.load());
  await game.until(() => game.find('GetItemList'), 'the prizes are listed', LONG);
}, 300_000);

test('a page that is loaded anew before the result of a fight against a summoned boss lists what it has brought', async () => {
  device = await Device.of('test', loadKit, 'gods');
  const { boss } = await import('../states/summon');
  const { fight, win } = await import('../states/dungeon');
  let { game, kit } = await device.load();
  const player = device.remote.server.accounts.get('test')!.roles[0]!;
  boss(player, 'lingJian');
  await game.open('lingjian');
  await game.advance(1500);
  await new kit.Summoner(game, 'lingjianmingtan_ui').enterFight();
  const { gold } = player.detail;
  fight(player, 'boss');
  win(player);
  await game.until(() => game.find('XhmtEndUI'), 'the banner shows', LONG);
  const won = Number(player.detail.gold) - Number(gold);

  ({ game, kit } = await device.load());
  await game.until(() => game.find('GetItemList'), 'the rewards are listed', LONG);
  expect(won).toBeGreaterThan(0);
  const listed = Reflect.get(game.find('GetItemList')!, 'goodslist') as { num: number }[];
  expect(listed.map(({ num }) => num)).toContain(won);
}, 300_000);

test('a page that is loaded anew on the result of a run lists the loot', async () => {
  device = await Device.of('test', loadKit);
  const { takeOff } = await import('#server/bag/equipment');
  const { RUN_BAG, WORN } = await import('#server/bag/goods');
  let { game, kit } = await device.load();
  const player = device.remote.server.accounts.get('test')!.roles[0]!;
  const [[key, own]] = Object.entries(player.page(WORN)) as [[string, Good]];
  await game.play(async () => {
    await kit.setOut(EASY);
    takeOff(player, Number(key), RUN_BAG);
    await kit.winRun();
    await kit.until(() => kit.find('SettlementWindow'), 'the settlement opens');
  });
  const found = Object.keys(kit.loot(player)).map(Number);

  ({ game, kit } = await device.load());
  await game.play(() => kit.until(() => kit.find('GetItemList'), 'the loot is listed', LONG));
  const listed = kit.find('GetItemList')!;
  const goods = Reflect.get(listed, 'goodslist') as Good[];
  expect(found.length).toBeGreaterThan(0);
  expect(goods.map(({ entry }) => entry)).toEqual(expect.arrayContaining(found));
  expect(goods.map(({ id }) => id)).not.toContain(own.id);
  expect(kit.shown()).toEqual(kit.owned(player));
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
  const secondsLeft = () => Number.parseInt(game.texts().find((text) => text.includes('秒后离开'))!, 10);
  const before = secondsLeft();
  expect(before).toBeLessThan(35);

  ({ game, kit } = await device.load());
  await game.play(() => kit.until(() => kit.sees('秒后离开'), 'the countdown shows', LONG));
  expect(secondsLeft()).toBeLessThanOrEqual(before);
}, 300_000);
