import type { currencies } from '@/ui/widgets/currencies';
import { table } from '../kit/table';

/** Event shops have coins of their own, by the numbers of their pictures. */
type Kind = keyof typeof currencies | 18 | 41 | 42 | 43 | 44 | 45;

/** A kind, or one with the parameter that the module behind its button opens with. */
const BARS: Readonly<Record<string, readonly (Kind | `${Kind};${number}`)[]>> = {
  shop: [1, 2, 5],
  chouka: [2, '4;2', 5],
  juese: [1, 2],
  cangku: [1, 2],
  zhuangbei: [1, 2],
  duihuan: [1, 2],
  chongwuxt: [1, 2],
  yueka: [2],
  dafuwengShop: [41, 18],
  sandsShop: [41, 18],
  xhmtShop: [42, 44],
  ljzcShop: [43, 45],
};

const entry = (kind: number | string): string => (typeof kind === 'string' ? kind : `${kind};0`);

export default table(
  'huobiLanmuCon.parseHuobiLanmuData',
  Object.entries(BARS).map(([groupname, bar], i) => ({ id: i + 1, groupname, icon: bar.map(entry).join('|') })),
);
