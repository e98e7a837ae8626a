import { table } from '../kit/table';
import { STREET_LINES } from './kit/streetLines';

/** What is said on the street. */
export default table('HouseConfig.parse_jiayuanxt_wenan_01', STREET_LINES);
