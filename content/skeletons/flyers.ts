/*
 * Describes three winged creatures as plain data and exports what `flyer` makes of each, in the
 * same order. A new creature needs an entry with a name of its own.
 */
import { type Flyer, flyer } from './kit/flyer';

/** What hovers over the ground. */
const flyers: readonly Flyer[] = [
  {
    name: '20002',
    kind: 'dragon',
    skin: '#4ab89a',
    belly: '#fff0c8',
    wing: '#e88a4a',
    horn: '#f4e4c0',
    eyes: '#e0a020',
    light: '#7affc0',
    gentle: true,
    scale: 0.85,
  },
  {
    name: '21005',
    kind: 'bat',
    skin: '#6a4a8a',
    belly: '#c89ac8',
    wing: '#8a3a6a',
    horn: '#f4ead8',
    eyes: '#ff5a4a',
    light: '#ff6ac8',
    scale: 0.9,
  },
  {
    name: '20003',
    kind: 'owl',
    skin: '#8a6a4a',
    belly: '#fff0d8',
    wing: '#6a8ac8',
    horn: '#f0b040',
    eyes: '#3a8ae0',
    light: '#9ad0ff',
    gentle: true,
    scale: 0.8,
  },
];

export default flyers.map(flyer);
