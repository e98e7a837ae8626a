/*
 * Runs the window in which a party is put together before a fight. initModule takes the mode and
 * builds its panel, and initEvent starts the parts and asks the server for the saved line-up. That
 * answer, the pickers and presets all pass through the three setters, which store the choice in
 * the shared team and redraw the board. Entering goes through Entry; closing saves the line-up if
 * it is known and has a leader, then opens the window the mode names.
 */
import type { LineUp } from '@/battle/service/battleMessages';
import { BasicRule } from '@/config/rules/BasicRule';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { PlatFromConst } from '@/core/launch/PlatFromConst';
import { Cmd } from '@/core/net/messages';
import { moduleLoader, openModule } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import type { UIButton } from '@/engine/ui';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { ResManager } from '@/res/pools/ResManager';
import { ask } from '@/ui/dialogs/ask';
import { filled, holder, MAIN_SLOT, SLOTS, SlotKind, type Slots, type Team } from '@/ui/roster/slots';
import { AutoTest } from '@/ui/widgets/AutoTest';
import type { ShownBy } from '@/ui/windows/createView';
import { GameWindowE } from '@/ui/windows/GameWindowE';
import { type LineUpParams, MODES, type Mode } from '../modes';
import type { ModeArguments, ModePanel } from '../panels/ModePanel';
import { MAIN, PACKAGE } from '../views';
import { Entry } from './Entry';
import { HomePlans } from './HomePlans';
import { LineUpGuide } from './LineUpGuide';
import { isPetSlotOpen, SlotBoard } from './SlotBoard';

const OPENING_TIME = 500;
const MOTES = { id: 7123, key: 'kzzb_eff_1', time: 2000, scale: 40_000 } as const;

/** The line-up before a fight: characters, pets and skills are chosen here, and the mode is entered from here. */
export class PrepareForBattleWindow extends GameWindowE<ShownBy<typeof MAIN>, LineUpParams | null> {
  private readonly panel = this._viewComp.m_n0;
  /**
   * Entry and the mode's panel hold this same object. The setters therefore replace its fields and
   * keep the object, or those two would go on working with an old line-up.
   */
  private readonly team: Team = { js: {}, pet: {}, skill: {} };
  private readonly board = new SlotBoard(this.panel, this);
  private readonly entry = new Entry(this.panel.m_n3, this.team);
  private readonly plans = new HomePlans(this.panel);
  private readonly guide = new LineUpGuide(this._viewComp, this.panel.m_n3, this);
  /**
   * Stays null when the window was opened without a usable mode; the buttons then answer with a
   * tip.
   */
  private _kaizhanInfo: LineUpParams | null = null;
  private modePanel: ModePanel | undefined;
  /** The opening animation runs. */
  private playingT = false;
  /** The line-up has come from the server. From then on the player's choice counts. */
  private isKnown = false;
  /** The enter button was tapped before that. */
  private entersOnceKnown = false;

  constructor() {
    super(MAIN);
    this.packageName = PACKAGE;
    this._comp = this.viewComp();
  }

  /** Whether the line-up is known. */
  get isWhole(): boolean {
    // Without a mode no line-up is requested, so there is nothing to wait for.
    return !this._kaizhanInfo || this.isKnown;
  }

  /**
   * Also undefined for a copYtype that MODES doesn't have.
   */
  private get mode(): Mode | undefined {
    return this._kaizhanInfo ? MODES[this._kaizhanInfo.copYtype] : undefined;
  }

  private get args(): ModeArguments {
    return this._kaizhanInfo?.canshu ?? {};
  }

  /** Blocks the buttons during the opening, so that no tap gets ahead of a page guide. */
  private get buttonsWait(): boolean {
    // Holds back enter, presets and close only while IS_XINSHOU_2 is set; the slots ignore taps
    // during every opening.
    return this.playingT && GConst.IS_XINSHOU_2;
  }

  override initModule(params: LineUpParams | null): void {
    super.initModule(params);
    if (!params?.copYtype) {
      projUtils.showTipError(
        params ? 'd:PrepareForBattleWindow: 备战界面不能传空 copYtype ' : 'd:PrepareForBattleWindow:备战界面不能传空 ',
      );
      // Leaving here skips the board and the opening animation, and initEvent will not start the
      // parts either.
      return;
    }
    // Must come before the next line, whose mode and args getters read it.
    this._kaizhanInfo = params;
    const { mode, panel, args, team, entry } = this;
    // An unknown mode is reported but doesn't stop the window: it gets no panel and the default
    // background.
    if (!mode) projUtils.showTipError(`d:PrepareForBattleWindow:有个未知的玩法 ${params.copYtype}`);
    this.modePanel = mode?.panel({ panel, args, team, entry, pictures: this, close: () => this.closeWindow() });
    // setUp prepares the panel and may name a background of its own; otherwise bg1.jpg is used.
    this._viewComp.m_bg1.url = this.modePanel?.setUp() ?? this.getUI('bg1.jpg');
    this.initDisplayObject();
  }

