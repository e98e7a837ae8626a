/*
 * Shows a single door of a tower floor and lets the player open it for dream points or walk
 * through it. setData stores the slot key and the door and draws them; the main button leads to
 * request, which locks canDown until get12433 hears the answer. The opened state comes separately
 * with 12437, whose handler looks the door up again in the floor's data and redraws it shortly
 * after the opening effect starts.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { TowerPortalRow } from '@/config/tables/TrialTowerConfig';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { playPopup } from '@/ui/loader/HeldWindows';
import type { ShownBy } from '@/ui/windows/createView';
import { PopUpWin } from '@/ui/windows/PopUpWin';
import { PauseType } from '../../pauses';
import { RoomPreview } from '../popups/RoomPreview';
import { TrailTowerBuffDetailTc } from '../popups/TrailTowerBuffDetailTc';
import { TrialTowerExplainTc } from '../popups/TrialTowerExplainTc';
import { TrialTowerCommon } from '../TrialTowerCommon';
import { type Door, DoorAct } from '../towerMessages';
import { askToEnter, canAfford, doorsOfFloor, isOpen, mayPass, OPENING, OPENING_EFFECTS, showsElement } from './doors';

const VIEW = view('dixiacheng_fuben', 'ty_cs');
const EXPLAIN_LOCKED = 216;
const EFFECT = { x: -515, y: -170, wide: 5, high: 3 };
/**
 * Indexed by the row's `portal` value, so 0 is the return door and 2 a monster room. They are
 * functions so that the text is fetched when drawn, not when the module loads.
 */
const ROOM_KINDS = [
  () => gettext('回归门'),
  () => gettext('首领房间'),
  () => gettext('怪物房间'),
  () => gettext('宝箱房间'),
  () => gettext('补给房间'),
];

/** A door of a tower floor: it is unlocked for dream points, shows what lies behind it, and is entered. */
export class TrialTowerDoor extends PopUpWin<ShownBy<typeof VIEW>> {
  /** False while a request is on its way. */
  private canDown = false;
  /**
   * The door's slot key on the floor. It goes out as sjid and may be text, so get12437 compares it
   * as a number.
   */
  private event: number | string = 0;
  /**
   * arg_1 is the portal's row, arg_2 is 1 once the door is open, arg_3 holds the curses, and arg_4
   * the element, with -1 for none. This starting value therefore counts as a locked door.
   */
  private door: Door = { arg_1: 0, arg_2: 0, arg_3: [], arg_4: -1 };
  private readonly room: RoomPreview;

  constructor() {
    super(VIEW);
    this._isUseOpenEffect = false;
    this.packageName = VIEW.packageName;
    const { m_ty_bg, m_n22: curses, m_n15: rewards, m_unknown, m_noCurses } = this._viewComp;
    m_ty_bg.url = this.loadUIPng('shilianta', 'ty_bg');
    this.room = new RoomPreview({ curses, rewards, unknown: m_unknown, noCurses: m_noCurses }, this);
  }

  /**
   * Looked up afresh at each use, because setData and get12437 replace the door. It is undefined
   * when the table has no such row.
   */
  private get portal(): TowerPortalRow | undefined {
    return LocalConfig.mSLD.getPortalData(this.door.arg_1);
  }

  setData({ event, door }: { event: number | string; door: Record<keyof Door, unknown> }): void {
    this.event = event;
    this.door = door as Door;
    this.draw();
  }

  override initEvent(): void {
    super.initEvent();
    const { eL } = this;
    const { m_n8: cross, m_n6: cancelButton, m_n5: mainButton, m_n25: element } = this._viewComp;
    eL.addClick(cross, this.leave);
    eL.addClick(cancelButton, this.leave);
    eL.addClick(mainButton, this.press);
    eL.addClick(element, () => TrialTowerCommon.I.showShuxingWin(this.door.arg_4));
    eL.addServicCommand(Cmd[12433], this.get12433, GameService.trialTower);
    eL.addServicCommand(Cmd[12437], this.get12437, GameService.copy);
    this.showBlur(true);
    // Presses are accepted from here on; stopEvent takes this back.
    this.canDown = true;
  }

  override stopEvent(): void {
    super.stopEvent();
    this.canDown = false;
  }

