/*
 * Mirrors the player's settings in a panel of boxes and sliders. `createUI` sets the controls from
 * `GConst` and records in two maps what a tap does and which setting a slider belongs to;
 * `initEvent` then attaches listeners to the controls in those maps, so they must be filled first.
 * Each change by the player ends in `save`, which sends the setting's number and value. Slider
 * changes are held back briefly, while boxes save at once.
 */
import { App } from '@/core/App';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { OtherUtil } from '@/core/OtherUtil';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { Ev, listen, unlisten } from '@/engine/events';
import type { TouchInfo } from '@/engine/stage';
import { type UIButton, type UISlider, view } from '@/engine/ui';
import { ResManager } from '@/res/pools/ResManager';
import { UrlManager } from '@/res/urls/UrlManager';
import { tipBase_blurMsg } from '@/ui/widgets';
import { NewUIWin, type ShownBy } from '@/ui/windows';

const VIEW = view('Tanchuang_sg', 'jianhuatanchuang');
const PICTURE = UrlManager.getMView_Skin('tanchuang_dig', 'jianhua_img.png');
const SAVE_DELAY = 300;

/** Boxes by the number of their setting: 1 when ticked. */
const BOXES = {
  3: ['m_cb3', 'IS_CHANGE_MONSTER'],
  4: ['m_cb4', 'HIDE_SUMMON_BEAST'],
  5: ['m_cb5', 'HIDE_ENTOURAGE'],
  6: ['m_cb6', 'HIDE_PLOT'],
  12: ['m_cb12', 'SETUP_FRAME'],
  18: ['m_cb3_6', 'CLOSE_FIGHT_SHAKE'],
  24: ['m_cb30', 'CANGKU_PAGE'],
} as const;
/** The boxes for the numbers that fly up in fights are ticked together. */
const FLYING = {
  13: ['m_cb3_1', 'HIDE_FLYNUM_BEHIT'],
  14: ['m_cb3_2', 'HIDE_FLYNUM_LEADER'],
  15: ['m_cb3_3', 'HIDE_FLYNUM_TRAIN'],
  16: ['m_cb3_4', 'HIDE_FLYNUM_PET'],
  17: ['m_cb3_5', 'HIDE_FLYNUM_RECURE'],
} as const;
/** Two boxes of which one is chosen: that for 0 first. */
const PAIRS = {
  2: ['m_cb2_1', 'm_cb2_2'],
  22: ['m_cb7', 'm_cb8'],
  23: ['m_cb18', 'm_cb17'],
} as const;
const VOLUMES = {
  7: ['m_slider_volume', 'SET_VOLUME'],
  8: ['m_slider_yinxiao', 'SET_YINXIAO'],
  9: ['m_slider_yuyin', 'SET_YUYIN'],
} as const;
const VOICE = 9;

/**
 * Object keys come back as strings; `Number` restores the setting number that `save` sends.
 */
const entries = <T extends object>(table: T) =>
  Object.entries(table).map(([key, value]) => [Number(key), value] as [number, T[keyof T]]);

/** The settings. It keeps none itself: it shows those of the record and sends what the player changes. */
export class SimplePanel extends NewUIWin<ShownBy<typeof VIEW>> {
  private readonly page = this._viewComp.m_setting.m_neirong;
  /** What a tap on a control does. */
  private readonly taps = new Map<UIButton, () => void>();
  private readonly sliders = new Map<UISlider, number>();
  /** The timer of each slider's pending save, by setting. */
  private readonly saves = new Map<number, number>();

  constructor() {
    super(VIEW);
    this.contentPane = this._viewComp;
    this.createUI();
  }

