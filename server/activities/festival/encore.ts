import { ENCORE_COUNTS, encoreTasks } from '#content/tables/kit/encore';
import { perPlayer } from '#server/api';
import { eventOf, needEvent } from '#server/calendar';
import { refuse, row } from '#server/kit';
import type { Player } from '#server/Player';
import { deeds, LATELY } from '#server/past';
import { Claims } from '#server/shop/gifts';
import { rows } from '#server/tables';
import type { AnswerOf } from '@/core/net/messages';

/** The event that returns: tasks, and passes that open the rewards of some of them. */

const EVENT = 'eventReturn';
const FREE = 101;

export type EncoreDeed = (typeof ENCORE_COUNTS)[number];

class Encore {
  readonly counts = new Map<EncoreDeed, number>([['login', 1]]);
  readonly claims = new Claims();
  readonly passes = new Set<number>();

  constructor(
    readonly start: number,
    isMidGame: boolean,
  ) {
    for (const [deed, count] of isMidGame ? deeds(LATELY) : []) this.counts.set(deed, count);
  }
}

const kept = perPlayer((): { encore: Encore | null } => ({ encore: null }));

function encoreOf(player: Player): Encore {
  const { start } = eventOf(player, EVENT);
  const own = kept(player);
  if (own.encore?.start !== start) own.encore = new Encore(start, player.isMidGame);
  return own.encore;
}

const passOf = (rwid: number) => row('HuoDongZaiLinData.parse_ht_ztfc_01', rwid, 'rwid');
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

export function claimEncore(player: Player, id: unknown): void {
  needEvent(player, EVENT);
  const task = encoreTasks.find((one) => one.id === Number(id)) ?? refuse('请求无效');
  const encore = encoreOf(player);
  if (task.type !== FREE && !encore.passes.has(passOf(task.rwid).id)) refuse('尚未购买通行证');
  encore.claims.take(player, task.id, progressOf(encore, task.id) >= task.peizhi, task.rewards);
}

const soldAs = (payId: number) => rows('HuoDongZaiLinData.parse_ht_ztfc_01').find(({ payid }) => payid === payId)?.id;

export function canBuyPass(player: Player, payId: number): boolean {
  const pass = soldAs(payId);
  return !pass || (eventOf(player, EVENT).isOpen && !encoreOf(player).passes.has(pass));
}

/** Whether a pass was paid for. */
export function buyPass(player: Player, payId: number): boolean {
  const pass = soldAs(payId);
  if (pass) encoreOf(player).passes.add(pass);
  return !!pass;
}

/** Whether a task counts it. */
export function countEncore(player: Player, deed: EncoreDeed, count: number): boolean {
  if (!ENCORE_COUNTS.includes(deed) || !eventOf(player, EVENT).isOpen) return false;
  const { counts } = encoreOf(player);
  counts.set(deed, (counts.get(deed) ?? 0) + count);
  return true;
}
