import { table } from '../kit/table';

/** Nothing reads more of it than its ids. */
export default table('HouseConfig.parse_jiayuanxt_role_03', [{ id: 1 }, { id: 2 }]);
