import { LocalConfig } from '@/config/archive/LocalConfig';
import { openModule } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { UrlManager } from '@/res/urls/UrlManager';
import { type Currencies, type Currency, currencies } from '@/ui/widgets/currencies';

const RECHARGE = 3;

/** An item as a currency. */
export const inBag = (item: number): Currency => ({
  amount: () => String(GameService.bag.getItemcountByid(item)),
});

/** The same with the item's own icon. */
export const withIcon = (item: number): Currency => ({
  ...inBag(item),
  picture: () => UrlManager.getItemSmallIconUrl(LocalConfig.getItemLInfo(item)?.displayid ?? 0),
});

const shown = (kind: keyof typeof currencies): Currency => ({ amount: currencies[kind].amount });

/** What the currency bars of all festivals know. Only stones have a way to more of them. */
export const festivalCurrencies = {
  1: shown(1),
  2: { ...shown(2), open: () => void openModule('giftbaglaunch', RECHARGE) },
  3: shown(3),
  4: inBag(180000),
  5: inBag(171001),
  6: inBag(171002),
  8: inBag(171003),
  15: inBag(210021),
} satisfies Currencies;
