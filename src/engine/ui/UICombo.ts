/*
 * A tap opens a popup list of the combo's texts, and a pick from it moves one index that title,
 * icon and `value` follow. Writes to `items`, `selectedIndex` or `value` all end in the
 * `selectedIndex` setter. The popup is built on the first tap, kept for later ones and refilled
 * whenever it opens.
 */
import { Ev } from '../events';
import { component, definePackage, graph, list, text } from './author';
import type { ComponentDef } from './schema';
import { UIButton } from './UIButton';
import type { UIComponent } from './UIComponent';
import { UIList } from './UIList';
import type { UIObject } from './UIObject';
import { UIPackage } from './UIPackage';
import { UIRoot } from './UIRoot';

/** What a combo box without a drop-down of its own opens. */
const plain = definePackage('~combo', {
  item: component(
    [192, 48],
    {
      back: graph(
        [0, 0, 200, 48],
        { shape: 'rect', color: '#3a3348' },
        {
          relate: ['width'],
          states: { button: { down: { color: '#5d5175' }, selected: { color: '#4d4361' } } },
        },
      ),
      title: text([16, 0, 160, 48], '', { size: 20, valign: 'middle' }, { relate: ['width'] }),
    },
    { extension: 'button', controllers: { button: ['up', 'down', 'selected'] } },
  ),
  dropdown: component([200, 200], {
    back: graph(
      [0, 0, 200, 200],
      { shape: 'rect', color: '#241f30', line: '#a88f5f', lineWidth: 2, radius: 6 },
      {
        relate: ['width', 'height'],
      },
    ),
    list: list([4, 4, 192, 192], { item: 'item', lineGap: 2 }, { relate: ['width', 'height'] }),
  }),
});

/** A combo box. Only the player's choice raises `Ev.CHANGE`. */
export class UICombo extends UIButton {
  /**
   * Runs parallel to `items`: the entry at an index is what `value` returns for that row.
   */
  values: string[] = [];
  icons: string[] = [];
  visibleItems = 8;
  private texts: string[] = [];
  private index = -1;
  private dropdownURL = '';
  private dropdown: UIComponent | null = null;

  constructor() {
    super();
    this.on(Ev.TAP, this.toggle, this);
  }

  get items(): string[] {
    return this.texts;
  }

  set items(value: string[]) {
    this.texts = value;
    // With three items an index of -1 becomes 0 and one of 5 becomes 2, so a list with rows has
    // one selected; an empty list gives -1.
    this.selectedIndex = value.length ? Math.max(0, Math.min(this.index, value.length - 1)) : -1;
  }

  get selectedIndex(): number {
    return this.index;
  }

  set selectedIndex(value: number) {
    this.index = value;
    this.title = this.texts[value] ?? '';
    if (this.icons[value]) this.icon = this.icons[value];
  }

  get value(): string {
    return this.values[this.index] ?? '';
  }

  set value(value: string) {
    // A value that isn't in `values` gives -1, which empties the title; of duplicates the first is
    // taken.
    this.selectedIndex = this.values.indexOf(value);
  }

  protected override constructed(def: ComponentDef): void {
    super.constructed(def);
    const { items = [], values = [], dropdown = '', visibleItems } = def.combo ?? {};
    this.visibleItems = visibleItems ?? this.visibleItems;
    this.dropdownURL = this.uiPackage?.resolve(dropdown) ?? '';
    this.values = [...values];
    this.items = items.map((item) => this.uiPackage?.text(item) ?? item);
  }

  protected override disposing(): void {
    // The popup is no child of the combo, so disposing the children wouldn't reach it.
    this.dropdown?.dispose();
    this.dropdown = null;
    super.disposing();
  }

  private toggle(): void {
    const dropdown = (this.dropdown ??= this.makeDropdown());
    const rows = dropdown.getChild<UIList>('list');
    // The tap that has just closed the popup must not open it again.
    if (!rows || UIRoot.inst.justClosed(dropdown)) return;
    // What the drop-down needs around its list, 200 - 192 = 8 in the plain one; measured before
    // the list is resized.
    const air = dropdown.height - rows.height;
    dropdown.width = Math.max(this.width, dropdown.initWidth);
    rows.numItems = this.texts.length;
    rows.resizeToFit(this.visibleItems);
    const { height } = rows;
    dropdown.height = height + air;
    // In the plain drop-down the list follows its parent's height, so the line above changes it
    // again: a list fitted to 98 makes the drop-down 106 and then gets its 98 back.
    rows.height = height;
    rows.selectedIndex = this.index;
    rows.scrollToView(this.index);
    UIRoot.inst.showPopup(dropdown, this);
  }

  private makeDropdown(): UIComponent {
    if (!this.dropdownURL) UIPackage.add(plain, () => null);
    const made = UIPackage.createObjectFromURL(this.dropdownURL || 'ui://~combo/dropdown') as UIComponent;
    const rows = made.getChild('list');
    if (rows instanceof UIList) {
      rows.setRenderer(this.fill, this);
      rows.onClickItem(this.choose, this);
    }
    return made;
  }

  private fill(index: number, item: UIObject): void {
    item.text = this.texts[index] ?? '';
    if (this.icons[index]) item.icon = this.icons[index];
  }

  private choose(item: UIObject): void {
    const index = (item.parentUI as UIList).indexOfView(item);
    UIRoot.inst.hidePopup(this.dropdown ?? undefined);
    if (index === this.index) return;
    this.selectedIndex = index;
    // Index and title are already new here, so a listener reads the chosen `value`.
    this.emit(Ev.CHANGE, this);
  }
}
