import { CHARACTERS, cardOf } from '#content/tables/kit/cast';
import { type AnswerOf, Cmd, type Command } from '@/core/net/messages';
import { isDigital } from './bag/belongings';
import { BAG, FURNITURE, goodsRow, HOME_BAG, isEquipment, newEquipment, typeOf } from './bag/goods';
import { announce } from './deeds';
import type { GameServer } from './GameServer';
import { newFurniture } from './home/buildings';
import { grantRole } from './roles/roles';
import type { Session } from './Session';

/** Goods ids with counts: "id;count|id;count", or pairs. */
export type Cost = string | readonly (readonly [entry: number, count: number])[];

/** One stack or piece of equipment, as it travels. */
export interface Good extends NewGood {
  id: number;
}

/** Goods that may have no id yet. */
export interface NewGood {
  id?: number;
  entry: number;
  num: number;
  quality?: number;
  /** Key on the pages of worn things. */
  index?: number;
  [field: string]: unknown;
}

/** The player-state record by field name; the server knows only what it uses itself. */
export interface Detail {
  /** As it is sent, see `typed`. To compare names, use `Player.name`. */
  name: string;
  level: number;
  sex: number;
  gold: number;
  ingot: number;
  dxc_tili: number;
  /** Amounts of the currencies that are no stacks in the bag, by goods id. */
  shuzi_huobi: Record<string, number>;
  [field: string]: unknown;
}

export interface RoleStart {
  detail: Detail;
  isMidGame?: boolean;
  isVeteran?: boolean;
  /** Goods by page. */
  pages: Readonly<Record<number, readonly NewGood[]>>;
}

/** Goods that are fields of the player-state record. */
const PURSE: Readonly<Record<number, 'gold' | 'ingot' | 'dxc_tili'>> = {
  210001: 'gold',
  210002: 'ingot',
  210005: 'dxc_tili',
};
/** Pages whose goods lie under their `index` instead of their `id`. */
const WORN_PAGES: readonly number[] = [0, 5, 7];
/** Above all goods ids, under which the client keeps its currencies in the same container. */
export const FIRST_GOOD_ID = 20_000_000;
const REMOVED = 0;
const ADDED = 1;
const REPLACED = 2;

/** The amounts of a cost by goods id; what isn't a whole number above 0 is an error of the caller. */
export function amounts(cost: Cost): Map<number, number> {
  const pairs = typeof cost === 'string' ? cost.split('|').map((part) => part.split(';').map(Number)) : cost;
  const sums = new Map<number, number>();
  for (const [entry, count] of pairs) {
    if (!Number.isSafeInteger(entry) || !Number.isSafeInteger(count) || count! <= 0)
      throw new Error(`No cost: ${cost}`);
    sums.set(entry!, (sums.get(entry!) ?? 0) + count!);
  }
  return sums;
}

/** A role with its purse and its bags. Every change is pushed to its client. */
export class Player {
  /** Its connection while it is online. */
  session: Session | null = null;
  /** The one to the chat and friends server. */
  chat: Session | null = null;
  /** Part of the chat server's address: the login there carries no key. */
  chatKey = '';
  /** Whether it was in the game since the server started. */
  entered = false;
  /** Read it; change it with `set`. */
  readonly detail: Readonly<Detail>;
  /** It began with progress everywhere; a feature's start state goes by this. */
  readonly isMidGame: boolean;
  /** It also began with every stage of the dungeon cleared. */
  readonly isVeteran: boolean;
  private readonly pages: Record<number, Record<string, Good>> = {};

  constructor(
    readonly server: GameServer,
    readonly id: number,
    start: RoleStart,
  ) {
    this.detail = { ...structuredClone(start.detail), guid: id, roleid: id };
    this.isMidGame = start.isMidGame === true;
    this.isVeteran = start.isVeteran === true;
    for (const [page, goods] of Object.entries(start.pages)) {
      this.pages[Number(page)] = Object.create(null);
      for (const good of goods) this.store(Number(page), { ...good, id: good.id ?? this.nextGoodId() } as Good);
    }
  }

  get name(): string {
    return String(this.detail.name);
  }

  /** Sends while online; does nothing otherwise. */
  push<C extends Command>(cmd: C, data: AnswerOf<C>): void {
    this.session?.push(cmd, data);
  }

  /** Changes fields of the player-state record. */
  set(fields: Readonly<Partial<Detail>>): void {
    Object.assign(this.detail, fields);
    this.push(Cmd[1401], fields);
  }

  /** How many it holds. Currencies count for the bag; on other pages they are stacks like any other. */
  count(entry: number, page = homeOf(entry)): number {
    const field = PURSE[entry];
    if (page === BAG && field) return this.detail[field];
    if (page === BAG && this.isDigital(entry)) return this.detail.shuzi_huobi[entry] ?? 0;
    return this.stacks(entry, page).reduce((sum, good) => sum + good.num, 0);
  }

