import { DICE_SCORES } from '#content/tables/kit/diceScores';
import { table } from '#content/tables/kit/table';

/** What a throw of six dice counts. */
export default table(
  'GqbbData._xls_hd_bobing',
  DICE_SCORES.map(({ name, points, faces }, i) => ({
    id: i + 1,
    name,
    fraction: points,
    num_dianshu: faces.length,
    list_dianshu: faces.join(';'),
  })),
);
