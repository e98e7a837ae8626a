import type { ModuleRow } from '@/ui/ModuleRow';

/** The hub of the challenge modes, the endless mode, and the dungeon's despair echo. */
export default [
  { groupName: 'mijing', module: 'MijingWin', bindui: 'mijing' },
  { groupName: 'wujinmoshi', module: 'EndlessWin', bindui: 'wujin' },
  { groupName: 'juewang', module: 'JuewangTip', bindui: 'juewang', noClose: 1 },
] satisfies ModuleRow[];