  /** Takes all of it, or nothing and answers false. */
  spend(cost: Cost, page?: number): boolean {
    const sums = amounts(cost);
    for (const [entry, count] of sums) if (this.count(entry, page) < count) return false;
    for (const [entry, count] of sums) this.transfer(entry, -count, page);
    for (const [entry, count] of sums) announce(this, 'spent', { entry, count });
    return true;
  }

  /**
   * Without a page, furniture goes to the furniture bag and a character's card unlocks the character. Answers what has
   * come: a character that was there already turns into other goods.
   */
  gain(reward: Cost, page?: number): [entry: number, count: number][] {
    const come: [entry: number, count: number][] = [];
    for (const [entry, count] of amounts(reward)) {
      const character = page === undefined ? CHARACTERS.find((one) => cardOf(one) === entry) : undefined;
      if (character) {
        for (let i = 0; i < count; i++) {
          const other = grantRole(this, character.id);
          come.push(other ? [other.entry, other.num] : [entry, 1]);
        }
      } else {
        this.transfer(entry, count, page);
        come.push([entry, count]);
      }
      announce(this, 'gained', { entry, count });
    }
    return come;
  }

  /** Adds or removes goods that only change their place, which is no deed; false when there aren't enough. */
  transfer(entry: number, count: number, page = homeOf(entry)): boolean {
    const rest = this.count(entry, page) + count;
    const field = PURSE[entry];
    if (rest < 0) return false;
    if (page === BAG && field) {
      this.set({ [field]: rest });
    } else if (page === BAG && this.isDigital(entry)) {
      this.detail.shuzi_huobi[entry] = rest;
      this.push(Cmd[1715], { entry, num: rest });
    } else if (count > 0) {
      this.add(entry, count, page);
    } else {
      this.takeStacks(entry, -count, page);
    }
    return true;
  }

  /** The goods of a bag page by key (0 worn, 1 bag, 9 dungeon bag, 10 furniture, …). */
  page(page: number): Readonly<Record<string, Good>> {
    return (this.pages[page] ??= Object.create(null));
  }

  /** Puts one piece with fields of its own on a page; its `id` is given when it has none. `isdown` 1: it is no find. */
  put(page: number, good: NewGood, marks: { isdown?: number } = {}): Good {
    const stored = { ...good, id: good.id ?? this.nextGoodId() } as Good;
    const known = this.store(page, stored);
    this.tell(page, known ? REPLACED : ADDED, stored, marks);
    return stored;
  }

  /** Takes a piece (or some of a stack) off its page; false when there isn't that much. */
  take(page: number, key: number, num?: number): boolean {
    const good = this.page(page)[key];
    const taken = num ?? good?.num ?? 0;
    if (!good || !Number.isSafeInteger(taken) || taken <= 0 || taken > good.num) return false;
    good.num -= taken;
    if (good.num === 0) delete this.pages[page]![key];
    this.tell(page, good.num === 0 ? REMOVED : REPLACED, good);
    return true;
  }

  private nextGoodId(): number {
    return FIRST_GOOD_ID + this.server.nextId();
  }

  private store(page: number, good: Good): boolean {
    const goods: Record<string, Good> = (this.pages[page] ??= Object.create(null));
    const key = WORN_PAGES.includes(page) ? good.index : good.id;
    if (key === undefined) throw new Error(`Goods on page ${page} need an index`);
    const known = key in goods;
    goods[key] = good;
    return known;
  }

  private tell(page: number, state: number, good: Good, marks: { isdown?: number } = {}): void {
    this.push(Cmd[1711], { page, state, id: good.id, index: good.index, good, ...marks });
  }

  private isDigital(entry: number): boolean {
    return entry in this.detail.shuzi_huobi || isDigital(goodsRow(entry));
  }

  private stacks(entry: number, page: number): Good[] {
    return Object.values(this.page(page)).filter((good) => good.entry === entry);
  }

  private add(entry: number, count: number, page: number): void {
    const stack = this.stacks(entry, page)[0];
    if (isEquipment(entry)) for (let i = 0; i < count; i++) this.put(page, newEquipment(entry)!);
    else if (page === HOME_BAG) for (let i = 0; i < count; i++) newFurniture(this, entry);
    else this.put(page, stack ? { ...stack, num: stack.num + count } : { entry, num: count });
  }

  private takeStacks(entry: number, count: number, page: number): void {
    let rest = count;
    for (const good of this.stacks(entry, page)) {
      const part = Math.min(rest, good.num);
      if (part > 0) this.take(page, good.id, part);
      rest -= part;
    }
  }
}

/** The page on which goods are kept. */
const homeOf = (entry: number): number => (typeOf(entry) === FURNITURE ? HOME_BAG : BAG);
