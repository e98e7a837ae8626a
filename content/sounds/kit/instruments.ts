import { dice, draw, faded, filter, filtered, type Mono, RATE, samples, swell } from './audio';

/** Plays a note of a frequency for some seconds; the sound may ring on after them. `power` 0 … 1 is how hard. */
export type Instrument = (frequency: number, seconds: number, power: number) => Mono;

const NYQUIST = 0.45 * RATE;
/** e^-6.9 is a thousandth: a sound that dies away in `seconds`. */
const dying = (seconds: number): number => Math.exp(-6.9 / (seconds * RATE));

interface Partial {
  /** Times the frequency of the note. */
  ratio: number;
  gain: number;
  /** Seconds until it has died away. */
  ring: number;
}

/** A struck or plucked sound: sine waves that die away one by one. */
function struck(partials: readonly Partial[], length: number, frequency: number, attack = 0.002): Mono {
  const sound = new Float32Array(samples(length));
  for (const { ratio, gain, ring } of partials) {
    const step = (2 * Math.PI * ratio * frequency) / RATE;
    if (ratio * frequency > NYQUIST) continue;
    // Each sample of a sine wave follows from the two before it.
    const twice = 2 * Math.cos(step);
    const fall = dying(ring);
    let [before, now, level] = [-Math.sin(step), 0, gain];
    const end = Math.min(sound.length, samples(ring * 1.2));
    for (let i = 0; i < end; i++) {
      sound[i]! += now * level;
      [before, now] = [now, twice * now - before];
      level *= fall;
    }
  }
  const rise = samples(attack);
  for (let i = 0; i < rise; i++) sound[i]! *= i / rise;
  return faded(sound, 0.03);
}

const overtones = (count: number, gain: (n: number) => number, ring: (n: number) => number): Partial[] =>
  Array.from({ length: count }, (_, i) => ({
    ratio: (i + 1) * (1 + 0.00006 * i * i),
    gain: gain(i + 1),
    ring: ring(i + 1),
  }));

/** Low strings ring longer than high ones. */
const ringOf = (frequency: number, seconds: number): number => seconds * (220 / frequency) ** 0.35;

export const harp: Instrument = (frequency, _, power) => {
  const ring = ringOf(frequency, 2.6);
  const bright = 1.9 - 0.7 * power;
  return struck(
    overtones(
      14,
      (n) => (power * 0.66) / n ** bright,
      (n) => ring / n ** 0.75,
    ),
    ring,
    frequency,
  );
};

export const celesta: Instrument = (frequency, _, power) => {
  const ring = ringOf(frequency, 2.2);
  const partials = [
    { ratio: 1, gain: 0.42 * power, ring },
    { ratio: 2.001, gain: 0.09 * power, ring: ring * 0.6 },
    { ratio: 4.02, gain: 0.12 * power ** 2, ring: ring * 0.25 },
    { ratio: 8.1, gain: 0.03 * power ** 2, ring: ring * 0.08 },
  ];
  return struck(partials, ring, frequency);
};

/** A church bell's tones: the hum below, the strike note, the minor third. */
export const bell: Instrument = (frequency, _, power) => {
  const tones = [0.5, 1, 1.19, 1.5, 2, 2.74, 3.76];
  const ring = ringOf(frequency, 4.5);
  const partials = tones.map((ratio, i) => ({ ratio, gain: (0.3 * power) / (i + 1), ring: ring / (1 + 0.5 * i) }));
  return struck(partials, ring, frequency);
};

export const marimba: Instrument = (frequency, _, power) => {
  const ring = ringOf(frequency, 0.9);
  const partials = [
    { ratio: 1, gain: 0.6 * power, ring },
    { ratio: 3.93, gain: 0.13 * power ** 1.5, ring: ring * 0.25 },
    { ratio: 9.2, gain: 0.04 * power ** 2, ring: 0.05 },
  ];
  return struck(partials, ring, frequency);
};

