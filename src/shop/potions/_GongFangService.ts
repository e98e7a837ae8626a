/*
 * Keeps the latest answer about the potions and derives the red point, the icon state and the
 * times left from it. `parseData` replaces the record as a whole and sets the red point before it
 * announces the answer, so listeners read the new state. Requests go through `req12500`, which
 * holds back refreshes alone. Until the first answer, the readers fall back to null, 0 or
 * NO_RECORD.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { WorkshopBuffRow } from '@/config/tables/GongFangConfig';
import { Cmd, type Incoming } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { send, serviceWith } from '@/core/services/requests';
import { projUtils } from '@/core/util/projUtils';
import { clock } from '@/engine/clock';
import { potionMessages } from './potionMessages';
import { type Potion, PotionRequest, type Privilege } from './potionRules';

const Icon = { NO_RECORD: -1, UNUSED: 0, IN_USE: 1, EMPTY: 2, MONTH_CARD: 3 } as const;
const REFRESH_PAUSE = 2000;
const DEFAULT_RECOVERY_MINUTES = 60;
const DEFAULT_PERIOD_MINUTES = 3 * 24 * 60;

const isCharged = ({ num }: Potion) => Number(num) > 0;

/** The potion privilege: three potions whose charges recover, or that a month card keeps in effect. */
export class _GongFangService extends serviceWith(potionMessages) {
  redPoint = false;
  private amgfData: Privilege | null = null;
  /** A refresh is outstanding. */
  private res = false;
  /** When a refresh was last repeated. */
  private cd = 0;

  private get potions(): [id: string, potion: Potion][] {
    return Object.entries(this.amgfData?.list ?? {});
  }

  /** Asks for the potion privilege, or changes it, see `PotionRequest`. */
  req12500(type: number, id: number): void {
    if (type === PotionRequest.REFRESH) {
      // The first refresh goes out at once; while it is outstanding, repeats must pass `cdCheck`.
      // An answer clears `res` even when it carries no data, and a lost answer delays refreshes
      // without blocking them.
      if (this.res && !this.cdCheck()) return;
      this.res = true;
    }
    send(Cmd[12500], { type, id });
  }

  override parseData(...[cmd, , data]: Incoming<12500>): void {
    this.res = false;
    if (!data) return;
    this.amgfData = data;
    // A first visit raises the red point on either page; charges raise it only without a month
    // card.
    this.redPoint =
      Number(data.dianji) === 0 || (this.getPage() === 0 && this.potions.some(([, one]) => isCharged(one)));
    this.announce(cmd, data);
  }

  /**
   * Reports a missing record but still returns null, so callers have to handle that.
   */
  getAmgfData(): Privilege | null {
    if (!this.amgfData) {
      projUtils.showTip('12500 data is null!');
      console.error('= > [_GongFangService] 12500 data is null!');
    }
    return this.amgfData;
  }

  isAmgfUnlock(): boolean {
    return this.getAmgfInitTime() !== 0;
  }

  getAmgfInitTime(): number {
    return Number(this.amgfData?.init ?? 0);
  }

  getBuffInfo(id: number): Potion | null {
    const potion = this.amgfData?.list?.[id] ?? null;
    // The tip appears only when a record lacks the id; before the first answer null is returned
    // silently.
    if (this.amgfData && !potion) projUtils.showTip(`has not buff info!---${id}`);
    return potion;
  }

  /**
   * The order matters: a month card outranks the charges. If one charged potion has `use` 0 the
   * result is UNUSED, and IN_USE needs every charged potion to have another value.
   */
  iconState(): number {
    if (!this.amgfData) return Icon.NO_RECORD;
    if (this.getPage() === 1) return Icon.MONTH_CARD;
    const charged = this.potions.filter(([, one]) => isCharged(one));
    if (charged.length === 0) return Icon.EMPTY;
    return charged.some(([, { use }]) => Number(use) === 0) ? Icon.UNUSED : Icon.IN_USE;
  }

  /** 1 while the month-card privilege is held. */
  getPage(): 0 | 1 {
    // Without a record the number is NaN, which is not above 0, so the page is 0.
    return Number(this.amgfData?.yueka) > 0 ? 1 : 0;
  }

  /** Seconds until a recovery that began at `time` ends. */
  getLeftTime(row: WorkshopBuffRow | undefined, time: number): number {
    // A `time` of 60 minutes gives 3600 seconds; begun at 1000 and read at 1600, 3000 are left.
    // The limits below keep the result from exceeding the period when the start lies ahead of the
    // clock, and from falling under 0 once it is over.
    const period = 60 * Number(row?.time ?? DEFAULT_RECOVERY_MINUTES);
    const left = Number(time) + period - Math.ceil(GameService.getServerTime() / 1000);
    return Math.max(0, Math.min(period, left));
  }

  /** Seconds until the soonest recovery; 0 when none runs. */
  countDown(): number {
    // A kept value of 0 stands for none yet and gives way to the next time, so 0, 90 and 40 give
    // 40.
    return this.potions
      .filter(([, { time }]) => Number(time) > 0)
      .map(([id, { time }]) => this.getLeftTime(LocalConfig.mGongFang.getAmgfbById(id), time))
      .reduce((kept, left) => (kept === 0 || kept > left ? left : kept), 0);
  }

  /** Seconds left of the limited period that began with the unlock. */
  getTimeLimit(): number {
    if (!this.amgfData) return 0;
    // Without a configured time the period is 4320 minutes, or 259,200 seconds.
    const period = 60 * Number(LocalConfig.mGongFang.getAmgfById()?.time ?? DEFAULT_PERIOD_MINUTES);
    return Math.max(0, this.getAmgfInitTime() + period - Math.floor(GameService.getServerTime() / 1000));
  }

  /**
   * More than a check: a call that passes also starts the next pause, so it belongs directly
   * before a send.
   */
  private cdCheck(): boolean {
    if (clock.now - this.cd < REFRESH_PAUSE) return false;
    this.cd = clock.now;
    return true;
  }
}
