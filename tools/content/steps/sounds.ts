/**
 * Sounds: each file of `content/sounds` has a default export of `Recording` by id. They are synthesised here and become
 * resource/sound_korvanil/<id>.mp3.
 */
import type { Recording } from '#content/sounds/kit';
import type { BuildStep } from '../build';
import type { Order } from '../record';
import { inWorker } from '../workers';

const RECORDER = 'tools/content/record.ts';

const step: BuildStep = {
  order: 20,
  inputs: ['content/sounds', RECORDER],
  async run({ modules, hash, item, log }) {
    const files = await modules<{ default: Record<string, Recording> }>('content/sounds');
    const sounds = Object.entries(files).flatMap(([file, { default: recordings }]) => {
      const source = hash([`content/sounds/${file}.ts`, RECORDER]);
      return Object.keys(recordings).map((id) =>
        item([source, id], async (write) => {
          const data = await inWorker<Order, Uint8Array>(new URL('../record.ts', import.meta.url), { file, id });
          write(`resource/sound_korvanil/${id}.mp3`, data);
        }),
      );
    });
    await Promise.all(sounds);
    log(`${sounds.length} sounds`);
  },
};
export default step;
