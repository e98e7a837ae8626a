/*
 * Lists the owned treasures that suit one mode and sends the player's choice on to `LingJianData`.
 * `setData` fixes the mode and resets the state, `fill` takes the rows from the data, and `sort`
 * orders and draws them. A tap runs `choose`, which updates `chosen`, the cells, the button and
 * the detail card. `confirm` then acts on `chosen`, and `get12777` brings rows, choice and card in
 * line with the server's answer. `setData` has to run before the window is used, since titles,
 * filter and button all depend on the mode.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { BasicRule } from '@/config/rules/BasicRule';
import { raise } from '@/core/events/GEvent';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { OtherUtil } from '@/core/OtherUtil';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { view } from '@/engine/ui';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import { GameWindowE } from '@/ui/windows/GameWindowE';
import { TreasureRequest } from '../codes';
import { LingJianData } from '../data/LingJianData';
import { LingJianCom } from '../LingJianCom';
import { LingJianConst } from '../LingJianConst';
import { type Owned, sorted } from './order';
import { ReplaceItemDetail } from './ReplaceItemDetail';

const VIEW = view('lingjian', 'UI_equip_replace_1');
const CELL = view('lingjian', 'treasureCell');

declare module '@/core/events/GEvent' {
  interface BusEvents {
    /** One treasure was chosen for the workshop. */
    LJZC_BAOQU_FLASH_FOUCE: [id: number];
  }
}

const { BAOQI_ident_batch: APPRAISE, BAOQI_select_wear: WEAR, BAOQI_recycle_batch: RECYCLE } = LingJianConst;
const NONE = -1;

/** Chooses treasures to appraise, to wear or to recycle. */
export class ReplaceItem extends GameWindowE<ShownBy<typeof VIEW>> {
  /**
   * One of the three modes above once `setData` has run. It decides the filter, the order, whether
   * several rows can be chosen, and what `confirm` does.
   */
  private filter_model: number = LingJianConst.BAOQI_unknow;
  /**
   * The rows in the order they are drawn. These are copies with their `key` added, so they stay as
   * they are until `fill` or `get12777` replaces them.
   */
  private shown: Owned[] = [];
  /**
   * Holds keys and not row numbers, so a choice survives re-sorting and the replacement of the row
   * objects.
   */
  private readonly chosen = new Set<number>();
  /**
   * Key of the worn treasure; a negative number matches no row, so nothing is then marked as worn.
   */
  private worn = NONE;
  /** Treasures were appraised from here, and can't be chosen again. */
  private ident_ctrl = false;
  private readonly cells: BoundList<Owned, ShownBy<typeof CELL>>;
  private readonly card: ReplaceItemDetail;

