import { slime } from './kit/slime';

/** The actor whose pack developers fetch to try the packs out. */
export default [slime({ name: '21047', color: '#ffb04a', light: '#fff0b0', top: 'crystal', topColor: '#5ad8e8' })];
