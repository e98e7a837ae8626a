import { BasicRule } from '@/config/rules/BasicRule';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { gettext } from '@/core/text/GetTextUtil';
import type { UIComponent } from '@/engine/ui';
import { itemRow } from '@/ui/widgets';

/** Cycle time and scale of every effect of the blacksmith's. */
export const EFFECT_PACE = [1000, 20_000] as const;
const PLAIN_TIP = 1;
const NO_PAGE = -1;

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
  moduleLoader().showItemTips(mode, { entry, num, quality: row.quality }, NO_PAGE);
}

/** A question of a kind of `DefConst`, which the player can switch off. */
export function confirm(kind: number, text: string, onYes: () => void, title = '', yes = gettext('确定')): void {
  moduleLoader().showAlert(kind, text, title, yes, gettext('取消'), onYes);
}
