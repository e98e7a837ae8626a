/*
 * Lets the player edit the teams of a stage event and then start the fight. Taps on a row open
 * pickers; their results come back as notify events, pass `accept`, which finds the team they are
 * for, and then `edit`, which lets them through to the book once the server's teams are known. The
 * book calls back to send a save and to redraw rows, and when the requests are done `submit` loads
 * the stored teams again, which settles the change or sends the next one that waits. Moving a team
 * locks the whole list until its answer, because rows, pickers and saves all go by the team's
 * number.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { BasicRule } from '@/config/rules/BasicRule';
import { battleRule } from '@/config/rules/battleRule';
import { wornKey } from '@/config/rules/equipment';
import { GEvent } from '@/core/events/GEvent';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { awaits, whenDone } from '@/core/services/requests';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { Ev, listen } from '@/engine/events';
import { stage } from '@/engine/stage';
import { view } from '@/engine/ui';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { ResManager } from '@/res/pools/ResManager';
import { ask } from '@/ui/dialogs/ask';
import type { Slots } from '@/ui/roster/slots';
import { BoundList, type RowHandler } from '@/ui/widgets/BoundList';
import { explain } from '@/ui/widgets/explain';
import { tipBase_blurMsg } from '@/ui/widgets/tipBase_blurMsg';
import type { ShownBy } from '@/ui/windows/createView';
import { GameWindowE } from '@/ui/windows/GameWindowE';
import type { LineUpParams } from '../modes';
import { PlanList } from '../PlanList';
import { EQUIPMENT_SLOTS, findPiece, type Piece } from '../presets/pieces';
import { LONGEST_NAME, type PresetRecord } from '../presets/presetRecords';
import { LAYOUT } from '../presets/presetRow';
import { PACKAGE } from '../views';
import { EntryLock, questionFor } from '../window/Entry';
import type { TeamProfile } from './profiles';
import { type Part, type Parts, TEAMS, TeamBook } from './TeamBook';
import { drawTeam, TEAM_ROW, type TeamRow } from './teamRow';

const VIEW = view(PACKAGE, 'yushe_ty_mw');
/**
 * Space kept free between the end of the rules' text and the close button.
 */
const RULE_GAP = 16;
const CURSE = view(PACKAGE, 'curseSign');
/**
 * Team numbers start at 1, so 0 can stand for no team and fails a plain truth test.
 */
const NONE = 0;

/**
 * Cast from the window's parameters without a check, so either field may be undefined at run time;
 * the readers bring their own fallbacks.
 */
interface StageChoice {
  nandu: number;
  /** The stage, and how many times its reward. */
  lvID: number;
  /**
   * 0 or a missing value counts as 1 when the fight is entered.
   */
  beishu: number;
}

/** One tap handler for each child of a group; it gets the child's number from 1. Rows beyond the last team take no taps. */
const each = (names: readonly string[], tap: (team: number, slot: number) => void) =>
  Object.fromEntries(
    names.map((name, i): [string, RowHandler<number, TeamRow>] => [
      `m_${name}`,
      (team) => team <= TEAMS.length && tap(team, i + 1),
    ]),
  );

