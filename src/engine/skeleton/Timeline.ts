import {
  type AnimationData,
  BinaryOffset,
  type TimelineData,
  TweenTimelineState,
  TweenType,
} from '@cocos/dragonbones-js';

const NORMAL_SPEED = 100;

/** The runtime's easing functions, which its types hide. */
const easing = TweenTimelineState as unknown as {
  _getEasingValue(type: TweenType, progress: number, amount: number): number;
  _getEasingCurveValue(progress: number, samples: ArrayLike<number>, count: number, offset: number): number;
};

/** The keys of one timeline, read from the skeleton's number arrays. It has no playhead, so all actors share it. */
export class Timeline {
  /** It runs at the speed of its animation, and in step with it. */
  readonly isPlain: boolean;
  readonly lastKey: number;
  /** Where its values begin among those of the animation. */
  readonly valueOffset: number;
  private readonly frames: Int16Array;
  /** Where each key lies in `frames`. */
  private readonly keys: readonly number[];
  private readonly keyByFrame: readonly number[];
  private readonly frameRate: number;
  private readonly duration: number;

  constructor(animation: AnimationData, { offset, frameIndicesOffset }: TimelineData) {
    const { frameArray, timelineArray, frameIndices } = animation.parent.parent;
    const head = timelineArray.subarray(offset);
    const count = head[BinaryOffset.TimelineKeyFrameCount]!;
    this.isPlain = head[BinaryOffset.TimelineScale] === NORMAL_SPEED && !head[BinaryOffset.TimelineOffset];
    this.lastKey = count - 1;
    this.valueOffset = head[BinaryOffset.TimelineFrameValueOffset]!;
    this.frames = frameArray;
    this.keys = Array.from(
      { length: count },
      (_, i) => animation.frameOffset + head[BinaryOffset.TimelineFrameOffset + i]!,
    );
    this.keyByFrame =
      count > 1 ? frameIndices.slice(frameIndicesOffset, frameIndicesOffset + animation.frameCount + 1) : [];
    this.frameRate = animation.parent.frameRate;
    this.duration = animation.duration;
  }

  /** The key that holds at that second. */
  keyAt(time: number): number {
    return this.lastKey ? (this.keyByFrame[Math.floor(time * this.frameRate)] ?? this.lastKey) : 0;
  }

  /** The key that the values move towards. */
  keyAfter(key: number): number {
    return key === this.lastKey ? 0 : key + 1;
  }

  /** The value of a key that doesn't tween. */
  heldValue(key: number): number {
    return this.frames[this.keys[key]! + 1]!;
  }

  /**
   * The eased way from a key to the next one, 0..1.
   * @param loops another pass follows, so the last key leads back to the first
   */
  progress(key: number, time: number, loops: boolean): number {
    const { frames, frameRate } = this;
    const isLast = key === this.lastKey;
    if (isLast && (!loops || key === 0)) return 0;
    const at = this.keys[key]!;
    const type: TweenType = frames[at + BinaryOffset.FrameTweenType]!;
    const start = frames[at]! / frameRate;
    const length = (isLast ? this.duration : frames[this.keys[key + 1]!]! / frameRate) - start;
    if (type === TweenType.None || !(length > 0)) return 0;
    const part = (time - start) / length;
    if (type === TweenType.Line) return part;
    const amount = frames[at + BinaryOffset.FrameTweenEasingOrCurveSampleCount]!;
    return type === TweenType.Curve
      ? easing._getEasingCurveValue(part, frames, amount, at + BinaryOffset.FrameCurveSamples)
      : easing._getEasingValue(type, part, amount / 100);
  }
}
