import { Rectangle } from 'pixi.js';
import { toInt } from '@/config/archive/cells';
import { GConst } from '@/core/const/GConst';
import { EventManager } from '@/core/events/EventManager';
import { GameEvent } from '@/core/events/GameEvent';
import { GameEventDispatcher } from '@/core/events/GameEventDispatcher';
import { GEvent } from '@/core/events/GEvent';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { clock } from '@/engine/clock';
import { VtyAstar } from '../map/VtyAstar';
import { AutoOpenMarks, TOUCH_PAUSE, TOUCH_REACH } from './AutoOpenMarks';
import { EventKind, type EventList, type EventTouch, eventList, isDoorOpen } from './dungeonEvents';
import { EventPoint } from './EventPoint';
import { followPlayer, playEnding } from './eventPlays';
import { currentVariant, OPEN, OPENING, ORDINARY, type Variant, WAITING } from './eventVariants';

/** Cells within which the portal opens. */
const OPENING_REACH = 20;
/** Milliseconds between two openings of the portal. */
const PAUSE = 2000;
const PORTAL_OPENED = 1;

/** The events of the current floor: shows those in view, and touches the one that the player walks up to. */
export abstract class EventField {
  protected variant: Variant = ORDINARY;
  /** The id of the event touched last. */
  protected nowId = 0;
  private events: EventPoint[] = [];
  private readonly marks = new AutoOpenMarks();
  private lastOpening = -Infinity;
  /** The player has reached the door before it was open. */
  private isDoorAwaited = false;
  private readonly view = new Rectangle();
  /** The timer of `lookAgain`; 0 for none. */
  private nextLook = 0;

  reset(): void {
    clock.clear(this.nextLook);
    this.nextLook = 0;
    const { copy } = GameService;
    if (this.variant.message) copy.removeRegistOf(this.variant.message, this.updatePortal, this);
    else EventManager.removeEvent(GEvent.UPDATE_DUNGEONS_EVENT, this.updatePortal, this);
    GameEventDispatcher.remove(GameEvent.SOCKET_CONNECT, this.marks.forgetTouches, this.marks);
    for (const event of this.events) event.hide();
    this.events = [];
    this.isDoorAwaited = false;
    this.marks.reset();
    this.view.copyFrom(Rectangle.EMPTY);
    copy.dungeonsEventInfo = null;
  }

  /** The walk grid of a new map is ready. */
  initChangeScene(): void {
    GameEventDispatcher.regist(GameEvent.SOCKET_CONNECT, this.marks.forgetTouches, this.marks);
    this.variant = currentVariant();
    if (this.variant.message) GameService.copy.registCommand(this.variant.message, this.updatePortal, this);
    else EventManager.addEvent(GEvent.UPDATE_DUNGEONS_EVENT, this.updatePortal, this);
    this.updatePortal(eventList());
  }

  /** The cells in view. */
  onRectChange(view: Rectangle): void {
    this.view.copyFrom(view);
    this.mgrDungeonsEvent();
  }

  /** A pop-up has closed: its event may open again after a while. */
  delayRemoveAutoOpen(): void {
    this.marks.releaseSoon(this.nowId);
  }

  protected abstract onTouch(touch: EventTouch): void;

  protected eventOf(id: number): EventPoint | undefined {
    return this.events.find((event) => event.id === id);
  }

  private updatePortal(list: EventList | null): void {
    if (!list) return;
    const slots = list.sjInfo ?? {};
    const before = this.events;
    for (const event of before) this.retire(event, event.index in slots);
    this.events = [];
    for (const [key, slot] of Object.entries(slots)) {
      const event = new EventPoint(toInt(key));
      Object.assign(event, { sj_type: toInt(slot.sj_type), x: Number(slot.x), y: Number(slot.y) });
      event.lock =
        before.find(({ id, sj_type }) => id === event.id && sj_type === event.sj_type)?.lock ?? Number(slot.lock) > 0;
      if (!this.variant.read(event, slot, list)) continue;
      this.events.push(event);
      VtyAstar.setDynamicBlock(event.x, event.y, true);
    }
    this.mgrDungeonsEvent();
    // Touch the door as soon as it opens: a player who waits beside it doesn't move, so the view won't change.
    const door = this.events.find(({ sj_type, figure }) => sj_type === EventKind.portal && figure);
    if (!door || !this.variant.opensPortal || !isDoorOpen() || GConst.FORCE_15041505) return;
    this.autoOpenEvents(door, this.isDoorAwaited ? OPENING_REACH : TOUCH_REACH);
    this.isDoorAwaited = false;
  }

  /** Takes an event of the previous list away. */
  private retire(event: EventPoint, stillListed: boolean): void {
    const { copy } = GameService;
    if (!stillListed && copy.dungeonsBackInfo && Number(copy.dungeonsBackInfo.arg1) === event.index) {
      copy.dungeonsBackInfo = null;
      playEnding(event, this.variant.lively);
    } else this.leave(event);
  }

  private leave(event: EventPoint): void {
    if (!(this.variant.keepsStatues && event.sj_type === EventKind.blessing)) event.hide();
  }

  private mgrDungeonsEvent(): void {
    // A player who was moved by the server touches nothing before taking a step.
    const mayTouch = !GConst.FORCE_15041505;
    for (const event of this.events) {
      if (!this.view.contains(event.x, event.y)) this.leave(event);
      else if (!event.figure) this.variant.show(event, this.events);
      else if (mayTouch) this.autoOpenEvents(event);
    }
  }

  private autoOpenEvents(event: EventPoint, reach = TOUCH_REACH): void {
    const cell = use('GameSceneManager').getPlayer()?.logicPoint;
    if (!cell) return;
    const distance = (event.x - cell.x) ** 2 + (event.y - cell.y) ** 2;
    const squared = distance <= reach ** 2 ? Math.min(distance, TOUCH_REACH ** 2) : distance;
    if (this.variant.opensPortal && event.sj_type === EventKind.portal && !isDoorOpen()) {
      this.isDoorAwaited ||= squared <= TOUCH_REACH ** 2;
      if (squared <= OPENING_REACH ** 2 && clock.now - this.lastOpening > PAUSE) this.openDoor(event);
    } else if (!this.marks.isMet(event.id, squared, event.sj_type === EventKind.portal) || this.marks.has(event.id)) {
      if (this.variant.lively && event.sj_type === EventKind.choice) followPlayer(event, squared);
    } else if (this.marks.touch(event.id, squared)) this.onTouch(this.variant.touchOf(event));
    else this.lookAgain();
  }

  /** Checks the events once more: a player who waits beside one doesn't move, so the view won't change. */
  private lookAgain(): void {
    if (this.nextLook) return;
    this.nextLook = clock.once(TOUCH_PAUSE, () => {
      this.nextLook = 0;
      this.mgrDungeonsEvent();
    });
  }

  private openDoor(door: EventPoint): void {
    const opened = () => {
      door.loop(OPEN);
      GameService.copy.req12328(PORTAL_OPENED);
    };
    this.lastOpening = clock.now;
    if (door.pose === WAITING) door.playOnce(OPENING, opened);
    else opened();
  }
}
