/**
 * Sounds: each file of `content/sounds` has a default export of `Recording` by id. They are synthesised here and become
 * resource/sound_korvanil/<id>.mp3.
 */
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import type { Recording } from '#content/sounds/kit';
import { type BuildStep, ROOT } from '../build';

const step: BuildStep = {
  order: 60,
  inputs: ['content/sounds', 'tools/content/record.ts'],
  async run({ write, modules, log }) {
    const { recordAll } = await import('../record');
    const files = await modules<{ default: Record<string, Recording> }>('content/sounds');
    const orders = Object.entries(files).flatMap(([name, { default: sounds }]) =>
      Object.keys(sounds).map((id) => ({ file: join(ROOT, `content/sounds/${name}.ts`), id })),
    );
    await recordAll(orders, availableParallelism(), ({ id }, data) => write(`resource/sound_korvanil/${id}.mp3`, data));
    log(`${orders.length} sounds`);
  },
};
export default step;
