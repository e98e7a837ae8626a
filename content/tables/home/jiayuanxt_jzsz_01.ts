import { table } from '../kit/table';

/** The length of the far background, and the square of the dormitory. */
export default table('HouseConfig.parse_jiayuanxt_jzsz_01', [{ id: 1, bjlen: 4608, sslen: 44 }]);
