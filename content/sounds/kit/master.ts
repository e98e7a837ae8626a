import { filter, filtered, type Mono, type Stereo, samples } from './audio';

const WINDOW = 0.4;
/** No sample goes beyond this. */
const CEILING = 0.89;
/** From here on peaks are pressed together instead of cut off. */
const KNEE = 0.7;

const decibels = (value: number): number => 20 * Math.log10(Math.max(value, 1e-9));

/** How loud the loudest moments are to an ear, which hardly hears low tones, in decibels below full scale. */
export function loudness({ left, right }: Stereo): number {
  const heard = [left, right].map((side) => filtered(side, filter('high', 120)));
  const length = Math.min(samples(WINDOW), left.length);
  let loudest = 0;
  for (let start = 0; start + length <= left.length; start += length >> 1) {
    let sum = 0;
    for (const side of heard) for (let i = start; i < start + length; i++) sum += side[i]! ** 2;
    loudest = Math.max(loudest, sum / (2 * samples(WINDOW)));
  }
  return decibels(Math.sqrt(loudest));
}

const press = (value: number): number => {
  const size = Math.abs(value);
  if (size <= KNEE) return value;
  const room = CEILING - KNEE;
  return Math.sign(value) * (KNEE + room * Math.tanh((size - KNEE) / room));
};

/** Brings a sound to a loudness, and takes the silence off its end. */
export function master(sound: Stereo, target: number): Stereo {
  const gain = 10 ** ((target - loudness(sound)) / 20);
  const sides = [sound.left, sound.right].map((side) => side.map((value) => press(value * gain)));
  const isHeard = (i: number) => sides.some((side) => Math.abs(side[i]!) > 0.001);
  let end = sound.left.length;
  while (end > 1 && !isHeard(end - 1)) end--;
  const [left, right] = sides.map((side) => closed(side.slice(0, end))) as [Mono, Mono];
  return { left, right };
}

/** Begins and ends at zero. */
function closed(side: Mono): Mono {
  const length = Math.min(samples(0.004), side.length >> 2);
  for (let i = 0; i < length; i++) {
    side[i]! *= i / length;
    side[side.length - 1 - i]! *= i / length;
  }
  return side;
}
