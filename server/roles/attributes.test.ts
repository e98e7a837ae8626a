import { expect, it } from 'vitest';
import { POTIONS } from '#content/tables/kit/drops';
import { findGood, fitsSlot } from '../bag/equipment';
import { RUN_BAG, WORN } from '../bag/goods';
import { gainExp } from '../levels';
import { changePet, pets } from '../pets/pets';
import { testPlayer } from '../testPlayer';
import { testRun } from '../world/testRun';
import { attributeFields, petAttributes, refreshAttributes, roleAttributes } from './attributes';
import { ownedRoles } from './roles';

it('takes back with the equipment all that it gave', async () => {
  const test = await testPlayer();
  const { player } = test;
  refreshAttributes(player);
  const dressed = attributeFields(player);
  console.log(
    JSON.stringify([
      roleAttributes(player, 1),
      petAttributes(player, Object.values(pets(player))[0]!.uid),
      dressed.fight,
    ]),
  );
  const worn = Object.values(player.page(WORN));
  for (const { index } of worn) test.ask(1731, { index: index!, num: 1 });
  expect(player.detail).toMatchObject({ shanbi: 0, hp: player.detail.maxhp });
  expect(player.detail.maxdc).toBeLessThan(dressed.maxdc! / 2);
  for (const { id } of worn) test.ask(1728, { itemid: id, num: 1, page: 0, r: 0, p: 1 });
  expect(player.detail).toMatchObject(dressed);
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
  expect([1013, 1014].map((slot) => fitsSlot(player, piece, slot))).toEqual([true, false]);
});

it('makes a pet stronger with its level', async () => {
  const { player } = await testPlayer();
  const { uid, fight } = Object.values(pets(player))[0]!;
  const before = petAttributes(player, uid);
  changePet(player, uid, { level: 45 });
  expect(petAttributes(player, uid).maxdc).toBeGreaterThan(before.maxdc);
  expect(pets(player)[uid]!.fight).toBeGreaterThan(fight);
});

it('starts a newcomer with his hero alone, who grows by several levels at once', async () => {
  const { player } = await testPlayer({}, 'newcomer');
  const before = roleAttributes(player, 2);
  expect([ownedRoles(player).map(({ js_id }) => js_id), pets(player)]).toEqual([[2], {}]);
  gainExp(player, 100 + 160 + 5);
  expect(player.detail).toMatchObject({ level: 3, exp: 5, needexp: 260 });
  expect(player.detail.maxhp).toBeGreaterThan(before.maxhp);
});

it('uses a potion from the adventure bag only in a run, and one at a time', async () => {
  const run = await testRun();
  const test = run.client;
  const potions = () => test.player.count(POTIONS.life, RUN_BAG);
  const drink = () => {
    const { id } = Object.values(test.player.page(RUN_BAG)).find(({ entry }) => entry === POTIONS.life)!;
    const before = potions();
    test.ask(1728, { itemid: id, num: 2, page: 0, r: 1, p: 1 });
    return before - potions();
  };
  expect(drink()).toBe(0);
  run.enter();
  expect([drink(), drink()]).toEqual([1, 0]);
  test.server.stop();
});
