import { use } from '@/core/registry';
import { gettext } from '@/core/text/GetTextUtil';
import type { BoardCom } from './BoardCom';
import type { BoardData } from './data/BoardData';

/** What differs between the two boards. */
export interface BoardProfile {
  /** Its event, which has the dates. */
  readonly event: number;
  /** The board's part of the names of its tables. */
  readonly tables: 'hhyss' | 'ssss';
  /** Where its own pictures lie: frames, nodes and curses. */
  readonly folder: 'dafuweng' | 'sands';
  name(): string;
  /** Its tables, and the last replies of the server. */
  data(): BoardData;
  /** Its windows. */
  com(): BoardCom;
  /** The pass is on sale. */
  hasPass(): boolean;
}

export const DICE_BOARD: BoardProfile = {
  get event() {
    return use('huodongRule').HUANGHUN_ID;
  },
  tables: 'hhyss',
  folder: 'dafuweng',
  name: () => gettext('命运棋盘'),
  data: () => use('FuWengData').I,
  com: () => use('FuWengCom').I,
  hasPass: () => use('FuWengZhanlingData').I.isOpen(),
};

export const SANDS_BOARD: BoardProfile = {
  get event() {
    return use('huodongRule').SANDS_ID;
  },
  tables: 'ssss',
  folder: 'sands',
  name: () => gettext('时沙棋盘'),
  data: () => use('SandsData').I,
  com: () => use('SandsCom').I,
  hasPass: () => use('SandsZhanlingData').I.isOpen(),
};

/** The board that runs: the two share their door, their module and their messages. */
export const boardInPlay = (): BoardProfile =>
  use('huodongRule').I.boardInPlay() === SANDS_BOARD.event ? SANDS_BOARD : DICE_BOARD;
