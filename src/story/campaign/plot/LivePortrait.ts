import type { Container } from 'pixi.js';
import { clock } from '@/engine/clock';
import { LihuiItem } from '@/ui/widgets/LihuiItem';

const PLACE = { x: 640, y: 840, scale: 0.35 };
/** The one action after which the portrait idles. */
const ENTRANCE = 'donghua_1';
const IDLE = 'idle';
/** An action counts as played after this long: a portrait that fails to load reports no end. */
const LONGEST_ACTION = 10_000;

/** The animated portrait of a campaign plot. */
export class LivePortrait {
  private readonly _lihuiItem: LihuiItem;
  private lastLongguInfo: { lgid: string; action_name: string; times: number } | null = null;
  private onPlayed: (() => void) | null = null;
  private limit: number | undefined;

  constructor(place: Container) {
    this._lihuiItem = new LihuiItem(place);
  }

  /** Takes "portrait;parts;action;times". True when the action has begun and `onPlayed` will follow its end. */
  show(value: string, onPlayed: () => void): boolean {
    const [lgid = '', parts = '0', action = '', count] = value.split(';');
    const times = Number(count) || 0;
    const last = this.lastLongguInfo;
    this.stopWaiting();
    if (last?.lgid === lgid && action && last.action_name === action && times && last.times === times) return false;
    this.clear();
    if (!lgid) return false;
    const item = this._lihuiItem;
    const isTimed = times > 0 && !!action && action !== IDLE;
    this.lastLongguInfo = { lgid, action_name: action, times };
    if (action && action !== ENTRANCE && action !== IDLE) item.setIDLE_actName('');
    item.preload(lgid, parts, PLACE.x, PLACE.y, PLACE.scale, null, null, null, 1, action || IDLE, times);
    if (!isTimed) return false;
    this.onPlayed = onPlayed;
    this.limit = clock.once(LONGEST_ACTION, this.played, this);
    item.setPlayActionDoneFun(this.played, this);
    return true;
  }

  clear(): void {
    this.stopWaiting();
    this.lastLongguInfo = null;
    this._lihuiItem.recly();
  }

  private played(): void {
    const { onPlayed, lastLongguInfo: last } = this;
    this.stopWaiting();
    if (last?.action_name === ENTRANCE) Object.assign(last, { action_name: IDLE, times: 0 });
    onPlayed?.();
  }

  private stopWaiting(): void {
    clock.clear(this.limit);
    this.onPlayed = null;
  }
}
