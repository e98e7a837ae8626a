/*
 * Lays out one level of the ladder and the prize cell that its lists are filled with, which they
 * find by the name `prize`.
 */
import { component, graph, list, loader, nest } from '@/engine/ui/author';
import { label } from '..';

/** The parts of a pass's ladder (`src/ui/pass/Ladder`): levels side by side, tracks one below the other. */

export const RUNG = [108, 424] as const;
export const RUNG_HEAD = 48;
const BODY = RUNG[1] - RUNG_HEAD;
const passive = { touchable: false } as const;

/** A package names it `prize`. */
export const prize = component(
  [84, 84],
  {
    item: nest([0, 0, 84, 84], 'ui://common/itemNew_84', undefined, passive),
    effect: nest([0, 0, 0, 0], 'ui://common/empty', undefined, passive),
    mark: loader(
      [14, 10, 56, 56],
      { fit: 'scale' },
      { ...passive, states: { state: { locked: { x: -6, y: -6, width: 32, height: 32 } } } },
    ),
  },
  { controllers: { state: ['open', 'locked'] } },
);

export function rung(tracks: 2 | 3, width: number = RUNG[0]) {
  // Has to divide the body as `bands` does, or the cells leave their stripes. 376 / 2 = 188 holds
  // two prizes with their gap (84 + 6 + 84 = 174), while 376 / 3 ≈ 125 holds one.
  const height = BODY / tracks;
  const cells = (track: number) =>
    list([(width - 84) / 2, RUNG_HEAD + track * height, 84, height], {
      item: 'prize',
      scroll: 'none',
      selection: 'none',
      lineGap: 6,
      valign: 'middle',
    });
  // `mask` comes after the lists so that it darkens them, and as it takes no touches, taps still
  // reach what lies below.
  return component([width, RUNG[1]], {
    bg: loader([0, 0, width, RUNG[1]], { fit: 'scaleFree' }),
    level: label([6, 4, width - 12, 40], '', 'gold', { align: 'center', autoSize: 'shrink' }),
    ...Object.fromEntries(Array.from({ length: tracks }, (_, track) => [`track${track}`, cells(track)])),
    mask: graph([0, 0, width, RUNG[1]], { shape: 'rect', color: 'rgba(6,8,22,0.38)', radius: 8 }, passive),
  });
}
