/*
 * Shows a two-column choice list that a button toggles. Choices are reported by index through
 * `onChoice`; the caption and the selection change only when the owner calls `show` again, which
 * also leaves the list closed.
 */
import { Ev, listen } from '@/engine/events';
import type { TouchInfo } from '@/engine/stage';
import { type UIComponent, view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets';
import type { ShownBy } from '@/ui/windows/createView';

const BOX = view('zhuangbei', 'dropDown');
const CHOICE = view('zhuangbei', 'choice');
const COLUMNS = 2;
const LINE = 62;

/** A button with a caption of its own and choices below it; any other tap on `screen` closes them. */
export class DropDown {
  private readonly choices: BoundList<string, ShownBy<typeof CHOICE>>;

  constructor(
    private readonly box: ShownBy<typeof BOX>,
    screen: UIComponent,
    onChoice: (index: number) => void,
  ) {
    this.choices = new BoundList(box.m_list, CHOICE, this, {
      draw: (name, row) => {
        row.m_title.text = name;
      },
      tap: (_name, _row, index) => onChoice(index),
    });
    listen(screen, Ev.TAP, () => this.setOpen(false));
    listen(box.m_btn, Ev.TAP, (touch: TouchInfo) => {
      // Keeps a tap that bubbles up to `screen` from closing the list this handler has just
      // opened.
      touch.stopPropagation();
      this.setOpen(!box.m_list.visible);
    });
  }

  show(names: readonly string[], chosen: number, caption: string): void {
    const { m_list: list, m_bg: ground, m_btn: button } = this.box;
    const height = Math.ceil(names.length / COLUMNS) * LINE;
    // Must run before the list is resized, as it needs the old height. Five names take three rows,
    // 186 high; coming from 124, the background grows by 62 and keeps its margin.
    ground.height += height - list.height;
    list.height = height;
    this.choices.show(names);
    list.selectedIndex = chosen;
    button.text = caption;
    this.setOpen(false);
  }

  private setOpen(open: boolean): void {
    this.box.m_list.visible = this.box.m_bg.visible = open;
  }
}
