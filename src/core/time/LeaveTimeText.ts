/** Anything whose text a countdown writes. */
export interface TextField {
  text: string;
  visible: boolean;
}

/** Writes the time left to an end time of the server clock: once a minute while more than an hour is left, then once a second. */
export declare class LeaveTimeText {
  constructor(com_text: { text: string } | null, name: string, closeStamp: number);
  closeStamp: number;
  closeSec: number;
  set_font(text: string): void;
  set_end(text: string): void;
  set_stop(text: string): void;
  start(): void;
  stop(): void;
  destroy(): void;
}
