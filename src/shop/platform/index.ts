/*
 * Registers the gift service and both windows, and types the registry from the same object.
 */
import { type Provided, provide } from '@/core/registry';
import { _WxGiftService } from './_WxGiftService';
import { WxGift } from './WxGift';
import { XiazaiWindow } from './XiazaiWindow';

const classes = provide({ _WxGiftService, WxGift, XiazaiWindow });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
