import { App } from '@/core/App';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import { PopUpWin } from '@/ui/windows/PopUpWin';
import { type BuffEntry, drawBuff } from './buffCell';

const VIEW = view('common', 'buff_ty');
const ROW = view('common', 'buffRow');

/** Blessings with their names and explanations. A tap anywhere closes it. */
export class BuffDetailPopUp extends PopUpWin<ShownBy<typeof VIEW>> {
  private readonly rows = new BoundList(this._viewComp.m_list, ROW, this, { draw: this.drawRow });

  /** The header picture and the rows' strip "img_tiao" lie in the mode's skin folder. */
  constructor(folder: string, header: string) {
    super(VIEW, App.FUI_LAYER_ALERT);
    this.packageName = folder;
    this._viewComp.m_buff_ty.url = this.getUIPng(header);
    this.closeBy(this._viewComp);
  }

  protected showEntries(entries: readonly (BuffEntry | null)[]): void {
    this.rows.show(entries);
    this.open();
  }

  private drawRow(entry: BuffEntry | null, row: ShownBy<typeof ROW>): void {
    row.m_img_tiao.url = this.getUIPng('img_tiao');
    row.m_txt_name.text = entry?.name ?? '';
    row.m_n1.m_n1.text = entry?.explain ?? '';
    drawBuff(row.m_n2, entry?.buff, this);
  }
}
