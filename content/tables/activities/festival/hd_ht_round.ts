import { cardOf, contractOf, PETS } from '#content/tables/kit/cast';
import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

/** The grand prize of each round, and the draws that guarantee it. */
export default table(
  'BgActivityData.hd_ht_round',
  [`${contractOf(PETS.at(-1)!)};1`, `${cardOf({ id: 35 })};1`, '200592;1'].map((items, i) => ({
    id: i + 1,
    gift: gift(items, '周年大奖'),
    num2: [80, 120, 160][i]!,
  })),
);
