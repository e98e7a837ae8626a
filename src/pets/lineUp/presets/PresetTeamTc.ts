/*
 * Shows the saved presets as rows and turns taps on them into requests or picker windows. What is
 * drawn comes from the 1942 replies: get1942 loads a reply into the book, hands the new records to
 * the list and lets it take taps again. Copying, adding, moving and deleting run through arrange,
 * which locks the list while a 1942 request is pending. Choices made in the pickers come back as
 * bus events and are stored by the book. A preset put to use also travels over the bus, and
 * useConfig leaves it alone in the team modes.
 */
import type { Preset } from '@/battle/service/battleMessages';
import { BasicRule } from '@/config/rules/BasicRule';
import { battleRule } from '@/config/rules/battleRule';
import { wornKey } from '@/config/rules/equipment';
import { DefConst } from '@/core/const/DefConst';
import { GEvent } from '@/core/events/GEvent';
import { Cmd } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { awaits, whenDone } from '@/core/services/requests';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { Ev, listen } from '@/engine/events';
import { view } from '@/engine/ui';
import { ask } from '@/ui/dialogs/ask';
import { MOST_PRESETS } from '@/ui/roster/presetNames';
import { filled, holder, MAIN_SLOT, type Slots, type Team } from '@/ui/roster/slots';
import { BoundList, type RowHandler } from '@/ui/widgets/BoundList';
import { explain } from '@/ui/widgets/explain';
import { tipBase_blurMsg } from '@/ui/widgets/tipBase_blurMsg';
import type { ShownBy } from '@/ui/windows/createView';
import { PopUpWin } from '@/ui/windows/PopUpWin';
import { MODES } from '../modes';
import { PlanList } from '../PlanList';
import { PACKAGE } from '../views';
import { PresetApplier } from './PresetApplier';
import { PresetBook } from './PresetBook';
import { EQUIPMENT_SLOTS, findPiece } from './pieces';
import type { PresetRecord } from './presetRecords';
import { drawPreset, LAYOUT, PRESET_ROW, type PresetRow } from './presetRow';

const VIEW = view(PACKAGE, 'yushe');
/**
 * No row has index -1, so with this value the comparison in rendererItem opens no plan list.
 */
const CLOSED = -1;
/** Modes whose team windows apply a preset themselves. */
const TEAM_MODES: readonly number[] = [BasicRule.kzzb_8_mwqd, BasicRule.kzzb_9_RDomain];

/** One tap handler for each child of a group; it gets the child's number from 1. */
const each = (names: readonly string[], tap: (preset: PresetRecord, slot: number) => void) =>
  Object.fromEntries(
    names.map((name, i): [string, RowHandler<PresetRecord, PresetRow>] => [
      `m_${name}`,
      (preset) => tap(preset, i + 1),
    ]),
  );

declare module '@/core/events/GEvent' {
  interface BusEvents {
    SELECTED_PRESET: [preset: PresetRecord];
    SELECTED_PRESET_PLAN: [preset: PresetRecord];
  }
}

/** Lists the saved line-ups with their equipment, and lets the player edit and use them. */
export class PresetTeamTc extends PopUpWin<ShownBy<typeof VIEW>> {
  private readonly book = new PresetBook();
  /**
   * Marks which rows are already wired, so that a redrawn row doesn't get a second focus listener.
   * The weak keys don't keep discarded rows alive.
   */
  private readonly planLists = new WeakMap<PresetRow, PlanList>();
  /**
   * This initializer runs right after super() returns and already needs _viewComp. The slot
   * numbers given to the taps start at 1, so the equipment group subtracts 1: 'n27' is slot 1 and
   * takes EQUIPMENT_SLOTS[0].
   */
  private readonly rows = new BoundList<PresetRecord, PresetRow>(this._viewComp.m_list, PRESET_ROW, this, {
    draw: this.rendererItem,
    taps: {
      ...each(LAYOUT.character_com, ({ js, id }, slot) =>
        moduleLoader().openCharacterTc(slot, js, id, this.mode?.status ? this.mode.pickerMode : 0),
      ),
      ...each(LAYOUT.pet_com, ({ pet, id }, slot) => moduleLoader().openSelectPetTc(slot, pet, id)),
      ...each(LAYOUT.skill_com, ({ skill, id }, slot) => moduleLoader().openSelectSkillTc(slot, skill, id)),
      ...each(LAYOUT.equip_com, (preset, slot) => this.editEquipment(preset, EQUIPMENT_SLOTS[slot - 1]!)),
      m_n14: (preset) => this.arrange(() => this.book.moveUp(preset)),
      m_n15: (preset) => this.arrange(() => this.book.moveDown(preset)),
      m_n16: this.use,
      m_n17: this.askDelete,
      m_n52: (_preset, _row, index) => this.showPlans(index),
      m_bg_mask_house: () => this.showPlans(CLOSED),
    },
    // A move leaves the ids in their places and exchanges the presets.
    subject: ({ id }) => `${id} ${this.moves}`,
  });
  private moves = 0;
  /** What the copy button copies. */
  private source: Team = { js: {}, pet: {}, skill: {} };
  private _modeType = BasicRule.kzzb_1_dxc;
  /** The row whose plan list is open. */
  private Plan_now_index = CLOSED;

