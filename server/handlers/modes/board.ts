/*
 * Plays both dice boards through one set of requests. Setting out stores a `BoardRun` in the
 * player's progress; rolls, blessings, the shop, gifts and fights then change that run, and the
 * handlers push the records that the change has touched. A fight is a separate run in the world
 * that works on the same `BoardRun`. Finds reach the player's own goods when the run is closed,
 * either by request 12914 or, for Sands, by `settleSands` after the event.
 */
import { BOARD_ITEMS } from '#content/tables/kit/boardRuns';
import { on, onEvents, onNewDay, perPlayer } from '#server/api';
import { award, tellGoods } from '#server/award';
import { eventOf, isUnlocked as isOpenTo, needEvent } from '#server/calendar';
import { announce } from '#server/deeds';
import { sendMail } from '#server/features/mail/mail';
import { count, pay, refuse, renew, row } from '#server/kit';
import { BoardRun, Die, List, NodeKind } from '#server/modes/board/BoardRun';
import {
  type BoardEvent,
  boardOf,
  boardRow,
  boardRun,
  boardState,
  isUnlocked,
  progressOn,
} from '#server/modes/board/progress';
import { boardInPlay } from '#server/modes/eventPoints';
import type { Player } from '#server/Player';
import { lineUp, type Slots, storeLineUp } from '#server/roles/lineUp';
import { ownedRole } from '#server/roles/roles';
import { startOf } from '#server/shop/Purchases';
import { BOARD_LINE_UP, BoardFight } from '#server/world/modes/board';
import { runOf, startRun } from '#server/world/runs';
import { toParts } from '@/config/archive/cells';
import { type AnswerOf, Cmd } from '@/core/net/messages';

/** The dice board and the Sands board. */

const PLACES = [1, 2, 3, 4, 5];
/** Places of the board's party that fight at first. */
const FIGHTERS = [1, 2, 3];
/** So many keys are there each morning. */
const KEYS = 5;
const Blessing = { renew: 1, take: 2, drop: 3, decline: 4 } as const;
const Fight = { ask: 0, start: 1, flee: 2 } as const;
/** `type` of 12914. 1 ends the run without its rewards. */
const Ending = { settle: 0, take: 2 } as const;
const DONE = { msg: 1, daibi: 0 } as const;
/**
 * The answer for a player without a run, so that 12902 can be asked at any time.
 */
const NO_BOARD = { id: 0, grid_list: {}, position: 0, hp_per: 0, maxhp_per: 0, boss_citiao: [], zuzhou: 0 } as const;

/**
 * Empty places are dropped, and the rest must be different heroes that the player owns, with one
 * in place 1. {1: 7, 2: 0, 3: 9} becomes {1: 7, 3: 9} if both are owned, while {1: 7, 2: 7} is
 * refused.
 */
function readParty(player: Player, sent: unknown): Slots {
  const entries = PLACES.map((place) => [place, Number(Object(sent)[place] ?? 0)] as const).filter(([, id]) => id > 0);
  const ids = entries.map(([, id]) => id);
  const isSound = new Set(ids).size === ids.length && ids.every((id) => ownedRole(player, id));
  const party = Object.fromEntries(entries);
  return isSound && party[1] ? party : refuse('至少上阵1名主战角色');
}

/** The day of the last supply. */
const supplied = perPlayer(() => ({ day: 0 }));

/** The key of a run: needed to set out, and paid when the finds are claimed. */
const keyPrice = (board: BoardEvent) =>
  toParts(boardRow(board, 'changliang', 1).hddj_id2).map(Number) as [key: number, count: number];

/**
 * Fills the keys up to KEYS once a day: who has 2 gets 3, who has 5 or more gets none. The day is
 * noted in either case, so keys used later that day are not replaced.
 */
function supplyKeys(player: Player): void {
  const day = startOf('day');
  if (supplied(player).day === day) return;
  supplied(player).day = day;
  const lacking = KEYS - player.count(BOARD_ITEMS.key);
  if (lacking > 0) player.gain([[BOARD_ITEMS.key, lacking]]);
}

on(Cmd.req12900, ({ player }) => {
  // The event may have ended during a fight.
  settleSands(player);
  const board = boardOf(player);
  supplyKeys(player);
  return boardState(player, board);
});
onNewDay((player) => {
  if (isOpenTo(player, boardInPlay(player))) renew(player, Cmd.req12900, {});
});

