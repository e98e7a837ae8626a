/*
 * Runs a board of ten prize boxes around a chest: it takes orders for one draw or ten and lists
 * the rewards that a number of draws earns. A `DrawProfile` supplies what differs between boards,
 * such as service, commands, tables and token. The state reply ends in `redraw`, which fills
 * buttons, rewards, bar and boxes; the result reply ends in `drawn`, which plays the show or goes
 * straight to `popWin`. `popWin` notes in `listed` which result it dealt with, so that `initEvent`
 * can list one that came while the page wasn't listening. Subclasses change gift, guarantee, frame
 * and texts through small protected hooks.
 */
import type { DrawBoard as DrawRecord, Prize } from '@/activities/shared/backendMessages';
import { type Cell, toInt } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { BoxDrawCountRow } from '@/config/tables/huodongRows';
import { GEvent } from '@/core/events/GEvent';
import type { Command } from '@/core/net/messages';
import type { BaseService } from '@/core/services/BaseService';
import { ColorConst } from '@/core/text/ColorConst';
import { gettext } from '@/core/text/GetTextUtil';
import { ItemCells } from '@/core/widgets/ItemCells';
import { Ev } from '@/engine/events';
import type { UIButton, UIComponent, UIHolder, UIList, UILoader, UIObject, UIProgress, UIText } from '@/engine/ui';
import type { cacheCDN } from '@/res/loaders/cacheCDN';
import { DrawBoard } from '@/ui/draw/DrawBoard';
import { DrawDesk, DrawKind } from '@/ui/draw/DrawDesk';
import { type PriceButton, showPrice } from '@/ui/draw/priceButton';
import { fillPrizeBox, type PrizeBox } from '@/ui/draw/prizeBox';
import { BoundList } from '@/ui/widgets/BoundList';
import { explain } from '@/ui/widgets/explain';
import { fillCell } from '@/ui/widgets/fillCell';
import type { ViewSource } from '@/ui/windows/createView';
import { BoxPanel } from '../BoxPanel';
import type { DrawOdds } from './DrawOdds';
import type { DrawTip } from './DrawTip';
import { firstOf, stepsReached } from './drawRules';

/**
 * Asks for one part per place, so `Boxes<'box'>` has `m_box1` to `m_box10`. The numbers must agree
 * with `NUMBERS`, by which `initComp` looks the parts up.
 */
type Boxes<N extends string> = Record<`m_${N}${1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9 | 10}`, PrizeBox>;

/** See `drawPages` in `content/ui/kit/activities/festivalDraw`. */
export type DrawView = UIComponent &
  Boxes<'box'> &
  Boxes<'new'> & {
    m_chest: UIHolder;
    m_track: UILoader;
    m_txt_count: UIText;
    m_value_bar: UIProgress;
    m_list_reward: UIList;
    m_btn_one: PriceButton;
    m_btn_ten: PriceButton;
    m_btn_skip: UIButton;
    m_btn_odds: UIButton;
  };
export type RewardView = UIComponent & { m_item: UIComponent; m_need: UIText };

/** A box of the board, as its table has it. */
export interface BoxRow {
  id: number;
  /**
   * The place on the board, counted from 1. `setBox` finds the row by this value and not by its
   * position in the table.
   */
  xianshi: number;
  gifts: Cell;
  num2: number;
  gailv: number;
}

/** What differs between the boards. */
export interface DrawProfile<Row extends BoxRow = BoxRow> {
  /** The view and the rows of its list of rewards. */
  look: { page: ViewSource<DrawView>; reward: ViewSource<RewardView> & ConstructorParameters<typeof BoundList>[1] };
  service(): BaseService;
  /** The state, and the result of a draw. */
  state: Command;
  result: Command;
  ask(): void;
  draw(kind: DrawKind): void;
  claim(id: number): void;
  /** The last draw, as it is stored. */
  results(): readonly Prize[] | null | undefined;
  /**
   * The order matters: `fillResult` reads a prize's `conid` as a position in this list, counted
   * from 1.
   */
  boxes(): readonly Row[];
  /**
   * Must rise by `number`, since `stepsReached` stops at the first reward that is too far away.
   */
  rewards(): readonly BoxDrawCountRow[];
  /** The item that pays a draw, and how many the player has. */
  token(): number;
  held(): number;
  costColor(canPay: boolean): string;
  chest: number;
  /** Rewards that call for attention, and whether a light plays around them. */
  due?(): readonly number[];
  isLit?: boolean;
  /** Lists the rewards from the first to the last; without it, the last one comes first. */
  isRising?: boolean;
  odds: new (art: cacheCDN) => DrawOdds;
  tip: new (art: cacheCDN) => DrawTip;
}

