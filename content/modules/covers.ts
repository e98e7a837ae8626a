/*
 * Lists one window, merges its key into Modules, and offers a sample value.
 */
import type { KeyedBy } from '@/core/openModule';
import type { ModuleSource } from '@/ui/ModuleRow';

/** Covers between two maps. */
const rows = [
  { groupName: 'timeLoading', module: 'TimeLoading', bindui: 'jiazai' },
] as const satisfies readonly ModuleSource[];
export default rows;

declare module '@/core/openModule' {
  interface Modules extends KeyedBy<typeof rows> {}
}

/**
 * The sample is a plain number, 20000, not a tab object.
 */
export const examples = () => ({ timeLoading: 20_000 });
