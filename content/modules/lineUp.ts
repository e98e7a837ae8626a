/*
 * Lists one window, types its key, and supplies a structured sample.
 */
import type { KeyedBy } from '@/core/openModule';
import type { ModuleSource } from '@/ui/ModuleRow';

/** The line-up before a fight. */
const rows = [
  { groupName: 'kzzb', module: 'PrepareForBattle', bindui: 'kaizhanxitong' },
] as const satisfies readonly ModuleSource[];
export default rows;

declare module '@/core/openModule' {
  interface Modules extends KeyedBy<typeof rows> {}
}

/**
 * Unlike a bare tab number, this value nests a second object under canshu.
 */
export const examples = () => ({ kzzb: { copYtype: 1, canshu: { id: 7, index: 2, tiao: 2 } } });
