import { Container, Point, type PointData, Sprite, Texture } from 'pixi.js';
import { GConst } from '@/core/const/GConst';
import { eventLister } from '@/core/events/eventLister';
import { GEvent } from '@/core/events/GEvent';
import { GameService } from '@/core/services/GameService';
import { DrawTexture } from '@/engine/effects';
import { Ev } from '@/engine/events';
import { stage } from '@/engine/stage';
import { UIComponent } from '@/engine/ui';
import { FOG_LIMIT, FogTileStore, STEP_PIXEL } from './FogTileStore';

/** Values of `GConst.FOGTILE_STATE`. */
const WholeMap = { normal: 0, hidden: 1, shown: 2 } as const;
/** Scene pixels that the player sees to each side. */
const SIGHT = 400;
/** Stamps in one render pass, and so the most sprites that are kept. */
const BATCH = 100;

function wholeMapState(): number {
  const { map_all_hide, map_all_show } = GameService.myDetail.myDetail;
  return map_all_hide > 0 ? WholeMap.hidden : map_all_show > 0 ? WholeMap.shown : WholeMap.normal;
}

declare module '@/core/events/GEvent' {
  interface BusEvents {
    WAR_FOG: [hidden: boolean];
  }
}

/** The fog over a map's picture. Stamps erase it for good, so a redraw costs only what was revealed since the last. */
export class FogTile extends UIComponent {
  static readonly STEP_PIXEL = STEP_PIXEL;
  static USE_FOG_TILE = false;
  static DEBUG_LOG = false;

  /** The side of a stamp in map pixels. */
  visualSize = 0;
  /** A whole-map flag is in force: no position reveals anything. */
  private keep = false;
  private isCovered = true;
  /** Revealed cells, as 10000 × column + row. */
  private readonly fogsData = new Set<number>();
  /** Those of them that are still to be stamped. */
  private readonly fogChange: number[] = [];
  private readonly lastChange = new Point(-1, -1);
  private hasNewPosition = false;
  private lashFlash = 0;
  private m_change = false;
  private canvas: DrawTexture | null = null;
  private stampTexture = Texture.EMPTY;
  private readonly picture = this.addChild(new Sprite());
  private readonly cover = new Container({ children: [new Sprite({ texture: Texture.WHITE, tint: 0 })] });
  private readonly stamps = new Container();
  private stampCount = 0;
  private readonly eL = eventLister.create(this);

  /** @param timeC the least milliseconds between two redraws */
  constructor(
    readonly groupName: string,
    private readonly timeC = 200,
  ) {
    super();
    this.touchable = false;
    this.eL.addNotifyEvent(GEvent.WAR_FOG, this.resetFog);
    this.eL.addEvent(stage, Ev.GRAPHICS_BACK, this.restore);
  }

  setMapTexture(texture: Texture): void {
    this.stampTexture = texture;
  }

  /** Forgets all reveals. */
  setMap(): void {
    this.fogsData.clear();
    this.drawCover();
  }

  initMap(width: number, height: number): void {
    this.picture.texture = Texture.EMPTY;
    this.canvas?.dispose();
    this.canvas = new DrawTexture(width, height);
    this.picture.texture = this.canvas.texture;
    this.cover.children[0]!.setSize(width, height);
    this.setUISize(width, height);
    const state = wholeMapState();
    if (state === WholeMap.normal) this.resetFog(true);
    else GEvent.event.notifyEvent(GEvent.WAR_FOG, state === WholeMap.hidden);
  }

  /** `scale` is in map pixels for each scene pixel. */
  r_visual(scale: number): void {
    this.visualSize = Math.trunc(SIGHT * scale * 2);
  }

  resetFog(allHidden = false): void {
    GConst.FOGTILE_STATE = wholeMapState();
    this.keep = GConst.FOGTILE_STATE !== WholeMap.normal;
    this.isCovered = allHidden;
    if (allHidden) this.fogsData.clear();
    if (FogTile.USE_FOG_TILE && (this.keep || !allHidden)) FogTileStore.I.cleanFog();
    this.drawCover();
  }

  /** True when the position lies in a cell that wasn't revealed before; that cell is written to `out`. */
  flashCurPoint(x: number, y: number, out: PointData | null = null): boolean {
    if (this.keep || !(x >= 0 && x < FOG_LIMIT && y >= 0 && y < FOG_LIMIT)) return false;
    if (x !== this.lastChange.x || y !== this.lastChange.y) {
      this.lastChange.set(x, y);
      this.hasNewPosition = true;
    }
    const column = Math.round(x / STEP_PIXEL);
    const row = Math.round(y / STEP_PIXEL);
    const cell = FOG_LIMIT * column + row;
    if (this.fogsData.has(cell)) return false;
    this.fogsData.add(cell);
    this.fogChange.push(cell);
    if (out) {
      out.x = column;
      out.y = row;
    }
    return true;
  }

  updateFogs(now: number): void {
    this.m_change = true;
    if (now - this.lashFlash <= this.timeC) return;
    this.updateTime();
    this.lashFlash = now;
  }

  /** Redraws now if positions came in. */
  updateTime(): void {
    if (!this.m_change) return;
    this.m_change = false;
    if (FogTile.DEBUG_LOG) console.log('= > [FogTile]', this.groupName, this.fogChange.length);
    for (const cell of this.fogChange) this.stampCell(cell);
    this.fogChange.length = 0;
    if (this.hasNewPosition) this.stamp(this.lastChange.x, this.lastChange.y);
    this.hasNewPosition = false;
    this.flushStamps();
  }

  protected override disposing(): void {
    this.eL.recycle();
    this.picture.destroy();
    this.cover.destroy({ children: true });
    this.stamps.destroy({ children: true });
    this.canvas?.dispose();
    this.canvas = null;
    super.disposing();
  }

  private drawCover(): void {
    this.fogChange.length = 0;
    this.hasNewPosition = false;
    this.cover.children[0]!.visible = this.isCovered;
    this.canvas?.draw(this.cover, { clear: true });
  }

  /** The texture's content went with the graphics context. */
  private restore(): void {
    this.drawCover();
    for (const cell of this.fogsData) this.stampCell(cell);
    this.flushStamps();
  }

  private stampCell(cell: number): void {
    this.stamp(Math.floor(cell / FOG_LIMIT) * STEP_PIXEL, (cell % FOG_LIMIT) * STEP_PIXEL);
  }

  private stamp(x: number, y: number): void {
    if (this.stampCount === BATCH) this.flushStamps();
    const { stamps } = this;
    const sprite = (stamps.children[this.stampCount++] ?? stamps.addChild(new Sprite({ anchor: 0.5 }))) as Sprite;
    sprite.texture = this.stampTexture;
    sprite.setSize(this.visualSize);
    sprite.position.set(x, y);
    sprite.visible = true;
  }

  private flushStamps(): void {
    if (this.stampCount === 0) return;
    this.canvas?.draw(this.stamps, { blend: 'erase' });
    while (this.stampCount > 0) this.stamps.children[--this.stampCount]!.visible = false;
  }
}