/** Plucked strings of an orchestra. */
export const pizzicato: Instrument = (frequency, _, power) => {
  const ring = ringOf(frequency, 0.7);
  return struck(
    overtones(
      8,
      (n) => (0.6 * power) / n ** 1.5,
      (n) => ring / n,
    ),
    ring,
    frequency,
    0.004,
  );
};

export const bass: Instrument = (frequency, seconds, power) => {
  const ring = Math.max(0.6, seconds * 1.6);
  // Small speakers play the overtones and the ear adds the ground.
  return struck(
    overtones(
      7,
      (n) => (0.95 * power) / n ** 1.2,
      (n) => ring / n ** 0.6,
    ),
    ring,
    frequency,
    0.006,
  );
};

const waves = new Map<string, Mono>();
const STEPS = 2048;

/** One turn of a wave with these overtones. */
function turn(key: string, gains: readonly number[]): Mono {
  let wave = waves.get(key);
  if (!wave) {
    wave = new Float32Array(STEPS + 1);
    for (let i = 0; i <= STEPS; i++) {
      wave[i] = gains.reduce((sum, gain, n) => sum + gain * Math.sin((2 * Math.PI * (n + 1) * i) / STEPS), 0);
    }
    waves.set(key, wave);
  }
  return wave;
}

interface Sustained {
  attack: number;
  release: number;
  /** Overtones by number, from 1. */
  gain: (n: number) => number;
  /** How many play together, and how far they are out of tune, as a part of the frequency. */
  players?: number;
  detune?: number;
  vibrato?: number;
  /** Above this frequency nothing is left. */
  top: number;
}

/** A sound that lasts as long as the note is held. */
function sustained(name: string, frequency: number, seconds: number, power: number, how: Sustained): Mono {
  const { attack, release, players = 1, detune = 0.003, vibrato = 0.004, top } = how;
  const count = Math.max(1, Math.min(30, Math.floor(Math.min(top, NYQUIST) / frequency)));
  const wave = turn(
    `${name}${count}`,
    Array.from({ length: count }, (_, i) => how.gain(i + 1)),
  );
  const length = seconds + release;
  const level = swell(attack, length, release);
  const sound = new Float32Array(samples(length));
  const chance = dice(Math.round(frequency * 100));
  for (let player = 0; player < players; player++) {
    const own = frequency * (1 + detune * (players > 1 ? (2 * player) / (players - 1) - 1 : 0));
    const [rate, shift] = [4.8 + chance() * 0.8, 2 * Math.PI * chance()];
    let phase = chance();
    for (let i = 0; i < sound.length; i++) {
      const time = i / RATE;
      const sway =
        1 + vibrato * Math.min(1, Math.max(0, time - 0.25) * 2) * Math.sin(2 * Math.PI * rate * time + shift);
      phase += (own * sway) / RATE;
      phase -= Math.floor(phase);
      const at = phase * STEPS;
      const step = at | 0;
      sound[i]! += wave[step]! + (wave[step + 1]! - wave[step]!) * (at - step);
    }
  }
  const share = power / players ** 0.7;
  for (let i = 0; i < sound.length; i++) sound[i]! *= share * level(i / RATE) ** 1.4;
  return sound;
}

export const flute: Instrument = (frequency, seconds, power) => {
  const gains = [0, 0.3, 0.13, 0.065, 0.03, 0.015, 0.008];
  const how = { attack: 0.07, release: 0.12, gain: (n: number) => gains[n] ?? 0, vibrato: 0.006, top: 9000 };
  const tone = sustained('flute', frequency, seconds, power, how);
  const chance = dice(Math.round(frequency));
  const breath = filter('band', Math.min(6000, frequency * 2), 2);
  const level = swell(0.03, tone.length / RATE, 0.12);
  return tone.map((value, i) => value + breath(chance() - 0.5) * 0.05 * power * level(i / RATE));
};

