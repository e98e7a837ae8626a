/*
 * Joins the kit's item lists and the single guide weapon into one table; the rows themselves are
 * changed in the kit.
 */
import { EQUIPMENT, GEMS_ROWS, GUIDE_WEAPON } from './kit/equipment';
import { COMPANION_ROWS, CURRENCIES, HOME_ROWS, MATERIAL_ROWS, PROP_ROWS, RUN_ROWS } from './kit/items';
import { table } from './kit/table';

export default table('mBaseGoods', [
  ...CURRENCIES,
  ...PROP_ROWS,
  ...RUN_ROWS,
  ...MATERIAL_ROWS,
  GUIDE_WEAPON,
  ...EQUIPMENT,
  ...GEMS_ROWS,
  ...COMPANION_ROWS,
  ...HOME_ROWS,
]);
