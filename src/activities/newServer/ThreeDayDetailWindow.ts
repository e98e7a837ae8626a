/*
 * Shows one day of the contests on two pages, a ranking and a list of goals, below a bar of
 * currencies. The day arrives with the opening parameters and is kept in the static showType,
 * which the pages and the helpers at the top read, so initModule has to set it before a page is
 * filled. Each page registers for the answer of its command before it asks, and fills its lists
 * when the answer comes. The window listens to 2710 as well, to learn whether anything on this day
 * is due, and asks again when the day has changed.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { OpeningRankRow, OpeningTargetRow } from '@/config/tables/OpenServerConf';
import { DefConst } from '@/core/const/DefConst';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { openModule, type ParamsOf } from '@/core/openModule';
import { type Registry, use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { ItemCells } from '@/core/widgets/ItemCells';
import { view } from '@/engine/ui';
import { giftItems } from '@/ui/pass/passRewards';
import { BoundList } from '@/ui/widgets/BoundList';
import { CommonNewItemList } from '@/ui/widgets/CommonNewItemList';
import { currencies } from '@/ui/widgets/currencies';
import { GameWin, LazyPage, type ShownBy } from '@/ui/windows';
import { withIcon } from '../shared/festivalCurrencies';
import type { BoardEntry } from '../treasureMessages';
import { CONTEST_KINDS } from './contestRules';
import { ThreeDayWindow } from './ThreeDayWindow';
import { CONTESTS, numeral, passedDays, periodOfDay } from './threeDay';

const VIEW = view('sanrihuodongUI_2_sg', 'qiri_ui2');
const BOARD = view('sanrihuodongUI_2_sg', 'paihang');
const PLACE = view('sanrihuodongUI_2_sg', 'place');
const GOALS = view('sanrihuodongUI_2_sg', 'jiangli');
const GOAL = view('sanrihuodongUI_2_sg', 'goal');

/** Kinds of currencies. */
const [GOLD, STONES, CRYSTALS] = [1, 2, 10] as const;
/** What the exchange turns stones into. */
const Exchange = { CRYSTALS: 1, COINS: 2 } as const;
const CRYSTAL = 210004;
/**
 * Ranks 1 to 3 go to the first list and 4 to 10 to the second.
 */
const PODIUM = 3;
const PLACES = 10;
/**
 * States of a goal in the answer of 2710. With another state, or none, the goal can't be claimed.
 */
const Claim = { DUE: 1, TAKEN: 2 } as const;

declare module '@/core/openModule' {
  interface ModuleParams {
    /**
     * type_0 is the index of the tab, from 0; type_1 is the day, from 1.
     */
    threedaydetail: { type_0: number; type_1: number };
  }
}

/**
 * Looked up at each call, because showType changes with the day that is opened. There are entries
 * for days 1 to 7 only, which the assertion relies on.
 */
const contest = () => CONTESTS[ThreeDayDetailWindow.showType]!;
/**
 * The tables don't number the contests by day: day 3 has kind 8, while day 7 has kind 7.
 */
const kind = () => CONTEST_KINDS[ThreeDayDetailWindow.showType]!;
const dayText = (): string => periodOfDay(ThreeDayDetailWindow.showType);

/**
 * A rank joined from two sources: the reward from the tables and the player from the server's
 * board. Either can be missing.
 */
interface Place {
  rank: number;
  row: OpeningRankRow | undefined;
  entry: BoardEntry | undefined;
}

/** The board of a day. */
class ThreeRankPanel extends LazyPage<ShownBy<typeof BOARD>> {
  private podium!: BoundList<Place, ShownBy<typeof PLACE>>;
  private others!: BoundList<Place, ShownBy<typeof PLACE>>;

  constructor() {
    super(BOARD);
  }

  protected initComp(panel: ShownBy<typeof BOARD>): void {
    panel.m_bg.url = this.skin('sanrihuodongUI', 'paihang.png');
    panel.m_head.url = this.skin('sanrihuodongUI', `lanmu5_${ThreeDayDetailWindow.showType}.png`);
    panel.m_time.text = dayText();
    panel.m_txt.text = contest().explanation();
    const rows = { draw: this.drawPlace };
    this.podium = new BoundList<Place, ShownBy<typeof PLACE>>(panel.m_rank_list, PLACE, this, rows);
    this.others = new BoundList<Place, ShownBy<typeof PLACE>>(panel.m_rank_list1, PLACE, this, rows);
  }

