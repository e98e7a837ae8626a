/*
 * Judges the red points of the handbook, lessons, plans, login days, boxes and trial tower. The
 * functions compare a record kept by a service, or passed in as an answer, with table rows or the
 * player's progress, and switch a point through light. They keep no state, so they can be run
 * again after any answer. Some also return what is due, so that a caller can use the details
 * behind the point. Where a record is required and has not come, the point is left as it was.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { DefConst, type RedPoint } from '@/core/const/DefConst';
import { GConst } from '@/core/const/GConst';
import type { AnswerOf } from '@/core/net/messages';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { entriesOf, light, player } from './store';

const ON = '= > [JudgeRedPoint_Win] ';
/** States of a plan's track. */
const Track = { NOT_BOUGHT: -1, NOTHING_DUE: 0, DUE: 1 } as const;
/** Done, its reward unclaimed. */
const LESSON_FINISHED = 1;
export const Charge = { TOTAL: 1, REPEATED: 2 } as const;

export function checkHandbook(): void {
  const chapter = GameService.activity.maoxianshouceInfo?.zhangjieInfo;
  if (!chapter) return;
  const tasks = Object.entries(chapter.list ?? {}).flatMap(([id, task]) => {
    const row = task && LocalConfig.maoxianshouce_Config.getMaoxianshouceById(task.rwid ?? id);
    // Tasks without a table row are dropped and so do not hold the chapter back.
    return row ? [{ isDone: Number(task.rwval) >= Number(row.type_rwnum), isOpen: Number(task.rw_lq_type) === 0 }] : [];
  });
  // The chapter's own reward needs all the tasks done, claimed or not; a single task lights the
  // point only while its own reward is unclaimed.
  const isChapterDue = Number(chapter.zj_lq_type) === 0 && tasks.every(({ isDone }) => isDone);
  light(DefConst.RP_MX, isChapterDue || tasks.some(({ isDone, isOpen }) => isDone && isOpen));
}

export function checkLessons(): void {
  const states = Object.values(GameService.myDetail.zxGuideInfo ?? {});
  light(
    DefConst.RP_LESSONS,
    states.some((state) => Number(state) === LESSON_FINISHED),
  );
}

/**
 * Payment is checked first: a track that is not bought never reports DUE, even when a reward has
 * been reached.
 */
const trackState = (pay: number, isDue: boolean): number =>
  Number(pay) !== 1 ? Track.NOT_BOUGHT : isDue ? Track.DUE : Track.NOTHING_DUE;

/** The ids of a plan's rows that are unclaimed on its first (0) or second (1) track. */
const unclaimed = (plan: AnswerOf<12407>, track: 0 | 1): string[] =>
  Object.keys(plan.list ?? {}).filter((id) => String(plan.list[id]).split('|')[track] === '0');

export function judgeTouzi(): { role: number; pet: number } {
  const plan = GameService.xshd.get12407;
  if (!plan) return { role: Track.NOT_BOUGHT, pet: Track.NOT_BOUGHT };
  // An id without a table row gives NaN, which no level reaches. For a list entry of '0|1' only
  // the first track is unclaimed, so at level 30 a row with receive 25 makes role DUE if pay is 1.
  const isReached = (id: string) => player().level >= Number(LocalConfig.mXSHD.getTouziInfo(id)?.receive);
  const role = trackState(plan.pay, unclaimed(plan, 0).some(isReached));
  const pet = trackState(plan.pay2, unclaimed(plan, 1).some(isReached));
  light(DefConst.RESIDENT_ACTIVE_TOUZI, role === Track.DUE || pet === Track.DUE);
  return { role, pet };
}

export function judgeSecret(): { shenyuan: number; endless: number } {
  const plan = GameService.xshd.get12416;
  if (!plan) return { shenyuan: Track.NOT_BOUGHT, endless: Track.NOT_BOUGHT };
  // Ids without a table row vanish here instead of failing in the comparisons below.
  const rows = (track: 0 | 1) => unclaimed(plan, track).flatMap((id) => LocalConfig.mXSHD.getSecretInfo(id) ?? []);
  // Without the second track only the first unclaimed row is judged.
  const floors = Number(plan.pay2) === 0 ? rows(0).slice(0, 1) : rows(0);
  const shenyuan = trackState(
    plan.pay,
    floors.some((row) => Number(player().shenyuan_highest) >= row.receive1),
  );
  const endless = trackState(
    plan.pay2,
    rows(1).some((row) => row.receive2 > 0 && Number(GConst.ENDLESS_NIGHTMARE) >= row.receive2),
  );
  light(DefConst.RESIDENT_ACTIVE_SECRET, shenyuan === Track.DUE || endless === Track.DUE);
  return { shenyuan, endless };
}

