import { GConst } from '@/core/const/GConst';
import { GEvent, raise } from '@/core/events/GEvent';
import { StreelSet } from '../StreelSet';
import { StreelRole } from './StreelRole';

const FULL = 10_000;

/** Where things are on the street: from design units and squares to stage pixels, and the camera over them. */
export class Streel_splace {
  /** Length of the far layer in design units. */
  static LEN_FAR: number = StreelSet.NUM_BG_F_LEN;
  static isNew = false;

  stageW = 0;
  stageH = 0;
  /** The x at which the street is drawn: 0 at its left end, negative as the view moves right. */
  roadPosX = 0;
  earthY = 0;
  roadY = 0;
  mapTileW = 0;
  /** The scale in ten-thousandths. */
  private worldPecent = FULL;
  private _v_squW = 0;
  private _v_squRH = 0;
  private _viewEdgeR = 0;
  private _pec_far = 0;
  private _focusX = 0;
  private _focusY = 0;
  private _x_npc_bz = 0;
  private _y_npc_bz = 0;

  /** Once, while the street's manager is made. */
  initViewStage(): void {
    if (Streel_splace.isNew) {
      console.error('= > [Streel_splace] 严重警告 : 在初始化的时候不能调用使用单例以避免死循环 ');
      return;
    }
    Streel_splace.isNew = true;
    this.measure();
    console.log('= > [Streel_splace] 初始化街道场景', this.worldPecent);
  }

  /** Takes the stage's size, which changes with a turned or unfolded device. */
  measure(): void {
    this.stageW = Math.trunc(GConst.STAGE_REAL_WIDTH);
    this.stageH = Math.trunc(GConst.STAGE_REAL_HEIGHT);
    this.worldPecent = Math.trunc((this.stageH * FULL) / StreelSet.VIEW_PORT_H);
    this._v_squW = this.view_Size(StreelSet.squW);
    this.earthY = this.view_Size(StreelSet.earthLine);
    this.roadY = this.view_Size(StreelSet.NPC_POS_T);
    this._v_squRH = this.view_Size(StreelSet.road_squH);
    this.mapTileW = this.view_Size(StreelSet.squW_BG_tile);
    this._viewEdgeR = this.view_Size(StreelSet.W_STREEL) - this.stageW;
    this.reset_edgeFar();
  }

  reset_edgeFar(): void {
    // Whole tiles make up the far layer: their rounded sizes count.
    const length = (this.mapTileW * Streel_splace.LEN_FAR) / StreelSet.squW_BG_tile;
    this._pec_far = (length - this.stageW) / this._viewEdgeR;
  }

  /** Design units in stage pixels. */
  view_Size(size: number): number {
    return Math.trunc((this.worldPecent * size) / FULL);
  }

  view_pecent(): number {
    return this.worldPecent;
  }

  view_squW(): number {
    return this._v_squW;
  }

  /** The street's right end in squares. */
  squX_edgeR(): number {
    return Math.trunc(StreelSet.W_STREEL / StreelSet.squW - 1);
  }

  viewPosX(square: number): number {
    return this._v_squW * square;
  }

  viewRoadX(square: number): number {
    return this._v_squW * square;
  }

  /** The foot of a row of squares; row 0 stands on the ground. */
  viewPosY(row: number): number {
    return this.earthY - this._v_squW * row;
  }

  squX_road(x: number): number {
    return Math.trunc(x / this._v_squW);
  }

  viewRoad_squH(): number {
    return this._v_squRH;
  }

  /** The middle of a lane. */
  viewRoad_LineY(lane: number): number {
    return this.roadY + this._v_squRH * lane + Math.trunc(this._v_squRH / 2);
  }

  roadPosX_update(x: number): void {
    this.roadPosX = Math.max(-this._viewEdgeR, Math.min(0, x)) || 0;
    raise(GEvent.STREEL_MOVE_ROAD);
  }

  /** The first and the last square that are wholly in view. */
  viewSqu(): [first: number, last: number] {
    const first = this.squX_road(-this.roadPosX);
    return [first + 1, first + this.squX_road(this.stageW) - 2];
  }

  numSqu_viewPort_half(): number {
    return Math.trunc(this.squX_road(this.stageW) / 2);
  }

  pec_far(): number {
    return this._pec_far;
  }

  /** The last point of the touch, in stage pixels. */
  focusStreelPos(x: number, y: number): void {
    this._focusX = x;
    this._focusY = y;
  }

  focusPosX(): number {
    return this._focusX;
  }

  focusPosY(): number {
    return this._focusY;
  }

  focusSquX(): number {
    return this.squX_road(this._focusX - this.roadPosX);
  }

  focusSquY(): number {
    return this.squX_road(this.earthY - this._focusY);
  }

  /** Whether a carrier of treasure walks the street, and where. */
  bz_npc(there: boolean, x: number, y: number): void {
    StreelRole.npcBoxCan = there;
    this._x_npc_bz = x;
    this._y_npc_bz = y;
  }

  bz_npc_X(): number {
    return this._x_npc_bz;
  }

  bz_npc_Y(): number {
    return this._y_npc_bz;
  }
}
