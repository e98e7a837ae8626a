/*
 * Fills the two sorts of pet card from a pet record and its config row. Both functions set all the
 * parts they use on each call, also when there is nothing to show, because a card that a list
 * reuses still carries the pet drawn before. `drawListCard` also handles a kind that the player
 * lacks, with `pet` null.
 */
import type { PetRow } from '@/config/tables/petRows';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import type { PetRecord } from '../petMessages';
import { awakeningFrom, evolutionFrom, kindOf, TOP_AWAKENING } from '../window/petRules';
import { awakeningEmblem, LIST_PACKAGE, type Picture } from '../window/petViews';

export const LIST_CARD = view(LIST_PACKAGE, 'listCard');
/** The card of the pickers and of the quick decomposition; both pet packages have it. */
export const PICK_CARD = view(LIST_PACKAGE, 'pickCard');
export type ListCard = ShownBy<typeof LIST_CARD>;
export type PickCard = ShownBy<typeof PICK_CARD>;

/**
 * The second tint is 0x000001, practically black, which leaves only the outline of a figure.
 */
const [UNTINTED, SILHOUETTE] = [0xffffff, 1];

export function drawListCard(card: ListCard, kind: PetRow, pet: PetRecord | null, picture: Picture): void {
  const { m_n3: name, m_n2: level, m_n11: levelPlate, m_n58: element, m_z1: awakeningFrame, m_chongwu: figure } = card;
  // The step index is one below `jinhua`: a pet at 2 asks for step 1.
  const evolution = pet && evolutionFrom(kind, pet.jinhua - 1);
  // A missing pet counts as stage 0, which leaves the awakening frame empty; higher stages are
  // capped at the top one.
  const stage = Math.min(pet?.juexing ?? 0, TOP_AWAKENING);
  const awakening = awakeningFrom(kind, stage - 1);
  card.m_bg.url = picture(`bg_${kind.quality}`);
  card.m_cw.url = picture(`cw${kind.type}`);
  element.url = picture(`sx_${kind.element}`);
  figure.url = picture(`icon_${kind.id}`);
  figure.color = pet ? UNTINTED : SILHOUETTE;
  // An evolved pet shows its kind's name, a dot and the evolution's name; a missing kind shows
  // three question marks.
  name.text = pet ? kind.name + (evolution ? `·${evolution.name}` : '') : '\uff1f'.repeat(3);
  level.text = pet ? String(pet.level) : '';
  levelPlate.visible = pet !== null;
  card.m_ch.url = awakening ? picture(awakeningEmblem(Number(awakening.jx_level) + 1)) : '';
  awakeningFrame.url = stage > 0 ? picture(`jx_${stage}`) : '';
  card.m_zhan.url = pet && pet.useing > 0 ? picture('zhan') : '';
  card.m_suo.url = pet?.mark === 1 ? picture('suo') : '';
}

export function drawPickCard(card: PickCard, pet: PetRecord, picture: Picture, isSelected = false): void {
  const { m_n3: name, m_n2: power, m_z1: frame, m_n9: selection } = card;
  const kind = kindOf(pet);
  name.text = kind?.name ?? '';
  power.text = gettext('战:{0}', pet.fight);
  card.m_bg.url = picture('66');
  // A pet whose kind isn't found gets a general picture and an empty name.
  card.m_chongwu.url = picture(kind ? `icon_${kind.id}` : 'chongwu');
  frame.url = picture(kind ? `z${kind.quality}` : '');
  card.m_zhan.url = pet.useing > 0 ? picture('zhaohuan_bg') : '';
  selection.m_xuanzhong.url = picture('xuanzhong');
  selection.visible = isSelected;
}
