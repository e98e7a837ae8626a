/*
 * Lights the red points for passive skills that can rise and active skills that can be learned.
 * Both functions return without touching their point while the battle service has no skill record
 * yet. A passive skill needs a payable cost and a met condition from ACTIVATIONS; an active one
 * needs the player's level and its items.
 */
import { SkillManager } from '@/battle/SkillManager';
import { toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { DefConst } from '@/core/const/DefConst';
import { GameService } from '@/core/services/GameService';
import { canPay, light, player } from './store';

/** Whether the condition of a passive level is met, by its kind. */
const ACTIVATIONS: Readonly<Record<string, (value: number) => boolean>> = {
  1: (level) => player().level >= level,
  2: (chapter) => Number(GameService.copy.dungeonsInfo?.dxc_highest_zhangjie) >= chapter,
  // A task counts once its reward is fetched, or once its chapter lies behind: with zj_id 3, tasks
  // of type 2 pass even though the list no longer shows them.
  5: (task) => {
    const row = LocalConfig.maoxianshouce_Config.getMaoxianshouceById(task);
    const chapter = GameService.activity.maoxianshouceInfo?.zhangjieInfo;
    if (!row || !chapter) return false;
    return Number(chapter.list?.[task]?.rw_lq_type) === 1 || Number(chapter.zj_id) > Number(row.type);
  },
};

export function checkPassiveSkills(): void {
  const { bdSkill } = GameService.battle;
  if (!bdSkill) return;
  const canRise = ([type, level]: [string, number]) => {
    const next = SkillManager.getInstance().getSkillNewInfoByTypeLevel(type, Number(level) + 1);
    const [kind = '', value] = toParts(next?.activation);
    // A kind that ACTIVATIONS doesn't know counts as unmet.
    return canPay(next?.need) && !!ACTIVATIONS[kind]?.(Number(value));
  };
  light(DefConst.RP_YJ_JNUP, Object.entries(bdSkill).some(canRise));
}

export function checkActiveSkills(): void {
  const { _skillList } = GameService.battle;
  if (!_skillList) return;
  const rows = SkillManager.getInstance().getSkillArr();
  const canLearn = ([position, level]: [string, number]) => {
    // Positions start at 1 and rows at 0, so position 1 reads rows[0].
    const row = rows[Number(position) - 1];
    // Leaves out skills already learned, rows without a cost or with a cost of 0, and those above
    // the player's level.
    if (Number(level) > 0 || !row?.need || Number(row.need) === 0 || Number(row.level) > player().level) return false;
    // Every part has to be held in full; one missing item is enough to refuse.
    return toParts(row.need, '|').every((part) => {
      const [entry = '', count] = toParts(part);
      return GameService.bag.getItemcountByid(entry) >= Number(count);
    });
  };
  light(DefConst.RP_ZJ_SKILL, Object.entries(_skillList.list ?? {}).some(canLearn));
}
