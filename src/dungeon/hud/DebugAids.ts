/*
 * Gives testers a coordinate text, a chat switch, a list that toggles parts of the scene, and a
 * log of skill messages. The constructor decides whether the first three can be seen, while the
 * log depends on `DEBUG_VIEW_MSG_SKILL` and `visSkill`. New messages and changed flags both go
 * into `vecTime`, which `viewSkillMsg` trims and writes to the screen.
 */
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { MapUtil } from '@/core/geometry/MapUtil';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { Ev } from '@/engine/events';
import type { UIObject } from '@/engine/ui';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import type { HudView } from './hudView';

const TEST_BUILD = 2;
const MOST_LINES = 14;
const WATCHED = ['re_jyg_show', 're_sl_show', 're_bx_show', 're_mp_show', 're_hp_show', 're_yuyan_show'] as const;
/** What each row of the hide list toggles. */
const HIDDEN = [
  ['map', 'IS_HIDEN_SKILL', 'IS_HIDEN_MONSTER', 'IS_HIDEN_MOVE'],
  ['map'],
  ['IS_HIDEN_SKILL'],
  ['IS_HIDEN_MONSTER'],
  ['IS_HIDEN_MOVE'],
] as const;

interface Switches {
  DEBUG_VIEW_MSG_SKILL: boolean;
  visSkill: boolean;
}

/** For testers: coordinates, the chat, switches that hide parts of the scene, and messages about skills. */
export class DebugAids extends ScreenPart {
  private readonly vecTime = [gettext('绿字是追踪bug反馈用的 , 妨碍的话点一下地图可以隐藏')];
  /**
   * The last seen value of each flag in `WATCHED`, by the same index.
   */
  private readonly stateCheck: number[] = [];
  private _chatAtate = 0;

  constructor(
    private readonly view: HudView,
    private readonly switches: Switches,
  ) {
    super();
    const isShown = WebParamInfo.APP_VERTYPE >= TEST_BUILD && GConst.DEBUG_TALK;
    view.m_zuobiao.visible = view.m_n62.visible = view.m_pingbi_list.visible = isShown;
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, view } = this;
    eL.addNotifyEvent(GEvent.EVENT_UPDATE_MYPOSITION, this.upDataMyPoint);
    // Checked once, at the start: messages don't arrive if the switch is turned on later, until
    // the part is stopped and started again.
    if (this.switches.DEBUG_VIEW_MSG_SKILL) eL.addNotifyEvent(GEvent.DEBUG_MSG_SKILL, this.DEBUG_MSG_SKILL);
    eL.addClick(view.m_n62, this.toggleChat);
    eL.addEvent(view.m_pingbi_list, Ev.CLICK_ITEM, this.setPinbi);
    // Runs the toggle only if the chat is open; from state 0 it would open the chat instead of
    // closing it.
    eL.atStop(() => this._chatAtate && this.toggleChat());
    const cell = GameSceneManager.getPlayer()?.logicPoint;
    if (view.m_zuobiao.visible && cell) view.m_zuobiao.text = `(${cell.x},${cell.y})`;
  }

  flashSkillDEBUG(): void {
    this.switches.visSkill = !this.switches.visSkill;
    this.viewSkillMsg();
  }

  viewSkillMsg(): void {
    const { DEBUG_VIEW_MSG_SKILL, visSkill } = this.switches;
    if (!DEBUG_VIEW_MSG_SKILL) return;
    const text = this.view.m_skillLog;
    // Compares the flags just when the log goes from hidden to shown, so this has to come before
    // `text.visible` is set below.
    if (visSkill && !text.visible) this.addStateTask();
    // The first line, which tells how to hide the text, stays.
    this.vecTime.splice(1, Math.max(0, this.vecTime.length - MOST_LINES));
    // Of 17 lines, the splice has removed three from the second on, which leaves the hint and the
    // newest 13.
    text.text = this.vecTime.join('\n');
    text.visible = visSkill;
  }

  private DEBUG_MSG_SKILL(line: string): void {
    this.vecTime.push(line);
    this.viewSkillMsg();
  }

  private addStateTask(): void {
    WATCHED.forEach((flag, i) => {
      // An unseen flag counts as 0, so the first check reports those that differ from 0.
      const [old, value] = [this.stateCheck[i] ?? 0, GameService.myDetail.myDetail[flag]];
      if (value !== old) this.vecTime.push(gettext('{0} {1} 变为 {2}', [flag, old, value]));
      this.stateCheck[i] = value;
    });
  }

  private upDataMyPoint(): void {
    const text = this.view.m_zuobiao;
    // Skips the conversion while the text is hidden or there is no actor.
    const cell = text.visible && GameSceneManager.getPlayer()?.logicPoint;
    if (!cell) return;
    const { x, y } = MapUtil.toLocalByXY(cell.x, cell.y);
    text.text = gettext('画面({0},{1})\n逻辑({2},{3})', [x, y, cell.x, cell.y]);
  }

  private toggleChat(): void {
    this._chatAtate = 1 - this._chatAtate;
    if (this._chatAtate) moduleLoader().showChatPanel();
    else moduleLoader().hideChatPanel();
  }

  private setPinbi(row: UIObject): void {
    const { m_map, m_pingbi_list } = this.view;
    // Each entry flips from its own state. If the map alone is hidden, the first row shows it
    // again and flips the other three. A row beyond the table toggles nothing.
    for (const what of HIDDEN[m_pingbi_list.indexOfView(row)] ?? []) {
      if (what === 'map') m_map.visible = !m_map.visible;
      else GConst[what] = !GConst[what];
    }
  }
}
