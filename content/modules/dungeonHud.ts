import type { ModuleRow } from '@/ui/ModuleRow';

/** The HUD of all maps but the city. */
export default [
  { groupName: 'dungeonsMain', module: 'BattleMainUI', bindui: 'dixiacheng_fuben' },
] satisfies ModuleRow[];
