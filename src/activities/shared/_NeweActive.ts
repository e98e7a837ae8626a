/*
 * Keeps the last answer to the messages for new players and lasting activities, and derives red
 * points from them. `parseData` stores an answer, lets `follow` update packs and red points, and
 * only then passes it to the base class, so whoever is told there finds the state up to date. The
 * trial's red point depends on three answers, and each of them leads to the same judgement from
 * stored state.
 */
import { DefConst, type RedPoint } from '@/core/const/DefConst';
import { GConst } from '@/core/const/GConst';
import { type AnswerOf, type Command, type HeardIn, heardIn, type Senders } from '@/core/net/messages';
import { type Provided, provide, use } from '@/core/registry';
import type { BaseService } from '@/core/services/BaseService';
import { GameService } from '@/core/services/GameService';
import { serviceWith } from '@/core/services/requests';
import { conditionHolds, conditionsHold, GiftPacks, isPackRed } from './GiftPacks';
import { hasLoginGift, isTrialDue } from './newServerRules';
import { residentMessages } from './residentMessages';

/** Answers that say nothing more than the state that follows them. */
const SILENT: readonly Command[] = [12417, 12543, 12545, 12547, 12549, 13039];

const PASS_KEYS = { 102: DefConst.RES_ACTIVE_102, 103: DefConst.RES_ACTIVE_103, 104: DefConst.RES_ACTIVE_104 } as const;
const SIGNED_NOT = 0;
const CLAIMABLE = 1;

/** The last answer of each message, null before the first: `get12401`. */
type Kept = { [C in HeardIn<typeof residentMessages> as `get${C}`]: AnswerOf<C> | null };

const light = (key: RedPoint, on: boolean) => GameService.myDetail.redP.redPChange(key, Number(on));
/** Days since the player's registration. */
const today = () => Number(GameService.myDetail.myDetail.day_reg);

/**
 * The `get…` fields come into being at run time, in the constructor, so only this cast tells the
 * type checker of them.
 */
const Base = serviceWith(residentMessages) as new () => BaseService & Senders<typeof residentMessages> & Kept;

/** What new players are offered, and the activities that stay: sign-ins, plans, passes, gift packs, the festival box. */
export class _NeweActive extends Base {
  readonly libaoDisplayConditions = conditionsHold;
  readonly lebaoOpen2 = conditionHolds;
  readonly libaoRed = isPackRed;
  private readonly packs = new GiftPacks();
  private goodsTasks: AnswerOf<12413> = {};

  constructor() {
    super();
    for (const cmd of heardIn(residentMessages)) Object.assign(this, { [`get${cmd}`]: null });
  }

  /** Purchases left of a gift; -1 while the gift list doesn't have it. */
  getBuyIDNum(id: number): number {
    const pack = this.packs.all[id];
    // A negative count becomes 0, which leaves -1 to mean an unknown gift.
    return pack ? Math.max(0, pack.buyNum) : -1;
  }

  getGiftAllInfo(): Readonly<GiftPacks['all']> {
    return this.packs.all;
  }

  getGiftBagInfo(): Readonly<GiftPacks['special']> {
    return this.packs.special;
  }

  getGiftRestrictInfo(): Readonly<GiftPacks['limited']> {
    return this.packs.limited;
  }

  override parseData(cmd: number, type: number, data: object): void {
    // These answers are neither stored nor passed on to the base class.
    if (SILENT.includes(cmd as Command)) return;
    // Must come before `follow`, whose judgements read the `get…` fields.
    Object.assign(this, { [`get${cmd}`]: data });
    this.follow(cmd, data);
    super.parseData(cmd, type, data);
  }

  /** Keeps what only the red points need, and brings them up to date. */
  private follow(cmd: number, data: object): void {
    switch (cmd) {
      case 12401:
        this.judgeLoginGifts();
        break;
      case 12404:
        this.judgeTrial();
        break;
      case 12413:
        // The inner assignment merges the reply into what is kept, the outer one copies the whole
        // back into `data`, which `get12413` and the base class share. After `{ list, num: 3 }`, a
        // reply `{ num: 4 }` becomes `{ list, num: 4 }`. The merge is shallow: a new `list`
        // replaces the old one.
        Object.assign(data, Object.assign(this.goodsTasks, data));
        this.judgeTrial();
        break;
      case 12402:
        this.judgeTrial();
        break;
      case 12403: {
        const { state } = data as Partial<AnswerOf<12403>>;
        if (state !== undefined) light(DefConst.RESIDENT_ACTIVE, Number(state) === SIGNED_NOT);
        break;
      }
      case 12409: {
        const { endTime, status } = data as AnswerOf<12409>;
        // `endTime` is in seconds, the server's clock in milliseconds.
        const isRunning = Number(endTime) * 1000 > GameService.getServerTime();
        light(DefConst.NEW_ACTIVE_FIRST_PAY, isRunning && Number(status) === CLAIMABLE);
        break;
      }
      case 12410:
        this.packs.update(data as AnswerOf<12410>);
        break;
      case 13001:
        if (data) this.judgePasses();
        break;
      case 13003:
        // Nothing is judged here; the answer to 13001 does that.
        this.req13001(0);
        break;
    }
  }

  private judgeLoginGifts(): void {
    const isDue = hasLoginGift(this.get12401 ?? {}, today());
    // Undefined means no verdict, and the red point stays as it was.
    if (isDue !== undefined) light(DefConst.NEW_ACTIVE_YWH, isDue);
  }

  private judgeTrial(): void {
    const { get12402: tasks, get12404: box, goodsTasks: goods } = this;
    // `box` and `goods` may still be empty, but without the tasks there is no judgement.
    if (!tasks) return;
    const runs = today() <= GConst.ACTIVITYTIME5;
    light(DefConst.NEW_ACTIVE_WUWEI, runs && isTrialDue({ tasks, box, goods }, today()));
  }

  private judgePasses(): void {
    const judge = use('JudgeRedPoint_Win').getInstance();
    judge.JudgeHomeLandRP();
    for (const [id, key] of Object.entries(PASS_KEYS)) judge.zhanliBGARed(id, key);
  }
}

const classes = provide({ _NeweActive });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
