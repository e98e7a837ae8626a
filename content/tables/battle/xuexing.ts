/*
 * Names the two blood moons; xuexing_boss uses the same types, 1 and 2.
 */
import { table } from '../kit/table';

export default table('mBoss.parseBlood', [
  { id: 1, type: 1, name: '血月初升' },
  { id: 2, type: 2, name: '血月当空' },
]);
