import { DefConst } from '@/core/const/DefConst';
import type { AnswerOf } from '@/core/net/messages';
import { type Provided, provide, use } from '@/core/registry';
import { serviceWith } from '@/core/services/requests';
import { conditionsHold, GiftPacks, isPackRed } from './GiftPacks';
import { residentRequests } from './residentMessages';

const KEPT = [12403, 12407, 12409, 12416, 12533, 12541, 12546, 12548, 13001] as const;
const PASS_KEYS = { 102: DefConst.RES_ACTIVE_102, 103: DefConst.RES_ACTIVE_103, 104: DefConst.RES_ACTIVE_104 };

// TODO(activities): a stand-in with only the requests and records that other features need so far.
/** Activities of new players and those that stay. */
export class _NeweActive extends serviceWith(residentRequests) {
  get12403: { state: number } | null = null;
  get12409: { endTime: number; status: number } | null = null;
  get12407: AnswerOf<12407> | null = null;
  get12416: AnswerOf<12416> | null = null;
  get12533: AnswerOf<12533> | null = null;
  get12541: AnswerOf<12541> | null = null;
  get12546: AnswerOf<12546> | null = null;
  get12548: AnswerOf<12548> | null = null;
  get13001: AnswerOf<13001> | null = null;
  readonly libaoDisplayConditions = conditionsHold;
  readonly libaoRed = isPackRed;
  private readonly packs = new GiftPacks();

  constructor() {
    super();
    this.listenSocketCmd(...KEPT, 12401, 12402, 12410, 12413, 12414, 12544, 13038);
  }

  /** Purchases left of a gift; -1 while the gift list doesn't have it. */
  getBuyIDNum(id: number): number {
    const pack = this.packs.all[id];
    return pack ? Math.max(0, pack.buyNum) : -1;
  }

  getGiftBagInfo(): Readonly<GiftPacks['special']> {
    return this.packs.special;
  }

  getGiftRestrictInfo(): Readonly<GiftPacks['limited']> {
    return this.packs.limited;
  }

  override parseData(cmd: number, type: number, data: object): void {
    if ((KEPT as readonly number[]).includes(cmd)) Object.assign(this, { [`get${cmd}`]: data });
    if (cmd === 12410) this.packs.update(data);
    if (cmd === 13001 && data) this.judgePasses();
    super.parseData(cmd, type, data);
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
