/*
 * Describes cold stone corridors for theme, whose map maker is then called with a plan. Wander is
 * 0 and the walls are masonry, as in the other built halls. The sights are groups round their own
 * 0, 0, and nearly everything in them and in the scatter takes MARBLE, so that one array sets the
 * look of the place.
 */
import { brazier, column, statue } from './kit/built';
import { obelisk } from './kit/finds';
import { masonry, patches, paving } from './kit/ground';
import { pebbles } from './kit/nature';
import { ruin, tombstone } from './kit/remains';
import { theme } from './kit/theme';

/**
 * Blue tones from dark to light, passed to each brazier here in place of its default colours.
 */
const flame = ['#2a6ad8', '#5ab8ff', '#e0f8ff'];
const MARBLE = ['#6c7cac', '#c4d0ec', '#ecf4ff', '#ffffff'];
/**
 * One colour for the three statues and the obelisk.
 */
const tears = '#8ad8ff';

/** Corridors of cold stone, where the statues weep. */
export default theme({
  built: true,
  wander: 0,
  road: 110,
  look: {
    floor: paving(['#50568a', '#5e669a', '#7079ac', '#8892c2'], '#2c2e52', 104, 52),
    paved: paving(['#2c3a6c', '#384a80', '#485c94', '#5c74ac'], '#1c2450', 68, 38),
    top: patches(['#1e1e3c', '#282a4c', '#34385e', '#424872']),
    face: masonry(['#26284c', '#363a64', '#4a507c', '#666e9c'], '#1c1c3a', 28),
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
      [statue(MARBLE, tears, 1), 0, 0],
      [brazier(flame), 100, 14],
    ],
    [
      [tombstone(MARBLE, 1), -70, 0],
      [tombstone(MARBLE, 2), 10, 0],
      [brazier(flame), 90, 10],
    ],
    [
      [column(MARBLE, 210, false, 1), -80, 0],
      [column(MARBLE, 120, true, 2), 60, 0],
    ],
    [
      [statue(MARBLE, tears, 2), -60, 0],
      [statue(MARBLE, tears, 3), 70, 0],
    ],
    [[ruin(MARBLE, 1), 0, 0]],
    [
      [obelisk(MARBLE, tears, 1), 0, 0],
      [brazier(flame), -100, 12],
    ],
  ],
  scatter: [{ on: 'floor', gap: 130, share: 0.4, things: [pebbles(MARBLE, 1), pebbles(MARBLE, 2)] }],
});