on(Cmd.req12901, ({ player }, { nandu, role_list }) => {
  const board = boardOf(player);
  const progress = progressOn(player, board);
  const { id } = boardRow(board, 'nandu', nandu);
  // Setting out again on the difficulty in play is answered as done, before anything is checked or
  // charged, and the run goes on.
  if (progress.run?.difficulty === id) return { msg: 1 };
  needEvent(player, board);
  if (!isUnlocked(player, board, id)) refuse('难度尚未解锁');
  const party = readParty(player, role_list);
  const [key, keys] = keyPrice(board);
  // The key just has to be there; it is paid on claiming. Stamina is paid now, after the checks
  // and before the run exists.
  if (player.count(key) < keys) refuse('道具不足');
  pay(player, [[210005, Number(boardRow(board, 'changliang', 1).tili)]]);
  progress.party = party;
  progress.run = new BoardRun(player, board, id, party);
  // The board has a line-up of its own. It takes pet and skill from the usual one and fills places
  // 1 to 3 from the party; heroes in places 4 and 5 stay out of it until chosen.
  const { pet, skill } = lineUp(player);
  storeLineUp(
    player,
    { js: Object.fromEntries(FIGHTERS.flatMap((place) => (party[place] ? [[place, party[place]]] : []))), pet, skill },
    BOARD_LINE_UP,
  );
  return { msg: 1 };
});

on(Cmd.req12902, ({ player }) => {
  const { run } = progressOn(player, boardOf(player));
  return run?.state ?? { ...NO_BOARD, role_list: {}, fengyin: 0 };
});

on(Cmd.req12903, ({ player }, { type, step }) => {
  const way = boardRun(player);
  if (way.hp <= 0) {
    // Its result may have been closed without an answer: nothing else is left to do.
    player.push(Cmd.req12914, way.settlement(isFirstClear(player, way)));
    refuse('角色死亡，探险失败');
  }
  const result = way.roll(count(type, Die.chosen), step);
  announce(player, 'played', { mode: way.board, what: 'roll' });
  // The result of the roll goes out before the state of the board, which already includes it.
  player.push(Cmd.req12903, result);
  player.push(Cmd.req12902, way.state);
});

const nodeState = ({ isSettled }: BoardRun): AnswerOf<12904> => ({ msg: Number(isSettled) });

on(Cmd.req12904, ({ player }) => nodeState(boardRun(player)));

const blessings = (way: BoardRun, type: number): AnswerOf<12905> => ({
  type,
  buff_list: type === List.carried ? way.blessings : way.offer,
});

// Types other than the carried list are answered with the offer, as type 1.
on(Cmd.req12905, ({ player }, { type }) => blessings(boardRun(player), type === List.carried ? 0 : 1));

on(Cmd.req12906, ({ player }, { type: action, id }) => {
  const way = boardRun(player);
  const { buff_shuaxin, buff_reward } = boardRow(way.board, 'changliang', 1);
  const [token, price] = toParts(buff_shuaxin).map(Number) as [number, number];
  // Dropping a carried blessing doesn't depend on the node, so it stands before the check that the
  // others must pass.
  if (action === Blessing.drop) {
    way.dropBlessing(id);
    return DONE;
  }
  if (way.kind !== NodeKind.blessing || way.isSettled) refuse('请求无效');
  if (action === Blessing.renew) {
    // The price is paid from the run before the offer changes. The bag and the new offer are then
    // sent, as both are different now.
    way.pay(token, price);
    way.renewOffer();
    player.push(Cmd.req12906, DONE);
    player.push(Cmd.req12909, way.bagRecord);
    player.push(Cmd.req12905, blessings(way, List.offered));
    return;
  }
  announce(player, 'played', { mode: way.board, what: 'find' });
  if (action === Blessing.take) {
    way.takeBlessing(id);
    return DONE;
  }
  // Declining brings `buff_reward` instead of a blessing. The node must be settled as well, or the
  // reward could be had again.
  way.find(buff_reward);
  way.settle();
  player.push(Cmd.req12906, { msg: 1, daibi: Number(toParts(buff_reward)[1]) });
  player.push(Cmd.req12909, way.bagRecord);
});

on(Cmd.req12907, ({ player }, { type }) => {
  const way = boardRun(player);
  // Type 1 pays for new goods; other types just show the present ones.
  if (type !== 1) return { goos_list: way.goods };
  const [token, price] = toParts(boardRow(way.board, 'changliang', 1).shop_shuaxin).map(Number) as [number, number];
  way.pay(token, price);
  way.renewGoods();
  player.push(Cmd.req12909, way.bagRecord);
  return { goos_list: way.goods };
});

on(Cmd.req12908, ({ player }, { index, num }) => {
  const way = boardRun(player);
  const bought = way.buy(index, count(num));
  player.push(Cmd.req12908, {});
  player.push(Cmd.req12909, way.bagRecord);
  player.push(Cmd.req12907, { goos_list: way.goods });
  // A purchase yields either goods or a blessing. A blessing changes the carried list, so that is
  // sent again.
  if ('goods' in bought) tellGoods(player, bought.goods);
  else {
    player.push(Cmd.req12905, blessings(way, List.carried));
    player.session?.toast(`获得：${bought.blessing}`);
  }
});

