/**
 * Skeletal actors: every file of `content/skeletons` has a list of actors as its default export. Each becomes
 *   resource/assets/kvl_dragonbone/<name>_ske.dbbin   bones, meshes and motions
 *   resource/assets/kvl_dragonbone/<name>_tex.json    where its parts lie in the atlas
 *   resource/assets/kvl_dragonbone/<name>_tex.png     the atlas
 */
import type { Actor } from '#content/skeletons/kit/rig';
import type { BuildStep } from '../build';
import { buildSkeleton } from '../skeletons/build';

const step: BuildStep = {
  order: 10,
  inputs: ['content/skeletons', 'content/tables/kit/cast.ts', 'tools/content/skeletons'],
  async run({ write, modules, log }) {
    const files = Object.values(await modules<{ default: readonly Actor[] }>('content/skeletons'));
    const actors = files.flatMap((file) => file.default);
    const next = actors.values();
    // Drawing leaves the main thread, so that several actors get on at once.
    const worker = async () => {
      for (const actor of next) {
        const { ske, tex, png } = await buildSkeleton(actor);
        const path = `resource/assets/kvl_dragonbone/${actor.name}`;
        write(`${path}_ske.dbbin`, ske);
        write(`${path}_tex.json`, tex);
        write(`${path}_tex.png`, png);
      }
    };
    await Promise.all([worker(), worker(), worker()]);
    log(`${actors.length} skeletons`);
  },
};
export default step;
