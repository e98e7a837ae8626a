/**
 * Scene maps: each row of `content/maps/scenes.ts` is painted as its theme says, and becomes
 *   resource/assets/scene3/<scene>/<row>_<column>.jpg       the picture in tiles of 512 pixels
 *   resource/assets/scene3/<scene>/imgver.json              how many tiles there are
 *   resource/mapdata/<scene in five digits>_mapMgr.ini      where one can walk: columns, rows, then a byte for each cell
 *   resource/module_korvanil/dixiacheng_fuben/mini_<scene>.png   the small map of the dungeon screen
 */
import type { Plan } from '#content/maps/kit/plan';
import type { ListingStep } from '../step';

const TILE = 512;

function filesOf(scene: string, { width, height }: Plan): string[] {
  const folder = `resource/assets/scene3/${scene}`;
  const tiles = (length: number) => [...Array(Math.ceil(length / TILE)).keys()];
  return [
    `${folder}/imgver.json`,
    `resource/mapdata/${scene.padStart(5, '0')}_mapMgr.ini`,
    `resource/module_korvanil/dixiacheng_fuben/mini_${scene}.png`,
    ...tiles(height).flatMap((row) => tiles(width).map((column) => `${folder}/${row}_${column}.jpg`)),
  ];
}

const step: ListingStep = {
  inputs: ['content/maps'],
  // Of all scenes only its own goes into a map.
  without: ['content/maps/scenes.ts'],
  async list() {
    const { SCENES } = await import('#content/maps/scenes');
    return Object.entries(SCENES).map(([id, scene]) => ({
      files: filesOf(id, scene.plan),
      key: [id, scene.plan],
      sources: [`content/maps/${scene.theme}.ts`],
      make: async () => (await import('../maps/worker')).default([Number(id), scene]),
    }));
  },
};
export default step;
