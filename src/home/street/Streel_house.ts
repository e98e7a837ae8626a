/*
 * Keeps a view for each building that HouseData places on the street, and handles picking and
 * dragging them. updateHouse brings the views in line with the data: it drops those whose record
 * is gone, adds or places the rest, then refreshes collisions and blocks. A touch runs through
 * touchHouseBegin, touchHouseMoved and touchHouseEnd, which share the pressed and selected ids;
 * only a building that is already selected can be dragged. init must come before the first update,
 * since it makes the queue through which pictures are fetched.
 */
import { Container, type Texture } from 'pixi.js';
import { GEvent, raise } from '@/core/events/GEvent';
import { objComPool } from '@/core/util/objComPool';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { GResQueueMap } from '@/res/loaders/GResQueueMap';
import { HouseData } from '../HouseData';
import { StreelSet } from '../StreelSet';
import type { Streel_splace } from './Streel_splace';
import { StreelObj_house } from './StreelObj_house';

const NONE = StreelSet.ID_TOUCH_EMPTY;
const { ID_MAIN_JZ, HOUSE_LAYER_F, HOUSE_LAYER_B } = StreelSet;

/** Building ids with their column and row. */
export type StreetLayout = Record<string, [column: number, row: number]>;

/** The buildings of the street: selecting, dragging and marking them. */
export class Streel_house {
  private readonly _ary_actJZ: StreelObj_house[] = [];
  /**
   * Holds the same buildings as the array, by id, so both must change together. The array keeps
   * the order in which the views were added, which decides between overlapping hits in touchHouse.
   */
  private readonly _dic_actJZ = new Map<number, StreelObj_house>();
  private readonly pool: objComPool<StreelObj_house, number>;
  private readonly rootJZ = new Container({ label: 'rootJz', isRenderGroup: true });
  private readonly layerB = new Container({ label: 'house_B' });
  private readonly layerF = new Container({ label: 'house_F' });
  private queue: GResQueueMap | null = null;
  /** Pictures that can't be had. */
  private readonly lost = new Set<string>();
  /** Pictures of the squares that haven't come yet. */
  private _url_list: string[] = [];
  private _ID_beginHouse = NONE;
  private _ID_endedHouse = NONE;
  private _ID_selHouse = NONE;
  /** From the touched column to the selected building's first one. */
  private squX_offset = 0;

  constructor(
    private readonly view: Streel_splace,
    private readonly isEditing: () => boolean,
  ) {
    this.layerF.y = StreelSet.Y_OFFSET_LAYER_F;
    this.rootJZ.addChild(this.layerB, this.layerF);
    this.pool = new objComPool<StreelObj_house, number>((free, id) => {
      const building = free ?? new StreelObj_house(view);
      building.init(id ?? NONE);
      return building;
    });
    this.pool.regist_funcRecycle((building) => building.clean());
  }

  init(container: Container): void {
    this.clearIds();
    this.flashBtnView();
    container.addChild(this.rootJZ);
    const queue = (this.queue ??= new GResQueueMap('streelHouse'));
    const group = cacheCDN.UI_Group_jiayuanxitong_2();
    // Both urls are listed before the first request, so that a picture delivered at once doesn't
    // leave maskLoaded with an empty list while the other is still awaited.
    this._url_list = [HouseData.I.imgStr_blockGreen(), HouseData.I.imgStr_blockRed()].map((name) =>
      group.markUrl(name),
    );
    for (const url of this._url_list.slice()) queue.asyncLoaderUrl(url, this.maskLoaded, this);
  }

  close(): void {
    this.rootJZ.removeFromParent();
    for (const building of this._ary_actJZ.splice(0)) building.clean();
    this._dic_actJZ.clear();
    this.layerB.removeChildren();
    this.layerF.removeChildren();
    this.queue?.clean();
    this.clearIds();
  }

  updateHouse(): void {
    this.dropGone();
    for (const { id } of HouseData.I.getAry_streelBulid()) this.createHouseView(id);
    this.flashCollide();
    this.flashBlocks();
    this.updateStreelPos();
  }

  updateStreelPos(): void {
    const { roadPosX, stageW } = this.view;
    this.rootJZ.x = roadPosX;
    this.queue?.sortOn(stageW / 2 - roadPosX, 0);
  }

  /** All buildings in view have their pictures, but for those that can't be had. */
  get isWhole(): boolean {
    const { roadPosX, stageW } = this.view;
    // The stage's edges are turned into street positions: with roadPosX -300 and stageW 1000,
    // buildings between 300 and 1300 count. Without the check of lost pictures, one failed load
    // would keep this false for as long as its building is in view.
    return !this._ary_actJZ.some((one) => one.isMissing(-roadPosX, stageW - roadPosX) && !this.lost.has(one.imgUrl()));
  }

