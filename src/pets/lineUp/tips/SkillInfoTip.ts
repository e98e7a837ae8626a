/*
 * Shows a popup with the picture, name and skill lines of one character or pet. setData looks up
 * the occupant, turns it into lines through characterLines or petLines, and hands them to the
 * bound list, which draws each with drawLine. Tapping a line's bonus button unfolds the bonus
 * panel for that line. The occupant is kept because the panel needs its growth to tell reached
 * bonuses from locked ones.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GameService } from '@/core/services/GameService';
import { view } from '@/engine/ui';
import { playPopup } from '@/ui/loader/HeldWindows';
import { MAIN_SLOT, SlotKind } from '@/ui/roster/slots';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import { PopUpWin } from '@/ui/windows/PopUpWin';
import { portraitOf } from '../looks';
import { PACKAGE } from '../views';
import { SkillShiyue_Popup } from './SkillShiyue_Popup';
import { characterLines, type Growth, petLines, type SkillLine } from './skillLines';

const VIEW = view(PACKAGE, 'skillInfo');
const ROW = view(PACKAGE, 'skillLine');

interface Occupant {
  name: string;
  picture: string;
  lines: SkillLine[];
  growth?: Growth;
}

/**
 * Gives undefined without a configuration row or while the role's jihuo is not set; setData then
 * shows an empty tip. The slot matters because some skills work only in the main one.
 */
function character(id: number, slot: number): Occupant | undefined {
  const row = LocalConfig.mRole.getRoleById(id);
  const role = GameService.role.getRoleById(id);
  if (!row || !role?.jihuo) return undefined;
  return { name: row.name, picture: portraitOf(id), lines: characterLines(role, slot), growth: role };
}

/**
 * The uid finds the player's own record, and the record's entry finds the configuration row; both
 * are needed. Pets carry no growth, as their lines have no bonuses.
 */
function pet(uid: number): Occupant | undefined {
  const record = GameService.pet.getPetInfoByEntry(uid);
  const row = record && LocalConfig.mPet.getPetConfigById(record.entry);
  return record && row ? { name: row.name, picture: `s${record.entry}`, lines: petLines(record) } : undefined;
}

/** Lists the skills that the character or pet of a slot brings into battle. */
export class SkillInfoTip extends PopUpWin<ShownBy<typeof VIEW>> {
  /**
   * Field initialisers run after super(VIEW) has returned, so they can already use _viewComp. A
   * tap on the line that is unfolded folds it again; lines are compared by identity, not by
   * content.
   */
  private readonly rows = new BoundList<SkillLine, ShownBy<typeof ROW>>(this._viewComp.m_list, ROW, this, {
    draw: this.drawLine,
    taps: { m_n37: (line) => this.unfold(line === this.unfolded ? undefined : line) },
  });
  private readonly bonusPanel = new SkillShiyue_Popup(this._viewComp.m_n9);
  private occupant: Occupant | undefined;
  /** The line whose bonuses are shown. */
  private unfolded: SkillLine | undefined;

  constructor() {
    super(VIEW);
    this.packageName = PACKAGE;
    this._viewComp.m_dt_1.url = this.getUIPng('dt_1');
    this.closeBy(this._viewComp.m_n10, this._viewComp.m_n5);
  }

  /** `id` is a character's id or a pet's uid, as `type` says. */
  setData(id: number, type: number, slot: number = MAIN_SLOT): void {
    // The occupant is stored before anything is unfolded, since unfold reads its growth.
    const occupant = (this.occupant = type === SlotKind.character ? character(id, slot) : pet(id));
    this._viewComp.m_picture.url = occupant ? this.getUIPng(occupant.picture) : '';
    this._viewComp.m_name.text = occupant?.name ?? '';
    this.rows.show(occupant?.lines ?? []);
    // The lines were just built anew, so a line unfolded for the former occupant no longer belongs
    // to the list.
    this.unfold(undefined);
    this.resetWin();
    playPopup();
  }

  private unfold(line: SkillLine | undefined): void {
    this.unfolded = line;
    this._viewComp.m_n9.visible = line !== undefined;
    // Folding only hides the panel; its rows stay as they were until the next line with bonuses
    // replaces them.
    if (line?.bonuses) this.bonusPanel.setData(line.bonuses, this.occupant?.growth);
  }

  private drawLine(line: SkillLine, row: ShownBy<typeof ROW>): void {
    const { m_n2: name, m_n10: levelLabel, m_n11: level, m_n16: energy, m_n19: cooldown, m_ztlist: badges } = row;
    const { m_n21: cover, m_n22: lock, m_n24: kind, m_n37: bonusButton } = row;
    name.text = line.name;
    row.m_picture.url = this.loadUIPng(...line.icon);
    row.m_picture.grayed = line.lock !== undefined;
    row.m_kuang1.url = this.getUIPng('kuang3');
    row.m_text.text = line.text;
    // Compared with undefined rather than tested for truth, so a level of 0 would still be shown.
    levelLabel.visible = level.visible = line.level !== undefined;
    level.text = String(line.level ?? '');
    row.m_energycd.visible = line.cost !== undefined;
    energy.text = line.cost?.energy ?? '';
    cooldown.text = line.cost?.cooldown ?? '';
    kind.text = line.kind ?? '';
    lock.text = line.lock ?? '';
    cover.visible = line.inactive;
    bonusButton.visible = line.bonuses !== undefined;
    // Rows can be drawn more than once, so the old badges go first; otherwise they would pile up.
    badges.numItems = 0;
    for (const badge of line.badges ?? []) badges.addItem().icon = this.getUIPng(badge);
  }
}
