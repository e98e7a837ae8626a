import type { Callback } from '@/engine/events';

/**
 * Tasks and one-shot delays by name on the engine's frames. A late task runs once and counts on from there; after a gap
 * of more than 800 ms every deadline moves by the gap.
 */
export declare class TimeStep {
  static DEBUG_LOG: boolean;
  constructor(tickType?: string, hightA?: boolean);
  readonly tickType: string;
  readonly atTick: boolean;
  nowStamp: number;
  numLogic: number;
  numDelay: number;
  /** Every `step` milliseconds, or every frame with 0. A known name is replaced. */
  pushUpdate(func: Callback, obj: object | null, name: string, group?: string, step?: number): void;
  markUpdate(func: Callback, obj: object | null, name: string, group?: string, step?: number): void;
  cycleCall(func: Callback, obj: object | null, name: string, step?: number): void;
  removeUpdate(name: string): void;
  removeStepCall(name: string): void;
  removeUpdateGroup(group: string): void;
  haveLogic(name: string): boolean;
  delay(ms: number, func: Callback, obj: object | null, name: string, group?: string): void;
  stop_delayCall(name: string): void;
  haveLaterCall(name: string): boolean;
  clean(): void;
  debug_now(): { logicUpdate: string[]; laterCall: string[] };
}
