import { GEvent } from '@/core/events/GEvent';
import { type Provided, provide } from '@/core/registry';
import { GetTextUtil } from '@/core/text/GetTextUtil';

/** Which timed activities are open. */
export class huodongRule {
  static readonly FUWENG_ID = 2;
  static readonly BAOXIANG_ID = 5;
  private static made: huodongRule | null = null;

  static get I(): huodongRule {
    return (this.made ??= new huodongRule());
  }

  /** Event names by goods id. TODO(activities): the events register their currencies here. */
  private readonly currencyEvents: Record<string, string> = {};
  private _hd_state: Record<number, number> = {};

  setHdState(reply: { list: Record<string, { id: number; type: number }> }): void {
    for (const { id, type } of Object.values(reply.list)) this._hd_state[id] = Number(type);
  }

  /** Raises the event that an activity has registered for its currency. */
  flash_GWHD_HDDJ(itemId: string, count: number): void {
    const event = this.currencyEvents[itemId];
    if (event) GEvent.event.notifyEvent(event, count);
  }

  getHdOpen(id: number): boolean {
    return (this._hd_state[id] ?? 0) > 0;
  }

  isOpen_FuWeng(): boolean {
    return this.getHdOpen(huodongRule.FUWENG_ID);
  }

  /** The box of festival activities. */
  isOpen_baoxiang(): boolean {
    return this.getHdOpen(huodongRule.BAOXIANG_ID);
  }

  /** TODO(activities): 1 to 3 while an event has its own music in the city. */
  getMainMusicTheme(): number {
    return 0;
  }

  tips_FuWeng(): string {
    return GetTextUtil.gettext('活动暂未开启');
  }

  tips_baoxiang(): string {
    return GetTextUtil.gettext('活动暂未开启');
  }
}

const classes = provide({ huodongRule });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
