/*
 * Starts the dungeon's stages and keeps the settings around them: the stored multiplier, the echo
 * level, and the purchase of stamina. Most requests work on the player's `dungeonProgress`, whose
 * `cleared` count decides which stages and multipliers are open. Purchases are counted in the
 * player's detail, and the day they belong to is kept in `staminaPurchases`.
 */
import { on, onEnter, onNewDay, perPlayer } from '#server/api';
import { count, pay, refuse } from '#server/kit';
import type { Player } from '#server/Player';
import { startOf } from '#server/shop/Purchases';
import { rows } from '#server/tables';
import {
  CHAPTER_COUNT,
  dungeon,
  dungeonProgress,
  dungeonRecord,
  STAGES,
  stageNumber,
} from '#server/world/modes/dungeon';
import { checkEntry, runOf, startRun } from '#server/world/runs';
import { GameIds } from '@/core/const/GameIds';
import { Cmd } from '@/core/net/messages';
import { welfare } from '../shop/shop';

const STAMINA = 210005;
const STAMINA_A_RUN = 5;
const STORE_MULTIPLIER = 2;
/** The chapters that must be cleared for each reward multiplier, unless the player owns the dawn blessing. */
const MULTIPLIERS: Readonly<Record<number, number>> = { 1: 0, 2: 0, 3: 3, 5: 6 };
const STAMINA_PRICES = [25, 50, 50, 100, 100];
const STAMINA_A_PURCHASE = 20;

/**
 * Only the keys of MULTIPLIERS pass: 3 and 5 are accepted, 4 is refused.
 */
function readMultiplier(sent: unknown): number {
  return count(sent) in MULTIPLIERS ? Number(sent) : refuse('请求无效');
}

/**
 * A stage not yet cleared is run at 1, even with the dawn blessing. On cleared stages, a
 * multiplier of 3 needs 3 times STAGES cleared, or the blessing.
 */
function mayMultiply(player: Player, multiplier: number, stage: number): boolean {
  const { cleared } = dungeonProgress(player);
  if (multiplier > 1 && stage > cleared) return false;
  return cleared >= MULTIPLIERS[multiplier]! * STAGES || welfare(player).dawnBlessing === 1;
}

on(Cmd.req12311, ({ player }, { type, beishu }) => {
  const progress = dungeonProgress(player);
  player.push(Cmd[12300], { huixiang_id: progress.echo });
  if (type === STORE_MULTIPLIER) {
    progress.multiplier = readMultiplier(beishu);
    // Once raised above 1, the mark stays, even when the multiplier is set back.
    progress.hasRaisedMultiplier ||= progress.multiplier > 1;
  }
  return dungeonRecord(player);
});

on(Cmd.req12310, ({ player }, { zhangjie, guanqia, beishu }) => {
  const progress = dungeonProgress(player);
  const last = { chapter: count(zhangjie, CHAPTER_COUNT), stage: count(guanqia, STAGES) };
  const multiplier = readMultiplier(beishu);
  checkEntry(player);
  // Stages are numbered through all chapters, so one comparison covers both: the next one after
  // the last cleared is open.
  if (stageNumber(last) > progress.cleared + 1) refuse('当前章节未解锁');
  if (!mayMultiply(player, multiplier, stageNumber(last))) refuse('通关当前关卡后开启！');
  // Spending stands behind all the checks, so a refused request costs no stamina.
  if (!player.spend([[STAMINA, STAMINA_A_RUN * multiplier]])) refuse('体力不足');
  progress.runs++;
  progress.last = last;
  startRun(player, dungeon(player, { ...last, multiplier }));
});

on(Cmd.req12301, ({ player }, { type }) => {
  const progress = dungeonProgress(player);
  if (runOf(player)) refuse('正在冒险中');
  const levels = rows('mCopy.parseJwhxInfo').length;
  // Moves one level up or down and stops at the ends: down from 1 stays at 1.
  progress.echo = Math.min(levels, Math.max(1, progress.echo + (type === 1 ? 1 : -1)));
  player.push(Cmd[12300], { huixiang_id: progress.echo });
});

const staminaPurchases = perPlayer(() => ({ day: startOf('day') }));

/** The player's record says how many were made today: the client reads the price from it. */
function renewPurchases(player: Player): void {
  // Resets the count once when the day has changed; further calls on the same day do nothing.
  const purchases = staminaPurchases(player);
  if (purchases.day === startOf('day')) return;
  purchases.day = startOf('day');
  player.set({ tili_check_cishu: 0 });
}
onEnter(({ player }) => renewPurchases(player));
onNewDay(renewPurchases);

on(Cmd.req12370, ({ player }) => {
  // The count has to be of today before the price is looked up, or yesterday's purchases would
  // raise it.
  renewPurchases(player);
  const made = Number(player.detail.tili_check_cishu ?? 0);
  // The count is the index of the next price: the first purchase costs 25, the fifth 100. After
  // five there is no entry, and the request is refused before anything is paid.
  pay(player, [[GameIds.ITEM_STONE_YCS, STAMINA_PRICES[made] ?? refuse('已售罄')]]);
  player.gain([[STAMINA, STAMINA_A_PURCHASE]]);
  player.set({ tili_check_cishu: made + 1 });
  return { cishu: made + 1 };
});
