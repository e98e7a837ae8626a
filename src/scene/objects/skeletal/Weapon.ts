import { Sprite } from 'pixi.js';
import { type SkeletonDisplay, skeletons } from '@/engine/skeleton';
import { DragonRES } from '@/res/loaders/DragonRES';
import { SkeletonFiles } from './SkeletonFiles';

/** The name of the slot in a body, and of the slot and its picture in a weapon's skeleton. */
const SLOT = 'jian1';
const ARMATURE = 'Armature';
const NOT_PUT_ASIDE = -1;

export function emptyWeaponSlot(display: SkeletonDisplay | null): void {
  const slot = DragonRES.getSlot(display, SLOT);
  if (slot) slot.display = new Sprite();
}

/** Shows the picture of a weapon's own skeleton in the hand of a body, as soon as both are there. */
export class Weapon {
  /** Shown or wanted; 0 for none. */
  id = 0;
  private weaponCache = NOT_PUT_ASIDE;
  private readonly files = new SkeletonFiles();
  private isLoading = false;
  private body: SkeletonDisplay | null = null;
  /** A weapon that is drawn into the body's own skeleton is left alone. */
  private isInSlot = false;

  set(id: number): void {
    if (!(id >= 0)) return;
    if (id !== this.id) {
      this.id = id;
      this.isLoading = false;
      this.files.hold(String(id));
    }
    if (id === 0) this.clearSlot();
    else if (DragonRES.hasSkeletonData(String(id))) this.fillSlot();
    else if (!this.isLoading) {
      this.isLoading = true;
      this.files.load(this.loaded, this);
    }
  }

  /** Null when the body goes. */
  attachTo(body: SkeletonDisplay | null): void {
    this.clearSlot();
    this.body = body;
    if (body) this.set(this.id);
  }

  putAside(): void {
    if (this.id !== 0 || this.weaponCache === NOT_PUT_ASIDE) this.weaponCache = this.id;
    this.set(0);
  }

  takeUp(): void {
    if (this.weaponCache !== NOT_PUT_ASIDE) this.set(this.weaponCache);
    this.weaponCache = NOT_PUT_ASIDE;
  }

  reset(): void {
    this.weaponCache = NOT_PUT_ASIDE;
    this.set(0);
  }

  private loaded(): void {
    this.isLoading = false;
    this.files.register();
    this.fillSlot();
  }

  private fillSlot(): void {
    const slot = DragonRES.getSlot(this.body, SLOT);
    if (slot && skeletons.replaceSlot(slot, String(this.id), ARMATURE, SLOT, SLOT)) this.isInSlot = true;
  }

  private clearSlot(): void {
    if (this.isInSlot) emptyWeaponSlot(this.body);
    this.isInSlot = false;
  }
}
