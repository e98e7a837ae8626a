import { LeaveTimeText } from './LeaveTimeText';

/** The same as a clock of hours, minutes and seconds. */
export declare class LeaveTimeTextNum extends LeaveTimeText {}
