import { clock } from '@/engine/clock';

/** How long answers take, of the game connection as of HTTP services; files too. Set it while nothing is under way. */
export const latency = { ms: 0 };

export const onTheWay = (): Promise<void> => new Promise((arrive) => void clock.once(latency.ms, () => arrive()));
