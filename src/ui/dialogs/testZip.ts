/*
 * Runs seven operations of `ResExtraDebug` by hand, one for each button. `initEvent` puts an empty
 * picture on the view, hands it over to `ResExtraDebug` and then wires the buttons.
 */
import { Sprite } from 'pixi.js';
import { type Provided, provide, use } from '@/core/registry';
import { Ev } from '@/engine/events';
import { view } from '@/engine/ui/view';
import type { ShownBy } from '../windows/createView';
import { GameWindowE } from '../windows/GameWindowE';

const VIEW = view('common', 'testZip');

/** What the buttons try out, by their number. */
const OPERATIONS = [
  'debug_04_res_zip_check',
  'debug_05_res_zip_downLoad',
  'debug_06_res_zip_del',
  'debug_downLoad',
  'debug_03_res_img_zip',
  'debug_X_mapINI',
  'debug_X_map',
] as const;

/** Developers try the zip packs here. */
export class testZip extends GameWindowE<ShownBy<typeof VIEW>> {
  constructor() {
    super(VIEW);
    this._comp = this.viewComp();
  }

  override initEvent(): void {
    super.initEvent();
    const picture = new Sprite({ x: 700, y: 240 });
    this._comp!.addChild(picture);
    // Handed over before the taps are wired, so that an operation finds the picture in place.
    use('ResExtraDebug').I.set_debug_bitmap(picture);
    OPERATIONS.forEach((operation, i) => {
      const run = (): void => {
        console.log(`testZip evtbtn_${i + 1}`);
        use('ResExtraDebug').I[operation]();
      };
      // Buttons count from 1 and the list from 0: `m_btn_1` runs `debug_04_res_zip_check`, and
      // reordering the list changes what the buttons do.
      this.eL.addEvent(this._comp![`m_btn_${(i + 1) as 1}`], Ev.TAP, run);
    });
  }

  override destroy(): void {
    this.destroy_byDefault();
  }
}

const classes = provide({ testZip });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
