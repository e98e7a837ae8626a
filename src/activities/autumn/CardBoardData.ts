import { type Cell, toInt } from '@/config/archive/cells';
import { GEvent } from '@/core/events/GEvent';
import type { AnswerOf } from '@/core/net/messages';
import { keeping } from '@/core/services/shared';
import { projUtils } from '@/core/util/projUtils';
import { AutumnTables, pairsOf, targetOf } from './AutumnTables';
import { autumnMessages, type CardBoard, type OpenCard } from './autumnMessages';
import type { CardLayerRow } from './autumnRows';

declare module '@/core/events/GEvent' {
  interface BusEvents {
    /** The reward of a card task was taken. */
    GQBB_ERASER_REWARD: [task: number];
    GQBB_HB_ERASER_0925: [count: number];
  }
}

/** The help with dice comes over the chat connection. */
const DICE_HELP = 12853;

/** 1 when something is due, -1 when not. */
export type Verdict = 1 | -1;
export const verdict = (isDue: boolean): Verdict => (isDue ? 1 : -1);

/** A chosen prize, or null for a free slot. */
export type Choice = readonly (number | null)[];

const FIRST_LAYER = 1;
const OPEN = 1;
const CHOSEN = 1;
const TAKEN = 1;

const isChosen = ({ select }: OpenCard): boolean => Number(select) === CHOSEN;
const inOrder = (choice: Choice): string =>
  [...choice]
    .map(Number)
    .sort((a, b) => a - b)
    .join();

/** The card board: what the server says of it, and the grand prizes that the player chooses for a layer. */
export class CardBoardData extends keeping(autumnMessages, AutumnTables, DICE_HELP) {
  /** The player doesn't want to be asked before the next layer. */
  _eraserSel = false;
  private choice: Choice = [];

  /** A new choice of the server takes the place of the player's; told again, it leaves him the one that he hasn't sent. */
  parse_data_12832(board: CardBoard): void {
    const state = () => `${this.get12832()?.layer} ${inOrder(this.serverChoice())}`;
    const before = state();
    this.keep(12832, { ...board, data: { ...board.data }, rw_list: { ...board.rw_list } });
    if (this.serverChoice().length && state() !== before) this.choice = this.serverChoice();
  }

  parse_data_12833({ rw_id }: AnswerOf<12833>): void {
    const board = this.patched();
    const task = board?.rw_list[rw_id];
    if (!task) return;
    board.rw_list[rw_id] = { ...task, status: TAKEN };
    GEvent.event.notifyEvent(GEvent.GQBB_ERASER_REWARD, Number(rw_id));
  }

  parse_data_12835({ id, goods, num, select }: AnswerOf<12835>): void {
    const board = this.patched();
    if (board) board.data[id] = { goods, num, select, status: OPEN };
  }

  /** The layer that is played; undefined when the table lacks it. */
  get_hd_xiaochu_pool_Data(): CardLayerRow | undefined {
    return this.layers[this.get12832()?.layer ?? FIRST_LAYER];
  }

  /** How many cards are open; -1 while the board isn't there. */
  earseC_opening(): number {
    return this.get12832() && this.get_hd_xiaochu_pool_Data() ? this.openCards().length : -1;
  }

  /** How many chosen prizes were found. */
  earseC_openSelNum(): number {
    return this.openCards().filter(isChosen).length;
  }

  earseC_waiting(card: Cell): number {
    return Number(Number(this.earseC_msg(card)?.status) === OPEN);
  }

  earseC_msg(card: Cell): OpenCard | undefined {
    return this.get12832()?.data[card];
  }

  /** One entry for each slot of the layer; what the layer doesn't offer leaves its slot free. */
  eraser_curSel(): Choice {
    const layer = this.get_hd_xiaochu_pool_Data();
    const prizes = prizesOf(layer);
    const fitting = (item: number | null | undefined) => (item && prizes.has(item) ? item : null);
    return Array.from({ length: Number(layer?.limitation) || 0 }, (_, i) => fitting(this.choice[i]));
  }

  eraser_setSel(choice: Choice): void {
    this.choice = [...choice];
  }

  /** Every slot is filled. */
  eraser_selReady(): boolean {
    const choice = this.eraser_curSel();
    return choice.length > 0 && choice.every((item) => item !== null);
  }

  /** The choice is the one that the server has, in whatever order. */
  eraser_selSamp(): boolean {
    return inOrder(this.eraser_curSel().filter(Boolean)) === inOrder(this.serverChoice());
  }

  /** That prize was found on this layer. */
  eraser_wasOpen(item: number | null): boolean {
    return this.openCards().some((card) => isChosen(card) && Number(card.goods) === item);
  }

  /** A task of the card board can be claimed. */
  judgeBBRedPoint12832(): { redPoint: Verdict } {
    const tasks = this.get12832()?.rw_list ?? {};
    const isDue = Object.entries(tasks).some(([id, { jindu, status }]) => {
      const row = this.get_hd_xiaochu_renwu_ById(id);
      return !!row && Number(status) !== TAKEN && toInt(jindu) >= targetOf(row);
    });
    return { redPoint: verdict(isDue) };
  }

  private openCards(): OpenCard[] {
    return Object.values(this.get12832()?.data ?? {}).filter(({ status }) => Number(status) === OPEN);
  }

  private serverChoice(): number[] {
    return Object.values(this.get12832()?.select ?? {})
      .map(Number)
      .filter(Boolean);
  }

  /** The board that a reply changes a part of. */
  private patched(): CardBoard | null {
    const board = this.get12832();
    if (!board) projUtils.showTip('翻卡的时候显示没初始化 , 需要检查流程 12835');
    return board;
  }
}

/** The counts of a layer's prizes by item, in their order. */
export const prizesOf = (layer: CardLayerRow | undefined): ReadonlyMap<number, number> => new Map(pairsOf(layer?.pool));
