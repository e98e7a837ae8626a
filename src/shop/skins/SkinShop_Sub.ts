import { TabSubCtrl } from '@/ui/windows/TabSubCtrl';

// TODO(shop): a stand-in without a panel.
export class SkinShop_Sub extends TabSubCtrl {}
