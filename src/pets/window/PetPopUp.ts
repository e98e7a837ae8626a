import type { UIComponent } from '@/engine/ui';
import { PopUpWin } from '@/ui/windows/PopUpWin';
import { PACKAGE, type Picture } from './petViews';

/** A pop-up with pictures from the pets' folder. */
export class PetPopUp<V extends UIComponent> extends PopUpWin<V> {
  protected readonly picture: Picture = (name) => name && this.loadUIPng(PACKAGE, name);
}
