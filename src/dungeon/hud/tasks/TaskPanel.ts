/*
 * Shows task lines in a foldable list and knows nothing of where they come from. `show` replaces
 * the lines, and the two buttons change `isOpen`; both paths end in `arrange`, which derives all
 * visibility from these two facts. The fold state outlives a change of lines.
 */
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import { battlePicture, type HudView } from '../hudView';
import type { TaskLine } from './taskLines';

const ROW = view('dixiacheng_fuben', 'taskRow');
type Row = ShownBy<typeof ROW>;
const PADDING = 8;

/** The list of tasks at the left edge, which the player can fold away. The mode says what it lists. */
export class TaskPanel extends ScreenPart {
  private readonly rows: BoundList<TaskLine, Row>;
  private isOpen = true;

  constructor(private readonly view: HudView) {
    super();
    this.rows = new BoundList(view.m_n14, ROW, this, { draw: drawRow, tap: (line) => line.onTap?.() });
    // Starts empty, so the panel's parts stay hidden until a mode supplies lines.
    this.show([]);
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this.view.m_n90, this.task_panel_show);
    this.eL.addClick(this.view.m_n91, this.task_panel_hide);
  }

  /** Without lines nothing of the panel shows. */
  show(lines: readonly TaskLine[]): void {
    this.rows.show(lines);
    this.arrange();
  }

  task_panel_show(): void {
    this.isOpen = true;
    this.arrange();
  }

  task_panel_hide(): void {
    this.isOpen = false;
    this.arrange();
  }

  private arrange(): void {
    const { m_n14: list, m_n89: heading, m_n90: opener, m_n91: closer } = this.view;
    const hasRows = this.rows.items.length > 0;
    // With rows, either the list with its closer or the opener alone is visible. With none, both
    // conditions fail, whatever `isOpen` says.
    list.visible = heading.visible = closer.visible = hasRows && this.isOpen;
    opener.visible = hasRows && !this.isOpen;
  }
}

/**
 * The defaults give each field a value, so a row that is drawn again keeps nothing from its former
 * line.
 */
function drawRow({ title = '', text = '----', progress = '', isDone = false, isMissed = false }: TaskLine, row: Row) {
  const { m_n2: heading, m_n4: description, m_n3: open, m_n5: done, m_n7: missed, m_yytc: frame } = row;
  frame.url = battlePicture('yytc_2');
  heading.text = title;
  description.text = text;
  open.text = done.text = progress;
  open.visible = !!progress && !isDone;
  done.visible = !!progress && isDone;
  row.grayed = missed.visible = isMissed;
  // Positions are worked out after the texts are set, since the heights may follow them. A heading
  // at 4 with height 20 puts the description at 24; if that is 40 high, the row becomes 24 + 40 +
  // 8 = 72.
  description.y = heading.y + heading.height;
  row.height = description.y + description.height + PADDING;
}
