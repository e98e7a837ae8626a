import type { KeyedBy } from '@/core/openModule';
import type { ModuleSource } from '@/ui/ModuleRow';

/** These keys only load the packages; the module loader shows the panels. */
const rows = [
  { groupName: 'bossHp', module: 'BossHpPanel', bindui: 'guaiwuxuetiao_sg' },
  { groupName: 'bossList', module: 'BossListPanel', bindui: 'BOSSdaohang' },
] as const satisfies readonly ModuleSource[];
export default rows;

declare module '@/core/openModule' {
  interface Modules extends KeyedBy<typeof rows> {}
}
