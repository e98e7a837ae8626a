import { gettext } from '@/core/text/GetTextUtil';

export const MOST_PRESETS = 10;

export const hasSpace = (text: string): boolean => /[ \u3000]/.test(text);

export const defaultName = (id: number): string => gettext('阵容{0}', id);

const isDefault = (name: string): boolean =>
  Array.from({ length: MOST_PRESETS }, (_, i) => defaultName(i + 1)).includes(name);

/** The name under which a preset is shown. A default name stays with its number when the preset moves on. */
export const presetName = (id: number, stored = ''): string =>
  stored === '' || hasSpace(stored) || isDefault(stored) ? defaultName(id) : stored;
