/*
 * Gives each plot a row whose `whole` is the id of its first line, or 0 for a plot without lines.
 * Plot 3 gets 301, which must match the line ids that `juqing2.ts` builds with the same formula.
 */
import { PLOTS } from '../kit/plots';
import { table } from '../kit/table';

export default table(
  'mCopy.parsePlot',
  PLOTS.map(({ id, summary, lines }) => ({ id, whole: lines.length ? 100 * id + 1 : 0, chapter: summary })),
);
