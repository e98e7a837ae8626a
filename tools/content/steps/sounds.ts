/**
 * Sounds: each file of `content/sounds` has a default export of `Recording` by id. They are synthesised here and become
 * resource/sound_korvanil/<id>.mp3, and the same below pallo_res/ for the overseas edition.
 */
import type { Recording } from '#content/sounds/kit';
import type { FolderStep } from '../step';

const step: FolderStep<{ default: Readonly<Record<string, Recording>> }> = {
  folder: 'content/sounds',
  list: ({ default: recordings }, _, source) =>
    Object.entries(recordings).map(([id, recording]) => {
      const files = ['resource', 'pallo_res'].map((folder) => `${folder}/sound_korvanil/${id}.mp3`);
      return {
        files,
        key: id,
        sources: [source],
        async make() {
          const sound = await (await import('../record')).record(recording);
          return Object.fromEntries(files.map((path) => [path, sound]));
        },
      };
    }),
};
export default step;
