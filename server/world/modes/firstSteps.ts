import { POTIONS } from '#content/tables/kit/drops';
import { COMPANION_ID } from '#content/tables/kit/tutorial';
import { campaignProgress } from '#server/handlers/story/story';
import { battleSkills, lineUp, lineUpRecord, storeLineUp } from '#server/roles/lineUp';
import { grantRole, heroOf, ownedRole } from '#server/roles/roles';
import { Cmd } from '@/core/net/messages';
import type { Settlement } from '@/modes/copyRecords';
import type { Player } from '../../Player';
import { supply, unpack } from '../loot/adventureBag';
import type { Run } from '../Run';
import { returnToCity } from '../runs';

/** What the scripted tutorial and the older one have in common. */

/** The battle skills that the labelled monsters teach, by slot. */
const TAUGHT_SKILLS = { 1: 1, 2: 2, 3: 3 };
const POTION_STOCK = 3;

/** The hero and the first companion, without skills. */
export function formFirstParty(player: Player): void {
  if (!ownedRole(player, COMPANION_ID)) grantRole(player, COMPANION_ID);
  for (const id of Object.values(TAUGHT_SKILLS)) battleSkills(player)[id] ||= 1;
  storeLineUp(player, { js: { 1: heroOf(player), 2: COMPANION_ID }, pet: {}, skill: {} });
  player.push(Cmd.req1940, lineUpRecord(player));
}

export function supplyFirstPotions(player: Player): void {
  for (const potion of [POTIONS.life, POTIONS.energy]) supply(player, potion, POTION_STOCK);
}

export function passTutorial(player: Player): void {
  player.set({ zhanyi_win_1: 1 });
  player.push(Cmd.req12390, campaignProgress(player));
}

/** Played or skipped, the tutorial leaves its skills; only one that was played leaves its loot. */
export function endTutorial({ player, isCleared }: Run, settlement: Settlement): void {
  if (!isCleared) {
    unpack(player, false);
    settlement.exp = settlement.gold = 0;
  }
  storeLineUp(player, { ...lineUp(player), skill: TAUGHT_SKILLS });
  player.push(Cmd.req1940, lineUpRecord(player));
  passTutorial(player);
}

/** A skipped tutorial has nothing to settle. The report is repeated for a client that has missed it. */
export function reportTutorial({ player, isCleared }: Run, settlement: Settlement): void {
  passTutorial(player);
  if (isCleared) player.push(Cmd.req12317, settlement);
  else returnToCity(player);
}
