import { TabSubCtrl } from '@/ui/windows/TabSubCtrl';

// TODO(shop): a stand-in without a panel.
export class Invest_Sub extends TabSubCtrl {}
