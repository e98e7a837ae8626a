import { LeaveTimeText } from './LeaveTimeText';

/** The same, written every second from the start. */
export class LeaveTimeTextSecond extends LeaveTimeText {
  protected override period(): number {
    return 1000;
  }
}
