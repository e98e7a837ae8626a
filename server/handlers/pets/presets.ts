/*
 * Keeps a player's saved teams in a table by id, and answers each 1942 with the whole table after
 * applying the requested change. What the client sends is rebuilt by `readPreset`, so presets hold
 * only pets and equipment that the player has when saving. Presets can outlive what they name:
 * swapped heroes are corrected by the deed handler, and lost pets are filtered out whenever the
 * list is sent.
 */
import { on, perPlayer } from '#server/api';
import { findGood, fitsSlot } from '#server/bag/equipment';
import { BAG, WORN, WORN_KEY } from '#server/bag/goods';
import { onDeed } from '#server/deeds';
import { count, refuse } from '#server/kit';
import { typed } from '#server/language';
import type { Player } from '#server/Player';
import { pets } from '#server/pets/pets';
import { afterSwap, lineUp, readLineUp } from '#server/roles/lineUp';
import { ownedRoles } from '#server/roles/roles';
import type { Preset } from '@/battle/service/battleMessages';
import { Cmd } from '@/core/net/messages';

const MOST_PRESETS = 10;
const PLANS = 3;
/** Default names are longer than the six characters that a player may type. */
const LONGEST_NAME = 12;
const Order = { save: 1, remove: 2, up: 3, down: 4 } as const;

/** The mid-game account has saved what it uses now, and a second team with spare equipment. */
export const presets = perPlayer((player): Record<number, Preset> => {
  if (!player.isMidGame) return {};
  const team = lineUp(player);
  // A worn piece's index is its slot number plus `WORN_KEY`; taking that off gives the slot that
  // `fitsSlot` and the presets use.
  const worn = Object.values(player.page(WORN)).map(({ index, id }) => [index! - WORN_KEY, id] as const);
  const spares = Object.values(player.page(BAG));
  // Every second piece is exchanged for a fitting one of quality 5 from the bag, if there is any,
  // so that the two presets differ.
  const spare = worn.map(([slot, id], i) => {
    const piece = i % 2 === 0 && spares.find((good) => good.quality === 5 && fitsSlot(player, good, slot));
    return [slot, piece ? piece.id : id];
  });
  // The second team is made of up to three roles that the first leaves out, in places counted from
  // 1.
  const bench = ownedRoles(player).filter(({ js_id }) => !Object.values(team.js).includes(js_id));
  const js = Object.fromEntries(bench.slice(0, 3).map(({ js_id }, i) => [i + 1, js_id]));
  return {
    1: { ...team, name: '日常探索', equip: Object.fromEntries(worn), baoshi: {}, jiayuan_jz_id: 1 },
    2: { ...team, js, name: '首领攻坚', equip: Object.fromEntries(spare), baoshi: {}, jiayuan_jz_id: 2 },
  };
});

onDeed('heroSwapped', (player, swap) => {
  for (const preset of Object.values(presets(player))) preset.js = afterSwap(preset.js, swap);
});

/**
 * `Object(slots)` turns a missing value into an empty object, so it gives no pets instead of an
 * error.
 */
const ownPets = (player: Player, slots: unknown) =>
  Object.fromEntries(Object.entries<number>(Object(slots)).filter(([, uid]) => uid in pets(player)));

function readPreset(player: Player, sent: Preset): Preset {
  const team = readLineUp(player, { ...sent, pet: ownPets(player, sent.pet) }) ?? refuse('请求无效');
  // A piece that is gone or doesn't fit its slot is left out, while an invalid team refuses the
  // whole preset.
  const equip = Object.entries(Object(sent.equip)).flatMap(([slot, uid]) => {
    const good = findGood(player, uid)?.good;
    return good && fitsSlot(player, good, Number(slot)) ? [[Number(slot), good.id]] : [];
  });
  return {
    ...team,
    name: typed(String(sent.name ?? '').slice(0, LONGEST_NAME)),
    equip: Object.fromEntries(equip),
    baoshi: {},
    jiayuan_jz_id: count(sent.jiayuan_jz_id, PLANS),
  };
}

/** The order is that of the ids, so two neighbours exchange their contents. */
function move(table: Record<number, Preset>, id: number, by: number): void {
  // Whole-number keys are listed in ascending order, so gaps don't matter: with 1, 3 and 7, moving
  // 7 up exchanges it with 3. Past either end `other` is undefined and nothing moves. An unknown
  // id gives -1, which moving down would turn into the first entry; `id in table` stops that.
  const ids = Object.keys(table).map(Number);
  const other = ids[ids.indexOf(id) + by];
  if (id in table && other) [table[id], table[other]] = [table[other]!, table[id]!];
}

on(Cmd[1942], ({ player }, sent) => {
  const table = presets(player);
  const [type, id] = [Number(sent.type), Number(sent.id)];
  if (type === Order.save) table[count(id, MOST_PRESETS)] = readPreset(player, sent);
  else if (type === Order.remove) delete table[id];
  else if (type === Order.up || type === Order.down) move(table, id, type === Order.up ? -1 : 1);
  // `index` is the place in the list from 0, while the key stays the id. The filtered pets go only
  // into the answer; the stored preset isn't changed.
  const listed = Object.entries(table).map(([key, preset], index) => [
    key,
    { ...preset, pet: ownPets(player, preset.pet), index },
  ]);
  return Object.fromEntries(listed);
});
