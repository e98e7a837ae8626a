import { clock } from '@/engine/clock';

/** How long answers take, of the game connection as of HTTP services; files too. Set it while nothing is under way. */
export const latency = {
  ms: 0,
  /** Files and HTTP answers that are on their way: only a running clock brings them. */
  travelling: 0,
};

export async function onTheWay(): Promise<void> {
  latency.travelling++;
  await new Promise<void>((arrive) => void clock.once(latency.ms, () => arrive()));
  latency.travelling--;
}
