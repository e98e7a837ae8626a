/**
 * Sounds: each file of `content/sounds` has a default export of `Recording` by id. They are synthesised here and become
 * resource/sound_korvanil/<id>.mp3.
 */
import type { Recording } from '#content/sounds/kit';
import type { FolderStep } from '../step';

const step: FolderStep<{ default: Readonly<Record<string, Recording>> }> = {
  folder: 'content/sounds',
  list: ({ default: recordings }, _, source) =>
    Object.entries(recordings).map(([id, recording]) => {
      const path = `resource/sound_korvanil/${id}.mp3`;
      return {
        files: [path],
        key: id,
        sources: [source],
        make: async () => ({ [path]: await (await import('../record')).record(recording) }),
      };
    }),
};
export default step;
