import { table } from './kit/table';

/** The runs themselves come from the story scripts. */
export default table('mMapStory.parseStoryData_05', [{ id: 1 }, { id: 2 }]);
