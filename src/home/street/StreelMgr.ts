import { Container } from 'pixi.js';
import { eventLister } from '@/core/events/eventLister';
import { GEvent, raise } from '@/core/events/GEvent';
import { Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { clock } from '@/engine/clock';
import { Ev } from '@/engine/events';
import { stage } from '@/engine/stage';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { GameHouseLayer } from '@/scene/GameHouseLayer';
import { HouseConfig } from '../HouseConfig';
import { HouseData } from '../HouseData';
import { StreelSet } from '../StreelSet';
import { Streel_bg } from './Streel_bg';
import { Streel_house } from './Streel_house';
import { Streel_road } from './Streel_road';
import { Streel_splace } from './Streel_splace';

const { STATE_STREEL_closed: CLOSED, STATE_STREEL_walking: WALKING, STATE_STREEL_building: BUILDING } = StreelSet;
/** Milliseconds for which the street's pictures are kept after the player has left. */
const KEEP = 180_000;
/** From the dormitory's first square to the middle of the view at the start. */
const BESIDE_MAIN = 4;

/** The street of the home base: its modes, its camera, and the touches that the home's window passes on. */
export class StreelMgr {
  private static made: StreelMgr | null = null;

  static get I(): StreelMgr {
    return (StreelMgr.made ??= new StreelMgr());
  }

  static get mgr_bg(): Streel_bg {
    return StreelMgr.I.bg;
  }

  static get mgr_house(): Streel_house {
    return StreelMgr.I.house;
  }

  static get mgr_road(): Streel_road {
    return StreelMgr.I.road;
  }

  static get mgr_splace(): Streel_splace {
    return StreelMgr.I.view;
  }

  static get pos_camera(): number {
    return StreelMgr.I.view.roadPosX;
  }

  private readonly container = new Container({ label: 'streel' });
  private readonly view = new Streel_splace();
  private readonly bg = new Streel_bg(this.view, () => this.getFocusBuild_layer());
  private readonly house = new Streel_house(this.view, () => this._streel_state === BUILDING);
  private readonly road = new Streel_road(this.view);
  private _streel_state: number = CLOSED;
  private touchID: number = StreelSet.ID_TOUCH_EMPTY;
  private eL: eventLister | null = null;
  private freeing = 0;

  private constructor() {
    this.view.initViewStage();
  }

  toModel_start(): void {
    if (this._streel_state !== CLOSED) {
      console.warn('= > [StreelMgr] 查找原因 : 家园重新初始化');
      return;
    }
    this._streel_state = WALKING;
    clock.clear(this.freeing);
    this.view.measure();
    eventLister.regitService(GameService.smallGame);
    eventLister.recycle(this.eL);
    const eL = (this.eL = eventLister.create(this));
    raise(GEvent.CITY_VIEW, false);
    this.bg.init_bg(this.container);
    this.house.init(this.container);
    this.road.init(this.container);
    GameHouseLayer.I.addImg(this.container);
    HouseData.I.layerBuildHideSet(0);
    this.listen(eL);
    this.moveToMain();
    this.get12480();
  }

  /** The buildings are known, and all of the view has its pictures. */
  get isWhole(): boolean {
    return this._streel_state !== CLOSED && !!HouseData.I.get12480() && this.bg.isWhole && this.house.isWhole;
  }

  toModel_walk(): void {
    if (this._streel_state !== BUILDING) return;
    this._streel_state = WALKING;
    this.bg.vis_guid(false);
    this.road.vis_road(true);
    this.touchID = StreelSet.ID_TOUCH_EMPTY;
    this.house.stopSelView();
  }

  toModel_build(): void {
    if (this._streel_state === CLOSED) return;
    this._streel_state = BUILDING;
    this.road.vis_road(false);
    this.bg.vis_guid(true);
  }

  toModel_close(): void {
    this._streel_state = CLOSED;
    this.touchID = StreelSet.ID_TOUCH_EMPTY;
    GameHouseLayer.I.cleanAllChildren();
    this.bg.clean_bg();
    this.house.close();
    this.road.clean();
    eventLister.recycle(this.eL);
    this.eL = null;
    clock.clear(this.freeing);
    this.freeing = clock.once(KEEP, () => cacheCDN.UI_Group_jiayuanxitong_2().cleanRes());
  }

  touch_begin(x: number, y: number, id: number): void {
    if (this._streel_state === CLOSED) return;
    if (this.touchID !== StreelSet.ID_TOUCH_EMPTY && this.touchID !== id) this.touch_ended(x, y, true);
    this.touchID = id;
    this.view.focusStreelPos(x, y);
    if (this._streel_state === WALKING || this.house.touchHouseBegin()) this.bg.touchStart();
  }

  touch_moved(x: number, y: number, id: number): void {
    if (this._streel_state === CLOSED || id !== this.touchID) return;
    this.view.focusStreelPos(x, y);
    if (this.bg.moveing()) this.bg.touchMoved();
    else this.house.touchHouseMoved();
  }

  /** A cancelled touch hits nothing. */
  touch_ended(x: number, y: number, cancel = false): void {
    if (this._streel_state === CLOSED) return;
    this.touchID = StreelSet.ID_TOUCH_EMPTY;
    if (!cancel) {
      this.view.focusStreelPos(x, y);
      if (this._streel_state === BUILDING) this.house.touchHouseEnd();
      else this.road.checkClick(x - this.view.roadPosX, y);
    }
    this.bg.touchEnded();
  }

  /** Saves the layout of that plan, unless buildings are in each other's way. */
  savePose(plan: number): void {
    const layout = this.freeLayout();
    if (!layout) return;
    HouseData.I.send_house_pose(layout, plan);
    raise(GEvent.STREEL_EDIT_SAVE);
  }

  /** The layout as it is sent; null, with a toast, while it can't be saved. */
  freeLayout(): ReturnType<Streel_house['getBuildPose']> {
    if (this.house.isCollideHouse()) {
      projUtils.showTip(GetTextUtil.gettext('无法保存 , 存在碰撞状态的房子'));
      return null;
    }
    const layout = this.house.getBuildPose();
    if (!layout) projUtils.showTip(GetTextUtil.gettext('布置有冲突 , 无法保存'));
    return layout;
  }

  addBuild_view(id: number): boolean {
    return this.house.addBuild_view(id);
  }

  updateHouseView(): void {
    this.house.updateHouseView();
    this.house.flashCollide();
    this.house.stopSelView();
  }

  setPos_camera(x: number): void {
    this.view.roadPosX_update(x);
  }

  /** Brings a square to the middle of the view. */
  moveToSqu(square: number): void {
    this.setPos_camera(-Math.trunc(this.view.viewPosX(square) - this.view.stageW / 2));
  }

  moveToMain(): void {
    this.moveToSqu(HouseConfig.I.get_jiayuanxt_jzsz_01_squX() + BESIDE_MAIN);
  }

  moveToBulid(id: number): void {
    const building = HouseData.I.getBulidByID(id);
    if (building) this.moveToSqu(building.squX + building.jzfg_row / 2);
  }

  getFocusID(): number {
    return this.house.focusHouse();
  }

  getFocusBuild_id(): number {
    return this.house.focusHouse();
  }

  getFocusBuild_layer(): number {
    return HouseData.I.getBulidByID(this.getFocusID())?.jzsx_x2_layer ?? 0;
  }

  /** The left and top edges of the selected building and its width, in stage pixels. */
  getFocusPos_stage(): [x: number, y: number, width: number] | null {
    const id = this.getFocusID();
    if (id === StreelSet.ID_TOUCH_EMPTY) return null;
    const building = HouseData.I.getBulidByID(id);
    if (!building) {
      console.log('= > ebug:焦点家具不存在 : ', id);
      return null;
    }
    const { view } = this;
    const { squX, squY, jzfg_row, jzfg_col } = building;
    return [view.viewPosX(squX) + view.roadPosX, view.viewPosY(squY + jzfg_col), view.view_squW() * jzfg_row];
  }

  /** The place of a carrier of treasure; there never is one. */
  bz_npc_pos(): null {
    return null;
  }

  private get12480(): void {
    if (!HouseData.I.get12480()) {
      GameService.smallGame.req_12480();
      return;
    }
    console.log('= > [StreelMgr] get12480 初始化道路 和建筑');
    raise(GEvent.STREEL_MOVE_ROAD);
    this.road.roleInit();
    // Leaves the street as it is while the player arranges it.
    if (this._streel_state !== BUILDING) raise(GEvent.STREEL_VIEW_FLASH);
  }

  private get12494(): void {
    this.road.get12494();
  }

  private listen(eL: eventLister): void {
    const { bg, house, road } = this;
    eL.addNotifyEvent(GEvent.STREEL_VIEW_FLASH, house.updateHouse, house);
    eL.addNotifyEvent(GEvent.STREEL_VIEW_layerF, house.flashBulidView, house);
    eL.addNotifyEvent(GEvent.STREEL_TO_SEL_BUILD, house.flashSel, house);
    eL.addNotifyEvent(GEvent.STREEL_RESET_BUILD, this.resetBuild_view);
    eL.addNotifyEvent(GEvent.STREEL_MOVE_TO_BULID, this.moveToBulid);
    eL.addNotifyEvent(GEvent.STREEL_MOVE_ROAD, this.flashRoad);
    eL.addNotifyEvent(GEvent.STREEL_EDIT_SEL_EMPTY, this.cancelFocusBulid);
    eL.addNotifyEvent(GEvent.JIAYUAN_UI_BTN_STATE, bg.guid_toview, bg);
    eL.addNotifyEvent(GEvent.STREEL_ROLE_VIEW, road.flash_npc, road);
    eL.addNotifyEvent(GEvent.STREEL_ROLE_TALK, road.npcTalk, road);
    eL.addNotifyEvent(GEvent.STREEL_ROLE_TALK_done, road.npcTalk_done, road);
    eL.addNotifyEvent(GEvent.STREEL_ROLE_TALK_click, road.npcTalk_click, road);
    eL.addServicCommand(Cmd.req_12494, this.get12494, GameService.smallGame);
    eL.addServicCommand(Cmd[12480], this.get12480, GameService.smallGame);
    eL.addEvent(stage, Ev.RESIZE, this.resize);
  }

  private flashRoad(): void {
    this.bg.flashRoadPos();
    this.house.updateStreelPos();
    this.road.moveRoad();
  }

  private resetBuild_view(): void {
    HouseData.I.layerBuildHideSet(0);
    this.house.toNoCollide();
    this.house.resetBulidView();
  }

  private cancelFocusBulid(): void {
    this.house.cancelFocusBulid();
    this.bg.guid_toview(false);
  }

  /** Keeps the middle of the view where it is. */
  private resize(): void {
    const { view } = this;
    const middle = (view.stageW / 2 - view.roadPosX) / view.view_squW();
    view.measure();
    this.bg.resize();
    this.house.resize();
    this.road.resize();
    this.moveToSqu(middle);
  }
}
