import { _WxGiftService } from './_WxGiftService';
import { WxGift } from './WxGift';
import { XiazaiWindow } from './XiazaiWindow';
import { type Provided, provide } from '@/core/registry';

const classes = provide({ _WxGiftService,WxGift,XiazaiWindow });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
