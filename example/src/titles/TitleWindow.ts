/*
 * Opens on the tab that the parameters ask for, or on the first without them, and passes each
 * tab's index to its page as the kind.
 */
import type { ParamsOf } from '@/core/openModule';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui/view';
import { GameWin, type ShownBy } from '@/ui/windows';
import { TitlePage } from './TitlePage';

const VIEW = view('titles', 'main');

declare module '@/core/openModule' {
  interface ModuleParams {
    titles: { kind: number };
  }
}

/** The player's titles, one tab for each kind. */
export class TitleWindow extends GameWin<ShownBy<typeof VIEW>, ParamsOf<'titles'>> {
  constructor() {
    super(VIEW);
    // Classes and captions go by position, which is also the kind: index 1 shows titles of kind 1.
    this.titleCls = [TitlePage, TitlePage];
    this.setTitle([gettext('普通'), gettext('稀有')]);
  }

  override initEvent(): void {
    super.initEvent();
    this.selectTab(this.params?.kind ?? 0);
    this.changeT(this._currRightP);
  }

  override changeT(index: number): void {
    super.changeT(index);
    this._currT?.setData(index);
  }
}
