/*
 * Decides whether a passive skill may be activated or raised, and whether its cost is covered. A
 * condition cell is split into kind and value, the kind picks a check from CONDITIONS, and that
 * check reads the live game state to return a text with a yes or no. judgeActivation puts the pact
 * levels in front of this; judgeConsumeEnough is separate and looks at the purse alone.
 */
import type { PassiveSkillRow } from '@/battle/skills/skillRows';
import { toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { Purse } from '@/core/player/Purse';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';

export interface Verdict {
  txt: string;
  /** True when it is met. */
  condition: boolean;
}

const NEVER: Verdict = { txt: '', condition: false };
const PACTS = [1, 2, 3];
const STAGES = { perChapter: 5, perCycle: 15 };

/**
 * Counts stages from the very first: cycle 2, chapter 1, stage 3 gives 15 * 1 + 5 * 0 + 3 = 18. No
 * dungeon info counts as 0.
 */
function dungeonLevel(): number {
  const best = GameService.copy.dungeonsInfo;
  if (!best) return 0;
  const [cycle, chapter] = [Number(best.dxc_highest_zhoumu), Number(best.dxc_highest_zhangjie)];
  return STAGES.perCycle * (cycle - 1) + STAGES.perChapter * (chapter - 1) + Number(best.dxc_highest_guanqia);
}

/** By kind. */
const CONDITIONS: Readonly<Record<string, (value: number) => Verdict>> = {
  1: (level) => ({
    txt: gettext('需要玩家等级达到{0}级', [level]),
    condition: GameService.myDetail.myDetail.level >= level,
  }),
  2: (level) => ({ txt: gettext('地下城等级达到{0}级', [level]), condition: dungeonLevel() >= level }),
  3: (item) => {
    const row = LocalConfig.getItemLInfo(item);
    if (!row) return NEVER;
    return { txt: gettext('需要道具{0}', [row.name]), condition: GameService.bag.getItemcountByBaseid(item) > 0 };
  },
  4: (chapter) => {
    const { zhangjieInfo, state } = GameService.activity.maoxianshouceInfo ?? {};
    if (!zhangjieInfo || !state) return NEVER;
    return { txt: gettext('通过第{0}章冒险手册后激活', [chapter]), condition: Number(state[chapter]) === 1 };
  },
  5: (task) => {
    const row = LocalConfig.maoxianshouce_Config.getMaoxianshouceById(task);
    if (!row) return NEVER;
    const chapter = GameService.activity.maoxianshouceInfo?.zhangjieInfo;
    const isClaimed = Number(chapter?.list?.[task]?.rw_lq_type) === 1;
    // Met by a claimed task, or by a present chapter later than the task's; without chapter info
    // both comparisons are false.
    return { txt: row.txt ?? '', condition: isClaimed || Number(chapter?.zj_id) > Number(row.type) };
  },
};

/** Checks a condition of the form "kind;value". */
export function judgeCondition(activation: string | undefined): Verdict {
  const [kind = '', value] = toParts(activation);
  // A cell without a value, such as "1", or with an unknown kind, such as "9;1", is never met.
  return (value !== undefined && CONDITIONS[kind]?.(Number(value))) || NEVER;
}

/** The level of the three pacts comes before the row's own condition. */
export function judgeActivation({ activation, activation2 }: Partial<PassiveSkillRow>): Verdict {
  if (activation === undefined || activation2 === undefined) return NEVER;
  const levels = GameService.battle.bdSkill;
  // One pact below activation2 is enough to refuse: with 3 required, levels 4, 3 and 2 fail.
  if (!PACTS.some((pact) => Number(levels?.[pact]) < Number(activation2))) return judgeCondition(activation);
  return { txt: gettext('需要猛攻、庇护、强壮圣契技能等级均达到{0}级', [activation2]), condition: false };
}

/** True when at least one entry of the form "item;count" is short. */
export const judgeConsumeEnough = (entries: readonly string[]): boolean =>
  entries.some((entry) => {
    const [item = '', count] = toParts(entry);
    return Purse.getCoin(item) < Number(count);
  });
