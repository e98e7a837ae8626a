/*
 * Keeps the state of one way over a board and applies its rules. The constructor lays out the
 * nodes; then each `roll` spends a die, walks, wears down the health and calls `arrive`, which
 * prepares what waits on the new node. An open fight blocks the next roll until it is settled,
 * while gifts, blessings and shops may be passed by. Finds and payments go through the run's own
 * bag, from which `settlement` reckons the rewards.
 */
import { BOARD_ITEMS, FOUND_GIFTS } from '#content/tables/kit/boardRuns';
import { count, refuse, row } from '#server/kit';
import { amounts, type Player } from '#server/Player';
import type { Slots } from '#server/roles/lineUp';
import { rows } from '#server/tables';
import { anyOf } from '#server/world/events/gifts';
import { toInt, toParts } from '@/config/archive/cells';
import type { AnswerOf } from '@/core/net/messages';
import { random, randomInt } from '@/engine/random';
import type { BoardNode } from '@/modes/board/boardMessages';
import { fightGift } from '@/modes/board/data/difficulty';
import { type MapNode, type NodeGraph, nodeGraph, pathFrom } from '@/modes/board/data/nodeGraph';
import { type BoardEvent, boardRow, boardRows, curseOf } from './progress';

/** Kinds of nodes. */
export const NodeKind = { plain: 1, fight: 3, boss: 4, finalBoss: 5, gift: 7, shop: 8, blessing: 9 } as const;
export const Die = { normal: 1, chosen: 2 } as const;
export const List = { carried: 0, offered: 1 } as const;

/** All health, in ten-thousandths. */
export const WHOLE = 10_000;
/** What each step takes off the highest health, with and without a die. */
const WEAR = { step: 100, withoutDie: 1000 } as const;
/**
 * The highest number of each die: a normal roll is drawn from 1 to 6, a chosen one goes up to 8.
 */
const FACES = { [Die.normal]: 6, [Die.chosen]: 8 } as const;
const START_BAG = [
  [BOARD_ITEMS.die, 10],
  [BOARD_ITEMS.chosenDie, 2],
  [BOARD_ITEMS.token, 80],
] as const;
/** The power that a won fight restores, in ten-thousandths. */
const RESTORED = { [NodeKind.fight]: 500, [NodeKind.boss]: 1000, [NodeKind.finalBoss]: 0 } as const;
/** Between gates, these come in turn, shuffled. */
const { plain, fight, gift, shop, blessing } = NodeKind;
/**
 * Of ten nodes, three are fights, two each gifts, blessings and plain, and one is a shop.
 */
const ROUND = [fight, gift, blessing, fight, shop, plain, fight, gift, blessing, plain];
const CHANCE = { doubled: 0.2, raised: 0.25, amountShown: 0.5, suit: 0.7 } as const;
const ENDS_WITH_RUN: readonly number[] = [BOARD_ITEMS.token, BOARD_ITEMS.chosenDie, BOARD_ITEMS.die];
/** What the challenge of the final fight adds, times the difficulty. */
const CHALLENGE_COINS = 25;
/**
 * The most blessings offered at once, and below it the most goods in a shop; a short table gives
 * fewer.
 */
const OFFERED = 3;
const GOODS = 6;
/** Kinds of blessings that a full run refuses. */
const LIMITED: readonly number[] = [1, 4];
/**
 * The first part of a shop row's `item` when it sells goods; any other value there means a
 * blessing.
 */
const ITEM = 1;
const FINAL_CURSES = 2;

type Blessing = AnswerOf<12905>['buff_list'][number];
type FightRecord = Pick<AnswerOf<12911>, 'type' | 'is_up' | 'task'>;

/**
 * Draws one random key for each entry before sorting, so that comparisons agree with each other
 * throughout the sort. The given array keeps its order, which matters for shared ones like
 * `ROUND`.
 */
function shuffled<T>(all: readonly T[]): T[] {
  return all
    .map((one) => [random(), one] as const)
    .sort(([a], [b]) => a - b)
    .map(([, one]) => one);
}

