import { person } from './kit/person';
import { prop } from './kit/prop';

const STONE = '#8a90a4';
const GOLD = '#e9b64a';

/** What the events of a dungeon look like: things to open, touch or fear, and those who trade. */
export default [
  prop({ name: '60001', kind: 'chest', color: '#9a5a34', trim: GOLD, light: '#ffe07a' }),
  prop({ name: '60002', kind: 'altar', color: STONE, trim: GOLD, light: '#8ac8ff' }),
  prop({ name: '60003', kind: 'spring', color: STONE, trim: '#6ab05a', light: '#7ae0ff' }),
  prop({ name: '60004', kind: 'spring', color: '#7a6a84', trim: '#c85a8a', light: '#ff8ac0' }),
  person({
    name: '60005',
    hair: '#a8703c',
    hairStyle: 'bob',
    eyes: '#5a8a3a',
    outfit: 'ranger',
    cloth: '#b8843a',
    under: '#f0e4c8',
    trim: GOLD,
    leather: '#7a5030',
    crown: 'hat',
    weapon: { kind: 'staff', blade: '#cfdcec', trim: GOLD, light: '#ffd86a' },
  }),
  person({
    name: '60006',
    hair: '#e8e0d0',
    hairStyle: 'tied',
    eyes: '#4a7ac0',
    outfit: 'robe',
    cloth: '#3a7a8a',
    under: '#f0e4c8',
    trim: GOLD,
    leather: '#6a4a34',
    female: true,
    crown: 'veil',
    weapon: { kind: 'staff', blade: '#cfdcec', trim: GOLD, light: '#8ae8ff' },
  }),
  person({
    name: '60007',
    skin: '#b8a0c8',
    hair: '#3a3050',
    hairStyle: 'swept',
    eyes: '#ff5a8a',
    outfit: 'robe',
    cloth: '#2c2440',
    under: '#7a2c4a',
    trim: '#a88ad0',
    leather: '#2c2030',
    crown: 'horns',
    weapon: { kind: 'dagger', blade: '#c0a8e0', trim: '#a88ad0', light: '#c05aff' },
  }),
  prop({ name: '60008', kind: 'portal', color: STONE, trim: GOLD, light: '#7a8aff' }),
  prop({ name: '60009', kind: 'oracle', color: '#5a3a7a', trim: GOLD, light: '#d08aff' }),
  prop({ name: '60010', kind: 'trap', color: '#5a6074', trim: '#c85a3a', light: '#ff6a4a' }),
  prop({ name: '60011', kind: 'chest', color: '#4a5a8a', trim: '#c8d4e8', light: '#8ad8ff' }),
  prop({ name: '60211', kind: 'altar', color: '#6a7a6a', trim: '#8ac86a', light: '#9aff8a' }),
  prop({ name: '60212', kind: 'altar', color: '#5a4a5a', trim: '#c83a4a', light: '#ff5a6a' }),
  prop({ name: '100101', kind: 'chest', color: '#a83a4a', trim: GOLD, light: '#fff0a0', scale: 1.3 }),
];
