/*
 * Hands the echo window, the unlock check and the lobby to the registry, with their types.
 */
import { type Provided, provide } from '@/core/registry';
import { JuewangTip } from './JuewangTip';
import { MijingEvent } from './MijingEvent';
import { MijingWin } from './MijingWin';

const classes = provide({ JuewangTip, MijingEvent, MijingWin });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