/** A reward for a number of draws, and how the player stands to it. */
interface Step {
  row: BoxDrawCountRow;
  isReached: boolean;
  isTaken: boolean;
}

/**
 * The `status` in `count_list` of a reward that is taken. An entry with another status, or no
 * entry at all, leaves the reward open.
 */
const CLAIMED = 1;
const LIGHT = 7225;
const GLOW = { x: -77, y: -65, ms: 1000, scale: 21000 };
/** Where the boxes gather, and where the chest stands in its area. */
const CENTRE = { x: 305, y: 166 };
const CHEST = { x: 180, y: 300, opening: 'opening', opened: 'idle_opened' };

/**
 * The literal types let `m_box${i}` count as a key of the view; with plain numbers the compiler
 * couldn't tell that the part exists.
 */
const NUMBERS = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10] as const;

/** Ten boxes around a chest: tokens draw from them, and draws add up to rewards. */
export class DrawPage<Row extends BoxRow = BoxRow, V extends DrawView = DrawView> extends BoxPanel<V> {
  protected record: DrawRecord | null = null;
  protected desk!: DrawDesk;
  protected board!: DrawBoard<PrizeBox>;
  private rewards!: BoundList<Step, RewardView>;
  protected odds: DrawOdds | null = null;
  private tip: DrawTip | null = null;
  /** What was listed last: draws that come to their end while another tab shows are listed when the player is back. */
  private listed: object | null | undefined;

  constructor(
    protected readonly profile: DrawProfile<Row>,
    art: cacheCDN,
  ) {
    super(profile.look.page as ViewSource<V>, art);
    // A result that is already stored when the page is made counts as listed. Otherwise an old
    // draw would pop up as soon as the page starts.
    this.listed = profile.results();
  }

