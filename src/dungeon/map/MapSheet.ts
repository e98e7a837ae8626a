/*
 * Keeps a map picture, its icons and its fog in step with the scene, as the common base of two map
 * views. `initMap` loads the grid first, then sizes the sheet, sets the picture and asks for the
 * fog's stamp; `initFog` ends that chain by drawing the icons through `setMap`. `mapWidth` is the
 * gate for all of this: while it is 0, the methods that convert scene pixels return early. Server
 * messages and bus events then change single icons, which `SDMMANAGE` finds by name on the two
 * layers. A scene entry runs `clear` and starts the chain again, and `destroy` ends it for good.
 */
import type { Container, PointData, Texture } from 'pixi.js';
import { GConst } from '@/core/const/GConst';
import { ObjTypeCons } from '@/core/const/ObjTypeCons';
import { GEvent } from '@/core/events/GEvent';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { clock } from '@/engine/clock';
import type { UIComponent, UILoader } from '@/engine/ui';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { LP_MapConfig } from '@/res/packs/LP_MapConfig';
import { PoolManager } from '@/res/pools/PoolManager';
import { ResManager } from '@/res/pools/ResManager';
import { UrlManager } from '@/res/urls/UrlManager';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { HpPos } from '@/scene/HpPos';
import { LifeState } from '@/scene/records/LifeState';
import type { ItemEventValues } from '@/scene/service/sceneMessages';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import type { FogTile } from './FogTile';
import type { ModuleItem } from './ModuleItem';
import { currentMapRow } from './mapNames';
import { type IconSheet, OWN_MARKER, SDMMANAGE, toMapX, toMapY } from './SDMMANAGE';

/** The children that both maps draw on, from the bottom up. */
export interface SheetView {
  readonly m_daditu: UILoader;
  readonly m_icon: UIComponent;
  readonly m_miwu: UIComponent;
  readonly m_arm: UIComponent;
}

const { OBJTYPE_SERVER, OBJTYPE_DROPITEMEVENT } = ObjTypeCons;
/**
 * Shortest time between two looks at the number of scene objects while the player moves.
 */
const COUNT_PERIOD = 300;
const CORPSE_TIME = 2000;
const PICKED = 2;
const THIEF_APPEARS = 1;
export const THIEF_ESCAPE_TIME = 1000;
/**
 * Life states in which a unit's icon is hidden at once and its object leaves the scene after
 * `CORPSE_TIME`.
 */
const FALLEN: readonly number[] = [LifeState.KILLED, LifeState.VANISHING];

const sceneId = (): number => Number(GameService.scene.mySceneInfo?.sceneid ?? 0);

/** What the minimap and the full map share: the picture, the icons and the fog, kept in step with the scene. */
export abstract class MapSheet extends ScreenPart implements IconSheet {
  /**
   * Icons here lie under the fog, those on `top` above it.
   */
  readonly lower: Container;
  readonly top: Container;
  miniMapW = 0;
  miniMapH = 0;
  /** Scene pixels; 0 until the map's grid is loaded. */
  mapWidth = 0;
  mapHeight = 0;
  /**
   * Null until the stamp has loaded, and again after each `clear`.
   */
  protected fog: FogTile | null = null;
  /** The own position in map pixels. */
  protected readonly own: PointData = { x: -1, y: -1 };
  private readonly marker: ModuleItem;
  /**
   * Timers that have not fired yet, so that `clear` can cancel them.
   */
  private readonly pending = new Set<number>();
  /**
   * The scene that `initMap` last ran for; `get1500` compares it with the current one.
   */
  private shownScene = 0;
  private objectCount = 0;
  private lastCount = 0;
  private isDestroyed = false;

  constructor(
    protected readonly sheet: SheetView,
    readonly moduleKey: string,
  ) {
    super();
    this.lower = sheet.m_icon;
    this.top = sheet.m_arm;
    // The result is null only for a destroyed layer. The name `OWN_MARKER` makes `cleanMonster`
    // pass this icon over, so it survives scene changes and `destroy` has to recycle it itself.
    this.marker = SDMMANAGE.addMiniMapItem(this.lower, OWN_MARKER, this.retain('dt_0.png'), 0, 0)!;
    // It stays above the icons that are added later.
    this.marker.zIndex = 1;
  }

  /** Sets `miniMapW` and `miniMapH` for the scene's size. */
  protected abstract layOut(): void;
  protected abstract makeFog(): FogTile;
  protected abstract updateMapName(): void;
  /** The own marker has been put at `own`. */
  protected abstract follow(hasMoved: boolean): void;
  protected abstract onThiefEscapes(id: number): void;

