import type { ModuleRow } from '@/ui/ModuleRow';

export default [
  { groupName: 'giftbaglaunch', module: 'GiftBagLaunchWindow', bindui: 'libaotoufang' },
] satisfies ModuleRow[];

export const examples = () => ({ giftbaglaunch: 0 });
