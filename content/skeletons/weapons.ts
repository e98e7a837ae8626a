import { HEROES } from './heroes';
import type { Actor } from './kit/rig';
import { drawWeapon, GRIP, type Weapon } from './kit/weapons';

/** A weapon by itself: people take it from here into their hand. */
const weapon = (name: string, look: Weapon): Actor => ({
  name,
  density: 2,
  bones: { weapon: { at: GRIP } },
  parts: [{ slot: 'jian1', bones: ['weapon'], art: { jian1: drawWeapon(look).weapon } }],
  motions: { idle: { frames: 2, loop: true, pose: () => ({}) } },
});

/** Blade, trim and light of a sword of each grade. */
const GRADES = [
  ['#a89a8a', '#8a7050', '#c8b08a'],
  ['#b8c0cc', '#9a8460', '#8ac86a'],
  ['#c8d4e4', '#c0c8d8', '#5ab0ff'],
  ['#d0ccec', '#b890e0', '#b06aff'],
  ['#f0dcb0', '#f0b040', '#ffb02a'],
  ['#f0b8b0', '#e05040', '#ff4a3a'],
  ['#f8f4ff', '#ffd86a', '#ff8af0'],
] as const;

/** The swords that a player wears, by grade, and the weapon of each character under 71000 and its id. */
export default [
  ...GRADES.map(([blade, trim, light], i) => weapon(String(i + 1), { kind: 'sword', blade, trim, light })),
  ...HEROES.map((hero) => weapon(String(Number(hero.name) + 1000), hero.weapon)),
];
