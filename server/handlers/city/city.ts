import { on } from '#server/api';
import { award } from '#server/award';
import { isTimely } from '#server/calendar';
import { idleChest, noticeStates } from '#server/city/city';
import { Counted, countForQuest, mainQuest, questRecord, questRow, refreshQuest } from '#server/city/quests';
import { onDeed } from '#server/deeds';
import { holdsBothCards } from '#server/handlers/shop/shop';
import { refuse, renew, row } from '#server/kit';
import type { Player } from '#server/Player';
import { rows } from '#server/tables';
import { DUNGEON, dungeonRecord } from '#server/world/modes/dungeon';
import { idleRate } from '@/city/panels/idleRate';
import { GameIds } from '@/core/const/GameIds';
import { Cmd } from '@/core/net/messages';
import { clock } from '@/engine/clock';
import { conditionHolds } from '@/features/notices/noticeRules';

// The main quest.

on(Cmd.getTaskReward, ({ player }, { task_id }) => {
  if (task_id) {
    const quest = questRow(player);
    const current = questRecord(player);
    if (!quest || task_id !== current.task_id || current.task_value < Number(quest.number)) refuse('请求无效');
    Object.assign(mainQuest(player), { id: current.task_id + 1, count: 0 });
    award(player, [[GameIds.ITEM_STONE_YCS, Number(quest.rewards)]]);
  }
  return questRecord(player);
});
onDeed('kill', (player, { mode = DUNGEON }) => mode === DUNGEON && countForQuest(player, Counted.KILLS));
onDeed('capture', (player) => countForQuest(player, Counted.CAPTURES));
onDeed('chestOpened', (player) => countForQuest(player, Counted.CHESTS));
onDeed('draw', (player, { count }) => countForQuest(player, Counted.DRAWS, count));
for (const deed of ['runEnded', 'grown'] as const) onDeed(deed, refreshQuest);

// The idle chest.

const HOUR = 3600;
const MINUTE = 60_000;
const QUERY = 0;
const CLAIM = 1;
/** Higher levels get the gift of this one: the table's later rows are for weeks. */
const LAST_IDLE_LEVEL = 50;
/** Item ids with the seconds in which one of them is found. */
const IDLE_ITEMS = [
  [100111, HOUR / 3],
  [100103, HOUR / 2],
  [100112, 2 * HOUR],
] as const;
const now = () => Math.floor(clock.wall() / 1000);

/** Seconds that count; a full chest gathers no more. */
function idleTime(player: Player): number {
  const { ljtime } = row('huodongInfo.parseOnHookRule', 1);
  return Math.min(now() - idleChest(player).since, ljtime * HOUR);
}

function idleRecord(player: Player) {
  const { ljtime, sxtime } = row('huodongInfo.parseOnHookRule', 1);
  const { since, begun } = idleChest(player);
  const seconds = idleTime(player);
  const level = Math.min(Number(player.detail.level), LAST_IDLE_LEVEL);
  const gift = rows('huodongInfo.parseOnHookGift').findLast(({ cengshu }) => Number(cengshu) <= level);
  const minutes = Math.floor(seconds / 60);
  const items = IDLE_ITEMS.map(
    ([entry, period]) => [entry, Math.floor((seconds + (begun.get(entry) ?? 0)) / period)] as const,
  );
  return {
    time: since,
    full: seconds === ljtime * HOUR,
    level,
    rewards_fnb: Math.floor(idleRate(minutes * Number(gift?.jinbi), sxtime, holdsBothCards(player))),
    rewards: Object.fromEntries(items.filter(([, count]) => count > 0)),
  };
}

on(Cmd.req12414, (session, { type }) => {
  const { player } = session;
  const { rewards_fnb, rewards } = idleRecord(player);
  if (type === CLAIM && rewards_fnb > 0) {
    const state = idleChest(player);
    const seconds = idleTime(player);
    for (const [entry, period] of IDLE_ITEMS) {
      state.begun.set(entry, (seconds + (state.begun.get(entry) ?? 0)) % period);
    }
    state.since = now();
    const items = Object.entries(rewards).map(([entry, count]) => [Number(entry), count] as const);
    award(player, [[GameIds.ITEM_COIN_FN, rewards_fnb], ...items]);
  }
  const record = idleRecord(player);
  // An empty chest is hidden until the client hears that there is something in it again.
  if (record.rewards_fnb === 0) session.after(MINUTE, () => renew(player, Cmd.req12414, { type: QUERY }));
  return record;
});

// Bulletins.

const CLAIMED = { log: 1, log2: 0, reward: 1 };
const Notice = { SHOWN: 1, CLAIM: 2, WENT_TO_RATE: 3 } as const;

on(Cmd.req1425, ({ player }, { type: kind, id }) => {
  const list = noticeStates(player);
  if (kind !== 0) {
    const notice = row('mGonggao.parseNotice', id);
    const state = list[notice.id]!;
    if (kind === Notice.SHOWN) state.log = 1;
    if (kind === Notice.WENT_TO_RATE) state.log2 = 1;
    if (kind === Notice.CLAIM) {
      if (state.reward === 1) refuse('已领取奖励');
      // Only bulletins report the visit of their link; on the board a button serves the notice.
      const isVisited = !notice.link || notice.button || state.log2 === 1;
      const isEarned = isVisited && conditionHolds(notice.tiaojian, dungeonRecord(player));
      if (!notice.reward || !isEarned) refuse('请求无效');
      state.reward = 1;
      award(player, row('mGift.parseData', notice.reward).item);
    }
  }
  // Report notices out of their time as claimed, so that the board drops them.
  const over = rows('mGonggao.parseNotice').filter((notice) => !isTimely(player, notice));
  return { type: kind, list: { ...list, ...Object.fromEntries(over.map(({ id }) => [id, CLAIMED])) } };
});

// The leader contest runs for the first quarter of every hour.

const CONTEST = HOUR / 4;

on(Cmd.req3714, () => {
  const into = now() % HOUR;
  return into < CONTEST ? { start: 0, end: CONTEST - into } : { start: HOUR - into, end: 0 };
});
