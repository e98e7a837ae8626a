/** Sends the heartbeat when the client has been silent, and in battle watches for silence from the server. */
export declare class HeartBeat {
  static readonly I: HeartBeat;
  static relinkTime: number;
  static RELINKPOS_HEARBEAT: number;
  /** Last measured response time in milliseconds. */
  numPing: number;
  startBeatCheck(): void;
  startLazyCheck(): void;
  startPinPong(): void;
  stopBeatCheck(): void;
  stopLazyCheck(): void;
}
