import { gettext } from '@/core/text/GetTextUtil';
import type { UIInput } from '@/engine/ui';

/** The field that a gift code is typed into. */

const placeholders = () => [gettext('输入激活码......'), gettext('输入激活码...')];

export function showPlaceholder(field: UIInput): void {
  field.text = placeholders()[0]!;
}

/** For taps on the field: what was typed stays, to be corrected. */
export function clearPlaceholder(field: UIInput): void {
  if (!hasCode(field)) field.text = '';
}

/** Whether something was typed; a placeholder or blanks alone don't count. */
export function hasCode(field: UIInput): boolean {
  const code = field.text.trim();
  return !!code && !placeholders().includes(code);
}
