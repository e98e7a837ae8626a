import type { KeyedBy } from '@/core/openModule';
import type { ModuleSource } from '@/ui/ModuleRow';

/** The HUD of all maps but the city. */
const rows = [
  { groupName: 'dungeonsMain', module: 'BattleMainUI', bindui: 'dixiacheng_fuben' },
] as const satisfies readonly ModuleSource[];
export default rows;

declare module '@/core/openModule' {
  interface Modules extends KeyedBy<typeof rows> {}
}
