/*
 * Describes a red and black court for theme and exports the map maker, which takes a plan. Candles
 * light it in place of braziers: along the wayside at a gap of 460, and as a pair at the goal, 130
 * to either side of the middle and at y -140, with the throne between them at y -180. Moving the
 * throne means moving that pair too.
 */
import { banner, column, statue } from './kit/built';
import { circleOfPower, throne } from './kit/finds';
import { masonry, patches, paving } from './kit/ground';
import { bush, pebbles, STONE } from './kit/nature';
import { candles } from './kit/remains';
import { theme } from './kit/theme';

/**
 * Leaf tones from dark to light for the three bushes. The last argument of each bush adds its own
 * lighter red, so the bushes differ although they share this array.
 */
const rose = ['#3c1028', '#6a1c38', '#9c2c4c', '#d85a74'];

/** A court in red and black, and its roses. */
export default theme({
  built: true,
  wander: 0,
  road: 116,
  look: {
    floor: paving(['#5c4054', '#70506a', '#86647c', '#a07e94'], '#200f20', 108, 54),
    paved: patches(['#8a1428', '#a41c34', '#bc2c44', '#d4485c'], 0.5),
    top: patches(['#240f20', '#32162a', '#442038', '#582c48']),
    face: masonry(['#2c1424', '#401c30', '#582a40', '#7c4058'], '#1c0a16', 28),
    rise: [150, 0],
    ink: '#16060f',
    shadow: '#4a1a58',
    dark: 0.55,
    night: '#dcb0b8',
    fade: 220,
  },
  wayside: { things: [candles('#c89040', '#ffb88a')], gap: 460 },
  sights: [
    [
      [banner('#b01830'), -70, 0],
      [statue(STONE.black, '#ff5a6a', 1), 10, 0],
      [banner('#b01830'), 90, 0],
    ],
    [
      [column(STONE.black, 220, false, 1), -80, 0],
      [bush(rose, 1, 1, '#ff7a8a'), 0, 8],
      [column(STONE.black, 220, false, 2), 80, 0],
    ],
    [
      [bush(rose, 2, 1.2, '#ff5a6a'), -40, 0],
      [bush(rose, 3, 1, '#ff9aa0'), 60, 8],
    ],
  ],
  goal: [
    [circleOfPower('#ff4a5a', 0.9), 0, 0],
    [throne('#b01830', '#ffb04a'), 0, -180],
    [candles('#c89040', '#ffb88a'), -130, -140],
    [candles('#c89040', '#ffb88a'), 130, -140],
  ],
  scatter: [{ on: 'floor', gap: 150, share: 0.3, things: [pebbles(STONE.black, 1), pebbles(STONE.red, 2)] }],
});
