/*
 * Draws a loading cover that takes itself away once its time has run out. initModule sets the time
 * and starts a tick of one second; initEvent starts that tick itself when no time was given
 * before. countDown takes a second off at each tick and closes the window once nothing is left.
 * destroy ends the tick and gives the pictures back to ResManager.
 */
import { App } from '@/core/App';
import { type Provided, provide } from '@/core/registry';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { clock } from '@/engine/clock';
import { view } from '@/engine/ui';
import { ResManager } from '@/res/pools/ResManager';
import { UrlManager } from '@/res/urls/UrlManager';
import type { ShownBy } from '../windows/createView';
import { GameWindowE } from '../windows/GameWindowE';

const VIEW = view('jiazai', 'loading');
const SECOND = 1000;

/** Covers the game for a given time, while the server moves the player to another map. */
export class TimeLoading extends GameWindowE<ShownBy<typeof VIEW>> {
  /**
   * Kept with the window, because destroy has to release the same addresses that the constructor
   * assigns, in this order.
   */
  private readonly pictures = ['img_jzbj.png', 'img_diqiu.png'].map((file) => UrlManager.getMView_Skin('jiazai', file));
  private _countdown = 0;
  private _tid = 0;

  constructor() {
    super(VIEW);
    this._comp = this.viewComp();
    const { m_img_jzbj, m_img_diqiu, m_n9, m_txtx_sec } = this._comp;
    [m_img_jzbj.url, m_img_diqiu.url] = this.pictures as [string, string];
    m_n9.visible = true;
    m_txtx_sec.text = GetTextUtil.gettext('正在加载...');
    m_txtx_sec.color = 0xffffff;
    m_txtx_sec.fontSize = 22;
  }

  /** Milliseconds until it closes itself. */
  override initModule(ms: number): void {
    // A second call starts the time afresh. Without this the former timer would go on as well and
    // take off seconds of its own.
    clock.clear(this._tid);
    this._countdown = Number(ms);
    this._tid = clock.every(SECOND, this.countDown, this);
    this.sortingOrder = App.FUI_LAYER_LOADING;
  }

  /** Without a time it closes after a second, since nothing else would close it. */
  override initEvent(): void {
    super.initEvent();
    if (!this._tid) this.initModule(0);
  }

  override closeWindow(): void {
    this.hide();
    super.closeWindow();
  }

  override destroy(): void {
    if (!this._comp) return;
    this._comp.m_t0.stop();
    clock.clear(this._tid);
    for (const address of this.pictures) ResManager.instance.destroyRes(address);
    this.destroy_byDefault();
  }

  private countDown(): void {
    // Time goes in whole seconds, so 2500 ms end on the third tick (1500, 500, -500). Zero, or a
    // value that Number turns into NaN, ends on the first.
    this._countdown -= SECOND;
    if (this._countdown > 0) return;
    clock.clear(this._tid);
    this.closeWindow();
  }
}

const classes = provide({ TimeLoading });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
