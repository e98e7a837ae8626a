/*
 * Draws the tiled background and the guide grid into one container, and turns a sideways drag into
 * a camera position. touchStart must come before touchMoved, as it records the finger and road
 * positions from which the drag is measured; touchEnded or clean_bg ends it. The shared view holds
 * both the finger and the camera, so the touch must be stored there first. The grid's layer takes
 * over a new camera position in flashRoadPos.
 */
import type { Container } from 'pixi.js';
import { StreelSet } from '../StreelSet';
import { GuideGrid } from './GuideGrid';
import type { Streel_splace } from './Streel_splace';
import { StreelTileMap } from './StreelTileMap';

/** What lies behind the buildings, and the drag that moves the camera over the street. */
export class Streel_bg {
  private readonly tilebg: StreelTileMap;
  private readonly grid: GuideGrid;
  private canMove = false;
  private startFocusX = 0;
  private startRoadX = 0;

  constructor(
    private readonly view: Streel_splace,
    /** The layer of the selected building. */
    private readonly focusLayer: () => number,
  ) {
    this.tilebg = new StreelTileMap(view);
    this.grid = new GuideGrid(view);
  }

  init_bg(container: Container): void {
    this.view.reset_edgeFar();
    this.tilebg.init_bg(container);
    container.addChild(this.grid.layer);
    this.vis_guid(false);
    this.grid.flash();
  }

  get isWhole(): boolean {
    return this.tilebg.isWhole;
  }

  clean_bg(): void {
    this.canMove = false;
    this.tilebg.clean_bg();
    this.vis_guid(false);
    this.grid.layer.removeFromParent();
  }

  resize(): void {
    this.tilebg.resize();
    this.grid.clear();
  }

  vis_guid(on: boolean): void {
    this.grid.switch(on);
  }

  /** Shows the grid, while it is on, at the feet of the selected building. */
  guid_toview(shown: boolean): void {
    if (!this.grid.bGuidView) return;
    this.grid.layer.visible = shown;
    if (shown) this.grid.layer.y = this.focusLayer() === StreelSet.HOUSE_LAYER_F ? StreelSet.Y_OFFSET_LAYER_F : 0;
  }

  touchStart(): void {
    this.canMove = true;
    this.startFocusX = this.view.focusPosX();
    this.startRoadX = this.view.roadPosX;
    if (StreelSet.DEBUG_LOG) console.log('= > [Streel_bg] touchStart', this.view.focusSquX(), this.view.focusSquY());
  }

  touchMoved(): void {
    // Measured from the start of the drag, not from the last move, so errors don't add up: with
    // startRoadX -200 and startFocusX 300, a finger at 250 asks for -250. The view keeps the
    // result within the street.
    if (this.canMove) this.view.roadPosX_update(this.startRoadX + this.view.focusPosX() - this.startFocusX);
    else console.log('= > [Streel_bg] 没有获得移动许可 , 先初始化 touchStart');
  }

  touchEnded(): void {
    this.canMove = false;
  }

  moveing(): boolean {
    return this.canMove;
  }

  flashRoadPos(): void {
    this.tilebg.flashRoadPos();
    this.grid.layer.x = this.view.roadPosX;
    this.grid.flash();
  }
}
