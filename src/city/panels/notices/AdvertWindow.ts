/*
 * Gives adverts their shared behaviour: a subclass picks a layout and a picture and says in follow
 * where the button leads.
 */
import { needUIPackage } from '@/core/uiPackages';
import { view } from '@/engine/ui';
import { NewUIWin, type ShownBy } from '@/ui/windows';

/**
 * The class is typed by tc1 alone, so tc2 must have the same m_n0, m_n1 and m_n2.
 */
const VIEWS = { tc1: view('scguanggao', 'tc1'), tc2: view('scguanggao', 'tc2') };

/** A picture with a button that leads on to a window. */
export abstract class AdvertWindow extends NewUIWin<ShownBy<(typeof VIEWS)['tc1']>, number> {
  constructor(layout: keyof typeof VIEWS) {
    needUIPackage('scguanggao');
    super(VIEWS[layout]);
    this.packageName = 'guanggao';
  }

  override initEvent(): void {
    super.initEvent();
    const { m_n1: closeButton, m_n2: goButton } = this._viewComp;
    this.eL.addClick(closeButton, this.closeWindow);
    // The target is opened first, then the advert closes.
    this.eL.addClick(goButton, () => {
      this.follow();
      this.closeWindow();
    });
  }

  protected showPicture(name: string): void {
    this._viewComp.m_n0.url = this.getUIPng(name);
  }

  protected abstract follow(): void;
}
