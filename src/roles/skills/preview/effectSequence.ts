import { toInt, toParts } from '@/config/archive/cells';

export interface EffectEntry {
  id: number;
  x: number;
  y: number;
  /** 0 leaves the effect unscaled. */
  scale: number;
  key: string;
  /** Empty for none. */
  sound: string;
}

const SUBTRACT = 2;

/** A step "k?v" adds v, or subtracts it when k is 2; any other text is no step. */
function step(text = ''): number {
  const [sign, distance] = text.split('?');
  if (distance === undefined) return 0;
  return Number(sign) === SUBTRACT ? -toInt(distance) : toInt(distance);
}

/** Reads "effect;x step;y step;scale|…" and one sound for each entry. The steps add up along the sequence. */
export function effectSequence(texiao: unknown, music: unknown): EffectEntry[] {
  const text = String(texiao ?? '');
  if (!text.includes(';')) return [];
  const sounds = String(music ?? '').split('|');
  let [x, y] = [0, 0];
  return toParts(text, '|').map((entry, n) => {
    const [id, xStep, yStep, scale] = entry.split(';');
    x += step(xStep);
    y += step(yStep);
    return { id: Number(id), x, y, scale: Number(scale) || 0, key: `${id}_${n}`, sound: sounds[n] ?? '' };
  });
}
