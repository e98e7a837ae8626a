import { StringUtil } from '../text/StringUtil';
import { LeaveTimeTextSecond } from './LeaveTimeTextSecond';

/** The same as a clock of hours, minutes and seconds. */
export class LeaveTimeTextNum extends LeaveTimeTextSecond {
  protected override timeText(seconds: number): string {
    return StringUtil.timeStamp7(seconds);
  }
}
