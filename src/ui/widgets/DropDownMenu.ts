import { Tween } from '@/engine/Tween';
import { type UIObject, view } from '@/engine/ui';
import type { ShownBy } from '../windows/createView';
import { BoundList } from './BoundList';

const MENU = view('common', 'menu');
const ROW = view('common', 'menu_row');
const ROW_HEIGHT = 40;
/** Each row moves this much longer than the one below it. */
const MS_PER_ROW = 15;

export interface MenuChoice {
  value: number;
  name: string;
  /** Address of a picture. */
  icon?: string;
}

/** A list of choices that unfolds under a button. The owner listens to the button and decides when the list closes. */
export class DropDownMenu {
  private isOpen = false;
  private readonly rows: BoundList<MenuChoice, ShownBy<typeof ROW>>;

  constructor(
    readonly button: UIObject,
    private readonly menu: ShownBy<typeof MENU>,
    onChoose: (choice: MenuChoice) => void,
  ) {
    this.rows = new BoundList(menu.m_list, ROW, this, {
      draw: ({ name, icon = '' }, row) => {
        row.text = name;
        row.icon = icon;
      },
      tap: onChoose,
    });
  }

  /** Closes the menu at once and fills it. */
  setChoices(choices: readonly MenuChoice[]): void {
    this.reset();
    this.rows.show(choices);
    this.menu.height = choices.length * ROW_HEIGHT + 2 * this.menu.m_list.y;
  }

  /** Shows a choice on the button. */
  showChosen(choice: MenuChoice | undefined): void {
    this.button.text = choice?.name ?? '';
    this.button.icon = choice?.icon ?? '';
  }

  toggle(): void {
    if (this.isOpen) this.close();
    else this.open();
  }

  close(): void {
    this.isOpen = false;
    this.hide();
  }

  /** Hides the list, which still counts as open: the next `toggle` only closes it. */
  hide(): void {
    const { menu } = this;
    if (!menu.visible || !menu.touchable) return;
    menu.touchable = false;
    this.stopMoving();
    this.moveRows(() => ({ y: menu.m_list.height, alpha: 0 }));
    Tween.get(menu)
      .wait(MS_PER_ROW * this.rows.items.length)
      .set({ visible: false });
  }

  /** Closes without animation. */
  reset(): void {
    this.stopMoving();
    this.isOpen = this.menu.visible = false;
  }

  private open(): void {
    const { menu } = this;
    this.stopMoving();
    this.isOpen = menu.visible = menu.touchable = true;
    for (const row of this.rowViews) Object.assign(row, { y: menu.m_list.height, alpha: 0 });
    this.moveRows((i) => ({ y: ROW_HEIGHT * i, alpha: 1 }));
  }

  private get rowViews(): UIObject[] {
    return this.rows.items.flatMap((_, i) => this.rows.rowAt(i) ?? []);
  }

  private moveRows(target: (index: number) => Record<string, number>): void {
    const rows = this.rowViews;
    for (const [i, row] of rows.entries()) Tween.get(row).to(target(i), MS_PER_ROW * (rows.length - i), 'circOut');
  }

  private stopMoving(): void {
    for (const moving of [this.menu, ...this.rowViews]) Tween.removeTweens(moving);
  }
}
