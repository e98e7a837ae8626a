/*
 * Draws one preset into one row, looking up pictures for the ids that the record stores.
 * Characters, pets and skills share fill, while equipment has numbered placeholders instead of an
 * empty marker. Rows can be drawn again for another preset, so each slot is written whether it
 * holds something or not.
 */
import { SkillManager } from '@/battle/SkillManager';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GameService } from '@/core/services/GameService';
import { view } from '@/engine/ui';
import { defaultName } from '@/ui/roster/presetNames';
import { holder } from '@/ui/roster/slots';
import type { ShownBy } from '@/ui/windows/createView';
import { petFrame, skillIcon } from '../looks';
import { planTitle } from '../PlanList';
import { hasFallen, type StatusSource } from '../status';
import { PACKAGE, type Pictures } from '../views';
import { PresetConst_yushe_ty } from './PresetConst_yushe_ty';
import { EQUIPMENT_SLOTS, findPiece } from './pieces';
import type { PresetRecord } from './presetRecords';

export const PRESET_ROW = view(PACKAGE, 'yushe_ty');
export type PresetRow = ShownBy<typeof PRESET_ROW>;

/**
 * The position of a name in its group is its slot number less 1, for drawing here and for the taps
 * of the window alike.
 */
export const LAYOUT = new PresetConst_yushe_ty();
const GOLD_FRAME_STARS = 5;

/** Shows who or what is in a slot; without a picture it is empty. */
export function fill(slot: PresetRow['m_n21' | 'm_n18'], picture: string, frame: string): void {
  const { m_n1: emptyMarker } = slot;
  emptyMarker.visible = picture === '';
  slot.m_picture.url = picture;
  // An empty picture also empties the frame, so callers may pass a frame without checking whether
  // the slot is filled.
  slot.m_frame.url = picture && frame;
}

/** Draws a preset into its row; `status` says which characters have fallen. */
export function drawPreset(row: PresetRow, preset: PresetRecord, pictures: Pictures, status?: StatusSource): void {
  const { m_n4: number, m_n38: nameField, m_n39: pen, m_n52: planButton } = row;
  number.text = defaultName(preset.id);
  // A redraw during typing must not wipe the input. Otherwise the field is blank and the stored
  // name shows as its prompt.
  if (!nameField.isFocused) nameField.text = '';
  nameField.prompt = preset.name;
  pen.url = pictures.getUIPng('z_1');
  planButton.text = planTitle(preset.jiayuan_jz_id);

  for (const [i, name] of LAYOUT.character_com.entries()) {
    const slot = row[`m_${name}`];
    const id = holder(preset.js, i + 1);
    // An empty slot gives id 0, which isn't looked up. Without a role the frame chosen below has
    // no effect, because fill drops it.
    const role = id > 0 ? LocalConfig.mRole.getRoleById(id) : undefined;
    const frame = pictures.getUIPng(role?.star === GOLD_FRAME_STARS ? 'zhiping_1' : 'zhiping_2');
    fill(slot, role ? pictures.getUIPng(`renwut${id}`) : '', frame);
    slot.m_n5.visible = hasFallen(status, id);
  }
  for (const [i, name] of LAYOUT.pet_com.entries()) {
    // A stored pet that the service doesn't find is drawn as an empty slot; the record itself
    // isn't changed.
    const pet = GameService.pet.getPetInfoByEntry(holder(preset.pet, i + 1));
    const frame = pictures.getUIPng(petFrame(pet?.quality ?? 0));
    fill(row[`m_${name}`], pet ? pictures.getUIPng(`zhst${pet.entry}`) : '', frame);
  }
  for (const [i, name] of LAYOUT.skill_com.entries()) {
    const skill = SkillManager.getInstance().getSkillById(holder(preset.skill, i + 1));
    fill(row[`m_${name}`], skill ? skillIcon(pictures, skill) : '', pictures.getUIPng('kuang3'));
  }
  for (const [i, name] of LAYOUT.equip_com.entries()) {
    const slot = row[`m_${name}`];
    // The first child stands for the first slot code. If its piece is unset or gone, it gets
    // placeholder '1'.
    const piece = findPiece(preset.equip?.[EQUIPMENT_SLOTS[i]!]);
    const item = piece && LocalConfig.getItemLInfo(piece.entry);
    slot.m_picture.url = item
      ? pictures.loadMiddleIcon(item.displayid)
      : pictures.loadUIPng('zhuangbeichuandai', String(i + 1));
  }
}
