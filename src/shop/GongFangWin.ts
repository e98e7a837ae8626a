import { type Provided, provide } from '@/core/registry';

// TODO(shop): a stand-in with only what the main city needs of it.
/** The window of the potion privilege. */
export class GongFangWin {
  static readonly Ins = new GongFangWin();
  private _state = 0;

  static destroyIns(): void {
    GongFangWin.Ins.setState(0);
  }

  getState(): number {
    return this._state;
  }

  setState(state: number): void {
    this._state = state;
  }

  mShow(): void {
    this._state = 2;
  }
}

const classes = provide({ GongFangWin });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
