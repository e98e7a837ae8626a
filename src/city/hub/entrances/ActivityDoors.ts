/*
 * Keeps the hub's timed-activity doors in step with the activity rules and with the server's
 * activity list. One path runs from the current activity id through the door state to the centre
 * door's look, its countdown and the town's dressing; the other runs from the reply to request
 * 2037 to the left bar and the festival icon. `showHuoDong` starts both, and the registered events
 * repeat them. The hub must already count as showing by then, or the first path returns at once.
 * The event table also serves the badges.
 */
import { DefConst, type RedPoint } from '@/core/const/DefConst';
import { PASS_POINTS } from '@/core/const/passPoints';
import { eventLister } from '@/core/events/eventLister';
import { GEvent } from '@/core/events/GEvent';
import { Cmd } from '@/core/net/messages';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { LeaveTimeText } from '@/core/time/LeaveTimeText';
import { TimeUI } from '@/core/time/TimeUI';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { townOf } from '../hubView';
import type { NewMainCity } from '../NewMainCity';
import { hasActivityPage, isNewcomer } from './LeftBar';
import { sndJzClick } from './sounds';

/**
 * 3001 to 3011, both included.
 */
const FESTIVAL_BOXES = Array.from({ length: 11 }, (_, i) => 3001 + i);

/** Any festival-box activity runs. */
export const CheckHuoDong_2037 = (): boolean =>
  FESTIVAL_BOXES.some((id) => use('BgActivityData').I.check2037_2byid(id));

interface DoorEvent {
  name: string;
  window: string;
  /** What can be due behind the door. */
  points: readonly RedPoint[];
}

const SCARLET_POINTS = Object.values(PASS_POINTS.XHMT);
const SWORD_POINTS = Object.values(PASS_POINTS.LJZC);
const ISLE_POINTS: readonly RedPoint[] = [
  DefConst.RP_FOGISLAND_1,
  DefConst.RP_FOGISLAND_2_ZZ,
  ...Object.values(PASS_POINTS.FOGISLAND),
];

/** The events that can own the centre door, by activity id. */
export function doorEvents(): Readonly<Record<number, DoorEvent>> {
  // Looked up on each call, so names and ids are read when wanted and not while modules load.
  const rules = use('huodongRule');
  return {
    [rules.XINGHONG_ID]: { name: use('XingHongConst').VERSION_NAME, window: 'xhmt', points: SCARLET_POINTS },
    [rules.HUANGHUN_ID]: { name: gettext('黄昏与时沙'), window: rules.WIN_fafuweng, points: SCARLET_POINTS },
    [rules.MIWU_ID]: { name: gettext('迷雾群岛'), window: rules.WIN_MiWu, points: ISLE_POINTS },
    [rules.LINGJIAN_ID]: {
      name: use('LingJianConst').VERSION_NAME,
      window: rules.WIN_LINGJIAN,
      points: SWORD_POINTS,
    },
  };
}

/** The doors of timed activities: the one in the town's centre, and the icons at the top. */
export class ActivityDoors {
  private readonly btn_centerDoor;
  /**
   * Null while no countdown runs.
   */
  private btnXHMT_leaveTime: LeaveTimeText | null = null;
  /** The event that the town is dressed for; null before the first. */
  private dressedFor: number | null = null;

  constructor(private readonly hub: NewMainCity) {
    this.btn_centerDoor = townOf(hub.view).m_n139;
  }

  registEvent(): void {
    const eL = eventLister.create(this);
    eL.addServicCommand(Cmd.req2037, this.get2037, GameService.BGA);
    for (const event of [GEvent.HUO_DONG_STATE, GEvent.PLAYER_LEVEL_CHANGE, GEvent.PLAYER_SHENYUAN_HIGHEST]) {
      eL.addNotifyEvent(event, this.updateHuoDong);
    }
  }

  showHuoDong(): void {
    this.updateHuoDong();
    this.bgActivity_show();
  }

  stopCountdown(): void {
    this.btnXHMT_leaveTime?.destroy();
    this.btnXHMT_leaveTime = null;
  }

  /**
   * The no-activity id is checked before the table's answer, so that it gets its own message and
   * isn't reported as unknown.
   */
  enterCurrent(): void {
    const rules = use('huodongRule');
    const id = rules.I.getCurrentId();
    const event = doorEvents()[id];
    if (id === rules.no_huodong) SystemAlert.showTip(gettext('当前没有活动开启'));
    else if (!event) SystemAlert.showTip(gettext('有个未知的活动ID') + id);
    else stand_huodong_jump2(id, event.window);
  }

