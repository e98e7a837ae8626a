/*
 * Shows one recipe with its costs for a chosen count and opens the confirmation for it. The page
 * hands over fresh recipes through renew, or a tapped one through show; both end in setCount,
 * which redraws whatever depends on the count. The field chosen decides whether a rebuild keeps
 * the player's recipe and count or falls back to the first recipe. It is set by a tap or a change
 * of count and cleared by an order or a new filter.
 */
import { Cmd } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { awaits } from '@/core/services/requests';
import { ColorConst } from '@/core/text/ColorConst';
import { gettext } from '@/core/text/GetTextUtil';
import { StringUtil } from '@/core/text/StringUtil';
import { Ev } from '@/engine/events';
import { view } from '@/engine/ui';
import { BoundList, itemRow, TipMode } from '@/ui/widgets';
import { ScreenPart } from '@/ui/windows';
import type { ShownBy } from '@/ui/windows/createView';
import { showPreview } from '../smithy/feedback';
import {
  type Crafter,
  carryRoom,
  countLimit,
  currentCrafter,
  looksHidden,
  materialsOf,
  type Recipe,
  RecipeState,
} from './recipes';

export const SYNTHESIS_PAGE = view('zhuangbei', '6hecheng');
export type SynthesisPage = ShownBy<typeof SYNTHESIS_PAGE>;

const MATERIAL = view('zhuangbei', 'materialRow');
export const NAME_COLORS = { plain: '#ffffff', grey: '#8f97b0' } as const;

/**
 * Used as a tint, 1 is almost black and leaves just the outline of the icon, while white leaves
 * its colours as they are.
 */
const SILHOUETTE = 1;
const UNTINTED = 0xffffff;

type Material = [entry: number, need: number];

/** What the player may see of a product: its outline alone while the recipe is hidden. */
export const faceOf = (recipe: Recipe, level: number): { name: string; tint: number } =>
  looksHidden(recipe, level)
    ? { name: '?????', tint: SILHOUETTE }
    : { name: itemRow(recipe.target)?.name ?? '', tint: UNTINTED };

const short = (count: number) => StringUtil.getWanFont_Fixed(count);
const stockColor = (isEnough: boolean) => (isEnough ? '#66FF33' : '#df5b42');

/**
 * The carry limit is asked first because countLimit includes it: a full bag also gives 0 there and
 * would be reported as missing materials. A lack of gold gives no text.
 */
function whyNot(recipe: Recipe, crafter: Crafter): string {
  if (carryRoom(recipe, crafter) === 0) return gettext('已达最大携带上限');
  return countLimit(recipe, crafter) === 0 ? gettext('当前合成材料不足') : '';
}

/** The chosen recipe: its product, its materials, the count and the button. */
export class RecipeBench extends ScreenPart {
  /**
   * One of the objects in the page's current list, which looks it up by identity.
   */
  recipe: Recipe | null = null;
  /** The id of the recipe that the player has chosen, or a count of it, since his last order. */
  chosen: number | null = null;
  private count = 1;
  /**
   * What materials and carry room allow, without regard to gold; 0 when not even one can be made.
   */
  private limit = 0;
  private readonly materials: BoundList<Material, ShownBy<typeof MATERIAL>>;

