/*
 * Tells a range of caption rows: tell types one, then a timer calls it for the next id. A row past
 * the last one, or missing from the table, closes the window.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { App } from '@/core/App';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { GameWindowE } from '@/ui/windows/GameWindowE';
import { TypedLine } from '../../plot/TypedLine';

const VIEW = view('xinshou', 'gushi');
/** The table's typing value for one millisecond a character. */
const TYPING_UNIT = 5;

/** The story caption between two guides: rows of "hold;typing;line", one after the other. */
export class NewGuildGushi extends GameWindowE<ShownBy<typeof VIEW>> {
  private readonly line = new TypedLine(this._viewComp.m_text);

  constructor() {
    super(VIEW);
    this.viewComp();
    this.sortingOrder = App.FUI_LAYER_ALERT;
  }

  /** `rows` is "first;last". */
  setData(rows: string): void {
    // A single number such as "4" tells just row 4.
    const [first = 0, last = first] = rows.split(';').map(Number);
    this.close();
    this.initEvent();
    this.show();
    this.tell(first, last);
  }

  close(): void {
    this.line.clear();
    this.stopEvent();
    this.hide();
  }

  private tell(id: number, last: number): void {
    const row = id <= last && LocalConfig.mNewcomerGuild.getGushiId(id);
    if (!row) {
      this.close();
      return;
    }
    // The line may itself contain semicolons, so the remaining parts are joined again.
    // "800;50;a;b" types "a;b" at 10 ms a character, and the next row follows 800 ms after typing
    // starts.
    const [hold, typing, ...words] = row.text.split(';');
    this._viewComp.m_title.text = row.name;
    this.line.type(`gushi${id}`, words.join(';'), Number(typing) / TYPING_UNIT);
    this.eL.after(Number(hold) || 0, () => this.tell(id + 1, last));
  }
}
