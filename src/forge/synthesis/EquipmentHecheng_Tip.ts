/*
 * Names the materials that an order will use up and sends the request once the player agrees. The
 * caller passes recipe, count and callback through setData, which fills the window; the OK button
 * then sends exactly these. The stored recipe also serves as the mark of an order not yet sent.
 */
import type { RecipeRow } from '@/config/tables/forgeRows';
import { App } from '@/core/App';
import { OtherUtil } from '@/core/OtherUtil';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { itemRow, TipMode } from '@/ui/widgets';
import { PopUpWin } from '@/ui/windows';
import type { ShownBy } from '@/ui/windows/createView';
import { showPreview, toast } from '../smithy/feedback';
import { materialsOf } from './recipes';

const VIEW = view('common', '7hechengzhuangtai_1');

interface Order {
  data: RecipeRow | null;
  num: number;
  /** Called when the player has confirmed. */
  onOrder?(): void;
}

/** Asks before a synthesis, and sends it. */
export class EquipmentHecheng_Tip extends PopUpWin<ShownBy<typeof VIEW>> {
  private recipe: RecipeRow | null = null;
  private count = 0;
  private onOrder: Order['onOrder'];

  constructor() {
    super(VIEW, App.FUI_LAYER_SORT_6);
    this.closeBy(this._viewComp.m_btn_close, this._viewComp.m_mask);
  }

  /**
   * A null recipe leaves the old texts standing, and the OK button then only reports a failure.
   */
  setData({ data: recipe, num, onOrder }: Order): void {
    this.recipe = recipe;
    this.count = num;
    this.onOrder = onOrder;
    if (!recipe) return;
    const { m_item: cell, m_desc: description, m_question: question } = this._viewComp;
    const product = itemRow(recipe.target);
    // Ordered by item id, with needs multiplied by the count: 3 of an item for each product and a
    // count of 4 read as "*12".
    const materials = materialsOf(recipe)
      .sort(([a], [b]) => a - b)
      .map(([entry, need]) => `${itemRow(entry)?.name ?? ''}*${need * num}`);
    OtherUtil.SetTyItem(cell, product, num);
    description.text = product?.desc ?? '';
    // The reduce has no start value and needs at least one material. An order from the bench has
    // one, since countLimit is 0 without materials and the recipe is then never READY.
    question.text = gettext(
      '是否消耗{0}进行合成？',
      materials.reduce((list, one) => gettext('{0}{1}', [list, one])),
    );
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this._viewComp.m_btn_ok, this.synthesise);
    this.eL.addClick(this._viewComp.m_item, this.showProduct);
  }

  private synthesise(): void {
    if (!this.recipe) {
      toast(gettext('合成失败'));
      return;
    }
    GameService.bag.req12293(this.recipe.id, this.count, 0);
    // Cleared as soon as the request is out, so that another tap on OK can't send the same order
    // twice.
    this.recipe = null;
    this.onOrder?.();
    this.close();
  }

  private showProduct(): void {
    if (this.recipe) showPreview(this.recipe.target, this.count, TipMode.SYNTHESIS);
  }
}
