import { BasicRule } from '@/config/rules/BasicRule';
import { use } from '@/core/registry';
import type { UIComponent } from '@/engine/ui';
import { itemRow } from '@/ui/widgets';
import { explain } from '@/ui/widgets/explain';

/** Cycle time and scale of every effect of the blacksmith's. */
export const EFFECT_PACE = [1000, 20_000] as const;
const PLAIN_TIP = 1;

export const toast = (text: string): void => use('SystemAlert').showTip(text);

export function flash(
  at: UIComponent,
  effect: number,
  x: number,
  y: number,
  sound: 'EQUIPMENT_GEM_EFFECT' | 'UPDATE_ATTRIBUTE_EFFECT',
): void {
  const sounds = use('GameSoundManager');
  use('EffectManager').playOneUIEffect(at, effect, x, y, ...EFFECT_PACE);
  sounds.I.playSND(sounds[sound]);
}

/** The tip of an item that the player need not own; `equipmentMode` is the tip mode for equipment. */
export function showPreview(entry: number, num: number, equipmentMode: number): void {
  const row = itemRow(entry);
  if (!row) return;
  const mode = BasicRule.isType_Equip(row.type) ? equipmentMode : PLAIN_TIP;
  explain({ entry, num, quality: row.quality }, { mode });
}
