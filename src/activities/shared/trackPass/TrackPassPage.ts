/*
 * Draws the page of a pass: its tracks, its ladder of levels, the player's progress and the time
 * left, and opens the windows that sell a track or list the tasks. A subclass calls `showPass`
 * with a profile each time the page shows; that subscribes to the pass's command and asks for its
 * state, and each answer runs `refresh`. The profile supplies all data and actions, so the page
 * itself knows no particular pass. Both windows are created on first use and then kept until the
 * page is destroyed.
 */
import { moduleLoader } from '@/core/openModule';
import { LeaveTimeTextSecond } from '@/core/time/LeaveTimeTextSecond';
import { TimeUI } from '@/core/time/TimeUI';
import type { UIButton, UIComponent, UIList, UILoader, UIObject, UIText, ViewClass } from '@/engine/ui';
import { Ladder, type RungView } from '@/ui/pass/Ladder';
import { BoundList } from '@/ui/widgets/BoundList';
import { playUISound } from '@/ui/widgets/uiSound';
import { LazyPage } from '@/ui/windows/LazyPage';
import { type OfferView, PassOffer } from './PassOffer';
import { PassTasks, type TasksView, type TaskView } from './PassTasks';
import {
  isOwned,
  type PassProfile,
  type PassTrack,
  type ProgressView,
  rungsOf,
  showProgress,
  timeLeft,
} from './passProfile';

/** See `content/ui/kit/pass/trackPass`. */
export type PassView = UIComponent &
  ProgressView & {
    m_bg: UILoader;
    m_heads: UILoader;
    m_tracks: UIList;
    m_levels: UIList;
    m_preview: RungView;
    m_time: UIText;
    m_btn_help: UIObject;
    m_btn_tasks: UIButton;
  };

export type TrackView = UIComponent & { m_icon: UILoader; m_name: UIText; m_lock: UILoader; m_hint: UIObject };

/** The components of a package with such a pass. */
export interface PassLooks {
  page: ViewClass<PassView>;
  track: ViewClass<TrackView>;
  tasks: ViewClass<TasksView>;
  task: ViewClass<TaskView>;
  offer: ViewClass<OfferView>;
}

const LIGHT = [969, 222] as const;
const LIGHT_CYCLE = 1000;
const ADORNMENT = [-20, -13, 2.1] as const;

/** A pass with a free track and others that are bought: its levels, its tasks and its offers. */
export abstract class TrackPassPage<P = unknown> extends LazyPage<PassView, P> {
  protected pass: PassProfile | undefined;
  private ladder!: Ladder;
  private tracks!: BoundList<PassTrack, TrackView>;
  private countdown: LeaveTimeTextSecond | undefined;
  private tasks: PassTasks | undefined;
  private offer: PassOffer | undefined;

  constructor(private readonly looks: PassLooks) {
    super(looks.page);
  }

