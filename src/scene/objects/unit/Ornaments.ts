/*
 * Attaches looping effects to a unit through the effect manager, which finds them again by key.
 * The title and the companion each have a key of their own, so one can be replaced without
 * touching the other. Setting either removes the former effect first, and an id of 0 just removes
 * it.
 */
import { AvatarCons } from '@/core/geometry/AvatarCons';
import { use } from '@/core/registry';
import { idOf } from '@/engine/ids';
import { Tween } from '@/engine/Tween';
import { LP_MovieTime } from '@/res/loaders/LP_MovieTime';
import type { SceneMovie } from '../SceneMovie';

/** Titles with a large effect of another id. */
const GRAND_TITLES: Readonly<Record<number, number>> = { 8003600000: 80036, 8003800000: 80038, 8003900000: 80039 };
const TITLE_AT = { x: -55, y: -185 };
const GRAND_TITLE_AT = { x: -175, y: -260 };
const COMPANION = { firstEffect: 91000, x: 80, y: -150, scale: 0.4, behindLeft: 30, behindRight: -200, slideTime: 600 };

/** The looping effects that a unit wears: its title, and the companion of its legend look. */
export class Ornaments {
  currTitle = 0;
  private titleKey = '';
  private mCS: SceneMovie | null = null;
  /**
   * Made from this object's id, so it stays the same when the unit's id changes.
   */
  private readonly cskey = `cs${idOf(this)}`;

  constructor(private readonly unit: SceneMovie) {}

  setTitle(id: number): void {
    // Uses the stored key, because the unit's id may have changed since the title was set.
    if (this.titleKey) use('EffectManager').removeLoopEffect(this.titleKey);
    this.currTitle = id;
    this.titleKey = id > 0 ? `${this.unit.id}title${id}` : '';
    if (!this.titleKey) return;
    // Title 8003600000 plays effect 80036 at the grand position; an id that is not in the table is
    // its own effect.
    const effect = GRAND_TITLES[id] ?? id;
    const at = effect === id ? TITLE_AT : GRAND_TITLE_AT;
    const [x, y] = [at.x + LP_MovieTime.getoffx(effect), at.y + LP_MovieTime.getoffy(effect)];
    use('EffectManager').playLoopEffect2(this.unit, effect, x, y, this.titleKey);
  }

  setCompanion(id: number): void {
    if (this.mCS) {
      Tween.removeTweens(this.mCS);
      this.mCS = null;
      use('EffectManager').removeLoopEffect(this.cskey);
    }
    if (!(id > 0)) return;
    const { unit } = this;
    const x = unit.dir > AvatarCons.DIR_RB ? COMPANION.x : -COMPANION.x;
    // The companion id is an offset: 5 plays effect 91005.
    this.mCS = use('EffectManager').playLoopEffect2(unit, id + COMPANION.firstEffect, x, COMPANION.y, this.cskey);
    this.mCS?.scale.set(COMPANION.scale);
  }

  /** The companion slides behind the unit. */
  turned(dir: number): void {
    const x = dir > AvatarCons.DIR_B || dir === AvatarCons.DIR_T ? COMPANION.behindLeft : COMPANION.behindRight;
    // No slide is started when the companion is already at its place for that direction.
    if (this.mCS && this.mCS.x !== x) Tween.get(this.mCS, { override: true }).to({ x }, COMPANION.slideTime);
  }

  reset(): void {
    this.setTitle(0);
    this.setCompanion(0);
  }
}
