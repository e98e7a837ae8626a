/*
 * Lists one window and merges its key into Modules.
 */
import type { KeyedBy } from '@/core/openModule';
import type { ModuleSource } from '@/ui/ModuleRow';

/**
 * Literal types survive here because of as const.
 */
const rows = [
  { groupName: 'zhanling', module: 'ZhanlingWindow', bindui: 'zhanling' },
] as const satisfies readonly ModuleSource[];
export default rows;

declare module '@/core/openModule' {
  interface Modules extends KeyedBy<typeof rows> {}
}
