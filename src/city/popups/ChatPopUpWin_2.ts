import { GameService } from '@/core/services/GameService';
import { ServicePopUp, type ServiceRow } from './ServicePopUp';

const KIND = 3;

/** The customer-service pop-up for returning players, who can ask not to see it again. */
export class ChatPopUpWin_2 extends ServicePopUp {
  constructor() {
    super(KIND, { home: 'bg_54', overseas: 'bg54_cht' });
  }

  protected chooseCode({ kftp }: ServiceRow): void {
    this.showAnyOf(kftp);
  }

  protected override close(): void {
    if (this._viewComp.m_n6.selected) GameService.wenJuan.req12721(this.kind);
    super.close();
  }
}
