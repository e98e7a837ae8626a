import { App } from '@/core/App';
import { UILoader } from '@/engine/ui';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { ScreenCover } from './ScreenCover';

/** Covers the screen while a portal carries the player to the next floor. */
export class PortalLoadMask extends ScreenCover<UILoader> {
  constructor() {
    super(new UILoader(), App.FUI_LAYER_LOADING);
    this.mLoad.fit = 'scaleFree';
  }

  showWin(): void {
    this.mLoad.url = cacheCDN.battle().markUrl('meng1.png');
  }

  hideWin(): void {
    this.mLoad.url = '';
    this.hide();
  }
}
