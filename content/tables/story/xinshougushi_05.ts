import { table } from '../kit/table';
import { EVENT_ROWS } from '../kit/tutorial';

/** The event rows of the novice story. */
export default table('mMapStory.parseStoryData_05', EVENT_ROWS);
