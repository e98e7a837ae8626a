/*
 * Lets the player choose the character for a slot, in the ordinary line-up, in a preset or in a
 * special mode. setData picks the rules of the mode, then lists the owned characters in the order
 * that the mode needs; drawCell and pick go by the same rules afterwards. Confirming either
 * applies the choice, refuses it and stays open, or follows the page guide, which fills a fixed
 * slot. The current slots live in xuanzeObj, which the sorting, the slot tags and the final checks
 * all read.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { BasicRule } from '@/config/rules/BasicRule';
import { Cmd } from '@/core/net/messages';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { aliveFirst, slottedFirst } from '@/ui/roster/orders';
import { type Candidate, type RosterCell, RosterPicker } from '@/ui/roster/RosterPicker';
import { choose, FREE, holder, MAIN_SLOT, type Slots, slotOf } from '@/ui/roster/slots';
import { STAR_GRADES } from '@/ui/widgets/RosterFilter';
import { headOf, portraitOf } from '../looks';
import { drawGauges, hasFallen, type StatusSource, statusOf } from '../status';

/**
 * What differs between modes. An absent field switches its feature off: no status means no bars
 * and no fallen characters, no inTeam means no team mark.
 */
interface PickerMode {
  status?: StatusSource;
  /** Lists only the allowed characters, unsorted. */
  restricted?: boolean;
  /** Whether one of the mode's teams holds the character. */
  inTeam?(id: number): boolean;
}

/**
 * Codes that aren't listed, such as the default 0, get an empty mode in setData.
 */
const PICKER_MODES: Readonly<Record<number, PickerMode | undefined>> = {
  [BasicRule.modeTypeTc_1_ysmj]: { status: 'trialTower' },
  [BasicRule.modeTypeTc_2_wjms]: { status: 'endless' },
  [BasicRule.modeTypeTc_3_dafw]: { restricted: true },
  [BasicRule.modeTypeTc_4_mwqd]: { inTeam: (id) => use('FogIslandData').I.checkTeams_hasJs(id) },
  [BasicRule.modeTypeTc_5_pbly]: { inTeam: (id) => use('RuinedDomainData').I.checkTeams_hasJs(id) },
};
/**
 * Grades other than these two take the frame zhiping_2 in drawCell.
 */
const FRAMES: Readonly<Record<number, string | undefined>> = { 5: 'zhiping_1', 6: 'zhiping_3' };
/** The kind of voice line by slot. */
const VOICES: Readonly<Record<number, number>> = { 1: 4, 2: 6, 3: 5 };
/** The step of the page guide that fills the first follower's slot. */
const GUIDED = { step: 3, slot: 2 } as const;

/**
 * Joins each owned character's configuration with its record; one that lacks either is left out.
 */
function ownedCharacters(): Candidate[] {
  return GameService.role.jhRoleArr.flatMap(({ key: id }) => {
    const row = LocalConfig.mRole.getRoleById(id);
    const record = GameService.role.getRoleById(id);
    if (!row || !record) return [];
    return { id, name: row.name, element: row.att, grade: row.star, level: record.level, favourite: record.bansheng };
  });
}

/** Chooses the character of a slot. */
export class SelectCharacterTc extends RosterPicker<Candidate> {
  private mode: PickerMode = {};
  /** The last step that the guide service has answered. */
  private _curId = 0;

  constructor() {
    super({ kind: 'character', title: gettext('选择角色'), grades: STAR_GRADES, emptyPicture: 'ko_1' });
  }