on(Cmd.req12909, ({ player }) => boardRun(player).bagRecord);

on(Cmd.req12910, ({ player }) => {
  const way = boardRun(player);
  const found = way.takeGift();
  announce(player, 'played', { mode: way.board, what: 'find' });
  player.push(Cmd.req12910, found);
  player.push(Cmd.req12909, way.bagRecord);
});

on(Cmd.req12911, ({ player }, { type }) => {
  const way = boardRun(player);
  // Asking where there is no fight gets no answer, while starting or fleeing there is refused.
  if (!way.fight && type === Fight.ask) return;
  if (!way.fight) refuse('请求无效');
  if (type === Fight.start) {
    const chosen = Object.values(lineUp(player, BOARD_LINE_UP).js);
    // The stored line-up may hold heroes that are not in this run's party, so it is checked again
    // before the fight.
    if (!chosen.every((id) => Object.values(way.party).includes(id)) || way.hp <= 0) refuse('请求无效');
    startRun(player, new BoardFight(player, way));
    return;
  }
  if (type === Fight.flee) {
    const costs = toParts(boardRow(way.board, 'changliang', 1).escape_maxhp).map(Number);
    if (way.kind === NodeKind.finalBoss || runOf(player)) refuse('请求无效');
    // `costs` holds two pairs: the first for ordinary fights, the second for other kinds, and
    // `is_up` picks within the pair. An ordinary fight with `is_up` 1 costs entry 1, another kind
    // with `is_up` 0 costs entry 2.
    way.wear(costs[(way.kind === NodeKind.fight ? 0 : 2) + way.fight.is_up]!);
    way.settle();
    player.push(Cmd.req12902, way.state);
    player.push(Cmd.req12904, nodeState(way));
    return;
  }
  const { hp: hp_per, maxhp: maxhp_per, party: role_list } = way;
  return { role_list, hp_per, maxhp_per, ...way.fight, buff_list: way.blessings.map(({ id }) => id) };
});

on(Cmd.req12912, ({ player }) => {
  const run = runOf(player);
  return run?.mode instanceof BoardFight ? run.mode.task(run) : refuse('请求无效');
});

/**
 * Holds only until `close` counts the clear, so the settlement and the finds must be worked out
 * before it.
 */
const isFirstClear = (player: Player, { board, difficulty, isCleared }: BoardRun): boolean =>
  isCleared && !progressOn(player, board).clears[difficulty];

/** What a run has brought for good: item;count|… */
function finds(player: Player, way: BoardRun): string {
  // Both reward lists become item;count pairs joined by bars. A first clear adds the gift of the
  // difficulty, and a run that has brought nothing gives an empty string, which callers take as no
  // reward.
  const isFirst = isFirstClear(player, way);
  const { jiangli, tz_jiangli } = way.settlement(isFirst);
  const found = [jiangli, tz_jiangli].flatMap((one) => Object.entries(one)).map((entry) => entry.join(';'));
  if (isFirst) found.push(String(row('mGift.parseData', boardRow(way.board, 'nandu', way.difficulty).gift2).item));
  return found.join('|');
}

function close(player: Player, { board, difficulty, isCleared }: BoardRun): void {
  const progress = progressOn(player, board);
  progress.run = null;
  if (!isCleared) return;
  // Clears are counted per difficulty. A run that was given up or lost is removed without
  // counting.
  progress.clears[difficulty] = (progress.clears[difficulty] ?? 0) + 1;
  announce(player, 'played', { mode: board, what: 'clear' });
}

on(Cmd.req12914, ({ player }, { type }) => {
  const way = boardRun(player);
  if (type === Ending.settle) return way.settlement(isFirstClear(player, way));
  // The finds are read while the run is still there. The key is paid before `close`, so a refused
  // payment leaves the run in place, and the award comes last.
  const found = type === Ending.take ? finds(player, way) : '';
  // A run without finds costs no key.
  if (found) pay(player, [keyPrice(way.board)]);
  close(player, way);
  if (found) award(player, found);
});

/** Sands has no lasting form: with the event its runs end, and a letter brings what they have found. */
function settleSands(player: Player): void {
  const { run } = progressOn(player, 'sands');
  // A fight still works on this run, so it is left alone until later; 12900 calls this function
  // again. Here no key is charged for the finds.
  if (!run || eventOf(player, 'sands').isOpen || runOf(player)?.mode instanceof BoardFight) return;
  const reward = finds(player, run);
  close(player, run);
  // An open board learns that its run is over.
  if (eventOf(player, 'sands').isThere) renew(player, Cmd.req12902, {});
  if (!reward) return;
  sendMail(player, { title: '时沙棋盘', detail: '活动已经结束，这是你在棋盘上的收获。', reward });
  player.push(Cmd[1930], { type: 10, msg: '活动已经结束，棋盘上的收获已寄到邮箱' });
}
onEvents(settleSands);
