import { table } from '#content/tables/kit/table';

/** What the rankings of the boss events ask for: the second number is the points. Each event has a row of its own. */
export default table(
  ['XingHongData.parse_hd_phb', 'LingJianData.parse_hd_phb'],
  [
    { id: 1, score: '1;2000' },
    { id: 3, score: '3;2000' },
  ],
);