  override initEvent(): void {
    super.initEvent();
    const { eL } = this;
    const { scene, copy, zhanyi } = GameService;
    eL.addNotifyEvent(GEvent.EVENT_UPDATE_MYPOSITION, this.upDataMyPoint);
    eL.addNotifyEvent(GEvent.UPDATE_ENEMYPOSITION, this.setMonster);
    eL.addNotifyEvent(GEvent.HIDE_PORTAL, this.removeIcon);
    eL.addNotifyEvent(GEvent.HIDE_FRIEND, this.hideIcon);
    eL.addNotifyEvent(GEvent.DROP_ITEM, this.removeDropIcon);
    eL.addServicCommand(Cmd[12327], this.onBzxtShow, scene);
    eL.addServicCommand(Cmd[1513], this.get1513, scene);
    eL.addServicCommand(Cmd[1502], this.get1502, scene);
    eL.addServicCommand(Cmd[1515], this.get1515, scene);
    eL.addServicCommand(Cmd[1500], this.get1500, scene);
    eL.addServicCommand(Cmd[12312], this.get12312, copy);
    eL.addServicCommand(Cmd[12393], this.placeFinishedEvents, zhanyi);
  }

  /** Runs again when the map's grid is still to be loaded. */
  initMap(): void {
    // The grid's download can finish after `destroy`, and it calls this method again.
    if (this.isDestroyed) return;
    const row = currentMapRow();
    this.shownScene = sceneId();
    this.sheet.m_daditu.url = '';
    // Closes the gate for the icon methods until the new grid is known, since the old scale would
    // put icons in the wrong places.
    this.mapWidth = 0;
    const grid = row && LP_MapConfig.getMapData2_download([row.sceneid], this.initMap, this);
    if (!grid?.data) return;
    this.mapWidth = grid.width;
    this.mapHeight = grid.height;
    this.layOut();
    // The second entry of the semicolon list names the picture: 'a;b' gives 'b.png'.
    const picture = row?.miniMap?.split(';')[1];
    if (picture) this.sheet.m_daditu.url = this.retain(`${picture}.png`);
    this.updateMapName();
    cacheCDN.getResByUrl(this.retain('img_mb2.png'), this.initFog, this);
    HpPos.runFun();
  }

  /** Brings the icons, the finished events and the own marker up to date. */
  setMap(): void {
    // `own.x` is set to -1 below because no position inside the map converts to it. The next
    // `upDataMyPoint` therefore counts as a move and places the marker, even if the player stands
    // where he stood before.
    this.setMonster();
    this.placeFinishedEvents();
    const player = GameSceneManager.getPlayer();
    this.own.x = -1;
    if (player) this.upDataMyPoint(player.x, player.y);
  }

  setMonster(): void {
    // Without the check, a `mapWidth` of 0 would be the divisor of each icon's position.
    if (this.mapWidth) SDMMANAGE.setMonster(GameSceneManager.assets.getObjList(), this);
  }

  /** Marks the healing potions, given in scene pixels by drop id. */
  HPBox(places: Readonly<Record<number, PointData>>): void {
    if (!this.mapWidth) return;
    for (const [id, { x, y }] of Object.entries(places)) {
      SDMMANAGE.setHPBox(this.top, id, toMapX(this, x), toMapY(this, y), this.moduleKey);
    }
  }

  /** Runs on every frame of the player's movement. */
  upDataMyPoint(sceneX: number, sceneY: number): void {
    if (!this.mapWidth || !GameService.scene.mySceneInfo || !GameSceneManager.getPlayer()) return;
    this.watchObjectCount();
    const { own } = this;
    const x = toMapX(this, sceneX);
    const y = toMapY(this, sceneY);
    // Compares whole map pixels, so small steps don't move the marker. With a 200 pixel map of a
    // 4000 pixel scene, x = 1010 and x = 1019 both give 50, and 1020 gives 51. `follow` is told in
    // either case.
    const hasMoved = x !== own.x || y !== own.y;
    own.x = x;
    own.y = y;
    if (hasMoved) this.marker.setPosition(x, y);
    this.follow(hasMoved);
  }

  destroy(): void {
    if (this.isDestroyed) return;
    this.isDestroyed = true;
    this.stopEvent();
    this.clear(false);
    // A `mapWidth` of 0 makes a stamp that arrives late do nothing in `initFog`. The marker's
    // `zIndex` is reset because the pool hands the same item out again, where it would stay
    // raised.
    this.mapWidth = this.marker.zIndex = 0;
    PoolManager.getInstance().recycle(this.marker);
    ResManager.instance.deleteModulePicDic(this.moduleKey);
  }

  /**
   * `clear` must come before `initMap`, which overwrites `shownScene`. If the grid is not loaded
   * yet, `setMap` draws nothing here, and `initFog` calls it again later.
   */
  protected get1500(): void {
    // On another map the old objects are gone already, and their keys may belong to new ones.
    this.clear(this.shownScene === sceneId());
    this.initMap();
    this.setMap();
  }

