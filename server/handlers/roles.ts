/*
 * Answers requests about a player's roles and skins. The skin handlers share the record that
 * `skins(player)` gives, change it in place and leave it as it is for a skin the player does not
 * possess.
 */
import { on } from '../api';
import { changeRole, ownedRole, roles, skins } from '../roles';
import { rows } from '../tables';

const NO_MAIN_SKIN = -1;

const wearerOf = (skin: number) => rows('mSkin.parseData').find(({ pfID }) => pfID === skin)?.yxID;

on(12331, ({ player }) => roles(player));
on(12332, ({ player }, { js_id }) => roles(player)[Number(js_id)]);

on(12337, ({ player }, { js_id }) => {
  const role = ownedRole(player, js_id);
  if (role) changeRole(player, role.js_id, { bansheng: role.bansheng ? 0 : 1 });
});

on(12470, ({ player }) => ({ state: 0, info: skins(player).info }));

on(12471, ({ player }, { id }) => {
  const own = skins(player);
  if (Number(id) === NO_MAIN_SKIN) own.main = 0;
  else if (own.info[Number(id)]?.possess) own.main = Number(id);
  return { id: own.main };
});

on(12472, ({ player }, { id }) => {
  const { info } = skins(player);
  if (!info[Number(id)]?.possess) return;
  for (const [skin, state] of Object.entries(info)) {
    // Skins of other wearers are untouched. If 11 and 12 share a wearer, asking for 12 sets 11 to
    // 0 and 12 to 1.
    if (wearerOf(Number(skin)) === wearerOf(Number(id))) state.wear = Number(skin) === Number(id) ? 1 : 0;
  }
  player.push(12470, { state: 0, info });
});
