/*
 * Places guide figures and a portal on the map and walks the figures to given cells. Both setData
 * and place look a figure up by its id first, so a known one is reused. The ids and tweens are
 * remembered here, because destroy has to take everything off the map again.
 */
import type { PointData } from 'pixi.js';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { ObjTypeCons } from '@/core/const/ObjTypeCons';
import { GEvent } from '@/core/events/GEvent';
import { AvatarCons } from '@/core/geometry/AvatarCons';
import { MapUtil } from '@/core/geometry/MapUtil';
import { Tween } from '@/engine/Tween';
import { PoolManager } from '@/res/pools/PoolManager';
import { GameSceneManager } from '@/scene/GameSceneManager';
import type { DragonAction } from '@/scene/objects/DragonAction';
import type { ScenePortal } from '@/scene/objects/ScenePortal';
import { Info_Scene_Npc } from '@/scene/records/Info_Scene_Npc';
import { entriesOf } from '../../plot/lineText';
import { NEvent } from '../NEvent';

type Figure = DragonAction & { id: number };

const { OBJTYPE_GUILD, OBJTYPE_GUILD_PROTAL } = ObjTypeCons;
const NPC_START = { x: 164, y: 267 };
const PORTAL = { id: 1012, clothtid: 4000 };
/** By map. */
const PORTAL_CELLS: Readonly<Record<number, PointData | undefined>> = {
  9001: { x: 987, y: 152 },
  9002: { x: 553, y: 163 },
};

const figureOf = (id: number) => GameSceneManager.getObj<Figure>(id, OBJTYPE_GUILD);

/** What the older guide puts on the map: NPCs that walk, monsters and the portal. The server knows none of them. */
export class NewGuildMove {
  /**
   * Ids put on the map by place; destroy removes exactly these and the portal.
   */
  private readonly placed = new Set<number>();
  private walks: Tween[] = [];

  /** `moves` are entries "id;direction;x;y". */
  setData(moves: string, ms: number): void {
    // The entry "12;3;40;60" walks figure 12 in direction 3 to cell (40, 60). A figure not yet on
    // the map is placed at NPC_START first, and an id without a monster row is skipped. All
    // entries share one duration, so figures with longer ways walk faster.
    for (const entry of entriesOf(moves)) {
      const [id = 0, direction = 0, x = 0, y = 0] = entry.map(Number);
      const figure = figureOf(id) ?? this.place(id, NPC_START);
      if (figure) this.walk(figure, direction, MapUtil.toLocalByXY(x, y), ms);
    }
  }

  /** Null when the monster table has no such row. */
  place(id: number, cell: PointData): Figure | null {
    const row = LocalConfig.mBoss.getMonsterByid(id);
    if (!row) return null;
    const known = figureOf(id);
    const figure = known ?? PoolManager.getInstance().create<Figure>(PoolManager.CDragonAction)!;
    figure.id = id;
    figure.setDStyle(row.clothtid);
    figure.position.copyFrom(MapUtil.toLocalByXY(cell.x, cell.y));
    // A known figure has just been given its style and position again; adding it once more would
    // register it twice.
    if (!known) GameSceneManager.addObj(figure, OBJTYPE_GUILD);
    this.placed.add(id);
    return figure;
  }

  addPortal(map: number): void {
    const cell = PORTAL_CELLS[map];
    // Does nothing on a map without a portal cell, or when the portal already stands.
    if (!cell || GameSceneManager.getObj(PORTAL.id, OBJTYPE_GUILD_PROTAL)) return;
    const portal = PoolManager.getInstance().create<ScenePortal>(PoolManager.CScenePortal)!;
    portal.setInfo(Object.assign(new Info_Scene_Npc(), PORTAL, cell));
    GameSceneManager.addObj(portal, OBJTYPE_GUILD_PROTAL);
  }

  removePortal(): void {
    GameSceneManager.removeObj(PORTAL.id, OBJTYPE_GUILD_PROTAL);
  }

  destroy(): void {
    // Walks are stopped before their figures are removed, so that no tween goes on moving a figure
    // that has left the map.
    for (const walk of this.walks.splice(0)) walk.stop();
    for (const id of this.placed) GameSceneManager.removeObj(id, OBJTYPE_GUILD);
    this.placed.clear();
    this.removePortal();
  }

  private walk(figure: Figure, direction: number, { x, y }: PointData, ms: number): void {
    const arrive = () => {
      figure.playAction(AvatarCons.ACTION_IDLE, direction);
      GEvent.event.notifyEvent(NEvent.UPDATE_ENEMYPOSITION);
    };
    figure.playAction(AvatarCons.ACTION_WALK, direction);
    // The override replaces a walk still running on the same figure, so a new order starts from
    // where the figure stands.
    this.walks.push(Tween.get(figure, { override: true }).to({ x, y }, ms).call(arrive));
  }
}
