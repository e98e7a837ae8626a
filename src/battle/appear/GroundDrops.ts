import { GConst } from '@/core/const/GConst';
import { ObjTypeCons } from '@/core/const/ObjTypeCons';
import { GEvent } from '@/core/events/GEvent';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { TimeBattle } from '@/core/time/TimeBattle';
import { clock } from '@/engine/clock';
import { Tween } from '@/engine/Tween';
import { PoolManager } from '@/res/pools/PoolManager';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { VtyAstar } from '@/scene/map/VtyAstar';
import type { DropItemEvent } from '@/scene/world/DropItemEvent';
import { DropItemFake } from '@/scene/world/DropItemFake';
import { centreOf } from '../actor';
import { GainTexts } from './GainTexts';

const KIND = ObjTypeCons.OBJTYPE_DROPITEMEVENT;
const Mode = { vanish: 0, show: 1, pickedUp: 2 } as const;
/** From this quality on a drop never expires, and counts for the sound of its burst. */
const PRECIOUS = 5;
const SOUNDING_QUALITIES: readonly number[] = [6, 7];
const BURST_TIME = 100;
const SORT_DELAY = 2000;
/** A drop's origin lies this far above its cell. */
const LIFT = 110;

/** What the server says about one item on the ground. */
export interface DropEvent {
  id: number;
  goodsid: number;
  count: number;
  x: number;
  y: number;
  isShow: number;
  /** The cell that it is thrown from. */
  make_x: number;
  make_y: number;
  /** Epoch milliseconds; 0 for never. */
  disappear: number;
  quality: number;
  is_drop: boolean;
  /** How many copies the pile shows. */
  is_num: number;
}

declare module '@/core/events/GEvent' {
  interface BusEvents {
    DROP_ITEM: [id: number];
  }
}

/** The life of the items on the ground: thrown one a frame, expired, picked up. */
export class GroundDrops {
  private queue: DropEvent[] = [];
  /** When drops expire, by their ids. */
  private readonly expiry = new Map<number, number>();
  private bestOfBurst = 0;
  private sortTimer = 0;
  private readonly texts = new GainTexts();

  take(event: DropEvent): void {
    const isCoin = event.goodsid === GConst.ITEM_COIN_FN;
    if (event.is_drop && !isCoin) {
      this.queue.push(event);
      clock.onFrame(this.step, this);
    } else if (event.isShow !== Mode.show) {
      // It may still wait for its turn to appear.
      this.queue = this.queue.filter(({ id }) => id !== event.id);
      this.itemEventHide(event.id, event.isShow);
    } else if (isCoin) {
      this.texts.showCoins(event.count);
    } else {
      this.itemEventCreate(event);
    }
  }

  /** What still waits belongs to the map that was left. */
  forget(): void {
    this.queue.length = 0;
    this.expiry.clear();
  }

  private step(): void {
    const event = this.queue.shift();
    if (event?.isShow === Mode.show) {
      this.itemEventCreate(event);
      if (event.disappear > 0 && !(event.quality >= PRECIOUS)) this.expiry.set(event.id, event.disappear);
    } else if (event) {
      this.hideMarked(event.id, event.isShow);
    }
    if (this.expiry.size) this.expire();
    if (!this.queue.length && !this.expiry.size) clock.offFrame(this.step, this);
  }

  private expire(): void {
    const now = GameService.myDetail.myDetail.getServerTime().getTime() || clock.wall();
    for (const [id, end] of this.expiry) if (end < now) this.hideMarked(id, Mode.vanish);
  }

  private itemEventCreate(event: DropEvent): void {
    const { id, x, y, make_x, make_y, quality } = event;
    clock.clear(this.sortTimer);
    this.sortTimer = clock.once(SORT_DELAY, this.sort, this);
    if (GameSceneManager.getObj(id, KIND)) return;

    const drop = PoolManager.getInstance().create<DropItemEvent>(PoolManager.CDropItemEvent)!;
    if (GConst.DROP_MODE === 0) DropItemFake.makeClone(event);
    drop.restart();
    drop.num = event.count;
    drop.id = id;
    drop.logicPoint.set(x, y);
    drop.setItem(id, event.goodsid, event.disappear, quality);
    if (quality >= PRECIOUS) {
      this.bestOfBurst = Math.max(this.bestOfBurst, quality);
      TimeBattle.I.delay(BURST_TIME, this.soundBurst, this, TimeBattle.BAO_ZB);
    }
    drop.alpha = VtyAstar.isAlpha(drop.logicPoint) ? 0.5 : 1;
    const start = centreOf(make_x, make_y);
    drop.position.set(start.x, start.y - LIFT);
    drop.getChildByLabel('effect')?.removeFromParent();
    GameSceneManager.assets.addDropItemEvent(drop, id, x, y, false);
    const goal = centreOf(x, y);
    if (event.is_drop && (x !== make_x || y !== make_y)) drop.playAnimation(goal.x, goal.y - LIFT);
    else drop.bob();
  }

  /** Takes its marker off the minimaps too. */
  private hideMarked(id: number, mode: number): void {
    this.itemEventHide(id, mode);
    GEvent.event.notifyEvent(GEvent.DROP_ITEM, id);
  }

  private itemEventHide(id: number, mode: number): void {
    this.expiry.delete(id);
    const drop = GameSceneManager.getObj(id, KIND) as DropItemEvent | null;
    if (drop) {
      Tween.removeTweens(drop);
      if (mode === Mode.pickedUp) this.texts.showPickUp(drop);
    }
    DropItemFake.delClone(String(id));
    GameSceneManager.removeObj(id, KIND);
  }

  private soundBurst(): void {
    const best = this.bestOfBurst;
    this.bestOfBurst = 0;
    if (SOUNDING_QUALITIES.includes(best)) use('GameSoundManager').I.playSND(`baozb_${best}`);
  }

  private sort(): void {
    GameSceneManager.assets.sortDropItemEvent();
  }
}
