import { App } from '@/core/App';
import type { UIComponent } from '@/engine/ui';
import type { ViewSource } from '@/ui/windows/createView';
import { PopUpWin } from '@/ui/windows/PopUpWin';
import type { BoardProfile } from '../profiles';

/** A window over a board, with the pictures of that board. Its registry shows it again and again. */
export class BoardPopUp<V extends UIComponent, P = unknown> extends PopUpWin<V, P> {
  constructor(
    look: ViewSource<V>,
    protected readonly board: BoardProfile,
    order = App.FUI_LAYER_ALERT,
  ) {
    super(look, order);
    this.packageName = board.folder;
  }

  get state() {
    return this.board.data();
  }
}
