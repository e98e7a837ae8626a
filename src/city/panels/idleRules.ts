import type { IdleRuleRow } from '@/config/tables/huodongRows';
import type { AnswerOf } from '@/core/net/messages';
import { gettext } from '@/core/text/GetTextUtil';

export type IdleRecord = AnswerOf<12414>;
/** The `type` of the idle request. */
export const Idle = { QUERY: 0, CLAIM: 1 } as const;

const MINUTE = 60;
const HOUR = 3600;
const OPENS_AT_LEVEL = 10;

/** 0 for a start that is no number or lies ahead of the server clock. */
export const idleSeconds = ({ time }: IdleRecord, serverTime: number): number =>
  Math.max(0, Math.floor(serverTime / 1000) - time) || 0;

export const showsChest = ({ rewards_fnb, rewards }: IdleRecord, level: number): boolean =>
  level >= OPENS_AT_LEVEL && (rewards_fnb > 0 || Object.keys(rewards ?? {}).length > 0);

const minutesOf = (seconds: number) => Math.floor(seconds / MINUTE) % 60;

/** By the time of the idle day: the hours begin anew after 24. */
export const isBadgeDue = (seconds: number, { hdtime }: Pick<IdleRuleRow, 'hdtime'>): boolean =>
  Math.floor(seconds / HOUR) % 24 >= hdtime || minutesOf(seconds) >= 60 * hdtime;

export function formatDuring(seconds: number, { ljtime }: Pick<IdleRuleRow, 'ljtime'>): string {
  const hours = Math.floor(seconds / HOUR);
  return hours >= ljtime
    ? gettext('挂机时间：[color=#FF0000]{0}小时（已满）[/color]', [ljtime])
    : gettext('挂机时间：[color=#32a41c]{0}小时{1}分[/color]', [hours, minutesOf(seconds)]);
}
