import { LocalConfig } from '@/config/archive/LocalConfig';
import type { FilterRow } from '@/config/tables/rows';
import { gettext } from '@/core/text/GetTextUtil';
import { UrlManager } from '@/res/urls/UrlManager';
import type { MenuChoice } from '../DropDownMenu';

const typeIcon = (png: number): string => UrlManager.getMView_Skin('cangku', `sx_${png}.png`);

/** The choices of an item-type filter; value 0 keeps every type. */
export const typeChoices = (rows: readonly FilterRow[]): MenuChoice[] =>
  rows.map(({ type_1, name, png }) => ({ value: Number(type_1), name, icon: typeIcon(png) }));

/** The choices of a suit filter; value 0 keeps every suit. */
export const suitChoices = (): MenuChoice[] => [
  { value: 0, name: gettext('套装'), icon: typeIcon(0) },
  ...LocalConfig.GetSuitDataArr().map(({ id, name, icon1 }) => ({
    value: Number(id),
    name,
    icon: UrlManager.tzIcon(icon1) ?? '',
  })),
];
