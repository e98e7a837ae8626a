/*
 * Fits the whole scene into the full map's picture, so its size comes from that picture and not
 * from a fixed reduction. The player's position reveals fog on each `follow`, but drawing waits
 * for the long `FOG_PERIOD`. `redrawFog` skips that wait when the window opens. Entering a scene
 * other than the city calls `onSceneEntry` before the base handling.
 */
import { GConst } from '@/core/const/GConst';
import { GameService } from '@/core/services/GameService';
import { clock } from '@/engine/clock';
import type { UIText } from '@/engine/ui';
import { FogTile } from './FogTile';
import { MapSheet, type SheetView, THIEF_ESCAPE_TIME } from './MapSheet';
import { nameWithLayer } from './mapNames';

/** The full map is hidden most of the time, and redraws its fog when it is shown. */
const FOG_PERIOD = 30_000;

/** The whole scene, stretched to the full map's picture. */
export class BigMapSheet extends MapSheet {
  constructor(
    sheet: SheetView,
    private readonly nameLine: UIText,
    private readonly onSceneEntry: () => void,
  ) {
    super(sheet, 'BattleBigMap');
    this.initMap();
  }

  redrawFog(): void {
    // `updateTime` doesn't look at the period; it returns early only if no update was requested
    // since the last redraw.
    this.fog?.updateTime();
  }

  protected layOut(): void {
    this.miniMapW = this.sheet.m_daditu.width;
    this.miniMapH = this.sheet.m_daditu.height;
  }

  protected makeFog(): FogTile {
    return new FogTile('big', FOG_PERIOD);
  }

  protected updateMapName(): void {
    this.nameLine.text = nameWithLayer();
  }

  protected follow(): void {
    this.fog?.flashCurPoint(this.own.x, this.own.y);
    this.fog?.updateFogs(clock.now);
  }

  protected override get1500(): void {
    // In the city neither the callback nor the base handling runs.
    if (Number(GameService.scene.mySceneInfo?.sceneid) === GConst.ID_MAP_CITY) return;
    this.onSceneEntry();
    super.get1500();
  }

  protected onThiefEscapes(id: number): void {
    // The icon vanishes at once, but its removal waits as long as on the small map.
    this.hideIcon(id);
    this.later(THIEF_ESCAPE_TIME, () => this.removeIcon(id));
  }
}
