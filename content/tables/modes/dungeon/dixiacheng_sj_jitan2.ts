/*
 * Copies the shared blessings into rows; the picture is named by the blessing's id.
 */
import { BLESSINGS } from '#content/tables/kit/blessings';
import { table } from '#content/tables/kit/table';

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
