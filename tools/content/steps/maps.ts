/**
 * Scene maps: each file of `content/maps` has a `MapSource` as its default export. It is painted and becomes
 *   resource/assets/scene3/<scene>/<row>_<column>.jpg       the picture in tiles of 512 pixels
 *   resource/assets/scene3/<scene>/imgver.json              how many tiles there are
 *   resource/mapdata/<scene in five digits>_mapMgr.ini      where one can walk: columns, rows, then a byte for each cell
 *   resource/module_korvanil/dixiacheng_fuben/mini_<scene>.png   the small map of the dungeon screen
 */
import type { MapSource } from '#content/maps/kit/source';
import type * as World from '#content/tables/kit/world';
import type { BuildStep } from '../build';
import type { MapFiles } from '../maps/worker';
import { inWorker } from '../workers';

const PAINTER = 'tools/content/maps';
/** Of this file only the map's own scene goes into a map. */
const WORLD = 'content/tables/kit/world.ts';

const step: BuildStep = {
  order: 20,
  inputs: ['content/maps', PAINTER],
  async run({ modules, hash, item, log }) {
    const { SCENES } = (await import(`../../../${WORLD}`)) as typeof World;
    const maps = Object.entries(await modules<{ default: MapSource }>('content/maps'));
    await Promise.all(
      maps.map(([name, { default: map }]) =>
        item([hash([`content/maps/${name}.ts`, PAINTER], [WORLD]), SCENES[map.scene]], async (write) => {
          const files = await inWorker<string, MapFiles>(new URL('../maps/worker.ts', import.meta.url), name);
          for (const [path, data] of Object.entries(files)) write(path, data);
        }),
      ),
    );
    log(`${maps.length} maps`);
  },
};
export default step;
