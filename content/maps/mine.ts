/*
 * Describes a mine for theme(): broken ground, rusty water, machines and carts as sights, and
 * lamps along the way with a gap of 620. Copper crystals appear both as a sight and in the scatter
 * of top and foot, so their colours carry much of the look. In the first sight the cart comes
 * after the rails, with offset 36 against 30, which keeps the two together.
 */
import { cargo, lamp } from './kit/built';
import { campfire, cart, rails } from './kit/finds';
import { broken, cliff, patches, planks, water } from './kit/ground';
import { boulder, crystals, pebbles, STONE } from './kit/nature';
import { gearwork } from './kit/remains';
import { theme } from './kit/theme';

/**
 * Seeds 1 and 2 form a sight, 3 to 5 are scattered. The middle colour is also the first of the
 * cart's ore, so change both to keep them alike.
 */
const copper = (seed: number, size = 1) => crystals('#ffe8b0', '#f09a4a', '#9a3c1e', seed, size);
const rock = ['#3a2430', '#60403c', '#8e6450', '#c09070'];
/**
 * Medium, light, dark: this list is not sorted by brightness as rock is, and sorting it would hand
 * the cart its colours in other places.
 */
const ore = ['#f09a4a', '#ffe0a0', '#8a4a30'];

/** An old mine with rusty machines. */
export default theme({
  wander: 36,
  waters: 'pools',
  look: {
    floor: broken(['#80604e', '#987460', '#b08c72', '#cca88a'], '#44303a', 118, 1.8),
    paved: patches(['#4c3a3c', '#5e4a46', '#746054', '#8c7866'], 0.6),
    bridge: planks('#7a4c30', '#94603a', '#ac7a4a'),
    top: patches(['#30202c', '#3e2a34', '#50383c', '#644a48']),
    face: cliff('#30202e', '#50343a', '#7a5248', '#b07c5c'),
    pit: water('#7a3a14', '#9c5420', '#c07a34', '#e8b46a'),
    rise: [116, 80],
    depth: 34,
    ink: '#1e1220',
    shadow: '#4a3060',
    dark: 0.6,
    night: '#d0b4b4',
    fade: 240,
  },
  wayside: { things: [lamp('#ffc46a')], gap: 620 },
  sights: [
    [
      [rails(), 0, 30],
      [cart(ore, 1), 0, 36],
      [cargo(1), 150, 0],
    ],
    [[gearwork(undefined, 1), 0, 0]],
    [
      [copper(1, 1.4), 0, 0],
      [copper(2, 0.8), 110, 16],
    ],
    [
      [gearwork(undefined, 2), -50, 0],
      [cart(ore, 2), 120, 20],
    ],
    [
      [campfire(), 0, 10],
      [cargo(2), -120, 0],
    ],
  ],
  scatter: [
    {
      on: 'foot',
      gap: 150,
      share: 0.65,
      things: [copper(3, 0.8), boulder(rock, 0.9, 1), boulder(rock, 0.7, 2), copper(4, 0.6)],
    },
    { on: 'top', gap: 200, share: 0.6, things: [boulder(rock, 1.1, 3), boulder(rock, 0.8, 4), copper(5, 0.7)] },
    { on: 'floor', gap: 90, share: 0.45, things: [pebbles(rock, 1), pebbles(STONE.red, 2)] },
  ],
});
