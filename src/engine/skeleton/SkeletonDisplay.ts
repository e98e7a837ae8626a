/*
 * Shows one runtime armature on the stage and gives it playback, slots, events and hit tests. The
 * factory binds the armature first, and a null armature afterwards means disposed, so queries then
 * answer with null, empty or 0. The play methods end in `take`, which keeps one current state;
 * runtime events come back through `report` and are passed on only for that state. Speed is split
 * in two: the runtime gets its size, and the sign, joined with the factory's, becomes a direction
 * for the state.
 */
import type { Armature, EventObject, IArmatureProxy } from '@cocos/dragonbones-js';
import { type Container, type DestroyOptions, Matrix, Point } from 'pixi.js';
import { FlatGroup } from '../batch/FlatGroup';
import { type Callback, listen } from '../events';
import { AlphaMask } from './AlphaMask';
import { AnimationState } from './AnimationState';
import type { ArmatureSlot } from './ArmatureSlot';
import { SkeletonEv, type SkeletonEvent } from './events';
import type { SkeletonFactory } from './SkeletonFactory';
import { SkeletonSlot } from './SkeletonSlot';
import { SlotMesh, SlotSprite } from './SlotSprite';

/**
 * Runtime event names to our own; `report` drops a type that isn't listed here.
 */
const EVENTS: Record<string, string> = {
  start: SkeletonEv.START,
  loopComplete: SkeletonEv.LOOP_COMPLETE,
  complete: SkeletonEv.COMPLETE,
  frameEvent: SkeletonEv.FRAME,
};

const NO_NAMES: readonly string[] = [];
const NO_SLOTS: readonly SkeletonSlot[] = [];
/**
 * Scratch objects shared by all displays. Nested hit tests overwrite them, so `covers` hands
 * coordinates on as plain numbers and doesn't read them again after a nested call.
 */
const inverse = new Matrix();
const point = new Point();

/** A skeletal actor on the stage. Raises the events of `SkeletonEv`. */
export class SkeletonDisplay extends FlatGroup {
  private armature: Armature | null = null;
  private current: AnimationState | null = null;
  /**
   * Built on first use and then kept, so `getSlot` returns the same wrapper each time.
   */
  private slotList: readonly SkeletonSlot[] | null = null;
  private speed = 1;
  private direction = 1;

  constructor(private readonly factory: SkeletonFactory) {
    super();
  }

  get skeletonName(): string {
    return this.armature?.armatureData.parent?.name ?? '';
  }

  get animationNames(): readonly string[] {
    return this.armature?.animation.animationNames ?? NO_NAMES;
  }

  get lastAnimationName(): string {
    return this.current?.name ?? '';
  }

  get lastState(): AnimationState | null {
    return this.current;
  }

  get isPlaying(): boolean {
    return this.current?.isPlaying ?? false;
  }

  get isCompleted(): boolean {
    return this.current?.isCompleted ?? false;
  }

  /** Speed of all its animations. */
  get timeScale(): number {
    return this.speed;
  }

  /**
   * With a speed of -2 the runtime runs at 2 and the direction becomes -1, or 1 if the factory's
   * speed is negative too. NaN and infinities count as 1.
   */
  set timeScale(value: number) {
    this.speed = Number.isFinite(value) ? value : 1;
    if (this.armature) this.armature.animation.timeScale = Math.abs(this.speed);
    this.turn(this.factory.timeScale);
  }

  hasAnimation(name: string): boolean {
    return this.armature?.animation.hasAnimation(name) ?? false;
  }

  /** Seconds; 0 for an animation that isn't there. */
  duration(name: string): number {
    return this.armature?.armatureData.getAnimation(name)?.duration ?? 0;
  }

