import { type Cell, isSame, toParts } from '@/config/archive/cells';
import { GEvent } from '@/core/events/GEvent';
import { type AnsweredIn, type AnswerOf, Cmd } from '@/core/net/messages';
import { OtherUtil } from '@/core/OtherUtil';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { keepAnswers, keeping } from '@/core/services/shared';
import { boardMessages } from '../boardMessages';
import { type BoardProfile, boardInPlay, DICE_BOARD, SANDS_BOARD } from '../profiles';
import { Blessings } from './Blessings';
import { BoardTables } from './BoardTables';

/** Blessings are kept in a record of their own, and results aren't kept: what one leaves out isn't there. */
const {
  req12901: _start,
  req12905: _blessings,
  req12906: _choice,
  12913: _fight,
  req_12915: _ranking,
  ...keptMessages
} = boardMessages;
/** Replies that change what the currency bars show. */
const PAYING: ReadonlySet<number> = new Set([12907, 12908, 12909, 12910]);

const amountOf = (item: Cell | undefined): number => (item ? OtherUtil.getShiZiHuoBi(String(item)) : 0);

/** The tables and the last replies of a board, and what follows from them. */
export class BoardData extends keeping(keptMessages, BoardTables) {
  /** The opening effect of the run has played. */
  isEff = false;
  /** The lobby was opened in its weekly form. A fight leads back to the same. */
  isWeekly = false;
  private blessings: Blessings | null = null;
  private isDiceTipOff = false;

  constructor(private readonly board: BoardProfile) {
    super();
    this.tableKey = board.tables;
  }

  /** Stores a reply, then has the currency bars redrawn if it concerns them. */
  override keep<C extends AnsweredIn<typeof keptMessages>>(cmd: C, reply: AnswerOf<C>): void {
    if (cmd === Cmd.req12920) super.keep(cmd, reply);
    else this.refill(cmd, reply);
    if (PAYING.has(cmd)) GEvent.event.notifyEvent(GEvent.FUWENG_UPDATE_HUOBI);
  }

  parse_data_12905(reply: AnswerOf<12905>): void {
    this.blessings ??= new Blessings();
    this.blessings.parse(reply);
  }

  get12905(): Blessings | null {
    return this.blessings;
  }

  /** How far an unlock task has come. */
  getRenwuNumByID(task: Cell): number {
    return Number(Object.values(this.get12900()?.task_list ?? {}).find(({ id }) => isSame(id, task))?.num ?? 0);
  }

  /** How many of an item the run's bag holds. */
  getBagItemNumByID(item: Cell): number {
    return Number(Object.values(this.get12909()?.list ?? {}).find(({ id }) => isSame(id, item))?.num ?? 0);
  }

  /** The keys that the player has. */
  numT_yaoshi(): number {
    return amountOf(toParts(this.rules?.hddj_id2)[0]);
  }

  /** His points, as a currency of the event's shop. */
  numT_jifen(): number {
    return amountOf(this.rules?.hddj_id3);
  }

  /** The event's own currency. */
  numT_huobi(): number {
    return amountOf(this.rules?.hddj_id5);
  }

  /** Partners can be looked for: the event hasn't ended. */
  canFriAd(): boolean {
    return GameService.getServerTime() <= use('huodongRule').I.timeStamp_end(this.board.event);
  }

  /** The lack of dice is still to be told. */
  canShowDiceTip(): boolean {
    return !this.isDiceTipOff;
  }

  /** Remembers until the client restarts whether the player wants to hear of it again. */
  checkDiceTip(): void {
    this.isDiceTipOff = this.board.com().getDiceTipSelect();
  }
}

export class FuWengData extends BoardData {
  static readonly I = new FuWengData(DICE_BOARD);
}

export class SandsData extends BoardData {
  static readonly I = new SandsData(SANDS_BOARD);
}

// The boards share their messages: the one that runs is meant.
keepAnswers(keptMessages, () => boardInPlay().data(), {
  12905: (reply) => boardInPlay().data().parse_data_12905(reply),
});
