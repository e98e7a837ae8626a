/**
 * Scene maps: each row of `content/maps/scenes.ts` is painted as its theme says, and becomes
 *   resource/assets/scene3/<scene>/<row>_<column>.jpg       the picture in tiles of 512 pixels
 *   resource/assets/scene3/<scene>/imgver.json              how many tiles there are
 *   resource/mapdata/<scene in five digits>_mapMgr.ini      where one can walk: columns, rows, then a byte for each cell
 *   resource/module_korvanil/dixiacheng_fuben/mini_<scene>.png   the small map of the dungeon screen
 */
import type * as Scenes from '#content/maps/scenes';
import type { BuildStep } from '../build';
import type { MapFiles } from '../maps/worker';
import { inWorker } from '../workers';

const PAINTER = 'tools/content/maps';
/** Of this file only its own scene goes into a map. */
const SCENES = 'content/maps/scenes.ts';

const step: BuildStep = {
  order: 20,
  inputs: ['content/maps', PAINTER],
  async run({ hash, item, log }) {
    const { SCENES: scenes } = (await import(`../../../${SCENES}`)) as typeof Scenes;
    const paint = ([id, scene]: [string, Scenes.Scene]) =>
      item([hash([`content/maps/${scene.theme}.ts`, PAINTER], [SCENES]), id, scene.plan], async (write) => {
        const job = [Number(id), scene] as const;
        const files = await inWorker<typeof job, MapFiles>(new URL('../maps/worker.ts', import.meta.url), job);
        for (const [path, data] of Object.entries(files)) write(path, data);
      });
    await Promise.all(Object.entries(scenes).map(paint));
    log(`${Object.keys(scenes).length} maps`);
  },
};
export default step;
