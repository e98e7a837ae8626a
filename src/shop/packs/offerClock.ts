import { OtherUtil } from '@/core/OtherUtil';
import { gettext } from '@/core/text/GetTextUtil';
import { TimeUI } from '@/core/time/TimeUI';

const HOUR = 3600;

/**
 * Writes the time left of an offer and keeps it current under a named task, which its owner removes. The pace is fixed at
 * the start: once a minute while more than an hour is left.
 */
export function runOfferClock(task: string, label: { text: string }, end: number, onEnd: () => void): void {
  const draw = () => (label.text = gettext('剩余时间：{0}', [OtherUtil.timeLeaveStr(end)]));
  const tick = () => {
    draw();
    if (OtherUtil.timeLeaveSecond(end) > 0) return;
    TimeUI.I().removeUpdate(task);
    onEnd();
  };
  const left = OtherUtil.timeLeaveSecond(end);
  draw();
  if (left > 0) TimeUI.I().cycleCall(tick, null, task, left > HOUR ? 60_000 : 1000);
}
