/** Events of a skeleton display; they carry a `SkeletonEvent`. */
export const SkeletonEv = {
  START: 'skeleton:start',
  /** After every pass, endless ones too. */
  LOOP_COMPLETE: 'skeleton:loop',
  /** After the last pass. */
  COMPLETE: 'skeleton:complete',
  /** A named event on the timeline. */
  FRAME: 'skeleton:frame',
} as const;

export interface SkeletonEvent {
  type: string;
  animation: string;
  /** Name of a timeline event. */
  name: string;
}
