/*
 * Runs a wishing well in which the player picks one grand and seven luxury prizes and then pays
 * for one or ten wishes. wellOf holds the state for one run of the event. Each wish raises the
 * count, which feeds the grand prize's odds, the guaranteed luxury prize and the stages that
 * claimStage pays out. Picks have to be complete before wishing, and wins are recorded after each
 * single wish, so the limits also hold within a batch of ten.
 */
import { perPlayer } from '#server/api';
import { award } from '#server/award';
import { eventOf, needEvent } from '#server/calendar';
import { refuse, row } from '#server/kit';
import type { Player } from '#server/Player';
import { rows } from '#server/tables';
import type { WishRow } from '@/activities/shared/backendRows';
import type { AnswerOf } from '@/core/net/messages';
import { random } from '@/engine/random';
import { byOdds, LOT } from './draws';

/** The wishing well: the player chooses what can be won, and its odds rise with the wishes. */

export const EVENT = 3002;
const [GRAND, LUXURY, COMMON] = [1, 2, 3];
/**
 * How many prizes have to be picked of each kind. choose accepts exactly this number, and a kind
 * that is missing here is refused.
 */
export const PICKS = { [GRAND]: 1, [LUXURY]: 7 } as const;
const PET_RULES = 2;
const LAST_STAGE = 6;
const IN_TEN_THOUSAND = 10_000;
/** Below the first stage. */
const FIRST_ODDS = 5;

class Well {
  count = 0;
  /** Chosen prizes by kind, in their order. */
  readonly picks: Record<number, number[]> = { [GRAND]: [], [LUXURY]: [] };
  readonly won = new Map<number, number>();
  readonly claimed = new Set<number>();
  hasGrand = false;

  constructor(
    readonly start: number,
    isMidGame: boolean,
  ) {
    if (!isMidGame) return;
    this.count = 27;
    // Relies on the table having at least two grand prizes and, for the win noted below, at least
    // five luxury ones.
    this.picks[GRAND] = [prizes(GRAND)[1]!.id];
    this.picks[LUXURY] = prizes(LUXURY)
      .slice(0, PICKS[LUXURY])
      .map(({ id }) => id);
    this.won.set(this.picks[LUXURY]![4]!, 1);
  }
}

const prizes = (type: number) =>
  (rows('BgActivityData.ht_ydhd_choujiang1') as readonly WishRow[]).filter((prize) => prize.type === type);

const kept = perPlayer((): { well: Well | null } => ({ well: null }));

export function wellOf(player: Player): Well {
  const { start } = eventOf(player, EVENT);
  const own = kept(player);
  if (own.well?.start !== start) own.well = new Well(start, player.isMidGame);
  return own.well;
}

export function wishState(player: Player): AnswerOf<13020> {
  const { count, picks, won, claimed, hasGrand } = wellOf(player);
  const timesWon = (ids: readonly number[]) => Object.fromEntries(ids.map((id) => [id, won.get(id) ?? 0]));
  const stages = rows('BgActivityData.ht_ydhd_choujiang2').map(({ id }) => [id, Number(claimed.has(id!))]);
  return {
    ...{ count, biggest: Number(hasGrand), reward: Object.fromEntries(stages) },
    type_1_pick: timesWon(picks[GRAND]!),
    type_2_pick: timesWon(picks[LUXURY]!),
    pick2Arr: picks[LUXURY]!.map((id) => ({ id, value: won.get(id) ?? 0 })),
  };
}

export function choose(player: Player, type: unknown, list: Readonly<Record<number, number>>): void {
  needEvent(player, EVENT);
  const kind = Number(type) as keyof typeof PICKS;
  // The ids are the keys of the list and its values are ignored. Keys can't repeat, so no prize is
  // picked twice, and number-like keys come out in ascending order.
  const wanted = Object.keys(list).map(Number);
  const known = prizes(kind).map(({ id }) => id);
  if (!PICKS[kind] || wanted.length !== PICKS[kind] || !wanted.every((id) => known.includes(id))) refuse('请求无效');
  const well = wellOf(player);
  // Once the grand prize was won or the last stage claimed, the pick is fixed, as that stage pays
  // out whatever is picked.
  if (kind === GRAND && (well.hasGrand || well.claimed.has(LAST_STAGE))) refuse('已获得珍稀大奖');
  well.picks[kind] = wanted;
}

