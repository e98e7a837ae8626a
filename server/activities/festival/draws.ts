/*
 * Takes tokens from a player, picks boxes at random and hands out what they hold, while a
 * per-player Board remembers draws, wins and claimed rewards. Requests go through boardOf, which
 * starts a new Board when the event's start changes. A draw checks the event, spends the tokens
 * and then lets drawOne change the Board in place. contentsOf works out from that state what a box
 * holds and how much is left, both for the picture sent to the client and for the draw itself. The
 * running total of draws decides which extra rewards can be claimed.
 */
import { perPlayer } from '#server/api';
import { type Event, eventOf, needEvent } from '#server/calendar';
import { refuse, row } from '#server/kit';
import { amounts, type Player } from '#server/Player';
import { Claims } from '#server/shop/gifts';
import { rows } from '#server/tables';
import type { DrawBoard, Prize } from '@/activities/shared/backendMessages';
import type { AnniversaryBoxRow } from '@/activities/shared/backendRows';
import type { BoxDrawRow } from '@/config/tables/huodongRows';
import { random } from '@/engine/random';

/** The draw boards of the festivals: odds, boxes that run out, and guaranteed prizes. */

export const LOT = 213002;
export const KEY = 210076;

/**
 * The count is the opening total for a mid-game player only; other players begin at 0.
 */
export const BOARDS = {
  classic: {
    event: 'festivalBox',
    token: KEY,
    boxes: 'huodongInfo.parseRedBoxDig',
    rewards: 'huodongInfo.parseRedBoxDigGift',
    count: 24,
  },
  spring: {
    event: 1002,
    token: LOT,
    boxes: 'ChunJieBoxData.parse_ht_cjhd_choujiang01',
    rewards: 'ChunJieBoxData.parse_ht_cjhd_choujiang03',
    count: 37,
  },
  anniversary: {
    event: 3013,
    token: LOT,
    boxes: 'BgActivityData.hd_ht_choujiang01',
    rewards: 'BgActivityData.hd_ht_choujiang03',
    // Five draws short of opening the shop.
    count: 95,
  },
} as const satisfies Record<string, { event: Event; token: number; boxes: string; rewards: string; count: number }>;
export type BoardName = keyof typeof BOARDS;
export const BOARD_NAMES = Object.keys(BOARDS) as BoardName[];

const GRAND_PRIZE = 'X';
const ROUNDS = 3;
const TEN = 2;

class Board {
  readonly claims: Claims;
  /** By box: how often it was won, and the draws since then. */
  readonly won = new Map<number, number>();
  readonly since = new Map<number, number>();
  /** Grand prizes of the anniversary that were won, one in each round. */
  big = 0;

  constructor(
    readonly start: number,
    public count: number,
  ) {
    this.claims = count ? new Claims(1) : new Claims();
  }
}

const kept = perPlayer((): Partial<Record<BoardName, Board>> => ({}));

/**
 * The stored board is reused only while its start equals the event's, so a new run drops old
 * totals, wins and claims together. Callers receive the live object, not a copy.
 */
export function boardOf(player: Player, name: BoardName): Board {
  const { event, count } = BOARDS[name];
  const { start } = eventOf(player, event);
  const own = kept(player);
  if (own[name]?.start === start) return own[name]!;
  const board = new Board(start, player.isMidGame ? count : 0);
  if (player.isMidGame) {
    for (const box of rows(BOARDS[name].boxes) as readonly (BoxDrawRow | AnniversaryBoxRow)[]) {
      // The remainder keeps each counter below the box's own num2: a count of 95 with a num2 of 30
      // gives 5. The fallback of 70 is needed for a num2 of 0, where the remainder would be NaN.
      board.since.set(box.id, count % (box.num2 || 70));
    }
  }
  own[name] = board;
  return board;
}

/**
 * Capped, so that no round 4 is looked up: big 0 gives round 1, while big 2 and big 3 both give
 * round 3.
 */
const roundOf = ({ big }: Board): number => Math.min(ROUNDS, big + 1);

