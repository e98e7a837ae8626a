/*
 * Shows a guide row page by page and holds the battle while it is open. showGuide loads the pages
 * and updataInfo draws one of them; initEvent pauses the battle and stopEvent releases what was
 * held. At the end either the waiting callback runs or the plot events are sent, so that the story
 * goes on. A callback may open the next guide in this same window, which is why the order inside
 * stopEvent matters.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { needUIPackage } from '@/core/uiPackages';
import { clock } from '@/engine/clock';
import type { Callback } from '@/engine/events';
import { view } from '@/engine/ui';
import { UrlManager } from '@/res/urls/UrlManager';
import type { ShownBy } from '@/ui/windows/createView';
import { HeldPictures } from '@/ui/windows/HeldPictures';
import { NewUIWin } from '@/ui/windows/NewUIWin';
import { partsOf } from '../../plot/lineText';
import { ZYEvent } from '../../ZYEvent';

const VIEW = view('xinshouyindao', 'yindao');
const FOLDER = 'yindao';
/** How long the window stays at least, and how long it holds the page guide's taps. */
const LEAST_TIME = 1000;
/** What the battle does meanwhile. */
const PAUSE = 1;
const OPENING_EFFECT = [7082, -125, -195, 1000, 4, 4] as const;
const PAGE_EFFECT = [7083, -25, -33, 300, 2, 2] as const;
const FIRST_PAGE_DELAY = 1000;

/** Explains a feature in pages of a picture and a text. The battle pauses while it shows. */
export class GuideWin extends NewUIWin<ShownBy<typeof VIEW>> {
  /**
   * True from initEvent to stopEvent. It keeps the pause and the click handlers from being set up
   * twice, and hide does nothing while it is true.
   */
  private _isRunning = false;
  private _guideId = 0;
  private pngArr: string[] = [];
  private secArr: string[] = [];
  private selindex = 0;
  /**
   * True during the opening transition, when neither turning a page nor closing by a tap is
   * possible.
   */
  private playingT = false;
  private runingTime = 0;
  /**
   * Pages of this guide whose effect has been started, so that turning back to one doesn't play it
   * again.
   */
  private readonly sparkledPages = new Set<number>();
  private pagePictures = new HeldPictures();
  private waiting: { callback: Callback; owner: object | null } | null = null;

  constructor() {
    needUIPackage(VIEW.packageName);
    super(VIEW);
    this._viewComp.m_bg_s.url = this.loadUI(FOLDER, 'bg_s.png');
    this._viewComp.m_bg_x.url = this.loadUI(FOLDER, 'bg_x.png');
    this._viewComp.m_x0.onLoaded(this.resLoadDone, this);
  }

  override initEvent(): void {
    // Set outside the test below, so a call while the window is already running starts the least
    // time afresh.
    this.runingTime = clock.now;
    if (!this._isRunning) {
      super.initEvent();
      const { m_n1: blank, m_n11: footer, m_n2: next, m_n3: previous } = this._viewComp;
      this._isRunning = GConst.IS_YINDAO = true;
      this.eL.addClick(blank, this.clickBlank);
      this.eL.addClick(footer, this.clickBlank);
      this.eL.addClick(next, () => this.turn(1));
      this.eL.addClick(previous, () => this.turn(-1));
      GameService.copy.req1423(PAUSE, 'guide1');
      this.pauseAgain('guide1');
    }
    this.eL.after(LEAST_TIME, releasePageGuide);
  }

  showGuide(id: number, callback: Callback | null = null, owner: object | null = null): void {
    // The guide already on show is left as it is, with its own waiting callback; the new callback
    // runs at once.
    if (this.guidSame(id)) {
      callback?.call(owner);
      return;
    }
    this._guideId = Number(id);
    this.setCallback(callback, owner);
    this.sparkledPages.clear();
    const row = LocalConfig.mInitGuide.getGuideById(id);
    this.pngArr = partsOf(row?.explainicon);
    this.secArr = partsOf(row?.opentxt);
    this.updataInfo(0);
    if (row) {
      GameService.copy.req1000(id);
      this.playingT = true;
      this._viewComp.m_t0.play({ onEnd: () => (this.playingT = false) });
      use('EffectManager').playOneEffectScale(this._viewComp.m_bg_s, ...OPENING_EFFECT);
    }
    GEvent.event.notifyEvent(ZYEvent.ISSHOW_PLOT, false);
  }

