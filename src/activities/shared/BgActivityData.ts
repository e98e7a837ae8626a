/*
 * Keeps the server's latest answers about its activities and turns them into red points. An answer
 * arrives in `keep`, which stores it and then runs the judge listed for its number. The judge
 * compares the stored state with the design tables inherited from `BackendTables` and sets its red
 * points through `light`. `allRedWeb` starts this round by asking for the state of the pages that
 * are on. Many values pass through `Number`, so missing ones become NaN and fail the comparisons.
 */
import { toInt } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { isValid, list } from '@/config/archive/store';
import type { CollaborationTaskRow } from '@/config/tables/TemporaryActivityConfig';
import { DefConst, type RedPoint } from '@/core/const/DefConst';
import { GEvent } from '@/core/events/GEvent';
import type { AnsweredIn, AnswerOf } from '@/core/net/messages';
import { type Provided, provide, use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { keepAnswers, keeping } from '@/core/services/shared';
import { BackendTables } from './BackendTables';
import { BgActivityConst } from './BgActivityConst';
import { backendMessages, type ServerActivity } from './backendMessages';

/**
 * The `jltype` of a free daily pack.
 */
const FREE = 101;
const PERSONAL = 1;
const OF_ALL = 2;
/**
 * These two are values of `type` both in the recharge table and in answer 13034, so they must
 * match on both sides.
 */
const ALL_RECHARGES = 1;
const DAY_BY_DAY = 2;
const OF_THE_SERVER = 0;
const OWN_TASKS = 1;
/** Pays a draw of the anniversary. */
const ANNIVERSARY_TOKEN = 210058;
const ON = '= > [BgActivityData] ';

/** Judges answer 1 for what calls for attention and -1 for what doesn't. */
type Verdict = 1 | -1;

const light = (key: RedPoint, on: boolean) => GameService.myDetail.redP.redPChange(key, Number(on));

/** The activities that the server switches on, their tables, what it last answered about them, and their red points. */
export class BgActivityData extends keeping(backendMessages, BackendTables) {
  private static made: BgActivityData | null = null;

  /**
   * Created at the first use and shared from then on. The constructor registers a listener, so a
   * second instance would judge the same event again.
   */
  static get I(): BgActivityData {
    return (this.made ??= new BgActivityData());
  }

  /** By reply: the red points that follow it. */
  private readonly judges: Readonly<Record<number, () => void>> = {
    12530: () => void this.judgeRedPoint_BGACTIVITY_KRMD(),
    // 12532 brings `open`, which is part of the same verdict as the bounties in 12530, so either
    // answer judges both.
    12532: () => void this.judgeRedPoint_BGACTIVITY_KRMD(),
    12550: () => void this.judgeRedPoint_BGACTIVITY_2(),
    12565: () => this.judgeDailyPacks(),
    12567: () => this.judgeRechargeDays(),
    12710: () => this.Judge_REFLOW_Req(),
    13020: () => this.Judge_BGC_BOX_PetReq(),
    13034: () => {
      // An answer without a type tells of both.
      const type = toInt(this.get13034()!.type);
      // Type 1 passes this test alone and type 2 only the next one.
      if (type !== DAY_BY_DAY) this.Judge_BGA_BOX_PAY();
      if (type !== ALL_RECHARGES) this.Judge_BGA_BOX_REPAY();
    },
    13036: () => this.Judge_BGA_BOX_GIFT(),
    13221: () => this.Judge_Anniversary_Req(),
  };

  constructor() {
    super();
    // What pays a wish may be taken after the new state has come.
    GEvent.event.regist(GEvent.BGA_YDHD_UPDATE_HUOBI, () => this.get13020() && this.Judge_BGC_BOX_PetReq(), this);
  }

  /**
   * Storing comes first because the judges take no argument: they read the answer back through the
   * getters and would otherwise judge the previous one. Numbers without a judge are just stored.
   */
  override keep<C extends AnsweredIn<typeof backendMessages>>(cmd: C, reply: AnswerOf<C>): void {
    super.keep(cmd, reply);
    this.judges[cmd]?.();
  }

  get2037_byid(id: number): ServerActivity | null {
    return this.get2037()?.list[id] ?? null;
  }

  /**
   * A page that the server doesn't list counts as off.
   */
  check2037_2byid(id: number): boolean {
    return Number(this.get2037_byid(id)?.status) === 1;
  }

  /** Asks for what the red points of the pages that are on depend on. */
  allRedWeb(): void {
    const { BGA, party } = GameService;
    // Functions, so that building this object sends nothing; only the pages that are on get asked
    // for.
    const states = {
      [BgActivityConst.PAGE_1]: () => BGA.req12550(0),
      [BgActivityConst.PAGE_2]: () => party.req_12845(0, 0),
      [BgActivityConst.PAGE_3]: () => party.req_12830(0),
      [BgActivityConst.PAGE_5]: () => party.req_12801(),
      [BgActivityConst.PAGE_6]: () => party.req_12803(0),
      [BgActivityConst.PAGE_7]: () => party.req_12840(0),
      [BgActivityConst.PAGE_11]: () => party.req_12832(),
      [BgActivityConst.PAGE_12]: () => BGA.req12565(0),
      [BgActivityConst.PAGE_13]: () => BGA.req12567(0),
      [BgActivityConst.PAGE_14]: () => {
        BGA.req12530();
        BGA.req12532(0);
      },
    };
    for (const [page, ask] of Object.entries(states)) if (this.check2037_2byid(Number(page))) ask();
  }

  /** The fourteen-day sign-in. */
  judgeRedPoint_BGACTIVITY_2(): { redPoint: Verdict } {
    // Without an answer it asks for one and leaves the red point as it is. The reply comes in
    // through `keep`, which calls this again.
    const record = this.get12550();
    if (!record) {
      GameService.BGA.req12550(0);
      return { redPoint: -1 };
    }
    // On day 3 with days 1 to 4 listed and only day 1 claimed, day 2 is due. Day 4 isn't, as 3 is
    // below 4. A day without a row in the table is never due.
    const isDue = Object.entries(record.list ?? {}).some(
      ([day, state]) => Number(state) !== 1 && Number(record.day) >= Number(this.getLd01DataByDay(day)?.day),
    );
    // A `click` of 0 lights the red point even with nothing to claim.
    const redPoint = Number(record.click) === 0 || isDue;
    light(DefConst.RP_BGACTIVITY_2, redPoint);
    return { redPoint: redPoint ? 1 : -1 };
  }

  /** The bounties of the player and of all players. */
  judgeRedPoint_BGACTIVITY_KRMD(): { person: Verdict; team: Verdict; redPoint: Verdict } {
    const record = this.get12530();
    if (!record?.list) return { person: -1, team: -1, redPoint: -1 };
    // An unknown task gives NaN, so a bounty that waits for it stays closed.
    const needOf = (task: number) => Number(LocalConfig.mTemporaryActivity.getRenwuData()?.[task]?.need);
    // What comes first is always a bounty of one's own.
    const isOpen = ({ open }: CollaborationTaskRow) =>
      !Number(open) || Number(record.single_num) >= needOf(Number(open));
    // Tests one track: the row must be open, not marked 1 in `list`, and its `need` reached. A row
    // missing from `list` counts as unclaimed.
    const hasReward = (track: number, count: number) =>
      (LocalConfig.mTemporaryActivity.getGiftArrayByType(track) ?? []).some(
        (row) => isOpen(row) && Number(record.list[row.id]) !== 1 && Number(count) >= Number(row.need),
      );
    const person = hasReward(PERSONAL, record.single_num);
    const team = hasReward(OF_ALL, record.muti_num);
    // Until 12532 is answered, `open` is taken as 1, so the page doesn't count as new.
    const isNew = Number(this.get12532()?.open ?? 1) === 0;
    const isDue = person || team || isNew;
    // Two windows show the page.
    for (const key of [DefConst.RP_BGACTIVITY_14, DefConst.RESIDENT_ACTIVE_KRMD] as const) light(key, isDue);
    // `redPoint` can be 1 while both tracks are -1, when only `isNew` holds.
    return { person: person ? 1 : -1, team: team ? 1 : -1, redPoint: isDue ? 1 : -1 };
  }

  /** The free pack of the festival box. */
  Judge_BGA_BOX_GIFT(): void {
    const record = this.get13036();
    const packs = this.get_ht_ydhd_libao_Arr();
    // With the answer or the packs missing, the red point keeps its last state instead of going
    // off.
    if (!isThere(record, 'Judge_BGA_BOX_GIFT BgActivityData.I.get13036()')) return;
    if (!isThere(packs[0], 'Judge_BGA_BOX_GIFT table_arr')) return;
    const free = packs.find(({ price }) => toInt(price) === 0);
    light(DefConst.RP_BGACTIVITY_BOX_3, !!free && Number(record.list?.[free.id]?.num) > 0);
  }

  /** The rewards for all recharges together. */
  Judge_BGA_BOX_PAY(): void {
    this.judgeRecharges(ALL_RECHARGES, DefConst.RP_BGACTIVITY_BOX_4, 'JudgeXHBX_PAY');
  }

  /** The rewards for recharging day by day. */
  Judge_BGA_BOX_REPAY(): void {
    this.judgeRecharges(DAY_BY_DAY, DefConst.RP_BGACTIVITY_BOX_5, 'JudgeXHBX_REPAY');
  }

  /** The wish pool: one key for wishes that the player can pay, one for rewards to claim. */
  Judge_BGC_BOX_PetReq(): void {
    // Set before the record is looked at, since it depends on the rule's count of wishes.
    light(DefConst.RP_BGACTIVITY_BOX_1, use('huodongRule').I.choujian_huodong() > 0);
    const record = this.get13020();
    // A stage is due when it is marked 0 and the count has reached its `leichou`: a count of 30
    // meets 30 but not 31.
    const isDue = Object.entries(record?.reward ?? {}).some(
      ([stage, taken]) =>
        Number(taken) === 0 && Number(record?.count) >= Number(this.get_ht_ydhd_choujiang2_ById(stage)?.leichou),
    );
    light(DefConst.RP_BGACTIVITY_BOX_1_1, isDue);
  }

  /** The tasks of a player who has come back, and what all of them earn together. */
  Judge_REFLOW_Req(): void {
    // The ids of both tables are looked up in this one list, so an id used in both would share its
    // state.
    const states = this.get12710()?.list;
    // `some` stops at the first task to claim, so the log ends there too. A task without a state
    // is logged as 0.
    const isDue = list(this.get_ht_return_data(OWN_TASKS), isValid).some(({ id }, position) => {
      const status = toInt(states?.[id]?.status) || 0;
      console.log(`回流任务：${position} ${status}`);
      return status === 1;
    });
    light(DefConst.RP_REFLOW, isDue);
    const reunions = list(this.get_ht_return_data(OF_THE_SERVER), isValid);
    light(
      DefConst.RP_SVR_REFLOW,
      reunions.some(({ id }) => toInt(states?.[id]?.status) === 1),
    );
  }

  Judge_Anniversary_Req(): void {
    const record = this.get13221();
    // Entries are matched to rows by place: the third has `i` 2 and takes its `number` from row 3.
    // With 20 there, a count of 20 is enough.
    const isDue = Object.values(record?.count_list ?? {}).some(
      ({ status }, i) =>
        !Number(status) && Number(record?.count) >= Number(this.get_hd_ht_choujiang03_ById(i + 1)?.number),
    );
    // One token in the bag is enough, even with no reward to claim.
    light(DefConst.RP_ANNIVERSARY, isDue || GameService.bag.getItemcountByBaseid(ANNIVERSARY_TOKEN) > 0);
  }

  /**
   * The shared body of both recharge judges. `type` selects the rows and also the column that
   * marks the free one: `price` for all recharges together, `number` for day by day.
   */
  private judgeRecharges(type: number, key: RedPoint, name: string): void {
    const record = this.get13034();
    const rows = this.getRedBoxPayArr(type);
    if (!isThere(record, `${name} BgActivityData.I.get13034()`) || !isThere(rows, `${name} table_arr`)) return;
    let free: { num?: number } | undefined;
    let isDue = false;
    for (const row of rows) {
      const entry = record.list?.[row.id];
      // A row without a state is skipped for both types, but reported only for day by day.
      if (!entry) {
        if (type === DAY_BY_DAY) console.error(`${ON}${name} 有一项为空 为空`, record.list, row.id);
        continue;
      }
      // The loop doesn't stop at the first reward to claim, so every listed row gets its state
      // checked and the free one is found wherever it stands.
      isDue ||= Number(entry.status) === 1;
      if (toInt(type === ALL_RECHARGES ? row.price : row.number) === 0) free = entry;
    }
    light(key, isDue || Number(free?.num) > 0);
  }

  /** A free pack is left today. */
  private judgeDailyPacks(): void {
    // A missing answer or a pack without a count puts the red point out.
    const left = this.get12565()?.list;
    const free = list(this.ht_mrth_02).filter(({ jltype }) => Number(jltype) === FREE);
    light(
      DefConst.RP_BGACTIVITY_12,
      free.some(({ id }) => Number(left?.[id]?.count) > 0),
    );
  }

  private judgeRechargeDays(): void {
    // Only an explicit 0 is unclaimed here; a row missing from `list` gives NaN and isn't due. On
    // day 5 a row with `days` 5 already is.
    const record = this.get12567();
    const isDue = list(this.ht_mrlc20_02).some(
      ({ id, days }) => Number(record?.list?.[id]) === 0 && Number(record?.day) >= Number(days),
    );
    light(DefConst.RP_BGACTIVITY_13, isDue);
  }
}

/**
 * Narrows the type for the caller and logs what was missing; the caller still has to return by
 * itself.
 */
function isThere<T>(found: T, name: string): found is NonNullable<T> {
  if (!found) console.warn(`${ON}${name} 为空`);
  return !!found;
}

// Passes a function, so `I` is read when that function is called.
keepAnswers(backendMessages, () => BgActivityData.I);

const classes = provide({ BgActivityData });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
