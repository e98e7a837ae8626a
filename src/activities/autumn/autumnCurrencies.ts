import { GEvent } from '@/core/events/GEvent';
import type { Currencies } from '@/ui/widgets/currencies';
import { festivalCurrencies, inBag } from '../shared/festivalCurrencies';

const TAPE = 210023;
const TO_PACKS = 6;

/** The currencies of the festival by their codes. Only stones and tapes have a way to more of them. */
export const autumnCurrencies = {
  ...festivalCurrencies,
  17: { ...inBag(TAPE), open: () => GEvent.event.notifyEvent(GEvent.GQBB_CHANGE_PAGE, TO_PACKS) },
} satisfies Currencies;
