/*
 * Puts the rows of wholeBody(100, 20) under the key mStove.parseQsqh.
 */
import { table } from '../kit/table';
import { wholeBody } from '../kit/wholeBody';

export default table('mStove.parseQsqh', wholeBody(100, 20));
