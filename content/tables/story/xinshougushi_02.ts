import { table } from '../kit/table';
import { CHOICES } from '../kit/tutorial';

/** The choices of the novice story. */
export default table('mMapStory.parseStoryData_02', CHOICES);
