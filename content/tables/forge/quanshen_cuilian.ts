/*
 * Puts the rows that wholeBody(100, 24) builds under the key mStove.parseQscl.
 */
import { table } from '../kit/table';
import { wholeBody } from '../kit/wholeBody';

export default table('mStove.parseQscl', wholeBody(100, 24));
