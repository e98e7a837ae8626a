import { GEvent } from '@/core/events/GEvent';
import { openModule } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { type Currency, currencies } from '@/ui/widgets/currencies';

const RECHARGE = 3;
const TO_PACKS = 6;

const inBag = (item: number): Currency => ({ amount: () => String(GameService.bag.getItemcountByBaseid(item)) });
const shown = (kind: number): Currency => ({ amount: currencies[kind]!.amount });

/** The currencies of the hub by their codes. Only stones and tapes have a way to more of them. */
export const hubCurrencies: Readonly<Record<number, Currency>> = {
  1: shown(1),
  2: { ...shown(2), open: () => void openModule('giftbaglaunch', RECHARGE) },
  3: shown(3),
  4: inBag(180000),
  5: inBag(171001),
  6: inBag(171002),
  8: inBag(171003),
  15: inBag(210021),
  17: { ...inBag(210023), open: () => GEvent.event.notifyEvent(GEvent.GQBB_CHANGE_PAGE, TO_PACKS) },
};
