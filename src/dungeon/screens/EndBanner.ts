/*
 * Plays a banner in and then hands control on through a callback. The stored callback is also the
 * sign that the banner is up: start sets it and stopEvent clears it. Taps count only after the
 * transition has ended.
 */
import { EffectManager } from '@/battle/fx/EffectManager';
import type { TouchInfo } from '@/engine/stage';
import type { Transition, UIComponent, UILoader, UIObject } from '@/engine/ui';
import type { ViewSource } from '@/ui/windows/createView';
import { GameWindowE } from '@/ui/windows/GameWindowE';

type BannerView = UIComponent & Record<'m_zdjs_1' | 'm_zdjs_3', UILoader> & { m_n5: UIObject; m_t1: Transition };

/** Ends a challenge: once it has come in, a tap closes it and runs its one callback. */
export abstract class EndBanner<V extends BannerView> extends GameWindowE<V> {
  private _fun: (() => void) | null = null;
  private canClick = false;

  protected abstract get closeArea(): UIObject;

  constructor(source: ViewSource<V>) {
    super(source);
    this.packageName = 'dixiacheng_fuben';
    const banner = this.viewComp();
    banner.m_zdjs_1.url = this.getUIPng('zdjs_1');
    banner.m_zdjs_3.url = this.getUIPng('zdjs_3');
  }

  mHide(): void {
    // Taken out first, because stopEvent clears the field. The callback runs last, when the banner
    // is already down and could be started again; without one, nothing happens.
    const callback = this._fun;
    if (!callback) return;
    this.stopEvent();
    this.hide();
    callback();
  }

  override stopEvent(): void {
    this._fun = null;
    this._viewComp.m_t1.stop(false, false);
    super.stopEvent();
  }

  protected get _isShow(): boolean {
    return this._fun !== null;
  }

  protected start(callback: () => void, receiver: object | null): void {
    this._fun = () => callback.call(receiver);
    this.canClick = false;
    this.eL.addClick(this.closeArea, this.onTap);
    this.show();
    this._viewComp.m_t1.play({ onEnd: this.onEntered, owner: this });
  }

  private onEntered(): void {
    this.canClick = true;
    EffectManager.playOnceUIEffect(this._viewComp.m_n5, 7309, 167, 5, 300);
  }

  private onTap(touch: TouchInfo): void {
    // Taps that come too early are swallowed as well, so they don't reach what lies around the
    // area.
    touch.stopPropagation();
    if (this.canClick) this.mHide();
  }
}
