/*
 * Keeps two red points in step with the server's answers. Answers to 12382 are written into the
 * shared abyss record and judged again from there; answers to 12362 come one milestone at a time,
 * so the set of milestones with an open reward lives in this module between them.
 */
import { DefConst } from '@/core/const/DefConst';
import type { AnswerOf } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { abyssRecord, askMilestoneRewards } from './abyssData';
import { isBoxDue, isGiftDue, REWARDS } from './abyssRules';
import { Reward, WEEKLY_BOX } from './milestones';

/** Milestones with a reward that can be claimed. */
const due = new Set<number>();

/** The red points of the abyss, as the server's answers tell them. */
export class AbyssPoints {
  static ask(): void {
    askMilestoneRewards();
  }

  static judgeGifts(): void {
    const record = abyssRecord();
    const floors = Object.keys(record?.gift_list ?? {}).map(Number);
    const isDue = record !== null && (isBoxDue(record) || floors.some((floor) => isGiftDue(record, floor)));
    GameService.myDetail.redP.redPChange(DefConst.RP_ABYSS, Number(isDue));
  }

  /** A gift was claimed. */
  static get12382({ id }: AnswerOf<12382>): void {
    const record = abyssRecord();
    if (!record) return;
    // The record is changed in place, since isBoxDue and isGiftDue read week_gift and gift_list
    // when judgeGifts runs next.
    if (Number(id) === WEEKLY_BOX) record.week_gift = 1;
    else record.gift_list[id] = '1';
    AbyssPoints.judgeGifts();
  }

  static get12362({ level, status }: AnswerOf<12362>): void {
    if (REWARDS.some((reward) => Number(status?.[reward] ?? Reward.locked) === Reward.open)) due.add(Number(level));
    else due.delete(Number(level));
    GameService.myDetail.redP.redPChange(DefConst.RP_ABYSS_MILESTONE, Number(due.size > 0));
  }
}
