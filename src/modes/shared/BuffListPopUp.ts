import { App } from '@/core/App';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import { PopUpWin } from '@/ui/windows/PopUpWin';
import { BUFF_CELL, type BuffCell, type BuffEntry, drawBuff } from './buffCell';

const VIEW = view('common', 'mj_ty');

export interface BuffSection {
  /** The address of the header picture. */
  picture: string;
  title: string;
  text: string;
  label: string;
  /** Null stands for an entry without a row. */
  entries: readonly (BuffEntry | null)[];
}

/** The blessings that a mode has granted, as a grid of icons. A tap anywhere but on one of them closes it. */
export abstract class BuffListPopUp extends PopUpWin<ShownBy<typeof VIEW>> {
  private readonly cells = new BoundList<BuffEntry | null, BuffCell>(this._viewComp.m_n0.m_n7, BUFF_CELL, this, {
    draw: (entry, cell) => drawBuff(cell, entry?.buff, this),
    taps: { m_buff: this.tapCell, m_icon_1: this.tapCell },
  });

  constructor() {
    super(VIEW, App.FUI_LAYER_ALERT);
    this.closeBy(this._viewComp);
  }

  protected abstract showDetails(): void;

  /** Null shows the pop-up empty. */
  protected showSection(section: BuffSection | null): void {
    const { m_n0: body } = this._viewComp;
    body.visible = !!section;
    body.m_mj_ty.url = section?.picture ?? '';
    body.m_n1.text = section?.title ?? '';
    body.m_n4.m_n2.text = section?.text ?? '';
    body.m_n5.text = section?.label ?? '';
    this.cells.show(section?.entries ?? []);
    this.open();
  }

  private tapCell(entry: BuffEntry | null): void {
    if (entry) this.showDetails();
  }
}
