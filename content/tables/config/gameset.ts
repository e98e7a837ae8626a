import { table } from '../kit/table';

/** Character voices by the beginning of their sounds' names; banned ones stay silent. */
export default table('mGameSet.parseData', [
  { id: 1, prefix: 'cc1418', ban: 0 },
  { id: 2, prefix: 'test', ban: 1 },
]);
