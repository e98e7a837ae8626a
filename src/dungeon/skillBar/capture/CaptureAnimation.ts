/*
 * Holds the sequence shared by the two capture results. setData borrows a figure from the pool and
 * keeps it hidden; showAnim starts the looping effects, calls the subclass's begin and shrinks the
 * dark silhouette, after which shrunk hands the figure to reveal. hideAnim gives the figure back
 * and reports the end through the stored callback.
 */
import { Tween } from '@/engine/Tween';
import type { UIComponent, UIObject } from '@/engine/ui';
import { PoolManager } from '@/res/pools/PoolManager';
import type { DragonMonster } from '@/scene/objects/DragonMonster';
import { CaptureWindow } from './CaptureWindow';
import { giveBack, takeFigure } from './captureScene';

const SHRINK = { from: 2.5, to: 2, ms: 1300 };
const SILHOUETTE = 0x110000;
const FEET_BELOW_CENTRE = 140;
const VORTEX = { id: 7179, key: 'BHQF7179', scale: 20_000 };
const SEAL = { id: 7183, key: 'BHQF7183' };
const CYCLE = 1000;

/** What both results begin with: the monster's silhouette is drawn into the seal. */
export abstract class CaptureAnimation<V extends UIComponent> extends CaptureWindow<V> {
  protected monsterObj: DragonMonster | null = null;
  protected monsterName = '';
  private mFun: (() => void) | null = null;

  /** Whether it has a monster to show. */
  get isPrepared(): boolean {
    return this.monsterObj !== null;
  }

  setData(monster: DragonMonster): void {
    const info = monster.getInfo();
    // Without monster info the previous figure and name stay as they are.
    if (this.disposed || !info) return;
    // The old figure goes back before a new one is taken, so repeated offers do not drain the
    // pool.
    giveBack(this.monsterObj);
    this.monsterName = info.Name ?? '';
    this.monsterObj = takeFigure(PoolManager.CDBMONSTER, info.clothtid, this.monsterHolder);
    this.monsterObj.visible = false;
  }

  showAnim(callback: () => void): void {
    this.mFun = callback;
    this.initEvent();
    this.show();
    const { eL, centerX, centerY, effectHolder, monsterObj: figure } = this;
    eL.loopEffect(effectHolder, VORTEX.id, centerX - 640, centerY - 360, VORTEX.key, CYCLE, VORTEX.scale);
    eL.loopEffect(effectHolder, SEAL.id, centerX - 200, centerY - 150, SEAL.key, CYCLE);
    this.begin();
    // Without a figure there is no tween, so reveal is not reached and the loops run until the
    // scope stops; only what begin set up still happens.
    if (!figure) return;
    figure.position.set(centerX, centerY + FEET_BELOW_CENTRE);
    figure.scale.set(SHRINK.from);
    figure.tint = SILHOUETTE;
    figure.visible = true;
    Tween.get(figure)
      .to({ 'scale.x': SHRINK.to, 'scale.y': SHRINK.to }, SHRINK.ms, 'circInOut')
      .call(this.shrunk, this);
  }

  /** Also drops a monster that was prepared and never shown. */
  hideAnim(): void {
    const callback = this.mFun;
    // Cleared before the callback runs, so each showAnim reports its end once. The callback asks
    // the server to close, and its answer calls hideAnim again, which then finds nothing to send.
    this.mFun = null;
    this.stopEvent();
    this.hide();
    callback?.();
  }

  override stopEvent(): void {
    super.stopEvent();
    // Every stop returns the figure, so isPrepared turns false and the next showing needs a new
    // setData.
    this.monsterObj = giveBack(this.monsterObj);
  }

  protected abstract get monsterHolder(): UIObject;
  protected abstract get effectHolder(): UIObject;
  protected abstract begin(): void;
  protected abstract reveal(figure: DragonMonster): void;

  private shrunk(): void {
    this.eL.removeEffect(VORTEX.key);
    this.eL.removeEffect(SEAL.key);
    // The window may have been stopped during the shrink, in which case there is no figure left to
    // reveal.
    if (this.monsterObj) this.reveal(this.monsterObj);
  }
}
