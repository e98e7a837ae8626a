/*
 * Passes a chequered look and four groups of objects to theme and exports the result. The floor
 * alternates two pavings, dark and light, that share the numbers 96 and 59.5 with the paved
 * ground; change them together, or the joints no longer agree. The dark paving reuses the four
 * shades of top, so those two belong together as well.
 */
import { banner, statue } from './kit/built';
import { circleOfPower, obelisk } from './kit/finds';
import { abyss, masonry, patches, paving, squares } from './kit/ground';
import { crystals, STONE } from './kit/nature';
import { theme } from './kit/theme';

/**
 * Dark to light, the order in which statue reads its four shades. The light figure and obelisk
 * made from it are the counterparts of the ones in STONE.black.
 */
const ivory = ['#8a7a6a', '#b8a88e', '#e0d2b4', '#fff8e4'];

/** A board for giants that hangs among the stars. */
export default theme({
  built: true,
  floating: true,
  wander: 0,
  road: 96,
  look: {
    floor: squares(
      paving(['#34305c', '#403a6c', '#4e487e', '#625c94'], '#241f48', 96, 59.5),
      paving(['#c0b090', '#d0c2a2', '#e0d4b6', '#f0e8ce'], '#8a7a68', 96, 59.5),
    ),
    paved: paving(['#8a6a34', '#a48244', '#be9c58', '#dcbe7c'], '#5c4424', 96, 59.5),
    top: patches(['#34305c', '#403a6c', '#4e487e', '#625c94']),
    face: masonry(['#3c3464', '#50467c', '#6a5e98', '#9084bc'], '#201a3e', 28),
    pit: abyss('#080a24', '#141846', '#2a2c74', '#5448a8'),
    rise: [120, 0],
    depth: 110,
    ink: '#151030',
    shadow: '#3c3890',
    dark: 0.45,
  },
  sights: [
    [
      [statue(ivory, '#ffe09a', 1), -60, 0],
      [statue(STONE.black, '#b08aff', 2), 60, 0],
    ],
    [[obelisk(ivory, '#ffb04a', 1), 0, 0]],
    [
      [obelisk(STONE.black, '#8ae8ff', 2), 0, 0],
      [crystals('#f4e8ff', '#a88af0', '#4a30a0', 1, 0.7), 100, 10],
    ],
    [
      [banner('#3a3ab0'), -40, 0],
      [banner('#b0303a'), 60, 0],
    ],
  ],
  goal: [[circleOfPower('#ffd86a', 0.9), 0, 0]],
});