/** The teams of a stage event: one for each layer, with skills and equipment of its own. Every change is saved at once. */
export class TeamWindow extends GameWindowE<ShownBy<typeof VIEW>, LineUpParams | null> {
  /**
   * Has to stay the first field: the initialisers of the entry lock and of both lists read it.
   */
  private readonly view = this.viewComp();
  /**
   * The name goes out through `nameOf`, so a team without a name of its own is sent with the
   * default: team 2 as 第2层. When such a name comes back, the book turns it into an empty one
   * again.
   */
  private readonly book = new TeamBook(
    (number, team) => this.submit(() => this.event.save(number, this.book.nameOf(number), team)),
    (teams) => this.redraw(teams),
    () => this.isAwaited,
  );
  private readonly entry = new EntryLock(this.view.m_btn_fight);
  /**
   * One plan list for each row object, made at its first drawing. A row that is drawn again finds
   * its list here and isn't given a second set of listeners.
   */
  private readonly planLists = new WeakMap<TeamRow, PlanList>();
  /**
   * The items are the team numbers themselves. A child's place in its layout group gives the slot:
   * the third name in `skill_com` calls `pickSkill(team, 3)`. Equipment goes one step further and
   * looks its slot code up in `EQUIPMENT_SLOTS`.
   */
  private readonly rows = new BoundList<number, TeamRow>(this.view.m_list, TEAM_ROW, this, {
    draw: this.itemRender_team,
    taps: {
      ...each(LAYOUT.character_com, (team, slot) => this.pickCharacter(team, slot)),
      ...each(LAYOUT.pet_com, (team, slot) => this.pickPet(team, slot)),
      ...each(LAYOUT.skill_com, (team, slot) => this.pickSkill(team, slot)),
      ...each(LAYOUT.equip_com, (team, slot) => this.onBtn_equip(team, EQUIPMENT_SLOTS[slot - 1]!)),
      m_n14: (team) => this.move(true, team),
      m_n15: (team) => this.move(false, team),
      m_n16: this.showPresets,
      m_n17: this.askClear,
      m_n52: this.showPlans,
      // The mask lies on each row while a plan list is open, so a tap on any of them closes it.
      m_bg_mask_house: () => this.showPlans(NONE),
    },
  });
  private readonly curses = new BoundList<number, ShownBy<typeof CURSE>>(this.view.m_curses, CURSE, this, {
    draw: this.drawCurse,
    tap: () => this.event.showCurses(this.curses.items),
  });
  /**
   * Stays null when the parameters were refused. The window then asks the server for nothing, and
   * the character picker and the fight button answer with a tip.
   */
  private choice: StageChoice | null = null;
  /** The team that is being edited, 0 for none. */
  private team_keySel = NONE;
  /** A picker was opened from here: the results of others' are not for this window. */
  private touch_team_btn = false;
  /** The team whose plans are shown. */
  private Plan_now_index = NONE;

  constructor(private readonly event: TeamProfile) {
    super(VIEW);
    this.packageName = PACKAGE;
    this._comp = this.view;
    const { view } = this;
    view.m_btn_fight.text = event.title();
    view.m_bg_ty1.url = this.getUIPng('bg_ty1');
    view.m_bg16.url = this.getUIPng('bg16');
    view.m_text.text = event.tables().get_changliang_text_zd();
    // Asks for a reload of the score table before `setScore` reads from it without that flag.
    event.tables().num_scoreExt(0, true);
    this.setScore(0);
  }

  /** Ends the rules' text before the close button, which may stand aside for a notch. */
  private fitRule(): void {
    const { m_text: rule, m_btn_close: button } = this.view;
    // With the button at 1000 and the text starting at 200, the width becomes 1000 - 16 - 200 =
    // 784.
    rule.width = button.x - RULE_GAP - rule.x;
  }

  /** The teams have come. */
  get isWhole(): boolean {
    return !awaits(this.event.messages.teams);
  }

  /** The server has still to tell what became of a change. */
  private get isAwaited(): boolean {
    // The book asks this too: while it is true, `load` leaves the teams as the player has them and
    // only redraws.
    return awaits(this.event.messages.change);
  }

