import './boardMessages';
import { type Provided, provide } from '@/core/registry';
import { BoardHub } from './BoardHub';
import { BoardWindow } from './BoardWindow';
import { DifficultyWindow } from './DifficultyWindow';
import { FuWengData, SandsData } from './data/BoardData';
import { boardInPlay, DICE_BOARD, SANDS_BOARD } from './profiles';
import './BoardCom';

class DafuwengWin extends BoardWindow {
  constructor() {
    super(DICE_BOARD);
  }
}

class SandsWin extends BoardWindow {
  constructor() {
    super(SANDS_BOARD);
  }
}

class FuWengNandu extends DifficultyWindow {
  constructor() {
    super(DICE_BOARD);
  }
}

class SandsNandu extends DifficultyWindow {
  constructor() {
    super(SANDS_BOARD);
  }
}

const classes = provide({ FuWengData, SandsData, boardInPlay });
// These are declared by name: their types hang on the registries, whose types are made from them. The module loader finds the hub.
provide({ FuWengMainWin: BoardHub, DafuwengWin, SandsWin, FuWengNandu, SandsNandu });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {
    DafuwengWin: typeof DafuwengWin;
    SandsWin: typeof SandsWin;
    FuWengNandu: typeof FuWengNandu;
    SandsNandu: typeof SandsNandu;
  }
}
