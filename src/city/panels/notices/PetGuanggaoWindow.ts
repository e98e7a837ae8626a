/*
 * Shows one of several pet skill adverts, whose number selects both the picture and the tab that
 * the button opens.
 */
import { openTarget } from '@/core/openModule';
import { AdvertWindow } from './AdvertWindow';

/** The pet-skill window's tab of advert 0. */
const FIRST_TAB = 52;

/** Advertises a pet skill. */
export class PetGuanggaoWindow extends AdvertWindow {
  private advert = 0;

  constructor() {
    super('tc2');
  }

  override initModule(advert: number): void {
    super.initModule(advert);
    this.setData(advert);
  }

  /**
   * Advert 2 shows picture tc2_2, and follow then opens tab 2 + 52 = 54.
   */
  setData(advert: number): void {
    this.advert = Number(advert);
    this.showPicture(`tc2_${this.advert}`);
  }

  protected follow(): void {
    openTarget('petskill', this.advert + FIRST_TAB);
  }
}
