import type { ModuleRow } from '@/ui/ModuleRow';

export default [
  { groupName: 'shop', module: 'Shop_MWin', bindui: 'shop' },
  { groupName: 'duihuan', module: 'ExchangeWindow', bindui: 'duihuan' },

  { groupName: 'giftbaglaunch', module: 'GiftBagLaunchWindow', bindui: 'libaotoufang' },
] satisfies ModuleRow[];

export const examples = () => ({ shop: 0, duihuan: 1, giftbaglaunch: 0 });
