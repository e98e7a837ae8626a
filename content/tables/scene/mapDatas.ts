import { SCENES } from '../../maps/scenes';
import { table } from '../kit/table';

/** Sizes of the walk grids by scene. */
export default table(
  'initMapl',
  Object.entries(SCENES).map(([id, { rows, columns }]) => ({ id: Number(id), row: rows, col: columns })),
);
