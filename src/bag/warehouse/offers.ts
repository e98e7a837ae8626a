/*
 * Decides what the detail panel of a record looks like and which buttons it gets. The item type
 * picks the branch: equipment, building, gem, sprite, system item, then the rest. Equipment also
 * depends on where the piece is and what is worn. Nothing is carried out here; the result holds
 * action names for the caller to act on.
 */
import { BasicRule } from '@/config/rules/BasicRule';
import { isPairedType, pairedSlot } from '@/config/rules/equipment';
import { PetRule } from '@/config/rules/PetRule';
import { gettext } from '@/core/text/GetTextUtil';
import { TipMode } from '@/ui/widgets';
import type { BagContainer, BagItem } from '../BagItem';
import { rowOf } from '../service/itemRows';
import { Page } from '../service/pages';
import { isTaskWeapon } from './decomposeRules';

export type Action = 'decompose' | 'equip' | 'takeOff' | 'jump' | 'use' | 'startTool' | 'rename' | 'changeSex';
type Button = readonly [label: string, action: Action];

/** The detail panel of a record, its tip mode and its buttons. */
export interface Offer {
  panel: 'equipment' | 'item' | 'building';
  mode: number;
  buttons: readonly Button[];
}

/** The item panel's mode for a sprite whose pet needs no more of them. */
const CONVERT_MODE = 1;
/**
 * Keyed by base id; an item that is not listed here falls back to plain use.
 */
const CARDS: Readonly<Record<number, Action>> = { 210011: 'rename', 210012: 'changeSex' };

const decompose = (): Button => [gettext('分解'), 'decompose'];

/**
 * A piece outside the bag page can just be taken off. For paired types the worn container decides:
 * a free slot gives wear, a slot to replace gives the other label with the same action, and no
 * slot leaves decompose alone.
 */
function equipmentButtons(record: BagItem, type: number, worn: BagContainer | undefined): Button[] {
  const wear: Button = [gettext('穿戴'), 'equip'];
  if (record.page !== Page.BAG) return [[gettext('卸下'), 'takeOff']];
  // The weapon that a running task needs loses its decompose button here, matching the refusal in
  // the decompose rules.
  if (!isPairedType(type)) return isTaskWeapon(record) ? [wear] : [decompose(), wear];
  const target = pairedSlot(worn, type, record.entry);
  if (!target) return [decompose()];
  return [decompose(), target.replaces ? [gettext('替换'), 'equip'] : wear];
}

export function offerFor(record: BagItem, worn: BagContainer | undefined): Offer {
  const { type, baseid } = rowOf(record);
  if (BasicRule.isType_Equip(type)) {
    const buttons = equipmentButtons(record, type, worn);
    // A sword in the bag has two buttons and gets ACTION; the same sword when worn has one and
    // gets CHOOSE.
    return { panel: 'equipment', mode: buttons.length > 1 ? TipMode.ACTION : TipMode.CHOOSE, buttons };
  }
  if (BasicRule.isType_House(type)) return { panel: 'building', mode: TipMode.CHOOSE, buttons: [decompose()] };
  const item = (...buttons: Button[]): Offer => ({ panel: 'item', mode: TipMode.ACTION, buttons });
  const jump: Button = [gettext('跳转'), 'jump'];
  if (BasicRule.isType_GEM(type)) return type === BasicRule.item_gem_skill ? item(decompose(), jump) : item(jump);
  // A sprite that fails this test falls through to the last line and gets the ordinary use button.
  if (BasicRule.isType_Sprite(type) && PetRule.I.searchPetSprite_full(baseid)) {
    return { ...item([gettext('转换'), 'use'], decompose()), mode: CONVERT_MODE };
  }
  if (BasicRule.TYPE_ITEM_SYSTEM_USE.includes(type)) return item([gettext('使用'), 'startTool']);
  return item([gettext('使用'), CARDS[Number(baseid)] ?? 'use'], decompose());
}
