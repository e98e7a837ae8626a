/*
 * Takes the suit rows of the dice board for FuWengData.
 */
import { suitRows } from '#content/tables/kit/boardNodes';
import { table } from '#content/tables/kit/table';

export default table('FuWengData.taozhuangbuff', suitRows('diceBoard'));
