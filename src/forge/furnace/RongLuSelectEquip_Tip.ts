/*
 * Lets the player put bag items into a furnace and sends the smelt request. setData creates a new
 * SmeltLoad, which holds the counts and derives price, fruits and progress from them; filter and
 * page decide just which ids the rows list, so the counts survive a change of either. Pressing a
 * row's plus or minus button changes the count by one at once, and a repeating task goes on
 * changing it while the button is held. After the player confirms, the counts are sent and the
 * next 13300 answer closes the dialog.
 */
import { BasicRule } from '@/config/rules/BasicRule';
import { App } from '@/core/App';
import { DefConst } from '@/core/const/DefConst';
import { Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { awaits } from '@/core/services/requests';
import { gettext } from '@/core/text/GetTextUtil';
import { StringUtil } from '@/core/text/StringUtil';
import { TimeUI } from '@/core/time/TimeUI';
import { clock } from '@/engine/clock';
import { Ev } from '@/engine/events';
import type { TouchInfo } from '@/engine/stage';
import { view } from '@/engine/ui';
import { UrlManager } from '@/res/urls/UrlManager';
import { ask } from '@/ui/dialogs/ask';
import { BoundList, fillCell, itemRow, TipMode } from '@/ui/widgets';
import { explain } from '@/ui/widgets/explain';
import { LongPress } from '@/ui/widgets/LongPress';
import { PopUpWin } from '@/ui/windows';
import type { ShownBy } from '@/ui/windows/createView';
import { toast } from '../smithy/feedback';
import { RongLuData } from './RongLuData';
import { SmeltLoad } from './SmeltLoad';
import { type FurnaceRow, HOLD, holdStep, smeltable, smeltValue } from './smelting';

const VIEW = view('zhuangbei', '8rltc_1');
const ROW = view('zhuangbei', 'smeltRow');
const TAB = view('zhuangbei', 'filterTab');
const FRUIT_CELL = view('zhuangbei', 'fruitCell');
const FRUIT = 931000;
const FRUIT_PICTURE = 520019;
/**
 * The task is removed by the same name under which it was added.
 */
const HOLD_TASK = 'TICK_BTN_PRESS_CALCULATE';
const { EQ_LIST_MAXNUM: PAGE_SIZE, EQPAGE_PER_MAXTURN: FAR, EQ_FRUIT_MAXNUM } = RongLuData;

type Row = ShownBy<typeof ROW>;

/**
 * The button being held: direction is 1 for plus and -1 for minus, and both times come from
 * clock.now. since selects the speed, while lastTick limits each step to the time that passed
 * since the one before.
 */
interface Press {
  entry: number;
  direction: number;
  since: number;
  lastTick: number;
}

/**
 * Read anew at each call, so a bag that changes during a press limits the very next step.
 */
const owned = (entry: number) => GameService.bag.getItemcountByBaseid(entry);
const gold = () => Number(GameService.myDetail.myDetail.gold);

/** The smelting dialog: the player fills a furnace from the bag. It closes when the new fruits arrive. */
export class RongLuSelectEquip_Tip extends PopUpWin<ShownBy<typeof VIEW>> {
  private load!: SmeltLoad;
  /** Item ids under the current filter. */
  private rongLuGoods: number[] = [];
  /**
   * Counted from 0; the page label adds 1.
   */
  private nowEqListPageID = 0;
  private press: Press | null = null;
  private readonly rest = new LongPress('smelt_hold', HOLD);
  private readonly rows = new BoundList<number, Row>(this._viewComp.m_list_item, ROW, this, { draw: this.drawRow });
  /**
   * The items are all the same id, one per fruit, and so the drawing ignores them and uses one
   * fixed picture.
   */
  private readonly fruits = new BoundList<number, ShownBy<typeof FRUIT_CELL>>(
    this._viewComp.m_list_fruit,
    FRUIT_CELL,
    this,
    {
      draw: (_entry, cell) => {
        cell.m_pz.url = this.loadUI('common', 'pz_2.png');
        cell.m_icon.url = this.addUrl(UrlManager.getItemIconUrl(FRUIT_PICTURE));
      },
      tap: (entry) => explain({ entry, num: 1 }, { mode: TipMode.ACQUISITION }),
    },
  );

  constructor() {
    super(VIEW, App.FUI_LAYER_SORT_6);
    const { m_btn_back: closer, m_tc_1: picture, m_tabs: tabs } = this._viewComp;
    this.closeBy(closer);
    picture.url = this.loadUI('zhuangbei', 'tc_1.png');
    // The position of a tab is its filter number, so the order of these names must match what
    // RongLuData.setSearchRule expects.
    new BoundList<string, ShownBy<typeof TAB>>(tabs, TAB, this, {
      draw: (name, tab) => {
        tab.m_title.text = name;
      },
      tap: (_name, _tab, filter) => this.showFilter(filter),
    }).show([gettext('全'), gettext('货'), gettext('道')]);
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, _viewComp: panel } = this;
    // The jumps may lead past either end, since showPage limits the result.
    const turns = [
      [panel.m_btn_farBack, -FAR],
      [panel.m_btn_previous, -1],
      [panel.m_btn_next, 1],
      [panel.m_btn_farOn, FAR],
    ] as const;
    for (const [button, pages] of turns) eL.addClick(button, () => this.showPage(this.nowEqListPageID + pages));
    eL.addClick(panel.m_btn_cancel_recast, this.askToSmelt);
    // The list itself is listened to rather than the buttons in its rows; beginPress finds out
    // which button was touched.
    eL.addEvent(panel.m_list_item, Ev.TOUCH_BEGIN, this.beginPress);
    eL.addEvent(panel.m_list_item, Ev.TOUCH_END, this.endPress);
    eL.addEvent(panel.m_list_item, Ev.TOUCH_CANCEL, this.endPress);
    // Without this, closing the dialog during a press would leave the hold task running.
    eL.atStop(this.endPress);
  }

  /**
   * The new load drops whatever was put in before. It must exist before showFilter, because
   * drawing the rows asks it for their counts.
   */
  setData(furnace: FurnaceRow, filter: number): void {
    this.load = new SmeltLoad(furnace, smeltValue);
    this._viewComp.m_title.text = furnace.name;
    this._viewComp.m_tabs.selectedIndex = filter;
    this.showFilter(filter);
    this.drawValues();
  }

  private showFilter(filter: number): void {
    this.rongLuGoods = smeltable(
      GameService.bag.records(BasicRule.equip_bag_cangku),
      RongLuData.I.setSearchRule(filter),
    );
    this.showPage(0);
  }

  private showPage(wanted: number): void {
    const pages = Math.ceil(this.rongLuGoods.length / PAGE_SIZE);
    // With 10 ids per page, 23 ids make 3 pages, and a wanted page 5 becomes 2. For an empty list
    // pages - 1 is -1, and the outer max keeps the page at 0.
    const page = Math.max(0, Math.min(wanted, pages - 1));
    // The press belongs to an item of the old page, so it ends before the rows show other items.
    this.endPress();
    this.nowEqListPageID = page;
    this._viewComp.m_txt_page.text = `${page + 1}/${pages}`;
    this.rows.show(this.rongLuGoods.slice(page * PAGE_SIZE, (page + 1) * PAGE_SIZE));
  }

  private drawRow(entry: number, row: Row): void {
    const count = this.load.countOf(entry);
    fillCell(row.m_item, entry);
    row.m_title.text = itemRow(entry)?.getUbbName() ?? '';
    row.m_txt_value.text = gettext('熔炼值 {0}', smeltValue(entry));
    row.m_txt_owned.text = gettext('拥有 {0}', StringUtil.getWanFont_Fixed(owned(entry)));
    row.m_txt_count.text = String(count);
    // Lit while one more of this item can go in: the furnace has room and the bag holds more than
    // the count.
    row.m_highlight.visible = !this.load.isFull && count < owned(entry);
  }

  private drawValues(): void {
    const { load, _viewComp: panel } = this;
    // The price covers at least one fruit, so it isn't 0 merely because nothing was put in yet.
    panel.m_txt_gold.text = `${StringUtil.getWanFont_Fixed(load.price)}/${StringUtil.getWanFont_Fixed(gold())}`;
    panel.m_txt_value.text = `${load.total}/${load.goal}`;
    panel.m_progress.value = load.progress;
    panel.m_txt_fruit.text = `${load.fruits}/${EQ_FRUIT_MAXNUM}`;
    this.fruits.show(Array.from({ length: load.fruits }, () => FRUIT));
  }

  /**
   * Settles an earlier press first, in case its end was not reported. A touch on a row outside the
   * two buttons matches nothing and starts no press.
   */
  private beginPress({ target }: TouchInfo): void {
    this.endPress();
    for (const [index, entry] of this.rows.items.entries()) {
      const { m_btn_add: add, m_btn_minus: minus } = this.rows.rowAt(index)!;
      if (target !== add && target !== minus) continue;
      // The press is stored and its task started before the first step, because that step may fill
      // the furnace and end the press at once.
      this.press = { entry, direction: target === add ? 1 : -1, since: clock.now, lastTick: clock.now };
      TimeUI.I().markUpdate(this.hold, this, HOLD_TASK);
      this.rest.begin();
      // This single step is all that a short tap does.
      this.step(this.press, 1);
    }
  }

  private hold(): void {
    const { press } = this;
    if (!press) return;
    // Until the press is long the amount is 0, yet lastTick moves on, so the waiting time isn't
    // made up later. Held for 1200 ms with 16 ms since the last tick, the speed is 0.1 and the
    // amount 1.6. Beyond 5000 ms the amount is infinite, and SmeltLoad.change cuts it to the
    // limit.
    const amount = this.rest.isLong ? holdStep(clock.now - press.since, clock.now - press.lastTick) : 0;
    press.lastTick = clock.now;
    if (amount > 0) this.step(press, amount);
  }

  private step({ entry, direction }: Press, amount: number): void {
    this.load.change(entry, direction * amount, owned(entry));
    // Ends the press only when adding, so that minus can still be held on a full furnace.
    if (direction > 0 && this.load.isFull) this.endPress();
    // All shown rows are redrawn, since filling or freeing the furnace changes the highlight of
    // the other rows too.
    this.rows.show();
    this.drawValues();
  }

  /**
   * May be called without a press and then does nothing, which lets page turns, touch ends and the
   * stop of the dialog all call it.
   */
  private endPress(): void {
    if (!this.press) return;
    // Cuts the fraction left by holding, 3.6 to 3, and needs the entry before the press is
    // cleared.
    this.load.settle(this.press.entry);
    this.press = null;
    this.rest.end();
    TimeUI.I().removeUpdate(HOLD_TASK);
  }

  /**
   * Does nothing while an earlier smelt is unanswered. The fruits are tested themselves because
   * multiple is at least 1: with 60 of 100 needed, fruits is 0 while multiple and price already
   * stand for one.
   */
  private askToSmelt(): void {
    const { price, total, multiple, fruits } = this.load;
    if (awaits(Cmd.req13301)) return;
    if (price > gold()) toast(gettext('当前熔炼所需凡尼币不足！'));
    else if (fruits < 1) toast(gettext('当前熔炼所需熔炼值不足！'));
    else {
      const text = gettext('将消耗凡尼币{0}和熔炼值{1}熔炼为{2}个护石！', [price, total, multiple]);
      ask({ kind: DefConst.AL_AUTO_SAVE_STREEL, text, onYes: () => this.smelt() });
    }
  }

  private smelt(): void {
    const { furnace, multiple, counts } = this.load;
    // The question may be answered after this dialog was closed, and then nothing is sent.
    if (!this.isShowing) return;
    // Any earlier news of the fruits would close the dialog with all that was put in.
    this.eL.addServicCommand(Cmd.req13300, this.close, GameService.bag);
    GameService.bag.req13301(Number(furnace.id), multiple, counts);
  }
}
