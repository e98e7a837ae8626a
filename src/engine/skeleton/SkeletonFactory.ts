/*
 * Loads skeletons and atlases by name, builds displays from them and moves them all with one
 * clock. `build` goes through `Runtime`, whose overrides make the display, its slots and the event
 * link. Each loaded piece of data has an `Entry` that counts the armatures using it, so a removed
 * name is gone for new builds at once while its data stays until the last user leaves. A frame
 * callback runs while armatures are attached and takes itself off when none are left.
 */
import {
  Armature,
  BaseFactory,
  BaseObject,
  type BuildArmaturePackage,
  DisplayType,
  DragonBones,
  type DragonBonesData,
  type EventObject,
  type IArmatureProxy,
  type Slot,
  type SlotData,
  type TextureAtlasData,
} from '@cocos/dragonbones-js';
import type { Texture } from 'pixi.js';
import { type Clock, clock } from '../clock';
import { res } from '../res';
import { Animator } from './Animator';
import { ArmatureSlot } from './ArmatureSlot';
import { AtlasData } from './AtlasData';
import { Rig } from './Rig';
import { SkeletonDisplay } from './SkeletonDisplay';
import type { SkeletonSlot } from './SkeletonSlot';
import { SlotMesh, SlotSprite } from './SlotSprite';

// The stage counts downwards.
DragonBones.yDown = true;

/** Carries the runtime's events to a display; it has no listeners of its own. */
class EventLink implements IArmatureProxy {
  /**
   * Set by `dbInit`, which the runtime calls during the armature's `init`; `animation` can't be
   * read before that.
   */
  armature!: Armature;

  constructor(private readonly display: SkeletonDisplay) {}

  get animation(): Armature['animation'] {
    return this.armature.animation;
  }

  dbInit(armature: Armature): void {
    this.armature = armature;
  }

  dbClear(): void {}
  dbUpdate(): void {}
  /**
   * A dispose that starts in the runtime takes the display's own way out, so the factory's counts
   * stay right.
   */
  dispose(): void {
    this.display.dispose();
  }

  /**
   * The runtime asks this before it makes an event object, so events without a listener cost
   * nothing.
   */
  hasDBEventListener(type: string): boolean {
    return this.display.hears(type);
  }

  dispatchDBEvent(type: string, event: EventObject): void {
    this.display.report(type, event);
  }

  addDBEventListener(): void {}
  removeDBEventListener(): void {}
  hasEvent(type: string): boolean {
    return this.hasDBEventListener(type);
  }
  addEvent(): void {}
  removeEvent(): void {}
}

/** Data under a name, which lives on while a display that was built from it does. */
class Entry {
  private users = 0;
  private removed = false;

  /**
   * `free` runs once: in `remove` if nobody uses the data, otherwise in the last `leave` after it.
   * With two users, `remove` only sets the mark, the first `leave` brings the count to 1 and the
   * second frees.
   */
  constructor(private readonly free: () => void) {}

  use(): void {
    this.users++;
  }

  leave(): void {
    if (--this.users === 0 && this.removed) this.free();
  }

  remove(): void {
    this.removed = true;
    if (this.users === 0) this.free();
  }
}

/** The runtime's own factory, with pictures drawn by the stage. */
class Runtime extends BaseFactory {
  constructor(private readonly owner: SkeletonFactory) {
    super();
    // The runtime wants a global event target as well; this one says that nobody listens.
    const quiet = { hasDBEventListener: () => false, dispatchDBEvent() {} } as unknown as IArmatureProxy;
    this._dragonBones = new DragonBones(quiet);
  }

  /**
   * Called twice for an atlas: first with nulls for an empty object that the parser fills, then
   * with that object and the texture to cut it from.
   */
  protected override _buildTextureAtlasData(data: TextureAtlasData | null, texture: Texture | null): TextureAtlasData {
    if (!data) return BaseObject.borrowObject(AtlasData);
    if (texture) (data as AtlasData).cut(texture);
    return data;
  }

  protected override _buildArmature(data: BuildArmaturePackage): Armature {
    const armature = BaseObject.borrowObject(Armature);
    const display = new SkeletonDisplay(this.owner);
    // Bound before `init`, so the display already has its armature when the runtime calls back
    // through the link.
    display.bind(armature);
    armature.init(data.armature, new EventLink(display), display, this._dragonBones);
    // Has to follow `init`, which gives the armature its data and its animation.
    Animator.install(armature);
    return armature;
  }

