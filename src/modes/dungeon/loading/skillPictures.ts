/*
 * Asks the CDN cache for the picture of each skill in the battle line-up. Battle skills are looked
 * up by id, role skills by type at level 1. The loaded pictures are ignored here, as only the
 * filled cache matters.
 */
import { SkillManager } from '@/battle/SkillManager';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GameService } from '@/core/services/GameService';
import { cacheCDN } from '@/res/loaders/cacheCDN';

const ignore = (): void => {};

/** Fetches the pictures of the skill bar, so that it doesn't open with empty buttons. */
export function fetchSkillPictures(): void {
  const lineUp = GameService.battle.battleConfig;
  if (!lineUp) return;
  const battle = Object.values(lineUp['1_skill'] ?? {})
    .filter((id) => Number(id) > 0)
    .map((id) => ['mk', SkillManager.getInstance().getSkillById(Number(id))] as const);
  // A missing skill gives NaN, which isn't above 0, so the next step can rely on `skill`.
  const roles = ([lineUp['2_skill'], lineUp['3_skill'], lineUp['4_skill']] as const)
    .filter((skill) => Number(skill?.type) > 0)
    .map((skill) => ['rk', LocalConfig.mRole.getRoleSkillByTypeLevel(Number(skill!.type), 1)] as const);
  for (const [kind, row] of [...battle, ...roles]) {
    // Kind and picture form the file name: 'mk' and 12 give mk12.png. An id without a row is
    // skipped.
    if (row) cacheCDN.getResByUrl(cacheCDN.battle().markUrl_otherFolder('zdjn', `${kind}${row.png}.png`), ignore);
  }
}
