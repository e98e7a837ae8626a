/*
 * Ends a fight with a fixed picture and a caption that depends on whether it was won; the base
 * class does the rest.
 */
import { gettext } from '@/core/text/GetTextUtil';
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

  mStart(callback: () => void, receiver: object | null, isWon = false): void {
    // While the banner is up, a further start changes neither its caption nor its callback.
    if (this._isShow) return;
    this._viewComp.m_caption.text = isWon ? gettext('挑战完成') : gettext('挑战结束');
    this.start(callback, receiver);
  }
}
