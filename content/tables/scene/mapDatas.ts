import { table } from '../kit/table';
import { SCENES } from '../kit/world';

/** Sizes of the walk grids by scene. */
export default table(
  'initMapl',
  Object.entries(SCENES).map(([id, { rows, columns }]) => ({ id: Number(id), row: rows, col: columns })),
);