export const strings: Instrument = (frequency, seconds, power) =>
  sustained('strings', frequency, seconds, power, {
    attack: 0.28,
    release: 0.5,
    gain: (n) => (0.44 / n ** 1.1) * Math.exp(-n / 14),
    players: 3,
    top: 9000,
  });

/** Strings that mark the beat. */
export const spiccato: Instrument = (frequency, _, power) => {
  const sound = sustained('strings', frequency, 0.09, power * 1.3, {
    attack: 0.012,
    release: 0.16,
    gain: (n) => (0.42 / n ** 1.05) * Math.exp(-n / 14),
    players: 3,
    top: 9000,
  });
  return sound;
};

export const horn: Instrument = (frequency, seconds, power) =>
  sustained('horn', frequency, seconds, power, {
    attack: 0.06,
    release: 0.18,
    gain: (n) => [0, 0.2, 0.21, 0.17, 0.11, 0.075, 0.05, 0.035][n] ?? 0.16 / n,
    players: 2,
    detune: 0.0015,
    vibrato: 0.002,
    top: 6500,
  });

/** Voices on "ah": the overtones near 750, 1150 and 2800 vibrations stand out. */
export const choir: Instrument = (frequency, seconds, power) => {
  const near = (value: number, middle: number, width: number) => Math.exp(-(((value - middle) / width) ** 2));
  const formants = (at: number) => near(at, 750, 180) + 0.6 * near(at, 1150, 200) + 0.18 * near(at, 2800, 400);
  return sustained(`choir${Math.round(frequency)}`, frequency, seconds, power, {
    attack: 0.35,
    release: 0.6,
    gain: (n) => 0.04 / n + 0.3 * formants(n * frequency),
    players: 4,
    detune: 0.005,
    vibrato: 0.007,
    top: 5500,
  });
};

const noise = (seconds: number, seed: number): Mono => {
  const chance = dice(seed);
  return draw(seconds, () => chance() * 2 - 1);
};

/** Drums: a skin whose pitch falls, and the stick on it. */
function skin(from: number, to: number, ring: number, stick: number, power: number): Mono {
  let phase = 0;
  const fall = dying(ring);
  let level = power;
  const click = filtered(noise(ring, 7), filter('band', 900, 0.8));
  return faded(
    draw(ring, (time, i) => {
      phase += (to + (from - to) * Math.exp(-time * 30)) / RATE;
      level *= fall;
      return level * Math.sin(2 * Math.PI * phase) + stick * power * click[i]! * Math.exp(-time * 90);
    }),
    0.03,
  );
}

export const drums = {
  taiko: (power: number) => skin(130, 68, 0.9, 0.7, power),
  kick: (power: number) => skin(120, 55, 0.35, 0.5, power),
  tom: (power: number) => skin(190, 120, 0.45, 0.5, power * 0.8),
  /** Beads in a shell. */
  shaker: (power: number) => {
    const beads = filtered(noise(0.11, 3), filter('band', 5200, 1.2), filter('low', 8000));
    return beads.map((value, i) => value * 0.3 * power * swell(0.02, 0.11, 0.08)(i / RATE));
  },
  snare: (power: number) => {
    const wires = filtered(noise(0.22, 5), filter('high', 1400), filter('low', 8000));
    const body = skin(230, 180, 0.12, 0.4, power * 0.5);
    return wires.map((value, i) => value * 0.4 * power * Math.exp((-i / RATE) * 26) + (body[i] ?? 0));
  },
  cymbal: (power: number) => {
    const metal = filtered(noise(2, 11), filter('high', 3600), filter('low', 9000));
    return faded(
      metal.map((value, i) => value * 0.2 * power * Math.exp((-i / RATE) * 2.6)),
      0.3,
    );
  },
  /** An anvil, far away. */
  anvil: (power: number) =>
    struck(
      [1, 2.32, 3.61, 4.9, 6.7].map((ratio, i) => ({
        ratio,
        gain: (0.22 * power) / (1 + i * 0.4),
        ring: 0.9 / (1 + i),
      })),
      0.9,
      880,
    ),
} as const;