  /** A callback that is still waiting runs first. */
  setCallback(callback: Callback | null, owner: object | null = null): void {
    const former = this.waiting;
    // Emptied before the call, so a callback that comes back to this method isn't run a second
    // time.
    this.waiting = null;
    former?.callback.call(former.owner);
    this.waiting = callback && { callback, owner };
  }

  guidSame(id: number): boolean {
    return this._guideId === Number(id);
  }

  override stopEvent(): void {
    if (!this._isRunning) return;
    // Kept in a local because cleanOldGuid clears the field. The running flag must also be false
    // before the callback, or the initEvent of a next guide would skip its setup.
    const { waiting } = this;
    super.stopEvent();
    this._isRunning = GConst.IS_YINDAO = false;
    // Clean up first: the callback may open the next guide.
    this.cleanOldGuid();
    releasePageGuide();
    if (!GConst.IS_JUQING) GameService.copy.req1423(0, 'guide0');
    if (waiting) waiting.callback.call(waiting.owner);
    else {
      GEvent.event.notifyEvent(ZYEvent.ISSHOW_PLOT, true);
      GEvent.event.notifyEvent(ZYEvent.TRIGGER_NEXT_PLOT, true);
    }
  }

  /** Stays open when its callback has opened the next guide. */
  override hide(): void {
    if (!this._isRunning) super.hide();
  }

  override destroy(): void {
    this.stopEvent();
    super.destroy();
    this.dispose();
  }

  private updataInfo(page: number): void {
    const { m_x0: picture, m_n7: text, m_n2: next, m_n3: previous } = this._viewComp;
    const name = this.pngArr[page];
    const hasPages = this.secArr.length > 1;
    this.selindex = page;
    // Drops the first page's delayed effect when the reader has already turned on.
    this.eL.cancel(this.sparkle);
    picture.url = name ? this.pagePictures.hold(UrlManager.getMView_Skin(FOLDER, `${name}.png`)) : '';
    text.text = this.secArr[page] ?? '';
    // With three pictures and three texts, page 0 shows the next arrow, page 1 both and page 2 the
    // previous one. A single text hides both arrows, though tapping the blank still turns through
    // the pictures.
    next.visible = hasPages && page < this.pngArr.length - 1;
    previous.visible = hasPages && page > 0;
  }

  private resLoadDone(): void {
    const page = this.selindex;
    if (!this._isRunning || !this._viewComp.m_x0.texture || this.sparkledPages.has(page)) return;
    this.sparkledPages.add(page);
    if (page === 0) this.eL.after(FIRST_PAGE_DELAY, this.sparkle);
    else this.sparkle();
  }

  private sparkle(): void {
    use('EffectManager').playOneEffectScale(this._viewComp.m_bg_s, ...PAGE_EFFECT);
  }

  private turn(by: number): void {
    // The test with "in" is the bounds check: -1 and the array's length are not indexes of it.
    if (!this.playingT && this.selindex + by in this.pngArr) this.updataInfo(this.selindex + by);
  }

  private clickBlank(): void {
    // Taps go forward through the pages first. On the last page, or with no pictures at all, a tap
    // closes the guide once the transition is over and LEAST_TIME has passed.
    if (this.selindex < this.pngArr.length - 1) this.turn(1);
    else if (!this.playingT && clock.now - this.runingTime >= LEAST_TIME) moduleLoader().hideGuide();
  }

  private cleanOldGuid(): void {
    this.pngArr = [];
    this.secArr = [];
    // Blanks the picture and the text while the arrays are empty, before letGo gives up the
    // pictures that were on show.
    this.updataInfo(0);
    this.pagePictures.letGo();
    this.pagePictures = new HeldPictures();
    this.playingT = false;
    this._guideId = 0;
    this.waiting = null;
  }
}

/**
 * Runs after LEAST_TIME and again in stopEvent, so an early close doesn't leave the page guide
 * held.
 */
function releasePageGuide(): void {
  use('NGManager').I._test = 0;
}
