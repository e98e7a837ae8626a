import { prop } from './kit/prop';

/** The beating heart of the ball dialog. */
export default [
  prop({ name: '255017', kind: 'heart', color: '#f0486a', trim: '#ffc0d0', light: '#ff7a9a', scale: 1.8, density: 3 }),
];