  /** Plays by name, or the default one; `times` -1 as stored, 0 endless, n times. Null for an unknown name. */
  play(name: string | null = null, times = -1): AnimationState | null {
    const animation = this.armature?.animation;
    const wanted = name || this.armature?.armatureData.defaultAnimation?.name || '';
    // Leaving here on an unknown name keeps the current animation running. An empty name has
    // already been swapped for the default one.
    if (!animation?.hasAnimation(wanted)) return null;
    return this.take(animation.fadeIn(wanted, -1, Math.trunc(times)));
  }

  gotoAndPlay(name: string, seconds: number, times = -1): AnimationState | null {
    if (!this.hasAnimation(name)) return null;
    // The assertion holds because `hasAnimation` is false without an armature.
    return this.take(this.armature!.animation.gotoAndPlayByTime(name, seconds, Math.trunc(times)));
  }

  gotoAndStop(name: string, seconds = 0): AnimationState | null {
    if (!this.hasAnimation(name)) return null;
    return this.take(this.armature!.animation.gotoAndStopByTime(name, seconds));
  }

  stop(name?: string): void {
    // A name that isn't the latest animation's is ignored, so a late call can't stop what has
    // replaced it.
    if (name === undefined || name === this.lastAnimationName) this.current?.stop();
  }

  getSlot(name: string): SkeletonSlot | null {
    return this.slots.find((slot) => slot.name === name) ?? null;
  }

  get slots(): readonly SkeletonSlot[] {
    if (!this.armature) return NO_SLOTS;
    this.slotList ??= this.armature.getSlots().map((slot) => new SkeletonSlot(slot as ArmatureSlot));
    return this.slotList;
  }

  /** True when a visible part covers the point, by the exact shape of its picture; in this display's pixels. */
  hitShape(x: number, y: number): boolean {
    return this.hitSlot(x, y) !== null;
  }

  /** Name of the slot at that point, or empty. */
  slotAt(x: number, y: number): string {
    return this.hitSlot(x, y)?.name ?? '';
  }

  listen(type: string, callback: Callback, owner?: object | null): void {
    if (!this.disposed) listen(this, type, callback, owner);
  }

  /** Back to how it was built: nothing plays, each slot shows its own pictures, normal speed. */
  reset(): void {
    if (!this.armature) return;
    // Let go before the runtime's reset, which returns its animation states to the pool for reuse.
    this.current?.release();
    this.current = null;
    this.armature.animation.reset();
    this.factory.restore(this.armature);
    this.timeScale = 1;
  }

  dispose(): void {
    this.destroy();
  }

  get disposed(): boolean {
    return this.armature === null;
  }

  /**
   * Can be called again without effect. The armature is cleared before `forget` disposes it, so a
   * call that comes back here through the event link ends at the guard.
   */
  override destroy(options?: DestroyOptions): void {
    const { armature } = this;
    if (!armature) return;
    this.current?.release();
    this.armature = null;
    this.factory.forget(this, armature);
    // Leaves the children alone: displays put into slots belong to others, and the pictures go with the armature.
    super.destroy(typeof options === 'object' ? { ...options, children: false } : undefined);
  }

  /** Ties the display to the armature it shows; the factory calls this. */
  bind(armature: Armature): void {
    this.armature = armature;
  }

  /** The runtime's armature, for the factory. */
  get source(): Armature | null {
    return this.armature;
  }

  /** Follows the speed of all skeletons. */
  turn(worldScale: number): void {
    // Two negative speeds cancel out. Zero counts as forwards; the standstill itself comes from
    // the factory's tick, which then advances by no time.
    this.direction = worldScale < 0 !== this.speed < 0 ? -1 : 1;
    this.current?.turn(this.direction);
  }

  hears(type: string): boolean {
    return this.listenerCount(EVENTS[type] ?? type) > 0;
  }

  report(type: string, event: EventObject): void {
    const own = EVENTS[type];
    // While one animation fades into another both can raise events; those that don't come from the
    // current state stop here.
    if (!own || !this.current?.isFrom(event.animationState)) return;
    // Copied into a plain record, because the runtime takes its event objects back into a pool
    // after dispatch.
    const record: SkeletonEvent = { type: own, animation: event.animationState.name, name: event.name ?? '' };
    this.emit(own as never, record as never);
  }

