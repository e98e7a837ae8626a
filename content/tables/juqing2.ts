import { PLOTS } from './kit/plots';
import { table } from './kit/table';

/** The lines of all plots, each leading to the next. */
export default table(
  'mCopy.parsePlot2',
  PLOTS.flatMap(({ id, lines }) =>
    lines.map(([speaker, portrait, text], i) => ({
      id: 100 * id + i + 1,
      next: i + 1 < lines.length ? 100 * id + i + 2 : -1,
      name: speaker,
      text: `${40 * text.length}|${text}`,
      picture: portrait ? `lh_${portrait}` : '',
      coordinate: portrait ? (i % 2 ? 'right' : 'left') : '',
    })),
  ),
);
