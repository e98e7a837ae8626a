/*
 * Decides which buttons the left column holds, draws them and folds them away. `flush_leftBtnAry`
 * builds the list of ids, `setLeftFloorBtns` edits it, and `delayLeftFloorShow` turns it into
 * rows, lays out the bar and has the dots redrawn. Between an edit and the drawing the list runs
 * ahead of the rows, so `item` and `numItems` answer for what was last drawn. The bottom bar
 * borrows the drawing of an item, and the doors borrow the tests for newcomers and activity pages.
 */
import { App } from '@/core/App';
import { DefConst } from '@/core/const/DefConst';
import { PlatFromConst } from '@/core/launch/PlatFromConst';
import { OtherUtil } from '@/core/OtherUtil';
import { NEWCOMER_DAYS } from '@/core/player/newcomer';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import type { UIComponent } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import { LEFT_ITEM } from '../hubView';
import type { NewMainCity } from '../NewMainCity';
import { citySkin } from '../town/TownArt';
import { type BarEntrance, follow, LEFT_BAR } from './entrances';
import { sndLeftClick } from './sounds';

const WITHOUT_NOTICES = 'code_korvanil_mlb';
/** Server activities below this id are pages of the activity window. */
const FIRST_OTHER_ACTIVITY = 1000;
const REDRAW_DELAY = 300;

export function drawBarItem({ id, name, label }: BarEntrance, item: UIComponent): void {
  item.data = id;
  item.name = name;
  item.text = label();
  item.icon = citySkin(`bar_${name}`);
}

/**
 * The last newcomer day counts too.
 */
export const isNewcomer = (): boolean => GameService.myDetail.myDetail.day_reg <= NEWCOMER_DAYS;

/**
 * False while the list hasn't arrived. An id of 999 with status 1 counts, 1000 doesn't.
 */
export function hasActivityPage(): boolean {
  return Object.entries(use('BgActivityData').I.get2037()?.list ?? {}).some(
    ([id, activity]) => Number(id) < FIRST_OTHER_ACTIVITY && Number(activity.status) === 1,
  );
}

/** The column of buttons at the left edge, which can be folded away. */
export class LeftBar {
  /** Button ids from the top. */
  _leftBtnAry: number[] = [];
  /**
   * -1 while no drawing is pending.
   */
  private _vershowTimer = -1;
  private readonly bar;
  private readonly rows;

  constructor(private readonly hub: NewMainCity) {
    this.bar = hub.view.m_leftlist;
    this.rows = new BoundList(this.bar.m_list, LEFT_ITEM, this, { draw: drawBarItem, tap: this.clickLeftBtnHandler });
  }

  get numItems(): number {
    return this.rows.items.length;
  }

  /** Null when the bar doesn't show that button. */
  item(id: number): UIComponent | null {
    const index = this.rows.items.findIndex((one) => one.id === id);
    return index < 0 ? null : this.rows.rowAt(index);
  }

  /**
   * The order of `wanted` is the order of the buttons from the top.
   */
  flush_leftBtnAry(): void {
    const sells = !OtherUtil.isHidePay();
    const wanted: readonly [id: number, isWanted: boolean][] = [
      [DefConst.TASK_BTN, true],
      [DefConst.NOVICE_BTN, isNewcomer()],
      [DefConst.SIGNIN_BTN, true],
      [DefConst.MONTHLYCARD_BTN, sells],
      [DefConst.PASSCHECK_BTN, sells],
      [DefConst.ACTIVITY_BTN, PlatFromConst.CURRENT_PLATFORM !== WITHOUT_NOTICES],
      [DefConst.BACKGROUND_ACTIVITY, use('BgActivityConst').DEBUG_TEST || hasActivityPage()],
    ];
    this._leftBtnAry = wanted.filter(([, isWanted]) => isWanted).map(([id]) => id);
    // Without the list the activity button is wanted just under `DEBUG_TEST`; the reply lets
    // `ActivityDoors` add it.
    if (!use('BgActivityData').I.get2037()) GameService.BGA.req2037();
    this.delayLeftFloorShow();
  }

  /** Adds or removes one button; a burst of changes is drawn once. */
  setLeftFloorBtns(id: number, on: boolean): void {
    const ids = this._leftBtnAry;
    if (ids.includes(id) === on) return;
    // A new button goes last, but above a closing `HUISHOU_BTN`: adding 7 to 3, 5, `HUISHOU_BTN`
    // gives 3, 5, 7, `HUISHOU_BTN`.
    if (!on) ids.splice(ids.indexOf(id), 1);
    else if (id > 0) ids.splice(ids.at(-1) === DefConst.HUISHOU_BTN ? -1 : ids.length, 0, id);
    // Each change restarts the wait: changes at 0 and 100 lead to one drawing at 400.
    App.timer.clearTimer(this._vershowTimer);
    this._vershowTimer = App.timer.doOnce(REDRAW_DELAY, this.delayLeftFloorShow, this);
  }

  delayLeftFloorShow(): void {
    App.timer.clearTimer(this._vershowTimer);
    this._vershowTimer = -1;
    // Items are reused for other buttons: none keeps its dot.
    for (const { id } of this.rows.items) OtherUtil.addredPoint(this.item(id), false);
    // Goes by the ids, so their order holds; an id without an entry in `LEFT_BAR` is dropped.
    this.rows.show(this._leftBtnAry.flatMap((id) => LEFT_BAR.filter((one) => one.id === id)));
    this.layOut();
    // Comes last, so that the dots are placed on the new rows.
    this.hub.badges.cleanRedPoint();
  }

  /**
   * Hides list and toggle together and leaves the folding as it was.
   */
  hideLeftFloorShow(hidden: boolean): void {
    this.bar.visible = !hidden;
  }

  toggle(): void {
    this.bar.m_list.visible = !this.bar.m_list.visible;
    this.layOut();
  }

  /** The toggle hangs under the last button, and the ground ends with it. */
  private layOut(): void {
    const { m_list: list, m_n1: toggle, m_img_3: ground } = this.bar;
    // Folded, the toggle moves to the top. Unfolded, a last row at 400 with height 80 puts it at
    // 480, and a toggle 40 high ends the ground at 520.
    const last = list.visible ? this.rows.rowAt(this.numItems - 1) : null;
    toggle.y = last ? last.y + last.height : 0;
    toggle.m_arrow.angle = list.visible ? 0 : 180;
    ground.height = toggle.y + toggle.height;
  }

  private clickLeftBtnHandler(entrance: BarEntrance): void {
    this.hub.buttons.cleanSomething();
    sndLeftClick();
    follow(entrance, this.hub);
  }
}
