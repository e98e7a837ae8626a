/*
 * Shows an investment that comes back in daily parts, with a free gift in front of them. `partsOf`
 * turns the server's record into parts with a state, `drawPart` shows them, and `tapPart` claims
 * or explains according to that state. `redraw` fills the page from the record of command 13100,
 * while `showTimes` also runs each second for the two countdowns. Record and plan are read anew at
 * each use, so the amounts are not stored in the panel.
 */
import { BgActivityData } from '@/activities/shared/BgActivityData';
import type { PiggyBankRow } from '@/activities/shared/backendRows';
import { toInt } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GameIds } from '@/core/const/GameIds';
import type { AnswerOf } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { StringUtil } from '@/core/text/StringUtil';
import { addDays } from '@/core/time/days';
import type { TouchInfo } from '@/engine/stage';
import type { ViewClass } from '@/engine/ui';
import { view } from '@/engine/ui/view';
import type { cacheCDN } from '@/res/loaders/cacheCDN';
import { giftItems } from '@/ui/pass/passRewards';
import { BoundList } from '@/ui/widgets/BoundList';
import { fillCell } from '@/ui/widgets/fillCell';
import { ModelHolder } from '@/ui/widgets/ModelHolder';
import type { ShownBy } from '@/ui/windows/createView';
import { BoxPanel } from '../BoxPanel';
import { ChunJieBoxData } from '../ChunJieBoxData';
import { ChunJieCom } from '../ChunJieCom';

const LOOK = view('chunjiehuodong', 'lanmu13');
type Look = ShownBy<typeof LOOK>;
const PART = view('chunjiehuodong', 'part');
type PartView = ShownBy<typeof PART>;

type Savings = AnswerOf<13100>;

/**
 * The argument of request 13100: the same command asks for the record, claims a part and claims
 * the gift.
 */
const [ASK, CLAIM_PART, CLAIM_GIFT] = [0, 1, 2];
const PLAN = 1;
const RULES = 250;
const SPRING_FESTIVAL = 1002;
const SECOND = 1000;
/** Parts are due from the day after this one of the plan. */
const LAST_SAVING_DAY = 3;
const LAST_SCROLL = 11;
const ENDLESS = -1;

export type PartState = 'due' | 'claimed' | 'waiting' | 'tooLate' | 'empty';

export interface Part {
  /** 0 is the free gift. */
  number: number;
  /** Seconds. */
  time: number;
  state: PartState;
}

/** Moments in seconds. */
const daysAfter = (start: unknown, days: number): number => addDays(1000 * Number(start), days) / 1000;

/** The free gift and the parts of what the player has invested. `end` is the event's, in seconds. */
export function partsOf(saved: Savings, count: number, end: number): Part[] {
  const day = Number(saved.day);
  const times = Number(saved.times);
  // The order of the checks decides. Without an investment nothing else counts, and a part that
  // falls after the event's end is 'tooLate' whatever the day or the number of claims.
  const stateOf = (part: number, time: number): PartState => {
    // Written as a negated comparison so that NaN counts as nothing invested too; `<= 0` would let
    // it through.
    if (!(toInt(saved.ht_cjhd_tzhk_ingot) > 0)) return 'empty';
    if (end !== ENDLESS && time > end) return 'tooLate';
    if (day <= LAST_SAVING_DAY) return 'waiting';
    if (times >= part) return 'claimed';
    // On day 5 with one part claimed, 5 - 3 = 2: part 1 is 'claimed', part 2 is 'due' and part 3
    // is 'waiting'.
    return part <= day - LAST_SAVING_DAY ? 'due' : 'waiting';
  };
  return Array.from({ length: count + 1 }, (_, number) => {
    // The gift depends neither on an investment nor on the end of the event. It is 'due' unless
    // `free` is 1, so it has only two possible states.
    if (!number) return { number, time: 0, state: toInt(saved.free) === 1 ? 'claimed' : 'due' };
    // Part 1 falls 1 + 2 = 3 days after the start and part 2 falls 4 days after it. Counting the
    // start as day 1, that is day 4, the first on which `stateOf` calls part 1 due.
    const time = daysAfter(saved.tzhk_time, number + 2);
    return { number, time, state: stateOf(number, time) };
  });
}

function dateOf(seconds: number): string {
  // Month and day follow the time zone of the device. `getMonth` counts from 0, hence the 1 added
  // below.
  const date = new Date(seconds * 1000);
  return gettext('{0}月{1}日', [date.getMonth() + 1, date.getDate()]);
}

