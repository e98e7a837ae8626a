import { modulePaths } from '#server/modules';
import { drive } from '../kit/driver';
import { lastingLeftovers } from '../kit/leaks';
import type { Screen } from './catalogue';
import { visit } from './visit';

const WARM_UP = 2;
/** Pools fill over several openings, so growth must last this long to count as a leak. */
const COUNTED = 8;
const packages = Object.keys(modulePaths('content/ui'));

/** What grows with each opening of the screen. The game goes on behind it, so a single step up proves nothing. */
export async function leaksOf(screen: Screen): Promise<string[]> {
  const counts: Record<string, number>[] = [];
  for (let round = 1; round <= WARM_UP + COUNTED; round++) {
    await visit(screen);
    if (round >= WARM_UP) counts.push(await drive(() => lastingLeftovers(packages)));
    if (counts.length > 1 && !growth(screen, counts).length) return [];
  }
  return growth(screen, counts);
}

function growth(screen: Screen, counts: readonly Record<string, number>[]): string[] {
  return Object.keys(counts[0]!).flatMap((kind) => {
    const series = counts.map((count) => count[kind]!);
    const grows = series.every((count, i) => i === 0 || count > series[i - 1]!);
    const fault = `${screen.id}: leaves ${kind} behind with each opening (${series.join(', ')})`;
    return grows && !screen.intended.some((pattern) => pattern.test(fault)) ? [fault] : [];
  });
}
