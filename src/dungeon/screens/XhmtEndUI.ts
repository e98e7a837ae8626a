import { type UIObject, view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { EndBanner } from './EndBanner';

const VIEW = view('dixiacheng_fuben', 'jieshutiaozhan');

/** Ends a fight of the boss-summon events or the dice board. */
export class XhmtEndUI extends EndBanner<ShownBy<typeof VIEW>> {
  constructor() {
    super(VIEW);
    this._viewComp.m_zdjs_2.url = this.getUIPng('zdjs_2');
  }

  protected get closeArea(): UIObject {
    return this._viewComp.m_n2;
  }

  mStart(callback: () => void, receiver: object | null): void {
    if (!this._isShow) this.start(callback, receiver);
  }
}
