/*
 * Holds the records of the autumn festival and works out which of its red points are lit. Answers
 * enter through the table at the end, which stores them and then lights the points that depend on
 * them. The judging methods read the stored records and not the answers themselves, so storing has
 * to come first. Pages use the same methods through GqbbData.I for their own marks. When the
 * festival turns on, one round of requests fetches what the red points need.
 */
import { toInt } from '@/config/archive/cells';
import { DefConst, type RedPoint } from '@/core/const/DefConst';
import { GEvent } from '@/core/events/GEvent';
import type { AnswerOf } from '@/core/net/messages';
import { askForGood } from '@/core/net/sentRequests';
import { OtherUtil } from '@/core/OtherUtil';
import { type Provided, provide, use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { keepAnswers } from '@/core/services/shared';
import { pairsOf, targetOf } from './AutumnTables';
import { autumnMessages } from './autumnMessages';
import type { CountRow } from './autumnRows';
import { CardBoardData, type Verdict, verdict } from './CardBoardData';

declare module '@/core/events/GEvent' {
  interface BusEvents {
    /** New counts of the help with dice. */
    GQBB_DICE_SHARE: [];
  }
}

/** The cells of each line of the jigsaw, by its reward. */
export const LINES: Readonly<Record<number, readonly number[]>> = {
  1001: [1, 2, 3],
  1002: [4, 5, 6],
  1003: [7, 8, 9],
  2001: [1, 4, 7],
  2002: [2, 5, 8],
  2003: [3, 6, 9],
  3001: [1, 2, 3, 4, 5, 6, 7, 8, 9],
};

const DAY_BY_DAY = 2;
const ASK = 0;
const DONE = 1;
const TAKEN = 2;
const FREE_PACK = 1;

const light = (key: RedPoint, isLit: boolean) => GameService.myDetail.redP.redPChange(key, Number(isLit));

/** The claim state of a stamina task: the number itself, or a record with it. */
export const statusOf = (entry: AnswerOf<12801>['list'][string] | undefined): number =>
  Number(typeof entry === 'object' ? entry.status : entry);

/** The state and the tables of the autumn festival. The activity window shows some of its pages too. */
export class GqbbData extends CardBoardData {
  private static made: GqbbData | null = null;
  /**
   * The state at the last HUO_DONG_STATE event, which lets festivalChanged tell a start from a
   * repeat.
   */
  private wasOn = false;

  /**
   * Made on first use, and it listens for HUO_DONG_STATE only from then on.
   */
  static get I(): GqbbData {
    return (this.made ??= new GqbbData());
  }

  constructor() {
    super();
    GEvent.event.regist(GEvent.HUO_DONG_STATE, this.festivalChanged, this);
  }

  reset(): void {
    this.forgetReplies();
    this._eraserSel = false;
  }

  /** Asks for all that the red points follow from. */
  reqRedPoint(): void {
    // Nothing is awaited: the answers light their points as they come in. The dice need both 12850
    // and 12852, and each of these judges them again, so the order of arrival doesn't matter.
    const { party } = GameService;
    party.req_12534(DAY_BY_DAY);
    party.req_12556();
    party.req_12801();
    party.req_12803(ASK);
    party.req_12830(ASK);
    party.req_12832();
    party.req_12840(ASK);
    party.req_12845(ASK, ASK);
    party.req_12850();
    party.req_12852(ASK);
  }

  /**
   * Lit while the reward is unclaimed, with status 0, and each listed count has reached its
   * target. Counts of 3 and 5 for targets of 3 and 6 leave it dark. An id that the table lacks
   * keeps it dark as well.
   */
  parse_data_12830(record: AnswerOf<12830>): void {
    this.keep(12830, record);
    const isReached = ([id, count]: [string, number | string]) =>
      isDone(this.get_hd_shenbingduanzao_ById(id), toInt(count));
    const isReady = Object.entries(record.list ?? {}).every(isReached);
    light(DefConst.GQBB_3_WEAPON, isReady && Number(record.status) === 0);
  }

  parse_data_12851(record: AnswerOf<12851>): void {
    this.keep(12851, record);
  }

  parse_data_12852(record: AnswerOf<12852>): void {
    this.keep(12852, record);
    this.lightDice();
  }

  parse_data_12853(record: AnswerOf<12853>): void {
    this.keep(12853, record);
    GEvent.event.notifyEvent(GEvent.GQBB_DICE_SHARE);
  }

  /** A piece or a line of the jigsaw can be claimed. */
  judgeOARRedPoint(): { redPoint: Verdict } {
    const record = this.get12845();
    // Without a record there is no verdict yet; lighting compares with 1, so -1 stays dark.
    if (!record) return { redPoint: -1 };
    const { tasks, reward } = record;
    // A piece is due once its count reaches the target and its state isn't DONE.
    const isPieceDue = Object.values(tasks).some(
      ({ rw_id, state, jindu }) => Number(state) !== DONE && isDone(this.getMissionDataById(rw_id), toInt(jindu)),
    );
    // A line is due when its reward stands at exactly 0 and all its cells are placed: 1001 needs
    // the pieces 1, 2 and 3, while 3001 needs all nine. A reward that the record lacks gives NaN
    // and is not due.
    const isLineDue = Object.entries(LINES).some(
      ([id, cells]) => Number(reward[id]) === 0 && cells.every((cell) => isPlaced(tasks[cell])),
    );
    return { redPoint: verdict(isPieceDue || isLineDue) };
  }

  /**
   * Gives the verdict for the page's entry and, separately, for its two buttons. Missing records
   * count as no throws, no points and no rewards, so it can be called at any time.
   */
  judgeBBRedPoint12850(): { redPoint: Verdict; gift: Verdict; times: Verdict } {
    const { times = 0, jifen = 0 } = this.get12850() ?? {};
    const canThrow = toInt(times) >= 1;
    // With 120 points, an untaken reward with a condition of 100 counts and one with 200 doesn't.
    // A reward without a table row is logged and left out.
    const hasGift = Object.values(this.get12852()?.list ?? {}).filter(({ id, state }) => {
      const row = this.get_hd_bobing_reward_ById(id);
      if (!row) console.error(`= > [GqbbData] 在表格缺少id为${id}的奖励红点提示`);
      return !!row && Number(state) !== TAKEN && toInt(jifen) >= Number(row.condition);
    }).length;
    return { redPoint: verdict(canThrow || hasGift > 0), gift: verdict(hasGift > 0), times: verdict(canThrow) };
  }

  /** 1 when the player holds a whole set of stamps, and may exchange one. */
  getStampRed(): number {
    const row = this.get_hd_exchange_ById(1);
    const record = this.get12840();
    // Once the exchanges made reach the row's limit, the stamps held no longer matter.
    if (!row || !record || Number(record.times) >= Number(row.extreme)) return 0;
    // Each item of the price must be held in its full count; a single missing stamp gives 0.
    return Number(pairsOf(row.consume).every(([item, count]) => OtherUtil.getShiZiHuoBi(item) >= count));
  }

  /** Asks for the red points once the festival runs, which the server may tell only after the city shows. */
  private festivalChanged(): void {
    // Only the change from off to on sends the requests, as the event may come again while the
    // festival runs. The state is stored in both directions, so a later start asks anew.
    const isOn = use('huodongRule').I.validity_gqbb();
    if (isOn && !this.wasOn) askForGood(() => this.reqRedPoint());
    this.wasOn = isOn;
  }

  /**
   * Kept apart from the parsing because several card answers lead here.
   */
  lightCards(): void {
    light(DefConst.GQBB_0_ERASER, this.judgeBBRedPoint12832().redPoint === 1);
  }

  lightDice(): void {
    light(DefConst.GQBB_4_DICE, this.judgeBBRedPoint12850().redPoint === 1);
  }
}

/** A task without a row never counts as done. */
function isDone(row: CountRow | undefined, count: number): boolean {
  return !!row && count >= targetOf(row);
}

/**
 * Any state other than 0 counts as placed; a piece that the record lacks doesn't.
 */
const isPlaced = (piece: { state: number | string } | undefined): boolean => !!piece && Number(piece.state) !== 0;

// Maps each message to its handler. Those that ask a judging method keep the record first, or the
// verdict would rest on the previous one.
keepAnswers(autumnMessages, () => GqbbData.I, {
  12534: (record) => {
    GqbbData.I.keep(12534, record);
    light(
      DefConst.GQBB_9_PAY,
      Object.values(record.list ?? {}).some(({ status }) => Number(status) === 1),
    );
  },
  12556: (record) => {
    GqbbData.I.keep(12556, record);
    // A missing list or pack gives NaN, which isn't above 0, so the point stays dark.
    light(DefConst.GQBB_8_GIFT_PACK, Number(record.list?.[FREE_PACK]?.num) > 0);
  },
  12801: (record) => {
    const { I: data } = GqbbData;
    data.keep(12801, record);
    // All stamina tasks share the one count jindu, each with its own target: 50 reaches a target
    // of 30 but not one of 80. A task whose status is DONE is passed over.
    const isDue = ([id, entry]: [string, AnswerOf<12801>['list'][string]]) =>
      statusOf(entry) !== DONE && isDone(data.get_hd_tilixiaohao_ById(id), toInt(record.jindu));
    light(DefConst.GQBB_5_TILI_USE, Object.entries(record.list ?? {}).some(isDue));
  },
  12803: (record) => {
    GqbbData.I.keep(12803, record);
    // Lit only by an actual 0; a missing value becomes NaN and leaves it dark.
    light(DefConst.GQBB_6_TILI_GIVE, Number(record.tili) === 0);
  },
  12830: (record) => GqbbData.I.parse_data_12830(record),
  12832: (record) => {
    GqbbData.I.parse_data_12832(record);
    GqbbData.I.lightCards();
  },
  12833: (reply) => {
    GqbbData.I.parse_data_12833(reply);
    GqbbData.I.lightCards();
  },
  12835: (reply) => {
    GqbbData.I.parse_data_12835(reply);
    // Asks for the tasks again, since they count turned cards.
    GameService.party.req_12832();
  },
  12840: (record) => {
    GqbbData.I.keep(12840, record);
    light(DefConst.GQBB_7_STAMP_CHANGE, GqbbData.I.getStampRed() === 1);
  },
  12845: (record) => {
    GqbbData.I.keep(12845, record);
    light(DefConst.GQBB_2_OAR, GqbbData.I.judgeOARRedPoint().redPoint === 1);
  },
  12850: (record) => {
    GqbbData.I.keep(12850, record);
    GqbbData.I.lightDice();
  },
  12851: (record) => GqbbData.I.parse_data_12851(record),
  12852: (record) => GqbbData.I.parse_data_12852(record),
  12853: (record) => GqbbData.I.parse_data_12853(record),
  12855: (record) => {
    GqbbData.I.keep(12855, record);
    light(DefConst.GQBB_FIRST, Number(record.type) === 0);
  },
});

const classes = provide({ GqbbData });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
