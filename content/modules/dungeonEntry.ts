import type { ModuleRow } from '@/ui/ModuleRow';

/** The way into a dungeon. */
export default [
  { groupName: 'dungeons', module: 'DungeonsWindow', bindui: 'dixiacheng' },
  { groupName: 'dxcLoading', module: 'DxcLoading', bindui: 'jiazai' },
] satisfies ModuleRow[];