  protected initComp(view: PassView): void {
    // The getters below are called on the options object, so `this` would be that object in them;
    // they reach the page through this constant.
    const page = this;
    this.tracks = new BoundList(view.m_tracks, this.looks.track, this, { draw: this.drawTrack, tap: this.offerTrack });
    view.m_levels.setVirtual();
    this.ladder = new Ladder(view.m_levels, view.m_preview, {
      name: this.constructor.name,
      isStill: true,
      // The pictures and the text are getters because no pass is set yet when the ladder is built.
      // They are read from whichever pass is current at that moment, and are empty until there is
      // one.
      get rungPicture() {
        return page.pass?.pictures.rung ?? '';
      },
      get previewPicture() {
        return page.pass?.pictures.preview ?? '';
      },
      get previewText() {
        return page.pass?.previewText;
      },
      effectPlace: () => ADORNMENT,
      claim: () => this.pass?.claim(),
    });
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, view } = this;
    eL.include(this.ladder);
    eL.addClick(view.m_btn_help, () => this.pass && moduleLoader().showExplaint1(this.pass.rules));
    eL.addClick(view.m_btn_tasks, this.showTasks);
    // Looked up only at the stop, because the first `refresh` creates the countdown.
    eL.atStop(() => this.countdown?.stop());
  }

  /**
   * The windows belong to the page and have to go with it; one that was never opened doesn't
   * exist.
   */
  override destroy(): void {
    this.tasks?.destroy();
    this.offer?.destroy();
    super.destroy();
  }

  /** Call it each time that the page shows. */
  protected showPass(pass: PassProfile): void {
    const { eL, view } = this;
    const { ground, heads, preview } = pass.pictures;
    // Has to come before the subscription and `ask`, because `refresh` and the ladder's getters
    // take the pass from this field.
    this.pass = pass;
    view.m_bg.url = ground;
    view.m_heads.url = heads;
    view.m_preview.m_bg.url = preview;
    view.m_btn_tasks.title = pass.tasksTitle;
    view.m_btn_help.visible = pass.rules > 0;
    if (pass.light) eL.loopEffect(view, pass.light, ...LIGHT, 'eff1', LIGHT_CYCLE, 2);
    // The page may show many times, so the earlier listener is taken off first; otherwise one
    // answer could run `refresh` several times.
    eL.removeServicCommand(pass.command, this.refresh);
    eL.addServicCommand(pass.command, this.refresh as () => void, pass.service());
    pass.ask();
  }

  private refresh(): void {
    const { pass, view } = this;
    const record = pass?.record();
    // Nothing is drawn before the first answer. The drawing of the tracks relies on this, as it
    // takes the record for granted.
    if (!pass || !record) return;
    showProgress(view, pass, record);
    this.showTime(pass);
    this.tracks.show(pass.tracks);
    // The rungs are built anew from the record on each answer: at level 12, those up to 12 are
    // reached, and each track's prize has its own owned and claimed marks.
    this.ladder.show(rungsOf(pass, record));
  }

  private showTime(pass: PassProfile): void {
    const { m_time: field } = this.view;
    const end = pass.end();
    field.text = timeLeft(pass);
    this.countdown ??= new LeaveTimeTextSecond(field, TimeUI.TIME_CIRCLE_ZHANGLING_COUNT, end);
    // The countdown outlives a single refresh, so the end is set each time and not just when it is
    // created.
    this.countdown.closeStamp = end;
    this.countdown.set_font(pass.countdown);
    this.countdown.start();
  }

  private drawTrack({ name, icon }: PassTrack, row: TrackView, track: number): void {
    // The lock goes by the record alone, for the first track too: that one is unlocked when
    // `payid[1]` is 1.
    const isLocked = !isOwned(this.pass!.record()!, track);
    row.m_name.text = name;
    row.m_icon.url = icon;
    row.m_lock.url = this.pass!.pictures.lock;
    row.m_lock.visible = row.m_hint.visible = isLocked;
  }

  private offerTrack(_: PassTrack, __: TrackView, track: number): void {
    playUISound('CLICK_GOODS_EFFECT');
    // Track 0 is the free one and has nothing to sell, so a tap on it is only logged. Any other
    // track opens the offer, even an owned one, which is then shown as bought.
    if (track) (this.offer ??= new PassOffer(this.looks.offer)).sell(this.offered(this.pass!), track);
    else console.log('普通版无需付费');
  }

  private showTasks(): void {
    playUISound('CLICK_GOODS_EFFECT');
    if (this.pass) (this.tasks ??= new PassTasks(this.looks)).list(this.listed(this.pass));
  }

  /** What the windows with the offer and with the tasks show, where it isn't the same pass to the letter. */
  protected offered(pass: PassProfile): PassProfile {
    return pass;
  }

  /**
   * The tasks window subscribes, asks and draws with what this returns, so an override has to give
   * a complete profile and not only the texts that differ.
   */
  protected listed(pass: PassProfile): PassProfile {
    return pass;
  }
}
