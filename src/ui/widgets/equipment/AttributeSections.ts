import { ColorConst } from '@/core/text/ColorConst';
import { uiPkgUtils } from '@/core/util/uiPkgUtils';
import { type UIList, UIPackage, view } from '@/engine/ui';
import type { ShownBy } from '../../windows/createView';
import { BoundList } from '../BoundList';
import type { AttributeLine, AttributeSection } from './equipSections';

const SECTION = view('Tips', 'tip_zb_section');
const LINE = view('common', 'tip_zb_new_rotext');
const LINE_HEIGHT = 26;

type LineView = ShownBy<typeof LINE>;

/** Draws `equipSections` into a list of `ui://Tips/tip_zb_section` (420 wide, for paper). Line views are pooled. */
export class AttributeSections {
  /** The height of all sections shown. */
  height = 0;
  private readonly sections: BoundList<AttributeSection, ShownBy<typeof SECTION>>;
  private readonly pool: LineView[] = [];

  constructor(private readonly list: UIList) {
    if (!UIPackage.get('Tips')) uiPkgUtils.addPackage('Tips');
    this.sections = new BoundList(list, SECTION, this, { draw: this.renderItemAttList });
  }

  show(sections: readonly AttributeSection[]): void {
    this.height = 0;
    this.sections.show(sections);
    this.list.scrollPane?.scrollTop();
  }

  /** Line views that are in use go with the list. */
  destroy(): void {
    for (const line of this.pool.splice(0)) line.dispose();
  }

  private renderItemAttList({ title, lines }: AttributeSection, section: ShownBy<typeof SECTION>): void {
    const holder = section.m_att_list;
    section.m_title.text = ColorConst.kuohao4(title);
    if (holder.numChildren) this.pool.push(...(holder.removeChildren() as LineView[]));
    let y = 0;
    for (const line of lines) {
      const shown = this.pool.pop() ?? LINE.createInstance();
      this.renderItemExactAtt(line, shown);
      shown.setXY(0, y);
      holder.addChild(shown);
      y += shown.height;
    }
    holder.height = y;
    section.height = holder.y + y;
    this.height += section.height + this.list.lineGap;
  }

  private renderItemExactAtt({ text, mark = '', gem = '' }: AttributeLine, shown: LineView): void {
    shown.m_zb_attribute.text = text;
    shown.m_mark.url = mark;
    shown.m_gem.url = gem;
    // Measured, since the number of characters on a line depends on the language.
    shown.height = LINE_HEIGHT * Math.max(1, Math.round(shown.m_zb_attribute.textHeight / LINE_HEIGHT));
  }
}