  createUI(): void {
    const { page } = this;
    this._viewComp.m_jianhua_img.url = PICTURE;
    for (const [key, [name, flag]] of entries(BOXES)) {
      page[name].selected = Number(GConst[flag]) === 1;
      this.taps.set(page[name], () => this.save(key, page[name].selected));
    }
    for (const [, [name, flag]] of entries(FLYING)) {
      page[name].selected = GConst[flag];
      this.taps.set(page[name], () => this.selToAll(page[name].selected));
    }
    // True picks the second box of the pair: with DROP_MODE at 1, setting 23 ticks m_cb17 and not
    // m_cb18.
    const second = { 2: GConst.SET_VOICE, 22: !GConst.ROCKER_FOLLOW, 23: GConst.DROP_MODE === 1 };
    for (const [key, names] of entries(PAIRS)) this.setPair(key, names, second[key as keyof typeof second]);
    page.m_n74.visible = !GConst.BAN_JS_VOICE;
    for (const [key, [name, flag]] of entries(VOLUMES)) {
      // Stored volumes are fractions: 0.35 puts the slider at 35. With voice banned, its slider is
      // left at the value it had.
      if (key !== VOICE || !GConst.BAN_JS_VOICE) page[name].value = 100 * GConst[flag];
      this.sliders.set(page[name], key);
    }
    const { releaseType, debug } = WebParamInfo.getInfo();
    if (releaseType === 'ios' && Number(debug) !== 1) {
      page.m_cb12.visible = false;
      // The box is hidden here, so the frame option is forced off and applied at once; this
      // changes the local value and saves nothing.
      GConst.SETUP_FRAME = false;
      OtherUtil.setUpFrame();
    }
    OtherUtil.openYHJS('0');
  }

  override initEvent(): void {
    this.eachListener(listen);
    this.showBlur(true);
    tipBase_blurMsg.I.HideMain();
  }

  override stopEvent(): void {
    // `destroy` has already run this before disposal, so the blur and the main view are not
    // restored twice.
    if (this.disposed) return;
    this.eachListener(unlisten);
    this.showBlur(false);
    tipBase_blurMsg.I.viewMain();
  }

  override destroy(): void {
    if (this.disposed) return;
    this.stopEvent();
    super.destroy();
    this.dispose();
    ResManager.instance.destroyRes(PICTURE);
    GEvent.event.notifyEvent(GEvent.CITY_VIEW, true);
  }

  /**
   * Takes `listen` or `unlisten`, so both go through the same targets and handlers and each
   * listener added is also removed.
   */
  private eachListener(change: typeof listen): void {
    const { m_balck, m_btn_close } = this._viewComp;
    for (const target of [m_balck, m_btn_close, ...this.taps.keys()]) change(target, Ev.TAP, this.mouseFun, this);
    for (const slider of this.sliders.keys()) change(slider, Ev.CHANGE, this.onScrollerChange, this);
  }

  private mouseFun(touch: TouchInfo): void {
    touch.stopPropagation();
    // A target without an entry is the backdrop or the close button, and closes the panel.
    const act = this.taps.get(touch.currentTarget as UIButton);
    if (act) act();
    else use('LoadModuleManager').getInstance().closeSimple();
  }

  private onScrollerChange(slider: UISlider): void {
    // A slider at 37 becomes 0.37. Each further change within the delay cancels the pending save
    // of the same setting, so a drag sends its last value and the other sliders are unaffected.
    const volume = Number((slider.value / 100).toFixed(2));
    const key = this.sliders.get(slider)!;
    // Not a timer of `eL`: the save must outlive the panel.
    App.timer.clearTimer(this.saves.get(key) ?? -1);
    this.saves.set(
      key,
      App.timer.doOnce(SAVE_DELAY, () => this.save(key, volume)),
    );
  }

  /**
   * One tap sends all five settings, 13 to 17, and sets the boxes to match the tapped one.
   */
  private selToAll(selected: boolean): void {
    for (const [key, [name]] of entries(FLYING)) {
      this.page[name].selected = selected;
      this.save(key, selected);
    }
  }

  private setPair(key: number, names: (typeof PAIRS)[keyof typeof PAIRS], isSecond: boolean): void {
    const boxes = names.map((name) => this.page[name]);
    for (const [value, box] of boxes.entries()) {
      box.selected = value === Number(isSecond);
      this.taps.set(box, () => {
        // The partner of box 1 is box 0 and the other way round. It takes the opposite state, and
        // the tapped box's index is the value saved.
        boxes[1 - value]!.selected = !box.selected;
        this.save(key, value);
      });
    }
  }

  private save(key: number, value: number | boolean): void {
    // Boxes may pass true or false, which are sent as 1 or 0.
    GameService.myDetail.reqSet(key, Number(value));
  }
}
