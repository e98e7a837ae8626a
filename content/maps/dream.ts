/*
 * Collects colours, ground fills and groups of objects in one options object and exports the
 * result of theme. The sights are small arrangements with offsets around their own origin, such as
 * a statue between two columns at -90 and 90. Lamp light, statue light and the goal circle share
 * one yellow, which ties the places together.
 */
import { column, house, lamp, statue } from './kit/built';
import { circleOfPower, obelisk } from './kit/finds';
import { abyss, cliff, patches, paving, planks } from './kit/ground';
import { bush, crystals, grass, LEAVES, mushroom, pebbles, tree } from './kit/nature';
import { theme } from './kit/theme';

/**
 * The order from dark to light matters, as column and statue take the first entry for the shaded
 * edge and the fourth for the highlight. The paving, obelisk and pebbles use it too.
 */
const marble = ['#7a6ca8', '#a89cd0', '#d4cbee', '#fbf6ff'];
/**
 * Shared by the three grasses, which differ in accent and number.
 */
const blades = ['#6a5ac0', '#9a8ae8', '#d8ccff'];

/** Gardens on islands between the stars. */
export default theme({
  floating: true,
  wander: 16,
  road: 72,
  look: {
    beyond: 0,
    floor: patches(['#5a8ac0', '#6ea4cc', '#88c0d4', '#aadce0']),
    paved: paving(marble, '#7a6cb0', 60, 34),
    bridge: planks('#a89cd0', '#c8bce8', '#e8e0fa'),
    top: patches(['#8a5ac0', '#a070d0', '#b88ae0', '#d4acf0']),
    face: cliff('#4a3480', '#6a4ea4', '#9274c8', '#c8aef0'),
    pit: abyss('#0c0a2c', '#1a1650', '#2e2478', '#5a3aa0'),
    rise: [90, 0],
    depth: 96,
    ink: '#2a1c54',
    shadow: '#5a4ab8',
    dark: 0.42,
  },
  wayside: { things: [lamp('#fff0a0')], gap: 560 },
  sights: [
    [
      [column(marble, 200, false, 1), -90, 0],
      [statue(marble, '#fff0a0', 1), 0, -4],
      [column(marble, 200, false, 2), 90, 0],
    ],
    [
      [tree(LEAVES.blossom, 1, 0.9), -40, 0],
      [bush(LEAVES.blossom, 1, 0.9), 60, 14],
    ],
    [
      [house({ roof: '#8a5ac0', wall: '#e4dcf8', width: 220, floors: 1, seed: 3 }), 0, 0],
      [lamp('#fff0a0'), 150, 18],
    ],
    [
      [obelisk(marble, '#ff9ad8', 1), 0, 0],
      [crystals('#ffffff', '#ffb0e8', '#8a4ac0', 1, 0.8), 100, 10],
    ],
    [
      [tree(LEAVES.violet, 2, 0.9), 0, 0],
      [mushroom(['#8a3a9a', '#c060d0', '#f0a0f0', '#fff0ff'], 1, 0.6), 100, 10],
    ],
  ],
  goal: [[circleOfPower('#fff0a0', 0.8), 0, 0]],
  scatter: [
    {
      on: 'floor',
      gap: 64,
      share: 0.5,
      things: [grass(blades, '', 1), grass(blades, '#ffffff', 2), grass(blades, '#ffb0e0', 3), pebbles(marble, 4)],
    },
  ],
});