  constructor(private readonly page: SynthesisPage) {
    super();
    page.m_slider.wholeNumbers = true;
    this.materials = new BoundList(page.m_list_material, MATERIAL, this, {
      draw: this.drawMaterial,
      tap: ([entry]) => showPreview(entry, 1, TipMode.VIEW),
    });
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, page } = this;
    eL.addClick(page.m_icon, this.showProduct);
    eL.addClick(page.m_btn_minus, () => this.chooseCount(this.count - 1));
    eL.addClick(page.m_btn_plus, () => this.chooseCount(this.count + 1));
    eL.addEvent(page.m_slider, Ev.CHANGE, () => this.chooseCount(page.m_slider.value));
    eL.addClick(page.m_btn_hecheng, this.synthesise);
  }

  /**
   * Puts the count back to 1 but leaves chosen alone, so callers decide whether the recipe counts
   * as the player's choice.
   */
  show(recipe: Recipe | null): void {
    const { page } = this;
    const { m_slider: slider, m_txt_message: message } = page;
    const crafter = currentCrafter();
    const product = recipe && itemRow(recipe.target);
    const isReady = recipe?.hecheng === RecipeState.READY;
    this.recipe = recipe;
    this.limit = recipe ? countLimit(recipe, crafter) : 0;
    page.m_txt_name.text = product?.name ?? '';
    page.m_icon.url = product?.getIconUrl_300() ?? '';
    page.m_detail.visible = recipe !== null;
    page.m_ready.visible = isReady;
    page.m_halo.visible = !isReady;
    // More than a look: synthesise reads this flag to refuse an order.
    page.m_btn_hecheng.grayed = !isReady;
    message.text = recipe ? whyNot(recipe, crafter) : '';
    slider.draggable = slider.changeOnClick = this.limit > 1;
    // With a limit of 1 the slider runs from 0 to 1 and stands full but fixed; with a limit of 5
    // it runs from 1 to 5.
    slider.min = this.limit > 1 ? 1 : 0;
    slider.max = this.limit;
    this.setCount(1);
  }

  /** Shows what the player has chosen among the changed recipes, or else the first. */
  renew(recipes: readonly Recipe[]): void {
    // The count is read before show resets it. If the player had set 5 and materials now allow 3,
    // setCount brings it down to 3.
    const { chosen, count } = this;
    // Matched by id, since a rebuild makes new objects for the same recipes.
    const kept = recipes.find(({ id }) => id === chosen);
    this.show(kept ?? recipes[0] ?? null);
    if (kept) this.setCount(count);
  }

  private chooseCount(wanted: number): void {
    // Changing the count makes even a recipe shown by default the player's choice, so that the
    // next rebuild keeps both.
    this.chosen = this.recipe?.id ?? null;
    this.setCount(wanted);
  }

  private setCount(wanted: number): void {
    const { page, recipe } = this;
    // The lower bound wins: with a limit of 0 the count is still 1, so price and needs are shown
    // for one piece.
    this.count = Math.max(1, Math.min(Math.round(wanted), this.limit));
    const price = (recipe?.need_gold ?? 0) * this.count;
    // The slider goes down to 0 where the count stays at 1, to fit its range when nothing can be
    // made.
    page.m_slider.value = Math.min(this.count, this.limit);
    page.m_txt_count.text = gettext('合成数量x{0}', this.count);
    page.m_txt_gold.text = `${gettext('凡尼币')} ${ColorConst.addUBBColor(short(price), stockColor(currentCrafter().gold >= price))}`;
    // The needs scale with the count, so the material rows are drawn again at every change.
    this.materials.show(recipe ? materialsOf(recipe) : []);
  }

  private drawMaterial([entry, need]: Material, row: ShownBy<typeof MATERIAL>): void {
    const item = itemRow(entry);
    const held = currentCrafter().held(entry);
    // Holding 5 with a need of 2 and a count of 3 shows 5 / 6 in the colour for too few.
    const isEnough = held >= need * this.count;
    row.m_icon.url = item?.getIconUrl_110() ?? '';
    row.m_title.text = StringUtil.replaceAll(item?.name ?? '');
    row.m_title.color = isEnough ? NAME_COLORS.plain : NAME_COLORS.grey;
    row.m_amount.text = `${ColorConst.addUBBColor(short(held), stockColor(isEnough))} / ${short(need * this.count)}`;
  }

  private showProduct(): void {
    if (this.recipe) showPreview(this.recipe.target, 1, TipMode.SYNTHESIS);
  }

  private synthesise(): void {
    const { recipe: data, count: num } = this;
    // While the reply to an earlier synthesis is outstanding, no further order starts.
    if (!data || this.page.m_btn_hecheng.grayed || awaits(Cmd.req12293)) return;
    // Runs once the order is confirmed; cancelling keeps the choice. The next rebuild then shows
    // the first recipe.
    const onOrder = () => {
      this.chosen = null;
    };
    moduleLoader().showHeCheng1({ data, num, onOrder });
  }
}
