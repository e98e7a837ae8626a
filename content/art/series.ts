import heroes from '#content/skeletons/heroes';
import type { Actor } from '#content/skeletons/kit/rig';
import pets from '#content/skeletons/pets';
import portraits from '#content/skeletons/portraits';
import { bodyOf, CHARACTERS, ELEMENT_TONES, type Element, PETS, portraitOf } from '#content/tables/kit/cast';
import { RAMPS } from './palette';
import { bust, head, standing } from './portrait';
import { buffSign, skillTile } from './signIcon';
import { signs } from './signs';
import type { Art } from './svg';

/**
 * Skins that come in rows. Many windows form a file's name of a prefix and a number; `characterHeads('renwut{}.png')`
 * answers all of them for the `skins` of a UI package.
 */
export type Skins = Record<string, Art>;

const ELEMENT_SIGNS = [
  'star-formation',
  'flame',
  'water-drop',
  'focused-lightning',
  'whirlwind',
  'stone-pile',
  'three-leaves',
  'sun',
  'moon',
] as const;

function row<T>(pattern: string, all: readonly T[], number: (one: T) => number | string, art: (one: T) => Art): Skins {
  return Object.fromEntries(all.map((one) => [pattern.replace('{}', String(number(one))), art(one)]));
}

const actorOf = (id: number, among: readonly Actor[]): Actor =>
  among.find((one) => one.name === String(id)) ?? among[id % among.length]!;
const toneOf = (element: Element) => RAMPS[ELEMENT_TONES[element]!];
const idOf = ({ id }: { id: number }): number => id;

/** Heads of all characters by their id. */
export const characterHeads = (pattern: string, width = 120, height = width): Skins =>
  row(pattern, CHARACTERS, idOf, (one) => head(actorOf(bodyOf(one), heroes), width, toneOf(one.element), height));
const portraitActor = (one: { id: number }): Actor =>
  portraits.find(({ name }) => name.startsWith(`${portraitOf(one)}_`)) ?? portraits[one.id % portraits.length]!;
/** Characters from head to foot by their id, without a ground. */
export const characterFigures = (pattern: string, width = 300, height = 420): Skins =>
  row(pattern, CHARACTERS, idOf, (one) => standing(portraitActor(one), width, height, 1270));
/** Characters from the hips up by their id, for cards. */
export const characterBusts = (pattern: string, width = 200, height = 300): Skins =>
  row(pattern, CHARACTERS, idOf, (one) => bust(portraitActor(one), width, height, toneOf(one.element)));

const petActor = ({ id }: { id: number }): Actor => actorOf(50000 + id, pets);
/** Heads of all pets by their id. */
export const petHeads = (pattern: string, width = 120, height = width): Skins =>
  row(pattern, PETS, idOf, (one) => head(petActor(one), width, toneOf(one.element), height));
/** Pets from head to foot by their id. */
export const petFigures = (pattern: string, width = 300, height = 300): Skins =>
  row(pattern, PETS, idOf, (one) => standing(petActor(one), width, height));

/** Signs of the elements, 0 to 8. */
export const elementSigns = (pattern: string, size = 48): Skins =>
  row(
    pattern,
    ELEMENT_SIGNS,
    (one) => ELEMENT_SIGNS.indexOf(one),
    (one) => buffSign(one, RAMPS[ELEMENT_TONES[ELEMENT_SIGNS.indexOf(one)]!], size),
  );

/** Skill icons by their number. */
export const skillIcons = (pattern: string, size = 120): Skins =>
  row(
    pattern,
    signs.skills,
    (one) => signs.skills.indexOf(one) + 1,
    ([, shape, tone]) => skillTile(shape, RAMPS[tone], size),
  );
