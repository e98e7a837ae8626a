import { CAMPS, ELEMENTS, RACES } from '#content/tables/kit/cast';
import { table } from '#content/tables/kit/table';

/** Traits that missions ask for: 1 elements, 2 races, 3 camps. */
export default table(
  'mPaiQian.parseZiliao',
  [ELEMENTS, RACES, CAMPS]
    .flatMap((names, kind) =>
      names.slice(1).map((name, i) => ({ type: `${kind + 1};${i + 1}`, name, icon: `${kind + 1}_${i + 1}` })),
    )
    .map((row, i) => ({ id: i + 1, ...row })),
);
