import { table } from '../kit/table';
import { OBJECT_ROWS } from '../kit/tutorial';

/** The trigger objects of the novice maps. */
export default table('mMapStory.parseStoryData_01', OBJECT_ROWS);
