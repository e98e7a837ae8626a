import { dice, rolled } from './kit/dice';

const IVORY = { sides: 6, color: '#f2e6cc', mark: '#4a2c5a', light: '#e8503a' } as const;

/** Dice of board games, and the number that they have rolled. */
export default [
  dice({ name: '81006', ...IVORY, size: 17 }),
  dice({ name: '81010', ...IVORY, size: 54 }),
  dice({ name: '81008', sides: 8, color: '#7a5ad8', mark: '#fff0b0', light: '#c8a0ff', size: 56 }),
  rolled('81011', '#ffb04a'),
];