interface Box {
  pack: 'chunjiehuodong' | 'yuandanhuodong';
  plan(): PiggyBankRow | undefined;
  figure: readonly [style: string, x: number, y: number];
  /** In the colours of the page. */
  texts: Readonly<Record<'income' | 'claimed' | 'saving', string>>;
}

const FIGURE_SCALE = 0.5;

/** What the player invests comes back, day by day. */
class PiggyBank extends BoxPanel<Look> {
  private parts!: BoundList<Part, PartView>;
  private figure: ModelHolder | null = null;

  constructor(
    art: cacheCDN,
    private readonly box: Box,
  ) {
    super(view(box.pack, 'lanmu13') as ViewClass<Look>, art);
  }

  protected initComp(page: Look): void {
    page.m_pig.url = this.art.markUrl('cq_wa.png');
    page.m_card.url = this.art.markUrl('cq_bg2.png');
    page.m_ground.url = this.art.markUrl('cq_bg1.png');
    this.parts = new BoundList(page.m_parts, view(this.box.pack, 'part') as ViewClass<PartView>, this, {
      draw: this.drawPart,
      tap: this.tapPart,
    });
  }

  override initEvent(): void {
    super.initEvent();
    const { BGA } = GameService;
    this.eL.addClick(this.view.m_btn_help, (touch: TouchInfo) => {
      touch.stopPropagation();
      moduleLoader().showExplaint1(RULES);
    });
    this.follow(BGA, 13100, this.redraw, () => BGA.req13100(ASK));
    this.eL.every(SECOND, this.showTimes);
    // The listeners and the timer are set at each call, but the figure is made only once. Anything
    // that has to run each time belongs above this return.
    if (this.figure) return;
    const [style, x, y] = this.box.figure;
    this.figure = new ModelHolder(this.view.m_figure);
    this.figure.show(style, { x, y, scale: FIGURE_SCALE });
  }

  /**
   * The figure exists only after `initEvent` has run, so it also tells whether there can be an
   * explanation to hide. Clearing the field lets a later `initEvent` make a new one.
   */
  override destroy(): void {
    if (this.figure) moduleLoader().hideExplaint1();
    this.figure?.release();
    this.figure = null;
    super.destroy();
  }

  private get plan() {
    const row = this.box.plan();
    // A missing row or unreadable number gives 0 for rate and count. The row goes along because
    // the page also shows its raw `beilv` and reads `tzdata`.
    return { rate: toInt(row?.beilv) || 0, count: toInt(row?.lbdata) || 0, row };
  }

  /** The event's end, in seconds. */
  private get end(): number {
    // When the activity is not in the list this is -1, which `partsOf` takes as no end, so no part
    // is 'tooLate'.
    return Number(BgActivityData.I.get2037_byid(SPRING_FESTIVAL)?.end ?? ENDLESS);
  }

  /** All that the player will get, in stones. */
  private incomeOf({ ht_cjhd_tzhk_ingot: invested }: Savings): number {
    return 10 * Number(invested) * this.plan.rate;
  }

  /** The stones of one day's part, not rounded. */
  private partOf(saved: Savings): number {
    const { count } = this.plan;
    // With 30 invested, a rate of 5 and 10 parts, the income is 10 * 30 * 5 = 1500 and each part
    // is 150. A count of 0 gives 0 instead of a division by zero.
    return count ? this.incomeOf(saved) / count : 0;
  }

  private redraw(): void {
    const saved = ChunJieBoxData.I.get13100();
    // Until there is a record the page keeps what it has; the request made in `initEvent` brings
    // one.
    if (!saved) return;
    const { view: page, plan, box } = this;
    const part = this.partOf(saved);
    page.m_rate.text = gettext('{0}倍', plan.row?.beilv ?? 0);
    page.m_invested.text = gettext('已投资: [color=#f5bf46]{0}[/color]元', saved.ht_cjhd_tzhk_ingot);
    page.m_income.text = gettext(box.texts.income, this.incomeOf(saved));
    page.m_claimed.text = gettext(box.texts.claimed, part * Number(saved.times));
    this.showTimes();
    const parts = partsOf(saved, plan.count, this.end);
    this.parts.show(parts);
    // Scrolls after the list has been filled, because the index refers to the new parts.
    page.m_parts.scrollToView(this.priority(saved, parts.length), true, true);
  }

  /** What comes next; the gift while it is there. */
  private priority({ free, times, ht_cjhd_tzhk_ingot: invested }: Savings, count: number): number {
    if (toInt(free) === 0 || !(toInt(invested) > 0)) return 0;
    // `count` includes the gift, so `count - 1` is the last index. With 4 claimed out of 10 parts
    // this is min(5, 11, 10) = 5, the part after the last claimed one; with all 10 claimed it
    // stays at 10.
    return Math.min(Number(times) + 1, LAST_SCROLL, count - 1);
  }

