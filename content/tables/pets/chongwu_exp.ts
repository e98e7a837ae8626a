/*
 * One row: item 100103 gives a pet 10 experience.
 */
import { table } from '../kit/table';

export default table('mPet.parsePetExp', [{ goodsid: 100103, exp: 10 }]);
