/*
 * Lists a player's pets, toggles their mark and decomposes them for essences and gold. Decomposing
 * goes through `undress` so that worn pieces return to the bag before the pet disappears.
 */
import { on } from '#server/api';
import { chosen, refuse } from '#server/kit';
import { changePet, essencesOf, ownedPet, pets, removePet } from '#server/pets/pets';
import { GameIds } from '@/core/const/GameIds';
import { Cmd } from '@/core/net/messages';
import { undress } from './petGrowth';

/** What a decomposed pet leaves besides its essences, for each level. */
const GOLD = 200;

on(Cmd[1910], ({ player }) => ({ pets: pets(player) }));

on(Cmd.req1911, ({ player }, { uid }) => {
  const pet = ownedPet(player, uid);
  changePet(player, pet.uid, { mark: pet.mark ? 0 : 1 });
});

on(Cmd.req1920, ({ player }, { list }) => {
  const all = chosen(list, (uid) => pets(player)[uid]);
  // The whole list is checked before the first pet is removed, so one locked or used pet refuses
  // the request without any loss.
  for (const pet of all) if (pet.lock || pet.useing) refuse('出战或锁定的召唤兽无法分解');
  for (const { uid, entry, level } of all) {
    undress(player, uid);
    removePet(player, uid);
    player.gain([essencesOf(entry), [GameIds.ITEM_COIN_FN, GOLD * level]]);
  }
});
