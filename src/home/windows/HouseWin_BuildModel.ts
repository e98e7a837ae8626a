/*
 * Builds its view and passes clicks on the close button to HouseCom; setData ignores its argument,
 * as the window has no data to show.
 */
import { view } from '@/engine/ui';
import { GameWindowE, type ShownBy } from '@/ui/windows';
import { HouseCom } from '../HouseCom';

const VIEW = view('jiayuanxitong2', 'qwpeizhi');

/** An empty window that nothing opens yet. */
export class HouseWin_BuildModel extends GameWindowE<ShownBy<typeof VIEW>> {
  constructor() {
    super(VIEW);
    this.viewComp();
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this._viewComp.m_btn_close, () => HouseCom.I.close_houseWin_BuildModel());
  }

  setData(_given: unknown = null): void {}
}