/** One way over a board: where the party stands, what it carries, and what waits on the nodes. */
export class BoardRun {
  readonly map: number;
  readonly graph: NodeGraph;
  /** By the numbers of the nodes. */
  readonly grid: Record<number, BoardNode> = {};
  readonly curse: number;
  readonly finalCurses: readonly number[];
  node: MapNode;
  /** Nothing waits on the node any more. */
  isSettled = true;
  hp = WHOLE;
  maxhp = WHOLE;
  /** What won fights have restored, in ten-thousandths. */
  power = 0;
  /** The final boss is beaten, in time for the challenge or not. */
  isCleared = false;
  isChallengeWon = false;
  blessings: readonly Blessing[] = [];
  offer: readonly Blessing[] = [];
  goods: { id: number; buynum: number }[] = [];
  /** The fight that waits on the node. */
  fight: FightRecord | null = null;
  /**
   * Number by item. What is used up stays as an entry of 0, so readers must expect zeros.
   */
  private readonly bag = new Map<number, number>(START_BAG);
  /**
   * From a node's name to the id of its table row, which `state` sends as the position.
   */
  private readonly rowIds: Readonly<Record<string, number>>;
  /** Where a roll ends. */
  private readonly gates: ReadonlySet<string>;

  constructor(
    player: Player,
    readonly board: BoardEvent,
    readonly difficulty: number,
    public party: Slots,
  ) {
    this.map = boardRows(board, 'map2')[0]!.id;
    const nodes = boardRows(board, 'map').filter(({ map }) => Number(map) === this.map);
    this.graph = nodeGraph(nodes);
    // A node's name is the first key of the JSON in its `ui`. Names and rows are matched by index
    // below, so both lists must keep the same order.
    const names = nodes.map(({ ui }) => Object.keys(JSON.parse(ui))[0]!);
    this.rowIds = Object.fromEntries(names.map((name, i) => [name, nodes[i]!.id]));
    this.gates = new Set(names.filter((_, i) => nodes[i]!.stop));
    this.node = this.graph[names[0]!]!;
    this.curse = curseOf(player, board);
    // What the run's curse already brings is taken out of the draw, so that the final curses don't
    // repeat it.
    const ofTheDay = toParts(boardRows(board, 'lunhuan').find(({ id }) => id === this.curse)?.citiao).map(Number);
    const affixes = shuffled(rows('jingying').map(({ id }) => Number(id)));
    this.finalCurses = affixes.filter((id) => !ofTheDay.includes(id)).slice(0, FINAL_CURSES);
    // Comes after `graph` and `gates`, which it reads. Until it has filled `grid`, `kind` can't be
    // read.
    this.layOut(names);
  }

  get kind(): number {
    return this.grid[this.node.id]!.id;
  }

  get state(): AnswerOf<12902> {
    return {
      ...{ id: this.map, grid_list: this.grid, position: this.rowIds[this.node.self]! },
      ...{ hp_per: this.hp, maxhp_per: this.maxhp, boss_citiao: this.finalCurses, zuzhou: this.curse },
      ...{ role_list: this.party, fengyin: this.power },
    };
  }

  get bagRecord(): AnswerOf<12909> {
    return { list: [...this.bag].map(([id, num]) => ({ id, num })) };
  }

  count(item: number): number {
    return this.bag.get(item) ?? 0;
  }

  find(items: string): void {
    for (const [id, num] of amounts(items)) this.bag.set(id, this.count(id) + num);
  }

  /** Pays from the run's bag. */
  pay(item: number, num: number): void {
    // Refuses before anything is taken, so the number in the bag never falls below zero here.
    if (this.count(item) < num) refuse('道具不足');
    this.bag.set(item, this.count(item) - num);
  }

  /** The chosen die shows what was chosen and keeps to the first way; both stop at gates. */
  roll(type: number, chosen: number): AnswerOf<12903> {
    if (this.fight) refuse('请先解决这里的战斗');
    if (!this.node.next.length) refuse('前方没有路了');
    const isChosen = type === Die.chosen;
    const step = isChosen ? count(chosen, FACES[Die.chosen]) : randomInt(1, FACES[Die.normal]);
    const hasDie = this.count(isChosen ? BOARD_ITEMS.chosenDie : BOARD_ITEMS.die) > 0;
    // A missing chosen die is refused here, before the party has moved. Without a normal die the
    // roll still goes ahead: nothing is paid, but each step costs ten times as much health.
    if (isChosen || hasDie) this.pay(isChosen ? BOARD_ITEMS.chosenDie : BOARD_ITEMS.die, 1);
    const cha = isChosen ? 0 : randomInt(0, 1);
    let walked = 0;
    // The first step is taken before gates are looked at, or a party on a gate could never leave
    // it. With a gate two nodes ahead, a 6 walks 2 steps, wears off 200 (2000 without a die) and
    // answers a `step_ex` of -4.
    do {
      this.node = pathFrom(this.graph, this.node, 1, cha === 1)![0]!;
      walked++;
    } while (walked < step && !this.gates.has(this.node.self) && this.node.next.length);
    this.wear(walked * (hasDie ? WEAR.step : WEAR.withoutDie));
    this.arrive();
    return { step, step_ex: walked - step, cha };
  }

