/*
 * Shows a fixed picture, set once in the constructor, and leads to the first-charge module.
 */
import { openModule } from '@/core/openModule';
import { AdvertWindow } from './AdvertWindow';

/** Advertises the first-charge gift. */
export class ScGuanggaoWindow extends AdvertWindow {
  constructor() {
    super('tc1');
    this.showPicture('tc1');
  }

  protected follow(): void {
    openModule('firstCharge');
  }
}
