import { type AnimationData, type ArmatureData, type SlotData, TimelineType } from '@cocos/dragonbones-js';
import { CHANNELS, Motion } from './Motion';

/** Stands in each mask, since an empty one would mean all bones. */
const NO_BONE = '\0';

/** What all armatures of one kind share for playing their animations. */
export class Rig {
  private static readonly made = new WeakMap<ArmatureData, Rig>();

  /** The bones whose slots are left to the runtime, because some animation moves the vertices of one of them. */
  readonly mask: readonly string[];
  /** The other slots that some animation changes. */
  readonly slots: readonly SlotData[];
  readonly motions: ReadonlyMap<AnimationData, Motion>;
  readonly isPlain: boolean;
  /** Scratch space for one pose. */
  readonly pose: Float64Array;

  private constructor(data: ArmatureData) {
    const animations = Object.values(data.animations);
    const timelinesOf = ({ name }: SlotData) => animations.flatMap((one) => one.getSlotTimelines(name) ?? []);
    const deformed = data.sortedSlots.filter((slot) =>
      timelinesOf(slot).some(({ type }) => type === TimelineType.SlotFFD),
    );
    this.mask = [NO_BONE, ...deformed.map((slot) => slot.parent.name)];
    this.slots = data.sortedSlots.filter((slot) => timelinesOf(slot).length && !this.mask.includes(slot.parent.name));
    this.motions = new Map(animations.map((animation) => [animation, new Motion(animation, this.slots)]));
    this.isPlain = [...this.motions.values()].every((motion) => motion.isPlain);
    this.pose = new Float64Array(data.sortedBones.length * CHANNELS);
  }

  static of(data: ArmatureData): Rig {
    if (!Rig.made.has(data)) Rig.made.set(data, new Rig(data));
    return Rig.made.get(data)!;
  }

  /** Comes before the data is freed: the runtime uses its records again for other skeletons. */
  static forget(data: ArmatureData): void {
    Rig.made.delete(data);
  }
}
