/*
 * Fills the list of base attributes and, for weapons and armour, strengthening lines, and supplies
 * the header and special block that subclasses build on. showSections picks the modification
 * values, binds the sections to the list and fits its height. Each drawn cell leaves its text
 * fields in lastLines, and changeColor recolours those, so it has an effect only once the list has
 * been drawn. The preview flag has to be set before showSections runs and holds until clear.
 */
import type { L_Item } from '@/config/tables/L_Item';
import { ColorConst } from '@/core/text/ColorConst';
import { gettext } from '@/core/text/GetTextUtil';
import { type UIComponent, type UIList, type UIText, type ViewClass, view } from '@/engine/ui';
import { BoundList, baseLines, isWeaponOrArmour, modifiedValues, strengthenLines, type TipItem } from '@/ui/widgets';
import type { ShownBy } from '@/ui/windows/createView';
import { FamilyTip, type FamilyView, gradeText, type Header } from './FamilyTip';
import { linesOf, specialLines, writeBlock } from './lines';

const SECTION = view('Tips', 'family_section');
/** The modification flag that shows the bonus of the next level. */
const PREVIEW = 11;
const PLAIN = '#e9edfa';
/** Both bounds are exclusive. */
const RATIO_COLORS = [
  [Number.NEGATIVE_INFINITY, 0.2, ColorConst.WHITE],
  [0.2, 0.4, ColorConst.G],
  [0.4, 0.6, ColorConst.BLUE],
  [0.6, 0.8, ColorConst.ZISE],
  [0.8, 0.9, ColorConst.CHENGSE],
  [0.9, Number.POSITIVE_INFINITY, ColorConst.RED],
] as const;

type Section = readonly [title: string, lines: readonly string[]];

/** The members of the family that list base attributes with their modification bonus, and strengthening. */
export abstract class SectionedTip<V extends FamilyView & { m_list: UIList }> extends FamilyTip<V> {
  private modification = 0;
  private lastLines: UIText[] = [];
  private readonly sections = new BoundList(this.view.m_list, SECTION, this, { draw: this.renderListItem });

  constructor(viewClass: ViewClass<V>, itemEffect = false) {
    super(viewClass, { sectioned: true, itemEffect });
  }

  /** Sets the modification flag for the next showing. */
  getMoGaiType(flag: number): number {
    return (this.modification = flag);
  }

  override clear(): void {
    super.clear();
    this.modification = 0;
  }

  /** Colours a line (from 1) of the last section by how near its value is to the highest. */
  changeColor(line: number, value: number, max: number): void {
    const ratio = value / max;
    // A value of 45 with a maximum of 60 gives 0.75, which falls between 0.6 and 0.8 and takes
    // ZISE. A line number without a field is ignored.
    const band = RATIO_COLORS.find(([above, below]) => ratio > above && ratio < below);
    const field = this.lastLines[line - 1];
    if (band && field) field.color = band[2];
  }

  protected header({ quality, t2 }: TipItem, row: L_Item): Header {
    return {
      title: row.getUbbName(quality),
      quality: row.getUbbQuanlityFont(quality),
      grade: gradeText(row) || gettext('无限制'),
      score: gettext('评分：{0}', row.getFight(quality, t2)),
    };
  }

  protected showSections({ quality, mogai = 0 }: TipItem, row: L_Item): void {
    // With mogai 3 the preview asks for the values of 4; an item without modification asks by its
    // type instead. Number() makes the plus add even where the value arrives as a string.
    const next = () => (mogai ? modifiedValues(0, Number(mogai) + 1) : modifiedValues(row.type, 0));
    const format = this.modification === PREVIEW ? next() : modifiedValues(0, mogai);
    const sections: Section[] = [[gettext('【基础属性】'), baseLines(row, quality, format)]];
    if (isWeaponOrArmour(row.type)) sections.push([gettext('【强化属性】'), strengthenLines(row.type)]);
    this.sections.show(sections);
    // Subclasses stack their other blocks below this list, so its height has to match the new
    // sections before they do.
    this.view.m_list.resizeToFit();
  }

  protected showSpecial(block: UIComponent, item: TipItem, row: L_Item): void {
    block.text = gettext('【特殊属性】');
    writeBlock(block, specialLines(row, item.quality));
  }

  private renderListItem([title, lines]: Section, cell: ShownBy<typeof SECTION>): void {
    cell.m_title.text = title;
    // writeLines keeps a field's colour when none is given, so passing PLAIN also removes what
    // changeColor left if the cell is drawn again.
    writeBlock(
      cell,
      lines.map((text) => ({ text, color: PLAIN })),
    );
    this.lastLines = linesOf(cell);
  }
}
