import { table } from '../kit/table';
import { LINE_ROWS } from '../kit/tutorial';

/** The lines of the novice story's bubbles. */
export default table('mMapStory.parseStoryData_06', LINE_ROWS);
