import { brute } from './kit/brute';
import { slime } from './kit/slime';

/** Colour and light by element, in the order of the styles: thunder comes before water. */
const TONES = [
  ['#a8a4a0', '#f0ece4'],
  ['#e8603a', '#ffd04a'],
  ['#a07ae0', '#fff04a'],
  ['#4aa0e8', '#c8f4ff'],
  ['#5ac8b0', '#d8fff0'],
  ['#b08a54', '#ffdc9a'],
  ['#6ab84a', '#e0ffa8'],
  ['#f0d878', '#fffbe0'],
  ['#54447a', '#d08aff'],
] as const;

/** What all small monsters and all bosses of an element look like to a player who has chosen simple enemies. */
export default TONES.flatMap(([color, light], i) => [
  slime({ name: String(21000 + i), color, light, top: 'none', topColor: light }),
  brute({ name: String(40000 + i), head: 'stone', skin: color, armour: '#6a6270', trim: light, cloth: color, light }),
]);