  override initModule(params: LineUpParams | null): void {
    super.initModule(params);
    const problem = this.problemOf(params);
    if (problem) {
      projUtils.showTipError(problem);
      return;
    }
    // Parameters without `canshu` still give an object, so the window goes on to ask for the
    // teams; only the stage stays unknown.
    this.choice = (params!.canshu ?? {}) as StageChoice;
    const known = this.event.data().get_Teams();
    // An empty record means that the server hasn't told the teams yet.
    if (Object.keys(known).length) this.book.load(known);
    // Comes after the load, because the number of rows depends on the teams that the book has
    // stored.
    this.showRows();
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, view, event } = this;
    const { party, battle } = GameService;
    eL.include(this.entry);
    eL.addEvent(stage, Ev.RESIZE, this.fitRule);
    // The event only tells of later resizes, so the first fit is made by hand.
    this.fitRule();
    // Closing and fighting both send the first team as the line-up, so these clicks are ignored
    // while teams change places.
    eL.addClick(view.m_btn_close, () => this.isMoving || this.onBtn_0_close());
    eL.addClick(view.m_btn_fight, () => this.isMoving || this.onBtn_1_toFight());
    eL.addClick(view.m_bg_ty1, () => this.showPlans(NONE));
    eL.addNotifyEvent(GEvent.SELECTED_CHARACTER, (slots: Slots) => this.takeChoice('js', slots));
    eL.addNotifyEvent(GEvent.SELECTED_PET, (slots: Slots) => this.takeChoice('pet', slots));
    eL.addNotifyEvent(GEvent.SELECTED_SKILL, (slots: Slots) => this.takeChoice('skill', slots));
    eL.addNotifyEvent(GEvent.SELECTED_PRESET, this.useConfig);
    eL.addNotifyEvent(GEvent.SELECTED_PRESET_EQUIP, this.selectEquip);
    // Nothing below makes sense without a stage. The answers are subscribed to before the requests
    // go out.
    if (!this.choice) return;
    eL.addServicCommand(event.messages.teams, this.get13205, party);
    eL.addServicCommand(event.messages.curses, this.get13203, party);
    eL.onReconnect(() => {
      event.ask.curses();
      // A move may have locked the list when the connection went, so it is opened again here.
      view.m_list.touchable = true;
    });
    battle.req1940(0);
    event.ask.teams();
    if (event.data().S_Curses_buff_ready()) this.get13203();
    else event.ask.curses();
  }

  override stopEvent(): void {
    super.stopEvent();
    // Sends the waiting saves at once. Once the window is disposed, the callback in `submit`
    // returns early and nothing would send them one by one.
    this.book.flush();
    this.event.hideCurses();
    cacheCDN.UI_Group_kzxt().cleanRes();
    cacheCDN.UI_Group_chouka().cleanRes();
  }

  override destroy(): void {
    if (!this._comp) return;
    const loader = moduleLoader();
    loader.hideCharacterTc();
    loader.hideSelectPetTc();
    loader.hideSelectSkillTc();
    loader.hideReplaceEquip();
    loader.closePresetTeamTc();
    this.destroy_byDefault();
    ResManager.instance.loopRelease();
  }

  /**
   * Returns an empty string when the parameters fit this event's mode. The null test has to come
   * first, as the later ones read from the parameters.
   */
  private problemOf(params: LineUpParams | null): string {
    const { name, mode } = this.event;
    if (!params) return `d:${name}:备战界面不能传空 `;
    if (!params.copYtype) return `d:${name}: 备战界面不能传空 copYtype `;
    return params.copYtype === mode ? '' : `d:${name}: 种类异常${params.copYtype}`;
  }

  /** Teams change places. Until the server has answered, who leaves would take the wrong one for the first. */
  private get isMoving(): boolean {
    // The list's own flag holds this state: off from the tap on an arrow until the move is done or
    // the connection is back.
    return !this.view.m_list.touchable;
  }

  /** Sends a change. What the server refuses without an answer is taken back. */
  private submit(send: () => void, done = () => {}): void {
    send();
    whenDone(() => {
      if (this.disposed) return;
      // With nothing waiting, this puts the stored teams back over a refused edit. With saves
      // waiting, it sends the next: if a pet goes from team 1 to team 2, team 1 is sent first and
      // this call then sends team 2.
      this.book.load(this.book.stored);
      // Runs after the load, so that a move unlocks the list only when the teams stand in their
      // new places.
      done();
    });
  }

  private get13205(): void {
    this.book.load(this.event.data().get_Teams());
    this.showRows();
  }

  /** Shows a row for each team that the server knows, which may be more than the fight takes. */
  private showRows(): void {
    const known = Object.keys(this.book.stored ?? {}).length;
    const count = Math.max(this.event.data().num_team, known);
    // If the fight takes 2 teams and the server knows 3, the rows are 1, 2 and 3, and the third is
    // marked as unused when it is drawn.
    this.rows.show(Array.from({ length: count }, (_, i) => i + 1));
  }

  private redraw(teams: readonly number[]): void {
    for (const team of teams) {
      // Rows count from 0 and teams from 1. A team without a row at the moment is skipped; the
      // list draws it from the book when it gets one.
      const row = this.rows.rowAt(team - 1);
      if (row) this.itemRender_team(team, row);
    }
  }

  private itemRender_team(number: number, row: TeamRow): void {
    const { book, event, choice, Plan_now_index: planned } = this;
    const isUsed = number <= event.data().num_team;
    // A stage that isn't in the table leaves the element at 0 instead of failing.
    const stage = event.tables().stage_zhandou[choice?.lvID ?? 0];
    const element = isUsed ? (stage?.elementOf(number) ?? 0) : 0;
    // The listeners from `wire` read the team from here, so it must be set on every drawing, or an
    // edit would go to the team that the row showed before.
    row.data = number;
    drawTeam(row, book.teamOf(number), book.nameOf(number), element, this);
    row.m_n54.visible = !isUsed;
    row.m_n14.enabled = number > 1;
    // Measured by the rows shown, not by the teams that the next fight takes.
    row.m_n15.enabled = number < this.rows.items.length;
    for (const arrow of [row.m_n14, row.m_n15]) arrow.grayed = !arrow.enabled;
    (this.planLists.get(row) ?? this.wire(row)).show(Number(book.stored?.[number]?.jiayuan_jz_id ?? 1));
    row.m_n57.visible = row.m_n53.visible = number === planned;
    row.m_bg_mask_house.visible = planned !== NONE;
  }

  /** Connects the name field and the plan list of a new row. */
  private wire(row: TeamRow): PlanList {
    // A function and not a value, because the row may show another team by the time the player
    // edits it.
    const number = () => Number(row.data);
    const { m_n38: nameField, m_n57: planList } = row;
    listen(nameField, Ev.FOCUS_OUT, () => this.rename(number(), nameField.text, row));
    const plans = new PlanList(planList, (plan) => this.edit(number(), () => this.book.setPlan(number(), plan)));
    this.planLists.set(row, plans);
    return plans;
  }

  /** Without the server's teams a save would replace what is stored. A row beyond the last team takes no changes. */
  private edit(number: number, change: () => void): void {
    if (!this.book.isLoaded) projUtils.showTip(`d:${this.event.name}:${gettext('还未初始化阵容数据')}`);
    else if (number <= TEAMS.length) change();
  }

  private rename(number: number, name: string, row: TeamRow): void {
    const { book } = this;
    // Leaving the field untouched saves nothing, and a default name counts as untouched as well.
    if (name === book.nameOf(number)) return;
    if (use('ConfigUtil').mFilterWord.isFilter(name)) projUtils.showTip(gettext('该名字带有敏感内容！请重新输入'));
    else if (name.length > LONGEST_NAME) projUtils.showTip(gettext('阵容名字数最多为6个'));
    else this.edit(number, () => book.rename(number, name));
    // Shows what the book holds, whatever happened above: a refused name gives way to the old one,
    // and an accepted empty name to the default.
    row.m_n38.text = book.nameOf(number);
  }

  private showPlans(number: number): void {
    if (number === this.Plan_now_index) return;
    this.Plan_now_index = number;
    // Draws all rows again and not just two, since the mask shows on each of them.
    this.rows.show();
  }

  /**
   * While teams wait to be saved, their numbers have to stay. Until they have changed places nothing is chosen for them: it
   * would get into the other team.
   */
  private move(up: boolean, number: number): void {
    const { book, event, rows } = this;
    const { m_list: list } = this.view;
    // The first row can't go up and the last can't go down. Queued saves carry team numbers, so a
    // move in between would send them to the wrong team.
    if ((up ? number <= 1 : number >= rows.items.length) || book.isSaving) return;
    // Locked before any waiting starts, so that no tap slips in between this one and the request.
    list.touchable = false;
    const move = () => event.move(up, number);
    const go = () => this.submit(move, () => (list.touchable = true));
    // A save that has to be repeated after a lost connection would otherwise reach the other team.
    if (!this.isAwaited || !whenDone(go)) go();
  }

  private showPresets(number: number): void {
    const { js, pet, skill } = this.book.teamOf(number);
    // The picker flag stays off for presets, which is why `useConfig` has to force its way through
    // `accept`.
    this.team_keySel = number;
    // Ends a picker that was closed without a choice, so that pieces for a preset don't go to a team.
    this.touch_team_btn = false;
    moduleLoader().showPresetTeamTc(js, pet, skill, this.event.mode);
  }

  private askClear(number: number): void {
    const text = gettext('是否确认清空当前队伍阵容配置？');
    // The checks in `edit` run when the player confirms, not when the question opens.
    const clear = () => this.edit(number, () => this.book.clear(number));
    ask({ dialog: 'PortalTip', text, title: gettext('清空阵容'), yes: gettext('是'), no: gettext('否'), onYes: clear });
  }

  /** The pickers write into the map that they get, so they get copies. */
  private begin(number: number): Parts {
    // Opening another picker simply points these two at the new team; `accept` reads them when a
    // result arrives.
    this.team_keySel = number;
    this.touch_team_btn = true;
    const { js, pet, skill, equip } = this.book.teamOf(number);
    return { js: { ...js }, pet: { ...pet }, skill: { ...skill }, equip: { ...equip } };
  }

  private pickCharacter(number: number, slot: number): void {
    // `begin` is reached only with a valid stage, so a refused tap doesn't mark a picker as open.
    if (this.choice) moduleLoader().openCharacterTc(slot, this.begin(number).js, 0, this.event.pickerMode);
    else projUtils.showTip(gettext('玩法数据异常'));
  }

  private pickPet(number: number, slot: number): void {
    BasicRule.selPet(true, slot, this.begin(number).pet, this.event.mode);
  }

  private pickSkill(number: number, slot: number): void {
    moduleLoader().openSelectSkillTc(slot, this.begin(number).skill);
  }

  private onBtn_equip(number: number, slot: number): void {
    const { equip } = this.begin(number);
    // A filled slot first shows the piece, with buttons to take it off or replace it. An empty one
    // goes straight to the picker, unless the slot is locked.
    const piece = findPiece(equip[slot]);
    const replace = () => this.showReplaceEquip(piece, number, slot, equip);
    if (piece) {
      const unload = () => this.unloadItem(number, slot);
      explain(piece, {
        mode: 0,
        page: 0,
        first: gettext('卸下'),
        second: gettext('替换'),
        onFirst: unload,
        onSecond: replace,
      });
    } else if (!battleRule.I.islock_openEquiePos(slot)) replace();
  }

  private showReplaceEquip(piece: Piece | undefined, number: number, slot: number, equip: Slots): void {
    const loader = moduleLoader();
    const key = wornKey(slot);
    // An empty slot has no piece to hand over, so a bare object with the slot's key tells the
    // picker which slot is meant.
    loader.showReplaceEquip(piece ?? { index: key }, BasicRule.equip_win_presetTeamTc, undefined, 0, [
      number,
      key,
      equip,
    ]);
    // The picker shows this window again when it closes.
    if (loader.held.isShowing('ReplaceEquipment')) tipBase_blurMsg.I.HideMain(this.view);
  }

  private unloadItem(number: number, slot: number): void {
    // Read anew, because the team may have changed while the explanation was open.
    const { equip } = this.book.teamOf(number);
    if (equip[slot]) this.edit(number, () => this.book.takeOff(number, slot));
    else projUtils.showTip(gettext('没有这个装备:{0}', `${number}|${slot}`));
  }

  /** Whether a result is for the team that is being edited; ends the editing. */
  private accept(result: unknown, isForced = false): number {
    const number = this.team_keySel;
    // The book's keys are 1 to 3, so 0 fails here as well. A result that is turned down leaves the
    // editing state as it was; an accepted one clears it, so a second result for the same picker
    // finds no team.
    if (!(this.touch_team_btn || isForced) || !result || !(number in this.book.teams)) return NONE;
    this.touch_team_btn = false;
    this.team_keySel = NONE;
    return number;
  }

  private takeChoice(part: Part, slots: Slots): void {
    const number = this.accept(slots);
    if (number) this.edit(number, () => this.book.change(number, { [part]: slots }));
  }

  private useConfig(preset: PresetRecord | undefined): void {
    const number = this.accept(preset, true);
    if (!preset || !number) return;
    const { js, pet, skill, equip } = preset;
    // Name and plan stay the team's own, and a part that the preset lacks is left unchanged.
    // Characters and pets that other teams hold are taken from them by the book.
    this.edit(number, () => this.book.change(number, { js, pet, skill, equip }));
  }

  private selectEquip([item, slotCode]: readonly [
    item: { id?: number } | null,
    slot: number | string,
    team: number,
  ]): void {
    const slot = Number(slotCode);
    // Called before the item is checked, so that an empty result also ends the editing.
    const number = this.accept(slot);
    if (!number) return;
    if (!item?.id) {
      projUtils.showTip(`d:${this.event.name}:${gettext('没有数据')}`);
      return;
    }
    const { id } = item;
    const { equip } = this.book.teamOf(number);
    // The same piece can't sit in two slots of one team; the slot that holds it already decides
    // which tip is shown.
    const other = EQUIPMENT_SLOTS.find((one) => one !== slot && equip[one] === id);
    // `change` replaces the whole part, so the other slots are copied in: {1: 50} with piece 60
    // for slot 2 becomes {1: 50, 2: 60}.
    if (!other) this.edit(number, () => this.book.change(number, { equip: { ...equip, [slot]: id } }));
    else if (other in BasicRule.POS_MOWANG_TYPE) projUtils.showTip(gettext('需要先卸下魔王装备'));
    else projUtils.showTip(gettext('需要先卸下已穿戴的才能安装魔王装备'));
  }

  private get13203(): void {
    this.curses.show([...this.event.data().S_Curses_buff()]);
    this.setScore(this.event.tables().get_stage_buff_selScore());
  }

  private drawCurse(id: number, sign: ShownBy<typeof CURSE>): void {
    // Goes from the curse to its buff in two lookups. If either finds nothing, the icon is
    // emptied, so a reused sign doesn't keep an old picture.
    const buff = LocalConfig.buff[this.event.tables().stage_buff[id]?.buff_id ?? 0];
    sign.m_buff.url = this.loadUIPng('dixiacheng_fuben', 'buff_3');
    sign.m_icon_1.url = buff ? this.loadUIPng('dixiacheng_fuben_icon_s', `tb${buff.icon}`) : '';
  }

  private setScore(score: number): void {
    const bonus = this.event.tables().num_scoreExt(score);
    this.view.m_score.text = gettext('当前挑战分数:[color=#ff4e4e]{0}(收益+{1}%)[/color]', [score, bonus]);
  }

  private onBtn_1_toFight(): void {
    if (BasicRule.isBagFull()) return;
    if (!this.choice) {
      projUtils.showTip(gettext('挑战副本类型出错,请退出后再进入'));
      return;
    }
    if (!this.book.isLoaded) {
      projUtils.showTip(gettext('请稍等 , 还未初始化阵容数据'));
      return;
    }
    // Only the first team is examined. Null means that its main character is missing, an empty
    // text that nothing needs asking, and any other text is a question to confirm first.
    const text = questionFor(this.book.teamOf(1));
    if (text === null) {
      // Shows the first team, which lacks its main character and may be out of sight.
      this.view.m_list.scrollToView(0);
      projUtils.showTip(gettext('请至少选择一名主战角色'));
    } else if (!text) this.enter();
    else {
      const enter = () => this.enter();
      ask({ dialog: 'PortalTip', text, onYes: enter });
    }
  }

  private enter(): void {
    const { choice, entry, event } = this;
    // Tested again here, because the player may confirm a question after an entry has already
    // begun.
    if (!choice || entry.isLocked) return;
    entry.begin();
    // The waiting saves have to leave before the request to enter, so that the fight gets the
    // teams as they were last edited.
    this.book.flush();
    event.enter(choice.lvID, choice.beishu || 1);
    this.req1941(1);
  }

  /** The first team is also the ordinary line-up. */
  private req1941(isOnlyUpdate: number): void {
    const { js, pet, skill } = this.book.teamOf(1);
    GameService.battle.req1941(js, pet, skill, isOnlyUpdate, 0);
  }

  private onBtn_0_close(): void {
    const { book } = this;
    if (TEAMS.some((number) => Number(book.teamOf(number).js[1]) <= 0)) {
      const text = gettext('主阵位置未配置角色，退出将不保存配置！');
      ask({ dialog: 'AlertTip', text, onYes: () => this.handleClose() });
      return;
    }
    // Before the server's teams are known the book holds empty ones, which would overwrite the
    // ordinary line-up.
    if (book.isLoaded) this.req1941(0);
    this.handleClose();
  }

  private handleClose(): void {
    // The question may be answered after the window has gone.
    if (this.disposed) return;
    use('GameSoundManager').I.cleanNpcSound();
    this.entry.abort();
    this.event.back();
  }
}