  // The runtime calls this with three arguments, whatever its types say.
  protected override _buildSlot(data: BuildArmaturePackage, slotData: SlotData, armature: unknown): Slot {
    const slot = BaseObject.borrowObject(ArmatureSlot);
    const picture = new SlotSprite();
    // A skin may leave a slot out; the default skin's pictures are used then.
    const displays = data.skin?.getDisplays(slotData.name) ?? data.armature.defaultSkin?.getDisplays(slotData.name);
    const bends = displays?.some((display) => display?.type === DisplayType.Mesh);
    // The runtime takes one display for flat pictures and one for meshes. A slot without a mesh
    // passes the same sprite for both and saves an object.
    slot.init(slotData, armature as never, picture, bends ? new SlotMesh() : picture);
    slot.isDeformed = Rig.of(data.armature).mask.includes(slotData.parent.name);
    return slot;
  }
}

/** Skeletons and atlases under their names, and the displays built from them. */
export class SkeletonFactory {
  private readonly runtime = new Runtime(this);
  private readonly displays = new Set<SkeletonDisplay>();
  private readonly entries = new Map<string, Entry>();
  /**
   * The entries each armature holds, so that `forget` leaves each of them exactly once.
   */
  private readonly used = new Map<Armature, Entry[]>();
  private ticking: Clock | null = null;
  private attached = 0;
  private speed = 1;

  /** Binary or JSON data of the editor. Returns whether it could be read. */
  addSkeleton(name: string, data: ArrayBuffer | Uint8Array | object): boolean {
    // The first data under a name wins; later data isn't even parsed until the name is removed.
    if (this.hasSkeleton(name)) return true;
    // A byte view may cover only part of its buffer. The copy has exactly its bytes: a view of 40
    // bytes at offset 8 becomes a buffer of 40 that starts at 0.
    const source = data instanceof Uint8Array ? new Uint8Array(data).buffer : data;
    let parsed: DragonBonesData | null = null;
    try {
      parsed = this.runtime.parseDragonBonesData(source, name);
    } catch (error) {
      console.warn(`Skeleton "${name}" can't be read`, error);
    }
    if (!parsed) return false;
    // Pictures of a replaced slot are looked for under the name in the data.
    parsed.name = name;
    const free = () => {
      // Must come before the data goes back to the pool, which empties its list of armatures.
      for (const armature of Object.values(parsed.armatures)) Rig.forget(armature);
      parsed.returnToPool();
    };
    this.entries.set(`skeleton:${name}`, new Entry(free));
    return true;
  }

  addAtlas(name: string, data: object, texture: Texture): boolean {
    if (this.hasAtlas(name)) return true;
    if (!('SubTexture' in data) || !texture?.source) return false;
    const atlas = this.runtime.parseTextureAtlasData(data, texture, name);
    // Kept for as long as the atlas is, and released by `free`, even if the name is removed
    // earlier.
    res.retain(texture);
    const free = () => {
      atlas.returnToPool();
      res.release(texture);
    };
    this.entries.set(`atlas:${name}`, new Entry(free));
    return true;
  }

  hasSkeleton(name: string): boolean {
    return this.runtime.getDragonBonesData(name) !== null;
  }

  hasAtlas(name: string): boolean {
    return this.runtime.getTextureAtlasData(name) !== null;
  }

  removeSkeleton(name: string): void {
    if (!this.hasSkeleton(name)) return;
    // False tells the runtime not to dispose the data; the entry decides when that happens.
    this.runtime.removeDragonBonesData(name, false);
    this.drop(`skeleton:${name}`);
  }

  removeAtlas(name: string): void {
    if (!this.hasAtlas(name)) return;
    this.runtime.removeTextureAtlasData(name, false);
    this.drop(`atlas:${name}`);
  }

  /** Null when the skeleton isn't there. Displays run on the world clock as soon as they are built. */
  build(name: string, armature?: string): SkeletonDisplay | null {
    const data = this.runtime.getDragonBonesData(name);
    const wanted = armature ?? data?.armatureNames[0];
    if (!data || !wanted || !data.getArmature(wanted)) return null;
    const built = this.runtime.buildArmature(wanted, name);
    if (!built) return null;
    const display = built.display as SkeletonDisplay;
    this.displays.add(display);
    this.hold(built, name);
    display.turn(this.speed);
    this.attach(display);
    return display;
  }

