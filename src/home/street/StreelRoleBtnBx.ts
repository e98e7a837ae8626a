/*
 * Hangs a chest with a looping glow over a resident. One marker is created when first needed and
 * moves from parent to parent; recycleView takes it off but keeps it, while destoryBxBtn disposes
 * of it. The glow is known by a key built from js_key, and a set shared by all instances prevents
 * a second start under the same key.
 */
import type { Container } from 'pixi.js';
import { use } from '@/core/registry';
import { UIPackage, view } from '@/engine/ui';
import { cacheCDN } from '@/res/loaders/cacheCDN';

const PACKAGE = 'jiayuanxitong2';
const MARKER = view(PACKAGE, 'qbiy_zjm2');
const PICTURE = 'bc_12.png';
const GLOW = 10201;

/** The chest over a resident who holds one of the home's boxes. */
export class StreelRoleBtnBx {
  /** Keys of all glows that are playing. */
  private static readonly _eff_all = new Set<string>();

  /** The resident who holds the chest. */
  js_key = '';
  private effect = '';
  private marker: ReturnType<typeof MARKER.createInstance> | null = null;

  showBxBtn(parent: Container | null, key: string): void {
    if (key === this.js_key) return;
    this.recycleView();
    // Must come after recycleView, which empties js_key.
    this.js_key = key;
    if (!parent) return;
    // Stays null while the UI package isn't loaded, so a later showing tries again.
    this.marker ??= this.createUI();
    if (!this.marker) return;
    parent.addChild(this.marker);
    this.setBxBtn(this.marker);
    this.createEffect(this.marker);
  }

  recycleView(): void {
    if (this.effect) {
      StreelRoleBtnBx._eff_all.delete(this.effect);
      use('EffectManager').removeLoopEffect(this.effect);
    }
    this.effect = this.js_key = '';
    this.marker?.removeFromParent();
  }

  destoryBxBtn(): void {
    this.recycleView();
    this.marker?.dispose();
    this.marker = null;
  }

  private setBxBtn(marker: ReturnType<typeof MARKER.createInstance>): void {
    const { width, height } = marker.m_n20;
    // The picture is centred 30 right of the root, its lower edge 150 above it: 80 by 60 gives
    // (-10, -210).
    marker.setXY(-0.5 * width + 30, -height - 150);
  }

  private createEffect(marker: ReturnType<typeof MARKER.createInstance>): void {
    this.effect = `jyBtn${GLOW}_${this.js_key}`;
    if (StreelRoleBtnBx._eff_all.has(this.effect)) return;
    StreelRoleBtnBx._eff_all.add(this.effect);
    use('EffectManager').playLoopEffect0_1(marker.m_n21, GLOW, 0, 0, 0.5, 0.5, this.effect);
  }

  private createUI(): ReturnType<typeof MARKER.createInstance> | null {
    if (!UIPackage.get(PACKAGE)) {
      console.error('= > [StreelRoleBtnBx] 家园系统还没加载');
      return null;
    }
    const marker = MARKER.createInstance();
    marker.touchable = false;
    marker.m_n20.url = cacheCDN.UI_Group_jiayuanxitong_2().markUrl(PICTURE);
    return marker;
  }
}
