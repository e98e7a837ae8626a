import type { KeyedBy } from '@/core/openModule';
import type { ModuleSource } from '@/ui/ModuleRow';

/** Windows of the main city. */
const rows = [
  { groupName: 'offline', module: 'OfflineWindow' },
  { groupName: 'tanchuang', module: 'SimplePanel', bindui: 'Tanchuang_sg' },
  { groupName: 'fukongcheng', module: 'HomeLand', bindui: 'fukongcheng_ui' },
  { groupName: 'mainuiCtime', module: 'MainuiCounttime', bindui: 'BOSSdaohang2_sg' },
  { groupName: 'vipEffect', module: 'VipEffect', bindui: 'a_gz13_tx', noClose: 1 },
  { groupName: 'firstChargeAdvert', module: 'ScGuanggaoWindow' },
  { groupName: 'petAdvert', module: 'PetGuanggaoWindow' },
] as const satisfies readonly ModuleSource[];
export default rows;

declare module '@/core/openModule' {
  interface Modules extends KeyedBy<typeof rows> {}
}

const HOUR = 3_600_000;

/** The player was away for seven hours, and has collected the loot of the first two. */
export const examples = (now: number) => ({
  vipEffect: 1,
  petAdvert: 1,
  offline: { id: 2, time: now - 7 * HOUR, get_time: now - 5 * HOUR, zhengZhanLevel: 7, gjsy_jinZhuLevel: 2 },
});
