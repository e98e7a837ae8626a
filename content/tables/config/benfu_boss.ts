/*
 * Lists two bosses of the server, one for each type.
 */
import { table } from '../kit/table';

export default table('mBoss.parseBenfuBoss', [
  { id: 1, type: 1, name: '城外的阴影' },
  { id: 2, type: 2, name: '塔顶的阴影' },
]);
