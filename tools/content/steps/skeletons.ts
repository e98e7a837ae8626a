/**
 * Skeletal actors: every file of `content/skeletons` has a list of actors as its default export. Each becomes
 *   resource/assets/kvl_dragonbone/<name>_ske.dbbin   bones, meshes and motions
 *   resource/assets/kvl_dragonbone/<name>_tex.json    where its parts lie in the atlas
 *   resource/assets/kvl_dragonbone/<name>_tex.png     the atlas
 */
import type { Actor, Motion } from '#content/skeletons/kit/rig';
import type { FolderStep } from '../step';

/** A motion as plain data: the values of its functions at every frame. */
function sampled(motion: Motion): unknown {
  const tracks = [motion.pose, ...Object.values(motion.shows ?? {}), ...Object.values(motion.seen ?? {})];
  const frames = Array.from({ length: motion.frames + 1 }, (_, frame) =>
    tracks.map((track) => track(frame / motion.frames, frame)),
  );
  return [motion, Object.keys(motion.shows ?? {}), Object.keys(motion.seen ?? {}), frames];
}

const step: FolderStep<{ default: readonly Actor[] }> = {
  folder: 'content/skeletons',
  list: ({ default: actors }) =>
    actors.map((actor) => {
      const path = `resource/assets/kvl_dragonbone/${actor.name}`;
      const files = [`${path}_ske.dbbin`, `${path}_tex.json`, `${path}_tex.png`] as const;
      return {
        files,
        key: [actor, Object.values(actor.motions).map(sampled)],
        async make() {
          const { buildSkeleton } = await import('../skeletons/build');
          const { ske, tex, png } = await buildSkeleton(actor);
          return { [files[0]]: ske, [files[1]]: tex, [files[2]]: png };
        },
      };
    }),
};
export default step;
