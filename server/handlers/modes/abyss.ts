/*
 * Runs the abyss from the entry to the rewards. A request to fight is checked, paid and started;
 * when the floor is cleared, `markCleared` raises the player's highest floor, and that number
 * decides which floors, gifts and weekly box are within reach. The first clear of a floor is also
 * kept for the whole server, where it can open a milestone for everybody. What has been taken is
 * kept per player in `abyssProgress`.
 */
import { FLOORS } from '#content/tables/kit/abyss';
import { on, onNewDay, perPlayer, perServer } from '#server/api';
import { award } from '#server/award';
import { refreshQuest } from '#server/city/quests';
import { onDeed } from '#server/deeds';
import { count, refuse, renew, row } from '#server/kit';
import { needFeature } from '#server/locks';
import { entryOf, partyAfterSwap, recordFloor, rival } from '#server/modes/ranks/ranks';
import type { Player } from '#server/Player';
import { startOf } from '#server/shop/Purchases';
import { rows } from '#server/tables';
import { abyss } from '#server/world/modes/abyss';
import { checkEntry, startRun } from '#server/world/runs';
import { Cmd } from '@/core/net/messages';
import type { MilestoneRecord } from '@/core/player/rankBoards';
import { doubleArr, giftForSex, PAGE, REWARDS, rewardState, STAMINA_A_RUN } from '@/modes/abyss/abyssRules';
import { Reward, WEEKLY_BOX } from '@/modes/abyss/milestones';

/** The lightless abyss: its floors, their gifts, the weekly box, and the milestones. */

const STAMINA = 210005;
const MILESTONES = 'wuguangshenyuan_levelrewards';
/** Made-up players have taken the milestones down to this floor. */
const RIVALS_REACH = 28;
/** Gifts that the mid-game account has left to take. */
const UNTAKEN = 2;

/**
 * A role without the field counts as 0, which means that no floor is cleared yet.
 */
const highestOf = (player: Player): number => Number(player.detail.shenyuan_highest) || 0;

/**
 * With 10 floors cleared, `takenGifts` starts as 1 to 8, so the gifts of floors 9 and 10 are left,
 * and `select` is 11 unless FLOORS is lower. A `boxWeek` of -1 matches no week's start, so the box
 * is due at first.
 */
export const abyssProgress = perPlayer((player) => ({
  select: Math.min(FLOORS, highestOf(player) + 1),
  takenGifts: new Set(Array.from({ length: Math.max(0, highestOf(player) - UNTAKEN) }, (_, i) => i + 1)),
  boxWeek: -1,
  /** As "floor_reward". */
  takenRewards: new Set(player.isMidGame ? ['7_2', '7_3', '14_3'] : []),
}));

const firstClears = perServer((): Record<number, MilestoneRecord> => ({}));

/**
 * Down to RIVALS_REACH the record is a made-up rival, whatever `firstClears` holds for that floor.
 * Its negative `role_id` keeps it apart from real roles. Below that, the name is read from the
 * role at the time of asking, not from the stored record.
 */
function recordAt(player: Player, floor: number): MilestoneRecord | undefined {
  if (floor <= RIVALS_REACH) return { ...rival(player, PAGE - floor / PAGE, floor), role_id: -floor };
  const record = firstClears(player.server)[floor];
  return record && { ...record, role_name: player.server.players.get(Number(record.role_id))!.detail.name };
}

/** Who clears a floor first may open a milestone, which has a reward for everybody. */
function recordFirst(player: Player, floor: number): void {
  const records = firstClears(player.server);
  // The first record stays; a later clear by somebody else must not replace it.
  if (records[floor]) return;
  records[floor] = { ...entryOf(player, floor), role_id: player.id };
  // Floors without a milestone keep their record too, but nobody needs to hear of it.
  if (!rows(MILESTONES).some(({ condition }) => condition === floor)) return;
  for (const one of player.server.players.values()) {
    renew(one, Cmd.req12361, {});
    renew(one, Cmd.req12362, { id: 0, level: floor });
  }
}

// Stored records hold the party as it was at the clear. When a role swaps its hero, its own
// records have to be rewritten to match.
onDeed('heroSwapped', (player, swap) => {
  for (const record of Object.values(firstClears(player.server))) {
    if (record.role_id === player.id) record.js = partyAfterSwap(player, record, swap);
  }
});

function grant(player: Player, gift: unknown): void {
  award(player, row('mGift.parseData', gift).item);
}