  constructor() {
    super(VIEW);
    this.packageName = PACKAGE;
  }

  /**
   * Looked up on each use, so a mode set by setData counts from the next draw or tap. It can be
   * undefined, hence the optional chaining at its uses.
   */
  private get mode() {
    return MODES[this._modeType];
  }

  setData(js?: Slots | null, pet?: Slots | null, skill?: Slots | null, mode: number = BasicRule.kzzb_1_dxc): void {
    this.source = { js: filled(js), pet: filled(pet), skill: filled(skill) };
    this._modeType = mode;
    this.rows.list.scrollToView(0);
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, book } = this;
    const { battle } = GameService;
    const { m_n1: closeButton, m_n3: copyButton, m_n4: newButton, m_bg_ty1: background } = this._viewComp;
    background.url = this.getUIPng('bg_ty1');
    eL.addClick(closeButton, () => moduleLoader().closePresetTeamTc());
    eL.addClick(copyButton, () => this.arrange(() => book.copyLineup(this.source)));
    eL.addClick(newButton, () => this.arrange(() => book.newLineup()));
    eL.addClick(background, () => this.showPlans(CLOSED));
    eL.addNotifyEvent(GEvent.SELECTED_PRESET, this.useConfig);
    // The book's handlers find the preset through `this`, so the book is passed along with them.
    for (const event of [GEvent.SELECTED_PRESET_CHARACTER, GEvent.SELECTED_PRESET_PET, GEvent.SELECTED_PRESET_SKILL]) {
      eL.addNotifyEvent(event, book.selectBz, book);
    }
    eL.addNotifyEvent(GEvent.SELECTED_PRESET_EQUIP, book.selectEquip, book);
    eL.addServicCommand(Cmd[1941], this.get1941, battle);
    // Registered before the request below goes out, so that its reply finds a handler.
    eL.addChoices(Cmd[1942], this.get1942, battle);
    // Another device may have saved presets meanwhile.
    book.request();
  }

  private get1941(answer: { success?: number } | undefined): void {
    // Only a `success` that converts to 0 suppresses the tip. A missing answer gives NaN, which
    // differs from 0, so the tip appears.
    if (Number(answer?.success) !== 0) projUtils.showTip(gettext('阵容替换成功'));
  }

  private get1942(table: Record<number, Preset>): void {
    // load replaces the array instead of changing it, so this reference still holds the former
    // presets for the comparison below. With ids 1 and 3 before and 1, 2 and 3 after, the list
    // scrolls to index 1; after a mere move no id is new and it stays where it is.
    const before = this.book.ys_data;
    // An empty reply still has to reach load, because the book creates no preset until it has
    // loaded once.
    this.book.load(table ?? {});
    const presets = this.book.ys_data;
    this.rows.show(presets);
    this.takeTaps();
    this._viewComp.m_count.text = `${presets.length}/${MOST_PRESETS}`;
    this._viewComp.m_empty.visible = presets.length === 0;
    // A new preset may lie below the fold, where the tap would seem to have done nothing.
    const added = presets.findIndex(({ id }) => !before.some((preset) => preset.id === id));
    if (added >= 0) this.rows.list.scrollToView(added);
  }

  /** Until the presets have found their new places nothing is done with them: it would happen to another one. */
  private arrange(change: () => void): void {
    // The change may end in a tip without sending anything, for example when the first preset is
    // moved up. Whether a request is pending can therefore be asked only afterwards; if none is,
    // the list stays usable. Edits of a name, plan or piece don't pass through here, since they
    // leave each preset in its place.
    change();
    if (!awaits(Cmd[1942])) return;
    // Alters the subject of every row: preset 3 goes from `3 0` to `3 1`, although its id is the
    // same.
    this.moves++;
    this.rows.list.touchable = false;
    // The window may have been closed before the answer, and then its list must not be touched.
    whenDone(() => this.disposed || this.takeTaps());
  }

  private takeTaps(): void {
    // Asks again because a reply to an earlier request can arrive while a later one is still
    // pending; the list then stays locked.
    if (!awaits(Cmd[1942])) this.rows.list.touchable = true;
  }

  private rendererItem(preset: PresetRecord, row: PresetRow, index: number): void {
    // Must come first: the listeners made by wire read the preset from row.data when they fire,
    // not when they are connected. A row reused for another preset thus edits that one.
    row.data = preset;
    drawPreset(row, preset, this, this.mode?.status?.source);
    (this.planLists.get(row) ?? this.wire(row)).show(preset.jiayuan_jz_id);
    const { m_n57: planList, m_n53: planGround, m_bg_mask_house: mask } = row;
    planList.visible = planGround.visible = index === this.Plan_now_index;
    // While one list is open, each drawn row shows its mask, so a tap on the mask of another row
    // closes the list too.
    mask.visible = this.Plan_now_index !== CLOSED;
  }

  /** Connects the name field and the plan list of a new row. */
  private wire(row: PresetRow): PlanList {
    const preset = () => row.data as PresetRecord;
    const { m_n38: nameField, m_n57: planList } = row;
    listen(nameField, Ev.FOCUS_OUT, () => {
      // After a refusal the record still has its old name, which replaces the typed one. A name of
      // 7 characters ends this way.
      if (!this.book.rename(preset(), nameField.text)) nameField.text = preset().name;
    });
    const plans = new PlanList(planList, (plan) => this.book.setPlan(preset(), plan));
    this.planLists.set(row, plans);
    return plans;
  }

  private showPlans(index: number): void {
    // A second tap on the plan button of the open row changes nothing; closing goes through the
    // mask or the background.
    if (index === this.Plan_now_index) return;
    this.Plan_now_index = index;
    this.rows.show();
  }

  private use(preset: PresetRecord): void {
    // Both events go out before the window closes. Outside the team modes the first one comes back
    // to useConfig of this window.
    GEvent.event.notifyEvent(GEvent.SELECTED_PRESET, preset);
    GEvent.event.notifyEvent(GEvent.SELECTED_PRESET_PLAN, preset);
    if (TEAM_MODES.includes(this._modeType)) moduleLoader().closePresetTeamTc();
  }

  private useConfig(preset: PresetRecord | undefined): void {
    if (!preset || TEAM_MODES.includes(this._modeType)) return;
    const { js, pet, skill } = preset;
    // From now on the copy button copies the line-up just used. The slot objects are shared with
    // the preset, not cloned.
    this.source = { js, pet, skill };
    PresetApplier.I.askGemChange(preset);
  }

  private askDelete(preset: PresetRecord): void {
    if (holder(preset.js, MAIN_SLOT) === 0) {
      projUtils.showTip(gettext('主战角色为空 , 为主战位置添加一个角色后才可删除阵容'));
      return;
    }
    const text = gettext('确认删除该阵容配置？');
    // Runs only after the confirmation, so the list isn't locked while the question is open.
    const remove = () => this.arrange(() => this.book.remove(preset));
    ask({ kind: DefConst.PRESET_DELETE_ALERT, text, onYes: remove });
  }

  private editEquipment({ id, equip }: PresetRecord, slot: number): void {
    if (!equip) {
      console.log('= > [PresetTeamTc] 没有装备信息 ');
      return;
    }
    const key = wornKey(slot);
    // Undefined both for an empty slot and for a uid that is neither worn nor in the bag; either
    // way the tap leads to the picker.
    const piece = findPiece(equip[slot]);
    const replace = () => {
      const loader = moduleLoader();
      loader.showReplaceEquip(piece ?? { index: key }, BasicRule.equip_win_presetTeamTc, undefined, 0, [
        id,
        key,
        equip,
      ]);
      // The picker shows this window again when it closes.
      if (loader.held.isShowing('ReplaceEquipment')) tipBase_blurMsg.I.HideMain(this._viewComp);
    };
    // The lock is checked only without a piece, so one that is already in the preset can still be
    // taken out or replaced.
    if (piece) {
      const unload = () => this.book.unloadItem(id, slot);
      explain(piece, {
        mode: 0,
        page: piece.page,
        first: gettext('卸下'),
        second: gettext('替换'),
        onFirst: unload,
        onSecond: replace,
      });
    } else if (!battleRule.I.islock_openEquiePos(slot)) replace();
  }
}
