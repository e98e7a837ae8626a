/*
 * Lists two windows, types their keys, and gives each a sample.
 */
import type { KeyedBy } from '@/core/openModule';
import type { ModuleSource } from '@/ui/ModuleRow';

/** The window of one pet, and the list of all. */
const rows = [
  { groupName: 'chongwuxt', module: 'PetSystemWindow', bindui: 'chongwuxitong' },
  { groupName: 'chongwuxt2', module: 'PetSystem2Window', bindui: 'chongwuxitong2' },
] as const satisfies readonly ModuleSource[];
export default rows;

declare module '@/core/openModule' {
  interface Modules extends KeyedBy<typeof rows> {}
}

/**
 * The keys differ by the trailing 2 alone, so take care which one is meant.
 */
export const examples = () => ({ chongwuxt: 0, chongwuxt2: 0 });
