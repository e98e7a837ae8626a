import { EQUIPMENT, GEMS_ROWS, GUIDE_WEAPON } from '../kit/equipment';
import { DROP_LIGHTS } from '../kit/fx';
import { COMPANION_ROWS, CURRENCIES, HOME_ROWS, MATERIAL_ROWS, PROP_ROWS, RUN_ROWS } from '../kit/items';
import { table } from '../kit/table';
import combinations from '../roles/zuhe';

const GOODS = [
  ...CURRENCIES,
  ...PROP_ROWS,
  ...RUN_ROWS,
  ...MATERIAL_ROWS,
  GUIDE_WEAPON,
  ...EQUIPMENT,
  ...GEMS_ROWS,
  ...COMPANION_ROWS,
  ...HOME_ROWS,
];

/** What is rare stands in a light when it lies on the ground; money doesn't. */
const lightOf = (row: (typeof GOODS)[number]) =>
  CURRENCIES.includes(row) ? '' : DROP_LIGHTS[Number(row.quality)]?.join(';');

const combinationOf = ({ id }: (typeof GOODS)[number]) =>
  combinations.rows.find(({ need_goods }) => need_goods?.split(';').includes(String(id)))?.id ?? 0;

/** What the furnace makes of materials, props and gems; currencies and the shards of characters are spared. */
function smeltValue(row: (typeof GOODS)[number]): number | '' {
  const quality = Number(row.quality);
  if (GEMS_ROWS.includes(row)) return 2 * 3 ** (quality - 1);
  const burns = MATERIAL_ROWS.includes(row) || (PROP_ROWS.includes(row) && Number(row.type) >= 110);
  return burns ? quality * (quality + 1) : '';
}

export default table(
  'mBaseGoods',
  GOODS.map((row) => ({ effect: lightOf(row) ?? '', t3: combinationOf(row), pobai: smeltValue(row), ...row })),
);
