/*
 * Copies each blessing under its own id, which also serves, as a string, for its picture name.
 */
import { BLESSINGS } from './kit/blessings';
import { table } from './kit/table';

export default table(
  'dixiacheng_sj_jitan2',
  BLESSINGS.map(({ id, buff, name, pinzhi, explain }) => ({
    id,
    buff,
    name,
    pinzhi,
    explain1: explain,
    png: String(id),
  })),
);
