/*
 * Describes a dry landscape for theme, which returns a map maker that still needs a plan. Sights
 * are small groups round their own 0, 0, while scatter lists what is strewn on the top, the foot
 * and the floor. Bones appear in both, from 1.3 in the first sight down to 0.45 at the foot, and
 * their second argument runs from 1 to 6 without a repeat.
 */
import { column } from './kit/built';
import { bones, obelisk, signpost } from './kit/finds';
import { broken, cliff, patches, waves } from './kit/ground';
import { boulder, deadTree, grass, pebbles } from './kit/nature';
import { ruin } from './kit/remains';
import { theme } from './kit/theme';

/**
 * Four tones from dark to light for whatever is stone here: obelisk, column, ruin, boulders and
 * pebbles.
 */
const chalk = ['#5a4a48', '#8a7868', '#bcaa90', '#ece0c4'];
/**
 * Only the dead trees take these tones.
 */
const grey = ['#4c3c3a', '#7c6858', '#a8947c'];
const dry = ['#8a7a4c', '#b4a468', '#dcd094'];

/** Dry earth, and the ribs of what came here to die. */
export default theme({
  wander: 30,
  road: 84,
  look: {
    floor: broken(['#b49c7c', '#c4ae8c', '#d4c2a0', '#e6d8ba'], '#92795c', 96, 1.6, 5),
    paved: patches(['#8a6e50', '#9c8060', '#b09474', '#c4ac8c'], 0.5),
    top: waves(['#6a5248', '#7c6456', '#907866', '#a89078'], 60),
    face: cliff('#46343a', '#6c544e', '#9a8270', '#d2bc9c'),
    rise: [92, 76],
    ink: '#30222c',
    shadow: '#6a5488',
    dark: 0.5,
  },
  sights: [
    [[bones(1.3, 1), 0, 0]],
    [
      [bones(0.8, 2), -40, 0],
      [deadTree(grey, 1), 130, 0],
    ],
    [
      [obelisk(chalk, '#ffb04a', 1), 0, 0],
      [column(chalk, 100, true, 1), 100, 8],
    ],
    [[bones(1.1, 3), 0, 0]],
    [[ruin(chalk, 2), 0, 0]],
    [
      [signpost(), 0, 0],
      [bones(0.6, 4), 130, 6],
    ],
  ],
  scatter: [
    {
      on: 'top',
      gap: 160,
      share: 0.8,
      things: [deadTree(grey, 2), boulder(chalk, 1.2, 1), bones(0.7, 5), boulder(chalk, 0.9, 2), deadTree(grey, 3)],
    },
    { on: 'foot', gap: 140, share: 0.6, things: [boulder(chalk, 0.8, 3), boulder(chalk, 0.6, 4), bones(0.45, 6)] },
    { on: 'floor', gap: 92, share: 0.4, things: [pebbles(chalk, 1), grass(dry, '', 2), pebbles(chalk, 3)] },
  ],
});