  override initEvent(): void {
    super.initEvent();
    // Registered before the request goes out, so that its answer finds a listener.
    this.eL.addServicCommand(Cmd.send2707, this.showBoard, GameService.treasure);
    GameService.treasure.send2707(ThreeDayDetailWindow.showType);
  }

  private showBoard({ type, list }: AnswerOf<2707>): void {
    // An answer about another day's board is dropped, as it would put the wrong players beside
    // this day's rewards.
    if (Number(type) !== ThreeDayDetailWindow.showType) return;
    const rows = LocalConfig.openServerConf.getSevenData(kind()) ?? [];
    // The rank is the position in the answer, and there are ten places however short the board is.
    // With 4 players, ranks 5 to 10 show their rewards without a name.
    const places = Array.from({ length: PLACES }, (_, i) => ({ rank: i + 1, row: rows[i], entry: list[i] }));
    this.podium.show(places.slice(0, PODIUM));
    this.others.show(places.slice(PODIUM));
  }

  private drawPlace({ rank, row, entry }: Place, cell: ShownBy<typeof PLACE>): void {
    // Ranks 1 to 3 have a picture each; from 4 on they share crown4.png.
    cell.m_crown.url = this.skin('sanrihuodongUI', `crown${Math.min(rank, PODIUM + 1)}.png`);
    cell.m_rank.text = String(rank);
    cell.m_name.text = entry?.name ?? '';
    cell.m_caption.text = entry ? `${contest().caption()} ${contest().value(entry)}` : '';
    CommonNewItemList.of(cell.m_items).setArray(row ? giftItems(row.reward) : []);
  }
}

/** The goals of a day, which everybody can reach. */
class ThreeTargetPanel extends LazyPage<ShownBy<typeof GOALS>> {
  private goals!: BoundList<OpeningTargetRow, ShownBy<typeof GOAL>>;
  /**
   * State by goal id. Each answer replaces it as a whole, and drawGoal reads it.
   */
  private states: AnswerOf<2710>['list'] = {};

  constructor() {
    super(GOALS);
  }

  protected initComp(panel: ShownBy<typeof GOALS>): void {
    panel.m_bg.url = this.skin('sanrihuodongUI', 'jiangli.png');
    panel.m_head.url = this.skin('sanrihuodongUI', `lanmu4_${ThreeDayDetailWindow.showType}.png`);
    panel.m_time.text = dayText();
    panel.m_txt.text = contest().explanation();
    this.goals = new BoundList<OpeningTargetRow, ShownBy<typeof GOAL>>(panel.m_list, GOAL, this, {
      draw: this.drawGoal,
      taps: {
        // Claims by the goal's id. The answer comes under the same command, so showGoals redraws
        // the list with the new state.
        m_btn_get: ({ id }) => GameService.treasure.req2710(ThreeDayDetailWindow.showType, id),
      },
    });
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addServicCommand(Cmd.req2710, this.showGoals, GameService.treasure);
    // The id 0 stands for no goal: this only asks for the states.
    GameService.treasure.req2710(ThreeDayDetailWindow.showType, 0);
  }

  private showGoals({ list }: AnswerOf<2710>): void {
    // Stored before the list is shown, because drawing a row looks up its state here.
    this.states = list;
    this.goals.show(LocalConfig.openServerConf.getTargetData(kind()) ?? []);
  }

  private drawGoal({ id, target, reward }: OpeningTargetRow, row: ShownBy<typeof GOAL>, index: number): void {
    // A goal that the answer leaves out gives NaN, which is neither due nor taken: the button
    // keeps the caption for claiming but is disabled.
    const state = Number(this.states[id]);
    // PassDay counts from 0 and showType from 1, so day 3 is today's when PassDay is 2.
    const isToday = ThreeDayWindow.PassDay >= 0 && ThreeDayWindow.PassDay === ThreeDayDetailWindow.showType - 1;
    row.m_title.text = contest().goal(numeral(index + 1), String(target));
    // The mark compares the player's own values on the client, and only for today's contest. The
    // button below goes by the server's state instead, so the two can differ.
    row.m_img_get.visible = isToday && contest().reaches(String(target));
    CommonNewItemList.of(row.m_items).setArray(giftItems(reward));
    row.m_btn_get.text = state === Claim.TAKEN ? gettext('已领取') : gettext('领取');
    row.m_btn_get.enabled = state === Claim.DUE;
    row.m_btn_get.grayed = state !== Claim.DUE;
    ItemCells.addredPoint(row.m_btn_get, state === Claim.DUE);
  }
}

