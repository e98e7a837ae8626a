import { contractOf, PETS } from '#content/tables/kit/cast';
import { boxRows } from '#content/tables/kit/festivalDraws';
import { table } from '#content/tables/kit/table';

/** What the lucky bags of the spring festival hold. */
export default table(
  'ChunJieBoxData.parse_ht_cjhd_choujiang01',
  boxRows('福袋', [
    [`${contractOf(PETS.at(-2)!)};1`, 50, 2, 100],
    ['171004;3', 120, 3, 60],
    ['200504;1', 230, 5, 40],
    ['931000;1', 300],
    ['171003;1', 700],
    ['180000;2', 1000],
    ['214002;20', 1400],
    ['100113;3', 1700],
    ['196102;5', 2000],
    ['210001;8000', 2500],
  ]),
);
