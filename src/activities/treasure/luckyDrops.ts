import { closeWithEvent } from '@/activities/shared/closeWithEvent';
import { eventTime } from '@/activities/shared/eventTime';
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
  constructor(source: ViewSource<ShownBy<typeof PLAIN>>) {
    needUIPackage(PLAIN.packageName);
    super(source);
    this.viewComp();
    this.packageName = PLAIN.packageName;
  }

  override initEvent(): void {
    super.initEvent();
    const { m_cell, m_btn_close, m_btn_sure } = this._viewComp;
    for (const target of [m_btn_close, m_btn_sure]) this.eL.addClick(target, this.close);
    this.eL.addClick(m_cell, () => showTip(itemId(), 1));
    this.eL.addServicCommand(Cmd[3512], this.draw, GameService.treasure);
    closeWithEvent(
      this.eL,
      () => eventTime('14_end') > 0,
      () => this.close(),
    );
    this.draw();
  }

  setData(type: number): void {
    this._viewComp.m_picture.url = this.getUIPng(`baolv_${Number(type) || 1}`);
  }

  private draw(): void {
    showItem(this._viewComp.m_cell, itemId(), 1);
  }

  private close(): void {
    this.stopEvent();
    this.destroy();
  }
}

const itemId = (): number => Number(GameService.treasure.luckyBaoLvTypeInfo?.itemid) || 0;

export class XYBaoLvWindow extends DropRateNotice {
  constructor() {
    super(PLAIN);
  }
}

/** The same for the highest rate. */
export class CJXYBaoLvWindow extends DropRateNotice {
  constructor() {
    super(HIGHEST as never);
    this.setData(SUPER);
  }

  /** It stands in the city, and goes out of sight with it. */
  override initEvent(): void {
    super.initEvent();
    followHub(this, this.eL);
  }
}