/** The ids of the claimable login-day rewards. */
export function JudgeDLHD(): number[] {
  const record = GameService.xshd.get12533;
  if (!record) return [];
  // State 1 is left out, and so are days still ahead. On day 3, states of 1 for day 1 and 0 for
  // days 2 and 4 leave only the row of day 2. The result holds row ids, not days.
  const ids = Object.entries(record.list ?? {}).flatMap(([day, state]) => {
    const row = Number(state) === 1 ? undefined : LocalConfig.mTemporaryActivity.getLd01DataByDay(day);
    return row && Number(record.day) >= Number(row.day) ? [row.id] : [];
  });
  light(DefConst.RESIDENT_ACTIVE_DLHD, ids.length > 0);
  return ids;
}

/** The ids of the claimable draw-count rewards. */
export function JudgeXHBX_CHOUKA(): number[] {
  const record = GameService.xshd.get12541;
  if (!record) return [];
  // An id that is absent from count_list does not count as unclaimed; it needs an entry with
  // status 0.
  const isUnclaimed = (id: number) =>
    entriesOf(record.count_list).some((entry) => Number(entry.id) === Number(id) && Number(entry.status) === 0);
  const ids = LocalConfig.huodongInfo
    .getRedBoxDigGiftArr()
    .filter((row) => Number(row.number) <= record.count && isUnclaimed(row.id))
    .map((row) => row.id);
  // The point can be lit while the returned list is empty, because huobi_baoxiang() reaching 1 is
  // enough.
  light(DefConst.RESIDENT_ACTIVE_XHBX, ids.length > 0 || use('huodongRule').I.huobi_baoxiang() >= 1);
  return ids;
}

export function JudgeXHBX_LIBAO(): void {
  const record = GameService.xshd.get12546;
  if (!record) return;
  const free = LocalConfig.huodongInfo.getRedBoxGiftArr().find((row) => Number(row.price) === 0);
  // Only the first row with price 0 is looked at. If the record has no entry for it, the point
  // goes out.
  light(DefConst.RESIDENT_XHBX_GIFT, !!free && Number(record.list?.[free.id]?.num) > 0);
}

export function judgeBoxCharge(kind: number): void {
  const record = GameService.xshd.get12548;
  const rows = LocalConfig.huodongInfo.getRedBoxPayArr(kind);
  if (!record || !rows) {
    console.warn(`${ON}no ${record ? 'table rows' : 'record'} for box charge ${kind}`);
    return;
  }
  const isTotal = kind === Charge.TOTAL;
  const listed = rows.flatMap((row) => {
    const entry = record.list?.[row.id];
    if (!entry && !isTotal) console.error(`${ON}repeat charge ${row.id} is missing from the record`);
    // What makes a row free depends on the kind: a price of 0 for total charges, a number of 0 for
    // repeated ones.
    return entry ? [{ ...entry, isFree: Number(isTotal ? row.price : row.number) === 0 }] : [];
  });
  // The last free row in the record decides alone: with num 2 on one and 0 on a later one, there
  // is no free stock.
  const hasFreeStock = Number(listed.findLast(({ isFree }) => isFree)?.num) > 0;
  light(
    isTotal ? DefConst.RESIDENT_XHBX_PAY : DefConst.RESIDENT_XHBX_REPAY,
    hasFreeStock || listed.some(({ status }) => Number(status) === 1),
  );
}

/**
 * The key is bound when the module loads and the data comes with each answer. An answer without
 * data leaves the point alone.
 */
const judgeTasks = (key: RedPoint) => (data: AnswerOf<12544> | undefined) => {
  if (data)
    light(
      key,
      entriesOf(data.list).some(({ status }) => Number(status) === 1),
    );
};
/** The tasks of the classic box, and those of the box that the server fills. */
export const judgeBoxTasks = judgeTasks(DefConst.RESIDENT_XHBX_TASK);
export const judgeServerBoxTasks = judgeTasks(DefConst.RP_BGACTIVITY_BOX_2);

/**
 * Takes no arguments, so it can follow answers of different kinds, and looks the window up only
 * when called.
 */
export const judgeWelfare = (): void => use('CycleActivity_MWin').judge();

/** A floor of the trial tower has a gift for the player. */
export function judgeTower(): void {
  const { gift_list: gifts, level } = GameService.trialTower.getOverviewData();
  // With gifts { 10: 0, 20: 0 } and level 15, floor 10 is due and floor 20 is not.
  const isDue = ([floor, taken]: [string, unknown]) => Number(taken) === 0 && Number(level) >= Number(floor);
  light(DefConst.RP_TG_REWARD, Object.entries(gifts ?? {}).some(isDue));
}
