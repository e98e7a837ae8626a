/*
 * Turns the tab and filter choices into a sorted recipe list and keeps it in step with the
 * RecipeBench beside it. Tabs, filter entries, server replies and bag changes lead to rebuild,
 * which reads the player's state afresh, lets the bench settle on a recipe and then redraws the
 * rows. The bench owns the shown recipe, and the list mirrors it as selection and glow. Recipe
 * objects are new after each rebuild, so the bench must be renewed before the list is drawn.
 */
import { BasicRule } from '@/config/rules/BasicRule';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { Cmd } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { type UIComponent, view } from '@/engine/ui';
import { BoundList, itemRow } from '@/ui/widgets';
import { LazyPage } from '@/ui/windows';
import type { ShownBy } from '@/ui/windows/createView';
import { EFFECT_PACE, toast } from '../smithy/feedback';
import { DropDown } from './DropDown';
import { EquipmentHechengBatch } from './EquipmentHechengBatch';
import { faceOf, NAME_COLORS, RecipeBench, SYNTHESIS_PAGE, type SynthesisPage } from './RecipeBench';
import {
  Category,
  currentCrafter,
  filterNames,
  isCategoryOpen,
  listRecipes,
  lockOf,
  type Recipe,
  RecipeState,
  recipeRows,
} from './recipes';

const TAB = view('zhuangbei', 'categoryTab');
const ROW = view('zhuangbei', 'recipeRow');
const SELECTION_EFFECT = 7077;
const SELECTION_KEY = 'hechengItemEff';

type Tab = ShownBy<typeof TAB>;
type Row = ShownBy<typeof ROW>;

/** The synthesis tab: the recipes of a category, and beside them the chosen one. */
export class EquipmentHecheng_Sub extends LazyPage<SynthesisPage, number> {
  /**
   * Counts from 1, while the tab list counts from 0: tab 1 is category 2, the equipment.
   */
  private category: number = Category.GEMS;
  /** The filter's entry; in the gem category it is the colour. */
  private filter = 0;
  /** The place in a row on which the selection effect plays. */
  private glowing: UIComponent | null = null;
  /**
   * Null until the batch window is first opened, then kept for later openings and destroyed with
   * the page.
   */
  private batch: EquipmentHechengBatch | null = null;
  private bench!: RecipeBench;
  private filterBox!: DropDown;
  private recipes!: BoundList<Recipe, Row>;

  constructor() {
    super(SYNTHESIS_PAGE);
  }

  protected initComp(page: SynthesisPage): void {
    page.m_bg.url = this.skin('zhuangbei', 'bg4.png');
    this.bench = new RecipeBench(page);
    this.filterBox = new DropDown(page.m_filter, page, (entry) => this.chooseFilter(entry));
    this.recipes = new BoundList(page.m_list_recipe, ROW, this, { draw: this.drawRecipe, tap: this.tapRecipe });
    // A virtual list reuses its rows for other recipes while scrolling, so drawRecipe has to set
    // or clear everything that a row shows.
    page.m_list_recipe.setVirtual();
    const tabs = new BoundList<string, Tab>(page.m_tabs, TAB, this, { draw: this.drawTab, tap: this.tapTab });
    tabs.show([gettext('宝石'), gettext('装备'), gettext('道具'), gettext('未开放')]);
  }

  override initEvent(): void {
    super.initEvent();
    const { eL } = this;
    const { bag, copy } = GameService;
    eL.include(this.bench);
    eL.atStop(() => this.glowOn(null));
    eL.addClick(this.view.m_btn_batch, this.openBatch);
    eL.addServicCommand(Cmd[1711], this.onBagChange, bag);
    eL.addServicCommand(Cmd.req12294, this.rebuild, bag);
    eL.addNotifyEvent(GEvent.SWITCH_GEM_TYPE, this.switchGem);
    // Most recipes go by the dungeon's progress, which only its own window keeps up to date.
    eL.addServicCommand(Cmd.req12311, this.rebuild, copy);
    // Both requests go out after their handlers are registered, so that the replies reach rebuild.
    copy.req12311(0, 0);
    bag.req12294();
  }

  /**
   * Starts a category with entry 0, which takes all its recipes, and lets setFilter do the
   * drawing.
   */
  override setData(tab: number): void {
    this.category = tab + 1;
    this.view.m_tabs.selectedIndex = tab;
    this.view.m_btn_batch.visible = this.category === Category.GEMS;
    this.setFilter(0, gettext('筛选'));
  }

  switchGem(colour: number): void {
    this.chooseFilter(colour);
  }

  override destroy(): void {
    this.stopEvent();
    this.batch?.destroy();
    moduleLoader().hideHeCheng1();
    super.destroy();
  }