/** What a box holds now: the grand prize and its guarantee change with the round. */
function contentsOf(board: Board, box: BoxDrawRow | AnniversaryBoxRow) {
  if (box.gifts !== GRAND_PRIZE) {
    // Here -1 stands for no limit and 0 for run out, so tests for an open box must compare with 0,
    // not ask for more than 0. A time of 3 with one win leaves 2.
    const left = box.time > 0 ? Math.max(0, box.time - (board.won.get(box.id) ?? 0)) : -1;
    return { gifts: Number(box.gifts), num2: Number(box.num2), left };
  }
  const { gift, num2 } = row('BgActivityData.hd_ht_round', roundOf(board));
  return { gifts: gift, num2, left: Number(board.big < ROUNDS) };
}

const boxesOf = (name: BoardName) => rows(BOARDS[name].boxes) as readonly (BoxDrawRow | AnniversaryBoxRow)[];

export function drawBoard(player: Player, name: BoardName): DrawBoard {
  const board = boardOf(player, name);
  // Sorting works in place, so it is done on a copy; drawOne numbers boxes by their order in the
  // table.
  const list = [...boxesOf(name)]
    .sort((a, b) => a.xianshi - b.xianshi)
    .map((box) => ({ num: contentsOf(board, box).left, getnum: board.since.get(box.id) ?? 0 }));
  const count_list = rows(BOARDS[name].rewards).map(({ id }) => ({ id: id!, status: Number(board.claims.has(id!)) }));
  return { count: board.count, list, count_list };
}

export function anniversary(player: Player) {
  const board = boardOf(player, 'anniversary');
  return { ...drawBoard(player, 'anniversary'), ht_round: roundOf(board), big: board.big };
}

/** One of the entries, by their odds. */
export function byOdds<T>(entries: readonly T[], oddsOf: (entry: T) => number): T {
  // With odds of 50, 30 and 20 and a roll of 0.6, left starts at 60, falls to 10 and then to -20,
  // which picks the second entry. If all odds are 0 it never drops below 0 and the last entry is
  // taken. The list must not be empty.
  let left = random() * entries.reduce((sum, entry) => sum + oddsOf(entry), 0);
  return entries.find((entry) => (left -= oddsOf(entry)) < 0) ?? entries.at(-1)!;
}

function drawOne(player: Player, board: Board, boxes: readonly (BoxDrawRow | AnniversaryBoxRow)[]): Prize {
  board.count++;
  // Counting comes before the choice, so a box with a num2 of 10 is due on the tenth draw after
  // its last win, not the eleventh.
  for (const { id } of boxes) board.since.set(id, (board.since.get(id) ?? 0) + 1);
  const open = boxes.filter((box) => contentsOf(board, box).left !== 0);
  const isDue = (box: BoxDrawRow | AnniversaryBoxRow) => {
    const { num2 } = contentsOf(board, box);
    return num2 > 0 && board.since.get(box.id)! >= num2;
  };
  // A due box beats the odds. If two are due, the first in table order wins, and the other keeps
  // its counter and stays due for the next draw.
  const box = open.find(isDue) ?? byOdds(open, ({ gailv }) => Number(gailv));
  // Read before the win is recorded: once big goes up, the same call would answer with the next
  // round's prize.
  const { gifts } = contentsOf(board, box);
  board.since.set(box.id, 0);
  board.won.set(box.id, (board.won.get(box.id) ?? 0) + 1);
  if (box.gifts === GRAND_PRIZE) board.big++;
  const [[id, num]] = [...amounts(String(row('mGift.parseData', gifts).item))] as [[number, number]];
  player.gain([[id, num]]);
  return { conid: boxes.indexOf(box) + 1, id, num };
}

export function draw(player: Player, name: BoardName, kind: unknown): Prize[] {
  needEvent(player, BOARDS[name].event);
  // Ten draws run one after another on the same board, so a box emptied by the third is closed to
  // the fourth.
  const times = Number(kind) === TEN ? 10 : 1;
  if (!player.spend([[BOARDS[name].token, times]])) refuse('所需道具不足!', []);
  const board = boardOf(player, name);
  const boxes = boxesOf(name);
  return Array.from({ length: times }, () => drawOne(player, board, boxes));
}

/**
 * Measures the total of draws, including the opening one: on the classic board a mid-game player
 * at 24 needs one more draw for a reward whose number is 25.
 */
export function claimDraws(player: Player, name: BoardName, id: unknown): void {
  needEvent(player, BOARDS[name].event);
  const reward = row(BOARDS[name].rewards, id);
  const { claims, count } = boardOf(player, name);
  claims.take(player, reward.id, count >= reward.number, reward.gifts);
}
