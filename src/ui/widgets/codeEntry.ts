import { gettext } from '@/core/text/GetTextUtil';
import type { UIInput } from '@/engine/ui';

/** The field that a gift code is typed into. */

const placeholder = () => gettext('输入激活码......');

export function showPlaceholder(field: UIInput): void {
  field.text = placeholder();
}

/** For taps on the button beside the field: the code to send, as typed, or null when none was typed. */
export function takeCode(field: UIInput): string | null {
  const code = field.text;
  if (!code || code === placeholder()) return null;
  showPlaceholder(field);
  return code;
}