function markCleared(player: Player, floor: number): void {
  // Clearing a floor again must not lower `shenyuan_highest` or report it anew. The new highest is
  // stored first, because what follows builds on it.
  if (floor <= highestOf(player)) return;
  player.set({ shenyuan_highest: floor });
  abyssProgress(player).select = Math.min(FLOORS, floor + 1);
  recordFloor(player, 'abyss', floor);
  recordFirst(player, floor);
  refreshQuest(player);
}

/**
 * Without a record the milestone is locked for everybody. Otherwise `rewardState` weighs three
 * things: whether this player has taken the reward, holds the record, and has cleared the floor.
 */
function statusOf(player: Player, floor: number, reward: number): number {
  const record = recordAt(player, floor);
  if (!record) return Reward.locked;
  const status = abyssProgress(player).takenRewards.has(`${floor}_${reward}`) ? Reward.taken : Reward.open;
  return rewardState(reward, status, record.role_id === player.id, floor <= highestOf(player));
}

function overview(player: Player) {
  const { select, takenGifts, boxWeek } = abyssProgress(player);
  const highest = highestOf(player);
  const gifts = Array.from({ length: highest }, (_, i) => [i + 1, takenGifts.has(i + 1) ? '1' : '0']);
  // The box counts as taken while the stored week is the current one, so a new week frees it
  // without a reset.
  const week_gift = Number(boxWeek === startOf('week'));
  return { highest, select, week_gift, week_highest: highest, gift_list: Object.fromEntries(gifts) };
}

on(Cmd.req12380, ({ player }) => overview(player));

/** On Mondays the weekly chest is due again. */
onNewDay((player) => {
  if (startOf('day') === startOf('week')) player.push(Cmd.req12380, overview(player));
});

on(Cmd.req12381, ({ player }, { id, beishu }) => {
  const floor = count(id, FLOORS);
  const multiplier = doubleArr.find((one) => one === beishu) ?? refuse('请求无效');
  needFeature(player, 'wuguangshenyuan');
  checkEntry(player);
  // One floor beyond the highest may be tried, but not with a multiplier: with 6 cleared, floor 7
  // can be run at 1 and floor 6 at more.
  if (floor > highestOf(player) + 1) refuse('完成前置关卡后解锁');
  if (multiplier > 1 && floor > highestOf(player)) refuse('通关当前无光深渊深度后开启！');
  // Stamina is spent after the other checks, so a request that they refuse costs nothing.
  if (!player.spend([[STAMINA, STAMINA_A_RUN * multiplier]])) refuse('体力不足');
  abyssProgress(player).select = floor;
  startRun(
    player,
    abyss(player, floor, multiplier, () => markCleared(player, floor)),
  );
});

on(Cmd.req12382, ({ player }, { id }) => {
  const progress = abyssProgress(player);
  const highest = highestOf(player);
  // The box shares this request with the floor gifts and has to be told apart before `id` is read
  // as a floor.
  if (id === WEEKLY_BOX) {
    if (highest === 0) refuse('需通关深渊首层关卡');
    if (progress.boxWeek === startOf('week')) refuse('下周一零点可领取');
    progress.boxWeek = startOf('week');
    grant(player, rows('mWuGuang.parseGift')[Math.floor(highest / PAGE)]?.gift_1);
    return { id: WEEKLY_BOX };
  }
  // The highest cleared floor is the upper bound, so gifts of uncleared floors can't be claimed.
  const floor = count(id, highest);
  if (progress.takenGifts.has(floor)) refuse('请求无效');
  progress.takenGifts.add(floor);
  grant(player, row('mWuGuang.parseMap', floor).gift);
  return { id: floor };
});

on(Cmd.req12361, ({ player }) => {
  // Milestones whose floor nobody has cleared have no record and are filtered out of the list.
  const records = rows(MILESTONES).map(({ condition }) => [condition, recordAt(player, Number(condition))]);
  return { startTime: 0, ranklist: Object.fromEntries(records.filter(([, record]) => record)) };
});

on(Cmd.req12362, ({ player }, { id, level }) => {
  const { condition: floor, gifts } = row(MILESTONES, level, 'condition');
  if (id !== 0) {
    const reward = count(id, REWARDS.length);
    if (statusOf(player, floor, reward) !== Reward.open) refuse('请求无效');
    abyssProgress(player).takenRewards.add(`${floor}_${reward}`);
    // Rewards count from 1 and the gifts between the bars from 0: reward 2 takes the second gift.
    grant(player, giftForSex(gifts.split('|')[reward - 1], player.detail.sex));
  }
  return { level: floor, status: Object.fromEntries(REWARDS.map((one) => [one, statusOf(player, floor, one)])) };
});
