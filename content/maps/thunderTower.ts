/*
 * Describes one map theme as plain data: ground painters and colours under look, groups of props
 * under sights, one goal prop and thinly scattered pebbles. Kit calls run while the module loads,
 * and the finished object goes to theme, whose result is the default export. Each placed prop is a
 * triple of the prop and two numbers, so side-by-side pairs such as the columns use -70 and 70.
 */
import { banner, brazier, column } from './kit/built';
import { circleOfPower } from './kit/finds';
import { abyss, masonry, patches, paving } from './kit/ground';
import { pebbles, STONE } from './kit/nature';
import { gearwork, rod } from './kit/remains';
import { theme } from './kit/theme';

/**
 * Runs from dark to light, like the other four-colour ramps here; keep that order.
 */
const brass = ['#3c3020', '#7c6434', '#bc9c50', '#f4dc90'];

/** The storeys of a tower above the storm. */
export default theme({
  built: true,
  floating: true,
  wander: 0,
  road: 104,
  look: {
    floor: paving(['#4c5a8c', '#5c6ca0', '#7082b4', '#8c9ecc'], '#2c3666', 108, 54),
    paved: paving(['#8a7440', '#a08a50', '#b8a264', '#d2be84'], '#5c4c2c', 70, 40),
    top: patches(['#303c6c', '#3c4a80', '#4c5c94', '#6072ac']),
    face: masonry(['#28325c', '#384474', '#4e5c90', '#7484b8'], '#161c3c', 28),
    pit: abyss('#0c1230', '#1a2450', '#34437c', '#6c7cb8'),
    rise: [130, 0],
    depth: 130,
    ink: '#10142c',
    shadow: '#2c3a80',
    dark: 0.5,
    night: '#bcc4ec',
    shine: '#6c84e0',
  },
  sights: [
    [
      [rod(), 0, 0],
      [banner('#2a4ab8'), 90, 6],
    ],
    [
      [column(STONE.brown, 210, false, 1), -70, 0],
      [column(STONE.brown, 210, false, 2), 70, 0],
    ],
    [[gearwork(brass, 1), 0, 0]],
    [
      [rod('#a0e8ff'), -60, 0],
      [rod('#a0e8ff'), 60, 0],
    ],
    [
      [brazier(), -80, 0],
      [column(STONE.brown, 120, true, 3), 20, 0],
    ],
  ],
  goal: [[circleOfPower('#ffe86a', 0.8), 0, 0]],
  scatter: [{ on: 'floor', gap: 150, share: 0.3, things: [pebbles(STONE.blue, 1), pebbles(STONE.blue, 2)] }],
});
