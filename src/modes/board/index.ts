/*
 * Fills the registry with the data and the windows of both boards as soon as it is loaded. The
 * boards share their window classes; the profile is bound into each entry, so a caller makes a
 * window without naming the board.
 */
import './boardMessages';
import { type Provided, provide } from '@/core/registry';
import { BoardLobby } from './BoardLobby';
import { BoardWindow } from './BoardWindow';
import { DifficultyWindow } from './DifficultyWindow';
import { FuWengData, SandsData } from './data/BoardData';
import { type BoardProfile, boardInPlay, DICE_BOARD, SANDS_BOARD } from './profiles';
import './BoardCom';

type Made<W> = new () => W;
/**
 * `new` on a bound class ignores the null and passes the board as the first argument.
 */
const on = <W>(Window: new (board: BoardProfile) => W, board: BoardProfile) => Window.bind(null, board) as Made<W>;

const classes = provide({ FuWengData, SandsData, boardInPlay });
// These are declared by name: their types hang on the registries, whose types are made from them.
provide({
  FuWengMainWin: BoardLobby,
  DafuwengWin: on(BoardWindow, DICE_BOARD),
  SandsWin: on(BoardWindow, SANDS_BOARD),
  FuWengNandu: on(DifficultyWindow, DICE_BOARD),
  SandsNandu: on(DifficultyWindow, SANDS_BOARD),
});
declare module '@/core/registry' {
  // Covers the first `provide` alone; the windows of the second need a line each.
  interface Registry extends Provided<typeof classes> {
    FuWengMainWin: Made<BoardLobby>;
    DafuwengWin: Made<BoardWindow>;
    SandsWin: Made<BoardWindow>;
    FuWengNandu: Made<DifficultyWindow>;
    SandsNandu: Made<DifficultyWindow>;
  }
}