  /** Shows in `target` what a slot of another skeleton shows. */
  replaceSlot(target: SkeletonSlot, skeleton: string, armature: string, slot: string, display: string): boolean {
    const found = this.runtime.getArmatureData(armature, skeleton)?.defaultSkin?.getDisplay(slot, display);
    const { raw } = target;
    // A slot without data belongs to an armature that has been cleared.
    if (!found || !raw.slotData) return false;
    this.runtime.replaceDisplay(raw, found);
    // The lent picture's data is now held by the target's armature, and stays held until that
    // armature is forgotten, even if the slot shows something else by then.
    this.hold(raw.armature, skeleton);
    // Applies the change now instead of at the next tick; -1 means no cached frame.
    raw.update(-1);
    return true;
  }

  /** Speed of all skeletons; 0 freezes them, a negative one plays them backwards. */
  get timeScale(): number {
    return this.speed;
  }

  set timeScale(value: number) {
    this.speed = Number.isFinite(value) ? value : 1;
    for (const display of this.displays) display.turn(this.speed);
  }

  /** Takes a display off the world clock, and puts it back. */
  attach(display: SkeletonDisplay): void {
    const armature = display.source;
    // Skips what is already on the clock, which keeps `attached` equal to the number of armatures
    // put there.
    if (!armature || armature.clock) return;
    armature.clock = this.runtime.clock;
    this.attached++;
    // `clock` can be swapped by `setClock`. The callback then moves to the new one at the next
    // attach.
    if (this.ticking === clock) return;
    this.ticking?.offFrame(this.tick, this);
    this.ticking = clock;
    clock.onFrame(this.tick, this);
  }

  /**
   * Only lowers the count; the next tick sees that it is 0 and removes the callback.
   */
  detach(display: SkeletonDisplay): void {
    const armature = display.source;
    if (!armature?.clock) return;
    armature.clock = null;
    this.attached--;
  }

  /** Displays alive, for leak checks. */
  get live(): number {
    return this.displays.size;
  }

  /** Called by a display that is disposed. */
  forget(display: SkeletonDisplay, armature: Armature): void {
    // A display made for a nested armature can have a clock from its parent without having gone
    // through `build`, so it must not lower the count.
    if (armature.clock && this.displays.has(display)) {
      armature.clock = null;
      this.attached--;
    }
    this.displays.delete(display);
    // Goes before the entries are left, because the last `leave` can free the data this armature
    // was built from.
    armature.dispose();
    for (const entry of this.used.get(armature) ?? []) entry.leave();
    this.used.delete(armature);
  }

  /** Gives each slot its own pictures back. */
  restore(armature: Armature): void {
    const skin = armature.armatureData.defaultSkin;
    for (const slot of armature.getSlots()) {
      const own = skin?.getDisplays(slot.name) ?? [];
      own.forEach((display, index) => {
        if (display) this.runtime.replaceDisplay(slot, display, index);
      });
      slot.visible = true;
      slot.displayIndex = slot.slotData.displayIndex;
    }
    // Null stands for all bones, and true includes their slots.
    armature.invalidUpdate(null, true);
  }

  private hold(armature: Armature, name: string): void {
    const held = this.used.get(armature) ?? [];
    for (const key of [`skeleton:${name}`, `atlas:${name}`]) {
      const entry = this.entries.get(key);
      // Counted once per armature: a second picture borrowed from the same skeleton adds no user.
      if (!entry || held.includes(entry)) continue;
      entry.use();
      held.push(entry);
    }
    this.used.set(armature, held);
  }

  private drop(key: string): void {
    this.entries.get(key)?.remove();
    this.entries.delete(key);
  }

  private tick(dt: number): void {
    // Milliseconds become seconds without a sign: 500 ms at a speed of -2 advance one second, and
    // the displays' direction turns it backwards. This runs before the check below, so armatures
    // disposed since the last tick are still cleared by the runtime.
    this.runtime.dragonBones.advanceTime((dt / 1000) * Math.abs(this.speed));
    if (this.attached > 0) return;
    this.ticking?.offFrame(this.tick, this);
    this.ticking = null;
  }
}

export const skeletons = new SkeletonFactory();
