/*
 * Keeps the set of equipment that a player has met and lets them wear the look of a piece from it.
 * The set grows through the 'gained' and 'equipped' deeds and whenever it is read, and nothing
 * here removes from it. The applied look is stored in `swordid_f`, where '0' means none.
 */
import { EQUIPMENT } from '#content/tables/kit/equipment';
import { on, perPlayer } from '#server/api';
import { BAG, goodsRow, WORN } from '#server/bag/goods';
import { onDeed } from '#server/deeds';
import { pay, refuse } from '#server/kit';
import type { Player } from '#server/Player';
import { Cmd } from '@/core/net/messages';

/** The mid-game account has met all equipment up to this grade. */
const KNOWN_GRADE = 4;

const found = perPlayer(
  ({ isMidGame }) =>
    new Set(EQUIPMENT.flatMap(({ id = 0, quality = 0 }) => (isMidGame && quality <= KNOWN_GRADE ? id : []))),
);

/** An item is activated once the player has held it. */
function activated(player: Player): Set<number> {
  const ids = found(player);
  // Pieces now worn or in the bag are added to the stored set itself, so they stay activated after
  // they are gone.
  for (const page of [WORN, BAG]) for (const { entry } of Object.values(player.page(page))) ids.add(entry);
  return ids;
}

function placeOf(entry: number) {
  // A value of '3;0' means category 3 with a look, and '3;1' the same category without one. An
  // entry with no row becomes NaN, which matches no category and has no look.
  const [category, noLook] = String(goodsRow(entry)?.tujian).split(';').map(Number);
  return { category, hasLook: noLook === 0 };
}

onDeed('gained', (player, { entry }) => found(player).add(entry));
onDeed('equipped', (player, { entry }) => found(player).add(entry));

on(Cmd.req12297, ({ player }, { type }) => {
  const ids = [...activated(player)].filter((entry) => placeOf(entry).category === type);
  return { type, list: ids };
});

on(Cmd.req12299, ({ player }, request) => {
  const entry = Number(request.id);
  const isApplied = Number(player.detail.swordid_f) === entry;
  // Taking off a look that isn't the applied one does nothing and raises no error.
  if (Number(request.on) === 0) {
    if (isApplied) player.set({ swordid_f: '0' });
    return;
  }
  // The applied look is refused as well, so the player doesn't pay a second time for what they
  // already have.
  if (isApplied || !activated(player).has(entry) || !placeOf(entry).hasLook) refuse('请求无效');
  pay(player, String(goodsRow(entry)?.huanhua));
  player.set({ swordid_f: String(entry) });
});
