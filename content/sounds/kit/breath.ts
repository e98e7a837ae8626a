import { dice, draw, type Mono, RATE, swell } from './audio';

/** A filter whose frequency moves; answers what passes around it. */
export function moving(): (input: number, frequency: number, width: number) => number {
  let [low, band] = [0, 0];
  return (input, frequency, width) => {
    const pace = 2 * Math.sin((Math.PI * Math.min(frequency, RATE / 7)) / RATE);
    // Twice for each sample: it stays calm also at high frequencies.
    for (let half = 0; half < 2; half++) {
      low += pace * 0.5 * band;
      band += pace * 0.5 * (input - low - width * band);
    }
    return band * width;
  };
}

/** Moving air: from one frequency to another, loudest at `peak` (0 … 1) of its time. */
export function whoosh(seconds: number, from: number, to: number, power = 0.5, peak = 0.4): Mono {
  const chance = dice(Math.round(from));
  const [first, second] = [moving(), moving()];
  return draw(seconds, (time) => {
    const way = time / seconds;
    const level = way < peak ? (way / peak) ** 1.6 : ((1 - way) / (1 - peak)) ** 1.6;
    const frequency = from * (to / from) ** way;
    return 5 * power * level * second(first(chance() * 2 - 1, frequency, 0.7), frequency, 0.7);
  });
}

interface Vowel {
  formants: readonly [number, number, number];
}

const VOWELS: Readonly<Record<string, Vowel['formants']>> = {
  a: [760, 1180, 2560],
  e: [500, 1780, 2500],
  i: [300, 2250, 3000],
  o: [500, 880, 2450],
  u: [330, 820, 2300],
  // Closed lips.
  m: [260, 1000, 2200],
};

export interface Voice {
  /** Vibrations a second of the vocal cords at rest. */
  pitch: number;
  /** Size of the mouth: 1 a man's, less for smaller ones, which sound higher. */
  size: number;
}

export const MAN: Voice = { pitch: 128, size: 1 };
export const WOMAN: Voice = { pitch: 225, size: 0.86 };
export const CHILD: Voice = { pitch: 300, size: 0.76 };

interface Saying {
  /** Seconds of a syllable. */
  pace?: number;
  /** How the pitch moves: steps at the beginning and at the end. */
  tune?: readonly [from: number, to: number];
  power?: number;
}

/** Air through the vocal cords over one vibration: they open slowly and close at once. */
function glottis(phase: number): number {
  if (phase < 0.42) return 0.5 - 0.5 * Math.cos((Math.PI * phase) / 0.42);
  return phase < 0.58 ? Math.cos((Math.PI * (phase - 0.42)) / 0.32) : 0;
}

/**
 * Words of no language: "ha-lo mi". Each syllable is a consonant and a vowel; "m" and "n" hum, "l", "r", "w" and
 * "y" glide, "h" breathes, "s" hisses, others burst softly.
 */
export function speak(
  { pitch, size }: Voice,
  text: string,
  { pace = 0.17, tune = [2, -2], power = 0.6 }: Saying = {},
): Mono {
  const syllables = text.split(/(?=[ -])/).map((part) => part.replace('-', ''));
  const length = syllables.length * pace + 0.12;
  const chance = dice(text.length * 31 + Math.round(pitch));
  const level = swell(0.02, length, 0.14);
  const formants = [moving(), moving(), moving()];
  const hiss = moving();
  const at: [number, number, number] = [500, 1500, 2500];
  let phase = 0;
  let [mouth, before] = [0, 0];
  return draw(length, (time) => {
    const index = Math.min(syllables.length - 1, Math.floor(time / pace));
    const inside = time / pace - index;
    const syllable = syllables[index]!;
    const consonant = /^[^aeiou]/.exec(syllable.trim())?.[0] ?? '';
    const begins = inside < 0.28 && consonant !== '';
    const hums = begins && 'mn'.includes(consonant);
    const glides = begins && 'ylrw'.includes(consonant);
    const own = /[aeiou]/.exec(syllable)?.[0] ?? 'm';
    const vowel = VOWELS[hums ? 'm' : begins && consonant === 'y' ? 'i' : own]!;
    for (let i = 0; i < 3; i++) at[i]! += (vowel[i]! / size - at[i]!) * 0.0016;
    // The mouth opens and closes with each syllable; a blank before it is a short rest.
    const rests = syllable.startsWith(' ') && inside < 0.12;
    const open = rests
      ? 0
      : begins
        ? hums || glides
          ? 0.5
          : 0.12
        : index === syllables.length - 1
          ? 1 - 0.3 * inside
          : 1;
    mouth += (open - mouth) * 0.0022;
    const steps = tune[0] + (tune[1] - tune[0]) * (time / length) + 0.25 * Math.sin(2 * Math.PI * 5.2 * time);
    phase += (pitch * 2 ** (steps / 12)) / RATE;
    phase -= Math.floor(phase);
    const cords = glottis(phase);
    const breath = (chance() * 2 - 1) * (begins && consonant === 'h' ? 0.35 : 0.02);
    // Lips pass on the change of the pressure, which brings the high tones out.
    const source = (cords - before) * 7 * mouth + breath * Math.max(mouth, 0.3);
    before = cords;
    const tones = formants.map((pass, i) => pass(source, at[i]!, [0.16, 0.12, 0.1][i]!) * [1, 0.8, 0.6][i]!);
    const burst =
      begins && !hums && !glides && consonant !== 'h'
        ? consonant === 's'
          ? 0.16
          : 0.1 * Math.max(0, 1 - inside * 9)
        : 0;
    const air = burst ? hiss((chance() * 2 - 1) * burst, consonant === 's' ? 5200 : 2600, 0.8) : 0;
    return power * level(time) * (4 * (tones[0]! + tones[1]! + tones[2]!) + air);
  });
}
