/*
 * Tries to buy an outfit from the spring shop while the player owns it, as an item or as a skin,
 * and again once it is gone. The first attempt must cost nothing.
 */
import { expect, test } from 'vitest';
import { ManualClock, setClock } from '@/engine/clock';
import { skins } from '../../roles/roles';
import { testPlayer } from '../../testPlayer';

const [OUTFIT, SKIN, EDELWEISS] = [200592, 120038, 210046];
const FIRST = 101;

test.each(['in the bag', 'in the wardrobe'])('an outfit that is %s already is not sold again', async (place) => {
  setClock(new ManualClock());
  const client = await testPlayer({ goods: { [EDELWEISS]: 3000 } });
  const { player } = client;
  expect(player.count(OUTFIT)).toBe(0);
  if (place === 'in the bag') player.gain([[OUTFIT, 1]]);
  else skins(player).info[SKIN] = { possess: 1, wear: 0 };
  const buy = () => client.ask(13033, { type: 1, id: FIRST, num: 1 });
  buy();
  expect(player.count(EDELWEISS)).toBe(3000);
  if (place === 'in the bag') player.take(1, Object.values(player.page(1)).find(({ entry }) => entry === OUTFIT)!.id);
  else delete skins(player).info[SKIN];
  buy();
  // The second purchase proves that the first was refused for ownership alone: one outfit arrives
  // and 800 of the 3000 are spent.
  expect([player.count(OUTFIT), player.count(EDELWEISS)]).toEqual([1, 2200]);
});
