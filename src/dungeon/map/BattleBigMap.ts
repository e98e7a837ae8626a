/*
 * Puts a `BigMapSheet` into a window. Map, monster and position updates go straight to the sheet
 * even while the window is hidden, so showing it needs only a fog redraw. `show` holds the battle
 * pause and `close` releases it.
 */
import type { PointData } from 'pixi.js';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { NewUIWin } from '@/ui/windows/NewUIWin';
import { BattlePause } from '../hud/BattlePause';
import { BigMapSheet } from './BigMapSheet';

const VIEW = view('dixiacheng_fuben', 'daditu');

/** The full map. It follows the scene while hidden, and pauses the battle while shown. */
export class BattleBigMap extends NewUIWin<ShownBy<typeof VIEW>> {
  private readonly pause = new BattlePause('bigmap1', 'bigmap0');
  private readonly sheet = new BigMapSheet(this._viewComp.m_sheet, this._viewComp.m_n3, () => this.hide());

  constructor() {
    super(VIEW);
    this.packageName = 'dixiacheng_fuben';
    this._viewComp.m_img_mb.url = this.getUI('img_mb.png');
    this._viewComp.m_n12.url = this.getUI('img_bk.png');
  }

  override initEvent(): void {
    super.initEvent();
    this.sheet.initEvent();
    // Ties the sheet's listeners to the window's, so stopping one stops both.
    this.eL.atStop(() => this.sheet.stopEvent());
    for (const closer of [this._viewComp.m_n0, this._viewComp.m_btn_close]) this.eL.addClick(closer, this.close);
  }

  setMap(): void {
    this.sheet.setMap();
  }

  setMonster(): void {
    this.sheet.setMonster();
  }

  HPBox(places: Readonly<Record<number, PointData>>): void {
    this.sheet.HPBox(places);
  }

  override show(): void {
    this.resetWin();
    super.show();
    this._viewComp.m_t1.play();
    this.pause.hold();
    // Reveals gathered while hidden may still wait for the sheet's long redraw period; this draws
    // them at once.
    this.sheet.redrawFog();
  }

  override destroy(): void {
    // Makes a second call harmless. Below, listeners stop before the sheet they call is destroyed.
    if (this.disposed) return;
    this.stopEvent();
    this.sheet.destroy();
    super.destroy();
    this.dispose();
  }

  private close(): void {
    this.hide();
    this.pause.release();
  }
}
