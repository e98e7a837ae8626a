/*
 * Keeps a player's progress in a returning event and pays out its task rewards. Deeds arrive
 * through countEncore and bought passes through buyPass, and claimEncore checks both before it
 * lets a reward be taken. All of them share one Encore per player, fetched through encoreOf, which
 * replaces it when the event's start changes and counts the day's login on the way.
 */
import { ENCORE_COUNTS, encoreTasks } from '#content/tables/kit/encore';
import { perPlayer } from '#server/api';
import { eventOf, needEvent } from '#server/calendar';
import { refuse, row } from '#server/kit';
import type { Player } from '#server/Player';
import { deeds, LATELY } from '#server/past';
import { Claims } from '#server/shop/gifts';
import { startOf } from '#server/shop/Purchases';
import { rows } from '#server/tables';
import type { AnswerOf } from '@/core/net/messages';

/** The event that returns: tasks, and passes that open the rewards of some of them. */

const EVENT = 'eventReturn';
const FREE = 101;

export type EncoreDeed = (typeof ENCORE_COUNTS)[number];

class Encore {
  readonly counts = new Map<EncoreDeed, number>();
  /** The last day on which the player came. */
  private day = 0;
  readonly claims = new Claims();
  readonly passes = new Set<number>();

  constructor(
    readonly start: number,
    player: Player,
  ) {
    if (!player.isMidGame) return;
    for (const [deed, count] of deeds(LATELY)) this.counts.set(deed, count);
    // One less than the event day, because encoreOf calls attend right after construction and adds
    // today: on day 5 this sets 4, which becomes 5. It comes after the loop so that it overrides a
    // login count from there.
    this.counts.set('login', eventOf(player, EVENT).day - 1);
  }

  /** Counts the days with a login. */
  attend(): void {
    // Runs on every access to the state, so only the first one of a day may count.
    if (this.day === startOf('day')) return;
    this.day = startOf('day');
    this.counts.set('login', (this.counts.get('login') ?? 0) + 1);
  }
}

const kept = perPlayer((): { encore: Encore | null } => ({ encore: null }));

function encoreOf(player: Player): Encore {
  const { start } = eventOf(player, EVENT);
  const own = kept(player);
  if (own.encore?.start !== start) own.encore = new Encore(start, player);
  own.encore.attend();
  return own.encore;
}

/** Counts today's login, also for those who don't look at the tasks; false while the event doesn't run. */
export function attend(player: Player): boolean {
  // The open check comes first, so a closed event neither creates state nor counts a login.
  return eventOf(player, EVENT).isOpen && !!encoreOf(player);
}

const passOf = (rwid: number) => row('HuoDongZaiLinData.parse_ht_ztfc_01', rwid, 'rwid');
/**
 * A task's deed follows from its position, wrapping around the list: with 5 deeds, the task at
 * index 7 uses the deed at index 2. Reordering either table therefore changes what tasks measure.
 * An unknown id yields 0.
 */
const progressOf = ({ counts }: Encore, task: number): number =>
  counts.get(ENCORE_COUNTS[encoreTasks.findIndex(({ id }) => id === task) % ENCORE_COUNTS.length]!) ?? 0;

export function encoreState(player: Player): AnswerOf<13050> {
  const encore = encoreOf(player);
  const tasks = encoreTasks.map(({ id }) => [
    id,
    { jindu: progressOf(encore, id), statu: Number(encore.claims.has(id)) },
  ]);
  return {
    renwu: Object.fromEntries(tasks),
    pay: Object.fromEntries([...encore.passes].map((pass) => [pass, 1])),
  };
}

export const taskIds = () => encoreTasks.map(({ id }) => id);

export function claimEncore(player: Player, id: unknown): void {
  needEvent(player, EVENT);
  const task = encoreTasks.find((one) => one.id === Number(id)) ?? refuse('请求无效');
  const encore = encoreOf(player);
  // Tasks of the free type skip the pass. For others, the rwid leads to the pass row, whose id is
  // what buyPass stores.
  if (task.type !== FREE && !encore.passes.has(passOf(task.rwid).id)) refuse('尚未购买通行证');
  encore.claims.take(player, task.id, progressOf(encore, task.id) >= task.peizhi, task.rewards);
}

const soldAs = (payId: number) => rows('HuoDongZaiLinData.parse_ht_ztfc_01').find(({ payid }) => payid === payId)?.id;

export function canBuyPass(player: Player, payId: number): boolean {
  const pass = soldAs(payId);
  // A payId that belongs to no pass answers true, so this check doesn't block other purchases.
  return !pass || (eventOf(player, EVENT).isOpen && !encoreOf(player).passes.has(pass));
}

/** Whether a pass was paid for. */
export function buyPass(player: Player, payId: number): boolean {
  const pass = soldAs(payId);
  // The event and repeat checks are in canBuyPass; adding a pass twice leaves the set as it was.
  if (pass) encoreOf(player).passes.add(pass);
  return !!pass;
}

/** Whether a task counts it. */
export function countEncore(player: Player, deed: EncoreDeed, count: number): boolean {
  if (!ENCORE_COUNTS.includes(deed) || !eventOf(player, EVENT).isOpen) return false;
  const { counts } = encoreOf(player);
  // Adds to the earlier total, so count is the increase and not the new value.
  counts.set(deed, (counts.get(deed) ?? 0) + count);
  return true;
}
