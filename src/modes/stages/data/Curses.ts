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

  /** What is offered on a side. */
  getBuff_list(side: number): OfferedCurse[] {
    const { list, mylist } = this;
    if (!list || !mylist) return [];
    const ticks = this.ticksOn(side);
    return list
      .filter((id) => [Side.both, side].includes(this.sideOf(id)))
      .map((id) => ({ id, sel: (this.sideOf(id) === Side.both ? ticks : mylist).some((one) => isSame(one, id)) }));
  }

  private sideOf(id: number): number {
    return toNumber(this.tables.stage_buff[id]?.type);
  }

  /**
   * A curse for both sides can be ticked on each of them, and a choice names the player's own side first, both sides in the
   * order of the offer: what comes after the first step back in that order was ticked on the enemy's side.
   */
  private ticksOn(side: number): readonly number[] {
    const chosen = this.getBuff();
    const places = chosen.map((id) => this.list!.findIndex((one) => isSame(one, id)));
    const back = chosen.findIndex((id, i) => this.sideOf(id) === Side.enemy || (i > 0 && places[i]! <= places[i - 1]!));
    const ownCount = back < 0 ? chosen.length : back;
    if (side === Side.both) return chosen;
    return side === Side.own ? chosen.slice(0, ownCount) : chosen.slice(ownCount);
  }
}
