import { brute } from './kit/brute';
import { slime } from './kit/slime';

/** What lives in the dungeons besides the beasts. */
export default [
  slime({ name: '21002', color: '#5ac46a', light: '#d6ff8a', top: 'leaf', topColor: '#7ad05a' }),
  slime({ name: '21003', color: '#4aa0e8', light: '#b8f0ff', top: 'crown', topColor: '#f0c040' }),
  brute({
    name: '40002',
    head: 'helmet',
    skin: '#8a5a4a',
    armour: '#7c88a4',
    trim: '#d8a848',
    cloth: '#9a2c34',
    light: '#ff6a3a',
  }),
  brute({
    name: '21004',
    head: 'ogre',
    skin: '#7aa05a',
    armour: '#8a7a6a',
    trim: '#c89a4a',
    cloth: '#7a4a2c',
    light: '#ffd24a',
    scale: 0.9,
  }),
];
