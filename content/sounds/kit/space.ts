import { type Mono, RATE, type Stereo } from './audio';

/** Echo times of the room in samples at 44,100 a second: they have no common rhythm, so that none is heard. */
const COMBS = [1116, 1188, 1277, 1356, 1422, 1491, 1557, 1617];
const DIFFUSERS = [556, 441, 341, 225];
/** How much longer the way to the right ear is. */
const SPREAD = 23;

const scaled = (length: number): number => Math.round((length * RATE) / 44_100);

function comb(input: Mono, output: Mono, length: number, feedback: number, damping: number): void {
  const line = new Float32Array(length);
  let [at, dull] = [0, 0];
  for (let i = 0; i < input.length; i++) {
    const echo = line[at]!;
    output[i]! += echo;
    dull = echo * (1 - damping) + dull * damping;
    line[at] = input[i]! + dull * feedback;
    if (++at === length) at = 0;
  }
}

function diffuse(sound: Mono, length: number): void {
  const line = new Float32Array(length);
  let at = 0;
  for (let i = 0; i < sound.length; i++) {
    const late = line[at]!;
    const input = sound[i]!;
    sound[i] = late - input;
    line[at] = input + late * 0.5;
    if (++at === length) at = 0;
  }
}

/** What a room adds to a sound. `size` from 0 (a chamber) to 1 (a cathedral); `damping` takes the brightness out. */
export function room({ left, right }: Stereo, size: number, damping = 0.35): Stereo {
  const feedback = 0.7 + 0.27 * size;
  const input = left.map((value, i) => (value + right[i]!) * 0.015);
  const [wetLeft, wetRight] = [0, SPREAD].map((way) => {
    const output = new Float32Array(input.length);
    for (const length of COMBS) comb(input, output, scaled(length + way), feedback, damping);
    for (const length of DIFFUSERS) diffuse(output, scaled(length + way));
    return output;
  });
  return { left: wetLeft!, right: wetRight! };
}