  private drawTab(title: string, tab: Tab, index: number): void {
    const no = index + 1;
    tab.m_title.text = title;
    tab.m_icon_off.url = this.skin('zhuangbei', `tubiao${no}.png`);
    tab.m_icon_on.url = this.skin('zhuangbei', `tubiao${no}_${no}.png`);
  }

  private tapTab(_title: string, _tab: Tab, index: number): void {
    if (index + 1 === this.category) return;
    if (isCategoryOpen(index + 1)) {
      this.setData(index);
      return;
    }
    // The tap has already moved the list's selection, so it goes back to the open category's tab.
    this.view.m_tabs.selectedIndex = this.category - 1;
    toast(gettext('功能尚未开放！'));
  }

  private chooseFilter(entry: number): void {
    // Names start at entry 1: entry 2 of the gems reads index 1, the blue ones. Entry 0 reads
    // index -1, finds nothing and gets the caption for all.
    this.setFilter(entry, filterNames(this.category)[entry - 1] ?? gettext('全部'));
  }

  private setFilter(entry: number, caption: string): void {
    const names = filterNames(this.category);
    this.filter = entry;
    this.view.m_filter.visible = names.length > 0;
    this.view.m_txt_category.visible = names.length === 0;
    this.filterBox.show([gettext('筛选/全部'), ...names], entry, caption);
    // Without this, a recipe chosen under the old filter would stay selected wherever the new list
    // also holds it; now the bench takes the first.
    this.bench.chosen = null;
    this.rebuild();
  }

  /** Rebuilds the list once for a burst of changes: one synthesis may change many records. */
  private onBagChange(page: number): void {
    // During a gem batch the flag holds back these rebuilds; the batch window gets its own
    // callback to rebuild.
    if (page === BasicRule.equip_bag_cangku && !GConst.IS_BATCH_GEM) this.eL.after(1, this.rebuild);
  }

  private rebuild(): void {
    const recipes = listRecipes(recipeRows(this.category, this.filter), currentCrafter());
    // Comes before the rows are drawn, because drawRecipe finds the chosen row by comparing
    // objects with bench.recipe.
    this.bench.renew(recipes);
    this.glowOn(null);
    this.recipes.show(recipes);
    this.markChosen();
    this.recipes.list.scrollToView(this.recipes.list.selectedIndex);
  }

  private markChosen(): void {
    // Compares by identity, so it works only with the objects of the latest rebuild. An empty
    // bench gives -1.
    this.recipes.list.selectedIndex = this.recipes.items.indexOf(this.bench.recipe!);
  }

  private drawRecipe(recipe: Recipe, row: Row): void {
    const { name, tint } = faceOf(recipe, currentCrafter().level);
    row.m_icon.url = itemRow(recipe.target)?.getIconUrl_110() ?? '';
    row.m_icon.color = tint;
    row.m_title.text = name;
    row.m_title.color = recipe.hecheng === RecipeState.READY ? NAME_COLORS.plain : NAME_COLORS.grey;
    // The glow follows the recipe and not the row. When the glowing row is reused for another
    // recipe, the effect has to go, or it would mark the wrong one.
    if (recipe === this.bench.recipe) this.glowOn(row.m_glow);
    else if (row.m_glow === this.glowing) this.glowOn(null);
  }

  private glowOn(holder: UIComponent | null): void {
    // Redrawing the chosen row passes the same holder again; returning here lets the running
    // effect go on without a restart.
    if (holder === this.glowing) return;
    this.eL.removeEffect(SELECTION_KEY);
    this.glowing = holder;
    if (holder) this.eL.loopEffect(holder, SELECTION_EFFECT, 0, -24, SELECTION_KEY, ...EFFECT_PACE);
  }

  private tapRecipe(recipe: Recipe, row: Row): void {
    // Three outcomes: a text is shown as the reason, an empty text refuses silently, and only null
    // lets the recipe be chosen.
    const lock = lockOf(recipe, currentCrafter());
    if (lock) toast(lock);
    else if (lock === null) {
      this.bench.chosen = recipe.id;
      // Showing a recipe sets its count back to 1, so a tap on the one already shown leaves the
      // count alone.
      if (recipe !== this.bench.recipe) this.bench.show(recipe);
      this.glowOn(row.m_glow);
    }
    // Also runs after a refused tap, to return the selection to the recipe on the bench.
    this.markChosen();
  }

  private openBatch(): void {
    if (this.recipes.items.length === 0) {
      toast(gettext('没有足够的宝石进行合成'));
      return;
    }
    this.batch ??= new EquipmentHechengBatch(() => this.rebuild());
    this.batch.setData(this.filter);
    this.batch.open();
  }
}