  private showTimes(): void {
    const saved = ChunJieBoxData.I.get13100();
    // The timer can fire before the first answer, so this needs a check of its own besides the one
    // in `redraw`.
    if (!saved) return;
    const { view: page, plan, box, end } = this;
    const now = Math.floor(GameService.getServerTime() / 1000);
    // The time left for investing runs from the start of the investment for `tzdata` days, and 0
    // days if the plan has no such value. It is independent of the event's end, which the next
    // line counts down to.
    const saving = StringUtil.timeStamp6(daysAfter(saved.tzhk_time, Number(plan.row?.tzdata) || 0) - now);
    const open = StringUtil.timeStamp6(end - now);
    page.m_saving.text = saving ? gettext(box.texts.saving, saving) : gettext('投资期已结束');
    page.m_timePlate.visible = page.m_time.visible = open !== null;
    if (open) {
      page.m_time.text = gettext('活动倒计时:[color=#a6f7d8]{0}[/color]时[color=#a6f7d8]{1}[/color]分后结束', open);
    }
  }

  private drawPart({ number, time, state }: Part, row: PartView): void {
    const isLost = state === 'tooLate' || state === 'empty';
    // The record can be taken as present: only `redraw` fills the list, and it returns early
    // without one.
    if (number) fillCell(row.m_item, GameIds.ITEM_STONE_YCS, { text: this.partOf(ChunJieBoxData.I.get13100()!) });
    else {
      // Only the first reward of the gift is shown: '1001;5' gives item 1001 with the count 5.
      const [item = 0, count = 0] = (giftItems(this.plan.row?.rewards)[0] ?? '').split(';').map(Number);
      if (LocalConfig.getItemLInfo(item)) fillCell(row.m_item, item, { text: count });
    }
    // These are set for both outcomes, so a row that is drawn again drops the look of its former
    // state.
    row.m_item.grayed = isLost;
    row.m_veil.visible = row.m_tick.visible = state === 'claimed';
    row.m_due.visible = state === 'due';
    // The gift is tested first because its time is 0 and would otherwise be written as a date.
    row.m_title.text = !number ? gettext('免费领取') : isLost ? gettext('不可领取') : dateOf(time);
  }

  private tapPart({ number, state }: Part): void {
    const { BGA } = GameService;
    // The request does not say which part is meant, so a tap on any due part sends the same one. A
    // claimed part matches none of these cases, and tapping it does nothing.
    if (state === 'due') BGA.req13100(number ? CLAIM_PART : CLAIM_GIFT);
    // A part that isn't due yet opens the tip with the amount it will bring, worked out from the
    // current record.
    if (state === 'waiting') ChunJieCom.I.show_CunQianGuanTip({ num: this.partOf(ChunJieBoxData.I.get13100()!) });
    if (state === 'tooLate') use('SystemAlert').showTip(gettext('该礼包超过活动期限'));
    if (state === 'empty') use('SystemAlert').showTip(gettext('未投资'));
  }
}

export class ChunJieCunQianGuan_Sub extends PiggyBank {
  constructor(art: cacheCDN) {
    super(art, {
      pack: 'chunjiehuodong',
      plan: () => ChunJieBoxData.I.get_ht_cjhd_tzhk01_ById(PLAN),
      figure: ['8002801_1', 400, 650],
      texts: {
        income: '预期总收益: [color=#f5bf46]{0}[/color]源初石',
        claimed: '当前已领取: [color=#f5bf46]{0}[/color]源初石',
        saving: '投资结束倒计时：[color=#a6f7d8]{0}[/color]时[color=#a6f7d8]{1}[/color]分',
      },
    });
  }
}

export class HuoDongBox_CunQianGuan_Sub extends PiggyBank {
  constructor(art: cacheCDN) {
    // Differs from the spring box in the package, the plan's table, the figure and the text
    // colours; record, requests and event end are shared.
    super(art, {
      pack: 'yuandanhuodong',
      plan: () => BgActivityData.I.get_ht_ydhd_tzhk01_ById(PLAN),
      figure: ['80018_1', 420, 630],
      texts: {
        income: '预期总收益: [color=#bb5c1d]{0}[/color]源初石',
        claimed: '当前已领取: [color=#bb5c1d]{0}[/color]源初石',
        saving: '投资结束倒计时：[color=#bb5c1d]{0}[/color]时[color=#bb5c1d]{1}[/color]分',
      },
    });
  }
}
