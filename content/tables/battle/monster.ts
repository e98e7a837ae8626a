/*
 * Hands over the shared monsters as they are, so rows are changed in the kit.
 */
import { MONSTERS } from '../kit/monsters';
import { table } from '../kit/table';

export default table('mBoss.parseMonster', MONSTERS);
