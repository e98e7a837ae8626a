/*
 * Describes the playable characters one to a row and turns each row into an actor. `hero` adds
 * what the rows share, such as the gold trim, and yields a `Person`; `person` then builds the
 * actor on export. The descriptions are exported by themselves too, so that other code can use the
 * looks without the actors. On the way out one character, found by her finished name, gets extra
 * motion names.
 */
import type { HairStyle, Look, Outfit } from './kit/human';
import { type Person, person } from './kit/person';
import type { Weapon } from './kit/weapons';

/**
 * Features that a row may add to the required ones. What is left out stays absent; no default is
 * filled in here.
 */
type More = Partial<Pick<Look, 'skin' | 'cape' | 'crown' | 'cut'>>;

const STEEL = '#cfdcec';

/**
 * The tuples go by position: style, hair colour and eye colour, then outfit, cloth and the colour
 * under it, then the weapon's kind and its light.
 */
function hero(
  id: number,
  sex: 'm' | 'f',
  [hairStyle, hair, eyes]: readonly [HairStyle, string, string],
  [outfit, cloth, under]: readonly [Outfit, string, string],
  [kind, light]: readonly [Weapon['kind'], string],
  leather: string,
  more: More = {},
): Person {
  const trim = '#e9b64a';
  // A bow is wooden, yet its colour travels in the same field as the steel of the other kinds.
  const blade = kind === 'bow' ? '#a8703c' : STEEL;
  const look = { hair, hairStyle, eyes, outfit, cloth, under, trim, leather, female: sex === 'f' };
  // The name is 70000 plus the id, so id 5 gives '70005', and two rows with one id would share a
  // name. `more` is spread last and wins over any field before it.
  return { name: String(70000 + id), ...look, weapon: { kind, blade, trim, light }, ...more };
}

/** The characters of the game, by their id: hair and eyes, clothes, weapon and its light, leather. */
// biome-ignore format: one character a line
export const HEROES: readonly Person[] = [
  hero(1, 'm', ['spiky', '#c98a3c', '#2f7fd0'], ['knight', '#2f5fb8', '#3b4460'], ['sword', '#5ab8ff'], '#7a4a2c', { cape: '#c03a3a' }),
  hero(2, 'f', ['long', '#e8a0b8', '#d0488a'], ['dress', '#f4f0fa', '#8a5cc8'], ['staff', '#ff7ac8'], '#8a5a6a', { crown: 'bow' }),
  hero(3, 'm', ['spiky', '#5a3a2c', '#8a5a2a'], ['monk', '#a86a3a', '#5a4a44'], ['axe', '#ffb04a'], '#6a4028', { skin: '#e0a878' }),
  hero(5, 'f', ['tied', '#f0d890', '#3aa890'], ['ranger', '#5ab0a0', '#f0e8d8'], ['dagger', '#8affd8'], '#9a6a3c'),
  hero(7, 'm', ['swept', '#4a4a7a', '#e0b030'], ['robe', '#5a4a9a', '#f0d870'], ['staff', '#ffe04a'], '#4a3a4a'),
  hero(9, 'f', ['long', '#d8dcf0', '#9a5ad0'], ['dress', '#3a2f5a', '#c03a6a'], ['dagger', '#b08aff'], '#3a2a40', { crown: 'ears', cut: 'kimono' }),
  hero(10, 'm', ['spiky', '#b8642c', '#5a9a3a'], ['ranger', '#e08a3a', '#6a7a4a'], ['axe', '#b8ff6a'], '#7a5030', { skin: '#eab88c' }),
  hero(12, 'f', ['long', '#f0e0a8', '#4a90d8'], ['robe', '#f6f2ff', '#e8c870'], ['staff', '#fff0a0'], '#a88a6a', { crown: 'veil' }),
  hero(13, 'f', ['long', '#6ac0d8', '#2a8ac0'], ['dress', '#4a9ad8', '#e8f8ff'], ['staff', '#8ae8ff'], '#5a7aa0', { crown: 'circlet', cut: 'gown' }),
  hero(15, 'm', ['swept', '#9aa0ac', '#7a6ab0'], ['robe', '#4a4a58', '#8a8a9c'], ['spear', '#a0a0ff'], '#3c3440', { skin: '#eed0c0' }),
  hero(18, 'f', ['long', '#9ad07a', '#3a9a5a'], ['dress', '#f0f8e0', '#5aa86a'], ['bow', '#b0ff8a'], '#8a6a40', { crown: 'flowers', cut: 'petals' }),
  hero(20, 'm', ['tied', '#7ac0b0', '#2a9a8a'], ['ranger', '#3a7a8a', '#e0e8e0'], ['bow', '#8affe8'], '#6a5a40'),
  hero(23, 'f', ['bob', '#f0d04a', '#d08a2a'], ['ranger', '#6a4a9a', '#3a3450'], ['dagger', '#fff04a'], '#4a3a44', { crown: 'ears' }),
  hero(25, 'm', ['spiky', '#3a3a44', '#a0703a'], ['knight', '#a8783a', '#4a4440'], ['spear', '#ffc86a'], '#5a4030', { cape: '#6a5a44', skin: '#dca67c' }),
  hero(28, 'f', ['tails', '#d8402c', '#f08a2a'], ['dress', '#b82c34', '#2c2430'], ['sword', '#ff7a3a'], '#3c2a30', { crown: 'circlet', cut: 'dancer' }),
  hero(30, 'm', ['swept', '#8a5a3a', '#3a90c8'], ['ranger', '#3a6ab0', '#f0e4d0'], ['spear', '#6ad0ff'], '#8a5a34', { skin: '#e8b088' }),
  hero(32, 'm', ['spiky', '#8a2c2c', '#e05a2a'], ['knight', '#8a2430', '#34303c'], ['spear', '#ff6a3a'], '#4a3030', { cape: '#2c2834' }),
  hero(35, 'f', ['long', '#6a5aa0', '#d08ad8'], ['robe', '#4a3068', '#c88ab0'], ['staff', '#e08aff'], '#3c2c48', { crown: 'hat' }),
  hero(38, 'm', ['spiky', '#f0ecf8', '#e0a82a'], ['knight', '#f0d070', '#5a5a7a'], ['sword', '#fff0a0'], '#a8884a', { cape: '#3a4a9a', crown: 'circlet' }),
  hero(40, 'f', ['bob', '#d88a5a', '#5aa84a'], ['knight', '#6ab05a', '#e8dcc8'], ['spear', '#b8ff9a'], '#8a6040', { crown: 'flowers' }),
];

/** In her dusk form she casts where others strike. */
const DUSK_FORM = {
  body: '70035',
  motions: {
    attack1_special: 'skill2',
    attack2_special: 'attack3',
    attack3_special: 'skill2',
    attack_idle_special: 'idle',
  },
};

/**
 * The dusk names are merged over those that the actor has already, so they win where both define
 * one and the rest stay. The match is on the built name: if id 35 changes in the list,
 * `DUSK_FORM.body` has to change with it, or the extra motions silently drop out.
 */
export default HEROES.map(person).map((actor) =>
  actor.name === DUSK_FORM.body ? { ...actor, also: { ...actor.also, ...DUSK_FORM.motions } } : actor,
);
