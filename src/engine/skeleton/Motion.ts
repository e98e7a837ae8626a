import { type AnimationData, type SlotData, TimelineType, Transform } from '@cocos/dragonbones-js';
import { Timeline } from './Timeline';

/** A pose has these numbers for each bone, in this order, as differences from the bone's rest. */
export const Channel = { x: 0, y: 1, rotation: 2, skew: 3, scaleX: 4, scaleY: 5 } as const;
export const CHANNELS = 6;

/** The first channel and the number of channels of each kind of bone timeline. */
const KINDS: Partial<Record<TimelineType, readonly [number, number]>> = {
  [TimelineType.BoneAll]: [Channel.x, CHANNELS],
  [TimelineType.BoneTranslate]: [Channel.x, 2],
  [TimelineType.BoneRotate]: [Channel.rotation, 2],
  [TimelineType.BoneScale]: [Channel.scaleX, 2],
};

interface BoneTrack {
  timeline: Timeline;
  /** Where the bone's numbers begin in a pose. */
  bone: number;
  channel: number;
  width: number;
}

/** What one animation does to the bones and slots of its armature at any time. */
export class Motion {
  /** False when only the runtime can play it: it has surfaces, nested animations, or timelines that run by themselves. */
  readonly isPlain: boolean;
  /** It changes the picture or the colour of some slot. */
  readonly hasSlots: boolean;
  private readonly bones: BoneTrack[] = [];
  private readonly displays: (Timeline | null)[];
  private readonly colors: (Timeline | null)[];

  /** Slots are asked for by their place in `slots`. */
  constructor(
    private readonly data: AnimationData,
    private readonly slots: readonly SlotData[],
  ) {
    for (const [index, { name }] of data.parent.sortedBones.entries()) {
      for (const raw of data.getBoneTimelines(name) ?? []) {
        const [channel, width] = KINDS[raw.type] ?? [0, 0];
        this.bones.push({ timeline: new Timeline(data, raw), bone: index * CHANNELS, channel, width });
      }
    }
    const ofSlots = (kind: TimelineType) =>
      slots.map(({ name }) => {
        const raw = data.getSlotTimelines(name)?.find(({ type }) => type === kind);
        return raw ? new Timeline(data, raw) : null;
      });
    this.displays = ofSlots(TimelineType.SlotDisplay);
    this.colors = ofSlots(TimelineType.SlotColor);
    this.hasSlots = [...this.displays, ...this.colors].some(Boolean);
    const timelines = [...this.bones.map(({ timeline }) => timeline), ...this.displays, ...this.colors];
    this.isPlain =
      timelines.every((timeline) => timeline?.isPlain ?? true) &&
      !Object.keys({ ...data.surfaceTimelines, ...data.animationTimelines }).length;
  }

  /**
   * Adds a share of the pose at that second to `pose`.
   * @param fadesOut angles are taken the short way round
   */
  addPose(pose: Float64Array, time: number, loops: boolean, share: number, fadesOut: boolean): void {
    const { frameFloatOffset, parent: armature } = this.data;
    const values = armature.parent.frameFloatArray;
    for (const { timeline, bone, channel, width } of this.bones) {
      const key = timeline.keyAt(time);
      const progress = timeline.progress(key, time, loops);
      const from = frameFloatOffset + timeline.valueOffset + key * width;
      const to = from + (timeline.keyAfter(key) - key) * width;
      for (let i = 0; i < width; i++) {
        const kind = channel + i;
        let value = values[from + i]!;
        let change = values[to + i]! - value;
        if (to < from && i === 0 && channel === Channel.rotation) change = Transform.normalizeRadian(change);
        value += change * progress;
        if (kind >= Channel.scaleX) value -= 1;
        else if (kind <= Channel.y) value *= armature.scale;
        else if (fadesOut && Math.abs(value) >= Math.PI) value = Transform.normalizeRadian(value);
        pose[bone + kind]! += value * share;
      }
    }
  }

  displayIndex(slot: number, time: number): number {
    const timeline = this.displays[slot];
    return timeline ? timeline.heldValue(timeline.keyAt(time)) : this.slots[slot]!.displayIndex;
  }

  /** Writes the factors of alpha, red, green and blue. */
  color(slot: number, time: number, loops: boolean, out: Float64Array): void {
    const timeline = this.colors[slot];
    if (!timeline) {
      const { color } = this.slots[slot]!;
      out[0] = color.alphaMultiplier;
      out[1] = color.redMultiplier;
      out[2] = color.greenMultiplier;
      out[3] = color.blueMultiplier;
      return;
    }
    const { intArray: percents, frameIntArray } = this.data.parent.parent;
    const key = timeline.keyAt(time);
    const progress = timeline.progress(key, time, loops);
    const first = this.data.frameIntOffset + timeline.valueOffset;
    // Offsets are kept in 16 bits with a sign.
    const from = frameIntArray[first + key]! & 0xffff;
    const to = frameIntArray[first + timeline.keyAfter(key)]! & 0xffff;
    for (let i = 0; i < out.length; i++) {
      out[i] = (percents[from + i]! + (percents[to + i]! - percents[from + i]!) * progress) / 100;
    }
  }
}
