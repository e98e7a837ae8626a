/*
 * Gives theme the colours, ground patterns and furniture of one landscape and exports the map
 * maker it returns. No hall or road has a fixed place here; those come with the plan that the
 * maker is called with. Each group in sights is set out round its own 0, 0, and so is goal, which
 * has the throne at y -170 and a brazier 130 to either side.
 */
import { banner, brazier, column, statue } from './kit/built';
import { circleOfPower, obelisk, throne } from './kit/finds';
import { abyss, masonry, patches, paving } from './kit/ground';
import { crystals, pebbles, STONE } from './kit/nature';
import { theme } from './kit/theme';

/**
 * Runs from dark to light. The three braziers of the sights and the two at the goal share this one
 * array, so a tone changed here recolours them all.
 */
const flame = ['#6a2ad8', '#b05aff', '#ffd8ff'];

/** Halls that hang over the abyss, and the throne at their end. */
export default theme({
  built: true,
  floating: true,
  wander: 0,
  road: 110,
  look: {
    floor: paving(['#524680', '#625496', '#7464ac', '#8a7cc2'], '#241a42', 108, 54),
    paved: paving(['#6a2c58', '#823868', '#98487a', '#b4608e'], '#3a1838', 72, 40),
    top: patches(['#2c2250', '#3a2e64', '#4a3c7a', '#5e4e90']),
    face: masonry(['#2a2048', '#3a2e60', '#4e407a', '#6c5c9a'], '#160e2c', 28),
    pit: abyss('#07030f', '#140a2c', '#241048', '#3c1a68'),
    rise: [150, 0],
    depth: 130,
    ink: '#120a24',
    shadow: '#3a2a70',
    dark: 0.5,
    night: '#b4a8e0',
  },
  sights: [
    [
      [statue(STONE.black, '#c05aff', 1), 0, 0],
      [brazier(flame), 100, 12],
    ],
    [
      [column(STONE.black, 220, false, 1), -80, 0],
      [banner('#7a2ab0', '#ffd868'), 0, 6],
      [column(STONE.black, 220, true, 2), 80, 0],
    ],
    [
      [obelisk(STONE.black, '#8ae8ff', 1), 0, 0],
      [brazier(flame), -100, 10],
    ],
    [
      [crystals('#f4d8ff', '#b06af0', '#4a2090', 1, 1), 0, 0],
      [brazier(flame), 120, 10],
    ],
  ],
  goal: [
    [circleOfPower('#c05aff', 0.8), 0, 0],
    [throne('#a02a4a', '#ff5ad8'), 0, -170],
    [brazier(flame), -130, -130],
    [brazier(flame), 130, -130],
  ],
  scatter: [{ on: 'floor', gap: 130, share: 0.35, things: [pebbles(STONE.black, 1), pebbles(STONE.black, 2)] }],
});
