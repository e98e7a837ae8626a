import { gettext } from '@/core/text/GetTextUtil';

export const MOST_PRESETS = 10;

export const hasSpace = (text: string): boolean => /[ \u3000]/.test(text);

export const defaultName = (id: number): string => gettext('阵容{0}', id);

/** The name under which a preset is shown. */
export const presetName = (id: number, stored = ''): string =>
  stored === '' || hasSpace(stored) ? defaultName(id) : stored;
