/*
 * Serves the requests for roles and skins and grants skins that are free or paid for. The wardrobe
 * sent to the client is built anew from the skin table and the player's own record, while the
 * handlers change only that record. A paid skin is found by its pay id, both when a sale is
 * checked and when the payment arrives.
 */
import { on, onPaid } from '#server/api';
import { refuse, row } from '#server/kit';
import type { Player } from '#server/Player';
import { changeRole, grantSkin, ownedRole, roles, skins, wearerOf } from '#server/roles/roles';
import { limitSales } from '#server/shop/products';
import { rows } from '#server/tables';
import { Cmd } from '@/core/net/messages';

const NO_MAIN_SKIN = -1;
const FREE_SKIN = 3;

/** The state of every skin, owned or not. */
function wardrobe(player: Player) {
  const lacking = rows('mSkin.parseData').map(({ pfID }) => [pfID, { possess: 0, wear: 0 }]);
  // The player's own entries come last and so replace the zeros of the table rows.
  return { state: 0, info: { ...Object.fromEntries(lacking), ...skins(player).info } };
}

on(Cmd.req12331, ({ player }) => roles(player));
on(Cmd.req12332, ({ player }, { js_id }) => roles(player)[js_id]);

on(Cmd.req12337, ({ player }, { js_id }) => {
  const role = ownedRole(player, js_id);
  if (role) changeRole(player, role.js_id, { bansheng: role.bansheng ? 0 : 1 });
});

on(Cmd.req12470, ({ player }) => wardrobe(player));

on(Cmd.req12471, ({ player }, { id }) => {
  const own = skins(player);
  if (id === NO_MAIN_SKIN) own.main = 0;
  else if (own.info[id]?.possess) own.main = id;
  return { id: own.main };
});

on(Cmd.req12472, ({ player }, { id }) => {
  const { info } = skins(player);
  if (!info[id]?.possess) return;
  for (const [skin, state] of Object.entries(info)) {
    if (wearerOf(Number(skin)) === wearerOf(id)) state.wear = Number(skin) === id ? 1 : 0;
  }
  player.push(Cmd.req12470, wardrobe(player));
});

on(Cmd.req12473, ({ player }, { id }) => {
  const skin = row('mSkin.parseData', id, 'pfID');
  if (skin.cstype !== FREE_SKIN) refuse('请求无效');
  grantSkin(player, skin.pfID);
});

/**
 * The first test keeps a skin without a pay id from matching an empty `payId`.
 */
const skinSoldAs = (payId: number) => rows('mSkin.parseData').find(({ payid }) => payid && payid === payId);

// False once the player possesses the skin sold under this id, so that it is not sold twice.
limitSales((player, payId) => !skins(player).info[skinSoldAs(payId)?.pfID ?? 0]?.possess);

onPaid((player, payId) => {
  const skin = skinSoldAs(payId);
  if (skin) grantSkin(player, skin.pfID!);
});
