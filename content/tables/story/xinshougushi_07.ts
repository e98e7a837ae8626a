import { table } from '../kit/table';
import { TASKS } from '../kit/tutorial';

/** The tasks of the novice maps. */
export default table('mMapStory.parseStoryData_07', TASKS);