  /** The stage has another size. */
  resize(): void {
    for (const building of this._ary_actJZ) building.resize();
  }

  addBuild_view(id: number): boolean {
    this.createHouseView(id);
    this.flashCollide();
    this.flashBlocks();
    return true;
  }

  /** Drops the buildings that have left the street. */
  updateHouseView(): void {
    this.dropGone();
    this.flashBlocks();
  }

  resetBulidView(): void {
    for (const building of this._ary_actJZ.splice(0)) this.pool.recycle(building);
    // Array and map are both empty before the event goes out, so a listener that rebuilds the
    // street starts from nothing.
    this._dic_actJZ.clear();
    raise(GEvent.STREEL_VIEW_FLASH);
  }

  /** True when the camera is to be dragged, and not a building. */
  touchHouseBegin(): boolean {
    this._ID_beginHouse = this.touchHouse(this.view.focusSquX(), this.view.focusSquY());
    const pressed = this._dic_actJZ.get(this._ID_beginHouse);
    // A press on an unselected building therefore moves the camera; touchHouseEnd may select it,
    // and the next press on it drags it.
    const drags = pressed !== undefined && this._ID_beginHouse === this._ID_selHouse;
    if (drags) {
      // Keeps the building from jumping to the finger: with its first column at 10 and a touch at
      // 12 the offset is -2, so a finger at 15 asks for column 13.
      this.squX_offset = pressed.getPos_squX() - this.view.focusSquX();
    } else {
      this._ID_selHouse = NONE;
      raise(GEvent.STREEL_EDIT_SEL_EMPTY);
    }
    this.flashBtnView();
    return !drags;
  }

  touchHouseMoved(): void {
    const building = this._dic_actJZ.get(this._ID_selHouse);
    if (this._ID_beginHouse === NONE || !building || building.build_id === ID_MAIN_JZ) return;
    const column = building.jzSquCan(this.view.focusSquX() + this.squX_offset);
    // Finger moves within one column end here, which spares a new collision search and redraw for
    // each of them.
    if (column === building.getPos_squX()) return;
    building.setPos_squ(column);
    this.flashCollide();
    this.flashBlocks();
    this.flashBtnView();
  }

  /** Selects the pressed building when the finger leaves it there. */
  touchHouseEnd(): void {
    if (this._ID_beginHouse === NONE) return;
    this._ID_endedHouse = this.touchHouse(this.view.focusSquX(), this.view.focusSquY());
    if (this._ID_endedHouse === this._ID_beginHouse) this.flashSel(this._ID_endedHouse);
    else raise(GEvent.STREEL_EDIT_SEL_EMPTY);
  }

  /** The building in view at that square, or -1: the dormitory only when nothing else is there. */
  touchHouse(column: number, row: number): number {
    const hits = this._ary_actJZ.filter((building) => this.isInView(building) && building.touch(column, row));
    const last = hits.at(-1);
    if (!last) return NONE;
    if (hits.length === 1) return last.build_id;
    if (hits.some(({ build_id }) => build_id === ID_MAIN_JZ)) {
      // When the main building is the last hit, the first other one wins; otherwise the last hit
      // does. Hits of [5, 6, main] give 5, and [main, 5, 6] give 6.
      const other = last.build_id === ID_MAIN_JZ && hits.find(({ build_id }) => build_id !== ID_MAIN_JZ);
      return (other || last).build_id;
    }
    // Without the main building, the first hit on HOUSE_LAYER_F goes before any on the other
    // layer; if there is none, the building added last is taken.
    return (hits.find(({ layerType }) => layerType === HOUSE_LAYER_F) ?? last).build_id;
  }

  flashSel(id: number): void {
    this._ID_beginHouse = this._ID_endedHouse = this._ID_selHouse = id;
    // All marks are cleared first, so that at most one building stays marked. An id without a view
    // is still stored as the selection.
    for (const building of this._ary_actJZ) building.toSel(false);
    const selected = this._dic_actJZ.get(id);
    selected?.toTopLayer();
    selected?.toSel(true);
    this.flashBlocks();
    this.flashBtnView();
  }

  cancelFocusBulid(): void {
    // The pressed id stays, so a touch in progress can still end in a selection. stopSelView
    // clears it as well and reports the button state.
    this._ID_selHouse = NONE;
    for (const building of this._ary_actJZ) building.toSel(false);
    this.flashBlocks();
  }

  stopSelView(): void {
    this.clearIds();
    this.cancelFocusBulid();
    this.flashBtnView();
  }

  focusHouse(): number {
    return this._ID_selHouse;
  }

