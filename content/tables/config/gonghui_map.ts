/*
 * Gives the guild's two places their types and maps.
 */
import { table } from '../kit/table';

export default table('mCopy.parseGonghuiMap', [
  { id: 1, name: '公会大厅', type: 1, mapid: 1001 },
  { id: 2, name: '公会农场', type: 2, mapid: 1003 },
]);
