import { RETURN_COUNTS, returnTasks, reunions, STRAYS } from '#content/tables/kit/returning';
import { perPlayer } from '#server/api';
import { eventOf, needEvent } from '#server/calendar';
import { refuse } from '#server/kit';
import type { Player } from '#server/Player';
import { deeds, LATELY } from '#server/past';
import { Claims } from '#server/shop/gifts';
import type { AnswerOf } from '@/core/net/messages';

/** Returning players: their tasks, whom they have called back, and what all of them reach together. */

export const [TASKS, REUNIONS] = [3012, 3011];
/** On the whole server. */
const RETURNED = 128;

type Friend = { uid: number; name: string; level: number; huiliu: number };
export type ReturnDeed = (typeof RETURN_COUNTS)[number];

/** Called back before the player's first day here. */
const LATECOMER = { uid: 880001, name: '晚归的旅人', level: 52, huiliu: 1 };
const MADE_UP: readonly Friend[] = [LATECOMER, ...STRAYS];

class Return {
  readonly counts = new Map<ReturnDeed, number>([['login', 1]]);
  /** The team, by their numbers. */
  readonly team = new Set<number>();
  readonly claims = new Claims();

  constructor(
    readonly start: number,
    readonly hasReturned: boolean,
  ) {
    if (!hasReturned) return;
    this.team.add(LATECOMER.uid);
    for (const [deed, count] of deeds(LATELY)) this.counts.set(deed, count);
  }
}

const kept = perPlayer((): { state: Return | null } => ({ state: null }));

function returnOf(player: Player): Return {
  const { start } = eventOf(player, TASKS);
  const own = kept(player);
  // The mid-game account counts as a returning player.
  if (own.state?.start !== start) own.state = new Return(start, player.isMidGame);
  return own.state;
}

/** As others see that player now. */
function friendOf({ server }: Player, uid: number): Friend | undefined {
  const other = server.find(uid);
  if (!other) return MADE_UP.find((one) => one.uid === uid);
  return { uid, name: other.detail.name, level: other.detail.level, huiliu: Number(returnOf(other).hasReturned) };
}

/** All players of the server see the same number, and the same friends in it whoever has called them back. */
function returned({ server }: Player): number {
  const teams = [...server.players.values()].map((one) => returnOf(one).team);
  return RETURNED + MADE_UP.filter(({ uid, huiliu }) => huiliu === 1 && teams.some((team) => team.has(uid))).length;
}

export function returnState(player: Player): AnswerOf<12710> {
  const { counts, team, claims, hasReturned } = returnOf(player);
  const friends = [...team].flatMap((uid) => friendOf(player, uid) ?? []);
  const tasks = returnTasks.flatMap(({ id, num }, i) => {
    const deed = RETURN_COUNTS[i]!;
    // Only who has returned can invite.
    if (deed === 'invite' && !hasReturned) return [];
    const jindu = deed === 'invite' ? team.size : (counts.get(deed) ?? 0);
    return [[id, { id, jindu, status: claims.status(id, jindu >= num) }] as const];
  });
  const jindu = returned(player);
  const together = reunions.map(({ id, num }) => [id, { id, jindu, status: claims.status(id, jindu >= num) }]);
  return {
    huiliu: Number(hasReturned),
    list: Object.fromEntries([...tasks, ...together]),
    friends: Object.fromEntries(friends.map(({ name, level, huiliu }, i) => [i + 1, { name, level, huiliu }])),
    huiliu_num_pf: jindu,
  };
}

export const taskIds = () => [...returnTasks, ...reunions].map(({ id }) => id);

export function claimReturn(player: Player, id: unknown): void {
  const row = [...returnTasks, ...reunions].find((one) => one.id === Number(id)) ?? refuse('请求无效');
  needEvent(player, reunions.includes(row) ? REUNIONS : TASKS);
  const status = returnState(player).list[row.id]?.status;
  returnOf(player).claims.take(player, row.id, status === 1, row.gift);
}

/** The player with that code, on this server or among those who are still away. */
export function findFriend(player: Player, code: unknown): Friend {
  needEvent(player, TASKS);
  const uid = Number.parseInt(String(code), 10);
  const { hasReturned, team } = returnOf(player);
  if (!hasReturned) refuse('只有回流玩家可以邀请');
  if (uid === player.id) refuse('不能邀请自己');
  if (team.has(uid)) refuse('已经在队伍中');
  return friendOf(player, uid) ?? refuse('没有找到该玩家');
}

/** Both are in one team then, which counts for both. Answers the other one if he plays on this server. */
export function invite(player: Player, code: unknown): Player | undefined {
  const { uid } = findFriend(player, code);
  returnOf(player).team.add(uid);
  const other = player.server.find(uid);
  if (other) returnOf(other).team.add(player.id);
  return other;
}

/** Whether a task counts it. */
export function countReturn(player: Player, deed: ReturnDeed, count: number): boolean {
  if (!RETURN_COUNTS.includes(deed) || !eventOf(player, TASKS).isOpen) return false;
  const { counts } = returnOf(player);
  counts.set(deed, (counts.get(deed) ?? 0) + count);
  return true;
}
