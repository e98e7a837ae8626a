/*
 * Lists three windows, types their keys, and gives each a sample value.
 */
import type { KeyedBy } from '@/core/openModule';
import type { ModuleSource } from '@/ui/ModuleRow';

/**
 * Each row has its own bindui, so none shares one here.
 */
const rows = [
  { groupName: 'shop', module: 'Shop_MWin', bindui: 'shop' },
  { groupName: 'duihuan', module: 'ExchangeWindow', bindui: 'duihuan' },

  { groupName: 'giftbaglaunch', module: 'GiftBagLaunchWindow', bindui: 'libaotoufang' },
] as const satisfies readonly ModuleSource[];
export default rows;

declare module '@/core/openModule' {
  interface Modules extends KeyedBy<typeof rows> {}
}

/**
 * The sample for duihuan is 1; the others use 0.
 */
export const examples = () => ({ shop: 0, duihuan: 1, giftbaglaunch: 0 });
