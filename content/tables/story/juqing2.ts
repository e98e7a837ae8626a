import { PLOTS } from '../kit/plots';
import { before, cast, gives, says } from '../kit/staging';
import { table } from '../kit/table';

const [LEFT, RIGHT] = [1, 5];

/** The lines of all plots, each leading to the next. Speakers take the two sides in turn, and the former one stays. */
export default table(
  'mCopy.parsePlot2',
  PLOTS.flatMap(({ id, picture, lines }) =>
    lines.map(([speaker, portrait, text, { reward, ...more } = {}], i) => {
      const [own, other] = i % 2 ? [LEFT, RIGHT] : [RIGHT, LEFT];
      const listener = lines[i - 1]?.[1];
      const slots = { ...(listener && listener !== portrait && { [other]: listener }), [own]: portrait };
      return {
        id: 100 * id + i + 1,
        next: i + 1 < lines.length ? 100 * id + i + 2 : -1,
        ...says(speaker, text),
        ...before(picture),
        ...(portrait && cast(slots, portrait)),
        ...(i === 0 && { show: 't0' }),
        ...(reward && gives(reward)),
        ...more,
      };
    }),
  ),
);
