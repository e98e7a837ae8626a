/*
 * Describes a white church for theme(). It is the one theme here marked as built, with a wander of
 * 0, masonry for its face and no scatter, so its things come from the wayside, the sights and the
 * goal alone. The goal is symmetric around the circle: the statue at -170 behind, candles at -100
 * and 100.
 */
import { banner, column, statue } from './kit/built';
import { circleOfPower } from './kit/finds';
import { masonry, patches, paving } from './kit/ground';
import { bush, LEAVES } from './kit/nature';
import { candles } from './kit/remains';
import { theme } from './kit/theme';

/**
 * Used for both statues and columns, so the two keep matching stone.
 */
const marble = ['#8a7a94', '#b8aac0', '#e0d6e2', '#fffaf4'];
/**
 * One tone for statues, banners and the circle of the goal.
 */
const gold = '#ffdf8a';

/** An abandoned church of white stone. */
export default theme({
  built: true,
  wander: 0,
  road: 112,
  look: {
    floor: paving(['#b0a4ba', '#c4b8ca', '#d8cedb', '#ede6ea'], '#8c7e9c', 112, 56),
    paved: patches(['#7a1c34', '#8e2440', '#a2304c', '#b8445c'], 0.5),
    top: patches(['#4a3e5e', '#5a4c70', '#6c5e84', '#827498']),
    face: masonry(['#7c6e90', '#968aa8', '#b4a8c2', '#dcd2e2'], '#5a4c70', 30),
    rise: [160, 0],
    ink: '#2c203c',
    shadow: '#5a4a98',
    dark: 0.5,
    night: '#dccfe0',
    fade: 260,
  },
  wayside: { things: [candles()], gap: 420 },
  sights: [
    [
      [statue(marble, gold, 1), 0, 0],
      [candles(), 90, 8],
    ],
    [
      [column(marble, 220, false, 1), -80, 0],
      [column(marble, 220, false, 2), 80, 0],
    ],
    [
      [banner('#7a2a8a', gold), -70, 0],
      [statue(marble, '', 2), 10, 0],
      [banner('#7a2a8a', gold), 90, 0],
    ],
    [
      [column(marble, 130, true, 3), -60, 0],
      [bush(LEAVES.blossom, 1, 0.9), 40, 6],
    ],
  ],
  goal: [
    [circleOfPower(gold, 0.8), 0, 0],
    [statue(marble, gold, 3), 0, -170],
    [candles(), -100, -130],
    [candles(), 100, -130],
  ],
});
