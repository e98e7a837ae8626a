/*
 * Decides whether the red points of passes and their events are lit, from records that the
 * services hold or that the caller hands in. Verdicts go out through light, and some functions
 * also return them in the form of 1 and -1. hasUnclaimed does the work for the passes of message
 * 13001, while passInPlay picks the keys and the task table that fit judgeEventRewards and
 * judgeEventTasks.
 */
import type { Cell } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { DefConst, type RedPoint } from '@/core/const/DefConst';
import { PASS_POINTS } from '@/core/const/passPoints';
import type { AnswerOf } from '@/core/net/messages';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { entriesOf, light, player } from './store';

const SEASON_LEVELS = 30;
const SEASON_OPENS_AT = 8;
const HOME_PASS = 101;
const TRACKS = [1, 2, 3];

/**
 * Reward states are strings of the form "free|premium", where 0 marks a half that can still be
 * claimed. At level 2, scgift_002 = "1|0" counts only for a VIP.
 */
export function judgeZhanLingJiangli(): boolean {
  const pass = GameService.myDetail.zhanLingInfo;
  if (!pass || !(pass.endTime > 0)) return false;
  // Levels above the reached one are left out, and so are those past the season's end: a pass at
  // level 34 is read up to 30.
  for (let level = 1; level <= Math.min(SEASON_LEVELS, pass.level); level++) {
    const [free, premium] = String(pass[`scgift_${String(level).padStart(3, '0')}`]).split('|');
    if (free === '0' || (premium === '0' && Number(pass.isVIP) === 1)) return true;
  }
  return false;
}

export const judgeZhanLingRenWu = (): boolean =>
  entriesOf(GameService.myDetail.zhanling_hy_info).some((state) => Number(state) === 1);

export function checkZhanLingUp(): void {
  light(DefConst.RP_SC, player().level >= SEASON_OPENS_AT && (judgeZhanLingJiangli() || judgeZhanLingRenWu()));
}

/** 1 for the red point and for the track of the first claimable reward, else -1. */
export function judgeZhanLingCicle(withDeluxe = true): Record<'redPoint' | 'pt' | 'hj' | 'hj2', number> {
  // Without a state this result goes back at once, and the red point keeps its last value.
  const none = { redPoint: -1, pt: -1, hj: -1, hj2: -1 };
  const state = GameService.activity.get_12860();
  if (!state) return none;
  const isOpen = { pt: true, hj: Number(state.isVIP) === 1, hj2: withDeluxe && Number(state.isVIP2) === 1 };
  // Only the first hit counts: rows in the order of the list, and within a row pt before hj before
  // hj2. An id without a configured level compares with NaN and drops out.
  const [track] = Object.entries(state.list ?? {})
    .filter(([id]) => Number(state.level) >= Number(LocalConfig.mZhanling.get_rc_zhanling_dengji_ById(id)?.level))
    .flatMap(([, claimed]) =>
      (['pt', 'hj', 'hj2'] as const).filter((one) => isOpen[one] && Number(claimed[one]) === 0),
    );
  light(DefConst.RP_ZHANLING_CICLE_JL, track !== undefined);
  return track ? { ...none, redPoint: 1, [track]: 1 } : none;
}

/** Undefined when the pass is missing. Nothing can be claimed of one that is over. */
function hasUnclaimed(id: number | string): boolean | undefined {
  // With level 3, payid {1: 1, 2: 1} and reward {1: {1: 1, 2: 0}, 4: {1: 0}}, track 2 of level 1
  // is due; level 4 is not reached yet.
  const pass = GameService.xshd.get13001?.list?.[id];
  if (!pass) return undefined;
  if (!(pass.status > 0)) return false;
  return Object.entries(pass.reward ?? {}).some(
    ([level, states]) =>
      Number(level) >= 1 &&
      Number(level) <= pass.level &&
      TRACKS.some((track) => Number(states?.[track]) === 0 && Number(pass.payid?.[track]) === 1),
  );
}

export function JudgeHomeLandRP(): { redPoint: number } {
  // Without the record this only asks for it and leaves the red point alone, so a caller has to
  // judge again after the answer.
  if (!GameService.xshd.get13001) {
    GameService.xshd.req13001(0);
    return { redPoint: -1 };
  }
  const isDue = hasUnclaimed(HOME_PASS) === true;
  light(DefConst.RESIDENT_ACTIVE_HOMELANDZL, isDue);
  return { redPoint: isDue ? 1 : -1 };
}

export function zhanliBGARed(id: number | string, key: RedPoint): void {
  // A missing pass gives undefined, which must stay apart from false: it leaves the light as it is
  // instead of putting it out.
  const isDue = hasUnclaimed(id);
  if (isDue !== undefined) light(key, isDue);
}

export function judgeEventRewards(key: RedPoint, data: Pick<AnswerOf<12593>, 'list'> | undefined): void {
  if (!data) return;
  light(
    key,
    entriesOf(data.list).some(({ state1, state2 }) => Number(state1) === 1 || Number(state2) === 1),
  );
}

interface EventTasks {
  get_task_by_id(id: number): { gj_open: Cell } | null;
}

/** The events that share their pass's messages: the tasks of the one behind the door, and the keys that it lights. */
export function passInPlay(): { rewards: RedPoint; tasks: RedPoint; tables: EventTasks } {
  // The door event chooses first. Only HUANGHUN_ID looks at the board, and an id that is neither
  // of the two gets the XingHong tables.
  const events = use('huodongRule');
  const current = events.I.getCurrentId();
  const isSands = events.I.boardInPlay() === events.SANDS_ID;
  if (current === events.LINGJIAN_ID) return { ...PASS_POINTS.LJZC, tables: use('LingJianZhanlingData').I };
  if (current !== events.HUANGHUN_ID) return { ...PASS_POINTS.XHMT, tables: use('XingHongZhanlingData').I };
  return { ...PASS_POINTS.XHMT, tables: use(isSands ? 'SandsZhanlingData' : 'FuWengZhanlingData').I };
}

/** A finished task of the premium pass counts only while that pass is active. */
export function judgeEventTasks(
  key: RedPoint,
  data: AnswerOf<12595> | undefined,
  table: EventTasks,
  premium = 0,
): void {
  if (!data) return;
  // A task without a row counts as open, since undefined turns into NaN and not 1.
  const isOpen = (id: number) => Number(premium) === 1 || Number(table.get_task_by_id(id)?.gj_open) !== 1;
  light(
    key,
    entriesOf(data.list).some(({ id, state }) => Number(state) === 1 && isOpen(id)),
  );
}
