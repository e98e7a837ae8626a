/*
 * Chooses which service code the customer-service pop-up shows, by the edition and the host of the
 * client.
 */
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { ServicePopUp, type ServiceRow } from './ServicePopUp';

const KIND = 2;

/** The customer-service pop-up for all players. */
export class ChatPopUpWin extends ServicePopUp {
  constructor() {
    super(KIND, { home: 'bg40', overseas: 'bg40_cht' });
  }

  /**
   * Overseas, an empty `hwtp` leaves the pop-up without a code.
   */
  protected chooseCode({ kftp, wxtp, hwtp }: ServiceRow): void {
    if (!WebParamInfo.VER_HaiWai) this.showAnyOf(WebParamInfo.myWinAPI ? wxtp : kftp);
    else if (hwtp) this.showCode(`${hwtp}_cht`);
  }
}
