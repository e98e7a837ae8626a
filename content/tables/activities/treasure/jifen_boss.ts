import { LORDS } from '#content/tables/kit/monsters';
import { table } from '#content/tables/kit/table';

/** Points for the lord of each chapter. The window shows what stands between the braces. */
export default table(
  'mGift.paraseJiFenBossData',
  LORDS.map((name, i) => ({ id: i + 1, name: `{${name}}`, jf: 10 * (i + 1) })),
);
