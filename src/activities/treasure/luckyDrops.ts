/*
 * Shows a notice with one item whose drop rate is raised, in a plain and a highest form that share
 * their logic. The item comes from luckyBaoLvTypeInfo in GameService.treasure and is drawn when
 * the events start and again with each 3512 message.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { needUIPackage } from '@/core/uiPackages';
import { view } from '@/engine/ui';
import { GameWindowE, type ShownBy } from '@/ui/windows';
import type { ViewSource } from '@/ui/windows/createView';
import { followHub } from '@/ui/windows/followHub';
import { showItem, showTip } from './goods';

const PLAIN = view('baolv', 'baolv');
const HIGHEST = view('baolv', 'chaojibaolv');
const SUPER = 2;

/** Announces that an item drops more often. */
class DropRateNotice extends GameWindowE<ShownBy<typeof PLAIN>> {
  /** What the cell shows. */
  private item = 0;

  constructor(source: ViewSource<ShownBy<typeof PLAIN>>) {
    needUIPackage(PLAIN.packageName);
    super(source);
    // Has to come before the constructor ends: the subclass calls setData right after super, and
    // that writes to _viewComp.
    this.viewComp();
    this.packageName = PLAIN.packageName;
  }

  override initEvent(): void {
    super.initEvent();
    const { m_cell, m_btn_close, m_btn_sure } = this._viewComp;
    for (const target of [m_btn_close, m_btn_sure]) this.eL.addClick(target, this.close);
    this.eL.addClick(m_cell, () => showTip(this.item, 1));
    this.eL.addServicCommand(Cmd[3512], this.draw, GameService.treasure);
    // The state may have arrived before the window opened, so it is drawn without waiting for a
    // message.
    this.draw();
  }

  setData(type: number): void {
    // A type of 0 or one that is no number falls back to picture 1; type 2 gives baolv_2.
    this._viewComp.m_picture.url = this.getUIPng(`baolv_${Number(type) || 1}`);
  }

  private draw(): void {
    const item = Number(GameService.treasure.luckyBaoLvTypeInfo?.itemid) || 0;
    // An item without a row leaves the cell as it was.
    if (!LocalConfig.hasItem(item)) return;
    this.item = item;
    showItem(this._viewComp.m_cell, item, 1);
  }

  private close(): void {
    this.stopEvent();
    this.destroy();
  }
}

export class XYBaoLvWindow extends DropRateNotice {
  constructor() {
    super(PLAIN);
  }
}

/** The same for the highest rate. */
export class CJXYBaoLvWindow extends DropRateNotice {
  constructor() {
    // The cast lets this other view pass for the plain one, so it must have components of the same
    // names.
    super(HIGHEST as never);
    this.setData(SUPER);
  }

  /** Shows the window only while the city is in view. */
  override initEvent(): void {
    super.initEvent();
    followHub(this, this.eL);
  }
}
