import { BgActivityData } from '@/activities/shared/BgActivityData';
import { clearSides } from '@/core/launch/clearSides';
import { ActivityTimes } from '@/core/time/ActivityTimes';
import { LeaveTimeTextSecond } from '@/core/time/LeaveTimeTextSecond';
import type { UIComponent, UIText } from '@/engine/ui';
import { UrlManager } from '@/res/urls/UrlManager';
import type { ViewSource } from '@/ui/windows/createView';
import { HeldPictures } from '@/ui/windows/HeldPictures';
import { TabSub } from '@/ui/windows/TabSub';

const PACKAGE = 'huodong_new';

export interface PageTime {
  /** The page's number in the server's list. */
  page: number;
  /** The name of its countdown. */
  key: string;
  /** The text before the time left. */
  prefix: string;
  /** Keeps the last known end while the activity is switched off, and shows the text without a time left too. */
  isStrict?: boolean;
}

/** A page of the activity window: its pictures, and the time until it ends. */
export class BackendPage<V extends UIComponent = UIComponent> extends TabSub<V> {
  private readonly pictures = new HeldPictures();
  private countdown: LeaveTimeTextSecond | undefined;
  private end = 0;

  constructor(
    look: ViewSource<V>,
    private readonly time: PageTime,
    isWhole = true,
  ) {
    super(look);
    if (!isWhole) {
      this.align_y = TabSub.ALIGN_Y_CENTER;
      return;
    }
    this._viewComp.makeFullScreen();
    clearSides(this._viewComp);
    this.align_x = TabSub.ALIGN_X_LIFT;
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.atStop(() => this.countdown?.stop());
  }

  override destroy(): void {
    super.destroy();
    this.pictures.letGo();
  }

  /** The address of a picture of the window, held as long as the page lives. */
  protected picture(file: string): string {
    return this.pictures.hold(UrlManager.getMView_Skin(PACKAGE, file));
  }

  protected showTime(field: UIText): void {
    const { page, key, prefix, isStrict } = this.time;
    const entry = BgActivityData.I.get2037_byid(page);
    if (!isStrict || Number(entry?.status) === 1) this.end = Number(entry?.end ?? 0) * 1000;
    const left = ActivityTimes.timeLeaveStr2(this.end);
    field.text = isStrict || left ? prefix + left : '';
    if (!left) return;
    this.countdown ??= new LeaveTimeTextSecond(field, key, this.end);
    this.countdown.closeStamp = this.end;
    this.countdown.set_font(prefix);
    this.countdown.start();
  }
}
