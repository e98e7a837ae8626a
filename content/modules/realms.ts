import type { KeyedBy } from '@/core/openModule';
import type { ModuleSource } from '@/ui/ModuleRow';

/** The lobby of the challenge modes, the endless mode, and the dungeon's despair echo. */
const rows = [
  { groupName: 'mijing', module: 'MijingWin', bindui: 'mijing' },
  { groupName: 'wujinmoshi', module: 'EndlessWin', bindui: 'wujin' },
  { groupName: 'juewang', module: 'JuewangTip', bindui: 'juewang', noClose: 1 },
] as const satisfies readonly ModuleSource[];
export default rows;

declare module '@/core/openModule' {
  interface Modules extends KeyedBy<typeof rows> {}
}
