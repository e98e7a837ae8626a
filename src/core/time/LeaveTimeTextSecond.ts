import { LeaveTimeText } from './LeaveTimeText';

/** The same, written every second from the start. */
export declare class LeaveTimeTextSecond extends LeaveTimeText {}
