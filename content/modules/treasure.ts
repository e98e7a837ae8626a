import type { ModuleRow } from '@/ui/ModuleRow';

/** The treasure events, which the notice board leads to. */
export default [
  { groupName: 'jifenduobao', module: 'JiFenDuoBao_MWin', bindui: 'xiaohuodong_jfdb' },
  { groupName: 'jinbangtiming', module: 'Jinbang_MWin', bindui: 'jinbangtiming' },
  { groupName: 'jierikuanghuan', module: 'Jierikuanghuan_MWin', bindui: 'jierikuanghuan' },
  { groupName: 'baolv', module: 'XYBaoLvWindow', bindui: 'baolv' },
  /** Where the bosses are. */
  { groupName: 'worldmap', module: 'DungeonsWindow', bindui: 'dixiacheng|common' },
] satisfies ModuleRow[];

/** The pages that show first. */
export const examples = () => ({ jifenduobao: 0, jinbangtiming: 0, jierikuanghuan: 0, baolv: 1, worldmap: null });
