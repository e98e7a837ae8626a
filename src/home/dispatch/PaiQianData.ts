import { DefConst } from '@/core/const/DefConst';
import { GEvent } from '@/core/events/GEvent';
import type { AnswerOf } from '@/core/net/messages';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { PaiQianInfo } from './PaiQianInfo';
import { PaiQianPanelMgr } from './PaiQianPanelMgr';
import { PaiQianState } from './PaiQianPoint';

declare module '@/core/events/GEvent' {
  interface BusEvents {
    PAIQIAN_JUDIANINFO: [];
    /** The answer to a recall. */
    PAIQIAN_ZHAOHUI: [reply: object];
  }
}

/** The dispatch in the floating city's list. */
const ENTRANCE = 8;
const OPEN = 1;

/** State of the dispatch missions, and the red point that follows them. */
export class PaiQianData {
  private static made: PaiQianData | null = null;

  static get Ins(): PaiQianData {
    return (this.made ??= new PaiQianData());
  }

  readonly info = new PaiQianInfo();
  redPointData: AnswerOf<12487> | null = null;
  private isAsked = false;
  private redPointTime = 0;
  /** In seconds of the server's clock: when the first mission is over. */
  private firstEnd = 0;

  get getInfo(): PaiQianInfo {
    return this.info;
  }

  /** Seconds until the first mission is over; 0 when none runs or a reward waits. */
  get getRedPointTime(): number {
    return this.redPointTime;
  }

  reqInfo(): void {
    GameService.paiQian.req12483();
  }

  reqRenWu(id: string, party: Readonly<Record<string, number>>): void {
    GameService.paiQian.req12484(id, party);
  }

  reqCancel(id: string | number): void {
    GameService.paiQian.req12485(id);
  }

  reqGift(id: string | number): void {
    GameService.paiQian.req12486(id);
  }

  updateJuDian(reply: AnswerOf<12483>): void {
    this.info.update(reply);
    GEvent.event.notifyEvent(GEvent.PAIQIAN_JUDIANINFO);
    this.updateRedPoint();
    GEvent.event.notifyEvent(GEvent.PAIQIAN_REDPOINT);
  }

  setRenWu(reply: AnswerOf<12484>): void {
    if ('time' in reply) use('SystemAlert').showTip(gettext('派遣成功'));
    this.reqInfo();
  }

  cancelRenWu(reply: AnswerOf<12485>): void {
    this.reqInfo();
    GEvent.event.notifyEvent(GEvent.PAIQIAN_ZHAOHUI, reply);
  }

  /** The claimed missions don't wait any longer, so they are asked for again. */
  getGift({ list }: AnswerOf<12486>): void {
    this.reqInfo();
    PaiQianPanelMgr.I.setResultData(list);
    PaiQianPanelMgr.I.showResultWin();
  }

  setClick(reply: AnswerOf<12487>): void {
    this.redPointData = reply;
    this.checkOpenPaiQian();
  }

  updateRedPoint(): void {
    const points = Object.values(this.info.point);
    const hasGift = points.some((point) => point.getState === PaiQianState.gift);
    const running = points.filter((point) => point.getState === PaiQianState.doing);
    this.firstEnd = Math.min(...running.map((point) => point.end_time));
    this.redPointTime = hasGift || !running.length ? 0 : this.untilFirst();
    setBadge(hasGift);
  }

  updateRedPointTime(): void {
    if (this.redPointTime <= 0) return;
    // Seconds in the background count too.
    this.redPointTime = this.untilFirst();
    if (this.redPointTime === 0) this.reqInfo();
  }

  private untilFirst(): number {
    return Math.max(0, this.firstEnd - Math.floor(GameService.getServerTime() / 1000));
  }

  /** Marks the dispatch as new until the player has seen its map. */
  checkOpenPaiQian(): void {
    if (!this.redPointData) {
      if (!this.isAsked) GameService.paiQian.req12487(0);
      this.isAsked = true;
      return;
    }
    const { click } = this.redPointData;
    if (click === undefined) return;
    if (Number(click) !== 0) {
      if (isLit()) this.updateRedPoint();
    } else if (!isLit() && use('MijingEvent').unLock(ENTRANCE) === OPEN) setBadge(true);
  }
}

const isLit = (): boolean => Number(GameService.myDetail.redP.redp_dic?.[DefConst.RP_JIAYUAN]) === 1;

function setBadge(lit: boolean): void {
  GameService.myDetail.redP.redPChange(DefConst.RP_JIAYUAN, Number(lit));
}
