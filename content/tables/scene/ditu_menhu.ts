/*
 * Strings the city and the dungeon maps of the chapters into one line and writes two ways for each
 * neighbouring pair. Each way carries the map and position of both its ends and names its partner
 * in `jentry`.
 */
import { SCENES, type SceneId, sceneOfFloor } from '../../maps/scenes';
import { table } from '../kit/table';
import { CHAPTERS, CITY_NAME, MAPS } from '../kit/world';

interface Place {
  map: number;
  name: string;
  scene: SceneId;
}

/**
 * Neighbours in this list get joined, so its order is the order of travel.
 */
const places: readonly Place[] = [
  { map: MAPS.city, name: CITY_NAME, scene: 2 },
  ...CHAPTERS.map(({ no, name }) => ({ map: MAPS.dungeon + no, name, scene: sceneOfFloor(MAPS.dungeon + no, no) })),
];

/** From the end of each map to the start of the next, and back. */
const ways = places.slice(1).flatMap((next, i) => {
  // `slice(1)` shifts the index by one, so this is the place before `next`.
  const last = places[i]!;
  // Odd ids lead on and even ones back: the first pair gets 1 and 2, the second 3 and 4.
  const [there, back] = [2 * i + 1, 2 * i + 2];
  const [[x, y], [nx, ny]] = [SCENES[last.scene].end, SCENES[next.scene].start];
  return [
    {
      ...{ id: there, entry: there, name: next.name, type: 1, screenid: last.map, repopx: x, repopy: y },
      ...{ jentry: back, jscreenid: next.map, jrepopx: nx, jrepopy: ny },
    },
    {
      ...{ id: back, entry: back, name: last.name, type: 1, screenid: next.map, repopx: nx, repopy: ny },
      ...{ jentry: there, jscreenid: last.map, jrepopx: x, jrepopy: y },
    },
  ];
});

export default table('LP_MapConfig.parseWordMapCfg_1', ways);
