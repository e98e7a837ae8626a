/*
 * Checks that a player's attributes follow from what he wears, owns and has reached. Most tests
 * change one thing, by a client request, a direct call or an announced deed, and compare the
 * result with values taken before. The player record is also held against a fresh calculation, so
 * a change that fails to refresh it shows up.
 */
import { expect, it } from 'vitest';
import { POTIONS } from '#content/tables/kit/drops';
import { findGood, fitsSlot } from '../bag/equipment';
import { gemsOf, RUN_BAG, WORN } from '../bag/goods';
import { announce } from '../deeds';
import { gainExp } from '../levels';
import { changePet, pets } from '../pets/pets';
import { testPlayer } from '../testPlayer';
import { testRun } from '../world/testRun';
import { attributeFields, petAttributes, refreshAttributes, roleAttributes } from './attributes';
import { lineUp } from './lineUp';
import { ownedRoles, roles } from './roles';

it('takes back with the equipment all that it gave', async () => {
  const test = await testPlayer();
  const { player } = test;
  refreshAttributes(player);
  const dressed = attributeFields(player);
  // Listed before the loop, because taking pieces off empties the page, and the ids are needed
  // again to put them back on.
  const worn = Object.values(player.page(WORN));
  for (const { index } of worn) test.ask(1731, { index: index!, num: 1 });
  // Full health stays full when the maximum falls, as `attributeFields` moves `hp` along with
  // `maxhp`.
  expect(player.detail).toMatchObject({ shanbi: 0, hp: player.detail.maxhp });
  expect(player.detail.maxdc).toBeLessThan(dressed.maxdc! / 2);
  for (const { id } of worn) test.ask(1728, { itemid: id, num: 1, page: 0, r: 0, p: 1 });
  expect(player.detail).toMatchObject(dressed);
});

it('follows once what many gems change, and not at all when a request names more than there are', async () => {
  const test = await testPlayer();
  const { player } = test;
  refreshAttributes(player);
  const all = Object.values(player.page(WORN)).flatMap(({ id }) => [1, 2, 3].map((pos) => ({ uid: id, pos })));
  // Counts the updates of the player record that carry combat power; earlier messages are dropped
  // first so that only this request counts.
  const told = (list: object[]) => {
    test.messages.length = 0;
    test.ask(12292, { list: list as never });
    return test.messages.filter(({ cmd, data }) => cmd === 1401 && 'fight' in Object(data)).length;
  };
  // Names every gem position ten times. The request must fail as a whole, so the next line still
  // finds the gems in place.
  expect(told(Array(10).fill(all).flat())).toBe(0);
  expect(Object.values(player.page(WORN)).flatMap(gemsOf).length).toBeGreaterThan(5);
  expect(told(all)).toBe(1);
  expect(Object.values(player.page(WORN)).flatMap(gemsOf)).toEqual([]);
  expect(player.detail).toMatchObject(attributeFields(player));
});

it.each([
  [320001, 1001, true],
  [320001, 1002, false],
  [320009, 1010, true],
  [320401, 1011, false],
  [320501, 1012, true],
  [320501, 1013, false],
])('piece %i fits slot %i: %s', async (entry, slot, expected) => {
  const { player } = await testPlayer();
  const { id } = Object.values(player.page(1)).find((good) => good.entry === entry)!;
  expect(fitsSlot(player, findGood(player, id)!.good, slot)).toBe(expected);
});

it('opens the further demon-king slots one by one', async () => {
  const { player } = await testPlayer({ detail: { mowang_equip_2_open: 1 } });
  const piece = Object.values(player.page(1)).find((good) => good.entry === 320501)!;
  // The setting opens 1014 alone; 1013 stays shut for the very same piece.
  expect([1013, 1014].map((slot) => fitsSlot(player, piece, slot))).toEqual([true, false]);
});

it('makes a pet stronger with its level', async () => {
  const { player } = await testPlayer();
  // `fight` is read out now because `changePet` alters the pet's record in place.
  const { uid, fight } = Object.values(pets(player))[0]!;
  const before = petAttributes(player, uid);
  // Higher than any level a mid-game pet starts with (38 at most), so this is a rise whichever pet
  // comes first.
  changePet(player, uid, { level: 45 });
  expect(petAttributes(player, uid).maxdc).toBeGreaterThan(before.maxdc);
  expect(pets(player)[uid]!.fight).toBeGreaterThan(fight);
});

it('starts a newcomer with his hero alone, who grows by several levels at once', async () => {
  const { player } = await testPlayer({}, 'newcomer');
  const before = roleAttributes(player, 2);
  expect([ownedRoles(player).map(({ js_id }) => js_id), pets(player)]).toEqual([[2], {}]);
  // Level 1 takes 100 and level 2 takes 160, which leaves 5 towards the 260 of level 3.
  gainExp(player, 100 + 160 + 5);
  expect(player.detail).toMatchObject({ level: 3, exp: 5, needexp: 260 });
  expect(player.detail.maxhp).toBeGreaterThan(before.maxhp);
});

it('uses potions from the adventure bag only in a run, for a wounded leader, and as many as were chosen', async () => {
  const run = await testRun();
  const test = run.client;
  const potions = () => test.player.count(POTIONS.life, RUN_BAG);
  // Asks for two potions and returns how many really went, so 0 means that the request had no
  // effect.
  const drink = () => {
    const { id } = Object.values(test.player.page(RUN_BAG)).find(({ entry }) => entry === POTIONS.life)!;
    const before = potions();
    test.ask(1728, { itemid: id, num: 2, page: 0, r: 1, p: 1 });
    return before - potions();
  };
  expect(drink()).toBe(0);
  run.enter();
  const { leader } = run.run.party;
  const unhurt = drink();
  leader.hp = 1;
  expect([unhurt, drink(), drink()]).toEqual([0, 2, 0]);
  // Passes within 0.05 of 0.6: two potions bring the leader from 1 point to about 60% of his
  // health.
  expect(leader.hp / leader.maxhp).toBeCloseTo(0.6, 1);
  test.server.stop();
});

it('gives the effects of a combination while enough of its pieces are worn', async () => {
  const { player } = await testPlayer();
  // Puts bare pieces on character 1 in place of the player's equipment and reads the attack share
  // in ten-thousandths.
  const share = (...entries: number[]) =>
    roleAttributes(
      player,
      1,
      entries.map((entry) => ({ entry }) as never),
    ).extra.attack_per ?? 0;
  const alone = share(320401);
  // Measured against one piece alone. The same piece twice adds nothing, since only different ones
  // count; two different ones add 300 (3%), and three add 1100 (11%).
  expect([share(320401, 320401), share(320401, 320402), share(320401, 320402, 320407)].map((of) => of - alone)).toEqual(
    [0, 300, 1100],
  );
});

it('raises the favour of those who win together, and has a present ready at every second level', async () => {
  const { player } = await testPlayer();
  const { 1: leader } = lineUp(player).js;
  // A copy, so that the level from before is still there to compare after the runs.
  const before = { ...roles(player)[leader!]! };
  // Every other run is won, which makes 30 wins in 60 runs, and the test expects exactly one level
  // from them.
  for (let i = 0; i < 60; i++) announce(player, 'runEnded', { mode: 1, stage: 1, won: i % 2 === 0 });
  const { haogan_level, haogandu } = roles(player)[leader!]!;
  expect(haogan_level).toBe(before.haogan_level + 1);
  // Presents are keyed by character and level together: for character 2 this key would be 206.
  expect(haogandu[100 * leader! + 6]).toBe(1);
});