  /**
   * A message without a state can only remove the icon, by `bxg_henshin`. With a fallen state the
   * icon goes in two steps: hidden now, recycled with the object after `CORPSE_TIME`.
   */
  protected get1513({ id, state, bxg_henshin }: AnswerOf<1513>): void {
    const unit = Number(id);
    if (state === undefined) {
      if (bxg_henshin !== undefined) this.removeIcon(unit);
      return;
    }
    // The own character must stay in the scene to be revived.
    if (!FALLEN.includes(Number(state)) || unit === GConst.myId) return;
    // The hidden icon stays on its layer, so a `setMonster` during the wait finds it and only
    // moves it. Recycling it now would let that call draw a new, visible one.
    this.hideIcon(unit);
    // Runs through `later`, because after a scene entry the same key may belong to another object.
    this.later(CORPSE_TIME, () => {
      GameSceneManager.removeObjX(SDMMANAGE.getObjID(OBJTYPE_SERVER, unit));
      this.removeIcon(unit);
    });
  }

  protected get1502(pick: number, id: number): void {
    if (pick === 1) this.removeIcon(id);
  }

  protected onThiefAppears(): void {
    this.setMonster();
  }

  /** A task that a scene entry cancels. */
  protected later(ms: number, task: () => void): void {
    // The timer leaves `pending` before its task runs, so the set holds only timers that can still
    // be cancelled.
    const timer = clock.once(ms, () => {
      this.pending.delete(timer);
      task();
    });
    this.pending.add(timer);
  }

  /**
   * Tries both layers, because the layer was chosen by the player's reveal flags when the icon was
   * made and the caller doesn't know it.
   */
  protected removeIcon(id: number | string, kind: number = OBJTYPE_SERVER): void {
    for (const layer of [this.lower, this.top]) SDMMANAGE.hideMonster(layer, SDMMANAGE.getObjID(kind, id));
  }

  protected hideIcon(id: number, kind: number = OBJTYPE_SERVER): void {
    for (const layer of [this.lower, this.top]) SDMMANAGE.hideMonsterOnly(layer, SDMMANAGE.getObjID(kind, id));
  }

  private removeDropIcon(id: number): void {
    this.removeIcon(id, OBJTYPE_DROPITEMEVENT);
  }

  /** Thrown items other than coins leave through a queue, which raises `DROP_ITEM`. */
  private get1515(...[id, goodsid, , , , isShow, , , , , is_drop]: ItemEventValues): void {
    // With `is_drop` 1 and an ordinary item the icon waits for `DROP_ITEM`; with `is_drop` 0, or
    // for coins, it goes at once.
    if (isShow === PICKED && !(Number(is_drop) && goodsid !== GConst.ITEM_COIN_FN)) this.removeDropIcon(id);
  }

  private onBzxtShow({ type, id }: AnswerOf<12327>): void {
    if (Number(type) === THIEF_APPEARS) this.onThiefAppears();
    else this.onThiefEscapes(Number(id));
  }

  private get12312(): void {
    this.updateMapName();
    this.placeFinishedEvents();
  }

  /**
   * Can be called repeatedly: an event that has its finished icon already is found by name and
   * only put in place again.
   */
  private placeFinishedEvents(): void {
    if (!this.mapWidth) return;
    for (const done of [GameService.copy.dungeonsEventInfo?.done, GameService.zhanyi.getZYEvent?.done]) {
      if (done) SDMMANAGE.setEventDone(done, this);
    }
  }

  /**
   * Called on each movement frame, so it looks at the registry at most once per `COUNT_PERIOD`. It
   * rebuilds on a changed number of objects, not on changed positions.
   */
  private watchObjectCount(): void {
    if (clock.now - this.lastCount <= COUNT_PERIOD) return;
    this.lastCount = clock.now;
    const { size } = GameSceneManager.assets.getObjList();
    if (size === this.objectCount) return;
    this.objectCount = size;
    this.setMonster();
  }

  private initFog(_address: string, stamp: Texture | null): void {
    // The stamp may arrive after `destroy` or while another map's grid is still loading;
    // `mapWidth` is 0 in both cases.
    if (!this.mapWidth) return;
    // Draws no fog without a stamp, because nothing could open it.
    if (stamp) {
      const fog = (this.fog ??= this.sheet.m_miwu.addChild(this.makeFog()));
      fog.setMapTexture(stamp);
      fog.initMap(this.miniMapW, this.miniMapH);
      // The scale from scene to map pixels: 200 / 4000 gives 0.05.
      fog.r_visual(this.miniMapW / this.mapWidth);
    }
    this.setMap();
  }

  /**
   * Leaves the own marker in place. `fog` becomes null so that `initFog` builds a new one for the
   * next map instead of reusing the disposed one.
   */
  private clear(withObjects: boolean): void {
    for (const timer of this.pending) clock.clear(timer);
    this.pending.clear();
    for (const layer of [this.lower, this.top]) SDMMANAGE.cleanMonster(layer, withObjects);
    this.fog?.dispose();
    this.fog = null;
  }

  /**
   * Records the picture under `moduleKey`, the key that `destroy` passes to `deleteModulePicDic`.
   */
  private retain(file: string): string {
    const url = UrlManager.getMView_Skin('dixiacheng_fuben', file);
    ResManager.instance.SaveMosulePicDic(this.moduleKey, url);
    return url;
  }
}