  protected override initComp(view: V): void {
    view.m_track.url = this.art.markUrl('cj_2.png');
    this.board = new DrawBoard<PrizeBox>({
      boxes: NUMBERS.map((i) => view[`m_box${i}`]),
      results: NUMBERS.map((i) => view[`m_new${i}`]),
      centre: CENTRE,
      chestArea: view.m_chest,
      chest: { style: this.profile.chest, ...CHEST },
    });
    this.desk = new DrawDesk(
      {
        held: () => this.profile.held(),
        cost: costOf,
        request: this.profile.result,
        // Goes through the page's own `send`, so that a subclass can put something between the
        // order and the request.
        send: (kind) => this.send(kind),
      },
      this.board,
      view.m_btn_skip,
    );
    this.rewards = new BoundList<Step, RewardView>(view.m_list_reward, this.profile.look.reward as never, this, {
      draw: this.drawReward,
      tap: this.tapReward,
    });
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, view, profile } = this;
    eL.addClick(view.m_btn_one, this.drawOnce);
    eL.addClick(view.m_btn_ten, () => this.desk.order(DrawKind.ten));
    eL.addClick(view.m_btn_skip, () => this.changeIsSkip(view.m_btn_skip.selected));
    eL.addClick(view.m_btn_odds, this.showOdds);
    // The listener reads `box.data` at the time of the tap, so it needn't be renewed when `redraw`
    // puts another item into the box.
    for (const box of this.board.boxes) eL.addEvent(box, Ev.TAP, () => this.showContents(box));
    eL.addNotifyEvent(GEvent.BGA_YDHD_UPDATE_HUOBI, this.showButtons);
    // The reply serves as a signal only: `drawn` takes no argument and reads the prizes from the
    // store through `profile.results`.
    eL.addServicCommand(profile.result, this.drawn as () => void, profile.service());
    this.follow(profile.service(), profile.state, this.redraw as () => void, () => profile.ask());
    // Compares the objects themselves, not their contents. If R1 was listed and R2 was stored
    // while the page was stopped, the list opens; `popWin` then notes R2, and the next start shows
    // nothing.
    if (profile.results() !== this.listed) this.popWin();
  }

  /** Puts back a board that is left in the middle of a draw. */
  override stopEvent(): void {
    super.stopEvent();
    this.board?.stop();
  }

  /**
   * Both windows are made on first use, so either may still be null here.
   */
  override destroy(): void {
    super.destroy();
    this.odds?.destroy();
    this.tip?.destroy();
    this.odds = this.tip = null;
  }

  changeIsSkip(isSkip: boolean): void {
    this.desk.changeIsSkip(isSkip);
  }

  protected drawOnce(): void {
    this.desk.order(DrawKind.once);
  }

  /** As many draws again. */
  judgeCount(count: number): void {
    this.desk.judgeCount(count);
  }

  resetPos(): void {
    this.board.reset();
  }

  protected send(kind: DrawKind): void {
    this.profile.draw(kind);
  }

  protected redraw(record: DrawRecord): void {
    this.record = record;
    const { view, profile } = this;
    this.showButtons();
    view.m_txt_count.text = this.countText(toInt(record.count));
    // `Object.values` reads `count_list` whether it is an array or an object, and the ids are
    // compared as numbers, so that `'3'` matches 3.
    const steps = profile.rewards().map((row) => ({
      row,
      isReached: toInt(record.count) >= Number(row.number),
      isTaken: Object.values(record.count_list ?? {}).some(
        ({ id, status }) => Number(id) === Number(row.id) && Number(status) === CLAIMED,
      ),
    }));
    // `reverse` works in place, here on the new array from `map`. The profile's own table keeps
    // its rising order, which `stepsReached` needs.
    this.rewards.show(profile.isRising ? steps : steps.reverse());
    view.m_value_bar.max = steps.length;
    // The bar counts rewards, not draws: with rewards at 10, 50 and 100 and a count of 55 it
    // stands at 2 of 3.
    view.m_value_bar.value = stepsReached(profile.rewards(), toInt(record.count));
    view.m_value_bar.text = '';
    for (const [i, box] of this.board.boxes.entries()) this.setBox(box, i + 1, record);
    this.board.showChest();
  }

  protected countText(count: number): string {
    return gettext('已抽次数：{0}', [count]);
  }

  /** The gift that lies in a box. */
  protected giftOf(row: Row): Cell {
    return row.gifts;
  }

  /** After how many draws a box is certain, 0 for never. */
  protected guaranteeOf(row: Row): number {
    return Number(row.num2) || 0;
  }

  /**
   * `BoxRow` doesn't declare `time`, hence the cast. A row without it gives NaN, which isn't 1 or
   * more, and so gets `cb_2.png`.
   */
  protected frameOf(row: Row): string {
    return Number((row as { time?: number }).time) >= 1 ? 'cb_1.png' : 'cb_2.png';
  }

  /**
   * Makes an array of a list that comes as an array or as an object; no result at all gives an
   * empty one.
   */
  private get prizes(): readonly Prize[] {
    return Object.values(this.profile.results() ?? {});
  }

  /** The results are there: the show begins, if there is one. */
  protected drawn(): void {
    const { prizes } = this;
    if (this.desk.isSkip || !prizes.length) this.popWin();
    else
      this.board.present(
        prizes.length,
        (i) => this.fillResult(this.board.results[i]!, prizes[i]!),
        () => this.popWin(),
      );
  }

  /** Lists the results of the last draw. */
  protected popWin(): void {
    // Set before the check for prizes, so that an empty result counts as listed too and isn't
    // taken up again at the next start.
    this.listed = this.profile.results();
    const { prizes } = this;
    if (!prizes.length) {
      this.resetPos();
      return;
    }
    this.tip ??= new this.profile.tip(this.art);
    this.tip.token = this.profile.token();
    this.tip.held = () => this.profile.held();
    this.tip.open();
    // The methods are taken off the page without their `this`, so the page itself goes along as
    // the last argument of `SetData`.
    const { changeIsSkip, judgeCount, resetPos, desk } = this;
    this.tip.SetData(prizes, changeIsSkip, judgeCount, resetPos, desk.isSkip, prizes.length, this);
  }

  protected fillOdds(odds: DrawOdds): void {
    odds.SetData();
  }

  private showOdds(): void {
    this.odds ??= new this.profile.odds(this.art);
    this.odds.open();
    this.fillOdds(this.odds);
  }

  /**
   * Called by `redraw` and by the currency event, so that colours and red points follow the tokens
   * even when no new state comes.
   */
  private showButtons(): void {
    const { view, profile } = this;
    const icon = LocalConfig.getItemLInfo(profile.token())?.getIconUrl_40() ?? '';
    for (const [button, kind] of [
      [view.m_btn_one, DrawKind.once],
      [view.m_btn_ten, DrawKind.ten],
    ] as const) {
      const canPay = this.desk.canPay(kind);
      const cost = ColorConst.addUBBColor(String(costOf(kind)), profile.costColor(canPay));
      showPrice(button, { title: this.titleOf(kind), icon, cost });
      ItemCells.addredPoint(button, canPay);
    }
  }

  protected titleOf(kind: DrawKind): string {
    return gettext('抽{0}次', [costOf(kind)]);
  }

  private setBox(box: PrizeBox, place: number, { list }: DrawRecord): void {
    const row = this.profile.boxes().find(({ xianshi }) => toInt(xianshi) === place);
    if (!row) {
      box.data = null;
      fillPrizeBox(box, {});
      return;
    }
    // The state is listed by place: box 3 reads `list[2]`.
    const state = list?.[place - 1];
    // Below 0, nothing is written about what remains; 0 marks the box as out; above 0, the way to
    // the guarantee may show. With a guarantee of 50 and a `getnum` of 12 it reads `12/50`.
    const left = toInt(state?.num);
    const of = this.guaranteeOf(row);
    const done = Number(state?.getnum) || 0;
    const item = firstOf(this.giftOf(row));
    // Kept for `showContents`. The null that a place without a row gets makes a tap on it do
    // nothing.
    box.data = item;
    fillPrizeBox(box, {
      ...this.looksOf(row),
      left: left >= 0 ? gettext('剩余：{0}', [left]) : '',
      isOut: left === 0,
      progress: of > 0 && left > 0 ? { done, of, text: `${done}/${of}` } : null,
    });
  }

  private looksOf(row: Row) {
    const { entry, num } = firstOf(this.giftOf(row));
    const frame = this.frameOf(row);
    return {
      frame: frame && this.art.markUrl(frame),
      icon: LocalConfig.getItemLInfo(entry)?.getIconUrl_110() ?? '',
      count: String(num),
    };
  }

  /**
   * A `conid` of 4 reads row 3 of the table. A prize without a row leaves its box empty instead of
   * failing.
   */
  private fillResult(box: PrizeBox, { conid }: Prize): void {
    const row = this.profile.boxes()[toInt(conid) - 1];
    fillPrizeBox(box, row ? this.looksOf(row) : {});
  }

  private showContents(box: UIObject): void {
    if (box.data) explain(box.data as { entry: number; num: number });
  }

  private drawReward({ row, isReached, isTaken }: Step, view: RewardView, place: number): void {
    const { entry, num } = firstOf(row.gifts);
    const key = `CANGET${place}`;
    const isDue = this.profile.due ? this.profile.due().includes(Number(row.id)) : isReached && !isTaken;
    fillCell(view.m_item, entry, { text: num, isClaimed: isTaken });
    view.m_need.text = String(row.number);
    // The same place may be drawn again after its reward was taken, so the old effect goes first;
    // otherwise it would go on around a claimed reward.
    this.eL.removeEffect(key);
    if (this.profile.isLit && isDue) {
      this.eL.loopEffect(view.m_item, LIGHT, GLOW.x, GLOW.y, key, GLOW.ms, GLOW.scale);
    }
    ItemCells.addredPoint(view.m_item, isDue);
  }

  /**
   * Marks nothing as taken by itself: that waits for a state whose `count_list` has the claim.
   */
  private tapReward({ row, isReached, isTaken }: Step): void {
    if (isReached && !isTaken) this.profile.claim(Number(row.id));
    else explain(firstOf(row.gifts));
  }
}

/**
 * Gives the price in tokens, which is also the number in the button's title. It may stand below
 * the class because only methods call it, after the module has loaded.
 */
const costOf = (kind: DrawKind): number => (kind === DrawKind.ten ? 10 : 1);
