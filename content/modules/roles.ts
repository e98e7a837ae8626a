/*
 * Lists two windows, types their keys, and gives samples of different shapes.
 */
import type { KeyedBy } from '@/core/openModule';
import type { ModuleSource } from '@/ui/ModuleRow';

/** The roster, and the window of one character. */
const rows = [
  { groupName: 'jueseentry', module: 'JueseEntryWindow', bindui: 'jueseentry' },
  { groupName: 'juese', module: 'JueseWindow', bindui: 'juese' },
] as const satisfies readonly ModuleSource[];
export default rows;

declare module '@/core/openModule' {
  interface Modules extends KeyedBy<typeof rows> {}
}

/**
 * The roster takes null; the character window takes two tab numbers, here 0 and 12.
 */
export const examples = () => ({ jueseentry: null, juese: { tab1: 0, tab2: 12 } });
