/*
 * Gathers the activity rewards that a player may have left unclaimed and hands them to
 * mailUnclaimed, one letter per call. WAITING lists the rewards of the calendar events, and TITLES
 * decides which letter each row goes into. settle makes the calls in turn: the shared letter, the
 * titled ones, then one for each row of the resident pass table. It runs when a player enters and
 * when a day is over, and keeps no record of its own of what it has handed over.
 */
import { NEW_YEAR_COINS, SPRING_COINS } from '#content/tables/kit/festivalBoxes';
import * as autumn from '#server/activities/autumn';
import * as draws from '#server/activities/festival/draws';
import * as encore from '#server/activities/festival/encore';
import * as returning from '#server/activities/festival/returning';
import * as savings from '#server/activities/festival/savings';
import * as shops from '#server/activities/festival/shops';
import * as stalls from '#server/activities/festival/stalls';
import * as wishes from '#server/activities/festival/wishes';
import { PASS_EVENTS, residentPass } from '#server/activities/residentPasses';
import * as treasure from '#server/activities/treasure';
import { type Bound, mailUnclaimed, type Redeemed, type Waiting } from '#server/activities/unclaimed';
import { onDayOver, onEnter } from '#server/api';
import type { Event } from '#server/calendar';
import { claimChapter, claimGift, STARS, stagesOfEvent } from '#server/modes/stages/progress';
import type { Player } from '#server/Player';
import { rows } from '#server/tables';
import { GameIds } from '@/core/const/GameIds';
import { claimRow, claimSignIn, RECHARGES, SIGN_IN } from './backend/backendPages';
import { BOUNTIES, claimBounty } from './backend/bounties';

/**
 * Gives back a function, so the table is read when the ids are asked for and not while this module
 * loads.
 */
const all = (table: Parameters<typeof rows>[0]) => () => rows(table).map(({ id }) => id as number);

/**
 * A row holds an event, a function that lists reward ids, and the claim to make with the player
 * and one of those ids. An event may have several rows. Where a reward has no table of ids, `[0]`
 * yields a single claim. Claims that need more than an id, such as a box, a board or a star, are
 * wrapped to fix that value, which is why STARS gives one row per star.
 */
const WAITING: readonly Waiting[] = [
  ...stalls.BOX_NAMES.map(
    (box): Waiting => [
      stalls.BOXES[box].events.total,
      () => stalls.lastingCharges(box),
      (player, id) => stalls.claimCharge(player, box, id),
    ],
  ),
  ...(['classic', 'newYear'] as const).map(
    (box): Waiting => [
      stalls.BOXES[box].events.tasks,
      () => stalls.lastingTasks(box),
      (player, id) => stalls.claimTask(player, box, id),
    ],
  ),
  ...draws.BOARD_NAMES.map(
    (board): Waiting => [
      draws.BOARDS[board].event,
      all(draws.BOARDS[board].rewards),
      (player, id) => draws.claimDraws(player, board, id),
    ],
  ),
  [wishes.EVENT, all('BgActivityData.ht_ydhd_choujiang2'), wishes.claimStage],
  [savings.SPRING, savings.signInDays, savings.claimDay],
  [savings.SPRING, savings.partNumbers, savings.claimPart],
  [savings.SPRING, () => [0], savings.claimGift],
  [savings.SPRING, () => [0], (player) => savings.savingsOf(player).fund.claim(player)],
  ['eventReturn', encore.taskIds, encore.claimEncore],
  [returning.TASKS, returning.taskIds, returning.claimReturn],
  ['autumn', all('GqbbData._xls_hd_xsl_renwu'), autumn.claimPiece],
  ['autumn', all('GqbbData._xls_hd_xsl_rewards'), autumn.claimLine],
  ['autumn', () => [0], autumn.claimWeapon],
  ['autumn', all('GqbbData._xls_hd_tilixiaohao'), autumn.claimStamina],
  ['autumn', all('GqbbData._xls_hd_bobing_reward'), autumn.claimPoints],
  ['autumn', all('GqbbData._xls_hd_xiaochu_renwu'), autumn.claimCardTask],
  ['autumn', autumn.lastingCharges, autumn.claimCharge],
  ['pointsTreasure', all('mGift.paraseJiFenJiangLiData'), treasure.claimPoints],
  ['goldList', all('mGift.parseJinbangCostYB'), (player, id) => treasure.claimRecharge(player, 'goldList', id)],
  ['carnival', all('mGift.parseMuqinGift'), (player, id) => treasure.claimRecharge(player, 'carnival', id)],
  [SIGN_IN, all('BgActivityData.ht_ld14days'), claimSignIn],
  [RECHARGES, all('BgActivityData.ht_mrlc20_02'), claimRow],
  [BOUNTIES, all('mTemporaryActivity.parseRenwu'), claimBounty],
  // The isles' lasting form is without the first difficulty.
  ...STARS.map(
    (star): Waiting => ['fogIsland', stagesOfEvent, (player, stage) => claimGift(player, 'fogIsland', stage, star)],
  ),
  ['fogIsland', () => [1], (player, difficulty) => claimChapter(player, 'fogIsland', difficulty)],
];

/** As the rules of the well promise. */
const REDEEMED: readonly Redeemed[] = [[wishes.EVENT, draws.LOT, 10]];

const MEMORY_TAPE = 210023;
/**
 * Pairs an event with the goods ids tied to it. Unlike WAITING it isn't split by letter: the
 * shared and the titled calls both get the whole list.
 */
const BOUND: readonly Bound[] = [
  [draws.BOARDS.classic.event, [draws.KEY]],
  [shops.SHOPS.spring.event, SPRING_COINS],
  [shops.SHOPS.newYear.event, NEW_YEAR_COINS],
  ['autumn', [MEMORY_TAPE]],
  ['goldList', [GameIds.JINBANG_COIN, GameIds.WYBM_COIN]],
  ['carnival', [GameIds.SHENBI_COIN]],
];

/** What has a window of its own has a letter of its own, too; the pages and boxes of the festival share one. */
const TITLES = new Map<Event, string>([
  ['autumn', '金秋庆典'],
  ['pointsTreasure', '积分夺宝'],
  ['goldList', '金榜题名'],
  ['carnival', '节日狂欢'],
  ['eventReturn', '猩红返场'],
  ['fogIsland', '迷雾群岛'],
]);
/**
 * Together with the filter in settle this puts each row into exactly one letter. A row for a new
 * event lands here until that event gets a title.
 */
const SHARED = WAITING.filter(([event]) => !TITLES.has(event));

function settle(player: Player): void {
  mailUnclaimed(player, '活动奖励', SHARED, REDEEMED, BOUND);
  for (const [event, title] of TITLES) {
    // For 'autumn' this picks seven rows, which therefore share one letter.
    const own = WAITING.filter(([one]) => one === event);
    // The only redeemed entry belongs to the wishes, which go with the shared letter, so the list
    // is empty here.
    mailUnclaimed(player, title, own, [], BOUND);
  }
  for (const { hdid, name } of rows('mTemporaryActivity.parse_hd_tyzl')) {
    // The pass is fixed by hdid, so the id that comes with the claim is ignored. Every hdid of the
    // table needs its entry in PASS_EVENTS: the assertion below only quiets the type checker.
    const claim = () => residentPass(player, hdid!).claim(player);
    mailUnclaimed(player, name!, [[PASS_EVENTS[hdid!]!, () => [hdid], claim]]);
  }
}
onEnter(({ player }) => settle(player));
onDayOver(settle);
