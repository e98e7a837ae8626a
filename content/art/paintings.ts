/*
 * Turns the name of a painting into finished art. Landscape names select their options from a
 * fixed table for the scene painter, while the two city names go to the town painter. Places in
 * the table are shares of the picture, so an entry can be drawn at different sizes.
 */
import { paintScene, paintTown, type SceneOptions } from './scene';
import { type Art, draw } from './svg';

/** Full-screen paintings by name, for login, loading screens, the city and battle grounds. */
const SCENES = {
  login: { mood: 'night', seed: 4, moon: [0.78, 0.2, 0.06], castle: [0.5, 0.66, 0.23], water: 0.8 },
  frostPeaks: { mood: 'frost', seed: 21, moon: [0.24, 0.2, 0.05], castle: [0.72, 0.58, 0.2] },
  emberPass: { mood: 'ember', seed: 8, moon: [0.6, 0.3, 0.06] },
  greenValley: { mood: 'forest', seed: 15, moon: [0.4, 0.22, 0.06], water: 0.78 },
  violetAbyss: { mood: 'abyss', seed: 30, moon: [0.5, 0.24, 0.09], castle: [0.5, 0.64, 0.22] },
  goldenSands: { mood: 'sands', seed: 18, moon: [0.75, 0.26, 0.06], trees: false },
  morningCoast: { mood: 'dawn', seed: 26, moon: [0.3, 0.36, 0.05], castle: [0.66, 0.58, 0.22], water: 0.76 },
  duskRoad: { mood: 'dusk', seed: 11, moon: [0.3, 0.42, 0.06], castle: [0.68, 0.6, 0.24] },
} as const satisfies Readonly<Record<string, SceneOptions>>;

export type Painting = keyof typeof SCENES | 'city' | 'cityByNight';

export function painting(name: Painting, width = 1280, height = 720): Art {
  return draw(width, height, (d) => {
    // The city names have no entry in SCENES, so both must be handled before the lookup, which
    // also narrows the name to a key of the table.
    if (name === 'city') paintTown(d);
    else if (name === 'cityByNight') paintTown(d, 'night', 17);
    else paintScene(d, SCENES[name]);
  });
}
