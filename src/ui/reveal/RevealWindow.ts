/*
 * Holds the stage on which a new character or pet is revealed, and decides when a tap may close
 * it. A subclass calls begin to blank the stage and start the guard, setScene to fit it to element
 * and stars, and perform once its figure has loaded. perform places the backdrop actors and sets
 * two timers, for the texts and for the stars. The star count from setScene is kept for the choice
 * of the star transition, so it has to be set before that timer fires.
 */
import type { Container } from 'pixi.js';
import { App } from '@/core/App';
import type { view } from '@/engine/ui';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import type { ShownBy, ViewSource } from '../windows/createView';
import { GameWindowE } from '../windows/GameWindowE';
import { releaseActor, takeActor } from './actors';

export type RevealView = ShownBy<ReturnType<typeof view<'chouka', 'revealStage'>>>;

/** The skeleton sets behind a figure. */
export const Backdrop = { GOLD: 10001, VIOLET: 10002, FEATURED: 10008 } as const;
/**
 * Only exactly 4 stars give the violet set; 3 and 5 both give the gold one.
 */
export const backdropFor = (stars: number): number => (stars === 4 ? Backdrop.VIOLET : Backdrop.GOLD);

/** By element. */
export const NAME_COLORS = [0x000000, 0xed3311, 0x11daed, 0xff76ff, 0x8effff, 0xedb411, 0x12eb55, 0xf6e58c, 0xf7f7f7];

/**
 * Part 3 stands in front of the figure, the others behind it.
 */
const BACKDROP = { parts: [1, 2, 3, 4], frontPart: 3, y: 350, scale: 3.5 };
const [TEXTS_AT, STARS_AT] = [1000, 1800];

export const revealSkin = (name: string): string => cacheCDN.UI_Group_chouka().markUrl(`${name}.png`);

/**
 * Presents a new character or pet at full size: backdrops, then the texts, then the stars. The order of use is
 * `initEvent`, the subclass's filling, `show`. All that a presentation takes goes through `eL`.
 */
export abstract class RevealWindow<V extends RevealView> extends GameWindowE<V> {
  /** Taps are ignored for this long. */
  protected abstract readonly guardMs: number;
  /** How often the backdrops play; 0 is endless. */
  protected readonly backdropRuns: number = 1;
  private canClose = false;
  private stars = 0;
  /**
   * Belongs to the current presentation and is emptied when the window closes, so it runs at most
   * once.
   */
  private onClose: (() => void) | null = null;

  constructor(layout: ViewSource<V>) {
    super(layout);
    const { m_bg1, m_bg2, m_shape2, m_shape3, m_n63: lowerLine, m_n64: upperLine } = this.viewComp();
    this.sortingOrder = App.FUI_LAYER_ALERT;
    m_bg1.url = revealSkin('bg5');
    m_bg2.url = revealSkin('bg6');
    m_shape2.url = revealSkin('Shape2');
    m_shape3.url = revealSkin('Shape3');
    lowerLine.url = revealSkin('xian3');
    upperLine.url = revealSkin('xian1');
  }

  override initEvent(): void {
    super.initEvent();
    const view = this._viewComp;
    this.eL.addClick(this._viewComp, this.tapped);
    this.eL.atStop(() => {
      // Covers the text and the star transitions, which could otherwise play on after the window
      // has closed.
      for (const name of ['t1', 't3', 't5', '4', '5']) view.getTransition(name)?.stop();
    });
  }

  /** Hides what fades in later, and starts the guard. */
  protected begin(onClose: (() => void) | null): void {
    const view = this._viewComp;
    const { m_n17, m_n18, m_n25, m_name, m_shuxing, m_new, m_n63, m_n64, m_n65, m_plate } = view;
    const texts = [m_n17, m_n18, m_n25, m_name, m_shuxing, m_new, m_n63, m_n64, m_n65, m_plate];
    for (const part of [...texts, ...starIcons(view), ...starFrames(view)]) part.alpha = 0;
    view.m_n16.text = '';
    view.m_goods.numItems = 0;
    this.onClose = onClose;
    // A guard of 0 allows closing right away, without waiting for the timer to fire.
    this.canClose = this.guardMs === 0;
    this.eL.after(this.guardMs, this.allowClose);
  }

  protected setScene(element: number, stars: number): void {
    const view = this._viewComp;
    this.stars = stars;
    view.m_bg.url = revealSkin(`hq${element}`);
    view.m_shuxing.url = revealSkin(`shuxing${element}`);
    // The view has five star icons, so a higher count is cut to 5.
    view.m_n25.numItems = Math.min(stars, starIcons(view).length);
    // With 4 stars the first four icons and frames are visible and the fifth is hidden.
    for (const row of [starIcons(view), starFrames(view)])
      for (const [i, one] of row.entries()) one.visible = i < stars;
  }

  /** Starts the show around a figure that has loaded. */
  protected perform(backdrop: number, behind: Container): void {
    const { m_n61: inFront, m_n38: figure } = this._viewComp;
    for (const part of BACKDROP.parts) {
      const actor = takeActor(part === BACKDROP.frontPart ? inFront : behind);
      actor.position.set(figure.width / 2, BACKDROP.y);
      actor.scale.set(BACKDROP.scale);
      const play = () => {
        actor.setActionAutoNext(false);
        actor.anctionPlay('idle', 1, this.backdropRuns);
      };
      // The style name joins set and part, so the violet set's front part is "10002_3".
      actor.setDStyle(`${backdrop}_${part}`, play, this);
      this.eL.atStop(() => releaseActor(actor));
    }
    // Both delays count from this call, so a slow load moves the texts and stars back with the
    // figure.
    this.eL.after(TEXTS_AT, this.showTexts);
    this.eL.after(STARS_AT, this.showStars);
  }

  protected showStars(): void {
    this._viewComp.getTransition(this.stars >= 5 ? '5' : '4')?.play();
  }

  private showTexts(): void {
    const { m_t1, m_t3, m_t5 } = this._viewComp;
    for (const transition of [m_t1, m_t3, m_t5]) transition.play();
  }

  private allowClose(): void {
    this.canClose = true;
  }

  private tapped(): void {
    if (!this.canClose) return;
    const { onClose } = this;
    // Cleared before the window stops and hides, while the local copy is called last. A callback
    // may therefore start the next presentation in this window without its own onClose being
    // wiped.
    this.onClose = null;
    this.stopEvent();
    this.hide();
    onClose?.();
  }
}

const starIcons = (view: RevealView) => [view.m_n49, view.m_n50, view.m_n51, view.m_n52, view.m_n53];
const starFrames = (view: RevealView) => [view.m_n54, view.m_n56, view.m_n57, view.m_n58, view.m_n59];
