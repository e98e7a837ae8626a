import { table } from '#content/tables/kit/table';

/** Levels that glow. */
export default table(
  'mZhanling.parse_zhanling_xianshi',
  [10, 20, 30].map((level, i) => ({ id: i + 1, level, dengjidajiang: 1, dj_tx: 7225 })),
);
