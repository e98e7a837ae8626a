/*
 * Keeps the latest answer to message 12500 and works out from it what other features ask about the
 * potions. `parseData` replaces the whole record before announcing it, so listeners already read
 * the new one. Until the first answer the record is null, and the getters fall back to false, 0,
 * undefined or -1.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { Incoming } from '@/core/net/messages';
import { type Provided, provide } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { serviceWith } from '@/core/services/requests';

interface Potion {
  num: number;
  use: number;
  /** Start of the running recovery, in seconds; 0 for none. */
  time: number;
}

interface Privilege {
  init: number;
  yueka: number;
  list: Record<string, Potion>;
}

declare module '@/core/net/messages' {
  interface Messages {
    12500: { request: { type: number; id: number }; answer: Privilege };
  }
}

// TODO(shop): a stand-in with only the requests and records that other features need so far.
/** The potion workshop. */
export class _GongFangService extends serviceWith({ req12500: [12500, 'type', 'id'] }) {
  private amgfData: Privilege | null = null;

  constructor() {
    super();
    this.listenSocketCmd(12500);
  }

  isAmgfUnlock(): boolean {
    return Number(this.amgfData?.init) > 0;
  }

  getAmgfInitTime(): number {
    return Number(this.amgfData?.init ?? 0);
  }

  getBuffInfo(id: number): Potion | undefined {
    return this.amgfData?.list?.[id];
  }

  /**
   * Tested in order: -1 without a record, 3 with `yueka` above 0, 2 when no potion has `num` left,
   * 1 when each potion that has some is in use, otherwise 0.
   */
  iconState(): number {
    if (!this.amgfData) return -1;
    if (this.amgfData.yueka > 0) return 3;
    const charged = Object.values(this.amgfData.list ?? {}).filter(({ num }) => num > 0);
    if (charged.length === 0) return 2;
    return charged.every(({ use }) => Number(use) === 1) ? 1 : 0;
  }

  /**
   * Seconds until the earliest running recovery ends. The table's time is in minutes: a start of
   * 1000 with 30 minutes, at now 2500, leaves 1000 + 1800 - 2500 = 300. Overdue ones count as 0,
   * and so does having none.
   */
  countDown(): number {
    const now = Math.floor(GameService.getServerTime() / 1000);
    const left = Object.entries(this.amgfData?.list ?? {})
      .filter(([, { time }]) => time > 0)
      .map(([id, { time }]) => Math.max(0, time + 60 * (LocalConfig.mGongFang.getAmgfbById(id)?.time ?? 0) - now));
    return left.length > 0 ? Math.min(...left) : 0;
  }

  override parseData(...[cmd, , data]: Incoming<12500>): void {
    this.amgfData = data;
    this.announce(cmd, data);
  }
}

const classes = provide({ _GongFangService });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
