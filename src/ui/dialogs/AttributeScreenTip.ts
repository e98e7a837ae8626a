/*
 * Shows attribute categories beside the attributes of the selected one, and lets the player mark
 * some of them. open loads the rows and the earlier choice, showCategory filters the rows, and
 * toggle changes the choice. Changes of the choice go through select, which also renews the
 * counter and redraws the rows. The choice isn't tied to a category, so it can span several and
 * survives switching between them.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { AttributeRow } from '@/config/tables/forgeRows';
import { gettext, translated } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { BoundList } from '../widgets/BoundList';
import type { ShownBy } from '../windows/createView';
import { TipBase } from '../windows/TipBase';
import { SystemAlert } from './SystemAlert';

const VIEW = view('common', 'sx_ty');
const CATEGORY = view('common', 'sx_category');
const ATTRIBUTE = view('common', 'sx_attribute');
/**
 * Categories are indexes into the titles below: 0 takes in every row, and the others match a row's
 * attributesort, so 2 is 进阶属性.
 */
const ALL = 0;
const MOST_CHOSEN = 4;
/** This attribute gets a title of its own: the name in the table leaves out whose cooldowns it shortens. */
const COOLDOWN = 10;
// biome-ignore format: by `attributesort`
const categories = translated([
  '总词条', '基础属性', '进阶属性', '元素属性', '召唤效果', '特殊属性', '恢复能力', '冒险加持',
]);

/** An attribute's name without the place for its value. */
export const attributeTitle = ({ id, name }: Pick<AttributeRow, 'id' | 'name'>): string =>
  (Number(id) === COOLDOWN ? gettext('主战角色和随从角色的所有技能冷却时间减少') : name).replace(/[X%]/g, '');

/** Lets the player choose up to four attributes that every listed piece must carry. */
export class AttributeScreenTip extends TipBase {
  /**
   * Must stay above the two lists, since field initializers run in order and theirs read
   * this.view.
   */
  private readonly view = VIEW.createInstance();
  private readonly titles = new BoundList<string, ShownBy<typeof CATEGORY>>(this.view.m_categories, CATEGORY, this, {
    draw: (title, row) => {
      row.text = title;
    },
    tap: (_title, _row, category) => this.showCategory(category),
  });
  private readonly attributes = new BoundList(this.view.m_attributes, ATTRIBUTE, this, {
    draw: this.drawAttribute,
    tap: this.toggle,
  });
  private att3Arr: AttributeRow[] = [];
  /**
   * Ids of the chosen attributes, including those the current category doesn't show.
   */
  private selectAtt3Arr: number[] = [];
  private onConfirm: ((ids: number[]) => void) | null = null;

  constructor(sortingOrder: number) {
    super();
    this.sortingOrder = sortingOrder;
    this.hideOrShowBG(false);
    this.tip_bg.addChild(this.view);
    this.view.makeFullScreen();
    this.view.m_board.url = this.loadUIPng('common', 'sx_ty');
  }

  /** Works on a copy of `chosen`; only the confirm button calls back. */
  open(chosen: readonly number[], onConfirm: (ids: number[]) => void): void {
    this.initEvent();
    this.onConfirm = onConfirm;
    this.selectAtt3Arr = [...chosen];
    this.att3Arr = LocalConfig.GetAtt3SpecialBuffList();
    // Rows and titles must be in place before showCategory filters the rows and selects a title.
    this.titles.show(categories());
    this.showCategory(ALL);
    this.show();
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, view } = this;
    eL.addClick(view.m_mask, this.close);
    eL.addClick(view.m_btn_close, this.close);
    // Clears the choice in all categories; the caller learns of it only if the player then
    // confirms.
    eL.addClick(view.m_btn_clear, () => this.select([]));
    eL.addClick(view.m_btn_sure, this.confirm);
  }

  override stopEvent(): void {
    super.stopEvent();
    // Drops the caller's callback, so confirm has to call it before it closes.
    this.onConfirm = null;
  }

  close(): void {
    this.stopEvent();
    this.hide();
  }

  override destroy(): void {
    this.stopEvent();
    super.destroy();
    this.dispose();
  }

  private showCategory(category: number): void {
    const shown = this.att3Arr.filter(({ attributesort }) => category === ALL || Number(attributesort) === category);
    this.titles.list.selectedIndex = category;
    this.view.m_empty.visible = shown.length === 0;
    // Passes the choice on unchanged; only the rows differ.
    this.select(this.selectAtt3Arr, shown);
    // The list may still be scrolled down from the previous category.
    this.attributes.list.scrollPane?.scrollTop();
  }

  /**
   * Without `shown` the current rows are drawn again, so a tap keeps the category. The choice is
   * stored first because drawAttribute reads it to set the marks.
   */
  private select(ids: number[], shown = this.attributes.items): void {
    this.selectAtt3Arr = ids;
    this.view.m_count.text = `${ids.length}/${MOST_CHOSEN}`;
    this.attributes.show(shown);
  }

  private drawAttribute(attribute: AttributeRow, row: ShownBy<typeof ATTRIBUTE>): void {
    row.m_name.text = attributeTitle(attribute);
    row.m_chosen.visible = this.selectAtt3Arr.includes(Number(attribute.id));
  }

  /**
   * Removal is checked first, so it works at the limit too. With 3, 7, 8 and 9 chosen, a tap on 7
   * leaves 3, 8 and 9, while a tap on 12 changes nothing and shows the tip.
   */
  private toggle(attribute: AttributeRow): void {
    const id = Number(attribute.id);
    const chosen = this.selectAtt3Arr;
    if (chosen.includes(id)) this.select(chosen.filter((other) => other !== id));
    else if (chosen.length < MOST_CHOSEN) this.select([...chosen, id]);
    else SystemAlert.showTip(gettext('最多选中四个词条进行筛选！'));
  }

  private confirm(): void {
    // Hands over a copy, so the caller doesn't share the dialog's array.
    this.onConfirm?.([...this.selectAtt3Arr]);
    this.close();
  }
}
