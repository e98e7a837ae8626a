/*
 * Turns the name of a game feature into a round button picture. A constant table gives each name a
 * shape and three materials; the lookup resolves the materials to colour ramps and wraps the shape
 * in a painter function. The shared button face calls that painter with the place and the side
 * length it has left for the thing, so no position is stored here.
 */
import type { Material } from './icons';
import { paintedShape } from './itemIcon';
import { RAMPS } from './palette';
import { featureButton } from './signIcon';
import type { Art } from './svg';

/** Thing, its materials, and the colour of the medallion it lies on. */
type Feature = readonly [shape: string, main: Material, trim: Material, ground: Material];

/**
 * Literal keys survive because the rows are checked with `satisfies` instead of a type annotation,
 * which would widen the names to string. Materials are checked against their union, but two
 * swapped ones still compile, and a misspelt shape does too, as it is a plain string.
 */
const FEATURES = {
  shop: ['shop', 'ruby', 'gold', 'ink'],
  bag: ['knapsack', 'leather', 'gold', 'sapphire'],
  warehouse: ['locked-chest', 'wood', 'gold', 'sapphire'],
  characters: ['crossed-swords', 'steel', 'gold', 'ruby'],
  skins: ['clothes', 'rose', 'gold', 'violet'],
  skills: ['spell-book', 'violet', 'gold', 'sapphire'],
  pets: ['paw-heart', 'rose', 'gold', 'jade'],
  forge: ['anvil', 'steel', 'amber', 'ruby'],
  summon: ['star-gate', 'violet', 'gold', 'ink'],
  dungeon: ['dungeon-gate', 'steel', 'bronze', 'violet'],
  tower: ['tower-flag', 'steel', 'ruby', 'sapphire'],
  abyss: ['evil-eyes', 'violet', 'rose', 'ink'],
  boss: ['spiked-dragon-head', 'ruby', 'gold', 'ink'],
  worldMap: ['treasure-map', 'paper', 'ruby', 'jade'],
  story: ['open-book', 'paper', 'ruby', 'violet'],
  tasks: ['scroll-unfurled', 'paper', 'ruby', 'bronze'],
  achievements: ['trophy-cup', 'gold', 'ruby', 'violet'],
  rank: ['laurel-crown', 'gold', 'ruby', 'ink'],
  mail: ['envelope', 'paper', 'ruby', 'sapphire'],
  friends: ['hearts', 'rose', 'gold', 'sapphire'],
  chat: ['chat-bubble', 'frost', 'gold', 'jade'],
  guild: ['tattered-banner', 'ruby', 'gold', 'bronze'],
  home: ['house', 'amber', 'ruby', 'jade'],
  dispatch: ['air-balloon', 'wood', 'gold', 'sapphire'],
  activity: ['firework-rocket', 'ruby', 'gold', 'violet'],
  festival: ['party-popper', 'amber', 'rose', 'violet'],
  signIn: ['calendar', 'frost', 'ruby', 'jade'],
  welfare: ['present', 'ruby', 'gold', 'rose'],
  gift: ['open-treasure-chest', 'gold', 'wood', 'ruby'],
  recharge: ['cut-diamond', 'aqua', 'gold', 'ruby'],
  firstCharge: ['crown-coin', 'gold', 'ruby', 'violet'],
  monthCard: ['ticket', 'gold', 'ruby', 'sapphire'],
  vip: ['queen-crown', 'gold', 'ruby', 'violet'],
  battlePass: ['rosa-shield', 'gold', 'ruby', 'ink'],
  exchange: ['cycle', 'aqua', 'gold', 'jade'],
  manual: ['secret-book', 'leather', 'gold', 'jade'],
  lineUp: ['swords-emblem', 'steel', 'gold', 'ruby'],
  board: ['perspective-dice-six', 'amber', 'ruby', 'violet'],
  island: ['island', 'jade', 'wood', 'sapphire'],
  settings: ['cog', 'silver', 'gold', 'ink'],
  notice: ['ringing-bell', 'gold', 'bronze', 'ruby'],
  idle: ['hourglass', 'gold', 'aqua', 'ink'],
  autoFight: ['sword-spin', 'steel', 'gold', 'ruby'],
  more: ['abacus', 'wood', 'gold', 'ink'],
} as const satisfies Readonly<Record<string, Feature>>;

/**
 * Follows the table: removing a row makes calls with that name fail to compile.
 */
export type FeatureName = keyof typeof FEATURES;

/** The medallion that stands for a feature in the main city and in menus. */
export function feature(name: FeatureName, size = 96): Art {
  // For 'shop' this gives the shape 'shop', a ruby body, gold trim and an ink ground.
  const [shape, main, trim, ground] = FEATURES[name];
  const look = { main: RAMPS[main], trim: RAMPS[trim] };
  // The ground's ramp goes to the button face alone; the thing is painted with main and trim only.
  return featureButton((d, x, y, side) => paintedShape(d, shape, look, x, y, side), RAMPS[ground], size);
}