  /** A hidden hub is brought up to date when it shows. */
  private updateHuoDong(): void {
    if (!this.hub.isShowing) return;
    const rules = use('huodongRule');
    const { m_n80: activityBox, m_n81: autumnFestival } = this.hub.view;
    activityBox.visible = rules.I.isOpen_baoxiang();
    autumnFestival.visible = rules.I.validity_gqbb();
    const id = rules.I.getCurrentId();
    rules.I.updateState_hd(id);
    // Dressing the town redraws art and dots, so it is done for a new event or a changed door
    // state. The first time `dressedFor` is null, which differs from any id.
    if (id !== this.dressedFor || rules.I.isChangeState_door(id)) this.huodong_door_update(id);
    // Must precede `huodong_door_show`, which overwrites the field: a countdown still running
    // would lose its reference here and `stopCountdown` could no longer destroy it.
    this.stopCountdown();
    if (rules.I.getState_door(id) === rules.STATE_HD_OPEN) this.huodong_door_show(id);
  }

  private huodong_door_update(id: number): void {
    const rules = use('huodongRule');
    const { hub, btn_centerDoor: door } = this;
    const { m_n6: name, m_n5: timeLeft } = door;
    const state = rules.I.getState_door(id);
    const isOpen = state === rules.STATE_HD_OPEN;
    this.dressedFor = id;
    // Open is shown in colour, locked is shown gray, closed is hidden.
    door.visible = state !== rules.STATE_HD_CLOSE;
    door.grayed = !isOpen;
    name.text = doorEvents()[id]?.name ?? '';
    timeLeft.text = '';
    townOf(hub.view).m_fuweng_city.visible = isOpen && id === rules.HUANGHUN_ID;
    townOf(hub.view).m_miwu_city.visible = isOpen && id === rules.MIWU_ID;
    hub.art.addImage();
    if (hub.visible) hub.loops.showAutoEffect();
    // The centre door's dot depends on the door state, so it is judged again after a change.
    hub.badges.cleanRedPoint();
  }

  private huodong_door_show(id: number): void {
    const rules = use('huodongRule').I;
    const { m_n5: timeLeft } = this.btn_centerDoor;
    timeLeft.text = rules.leaveTime_Icon(id);
    // With no text to show there is no countdown, and the field stays null.
    if (!timeLeft.text) return;
    this.btnXHMT_leaveTime = new LeaveTimeText(timeLeft, TimeUI.TIME_HD_CIYT_COUNT, rules.timeStamp_end(id));
    // A word in Latin letters needs a space before the time.
    this.btnXHMT_leaveTime.set_font(gettext('剩余').replace(/\w$/, '$& '));
    this.btnXHMT_leaveTime.start();
  }

  private get2037(): void {
    const activities = use('BgActivityData').I;
    // Taken out first and put back by `drawServerActivities` if a page still runs, so a button
    // that returns joins at the end of the column. Both changes go into a single drawing:
    // `delayLeftFloorShow` cancels the pending timer and draws at once.
    this.hub.leftBar.setLeftFloorBtns(DefConst.BACKGROUND_ACTIVITY, false);
    // The list also comes at midnight.
    if (!isNewcomer()) this.hub.leftBar.setLeftFloorBtns(DefConst.NOVICE_BTN, false);
    this.drawServerActivities();
    if (hasActivityPage()) activities.allRedWeb();
    if (CheckHuoDong_2037()) use('ChunJieBoxData').I.Jude_All_Red();
  }

  /**
   * A list already at hand is drawn without a request; otherwise the reply comes in through
   * `get2037`, which draws it.
   */
  private bgActivity_show(): void {
    if (use('BgActivityData').I.get2037()) this.drawServerActivities();
    else GameService.BGA.req2037();
  }

  private drawServerActivities(): void {
    const { leftBar, view } = this.hub;
    const { m_n86: festivalBox } = view;
    if (hasActivityPage()) leftBar.setLeftFloorBtns(DefConst.BACKGROUND_ACTIVITY, true);
    festivalBox.visible = CheckHuoDong_2037();
    leftBar.delayLeftFloorShow();
  }
}

/**
 * The centre door's spot has no sound of its own, so a tap on it clicks just when the door is
 * open.
 */
function stand_huodong_jump2(id: number, window: string, param = 0): void {
  const rules = use('huodongRule');
  const state = rules.I.getState_door(id);
  if (state === rules.STATE_HD_OPEN) {
    sndJzClick();
    rules.stand_huodong_jump(window, param);
  } else if (state === rules.STATE_HD_LOCK) SystemAlert.showTip(rules.I.huodong_tip(id));
  else if (state === rules.STATE_HD_CLOSE) SystemAlert.showTip(gettext('活动已经结束了'));
  else SystemAlert.showTip(`${gettext('有个未知的活动状态')}${window}|${state}`);
}
