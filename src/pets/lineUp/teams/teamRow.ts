/*
 * Fills one row of the team list from a team's data: name, plan, element sign, characters, pets,
 * skills and equipment. Nothing is kept between calls, so a changed team shows only after drawTeam
 * runs again on its row. The lists in LAYOUT name the row's children, and a child's place in its
 * list decides which slot of the team it shows.
 */
import { SkillManager } from '@/battle/SkillManager';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GameService } from '@/core/services/GameService';
import { view } from '@/engine/ui';
import { holder } from '@/ui/roster/slots';
import type { ShownBy } from '@/ui/windows/createView';
import { headOf, petFrame, skillIcon } from '../looks';
import { planTitle } from '../PlanList';
import { EQUIPMENT_SLOTS, findPiece } from '../presets/pieces';
import { fill, LAYOUT } from '../presets/presetRow';
import { PACKAGE, type Pictures } from '../views';
import type { EditedTeam } from './TeamBook';

export const TEAM_ROW = view(PACKAGE, 'teamRow');
export type TeamRow = ShownBy<typeof TEAM_ROW>;

/** Draws a team; `element` is that of the monsters on its layer, 0 for none. */
export function drawTeam(row: TeamRow, team: EditedTeam, name: string, element: number, pictures: Pictures): void {
  const { m_n38: nameField, m_n39: pen, m_n51: elementSign, m_n52: planButton } = row;
  // While the player is typing in the name field, a redraw must not overwrite the unfinished text.
  if (!nameField.isFocused) nameField.text = name;
  pen.url = pictures.getUIPng('z_1');
  planButton.text = planTitle(team.plan);
  // Element 3 gives the picture x_3; 0 empties the address and hides the sign.
  elementSign.url = element ? pictures.getUIPng(`x_${element}`) : '';
  elementSign.visible = element > 0;

  for (const [i, child] of LAYOUT.character_com.entries()) {
    // Slots count from 1 and list places from 0, so the first child shows slot 1.
    const id = holder(team.js, i + 1);
    fill(row[`m_${child}`], id ? pictures.getUIPng(headOf(id)) : '', pictures.getUIPng('zhiping_1'));
  }
  for (const [i, child] of LAYOUT.pet_com.entries()) {
    const pet = GameService.pet.getPetInfoByEntry(holder(team.pet, i + 1));
    // An empty slot, or a pet that is gone, gets the frame of quality 0.
    const frame = pictures.getUIPng(petFrame(pet?.quality ?? 0));
    fill(row[`m_${child}`], pet ? pictures.getUIPng(`zhst${pet.entry}`) : '', frame);
  }
  for (const [i, child] of LAYOUT.skill_com.entries()) {
    const skill = SkillManager.getInstance().getSkillById(holder(team.skill, i + 1));
    fill(row[`m_${child}`], skill ? skillIcon(pictures, skill) : '', pictures.getUIPng('kuang3'));
  }
  for (const [i, child] of LAYOUT.equip_com.entries()) {
    const uid = team.equip[EQUIPMENT_SLOTS[i]!];
    const item = LocalConfig.getItemLInfo(findPiece(uid)?.entry ?? 0);
    const placeholder = () => pictures.loadUIPng('zhuangbeichuandai', String(i + 1));
    // A known item shows its icon. A uid without a known item leaves the picture empty, and only a
    // slot without a uid loads the placeholder, numbered from 1.
    row[`m_${child}`].m_picture.url = item ? pictures.loadMiddleIcon(item.displayid) : uid ? '' : placeholder();
  }
}
