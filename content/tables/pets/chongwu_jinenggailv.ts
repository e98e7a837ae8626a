/*
 * One row of four equal chances, 2500 each, adding up to 10000.
 */
import { table } from '../kit/table';

export default table('mPet.parsePeSkillgailv', [{ id: 1, gailv: '2500;2500;2500;2500' }]);
