/*
 * Gathers the picture addresses of the backdrop and of the current characters, pets and skills,
 * starts loading the module group, and then requests each picture. Nothing waits for the downloads
 * or hears how they end.
 */
import { SkillManager } from '@/battle/SkillManager';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { portraitOf } from './looks';

const ignore = (): void => {};
/**
 * Gives the ids that fill the slots: { 1: 12, 2: 0 } gives [12], and a missing line-up gives an
 * empty list.
 */
const holders = (slots?: object | null): number[] =>
  Object.values(slots ?? {})
    .map(Number)
    .filter((id) => id > 0);

/** Fetches what the line-up opens with, while the player still looks at the window before it. */
export function fetchLineUp(backdrop: string): void {
  const lineUp = GameService.battle.battleConfig;
  const pictures = cacheCDN.UI_Group_kzxt();
  // With `flatMap`, the empty array drops a uid whose pet is not found, where `map` would leave a
  // gap.
  const pets = holders(lineUp?.pet).flatMap((uid) => GameService.pet.getItemByUid(uid)?.entry ?? []);
  const skills = holders(lineUp?.['1_skill']).flatMap((id) => SkillManager.getInstance().getSkillById(id)?.png ?? []);
  const addresses = [
    pictures.markUrl(backdrop),
    ...holders(lineUp?.js).map((id) => pictures.markUrl(`${portraitOf(id)}.png`)),
    ...pets.map((entry) => pictures.markUrl(`s${entry}.png`)),
    ...skills.map((png) => pictures.markUrl_otherFolder('zdjn', `mk${png}.png`)),
  ];
  moduleLoader().loadGroup_onlyLoad('kzzb');
  for (const address of addresses) cacheCDN.getResByUrl(address, ignore);
}
