import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import type { UIInput } from '@/engine/ui';

/** The field that a gift code is typed into, and what its button does. */

const placeholders = () => [gettext('输入激活码......'), gettext('输入激活码...')];

export function showPlaceholder(field: UIInput): void {
  field.text = placeholders()[0]!;
}

/** Sends what was typed; false when there is nothing. */
export function redeemCode(field: UIInput): boolean {
  const code = field.text.trim();
  if (!code || placeholders().includes(code)) return false;
  GameService.bag.reqGetCodeReward(code);
  showPlaceholder(field);
  return true;
}
