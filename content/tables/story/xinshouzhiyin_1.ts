/*
 * Gives map 6001 two rows whose `bootstep` pairs follow on from each other: `1;3`, then `4;5`.
 */
import { table } from '../kit/table';

export default table('mNewcomerGuild.parserXinshouOne', [
  { id: 1, mapid: 6001, bootstep: '1;3', gushi: '1;1' },
  { id: 2, mapid: 6001, bootstep: '4;5', gushi: '2;2' },
]);
