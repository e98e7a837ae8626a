import { product } from '#content/tables/kit/products';
import { table } from '#content/tables/kit/table';

/** The tracks of the festivals' fund. */
export default table(
  ['ChunJieBoxData.parse_hd_tyzl', 'BgActivityData.ht_cjhd_zl01_01'],
  [{ id: 1, zlname: '普通建造令|黯蚀建造令', payid: `2;${product(2321, '黯蚀建造令', 68)}` }],
);
