/*
 * Lists four rows of rising quality, 3 to 6, each with two effects written as number pairs joined
 * by a semicolon.
 */
import { table } from '../kit/table';

export default table('mSuitBefore', [
  { id: 1, name: '坚毅', quality: 3, Effect1: '2;500', Effect2: '3;300' },
  { id: 2, name: '锋锐', quality: 4, Effect1: '1;600', Effect2: '4;200' },
  { id: 3, name: '不灭', quality: 5, Effect1: '2;1200', Effect2: '8;400' },
  { id: 4, name: '天命', quality: 6, Effect1: '1;1500', Effect2: '2;1500' },
]);