function oddsOf({ count }: Well): number {
  const reached = rows('BgActivityData.ht_ydhd_choujiang2').filter(({ leichou }) => leichou! <= count);
  // Takes the last stage reached, which needs the rows in ascending order of leichou. The odds are
  // parts of ten thousand, so before the first stage 5 means 0.05 percent.
  return Number(reached.at(-1)?.jindu ?? FIRST_ODDS);
}

/**
 * A time of 0 or less sets no limit.
 */
const isLeft = ({ won }: Well, { id, time }: WishRow): boolean => time <= 0 || (won.get(id) ?? 0) < time;

function wishOnce(well: Well): WishRow {
  // Counted before the odds are read, so a wish that reaches a stage already has that stage's
  // odds.
  well.count++;
  const [grand] = well.picks[GRAND]!.map((id) => row('BgActivityData.ht_ydhd_choujiang1', id));
  if (grand && !well.hasGrand && random() * IN_TEN_THOUSAND < oddsOf(well)) {
    well.hasGrand = true;
    return grand;
  }
  const luxuries = well.picks[LUXURY]!.map((id) => row('BgActivityData.ht_ydhd_choujiang1', id)).filter((prize) =>
    isLeft(well, prize),
  );
  const isDue = well.count % row('BgActivityData.ht_ydhd_choujiang3', PET_RULES).num_baodi === 0;
  // On every num_baodi-th wish only the luxury prizes are in the pool; with 10 these are the
  // wishes 10, 20 and so on. When all of them are used up, the common ones step in, so the pool
  // isn't left with nothing to give.
  const pool = isDue && luxuries.length ? luxuries : [...luxuries, ...prizes(COMMON)];
  return byOdds(pool, ({ gailv1 }) => gailv1);
}

/** The ids of the prizes. */
export function wish(player: Player, times: unknown): number[] {
  needEvent(player, EVENT);
  const well = wellOf(player);
  const count = Number(times);
  if (count !== 1 && count !== 10) refuse('请求无效');
  if (!well.picks[GRAND]!.length || !well.picks[LUXURY]!.length) refuse('请选择奖池奖励后再进行抽奖');
  // The whole batch is paid in one go after all other checks, so ten wishes are never cut short
  // for want of items.
  if (!player.spend([[LOT, count]])) refuse('所需道具不足!', { list: [] });
  return Array.from({ length: count }, () => {
    const prize = wishOnce(well);
    // Must be noted before the next wish of the batch, since isLeft reads it to drop prizes that
    // have reached their limit.
    well.won.set(prize.id, (well.won.get(prize.id) ?? 0) + 1);
    player.gain([[prize.goods_id, prize.goods_num]]);
    return prize.id;
  });
}

export function claimStage(player: Player, id: unknown): void {
  needEvent(player, EVENT);
  const stage = row('BgActivityData.ht_ydhd_choujiang2', id);
  const well = wellOf(player);
  if (well.claimed.has(stage.id)) refuse('已领取');
  if (well.count < stage.leichou) refuse('条件未达成');
  if (stage.id === LAST_STAGE) {
    // The last stage gives the picked grand prize instead of an item from its own row, so it can't
    // be claimed before one is picked.
    const [grand] = well.picks[GRAND]!;
    if (!grand) refuse('请先选择珍稀大奖');
    const { goods_id, goods_num } = row('BgActivityData.ht_ydhd_choujiang1', grand);
    award(player, [[goods_id, goods_num]]);
  } else award(player, [[stage.goods_id, stage.goods_num]]);
  well.claimed.add(stage.id);
}
