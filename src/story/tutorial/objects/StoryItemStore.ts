/*
 * Keeps the novice story's trigger objects by id and fires them when the player comes near, a boss
 * update arrives or a fight reaches its mark. `createItem` files an object under the listener kind
 * that its rows give it, and the checks walk the list of that kind. The store also moves and
 * animates figures for the script; these actions take the id of a row, `next`, to run when they
 * end. Every change of a list goes through `file`, which keeps `MapStoryManager` informed of its
 * length.
 */
import { ObjTypeCons } from '@/core/const/ObjTypeCons';
import { GEvent } from '@/core/events/GEvent';
import { AvatarCons } from '@/core/geometry/AvatarCons';
import { MapUtil } from '@/core/geometry/MapUtil';
import { use } from '@/core/registry';
import { clock } from '@/engine/clock';
import { Tween } from '@/engine/Tween';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { StoryEvent } from '../../StoryEvent';
import { ZYEvent } from '../../ZYEvent';
import { fields, num, runRow } from '../script/storyRows';
import { partyMember } from './party';
import { StoryItem, type StoryView } from './StoryItem';

const LOG = '= > [StoryItemStore]';
const { PARAM_EVT_17_near: NEAR, PARAM_EVT_17_call: CALL, PARAM_EVT_17_4_Fight: FIGHT } = StoryEvent;
const KEEP_FACING = -1;
const RELATIVE = 0;

/** Owns the trigger objects of the novice story, and fires their listeners. */
export class StoryItemStore {
  private static made: StoryItemStore | null = null;
  private readonly _actItem = new Map<string, StoryItem>();
  /** By listener kind. A list is replaced, not changed, since a listener's row may create and remove objects. */
  private readonly listeners: Record<number, readonly StoryItem[]> = { [NEAR]: [], [CALL]: [], [FIGHT]: [] };

  static get I(): StoryItemStore {
    return (StoryItemStore.made ??= new StoryItemStore());
  }

  private constructor() {
    // The private constructor and the cached instance make this a single registration; `clean`
    // empties the store but leaves it in place.
    ZYEvent.event.regist(ZYEvent.XINSHOU_UPDATE_BOSS, this.checkCall, this);
  }

  /** An object that exists is rebuilt in place. */
  createItem(_debugStyle: string, id: string): void {
    const item = this._actItem.get(id) ?? new StoryItem(id);
    this._actItem.set(id, item);
    // `resetView` may change the kind, so the old one is read first to find the list that the
    // object must leave. A new object starts at -1, which has no list.
    const before = item.kind;
    item.resetView();
    if (before !== item.kind) this.removeEvt(item, before);
    const list = this.listeners[item.kind];
    if (list && !list.includes(item)) this.file(item.kind, [...list, item]);
    GEvent.event.notifyEvent(GEvent.UPDATE_ENEMYPOSITION);
  }

  removeItem(id: string): void {
    const item = this._actItem.get(id);
    if (!item) {
      console.log(`${LOG} there is no object ${id} to remove`);
      GameSceneManager.removeObj(num(id), ObjTypeCons.OBJTYPE_SPLACE);
      return;
    }
    // The object leaves its list and the map before `destroy` sends its event, so a handler that
    // asks the store no longer finds it.
    this.removeEvt(item, item.kind);
    this._actItem.delete(id);
    item.destroy();
  }

  clean(): void {
    for (const item of this._actItem.values()) item.destroy();
    this._actItem.clear();
    for (const kind of [NEAR, CALL, FIGHT]) this.file(kind, []);
  }

  resetView(): void {
    for (const item of this._actItem.values()) item.resetView();
  }

  getStoryItemView(id: string): StoryView | null {
    return this._actItem.get(id)?.view ?? null;
  }

  /** The player stands at that scene pixel. */
  checkNear(x: number, y: number): void {
    // The walk holds on to this array, so a row that adds or removes objects meanwhile can't shift
    // the indices.
    const items = this.listeners[NEAR]!;
    for (let i = items.length - 1; i >= 0; i--) items[i]!.checkNear(x, y);
  }

  /** A unit is down to half of its life. */
  checkFight(): void {
    this.fireAll(FIGHT);
  }

  /** `face` 1 turns it right, -1 left. */
  moveByID(id: string, action: string, face: number, x: number, y: number, ms: number, next: string): void {
    // The trigger area jumps to the goal at once, while the figure is still on its way.
    this._actItem.get(id)?.resetPos(x, y);
    const view = this.getStoryItemView(id);
    if (!view) {
      // Without a figure the script still waits as long as the move would have taken, which keeps
      // its timing.
      clock.once(ms, () => runRow(next));
      return;
    }
    const goal = MapUtil.toLocalByXY(x, y);
    view.flashFace(face);
    view.playAction(action);
    Tween.get(view).to({ x: goal.x, y: goal.y }, ms, 'sineIn').call(runRow, null, next);
  }

  playByID(id: string, action: string, next: string): void {
    if (!this._actItem.has(id)) return;
    const view = this.getStoryItemView(id);
    if (view) {
      view.playAction(action, KEEP_FACING, runRow, null, next);
      return;
    }
    console.log(`${LOG} object ${id} has no figure to play`, action);
    runRow(next);
  }

  /** Runs a party member to a cell; `spec` is "member;mode;x;y;milliseconds". */
  makeAct_Queue(spec: string, next: string): void {
    // With "2;0;3;-1;500" and the player at cell (10, 20), the second member runs to (13, 19) in
    // 500 ms; any mode but 0 takes x and y as the cell itself.
    const [slot = 0, mode = 0, x = 0, y = 0, ms = 0] = fields(spec).map(num);
    const actor = partyMember(slot);
    if (!actor) {
      console.warn(`${LOG} there is no party member to move:`, spec);
      return;
    }
    const from = mode === RELATIVE ? GameSceneManager.getPlayerLogicPoint() : { x: 0, y: 0 };
    const cell = { x: from.x + x, y: from.y + y };
    const goal = MapUtil.toLocal(cell);
    Tween.removeTweens(actor);
    // The direction needs the old `logicPoint`, so it is worked out before the next lines set both
    // points to the goal, ahead of the visible run.
    actor.playAction(AvatarCons.ACTION_RUN, MapUtil.getDirByPoint(actor.logicPoint, cell));
    actor.logicPoint.copyFrom(cell);
    actor.localPoint.copyFrom(goal);
    Tween.get(actor).to({ x: goal.x, y: goal.y }, ms).call(runRow, null, next);
  }

  private checkCall(): void {
    this.fireAll(CALL);
  }

  private fireAll(kind: number): void {
    // `toReversed` makes a copy, so the newest object fires first and the stored order stays as it
    // is.
    for (const item of this.listeners[kind]!.toReversed()) item.fire();
  }

  private removeEvt(item: StoryItem, kind: number): void {
    const others = this.listeners[kind]?.filter((one) => one !== item);
    if (others) this.file(kind, others);
  }

  private file(kind: number, items: readonly StoryItem[]): void {
    this.listeners[kind] = items;
    use('MapStoryManager').flashEvtListen(kind, items.length);
  }
}
