import { toInt, toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { AnswerOf } from '@/core/net/messages';

/** Whether what new players are offered calls for attention. All of it is counted from the registration. */

const LAST_GIFT_DAY = 10;
const BOX_IS_DUE = 1;
const BOX_IS_TAKEN = 2;

/** Undefined for gifts that wait longer than the first days: they call for no more attention than before. */
export function hasLoginGift(gifts: AnswerOf<12401>, day: number): boolean | undefined {
  const isDue = Object.entries(gifts).some(([id, taken]) => Number(taken) === 0 && Number(id) <= day);
  return isDue && day > LAST_GIFT_DAY ? undefined : isDue;
}

interface Trial {
  tasks: AnswerOf<12402>;
  box: AnswerOf<12404> | null;
  goods: AnswerOf<12413>;
}

export function isTrialDue({ tasks, box, goods }: Trial, day: number): boolean {
  if (Number(tasks.wlmf) === BOX_IS_DUE && Number(box?.wlmf) !== BOX_IS_TAKEN) return true;
  return hasFinishedTask(tasks, day) || hasFinishedGoods(goods);
}

/** A task counts from its day on. */
const hasFinishedTask = (tasks: AnswerOf<12402>, day: number): boolean =>
  Object.entries(tasks).some(([id, task]) => {
    if (!toInt(id) || typeof task !== 'object' || Number(task?.state) !== 0) return false;
    const row = LocalConfig.mXSHD.getxshd2ById(toInt(id));
    const target = toParts(row?.need)[1];
    return !!row && !!target && Number(row.type) <= day && Number(task.jindu) >= Number(target);
  });

const hasFinishedGoods = ({ list, num }: AnswerOf<12413>): boolean =>
  num !== undefined &&
  Object.entries(list ?? {}).some(
    ([id, taken]) => Number(taken) === 0 && Number(LocalConfig.mXSHD.getxshd4ById(id)?.number) <= Number(num),
  );
