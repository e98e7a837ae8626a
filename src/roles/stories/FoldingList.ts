import { gettext } from '@/core/text/GetTextUtil';
import { type UIList, type ViewClass, view } from '@/engine/ui';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';

const STORY_ROW = view('juese', 'storyRow');
const VOICE_ROW = view('juese', 'voiceRow');
type AnyRow = ShownBy<typeof STORY_ROW> | ShownBy<typeof VOICE_ROW>;

const HEADER_HEIGHT = 52;
const BODY_HEIGHT = 295;

/** A story or a voice line; `imp` is the favour level that unlocks it. */
export interface Chapter {
  imp: number;
  tittle: string;
  txt: string;
}

export interface FoldingOptions<Item, Row> {
  lockedTip: string;
  /** Draws the marks of a row's header. */
  mark(row: Row, isOpen: boolean, item: Item): void;
  /** An unlocked row was opened or closed; `isAgain` when it was also the one before. */
  toggled?(item: Item, isOpen: boolean, isAgain: boolean): void;
}

/** Titles of which one at most is unfolded to its text. */
export class FoldingList<Item extends Chapter, Row extends AnyRow> {
  private readonly rows: BoundList<Item, Row>;
  private favour = 0;
  private selected = -1;
  private isOpen = false;

  constructor(
    private readonly list: UIList,
    rowView: ViewClass<Row>,
    private readonly options: FoldingOptions<Item, Row>,
  ) {
    const taps = { m_n0: (_item: Item, _row: Row, index: number) => this.setSelectItem(index) };
    this.rows = new BoundList(list, rowView, this, { draw: this.drawRow, taps: taps as object });
  }

  /** Starts at the top with the first row tapped. */
  show(items: readonly Item[], favour: number): void {
    this.favour = favour;
    this.selected = -1;
    this.isOpen = false;
    this.rows.show(items);
    this.list.scrollPane?.scrollTop();
    this.setSelectItem(0);
  }

  redraw(): void {
    this.rows.show();
  }

  private setSelectItem(index: number): void {
    const item = this.rows.items[index];
    if (!item) return;
    if (this.favour < item.imp) {
      SystemAlert.showTip(this.options.lockedTip);
      return;
    }
    const isAgain = index === this.selected;
    this.isOpen = !isAgain || !this.isOpen;
    this.selected = index;
    this.options.toggled?.(item, this.isOpen, isAgain);
    this.redraw();
    this.list.scrollToView(index);
  }

  private drawRow(item: Item, row: Row, index: number): void {
    const { m_n0: header, m_n1: body, m_imgbg: paper } = row;
    const isLocked = this.favour < item.imp;
    const isOpen = this.isOpen && index === this.selected;
    header.m_txt_title.text = isLocked ? gettext('好感度达到[color=#aa5cc1]{0}[/color]解锁', item.imp) : item.tittle;
    header.m_suo.visible = isLocked;
    header.selected = body.visible = paper.visible = isOpen;
    body.m_txt_sec.text = isOpen ? item.txt : '';
    row.height = HEADER_HEIGHT + (isOpen ? BODY_HEIGHT : 0);
    this.options.mark(row, isOpen, item);
  }
}