  setData(
    slot: number,
    slots: Slots | null,
    preset = 0,
    modeType = 0,
    allowed: readonly unknown[] | null = null,
  ): void {
    // Has to come first, since the sort orders below read xuanzeObj.
    this.begin(slot, slots, preset);
    this.mode = PICKER_MODES[modeType] ?? {};
    const { status, restricted } = this.mode;
    const owned = ownedCharacters();
    // The allowed ids may arrive as strings, so they are turned into numbers before the
    // comparison. Without an allowed list nothing is shown.
    if (restricted) this.list(owned.filter(({ id }) => allowed?.map(Number).includes(id)));
    else if (status) this.list(owned.sort(aliveFirst(this.xuanzeObj, (id) => hasFallen(status, id))));
    else this.list(owned.sort(slottedFirst(this.xuanzeObj)));
  }

  override initEvent(): void {
    super.initEvent();
    // Kept until confirm, which compares it with the guided step.
    this.eL.addServicCommand(Cmd[1001], (step: unknown) => (this._curId = Number(step)), GameService.guild);
  }

  protected pictureOf({ id }: Candidate): string {
    return portraitOf(id);
  }

  protected drawCell({ id, grade }: Candidate, cell: RosterCell): void {
    const { m_renwut1: head, m_zt: slotTag, m_zw_1: deadMark, m_n27: teamMark } = cell;
    const slot = slotOf(this.xuanzeObj, id);
    const status = statusOf(this.mode.status, id);
    head.url = this.getUIPng(headOf(id));
    cell.m_zhiping.url = this.getUIPng(FRAMES[grade] ?? 'zhiping_2');
    cell.m_stars.url = this.getUIPng(`stars_${grade}`);
    slotTag.url = slot === FREE ? '' : this.getUIPng(`zt${slot}`);
    teamMark.visible = this.mode.inTeam?.(id) ?? false;
    drawGauges(cell, status);
    head.grayed = status?.isDead() ?? false;
    deadMark.url = head.grayed ? this.getUIPng('zw_1') : '';
  }

  protected override confirm(): void {
    // Read before the slots change, so the voice at the end goes by what the player had selected.
    const { chosen, choice } = this;
    const second = this.cells.items[1];
    // At step 3 of the guide, with an entry for the main slot and at least two characters listed,
    // the second one in the list goes into slot 2, whichever is selected.
    if (this._curId === GUIDED.step && MAIN_SLOT in this.xuanzeObj && second) this.pickGuided(second.id);
    else if (chosen && !this.pick(chosen.id)) return;
    if (choice !== 'takeOff') this.playMusic(chosen);
    this.close();
  }

  private pickGuided(id: number): void {
    // Reset so that the guide steers a single confirmation.
    this._curId = 0;
    // A character that already holds the slot stays there, and the slots are answered unchanged.
    if (holder(this.xuanzeObj, GUIDED.slot) !== id) this.xuanzeObj = choose(this.xuanzeObj, GUIDED.slot, id);
    this.answer();
  }

  /** False when the choice is refused and the picker stays open. */
  private pick(id: number): boolean {
    const forPreset = this.preset_flag > 0;
    // Fallen characters are refused for a real line-up only; a preset may hold them, and taking
    // one off is possible in either case.
    if (!forPreset && this.choice !== 'takeOff' && hasFallen(this.mode.status, id)) {
      projUtils.showTip(gettext('当前角色已阵亡，请复活后在上阵！'));
      return false;
    }
    this.dealInfo(id);
    // Checked after the change, because the change itself may have emptied the main slot. A preset
    // without a main character gets the tip in place of an answer, and the picker still closes.
    if (forPreset && holder(this.xuanzeObj, MAIN_SLOT) === 0) projUtils.showTip(gettext('至少选择一名主战角色'));
    else this.answer();
    return true;
  }

  private playMusic(character: Candidate | undefined): void {
    const sounds = use('GameSoundManager');
    // Done even when nothing is chosen, so an earlier voice line doesn't run on or overlap the new
    // one.
    sounds.I.cleanNpcSound();
    const music = character && use('JueseManager').getJueseMusic(character.id, VOICES[this._selectIndex]!).music;
    if (music) sounds.I.playSND(music, sounds.SOUND_TYPE_RENWU);
  }
}