  /** Takes that much off the highest health, in ten-thousandths. */
  wear(loss: number): void {
    // Health falls only as far as the new maximum forces it: at 5000 of 10,000, a loss of 600
    // leaves 5000 of 9400.
    this.maxhp = Math.max(0, this.maxhp - loss);
    this.hp = Math.min(this.hp, this.maxhp);
  }

  /** Puts the piece on a node, with what waits there. */
  arrive(node: MapNode = this.node): void {
    this.node = node;
    const { kind } = this;
    // All other kinds begin unsettled, but it is `fight` that holds up `roll`. Goods aren't
    // cleared here; `buy` looks at the kind of node instead, so leftovers of an earlier shop can't
    // be bought elsewhere.
    this.isSettled = kind === NodeKind.plain;
    this.offer = [];
    this.fight = null;
    if (kind === NodeKind.blessing) this.renewOffer();
    if (kind === NodeKind.shop) this.renewGoods();
    if (kind in RESTORED) this.fight = this.drawFight(kind);
  }

  settle(): void {
    this.isSettled = true;
    this.fight = null;
    this.offer = [];
  }

  takeGift(): AnswerOf<12910> {
    // `settle` below makes a second request for the same gift fail here.
    if (this.kind !== NodeKind.gift || this.isSettled) refuse('请求无效');
    const { item } = row('mGift.parseData', this.grid[this.node.id]!.gift);
    this.find(item);
    this.settle();
    return { gift_list: [...amounts(item)].map(([id, num]) => ({ id, num })) };
  }

  /**
   * Draws anew from the blessings that the party doesn't carry yet, and replaces the present
   * offer. The offer is empty when all of them are carried.
   */
  renewOffer(): void {
    const carried = new Set(this.blessings.map(({ id }) => id));
    const free = boardRows(this.board, 'buff').filter(({ id }) => !carried.has(id));
    this.offer = shuffled(free)
      .slice(0, OFFERED)
      .map(({ id }) => this.blessed(id));
  }

  takeBlessing(id: number): void {
    // Only what is on offer can be taken. When `carry` refuses for a full run, the node isn't
    // settled and the offer stands, so the player can drop a blessing and try again.
    const chosen = this.offer.find((one) => one.id === id) ?? refuse('请求无效');
    this.carry(chosen);
    this.settle();
  }

  dropBlessing(id: number): void {
    const dropped = this.blessings.find((one) => one.id === id) ?? refuse('请求无效');
    this.blessings = this.blessings.filter((one) => one !== dropped);
  }

  renewGoods(): void {
    this.goods = shuffled(boardRows(this.board, 'shop2'))
      .slice(0, GOODS)
      .map(({ id }) => ({ id, buynum: 0 }));
  }

  /** Buys `num` times what lies at that place, from 0 on: goods, or the blessing of that name. */
  buy(index: number, num: number): { goods: string } | { blessing: string } {
    // An index outside the list gives undefined, which is refused along with purchases away from a
    // shop.
    const offer = this.goods[index];
    if (this.kind !== NodeKind.shop || !offer) refuse('请求无效');
    const { item, sum, price, huobi, cishu } = boardRow(this.board, 'shop2', offer.id);
    // The second part of `cishu` limits how often this offer can be bought. The count starts from
    // 0 whenever the goods are renewed.
    if (offer.buynum + num > toInt(toParts(cishu)[1])) refuse('购买次数不足');
    const [kind, id] = toParts(item).map(Number) as [number, number];
    // The price is checked before anything is handed over but paid only afterwards: `carry` can
    // still refuse a blessing, and then nothing may have been spent.
    if (this.count(huobi) < price * num) refuse('道具不足');
    // One purchase may hold several pieces: with a `sum` of 3, buying 2 times gives 6 pieces for
    // twice the price.
    const goods = `${id};${sum * num}`;
    if (kind === ITEM) this.find(goods);
    else this.carry(this.blessed(id));
    this.pay(huobi, price * num);
    offer.buynum += num;
    return kind === ITEM ? { goods } : { blessing: boardRow(this.board, 'buff', id).name };
  }

