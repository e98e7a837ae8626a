/**
 * Skeletal actors: every file of `content/skeletons` has a list of actors as its default export. Each becomes
 *   resource/assets/kvl_dragonbone/<name>_ske.dbbin   bones, meshes and motions
 *   resource/assets/kvl_dragonbone/<name>_tex.json    where its parts lie in the atlas
 *   resource/assets/kvl_dragonbone/<name>_tex.png     the atlas
 */
import type { Actor, Motion } from '#content/skeletons/kit/rig';
import type { BuildStep } from '../build';
import type { SkeletonFiles } from '../skeletons/build';
import type { Order } from '../skeletons/worker';
import { inWorker } from '../workers';

const BUILDER = 'tools/content/skeletons';

/** A motion as plain data: the values of its functions at every frame. */
function sampled(motion: Motion): unknown {
  const tracks = [motion.pose, ...Object.values(motion.shows ?? {}), ...Object.values(motion.seen ?? {})];
  const frames = Array.from({ length: motion.frames + 1 }, (_, frame) =>
    tracks.map((track) => track(frame / motion.frames, frame)),
  );
  return [motion, Object.keys(motion.shows ?? {}), Object.keys(motion.seen ?? {}), frames];
}

const step: BuildStep = {
  order: 20,
  inputs: ['content/skeletons', BUILDER],
  async run({ modules, hash, item, log }) {
    const files = await modules<{ default: readonly Actor[] }>('content/skeletons');
    const builder = hash([BUILDER]);
    const worker = new URL('../skeletons/worker.ts', import.meta.url);
    const actors = Object.entries(files).flatMap(([file, { default: list }]) =>
      list.map((actor, index) =>
        item([builder, actor, Object.values(actor.motions).map(sampled)], async (write) => {
          const { ske, tex, png } = await inWorker<Order, SkeletonFiles>(worker, { file, index });
          const path = `resource/assets/kvl_dragonbone/${actor.name}`;
          write(`${path}_ske.dbbin`, ske);
          write(`${path}_tex.json`, tex);
          write(`${path}_tex.png`, png);
        }),
      ),
    );
    await Promise.all(actors);
    log(`${actors.length} skeletons`);
  },
};
export default step;