  private take(raw: ReturnType<IArmatureProxy['animation']['play']>): AnimationState | null {
    if (!raw) return null;
    this.current?.release();
    // The direction goes in at the start, so an animation begun while the world runs backwards is
    // played backwards from its first frame.
    this.current = new AnimationState(raw, raw.name, raw.totalTime, raw.playTimes, this.direction);
    return this.current;
  }

  private hitSlot(x: number, y: number): ArmatureSlot | null {
    if (!this.armature) return null;
    // Later children are drawn on top, so going from the last one finds the topmost hit first.
    for (let i = this.children.length - 1; i >= 0; i--) {
      const node = this.children[i]!;
      if (!node.visible || node.alpha <= 0 || !covers(node, x, y)) continue;
      const found = this.armature.getSlots().find((slot) => (slot as ArmatureSlot).node === node);
      if (found) return found as ArmatureSlot;
    }
    return null;
  }
}

function covers(node: Container, x: number, y: number): boolean {
  // Does nothing for slot pictures, whose matrix the runtime writes; a lent display gets its
  // matrix from its own position, scale and rotation here.
  node.updateLocalTransform();
  const local = inverse.copyFrom(node.localTransform).invert().apply({ x, y }, point);
  if (node instanceof SkeletonDisplay) return node.hitShape(local.x, local.y);
  if (node instanceof SlotMesh) return coversMesh(node, local.x, local.y);
  // Any other display lent to a slot is tested by its box only.
  if (!(node instanceof SlotSprite)) return node.getLocalBounds().containsPoint(local.x, local.y);
  const { texture } = node;
  const { frame, orig } = texture;
  if (local.x < 0 || local.y < 0 || local.x >= orig.width || local.y >= orig.height) return false;
  const mask = AlphaMask.of(texture);
  if (!mask) return true;
  // A picture stored on its side swaps axes: with a frame at 100,50 that is 20 wide, the point 5,3
  // is read at 117,55.
  return texture.rotate
    ? mask.covers(frame.x + frame.width - local.y, frame.y + local.x)
    : mask.covers(frame.x + local.x, frame.y + local.y);
}

function coversMesh(mesh: SlotMesh, x: number, y: number): boolean {
  const { positions, uvs, indices } = mesh;
  const { frame } = mesh.texture;
  const mask = AlphaMask.of(mesh.texture);
  for (let i = 0; i < indices.length; i += 3) {
    const a = indices[i]! * 2;
    const b = indices[i + 1]! * 2;
    const c = indices[i + 2]! * 2;
    const ax = positions[a]!;
    const ay = positions[a + 1]!;
    const bx = positions[b]! - ax;
    const by = positions[b + 1]! - ay;
    const cx = positions[c]! - ax;
    const cy = positions[c + 1]! - ay;
    // Twice the signed area. Its sign cancels in the divisions below, so winding doesn't matter; a
    // flat triangle is skipped, as it would divide by zero.
    const area = bx * cy - cx * by;
    if (area === 0) continue;
    // Weights of corners b and c. For corners 0,0, 10,0 and 0,10 the point 2,3 gives v 0.2 and w
    // 0.3, which leaves 0.5 for a.
    const v = ((x - ax) * cy - cx * (y - ay)) / area;
    const w = (bx * (y - ay) - (x - ax) * by) / area;
    if (v < 0 || w < 0 || v + w > 1) continue;
    if (!mask) return true;
    const u = 1 - v - w;
    const pictureX = uvs[a]! * u + uvs[b]! * v + uvs[c]! * w;
    const pictureY = uvs[a + 1]! * u + uvs[b + 1]! * v + uvs[c + 1]! * w;
    // A transparent spot doesn't end the search, since a bent mesh can lie over itself and another
    // triangle may cover the point.
    if (mask.covers(frame.x + pictureX * frame.width, frame.y + pictureY * frame.height)) return true;
  }
  return false;
}
