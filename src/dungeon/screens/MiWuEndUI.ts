/*
 * Adds a choice of picture and caption to the banner that its base class plays and closes.
 */
import { gettext } from '@/core/text/GetTextUtil';
import { type UIObject, view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { EndBanner } from './EndBanner';

const VIEW = view('dixiacheng_fuben', 'jieshutiaozhan_miwu');
/**
 * Functions, so that the texts are looked up at each start and not when the module loads.
 */
const CAPTIONS = { zdjs_5: () => gettext('挑战完成'), zdjs_6: () => gettext('前往下一层') };

/** Ends a layer of the fog island or the ruined domain. */
export class MiWuEndUI extends EndBanner<ShownBy<typeof VIEW>> {
  constructor() {
    super(VIEW);
  }

  protected get closeArea(): UIObject {
    return this._viewComp.m_n6;
  }

  mStart(picture: keyof typeof CAPTIONS, callback: () => void, receiver: object | null): void {
    // A second start is ignored while the banner is up, so the first callback isn't lost.
    if (this._isShow) return;
    this._viewComp.m_zdjs_2.url = this.getUIPng(picture);
    this._viewComp.m_caption.text = CAPTIONS[picture]();
    this.start(callback, receiver);
  }
}