  /** The fight on the node is won. Returns what it brings. */
  winFight(isInTime: boolean): readonly { id: number; num: number }[] {
    const { kind } = this;
    // `layOut` sets this mark on ordinary fights only, so bosses always bring the single amount.
    const factor = this.grid[this.node.id]!.type === 1 ? 2 : 1;
    const { item } = row('mGift.parseData', fightGift(boardRow(this.board, 'nandu', this.difficulty), kind));
    const found = [...amounts(item)].map(([id, num]) => ({ id, num: num * factor }));
    for (const { id, num } of found) this.bag.set(id, this.count(id) + num);
    this.power += RESTORED[kind as keyof typeof RESTORED] ?? 0;
    this.settle();
    // The time counts only for the final boss; a win in time elsewhere leaves the challenge as it
    // is.
    if (kind !== NodeKind.finalBoss) return found;
    this.isCleared = true;
    this.isChallengeWon = isInTime;
    return found;
  }

  /** What the run has brought so far, and what a cleared board adds. The client adds the gift of the first clear. */
  settlement(isFirst: boolean): AnswerOf<12914> {
    const { difficulty, isCleared, isChallengeWon } = this;
    // Leaves out used-up items and those that are worth something only during the run. This is a
    // copy, so the bag stays as it is and the settlement can be reckoned more than once.
    const found = new Map([...this.bag].filter(([id, num]) => num > 0 && !ENDS_WITH_RUN.includes(id)));
    const { item } = row('mGift.parseData', boardRow(this.board, 'nandu', difficulty).gift1);
    // The gift of the difficulty is added to what was found: 3 pieces in the bag and 2 in the gift
    // make 5. An unfinished run keeps its finds without it.
    if (isCleared) for (const [id, num] of amounts(item)) found.set(id, (found.get(id) ?? 0) + num);
    // The coins of the challenge are listed apart from the other rewards: at difficulty 3 they
    // come to 75.
    return {
      jifen: this.count(BOARD_ITEMS.points),
      is_new: Number(isFirst),
      jiangli: Object.fromEntries(found),
      tz_jiangli: isCleared && isChallengeWon ? { [BOARD_ITEMS.coin]: CHALLENGE_COINS * difficulty } : {},
    };
  }

  private carry(blessing: Blessing): void {
    const { buff_num } = boardRow(this.board, 'changliang', 1);
    const { type } = boardRow(this.board, 'buff', blessing.id);
    // All carried blessings count towards the limit, but only the limited kinds are held up by it.
    // With a `buff_num` of 5 and five carried, kind 1 is refused and kind 2 still goes in.
    if (LIMITED.includes(Number(type)) && this.blessings.length >= Number(buff_num)) refuse('携带的赐福已达上限');
    this.blessings = [...this.blessings, blessing];
  }

  private blessed(id: number): Blessing {
    const suits = boardRows(this.board, 'taozhuangbuff');
    // `tz` is a random suit in seven of ten cases and otherwise 0. The length is tested first, so
    // that nothing is drawn from an empty table.
    return { id, tz: suits.length && random() < CHANCE.suit ? Number(anyOf(suits).id) : 0 };
  }

  private drawFight(kind: number): FightRecord {
    const tasks = boardRows(this.board, 'zhandourenwu').filter(({ zd_type }) => Number(zd_type) === kind);
    const isRaised = kind !== NodeKind.finalBoss && random() < CHANCE.raised;
    // A `task` of 0 means that the board has none for this kind of fight.
    return { type: kind, is_up: Number(isRaised), task: tasks.length ? Number(anyOf(tasks).id) : 0 };
  }

  /** Every kind comes up on every way. */
  private layOut(names: readonly string[]): void {
    // Carried on past gates: what is left of a round before a gate is used up behind it, and a new
    // one is shuffled only when it is empty.
    let round: number[] = [];
    names.forEach((name, i) => {
      const node = this.graph[name]!;
      if (!round.length) round = shuffled(ROUND);
      const isGate = this.gates.has(name);
      // A gate with a way onwards holds a boss, and one where the way ends holds the final boss.
      // Neither they nor the plain first node take anything from the round.
      const kind = isGate ? (node.next.length ? NodeKind.boss : NodeKind.finalBoss) : i ? round.pop()! : NodeKind.plain;
      const isGift = kind === NodeKind.gift;
      this.grid[node.id] = {
        id: kind,
        type: Number(kind === NodeKind.fight && random() < CHANCE.doubled),
        gift: isGift ? anyOf(FOUND_GIFTS) : 0,
        road: Number(isGift && random() < CHANCE.amountShown),
      };
    });
  }
}
