import { gettext } from '@/core/text/GetTextUtil';
import { sight } from '@/engine/sight';
import type { UIInput } from '@/engine/ui';
import { SystemAlert } from '../dialogs/SystemAlert';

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
function hasCode(field: UIInput): boolean {
  const code = field.text.trim();
  return !!code && !placeholders().includes(code);
}

/** For taps on the button beside the field: the code to send, as typed, or null after a word about the empty field. */
export function takeCode(field: UIInput): string | null {
  if (!hasCode(field)) {
    // The second of two quick taps has just sent one.
    if (!sight.isHasty) SystemAlert.showTip(gettext('请先输入激活码'));
    return null;
  }
  const code = field.text;
  showPlaceholder(field);
  return code;
}
