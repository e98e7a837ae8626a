/**
 * Scene maps: each file of `content/maps` has a `MapSource` as its default export. It is painted and becomes
 *   resource/assets/scene3/<scene>/<row>_<column>.jpg       the picture in tiles of 512 pixels
 *   resource/assets/scene3/<scene>/imgver.json              how many tiles there are
 *   resource/mapdata/<scene in five digits>_mapMgr.ini      where one can walk: columns, rows, then a byte for each cell
 *   resource/module_korvanil/dixiacheng_fuben/mini_<scene>.png   the small map of the dungeon screen
 */
import { availableParallelism } from 'node:os';
import { Worker } from 'node:worker_threads';
import type { BuildStep } from '../build';
import type { MapFiles } from '../maps/worker';

const MOST_WORKERS = 4;
/** A thread doesn't read TypeScript by itself. */
const START =
  "import('tsx/esm/api').then(({ register }) => { register(); import(require('worker_threads').workerData); })";

const step: BuildStep = {
  order: 20,
  inputs: [
    'content/maps',
    'content/art/svg.ts',
    'content/art/moods.ts',
    'content/tables/kit/world.ts',
    'tools/content/maps',
  ],
  async run({ write, modules, log }) {
    const names = Object.keys(await modules('content/maps'));
    const waiting = [...names];
    const work = async (): Promise<void> => {
      const worker = new Worker(START, { eval: true, workerData: new URL('../maps/worker.ts', import.meta.url).href });
      for (let name = waiting.shift(); name; name = waiting.shift()) {
        worker.postMessage(name);
        const files = await new Promise<MapFiles>((done, fail) => worker.once('message', done).once('error', fail));
        for (const [path, data] of Object.entries(files)) write(path, data);
      }
      await worker.terminate();
    };
    await Promise.all(Array.from({ length: Math.min(MOST_WORKERS, availableParallelism(), names.length) }, work));
    log(`${names.length} maps`);
  },
};
export default step;
