import { createMp3Encoder } from 'wasm-media-encoders';
import { RATE, type Recording } from '#content/sounds/kit';
import { master } from '#content/sounds/kit/master';

/** One sound to be made: the file of `content/sounds` that has it, and its id there. */
export interface Order {
  file: string;
  id: string;
}

const BITRATE = 64;

/** Synthesises a sound and encodes it as MP3. Runs in a worker. */
export default async function record({ file, id }: Order): Promise<Uint8Array> {
  const sounds = (await import(`../../content/sounds/${file}.ts`)) as { default: Record<string, Recording> };
  const { make, loudness } = sounds.default[id]!;
  const { left, right } = master(make(), loudness);
  const encoder = await createMp3Encoder();
  encoder.configure({ sampleRate: RATE, channels: 2, bitrate: BITRATE });
  // The encoder hands out the same memory again.
  const parts = [encoder.encode([left, right]).slice(), encoder.finalize().slice()];
  return Buffer.concat(parts);
}