  override destroy(): void {
    // The details and explanations are shared windows that can be opened from this one, so they
    // are taken down with it.
    TrailTowerBuffDetailTc.destroyIns();
    TrialTowerExplainTc.destroyIns();
    super.destroy();
  }

  private draw(): void {
    const { door, portal } = this;
    const { m_n1: title, m_n2: name, m_n3: about, m_n25: element, m_n5: mainButton, m_art, m_cost } = this._viewComp;
    const { m_n20: headings, m_n24: farewell } = this._viewComp;
    const isLocked = !isOpen(door);
    // Being on the last level counts only once the door is open; until then the door looks like
    // any locked one.
    const isLast = !isLocked && LocalConfig.mSLD.lastLevel();
    playPopup();
    title.text = isLocked ? gettext('开启传送门') : gettext('是否进入传送门');
    // A locked door gives away only its kind of room, and its name follows on opening. A missing
    // row leaves the text empty.
    name.text = (isLocked ? ROOM_KINDS[Number(portal?.portal)]?.() : portal?.name) ?? '';
    about.text = isLocked
      ? (LocalConfig.mExplain[EXPLAIN_LOCKED]?.Explain ?? '')
      : gettext('房间说明：{0}', portal?.jieshao2 ?? '');
    mainButton.title = isLocked ? gettext('开启') : gettext('进入');
    m_cost.text = isLocked ? gettext('消耗梦境点:{0}', [portal?.consume ?? '']) : '';
    m_art.url = portal ? this.getUIPng(String(portal.icon)) : '';
    m_art.grayed = isLocked;
    element.visible = showsElement(door);
    if (element.visible) element.url = this.getUIPng(`shuxing${door.arg_4}`);
    headings.visible = !isLast;
    farewell.visible = isLast;
    // A locked room shows the placeholders for unknown contents, while the last level shows the
    // farewell with no curses, rewards or placeholders.
    if (isLocked || isLast) this.room.clear(isLocked);
    else this.room.show(portal, door.arg_3, 'shown');
  }

  /** Closes the window, also during a request, whose answer may never come. */
  private leave(): void {
    GameService.copy.req1423(PauseType.resume, isOpen(this.door) ? gettext('关闭传送门') : gettext('关闭解锁窗口'));
    GameSceneManager.I.portalCtrl.delayRemoveAutoOpen();
    this.close();
  }

  private press(): void {
    const { portal } = this;
    if (!this.canDown || !portal) return;
    // Entering is confirmed first, while opening is requested at once if the points suffice.
    if (isOpen(this.door)) askToEnter(portal, () => this.enter());
    else if (canAfford(portal)) this.request(DoorAct.open);
  }

  private enter(): void {
    // Checked again because the question may be answered later, when the window has stopped or a
    // request is already out.
    if (!this.canDown) return;
    // This comes before mayPass, so the skill is broken off even when passing is then refused.
    moduleLoader().getBattleView()?.breakPortalSkill();
    if (mayPass()) this.request(DoorAct.enter);
  }

  private request(act: number): void {
    // Locking before sending keeps a second press from sending the request twice.
    this.canDown = false;
    GameService.trialTower.req12433(act, this.event);
  }

  private get12433({ type, success }: AnswerOf<12433>): void {
    // Failed answers unlock the button too, so the player can try again. A successful opening
    // leaves the window up for get12437.
    this.canDown = true;
    if (Number(type) === DoorAct.enter && Number(success) === 1) this.close();
  }

  private get12437(): void {
    const door = doorsOfFloor().find(([key]) => key === Number(this.event))?.[1];
    // Answers that leave this door locked, such as those about another door, change nothing here.
    if (!door || !isOpen(door)) return;
    this.door = door;
    const effect = OPENING_EFFECTS[Number(this.portal?.quality)];
    const { x, y, wide, high } = EFFECT;
    if (effect) use('EffectManager').playOneEffectScale(this._viewComp.m_ty_tx, effect, x, y, OPENING.time, wide, high);
    // The door is replaced at once but drawn 300 later, while the effect of 1000 is still playing.
    // A press in between already treats it as open.
    this.eL.after(OPENING.redrawAfter, this.draw);
  }
}