  constructor() {
    super(VIEW);
    this.packageName = 'lingjian';
    const view = this.viewComp();
    view.m_list.setVirtual();
    this.cells = new BoundList(view.m_list, CELL, this, { draw: this.drawCell, tap: this.choose });
    // The card gets no mask of its own here, so taps on the window's mask arrive at `stepBack`,
    // which decides between hiding the card and closing the window.
    this.card = new ReplaceItemDetail(view.m_card, (file) => this.getUIPng(file));
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, _viewComp: view } = this;
    eL.include(this.card);
    eL.addClick(view.m_mask, this.stepBack);
    eL.addClick(view.m_btn_close, this.stepBack);
    eL.addClick(view.m_btn_ok, this.confirm);
    eL.addServicCommand(Cmd.req_12777, this.get12777, GameService.party);
  }

  /** Begins with nothing chosen but, for wearing, the worn treasure. */
  setData(mode: number): void {
    const titles: Readonly<Record<number, string>> = {
      [APPRAISE]: gettext('鉴定宝器'),
      [WEAR]: gettext('选择宝器'),
      [RECYCLE]: gettext('回收宝器'),
    };
    // An unknown mode is logged but not refused: the title stays empty, and the list is filled as
    // for recycling, with appraised treasures.
    if (!titles[mode]) console.error('有个未知的模式');
    this.filter_model = mode;
    this._viewComp.m_title.text = titles[mode] ?? '';
    // Has to be read before the choice is set up, because wearing starts with this treasure
    // chosen. Negative values mean there is none to choose.
    this.worn = LingJianData.I._12777_ljzc_baoqi_curWear();
    this.ident_ctrl = false;
    this.chosen.clear();
    if (mode === WEAR && this.worn >= 0) this.chosen.add(this.worn);
    this.card.evt_hide_tips();
    this.fill();
  }

  /**
   * Rebuilds the rows from the stored data. Appraising wants treasures whose `open` is 0, the
   * other modes want 1.
   */
  private fill(): void {
    const treasures = Object.entries(LingJianData.I._12777_ljzc_baoqi() ?? {});
    const open = this.filter_model === APPRAISE ? 0 : 1;
    // Picked from the unfiltered count: a player who owns treasures but has appraised none is told
    // to appraise first, while one who owns nothing gets the plain text. `sort` decides whether it
    // is visible.
    this._viewComp.m_none.text =
      this.filter_model === WEAR && treasures.length
        ? gettext('只有鉴定过的宝器才能穿戴，先去鉴定坊看看吧')
        : gettext('没有可选的宝器');
    // The data is keyed by treasure id, and `Object.entries` yields those keys as text. An entry
    // "12" becomes a row with `key` 12, which then matches the numbers in `chosen` and `worn`.
    this.shown = treasures
      .filter(([, treasure]) => Number(treasure.open) === open)
      .map(([key, treasure]) => ({ ...treasure, key: Number(key) }));
    this.sort();
  }

  /**
   * Shared last step of `fill` and `get12777`. The best treasures come first for wearing and the
   * poorest first otherwise; the button is drawn last because its costs are summed over the new
   * rows.
   */
  private sort(): void {
    this.shown = sorted(this.shown, this.filter_model === WEAR);
    this._viewComp.m_none.visible = this.shown.length === 0;
    this.cells.show(this.shown);
    this.drawChoice();
  }

  /**
   * For wearing, a tap replaces the choice, and tapping the chosen treasure again keeps it. In the
   * other modes a tap adds or removes the treasure, and the two checks below take back what may
   * not be chosen.
   */
  private choose(treasure: Owned): void {
    const { key, open } = treasure;
    const wasChosen = this.chosen.has(key);
    if (this.filter_model === WEAR) this.chosen.clear();
    if (this.filter_model === WEAR || !wasChosen) this.chosen.add(key);
    else this.chosen.delete(key);
    if (this.filter_model === APPRAISE && this.ident_ctrl && Number(open) === 1) this.chosen.delete(key);
    // The worn treasure can't be sold, so it is taken out again as soon as the tap has added it.
    if (this.filter_model === RECYCLE && key === this.worn) {
      this.chosen.delete(key);
      projUtils.showTip(gettext('穿戴中的装备不可以出售'));
    }
    this.cells.show();
    this.drawChoice();
    // The card opens even for a treasure that was just refused, so its details can still be read.
    this.card.setData(key);
  }

  /**
   * Keeps the button's title in step with what `confirm` will do: with nothing chosen it closes,
   * with one it picks, with two or more it handles the batch.
   */
  private drawChoice(): void {
    const { m_btn_ok: button, m_line: line } = this._viewComp;
    const { size } = this.chosen;
    if (this.filter_model === WEAR) {
      // Choosing the treasure that is already worn means taking it off.
      button.title = size && this.chosen.has(this.worn) ? gettext('卸下') : gettext('穿戴');
      line.text = '';
      return;
    }
    const isAppraisal = this.filter_model === APPRAISE;
    const batch = isAppraisal ? gettext('批量鉴定') : gettext('批量回收');
    button.title = size > 1 ? batch : size ? gettext('选中') : gettext('关闭');
    line.text = isAppraisal ? this.costLine() : this.incomeLine();
  }

  /**
   * Goes through the rows and not through `chosen`, because the sums need each treasure's id,
   * quality and damage. A chosen key without a row adds nothing.
   */
  private chosenOnes(): Owned[] {
    return this.shown.filter(({ key }) => this.chosen.has(key));
  }

  /**
   * Adds up the appraisal costs per currency. Two treasures that cost 3 and 5 of item 7 give one
   * entry, [7, 8], so the whole batch is compared with the purse at once.
   */
  private costs(): [item: number, count: number][] {
    const sums = new Map<number, number>();
    for (const { id } of this.chosenOnes()) {
      const [item, count] = LingJianData.I.cost_ident(id);
      sums.set(item, (sums.get(item) ?? 0) + count);
    }
    return [...sums];
  }

  private costLine(): string {
    const parts = this.costs().flatMap(([item, count]) => {
      const row = LocalConfig.getItemLInfo(item);
      // Reads as needed/owned, such as 8/20. An item without a table row is left out of the text,
      // though `confirm` still counts it.
      return row ? [`${row.name}:${count}/${BasicRule.I.getItemNum(item)}`] : [];
    });
    return parts.length ? gettext('消耗 {0}', [parts.join('; ')]) : '';
  }

  private incomeLine(): string {
    const data = LingJianData.I;
    const sum = this.chosenOnes().reduce((all, one) => all + data.cost_sell(one.id, one.quality, one.damage), 0);
    return sum ? `${gettext('出售获得')}${LingJianConst.POINT_NAME_2} : ${sum}` : '';
  }

  /**
   * Wearing and selling close the window, and so does picking a single treasure, which is passed
   * on by event. A batch to appraise leaves it open, so that the results can be seen in the list.
   */
  private confirm(): void {
    const data = LingJianData.I;
    // Without the comparison the numbers would be sorted as text, with 10 before 9.
    const ids = [...this.chosen].sort((a, b) => a - b);
    const [first] = ids;
    if (first !== undefined) {
      if (this.filter_model === WEAR) {
        if (first === this.worn) data.evt_wearOff();
        else data.evt_wear(first);
      } else if (ids.length === 1) raise('LJZC_BAOQU_FLASH_FOUCE', first);
      else if (this.filter_model === RECYCLE) data.evt_sell(ids);
      else if (this.costs().some(([item, count]) => OtherUtil.getShiZiHuoBi(item) < count)) {
        // Reached when at least one currency falls short. Nothing is sent, and the choice stays as
        // it was.
        LingJianCom.I.tips_noEnoughMoney();
        return;
      } else {
        // The chosen keys stay until the answer comes; `get12777` then removes the appraised ones.
        // Setting `ident_ctrl` makes `choose` refuse those rows, which remain in the list.
        data.evt_ident(ids);
        this.ident_ctrl = true;
        return;
      }
    }
    // Also reached with nothing chosen, where the button serves as a close button.
    this.close();
  }

  /** A tap beside the card hides the card first. */
  private stepBack(): void {
    if (this.card.is_show_tips()) this.card.evt_hide_tips();
    else this.close();
  }

  private close(): void {
    // The same treasures that `drawCell` marks with a red point: appraised, with `new` still 0.
    // Their keys are reported when the wearing list closes, whether by the button or by a tap
    // beside it.
    const unseen = this.shown.filter((one) => Number(one.open) === 1 && Number(one.new) === 0);
    if (this.filter_model === WEAR && unseen.length) LingJianData.I.evt_detail(unseen.map(({ key }) => key));
    moduleLoader().hide_replaceItemTip();
  }

  /** Removes finished treasures from the choice, and keeps those that were chosen since the request. */
  private get12777({ type, list, baoqi_id }: AnswerOf<12777>): void {
    this.worn = Number(baoqi_id);
    // A Set can lose the entry being visited without the loop skipping another.
    for (const key of this.chosen) {
      const isDone = this.filter_model === APPRAISE && Number(list[key]?.open) === 1;
      if (isDone || !list[key]) this.chosen.delete(key);
    }
    const seen = this.card.cur_view_id();
    // Sets the card again so it shows the new state, or hides it if its treasure is gone. With no
    // card open, `seen` is -1, which finds no entry and keeps it hidden.
    this.card.setData(list[seen] ? seen : NONE);
    if (Number(type) === TreasureRequest.recycle) {
      this.fill();
      return;
    }
    // Updates the rows in place instead of filtering anew. A treasure that was just appraised no
    // longer fits the appraisal filter, yet it stays here with its result; a row missing from the
    // answer drops out.
    this.shown = this.shown.flatMap((one) => (list[one.key] ? [{ ...list[one.key]!, key: one.key }] : []));
    this.sort();
  }

  /**
   * Sets each property in both directions, because a virtual list reuses its cells and an old mark
   * would otherwise show on another treasure.
   */
  private drawCell(treasure: Owned, cell: ShownBy<typeof CELL>): void {
    const { key, id, open, quality, damage } = treasure;
    const isOpen = Number(open) === 1;
    const isChosen = this.chosen.has(key);
    cell.m_icon.url = cacheCDN.icon_Group_110_mark(LingJianData.I.xls_hd_ljzc_baoqi_icon(id, open) || 'bq_0');
    // Quality is kept back until the treasure is appraised: the frame is `png_grid1` before that,
    // and for quality 3 `png_grid3` after it.
    cell.m_grid.url = this.loadUIPng('common', `png_grid${isOpen ? quality : 1}`);
    cell.m_n2.text = isOpen && damage ? `${damage}%` : '???';
    cell.m_cd.visible = key === this.worn;
    cell.m_img_xz.url = isChosen ? this.loadUIPng('common', 'img_xz') : '';
    cell.m_sel.visible = isChosen && this.filter_model !== WEAR;
    OtherUtil.addredPoint(cell, this.filter_model === WEAR && isOpen && Number(treasure.new) === 0, 92, -4);
  }
}
