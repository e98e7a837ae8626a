/*
 * Puts the rows of wholeBody(200, 16) under the key mStove.parseQssz.
 */
import { table } from '../kit/table';
import { wholeBody } from '../kit/wholeBody';

export default table('mStove.parseQssz', wholeBody(200, 16));
