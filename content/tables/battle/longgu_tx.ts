/*
 * Gives three effects a type_mul of their own, written as text like the scales in zdjn_tx.
 */
import { table } from '../kit/table';

export default table('longgu_tx', [
  { id: 7192, type_mul: '0.8' },
  { id: 7225, type_mul: '1.2' },
  { id: 5007, type_mul: '1' },
]);
