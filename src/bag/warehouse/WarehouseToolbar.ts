/*
 * Drives the row above the warehouse list. The tab row handed to showTab decides whether the
 * filter tools or a heading is visible, and each showing starts again from no filters. A pick in
 * the type or suit menu, or a confirmed attribute choice, replaces the filters object and then
 * calls onFilter, after which the listener can read the filters from here. The decompose menu
 * changes no filter; it hands the chosen quality to onDecompose.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { DungeonsRule } from '@/config/rules/DungeonsRule';
import type { WarehouseTabRow } from '@/config/tables/rows';
import { App } from '@/core/App';
import { UrlManager } from '@/res/urls/UrlManager';
import { AttributeScreenTip } from '@/ui/dialogs/AttributeScreenTip';
import { DropDownMenu, type MenuChoice, suitChoices, typeChoices } from '@/ui/widgets';
import { ScreenPart } from '@/ui/windows';
import { decomposeChoices } from './decomposeRules';
import { type Filters, NO_FILTERS, TabType } from './listing';
import type { PageView } from './views';

interface Listeners {
  onFilter(): void;
  onDecompose(quality: number): void;
}

/** The row above the list: filters and the decompose menu on the equipment tab, a heading on the others. */
export class WarehouseToolbar extends ScreenPart {
  /**
   * Starts as the shared NO_FILTERS object, so changes go through setFilters with a new object;
   * writing into this one would alter the default for everybody.
   */
  filters = NO_FILTERS;
  private readonly types: DropDownMenu;
  private readonly suits: DropDownMenu;
  private readonly qualities: DropDownMenu;
  private dialog: AttributeScreenTip | null = null;

  constructor(
    private readonly view: PageView,
    private readonly listeners: Listeners,
  ) {
    super();
    this.types = new DropDownMenu(view.m_btn_type, view.m_menu_type, (choice) => this.choose('type', choice));
    this.suits = new DropDownMenu(view.m_btn_suit, view.m_menu_suit, (choice) => this.choose('suit', choice));
    // Unlike the two filter menus, this one never shows the pick as chosen: it triggers an action
    // and holds no state.
    this.qualities = new DropDownMenu(view.m_btn_decompose, view.m_menu_decompose, ({ value }) => {
      this.qualities.close();
      listeners.onDecompose(value);
    });
  }

  private get menus(): DropDownMenu[] {
    return [this.types, this.suits, this.qualities];
  }

  override initEvent(): void {
    super.initEvent();
    // The floor is read when the events are bound. At 139 the menu starts with quality 6; from 140
    // on the best quality stands above it.
    const choices = decomposeChoices(DungeonsRule.I.highest_wuguang());
    const gem = (quality: number) => UrlManager.getMView_Skin('cangku', `quality_${quality}.png`);
    this.qualities.setChoices(choices.map((choice) => ({ ...choice, icon: gem(choice.value) })));
    for (const menu of this.menus) {
      this.eL.addClick(menu.button, () => {
        // The tapped menu is left out, because closing it first would make the toggle open it
        // again instead of folding it.
        this.closeMenus(menu);
        menu.toggle();
      });
    }
    this.eL.addClick(this.view.m_btn_attribute, this.askAttributes);
    this.eL.addClick(this.view.m_list, () => this.closeMenus());
  }

  showTab({ type, name }: WarehouseTabRow): void {
    const { m_tools, m_heading, m_heading_name, m_heading_icon } = this.view;
    const isEquipment = Number(type) === TabType.EQUIPMENT;
    // The listener is not told about this reset, so the caller of showTab has to draw the list for
    // the new tab itself.
    this.setFilters(NO_FILTERS);
    for (const menu of this.menus) menu.reset();
    m_tools.visible = isEquipment;
    m_heading.visible = !isEquipment;
    m_heading_name.text = name;
    m_heading_icon.url = UrlManager.getMView_Skin('cangku', `tab_${type}.png`);
    if (!isEquipment) return;
    for (const [menu, choices] of [
      [this.types, typeChoices(LocalConfig.getCangkuSxArr(type))],
      [this.suits, suitChoices()],
    ] as const) {
      menu.setChoices(choices);
      // Sets the label alone; the filters were already cleared above.
      menu.showChosen(choices[0]);
    }
  }

  destroy(): void {
    for (const menu of this.menus) menu.reset();
    this.dialog?.destroy();
    this.dialog = null;
  }

  private closeMenus(except?: DropDownMenu): void {
    for (const menu of this.menus) if (menu !== except) menu.close();
  }

  private choose(filter: 'type' | 'suit', choice: MenuChoice): void {
    this.closeMenus();
    (filter === 'type' ? this.types : this.suits).showChosen(choice);
    this.setFilters({ ...this.filters, [filter]: choice.value });
    this.listeners.onFilter();
  }

  private askAttributes(): void {
    this.closeMenus();
    // Created on the first use and kept until destroy, so later openings share one dialog.
    this.dialog ??= new AttributeScreenTip(App.FUI_LAYER_SORT_6);
    this.dialog.open(this.filters.attributes, (attributes) => {
      // The filters are read when the answer comes, not when the dialog opens, so a type or suit
      // set in between is kept.
      this.setFilters({ ...this.filters, attributes });
      this.listeners.onFilter();
    });
  }

  private setFilters(filters: Filters): void {
    this.filters = filters;
    this.view.m_btn_attribute.m_active.visible = filters.attributes.length > 0;
  }
}
