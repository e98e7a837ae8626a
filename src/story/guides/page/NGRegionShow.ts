import { App } from '@/core/App';
import { moduleLoader } from '@/core/openModule';
import { Ev } from '@/engine/events';
import { stage, type TouchInfo } from '@/engine/stage';
import { UIComponent, type UIObject, type UIWindow, view } from '@/engine/ui';
import { MainLayer } from '@/ui/loader/MainLayer';
import type { ShownBy } from '@/ui/windows/createView';
import { NewUIWin } from '@/ui/windows/NewUIWin';
import { boxOf, centreOf, contains, dimAround, isWithin, stageBox, tapOn } from '../onScreen';
import {
  captionPlace,
  fingerPlace,
  type HighlightRow,
  Mode,
  QUIRKS,
  type Quirks,
  ROW_BY_TARGET,
} from './highlightRules';
import { NewGuildComManager } from './NewGuildComManager';

const VIEW = view('xinshou', 'region');
const AUTOMATIC_TAP = 1500;
const LATE_FINGER = 500;
/** Targets slide in, scroll and get covered, so the highlight follows them. */
const FOLLOW = 60;
const ONLY_ADVANCE = '2';

interface Highlight {
  window: UIWindow;
  target: UIObject;
  pointed: UIObject | null;
  row: HighlightRow;
  quirks: Quirks;
}

/** What the overlay needs of the page guide. */
export interface Guide {
  readonly _test: number;
  advance(): void;
  /** The highlight has ended because its window or target is gone. */
  interrupt(): void;
}

/** Draws one highlight of the page guide, and judges every tap on the stage while it shows. */
export class NGRegionShow extends NewUIWin<ShownBy<typeof VIEW>> {
  private shown: Highlight | null = null;
  private isBlocked = false;

  constructor(private readonly guide: Guide) {
    super(VIEW);
    this._isUseOpenEffect = false;
    this.sortingOrder = App.FUI_LAYER_NEWER;
    this.touchable = false;
    this._viewComp.m_caption.m_img_yindao.url = this.loadUI('common', 'img_yindao.png');
  }

  override initEvent(): void {
    super.initEvent();
    stage.capture(Ev.TAP, this.clickView, this);
    this.eL.atStop(this.stopWatching);
  }

  setData2(window: UIWindow, target: UIObject, row: HighlightRow, pointed: UIObject | null): void {
    this.hideView();
    this.initEvent();
    const quirks = QUIRKS[row.id] ?? {};
    this.shown = { window, target, pointed, row, quirks };
    const { m_finger: finger, m_caption: caption, m_dimmer: dimmer, m_extra: extraButton } = this._viewComp;
    this.prepareWindow(this.shown);
    dimmer.alpha = Number(row.mask);
    caption.visible = !!row.shoutxt;
    caption.m_n1.text = row.shoutxt;
    extraButton.visible = !!quirks.extraButton && !!pointed;
    if (Number(row.id) !== ROW_BY_TARGET) finger.alpha = Number(row.shouopen);
    finger.visible = !quirks.late;
    finger.m_body.m_t0.play({ times: 0 });
    if (quirks.late) this.eL.after(LATE_FINGER, () => (finger.visible = true));
    this.isBlocked = !!quirks.block;
    if (quirks.block) this.eL.after(quirks.block, () => (this.isBlocked = false));
    if (Number(row.gaoliang) === Mode.automatic) {
      this.stopWatching();
      this.turnOff(window, 'touchable');
      this.eL.after(AUTOMATIC_TAP, this.tapForPlayer);
    }
    this.show();
    this.eL.every(FOLLOW, this.follow);
    this.follow();
  }

