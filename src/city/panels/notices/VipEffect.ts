/*
 * Plays a full-screen animation that ignores touches and closes by itself after eight seconds.
 */
import { view } from '@/engine/ui';
import { GameWindowE, type ShownBy } from '@/ui/windows';

const VIEW = view('a_gz13_tx', 'gz13_tx');
const SHOWS_FOR = 8000;

/** The full-screen salute to a noble, of kind 1 or 2. */
export class VipEffect extends GameWindowE<ShownBy<typeof VIEW>, number> {
  constructor() {
    super(VIEW);
    this.viewComp();
    this.touchable = false;
  }

  /**
   * The kind picks which of two parts is seen; any other value hides both.
   */
  override initModule(kind: number): void {
    super.initModule(kind);
    this._viewComp.m_n1.visible = Number(kind) === 1;
    this._viewComp.m_n39.visible = Number(kind) === 2;
  }

  override initEvent(): void {
    super.initEvent();
    this.setShow();
  }

  /**
   * Starts the animation and the countdown together, so SHOWS_FOR is measured from here.
   */
  setShow(): void {
    console.log('特效出现==================');
    this._viewComp.m_t0.play();
    this.eL.after(SHOWS_FOR, this.closeWindow);
  }
}