  initDisplayObject(): void {
    this.board.reset(this.mode?.frame);
    this.playT0();
    this.eL.loopEffect(this._viewComp.m_motes, MOTES.id, 0, 0, MOTES.key, MOTES.time, MOTES.scale);
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, panel } = this;
    const { m_n3: enterButton, m_n43: presetButton, m_n39: decoration } = panel;
    decoration.m_n0.url = this.getUIPng('img_tx');
    decoration.m_n1.url = this.getUIPng('yanwu');
    eL.addClick(enterButton, this.onEnter);
    eL.addClick(presetButton, this.onPresets);
    eL.addClick(panel.m_btn_close, this.onClose);
    // Each action receives the slot number and runs through slotTap, which also binds it to this
    // window.
    this.board.listen(eL, {
      character: this.slotTap(this.pickCharacter),
      pet: this.slotTap((slot) => BasicRule.selPet(isPetSlotOpen(slot), slot, this.team.pet)),
      skill: this.slotTap(this.pickSkill),
      characterInfo: this.slotTap((slot) => showInfo(this.team.js, SlotKind.character, slot)),
      petInfo: this.slotTap((slot) => showInfo(this.team.pet, SlotKind.pet, slot)),
    });
    // The pickers don't return a result; the choice comes back as one of these events.
    eL.addNotifyEvent(GEvent.SELECTED_CHARACTER, this.setCharacters);
    eL.addNotifyEvent(GEvent.SELECTED_PET, this.setPets);
    eL.addNotifyEvent(GEvent.SELECTED_SKILL, this.setSkills);
    eL.addNotifyEvent(GEvent.SELECTED_PRESET, this.takePreset);
    // The clicks above are already registered, so a window without a mode can still be closed.
    if (!this._kaizhanInfo) return;
    // The answers to earlier questions may tell of another mode's line-up.
    eL.addChoices(Cmd.req1940, this.get1940, GameService.battle);
    GameService.battle.req1940(this.mode?.playing ?? 0);
    // The parts start only once the mode is certain, since the entry and the mode's panel depend
    // on it.
    for (const part of this.parts()) part.initEvent();
    // The automatic test calls handEnter directly and so skips the questions and the check for
    // fallen characters.
    if (PlatFromConst.AUTO_TEST)
      AutoTest.setMainEvent(() => this.entry.handEnter(this.mode, this.args), '点击进入副本');
  }

  override stopEvent(): void {
    super.stopEvent();
    for (const part of this.parts()) part.stopEvent();
    cacheCDN.UI_Group_kzxt().cleanRes();
    cacheCDN.UI_Group_chouka().cleanRes();
  }

  override destroy(): void {
    if (!this._comp) return;
    const loader = moduleLoader();
    // Pickers and tips opened from here are windows of their own and would otherwise stay on the
    // screen.
    loader.hideCharacterTc();
    loader.hideSelectPetTc();
    loader.hideSelectSkillTc();
    loader.closePortalTip();
    loader.closeSkillInfoTip();
    loader.closePresetTeamTc();
    this.destroy_byDefault();
    ResManager.instance.loopRelease();
  }

  /**
   * Put together on each call, because the mode's panel exists only after initModule.
   */
  private parts() {
    return [this.entry, this.plans, this.guide, ...(this.modePanel ? [this.modePanel] : [])];
  }

  private playT0(): void {
    this.playingT = true;
    this._viewComp.m_t0.play();
    this.panel.m_t0.play();
    // The timer ends the opening state, whether or not the two animations have finished by then.
    this.eL.after(OPENING_TIME, () => (this.playingT = false));
  }

  private get1940({ js, pet, '1_skill': skill }: LineUp): void {
    // Only the first answer counts, and none after a preset was taken; a late one would overwrite
    // what the player has chosen since.
    if (this.isKnown) return;
    // Set before onEnter below, which would otherwise only note the tap once more instead of
    // entering.
    this.isKnown = true;
    this.setCharacters(js);
    this.setPets(pet);
    this.setSkills(skill);
    moduleLoader().loadGroup_onlyLoad('dxcLoading');
    if (this.entersOnceKnown) this.onEnter();
  }

  /** A preset may have pets that are gone, or in places that are still locked. */
  private takePreset({ js, pet, skill }: Team): void {
    // A chosen preset replaces the server's line-up, so an answer still under way is ignored.
    this.isKnown = true;
    this.setCharacters(js);
    const isThere = (slot: number) => GameService.pet.getPetInfoByEntry(holder(pet, slot)) !== undefined;
    // With pets in slots 1, 2 and 3, slot 3 locked and the pet of slot 2 gone, only slot 1 is
    // kept. The others stay empty and don't move up.
    const slots = SLOTS.filter((slot) => isPetSlotOpen(slot) && isThere(slot));
    this.setPets(Object.fromEntries(slots.map((slot) => [slot, holder(pet, slot)])));
    this.setSkills(skill);
  }

  /**
   * The team is updated before the mode's panel is told, so that the panel finds the new
   * characters in it. Changes of pets or skills don't notify the panel.
   */
  private setCharacters(slots: Slots): void {
    this.team.js = filled(slots);
    this.board.drawCharacters(this.team.js);
    this.modePanel?.updatePlayingData();
  }

  private setPets(slots: Slots): void {
    this.team.pet = filled(slots);
    this.board.drawPets(this.team.pet);
  }

  private setSkills(slots: Slots): void {
    this.team.skill = filled(slots);
    this.board.drawSkills(this.team.skill);
  }

  /** Slots take no taps during the opening animation. */
  private slotTap(action: (this: this, slot: number) => void) {
    return (slot: number, button: UIButton) => {
      // The tap may already have marked the button as selected, which must be undone as no picker
      // opens.
      if (this.playingT) button.selected = false;
      else action.call(this, slot);
    };
  }

  private pickCharacter(slot: number): void {
    if (!this._kaizhanInfo) {
      projUtils.showTip(gettext('玩法数据异常'));
      return;
    }
    // Undefined means that the mode sets no limit and is passed on to the picker; null means that
    // the answer has yet to come.
    const allowed = this.mode?.allowed?.();
    // The board state is still on its way.
    if (allowed === null) return;
    moduleLoader().openCharacterTc(slot, this.team.js, 0, this.mode?.pickerMode, allowed);
  }

  private pickSkill(slot: number): void {
    this.board.markSkill(slot);
    moduleLoader().openSelectSkillTc(slot, this.team.skill);
    stopVoice();
  }

  /**
   * A tap before the line-up arrives is remembered, and get1940 repeats it. Entering at once would
   * send an empty team.
   */
  private onEnter(): void {
    if (this.buttonsWait) return;
    if (this._kaizhanInfo && !this.isKnown) this.entersOnceKnown = true;
    else if (this._kaizhanInfo) this.entry.request(this.mode, this.args);
    else projUtils.showTip(gettext('挑战副本类型出错,请退出后再进入'));
  }

  private onPresets(): void {
    if (this.buttonsWait) return;
    const { js, pet, skill } = this.team;
    // The current team goes along with the mode; the chosen preset returns through
    // SELECTED_PRESET.
    if (this._kaizhanInfo) moduleLoader().showPresetTeamTc(js, pet, skill, this._kaizhanInfo.copYtype);
    else projUtils.showTip(gettext('挑战副本类型出错,无法打开预设'));
  }

  private onClose(): void {
    if (this.buttonsWait) return;
    // A line-up that never arrived is left without saving, as the empty team would replace the one
    // on the server. A known one is saved only with a character in the main slot; without one the
    // player is asked first, and yes leaves without saving.
    if (!this.isKnown || holder(this.team.js, MAIN_SLOT) > 0) {
      if (this.isKnown) this.entry.save(this.mode);
      this.handleClose();
      return;
    }
    const text = gettext('主阵位置未配置角色，退出将不保存配置！');
    const onYes = () => this.handleClose();
    if (this.mode?.ask) this.mode.ask(text, onYes);
    else ask({ dialog: 'AlertTip', text, onYes });
  }

  private handleClose(): void {
    // The question can be answered after the window is already gone.
    if (this.disposed) return;
    stopVoice();
    // Gives up an entry still in progress, so that its loading screen isn't left arranged for a
    // fight that won't start.
    this.entry.abort();
    const { mode } = this;
    if (!mode) projUtils.showTipError(`d:PrepareForBattleWindow:退出发现有个未知的玩法 ${this._kaizhanInfo?.copYtype}`);
    // Without a mode the way back leads to the dungeons window.
    const [key, param] = mode?.back ?? ['dungeons'];
    // The mode's window replaces this one. If it is locked or gone, the player must still get out.
    const isKnown = moduleLoader().getWinConfig(key) !== undefined;
    // A negative result means that the module didn't open, so this window closes itself; no result
    // at all counts as opened.
    if (!isKnown || (openModule(key, param) ?? 0) < 0) this.closeWindow();
  }
}

const stopVoice = (): void => use('GameSoundManager').I.cleanNpcSound();

/**
 * The kind decides how the tip reads the number: as a character's id or as a pet's uid.
 */
const showInfo = (slots: Slots, kind: number, slot: number): void =>
  moduleLoader().showSkillInfoTip(holder(slots, slot), kind, slot);