  clickView(tap: TouchInfo): void {
    if (!this.shown) return;
    const { window, target, pointed, row, quirks } = this.shown;
    if ((quirks.held && this.guide._test === 1) || this.isCovered(this.shown)) return;
    const mode = Number(row.gaoliang);
    const isOutside = !!pointed && !contains(boxOf(pointed), { x: tap.stageX, y: tap.stageY });
    if (this.isBlocked || (mode === Mode.forced && isOutside)) {
      tap.stopPropagation();
      return;
    }
    if (quirks.extraButton) tap.stopPropagation();
    this.hideView();
    // Close the step's dialogue, which would report the step a second time.
    NewGuildComManager.getInstance().clearGuild();
    if (String(row.effect).split(';')[0] !== ONLY_ADVANCE) {
      if (mode === Mode.soft && isOutside) tapOn(target);
      else if (mode === Mode.soft && !pointed) tapOn(window);
      if (quirks.leadsHome) {
        moduleLoader().closeAllWindow();
        MainLayer.getInstance().getMainUI()?.show();
      }
      if (quirks.hidesWindow) putAway(window, row.Interface);
    }
    this.skinNext();
  }

  skinNext(): void {
    this.guide.advance();
  }

  /** Ends the highlight and undoes what it has changed in its window. */
  hideView(): void {
    this.stopEvent();
    this.shown = null;
    this._viewComp.m_finger.m_body.m_t0.stop();
    this.hide();
  }

  private stopWatching(): void {
    stage.uncapture(Ev.TAP, this.clickView, this);
  }

  private prepareWindow({ window, target, pointed, quirks }: Highlight): void {
    const list = quirks.firstItemOnly && target instanceof UIComponent ? target.getChild<UIComponent>('list') : null;
    for (let i = 1; list && i < list.numChildren; i++) this.turnOff(list.childAt(i), 'visible');
    if (quirks.hides) this.turnOff(window.contentPane?.getChild(quirks.hides), 'visible');
    if (quirks.leadsHome) this.turnOff(pointed, 'touchable');
  }

  /** Clears a flag until the highlight ends. */
  private turnOff(object: UIObject | null | undefined, flag: 'visible' | 'touchable'): void {
    if (!object?.[flag]) return;
    object[flag] = false;
    this.eL.atStop(() => object.disposed || (object[flag] = true));
  }

  private tapForPlayer(): void {
    const pointed = this.shown?.pointed;
    this.hideView();
    if (pointed) tapOn(pointed);
    this.skinNext();
  }

  /** The target can't be tapped, as under a reward or an alert, or scrolled away; all else must stay usable then. */
  private isCovered({ window, target, pointed, row }: Highlight): boolean {
    const focus = pointed ?? target;
    if (focus.disposed || !window.isShowing || !window.visible) return true;
    if (Number(row.gaoliang) === Mode.automatic || NewGuildComManager.getInstance().isTalking) return false;
    const centre = centreOf(boxOf(focus));
    return !contains(stageBox(), centre) || !isWithin(stage.hitTest(centre.x, centre.y), window);
  }

  private follow(): void {
    const { window, target, pointed, row, quirks } = this.shown!;
    if (window.disposed || !isWithin(target, window) || (pointed && !isWithin(pointed, window))) {
      this.hideView();
      this.guide.interrupt();
      return;
    }
    this._viewComp.visible = !this.isCovered(this.shown!);
    const { m_finger: finger, m_caption: caption, m_extra: extraButton } = this._viewComp;
    const screen = stageBox();
    const targetBox = boxOf(target);
    const pointedBox = pointed && boxOf(pointed);
    // A list that is the target lights up only at the item under the finger.
    const lit = pointedBox && Number(row.list) >= 0 ? pointedBox : targetBox;
    dimAround(this._viewComp.m_dimmer, target === window || quirks.extraButton ? null : lit);
    finger.position.copyFrom(fingerPlace(Number(row.id), targetBox, pointedBox, screen));
    // At the top of the screen, the hand points from below.
    finger.m_body.scale.y = finger.y < 0 ? -1 : 1;
    caption.position.copyFrom(captionPlace(Number(row.id), finger, pointedBox, caption, screen));
    if (pointedBox) extraButton.setXY(pointedBox.x, pointedBox.y);
  }
}

/** A module window that is merely hidden would keep the city hidden too. */
function putAway(window: UIWindow, key: string): void {
  if (moduleLoader().getIsCurrWin(key)) moduleLoader().closeWindowHandler(key);
  else window.hide();
}
