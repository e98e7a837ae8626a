import type { ModuleRow } from '@/ui/ModuleRow';

/** These keys only load the packages; the module loader shows the panels. */
export default [
  { groupName: 'bossHp', module: 'BossHpPanel', bindui: 'guaiwuxuetiao_sg' },
  { groupName: 'bossList', module: 'BossListPanel', bindui: 'BOSSdaohang' },
] satisfies ModuleRow[];