  flashCollide(): void {
    // Old marks go first, because the search result is only used to set marks, never to take them
    // away.
    this.toNoCollide();
    for (const id of HouseData.I.searchCollide() ?? []) this._dic_actJZ.get(id)?.toCollide(true);
  }

  toNoCollide(): void {
    for (const building of this._ary_actJZ) building.toCollide(false);
  }

  isCollideHouse(): boolean {
    return HouseData.I.getAry_streelBulid().some(({ collideing }) => collideing);
  }

  getBuildPose(): StreetLayout | null {
    if (HouseData.I.checkChange_streelBulid()) return null;
    const layout: StreetLayout = {};
    for (const building of HouseData.I.getAry_streelBulid()) {
      // The main building and negative ids are left out, so the layout can be an empty object,
      // which is not the same as the null above.
      if (building.id === ID_MAIN_JZ) continue;
      if (building.id >= 0) layout[building.id] = building.getPos_for12482();
      else if (StreelSet.DEBUG_LOG) console.log('= > [Streel_house] 存储的时候跳过ID', building.id);
    }
    return layout;
  }

  flashBulidView(): void {
    const hidden = HouseData.I.layerBuildHideGet();
    this.layerF.visible = hidden !== HOUSE_LAYER_F;
    this.layerB.visible = hidden !== HOUSE_LAYER_B;
    const selected = this._dic_actJZ.get(this._ID_selHouse);
    // touchHouse passes over buildings on a hidden layer, so a selection there could no longer be
    // reached by touch.
    if (selected && !this.isInView(selected)) raise(GEvent.STREEL_EDIT_SEL_EMPTY);
  }

  private isInView({ layerType }: StreelObj_house): boolean {
    return layerType !== HouseData.I.layerBuildHideGet();
  }

  private clearIds(): void {
    this._ID_beginHouse = this._ID_endedHouse = this._ID_selHouse = NONE;
  }

  private flashBtnView(): void {
    raise(GEvent.JIAYUAN_UI_BTN_STATE, this._ID_selHouse !== NONE);
  }

  private flashBlocks(): void {
    for (const building of this._ary_actJZ) building.viewBlock();
  }

  /** Buildings that are being moved stay where they are. */
  private maskLoaded(_picture: unknown, url: string): void {
    this._url_list = this._url_list.filter((awaited) => awaited !== url);
    if (this._url_list.length) return;
    if (!this.isEditing()) raise(GEvent.STREEL_VIEW_FLASH);
    for (const building of this._ary_actJZ) building.flashBlockView();
  }

  private dropGone(): void {
    // Works on a copy, because removeHouseView takes entries out of the array during the loop, and
    // reversing the array itself would change which hit touchHouse prefers.
    for (const { build_id } of this._ary_actJZ.slice().reverse()) {
      if (!HouseData.I.getBulidByID(build_id)) this.removeHouseView(build_id);
    }
  }

  private createHouseView(id: number): boolean {
    const item = HouseData.I.getBulidByID(id);
    if (!item) {
      console.error('= > [Streel_house] 没有档案 , 无法创建放置实例 . ID : ', id);
      this.removeHouseView(id);
      return false;
    }
    const building = this._dic_actJZ.get(id) ?? this.addHouseView(id);
    // A saved building goes to its recorded square and a temporary one to a free place. One that
    // is neither keeps its position, so a refresh doesn't undo a move.
    if (item.isSave) building.setPos_squ(item.squX_doc, item.squY_doc);
    else if (item.isTemp) building.setPos_squ(...HouseData.I.getPos_empty(id));
    building.flashView();
    if (!building.isInit_imgUrl()) this.fetch(building);
    return true;
  }

  private fetch(building: StreelObj_house): void {
    // Read once, so that the answer is booked under the url that was asked for, even if the
    // building has been recycled for another id in the meantime.
    const url = building.imgUrl();
    const arrived = (picture: Texture | null) => {
      if (!picture) this.lost.add(url);
      building.setTexture(picture, url);
    };
    this.queue?.queueMapUrl(url, building.middle, 0, arrived, null);
  }

  private addHouseView(id: number): StreelObj_house {
    const building = this.pool.create(id)!;
    this._ary_actJZ.push(building);
    this._dic_actJZ.set(id, building);
    building.setRootLayer(building.layerType === HOUSE_LAYER_F ? this.layerF : this.layerB);
    return building;
  }

  private removeHouseView(id: number): void {
    const building = this._dic_actJZ.get(id);
    if (!building) {
      console.error('= > [Streel_house] 场景上面没有在显示这个', id);
      return;
    }
    // The view leaves both collections before it goes back to the pool, so no loop here can reach
    // a building that is waiting for reuse.
    this._dic_actJZ.delete(id);
    this._ary_actJZ.splice(this._ary_actJZ.indexOf(building), 1);
    this.pool.recycle(building);
  }
}
