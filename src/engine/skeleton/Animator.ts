import {
  type AnimationConfig,
  type AnimationState,
  type Armature,
  BaseObject,
  type Bone,
  type Slot,
} from '@cocos/dragonbones-js';
import { CHANNELS, Channel, type Motion } from './Motion';
import { Player } from './Player';
import { Rig } from './Rig';

const color = new Float64Array(4);

/**
 * Plays an armature's animations from data that all of its kind share. Left to itself, the runtime builds and frees a
 * playhead for every timeline of every bone and slot with each play, and a fight starts hundreds a second. It still
 * keeps the time, the fades and the events, and plays constraints, the order of slots and moving vertices.
 */
export class Animator extends Player {
  static override toString(): string {
    return '[class Animator]';
  }

  private rig: Rig | null = null;
  private owner: Armature | null = null;
  /** In the rig's order; looked up late, since they are built after the armature. */
  private bones: Bone[] | null = null;
  private slots: Slot[] | null = null;
  /** The slots have their set-up look, so motions that leave slots alone can skip them. */
  private areSlotsAtRest = true;

  /** Takes the place of the armature's own player; a plain `Player` does where its animations need more. */
  static install(armature: Armature): void {
    const rig = Rig.of(armature.armatureData);
    const player = BaseObject.borrowObject<Player>(rig.isPlain ? Animator : Player);
    // Asks the rig and not the player's class: the runtime's pool outlives this module when tests load it anew.
    if (rig.isPlain) Object.assign(player, { rig, owner: armature });
    player.init(armature);
    player.animations = armature.armatureData.animations;
    armature.animation.returnToPool();
    (armature as unknown as { _animation: Player })._animation = player;
  }

  /** The mask keeps the runtime from building playheads for the bones and slots that are posed here. */
  override playConfig(config: AnimationConfig): AnimationState | null {
    config.boneMask.push(...this.rig!.mask);
    return super.playConfig(config);
  }

  override advanceTime(seconds: number): void {
    super.advanceTime(seconds);
    const states = this.getStates();
    if (!states.length) return;
    const { motions, pose } = this.rig!;
    pose.fill(0);
    for (const state of states) {
      const motion = motions.get(state._animationData)!;
      const { currentTime, currentPlayTimes } = state._actionTimeline;
      const loops = state.playTimes === 0 || currentPlayTimes < state.playTimes - 1;
      motion.addPose(pose, currentTime, loops, state._weightResult, state._fadeState > 0);
      if (state.displayControl && (motion.hasSlots || !this.areSlotsAtRest))
        this.dressSlots(motion, state, currentTime, loops);
    }
    this.takePose(pose);
  }

  protected override _onClear(): void {
    super._onClear();
    this.rig = this.owner = this.bones = this.slots = null;
    this.areSlotsAtRest = true;
  }

  /** While an animation fades in, the slots keep their pictures and their colours close in on its own. */
  private dressSlots(motion: Motion, state: AnimationState, time: number, loops: boolean): void {
    this.slots ??= this.rig!.slots.map(({ name }) => this.owner!.getSlot(name)!);
    const hasBegun = state._actionTimeline.playState >= 0;
    // The share of a colour's distance that remains after this frame, by the runtime's own curve.
    const lag = state._fadeState < 0 ? 1 - state._fadeProgress ** 4 : 0;
    this.areSlotsAtRest = !motion.hasSlots && hasBegun && lag === 0;
    for (let i = 0; i < this.slots.length; i++) {
      const slot = this.slots[i]!;
      const index = motion.displayIndex(i, time);
      if (hasBegun && index !== slot.displayIndex) slot._setDisplayIndex(index, true);
      motion.color(i, time, loops, color);
      const own = slot._colorTransform;
      const alpha = own.alphaMultiplier - color[0]!;
      const red = own.redMultiplier - color[1]!;
      const green = own.greenMultiplier - color[2]!;
      const blue = own.blueMultiplier - color[3]!;
      if (!alpha && !red && !green && !blue) continue;
      own.alphaMultiplier = color[0]! + alpha * lag;
      own.redMultiplier = color[1]! + red * lag;
      own.greenMultiplier = color[2]! + green * lag;
      own.blueMultiplier = color[3]! + blue * lag;
      slot._colorDirty = true;
    }
  }

  private takePose(pose: Float64Array): void {
    const armature = this.owner!;
    this.bones ??= armature.armatureData.sortedBones.map(({ name }) => armature.getBone(name)!);
    let at = 0;
    for (const bone of this.bones) {
      const own = bone.animationPose;
      const x = pose[at + Channel.x]!;
      const y = pose[at + Channel.y]!;
      const rotation = pose[at + Channel.rotation]!;
      const skew = pose[at + Channel.skew]!;
      const scaleX = pose[at + Channel.scaleX]! + 1;
      const scaleY = pose[at + Channel.scaleY]! + 1;
      at += CHANNELS;
      const stays = own.rotation === rotation && own.x === x && own.y === y && own.skew === skew;
      if (stays && own.scaleX === scaleX && own.scaleY === scaleY) continue;
      own.x = x;
      own.y = y;
      own.rotation = rotation;
      own.skew = skew;
      own.scaleX = scaleX;
      own.scaleY = scaleY;
      bone._transformDirty = true;
    }
  }
}
