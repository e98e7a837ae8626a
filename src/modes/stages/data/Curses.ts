import { isSame, toNumber } from '@/config/archive/cells';
import type { AnswerOf } from '@/core/net/messages';
import { Side } from './rows';
import type { StageTables } from './StageTables';

export interface OfferedCurse {
  id: number;
  /** It is chosen. */
  sel: boolean;
}

/** The curses on offer, and those that the player has taken on. */
export class Curses {
  list?: readonly number[];
  mylist?: readonly number[];

  constructor(private readonly tables: StageTables) {}

  take(reply: AnswerOf<13203>): void {
    Object.assign(this, reply);
    // Some servers send lists as objects.
    for (const name of ['list', 'mylist'] as const) if (this[name]) this[name] = Object.values(this[name]);
  }

  /** What the player has chosen, until the server tells it. */
  choose(ids: readonly number[]): void {
    this.mylist = ids;
  }

  getBuff(): readonly number[] {
    return this.mylist ?? [];
  }

  numBuff_all(): number {
    return this.list?.length ?? 0;
  }

  numBuff_sel(): number {
    return this.mylist?.length ?? 0;
  }

  getBuff_num_all(): number {
    return this.numBuff_all();
  }

  getBuff_num_sel(): number {
    return this.numBuff_sel();
  }

  getBuff_my(): OfferedCurse[] {
    return this.getBuff_list(Side.own);
  }

  getBuff_they(): OfferedCurse[] {
    return this.getBuff_list(Side.enemy);
  }

  getBuff_sel(): OfferedCurse[] {
    return this.getBuff_list(Side.both);
  }

  /** What is offered on a side; a curse for both is on each, with the same tick. */
  getBuff_list(side: number): OfferedCurse[] {
    const { list, mylist } = this;
    if (!list || !mylist) return [];
    return list
      .filter((id) => [Side.both, side].includes(toNumber(this.tables.stage_buff[id]?.type)))
      .map((id) => ({ id, sel: mylist.some((one) => isSame(one, id)) }));
  }
}
