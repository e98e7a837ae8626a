import { LocalConfig } from '@/config/archive/LocalConfig';
import type { StoryObjectRow } from '@/config/tables/MapStoryConfig';
import { ObjTypeCons } from '@/core/const/ObjTypeCons';
import { GEvent } from '@/core/events/GEvent';
import { MapUtil } from '@/core/geometry/MapUtil';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { PoolManager } from '@/res/pools/PoolManager';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { VtyAstar } from '@/scene/map/VtyAstar';
import type { DragonAction } from '@/scene/objects/DragonAction';
import { StoryEvent } from '../../StoryEvent';
import { fields, num, runRow } from '../script/storyRows';

const LOG = '= > [StoryItem]';
const { OBJTYPE_SPLACE } = ObjTypeCons;
const NO_LISTENER = -1;
const DEFAULT_REACH = 10;
const FULL_SIZE_TYPES = [3, 5, 6, 7];
const FIRST_NPC = { type: 1, id: 101 };

export type StoryView = DragonAction & { id: number };

/** An area in scene pixels; its edges belong to it. */
type StoryRECT = Record<'l' | 't' | 'r' | 'b', number>;

function scaleOf({ id, type }: StoryObjectRow): number {
  const isFirstNpc = num(type) === FIRST_NPC.type && num(id) === FIRST_NPC.id;
  return isFirstNpc || FULL_SIZE_TYPES.includes(num(type)) ? 1 : 0.5;
}

/** A trigger object of the novice story: a square area, a listener and, unless it is a mere zone, a figure. */
export class StoryItem {
  /** What it listens for: a `PARAM_EVT_17_` value of `StoryEvent`, or -1. */
  kind = NO_LISTENER;
  /** Half the size of its area, in cells. */
  private atkLen = 0;
  private logicRECT: StoryRECT | null = null;
  private msgData: StoryObjectRow | null = null;
  /** The player was inside at the last check. */
  private atNear = false;
  /** The square that it blocks, which stays where it is when the object moves. */
  private blocked: [x: number, y: number, half: number] | null = null;

  constructor(readonly itemID: string) {}

  get view(): StoryView | null {
    return GameSceneManager.getObj<StoryView>(this.itemID, OBJTYPE_SPLACE);
  }

  /** Builds it from its rows; a figure that the scene no longer holds is made again. */
  resetView(): void {
    const row = LocalConfig.mMapStory.getStoryEventMsg(this.itemID);
    const label = row && LocalConfig.mMapStory.getEventRunByID(row.biaoqian);
    if (!row || !label) {
      console.warn(`${LOG} object ${this.itemID} has no row or no label row`);
      return;
    }
    this.msgData = row;
    this.kind = label.type === StoryEvent.EVT_17_refl ? num(label.arg1) : NO_LISTENER;
    this.atkLen = num(row.fanwei);
    const [x = 0, y = 0] = fields(row.pos).map((part) => Math.trunc(num(part)));
    if (x === 0 && y === 0) console.log(`${LOG} object ${this.itemID} has no place`);
    else if (row.longgu) this.buildView(row, x, y);
    this.resetPos(x, y);
    this.unblock();
    if (this.kind !== StoryEvent.PARAM_EVT_17_lock) return;
    this.blocked = [x, y, this.atkLen];
    VtyAstar.setDynamicByRectCenter(...this.blocked);
  }

  /** Centres the area on a cell. */
  resetPos(x: number, y: number): void {
    const from = MapUtil.toLocalByXY(x - this.atkLen, y - this.atkLen);
    const to = MapUtil.toLocalByXY(x + this.atkLen, y + this.atkLen);
    this.logicRECT = { l: from.x, t: from.y, r: to.x, b: to.y };
  }

  /** Fires when the player has just entered the area. */
  checkNear(x: number, y: number): void {
    const area = this.logicRECT;
    const isInside = !!area && x >= area.l && x <= area.r && y >= area.t && y <= area.b;
    if (isInside === this.atNear) return;
    this.atNear = isInside;
    if (isInside) this.fire();
  }

  fire(): void {
    runRow(this.msgData?.biaoqian);
  }

  destroy(): void {
    this.unblock();
    GameSceneManager.removeObj(this.itemID, OBJTYPE_SPLACE);
    GEvent.event.notifyEvent(GEvent.HIDE_PORTAL, this.itemID, OBJTYPE_SPLACE);
    this.logicRECT = this.msgData = null;
  }

  private buildView(row: StoryObjectRow, x: number, y: number): void {
    if (this.atkLen === 0 && this.kind === StoryEvent.PARAM_EVT_17_near) {
      projUtils.showTip(gettext('新手01表{0}碰撞范围异常 , 测试重新设定为10', this.itemID));
      this.atkLen = DEFAULT_REACH;
    }
    const known = this.view;
    const view = known ?? PoolManager.getInstance().create<StoryView>(PoolManager.CDragonAction)!;
    view.id = num(this.itemID);
    view.setDStyle(row.longgu);
    view.setPlayScale(scaleOf(row));
    view.position.copyFrom(MapUtil.toLocalByXY(x, y));
    if (!known) GameSceneManager.addObj(view, OBJTYPE_SPLACE);
  }

  private unblock(): void {
    if (this.blocked) VtyAstar.setDynamicByRectCenter(...this.blocked, false);
    this.blocked = null;
  }
}