/** One day of the contests: who leads, and what everybody can earn. */
export class ThreeDayDetailWindow extends GameWin<ShownBy<typeof VIEW>, ParamsOf<'threedaydetail'>> {
  /** The day that is shown, from 1. */
  static showType = 1;
  /** Nothing is due on this day. The red point doesn't tell, because the other days light it as well. */
  private isNothingDue = false;
  /**
   * Built at the first use and owned by this window, which destroys it in destroy.
   */
  private exchange: InstanceType<Registry['GoldExchangeTip']> | null = null;
  /**
   * The passed days at the time of the last request, compared in initEvent to notice a new day.
   */
  private day = -1;

  constructor() {
    super(VIEW);
    // The spread keeps the other kinds as they are. Gold and crystals get an open of their own,
    // which leads to the exchange.
    this.currencyBar!.kinds = {
      ...currencies,
      [GOLD]: { ...currencies[GOLD], open: () => this.openExchange(Exchange.COINS) },
      [CRYSTALS]: { ...withIcon(CRYSTAL), open: () => this.openExchange(Exchange.CRYSTALS) },
    };
    this.titleCls = [ThreeRankPanel, ThreeTargetPanel];
    this.setTitle([gettext('排行奖励'), gettext('全民奖励')]);
    this.setBackgroundImage('common', 'windowA_bg.png');
    const isLit = () => Number(GameService.myDetail.redP.redp_dic?.[DefConst.RP_QRBPQMJL]) === 1;
    // Both are needed: the shared red point is lit, and this day isn't known to have nothing due.
    // Until the first answer the tab simply follows the shared point.
    const isDue = () => isLit() && !this.isNothingDue;
    // The 1 is the index of the tab with the goals.
    this.setRedDic('RP_QRBPQMJL', 1, { fun: isDue });
  }

  override initModule(params: ParamsOf<'threedaydetail'>): void {
    super.initModule(params);
    // A missing day or 0 becomes day 1.
    ThreeDayDetailWindow.showType = Number(params?.type_1) || 1;
    const title = gettext('第{0}天', [numeral(ThreeDayDetailWindow.showType)]);
    this.setViewIcon(this.loadUI('sanrihuodongUI', 'icon.png'), title);
  }

  override initEvent(): void {
    super.initEvent();
    this.selectTab(Number(this.params?.type_0) || 0);
    this.changeT(this._currRightP);
    this.eL.addServicCommand(Cmd[1711], this.changeMoney, GameService.bag);
    this.eL.addServicCommand(Cmd.req2710, this.takeGoals, GameService.treasure);
    // Asks only when the number of passed days differs from that of the last request. With day 7
    // open, the step from 5 to 6 asks again and its goals can become claimable; further answers on
    // the same day send nothing.
    this.eL.addServicCommand(Cmd[1466], () => this.day !== passedDays() && this.ask(), GameService.myDetail);
    this.ask();
  }

  /** Asks for the day's goals, which open when their day begins and are settled when the event ends. */
  private ask(): void {
    this.day = passedDays();
    // The answer goes to takeGoals, and also to the page of goals once that has registered, so
    // both are brought up to date by one request.
    GameService.treasure.req2710(ThreeDayDetailWindow.showType, 0);
  }

  override destroy(): void {
    this.exchange?.destroy();
    this.exchange = null;
    super.destroy();
  }

  override checkHuobilan(): void {
    this.showCurrencies([GOLD, CRYSTALS, STONES]);
  }

  /** The contests ask for much gold, so more of it is had without leaving them. */
  private openExchange(type: number): void {
    // One tip serves both currencies: it is created once, and setData tells it at each opening
    // what to exchange for.
    this.exchange ??= new (use('GoldExchangeTip'))();
    this.exchange.open();
    this.exchange.setData(type);
  }

  private takeGoals({ list }: AnswerOf<2710>): void {
    // Taken goals and unreached ones count alike as not due, and so does an empty list. The flag
    // has to be set before updateRedDic, whose check reads it.
    this.isNothingDue = !Object.values(list).some((state) => Number(state) === Claim.DUE);
    this.updateRedDic();
  }

  override handleClickBtnBack(): void {
    openModule('threeday');
  }
}
