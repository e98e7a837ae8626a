import type { KeyedBy } from '@/core/openModule';
import type { ModuleSource } from '@/ui/ModuleRow';

/** The treasure events, which the notice board leads to. */
const rows = [
  { groupName: 'jifenduobao', module: 'JiFenDuoBao_MWin', bindui: 'xiaohuodong_jfdb' },
  { groupName: 'jinbangtiming', module: 'Jinbang_MWin', bindui: 'jinbangtiming' },
  { groupName: 'jierikuanghuan', module: 'Jierikuanghuan_MWin', bindui: 'jierikuanghuan' },
  { groupName: 'baolv', module: 'XYBaoLvWindow', bindui: 'baolv' },
  /** Where the bosses are. */
  { groupName: 'worldmap', module: 'DungeonsWindow', bindui: 'dixiacheng|common' },
] as const satisfies readonly ModuleSource[];
export default rows;

declare module '@/core/openModule' {
  interface Modules extends KeyedBy<typeof rows> {}
}

/** The pages that show first. */
export const examples = () => ({ jifenduobao: 0, jinbangtiming: 0, jierikuanghuan: 0, baolv: 1, worldmap: null });
