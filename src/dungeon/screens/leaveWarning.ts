/*
 * Picks the words and the safety flag for a player who is about to leave. The checks run from the
 * special case to the general one: no scene, the newcomer map, a passed endless layer, and then
 * the wording by map type, where the holy stone alone sets the flag. Nothing is stored; the result
 * depends on the facts passed in.
 */
import { DungeonsRule } from '@/config/rules/DungeonsRule';
import { ColorConst } from '@/core/text/ColorConst';
import { gettext } from '@/core/text/GetTextUtil';

export interface Leaving {
  /** Undefined without a scene. */
  mapType: number | undefined;
  isNewcomerMap: boolean;
  isCampaignWon: boolean;
  /** The layer of the endless mode is passed. */
  isPassed: boolean;
  hasHolyStone: boolean;
}

export interface LeaveWarning {
  text: string;
  isSafe: boolean;
  /** The button's caption, where it isn't the dungeon's. */
  caption?: string;
}

const { addUBBColor } = ColorConst;
const [LOSS, GAIN, ITEM] = ['#ff5b8d', '#91ff86', '#7cbdff'];

/**
 * Fills {0}, {1} and {2} of the two island and domain texts, so the order of the entries matters.
 */
const stageOutcomes = (): string[] => [
  addUBBColor(gettext('挑战失败'), LOSS),
  addUBBColor(gettext('已拥有的战利品'), GAIN),
  addUBBColor(gettext('无法获得'), LOSS),
];

/** What leaving costs. */
export function leaveWarning(facts: Leaving): LeaveWarning {
  const { mapType, isNewcomerMap, isCampaignWon, isPassed, hasHolyStone } = facts;
  // Comes first, so a holy stone can't make this case safe.
  if (mapType === undefined) return { text: gettext('回城让游戏恢复正常'), isSafe: false };
  if (isNewcomerMap && !isCampaignWon) {
    return { text: gettext('当前未完成战役任务，退出战役将损失所有战利品'), isSafe: false };
  }
  if (isNewcomerMap) return { text: gettext('战役任务已完成，可以安全离开地下城'), isSafe: true };
  // A passed flag on another map type has no effect, and an endless layer that isn't passed goes
  // on to the warning below.
  if (mapType === DungeonsRule.TYPE_MAP_Endless && isPassed) {
    return { text: gettext('恭喜您！成功通过本层无尽噩梦！'), isSafe: true };
  }
  return { ...wordsFor(mapType, hasHolyStone), isSafe: hasHolyStone };
}

function wordsFor(mapType: number, hasHolyStone: boolean): Omit<LeaveWarning, 'isSafe'> {
  switch (mapType) {
    case DungeonsRule.TYPE_MAP_TrialTower:
    case DungeonsRule.TYPE_MAP_Endless:
      return { text: gettext('点击离开后，[color=#f9082a]本次挑战失败，当前角色生命清零！[/color]') };
    case DungeonsRule.TYPE_MAP_MiWu:
      return {
        text: gettext(
          '当前未击败所有首领，中断挑战离开迷雾群岛将视为{0}\n离开将会提前结算{1}，挑战积分奖励{2}',
          stageOutcomes(),
        ),
        caption: gettext('离开迷雾群岛'),
      };
    case DungeonsRule.TYPE_MAP_RDomain:
      return {
        text: gettext(
          '当前未击败所有首领，中断挑战离开破败灵域将视为{0}\n离开将会提前结算{1}，挑战积分奖励{2}',
          stageOutcomes(),
        ),
        caption: gettext('离开破败灵域'),
      };
  }
  // Reached by the map types without a case above. Here the stone changes the words as well as the
  // flag.
  const stone = addUBBColor(gettext('[圣洁石]'), ITEM);
  const text = hasHolyStone
    ? '[color=#91ff86]当前拥有[/color]{0}，[color=#91ff86]可安全离开地下城[/color]\n在地下城击败任意怪物,都有概率掉落{1}'
    : '[color=#ff5b8d]当前未拥有[/color]{0}，[color=#ff5b8d]离开地下城将会损失所有战利品[/color]\n在地下城击败任意怪物,都有概率掉落{1}';
  // Both placeholders name the stone, so it is passed twice.
  return { text: gettext(text, [stone, stone]) };
}
