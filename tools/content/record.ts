import { createMp3Encoder } from 'wasm-media-encoders';
import { RATE, type Recording } from '#content/sounds/kit';
import { master } from '#content/sounds/kit/master';

const BITRATE = 64;

/** Synthesises a sound and encodes it as MP3. */
export async function record({ make, loudness }: Recording): Promise<Uint8Array> {
  const { left, right } = master(make(), loudness);
  const encoder = await createMp3Encoder();
  encoder.configure({ sampleRate: RATE, channels: 2, bitrate: BITRATE });
  // Copy the first part: the encoder uses its memory again.
  const parts = [encoder.encode([left, right]).slice(), encoder.finalize().slice()];
  return Buffer.concat(parts);
}
