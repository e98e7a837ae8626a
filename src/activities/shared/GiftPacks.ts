/*
 * Turns the server's pack list into the packs of two tabs and sets a red point for each tab.
 * `update` rebuilds the maps first, because the red points are judged from them. The conditions
 * above the class decide whether a pack in `open2` terms may show.
 */
import { toInt, toParts, toTime } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { S_GiftBagLaunch } from '@/config/tables/S_GiftBagLaunch';
import { DefConst, type RedPoint } from '@/core/const/DefConst';
import type { AnswerOf } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';

const SPECIAL_TAB = 1;
const LIMITED_TAB = 2;
const RED_WHILE_LEFT = 1;
const RED_UNTIL_SEEN = 2;
const FIRST_RED_LEVEL = 10;
const STAGES = 5;

const player = () => GameService.myDetail.myDetail;

/**
 * Keyed by the kind of condition. For "4" the table's value is a hundred times `pay_ingot`: 3000
 * asks for 30.
 */
const CONDITIONS = new Map<string, (value: string) => boolean>([
  ['1', (level) => Number(player().level) >= toInt(level)],
  ['2', (days) => Number(player().login_day) >= toInt(days)],
  ['3', (stages) => clearedStages() >= toInt(stages)],
  ['4', (paid) => Number(player().pay_ingot) >= toInt(paid) / 100],
  ['6', isWithin],
]);

/** Stages of the dungeon that were cleared in the first cycle; all of them from the second on. */
function clearedStages(): number {
  const record = GameService.copy.dungeonsInfo;
  // NaN fails every comparison, so a condition on stages doesn't hold until the record is there.
  if (!record) return Number.NaN;
  if (Number(record.dxc_highest_zhoumu) > 1) return Number.POSITIVE_INFINITY;
  // A `dxc_highest_zhangjie` of 3 and a `dxc_highest_guanqia` of 2 give 5 * 2 + 2 = 12.
  return STAGES * (Number(record.dxc_highest_zhangjie) - 1) + Number(record.dxc_highest_guanqia);
}

function isWithin(period: string): boolean {
  const [start, end] = toParts(period, '-');
  const now = GameService.getServerTime();
  // Both ends are exclusive, and a period without an end never holds.
  return end !== undefined && now > toTime(start) && now < toTime(end);
}

/**
 * An unknown kind doesn't hold, so a pack that names one stays closed.
 */
export const conditionHolds = (kind: string, value: string): boolean => CONDITIONS.get(kind)?.(value) ?? false;

export const conditionsHold = (open2: string): boolean =>
  toParts(open2, '|').every((condition) => {
    const [kind = '', value = ''] = toParts(condition);
    return conditionHolds(kind, value);
  });

/**
 * Under rule 1 anything but 0 counts as left. Passing rule 2 for a pack whose own `hongdian`
 * differs gives false, as `rebuild` sets `isRed` only for its own 2.
 */
export const isPackRed = (pack: S_GiftBagLaunch, rule = pack.hongdian): boolean =>
  rule === RED_WHILE_LEFT ? pack.buyNum !== 0 : rule === RED_UNTIL_SEEN && pack.isRed;

/** The gift packs on sale, rebuilt from every pack list. The records are pooled: keep ids, not records. */
export class GiftPacks {
  all: Record<string, S_GiftBagLaunch> = {};
  /** By `bagtype`. */
  special: Record<number, S_GiftBagLaunch[]> = {};
  limited: Record<string, S_GiftBagLaunch> = {};

  update({ list, red_list }: AnswerOf<12410>): void {
    console.log('= > [_NeweActive] update libaotoufang');
    if (list) this.rebuild(list, red_list ?? {});
    // An answer without a list keeps the packs but puts both red points out.
    const mayBeRed = Boolean(list) && Number(player().level) >= FIRST_RED_LEVEL;
    const light = (key: RedPoint, packs: readonly S_GiftBagLaunch[]) =>
      GameService.myDetail.redP.redPChange(key, Number(mayBeRed && packs.some((pack) => isPackRed(pack))));
    light(DefConst.RP_THLB, Object.values(this.special).flat());
    light(DefConst.RP_XDLB, Object.values(this.limited));
  }

  private rebuild(list: Record<string, number>, seen: Record<string, number>): void {
    // The old records go back before new ones are taken, so a record held elsewhere may soon
    // describe another pack.
    for (const pack of Object.values(this.all)) LocalConfig.mPay.recycle_S_GiftBagLaunch(pack);
    this.all = {};
    this.special = {};
    this.limited = {};
    for (const [id, left] of Object.entries(list)) {
      const pack = LocalConfig.mPay.getGiftBagLaunch(id);
      if (!pack) continue;
      pack.buyNum = Number(left);
      pack.isRed = Number(seen[id]) === 0 && pack.hongdian === RED_UNTIL_SEEN;
      this.all[id] = pack;
    }
    const packs = Object.values(this.all);
    // Needs all packs loaded, hence the second loop. A pack that another names in `open` stays in
    // its row whatever its own state.
    const opened = new Set(packs.map(({ open }) => Number(open)));
    for (const pack of packs) {
      const isSoldOut = pack.buyNum === 0;
      const isSpent = isSoldOut && pack.xiaoshi === 1;
      if (pack.fenye === SPECIAL_TAB) {
        // Created before the test below, so a `bagtype` can have an empty row.
        const row = (this.special[pack.bagtype] ??= []);
        if (opened.has(Number(pack.id)) || isSpent || conditionsHold(pack.open2)) row.push(pack);
      } else if (pack.fenye === LIMITED_TAB && !isSpent && !(isSoldOut && pack.quotatype === '0')) {
        // This tab doesn't check `open2`.
        this.limited[pack.id] = pack;
      }
    }
  }
}
