/*
 * Keeps the values by which the picker narrows its list, together with the menus and the dialog
 * that change them. reset prepares them for a new target without calling onChange, so the owner
 * has to list the pieces afterwards. A choice by the player stores its value first and then calls
 * onChange, because the owner reads the fields of this object while listing.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { BasicRule } from '@/config/rules/BasicRule';
import { App } from '@/core/App';
import { view } from '@/engine/ui';
import { AttributeScreenTip } from '@/ui/dialogs/AttributeScreenTip';
import { DropDownMenu, type MenuChoice, suitChoices, typeChoices } from '@/ui/widgets';
import { ScreenPart, type ShownBy } from '@/ui/windows';
import { type Filters, smithyTakes } from './candidates';
import { isSmithy, Kind, type Target } from './target';

export const PICKER = view('new_common', 'equip_replace');
const EQUIPMENT_TAB = 1;

/** Empty where the target takes one type only. */
function partChoices(target: Target): MenuChoice[] {
  // A key of this group gets its own choices whatever the kind. For a smithy target the list is
  // cut to the types which that kind takes, and other targets get no menu.
  if (BasicRule.INDEX_WEAR_MOWANG(target.key)) return typeChoices(LocalConfig.getMoWangSxArr(EQUIPMENT_TAB));
  if (!isSmithy(target)) return [];
  return typeChoices(LocalConfig.getCangkuSxArr(EQUIPMENT_TAB)).filter(({ value }) => smithyTakes(target.kind, value));
}

/** The part, suit and attribute filters of the picker. The attributes carry over from one opening to the next. */
export class PickerFilters extends ScreenPart implements Filters {
  part = 0;
  suit = 0;
  attributes: readonly number[] = [];
  private readonly menus: Record<'part' | 'suit', DropDownMenu>;
  private dialog: AttributeScreenTip | null = null;

  constructor(
    private readonly view: ShownBy<typeof PICKER>,
    private readonly onChange: () => void,
  ) {
    super();
    this.menus = {
      part: new DropDownMenu(view.m_btn_part, view.m_menu_part, (choice) => this.choose('part', choice)),
      suit: new DropDownMenu(view.m_btn_suit, view.m_menu_suit, (choice) => this.choose('suit', choice)),
    };
  }

  reset(target: Target): void {
    const { m_btn_part, m_btn_suit, m_btn_attribute } = this.view;
    const choices = { part: partChoices(target), suit: suitChoices() };
    // With a menu the part starts at 0; without one it is fixed to the target's own type, and the
    // button is hidden below.
    this.part = choices.part.length > 0 ? 0 : target.type;
    this.suit = 0;
    for (const name of ['part', 'suit'] as const) {
      this.menus[name].setChoices(choices[name]);
      this.menus[name].showChosen(choices[name][0]);
    }
    m_btn_part.visible = choices.part.length > 0;
    m_btn_attribute.visible = target.kind !== Kind.GEM;
    m_btn_suit.visible = target.kind !== Kind.GEM && !(target.type in BasicRule.noStoreTzEquip);
  }

  override initEvent(): void {
    super.initEvent();
    const { part, suit } = this.menus;
    // Each menu is paired with the other, so that opening one closes the other and the two don't
    // overlap.
    for (const [menu, other] of [
      [part, suit],
      [suit, part],
    ] as const) {
      this.eL.addClick(menu.button, () => {
        other.close();
        menu.toggle();
      });
    }
    this.eL.addClick(this.view.m_btn_attribute, this.askAttributes);
    // Stopping just closes the dialog; it is kept for the next opening until destroy.
    this.eL.atStop(() => this.dialog?.close());
  }

  destroy(): void {
    for (const menu of Object.values(this.menus)) menu.reset();
    this.dialog?.destroy();
    this.dialog = null;
  }

  private choose(name: 'part' | 'suit', choice: MenuChoice): void {
    this.menus[name].hide();
    this.menus[name].showChosen(choice);
    this[name] = choice.value;
    this.onChange();
  }

  /**
   * The dialog opens with the ids chosen last. The mark on the button is set here alone, which
   * suffices because reset leaves the attributes as they are.
   */
  private askAttributes(): void {
    this.dialog ??= new AttributeScreenTip(App.FUI_LAYER_TIPS);
    this.dialog.open(this.attributes, (ids) => {
      this.attributes = ids;
      this.view.m_btn_attribute.m_active.visible = ids.length > 0;
      this.onChange();
    });
  }
}
