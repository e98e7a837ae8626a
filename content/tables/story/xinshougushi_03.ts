/*
 * Supplies two rows that carry nothing but their ids.
 */
import { table } from '../kit/table';

export default table('mMapStory.parseStoryData_03', [{ id: 1 }, { id: 2 }]);
