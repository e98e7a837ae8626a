/** By difficulty, from 1 on. A fight takes as many teams as it has layers. */
const LAYERS = [0, 1, 2, 2, 3, 3];

/** Where a layer lies; `none` is that of a stage with one layer. */
export const Place = { none: 0, top: 1, bottom: 2, middle: 3 } as const;

const PLACES: Readonly<Record<number, readonly number[]>> = {
  2: [Place.none, Place.top, Place.bottom],
  3: [Place.none, Place.top, Place.middle, Place.bottom],
};

/** How many layers the stages of a difficulty have. */
export const layersOf = (nandu: number): number => LAYERS[nandu] ?? 0;

export const placeOf = (layer: number, nandu: number): number => PLACES[layersOf(nandu)]?.[layer] ?? Place.none;
