import { column, lamp, statue } from './kit/built';
import { circleOfPower, obelisk } from './kit/finds';
import { abyss, cliff, patches, paving, planks } from './kit/ground';
import { boulder, bush, crystals, grass, LEAVES, mushroom, pebbles, tree } from './kit/nature';
import { oval, way } from './kit/shapes';
import type { MapSource } from './kit/source';

const marble = ['#7a6ca8', '#a89cd0', '#d4cbee', '#fbf6ff'];
const blades = ['#6a5ac0', '#9a8ae8', '#d8ccff'];

/** Gardens on islands between the stars. */
export default {
  seed: 8,
  floating: true,
  floor: [
    oval(430, 800, 340, 220),
    way(120, [430, 800], [900, 700], [1200, 560]),
    oval(1320, 520, 360, 220),
    way(120, [560, 880], [1000, 1130], [1400, 1130]),
    oval(1560, 1110, 330, 190),
    way(120, [1320, 520], [1800, 420], [2150, 640]),
    way(120, [1560, 1110], [1980, 1080], [2200, 860]),
    oval(2420, 760, 460, 310),
    way(120, [2420, 760], [2950, 560], [3200, 480]),
    oval(3280, 470, 300, 180),
    way(120, [2600, 880], [3000, 1100], [3220, 1080]),
    oval(3340, 1060, 330, 200),
  ],
  paved: [
    way(64, [430, 800], [900, 700], [1320, 540], [1800, 420], [2200, 700], [2420, 760], [2950, 560], [3280, 470]),
    way(64, [430, 800], [1000, 1130], [1560, 1110], [1980, 1080], [2420, 760], [3000, 1100], [3340, 1060]),
    oval(2420, 760, 240, 130),
  ],
  pits: [oval(1300, 440, 130, 48), oval(3400, 1010, 130, 50)],
  wander: 16,
  look: {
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
  things: [
    [circleOfPower('#fff0a0', 0.9), 2420, 760],
    [statue(marble, '#fff0a0', 1), 2420, 590],
    ...[2130, 2710].flatMap((x, i) => [
      [column(marble, 200, false, i), x, 690] as const,
      [column(marble, i ? 110 : 200, i === 1, i + 2), x, 890] as const,
    ]),
    [obelisk(marble, '#ff9ad8', 1), 3280, 430],
    [crystals('#ffffff', '#ffb0e8', '#8a4ac0', 1, 1.4), 1560, 1060],
    [mushroom(['#8a3a9a', '#c060d0', '#f0a0f0', '#fff0ff'], 1), 3240, 1030],
    [lamp('#fff0a0'), 700, 760],
    [lamp('#fff0a0'), 1080, 640],
    [lamp('#fff0a0'), 2960, 500],
    [lamp('#fff0a0'), 1830, 1040],
  ],
  scatter: [
    {
      on: 'floor',
      gap: 190,
      share: 0.8,
      things: [
        tree(LEAVES.blossom, 1, 0.9),
        tree(LEAVES.violet, 2, 0.9),
        tree(LEAVES.blossom, 3, 0.8),
        boulder(marble, 0.8, 1),
      ],
    },
    {
      on: 'floor',
      gap: 110,
      share: 0.5,
      things: [
        bush(LEAVES.blossom, 1, 0.9),
        bush(LEAVES.violet, 2, 0.9),
        crystals('#ffffff', '#a0d8ff', '#5a6ad0', 2, 0.5),
      ],
    },
    {
      on: 'floor',
      gap: 64,
      share: 0.55,
      things: [grass(blades, '', 1), grass(blades, '#ffffff', 2), grass(blades, '#ffb0e0', 3), pebbles(marble, 4)],
    },
  ],
} satisfies MapSource;
