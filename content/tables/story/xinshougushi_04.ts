/*
 * Registers ids 1 and 2 for this table, with no other fields.
 */
import { table } from '../kit/table';

export default table('mMapStory.parseStoryData_04', [{ id: 1 }, { id: 2 }]);
