import { totalmem } from 'node:os';

/** The memory of this machine, or of the container that limits it, in GB. */
export const memory = Math.min(totalmem(), process.constrainedMemory() || Number.POSITIVE_INFINITY) / 1e9;
