import { brazier, column, statue } from './kit/built';
import { obelisk } from './kit/finds';
import { masonry, patches, paving } from './kit/ground';
import { pebbles, STONE } from './kit/nature';
import { ruin, tombstone } from './kit/remains';
import { theme } from './kit/theme';

const flame = ['#2a6ad8', '#5ab8ff', '#e0f8ff'];
const tears = '#8ad8ff';

/** Corridors of cold stone, where the statues weep. */
export default theme({
  built: true,
  wander: 0,
  road: 110,
  look: {
    floor: paving(['#4a4e78', '#5a608c', '#6c74a0', '#848cb6'], '#2c2e52', 104, 52),
    paved: paving(['#2c3a6c', '#384a80', '#485c94', '#5c74ac'], '#1c2450', 68, 38),
    top: patches(['#1e1e3c', '#282a4c', '#34385e', '#424872']),
    face: masonry(['#34365c', '#464a74', '#5c628e', '#7c84ae'], '#1c1c3a', 28),
    rise: [150, 0],
    ink: '#14142c',
    shadow: '#2c3478',
    dark: 0.6,
    night: '#a0a6dc',
    fade: 200,
    fog: { color: '#8aa0e0', thick: 0.28 },
  },
  sights: [
    [
      [statue(STONE.blue, tears, 1), 0, 0],
      [brazier(flame), 100, 14],
    ],
    [
      [tombstone(STONE.blue, 1), -70, 0],
      [tombstone(STONE.blue, 2), 10, 0],
      [brazier(flame), 90, 10],
    ],
    [
      [column(STONE.blue, 210, false, 1), -80, 0],
      [column(STONE.blue, 120, true, 2), 60, 0],
    ],
    [
      [statue(STONE.blue, tears, 2), -60, 0],
      [statue(STONE.blue, tears, 3), 70, 0],
    ],
    [[ruin(STONE.blue, 1), 0, 0]],
    [
      [obelisk(STONE.blue, tears, 1), 0, 0],
      [brazier(flame), -100, 12],
    ],
  ],
  scatter: [{ on: 'floor', gap: 130, share: 0.4, things: [pebbles(STONE.blue, 1), pebbles(STONE.blue, 2)] }],
});
