import { LocalConfig } from '@/config/archive/LocalConfig';
import { GEvent, raise } from '@/core/events/GEvent';
import type { AnswerOf } from '@/core/net/messages';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { HouseBagData } from './HouseBagData';
import { HouseConfig } from './HouseConfig';
import { HouseRecords } from './HouseRecords';
import type { Layout } from './homeMessages';
import { freeSquare, markOverlaps, type Span } from './placement';
import { StreelSet } from './StreelSet';
import { StreelMgr } from './street/StreelMgr';

const { ID_MAIN_JZ, ID_MAIN_JZ_entry } = StreelSet;

interface RecordedPlace {
  squX: number;
  squY: number;
  miss: boolean;
}

/** The buildings on the street: where they may stand, and what was changed since the last save. */
export class HouseStreet extends HouseRecords {
  /** The right edge of the street, as the last search for a place found it. */
  edgeR = 0;
  ary_actJZ: HouseBagData[] = [];
  dic_actJZ: Record<string, HouseBagData> = {};
  virtual_JZ: HouseBagData | null = null;
  /** The layout that the street is compared with, and whether there is one. */
  map_edit_record: Record<string, RecordedPlace> = {};
  mark_edit_record = false;
  /** Buildings that the player took off the street since the last save. */
  map_edit_cancel: Record<string, boolean> = {};
  /** The layout editor is open. */
  protected isEditing = false;
  private readonly _ary_freeJZ: HouseBagData[] = [];
  private _layerHide = 0;
  /** What the next home record refreshes: a type of 12482, or 0. */
  protected _mark_state_save: number = StreelSet.TYPE_12480_init;
  /** What the server has been asked to save. */
  private saving: { list: Layout; plan: number } | null = null;

  getAry_streelBulid(): readonly HouseBagData[] {
    return this.ary_actJZ;
  }

  getDic_streelBulid(): Readonly<Record<string, HouseBagData>> {
    return this.dic_actJZ;
  }

  getBulidByID(id: number | string): HouseBagData | undefined {
    return this.dic_actJZ[id];
  }

  /** The building's record, made when it isn't on the street yet; null for an unknown item. */
  createHouse_toStreel(id: number | string, entry: number): HouseBagData | null {
    delete this.map_edit_cancel[id];
    const known = this.dic_actJZ[id];
    if (known) return known;
    if (!exists(entry)) return null;
    const item = LocalConfig.getItemLInfo(entry)!;
    const building = this._ary_freeJZ.pop() ?? new HouseBagData();
    building.reset();
    building.id = Number(id);
    building.jzsx_x1_type = item.jzsx_x1_type();
    building.jzsx_x2_layer = item.jzsx_x2_layer();
    building.jzfg_row = item.jzfg_x1_row();
    building.jzfg_col = item.jzfg_x2_col();
    building.icon = Number(item.displayid);
    building.entry = entry;
    this.dic_actJZ[id] = building;
    this.ary_actJZ.push(building);
    return building;
  }

  /** Keeps the dormitory on the street, always at its own square. */
  _init_main_jz(): void {
    const known = this.dic_actJZ[ID_MAIN_JZ];
    if (known) {
      known.w_del = false;
      return;
    }
    const dormitory = this.createHouse_toStreel(ID_MAIN_JZ, ID_MAIN_JZ_entry);
    if (!dormitory) {
      console.error('= > [HouseData] 创建实例失败');
      return;
    }
    dormitory.settle(HouseConfig.I.get_jiayuanxt_jzsz_01_squX(), 0);
    this.virtual_JZ = dormitory;
  }

  /** Where a new building goes. */
  getPos_empty(id: number | string): [squX: number, squY: number] {
    const building = this.dic_actJZ[id];
    if (!building || !this.dic_actJZ[ID_MAIN_JZ]) {
      const width = exists(ID_MAIN_JZ_entry) ? LocalConfig.getItemLInfo(ID_MAIN_JZ_entry)!.jzfg_x1_row() : 0;
      return [HouseConfig.I.get_jiayuanxt_jzsz_01_squX() + width, 0];
    }
    const spans = this.ary_actJZ
      .filter((one) => one !== building && one.jzsx_x2_layer === building.jzsx_x2_layer)
      .map(({ squX, jzfg_row }): Span => [squX, squX + jzfg_row])
      .sort(([a], [b]) => a - b);
    const view = StreelMgr.mgr_splace;
    const centre = Math.trunc(view.viewSqu()[0] + view.numSqu_viewPort_half());
    this.edgeR = view.squX_edgeR();
    return [freeSquare(spans, building.jzfg_row, centre, this.edgeR), 0];
  }

  /** The buildings that overlap others of their layer; null when there are none. */
  searchCollide(): number[] | null {
    markOverlaps(this.ary_actJZ);
    const found = this.ary_actJZ.filter(({ collideing }) => collideing).map(({ id }) => id);
    return found.length ? found : null;
  }

  num_streel_build_entry(entry: number): number {
    return this.ary_actJZ.filter((building) => building.entry === entry).length;
  }

  /** The dormitory takes no place of a house. */
  num_streel_build_type(type: number): number {
    return this.ary_actJZ.filter((building) => building.jzsx_x1_type === type && building.id !== ID_MAIN_JZ).length;
  }

  curLimit(type: number): number {
    const level = HouseConfig.I.get_jiayuanxt_sushe_01_ByLv(this.get12480_level());
    const { HOUSE_TYPE_0, HOUSE_TYPE_1, HOUSE_TYPE_2 } = StreelSet;
    const caps: Readonly<Record<number, number | undefined>> = {
      [HOUSE_TYPE_0]: level?.jzslsx,
      [HOUSE_TYPE_1]: level?.zsslsx,
      [HOUSE_TYPE_2]: level?.tsslsx,
    };
    return Number(caps[type] ?? 0);
  }

  msgLimit(type: number): [placed: number, most: number] {
    return [this.num_streel_build_type(type), this.curLimit(type)];
  }

  /** Whether one more building of this item may stand on the street; tells the player why not. */
  isCanPut_byLimit(_id: number | string, entry: number): boolean {
    if (!this.data12480) return refuse('= > ebug:数据为未准备好 , 不能放置');
    const level = this.get12480_level();
    if (!HouseConfig.I.get_jiayuanxt_sushe_01_ByLv(level)) return refuse('= > ebug:表格没有这个等级:', level);
    if (!exists(entry)) return refuse('= > ebug:物品单里没有这个物品:', entry);
    const item = LocalConfig.getItemLInfo(entry)!;
    if (item.jzlimit_onlyOne() && this.num_streel_build_entry(entry) > 0) {
      use('SystemAlert').showTip(gettext('这种唯一家具街道上已经有一个:{0}', [item.name]));
      return false;
    }
    const [placed, most] = this.msgLimit(item.jzsx_x1_type());
    if (placed >= most) use('SystemAlert').showTip(`${gettext('无法放置, 这种类型数量已经到达上限')}${placed}/${most}`);
    return most > placed;
  }

  /** Takes a building off the street until the edit is saved or dropped. */
  cancel_build_byID(id: number | string): void {
    this.map_edit_cancel[id] = true;
    this.remove(({ id: one }) => one === Number(id));
  }

  /** The layout can't be saved: a building stands there that the player doesn't own. */
  checkChange_streelBulid(): boolean {
    return this.ary_actJZ.some(({ id }) => id > 0 && !this.getBulidingInBag(id));
  }

  /** The street differs from the recorded layout. */
  isBuildChange(): boolean {
    const places = Object.values(this.map_edit_record);
    for (const place of places) place.miss = true;
    for (const { id, squX, squY } of this.placed()) {
      const place = this.map_edit_record[id];
      if (place?.squX !== squX || place.squY !== squY) return true;
      place.miss = false;
    }
    return places.some(({ miss }) => miss);
  }

  /** Records the street as it is. */
  markStartEdit(): void {
    this.isEditing = true;
    this.record(this.placed().map(({ id, squX, squY }) => [id, [squX, squY]]));
  }

  /** Records the layout of the home's record. */
  updateStartEdit(): void {
    this.record(Object.entries(this.get12480_jz()));
  }

  /** Puts the street back to the recorded layout. */
  toBase_build(): void {
    if (!this.mark_edit_record) this.updateStartEdit();
    this.map_edit_cancel = {};
    this._fix_build();
    for (const [id, { squX, squY }] of Object.entries(this.map_edit_record)) {
      this._init_build_byPos(id, squX, squY, this.entry_byBulidID(id));
    }
    this._noSet_build();
  }

  /** The layout editor has closed. */
  cleanStartEdit(_isOver = true): void {
    this.isEditing = this.mark_edit_record = false;
    this.map_edit_record = {};
    this.map_edit_cancel = {};
    this.saving = null;
  }

  /** Builds the street from the home's record and the bag; what was changed since the last save stays changed. */
  initBagBulidMsg(): void {
    if (!this.hasBagData()) {
      console.error('= > [HouseData] 背包为空');
      return;
    }
    this._fix_build();
    for (const building of this.ary_actJZ) if (building.isTemp) building.w_del = false;
    for (const [id, [squX, squY]] of Object.entries(this._msg_12480_jz())) {
      const entry = this.entry_byBulidID(id);
      if (entry < 0) console.log('= > [HouseData] 有一个不在背包里的未知家具 ', id);
      else if (this.map_edit_cancel[id]) console.log('= > [HouseData] 跳过一个重置的');
      else if (!this.dic_actJZ[id]?.isTemp) this._init_build_byPos(id, squX, squY, entry);
    }
    this._noSet_build();
  }

  /** Asks the server to save a layout; the answer makes it the one of the home's record. */
  send_house_pose(list: Layout, plan: number): void {
    this.saving = { list, plan };
    this.data12482_success = null;
    this.mark_state_save(StreelSet.TYPE_12482_JZ);
    GameService.smallGame.req_12482(StreelSet.TYPE_12482_JZ, list, plan);
  }

  mark_state_save(type: number): void {
    this._mark_state_save = type;
  }

  parse_data_12482(reply: AnswerOf<12482>): void {
    this.data12482_success = reply;
    if (!this.saving || Number(reply?.type) === StreelSet.TYPE_12482_JS) return;
    if (this.data12480 && this.saving.plan === this.PreviewPlan) this.data12480.jz = this.saving.list;
    this.saving = null;
  }

  /** Hides a layer of buildings: 0 none, 101 the front, 102 the back. */
  layerBuildHideSet(layer: number): void {
    this._layerHide = layer;
    raise(GEvent.STREEL_VIEW_layerF);
  }

  layerBuildHideGet(): number {
    return this._layerHide;
  }

  protected _msg_12480_jz(): Layout {
    return this.get12480_jz();
  }

  /** Marks what leaves with a refresh, unless the refresh sets it again. */
  protected _fix_build(): void {
    for (const building of this.ary_actJZ) building.w_del = true;
    this._init_main_jz();
  }

  protected _noSet_build(): void {
    this.remove(({ w_del }) => w_del);
  }

  protected _init_build_byPos(id: number | string, squX: number, squY: number, entry: number): void {
    this.createHouse_toStreel(id, entry)?.settle(squX, squY);
  }

  private placed(): HouseBagData[] {
    return this.ary_actJZ.filter(({ id }) => id !== ID_MAIN_JZ);
  }

  private record(places: readonly (readonly [id: number | string, place: readonly [number, number]])[]): void {
    this.mark_edit_record = true;
    this.map_edit_record = {};
    for (const [id, [squX, squY]] of places) this.map_edit_record[id] = { squX, squY, miss: false };
  }

  private remove(leaves: (building: HouseBagData) => boolean): void {
    for (const building of this.ary_actJZ.filter(leaves)) {
      delete this.dic_actJZ[building.id];
      this._ary_freeJZ.push(building);
    }
    this.ary_actJZ = this.ary_actJZ.filter(({ id }) => id in this.dic_actJZ);
  }
}

/** The table has the item; a lookup alone would answer with a placeholder. */
const exists = (entry: number): boolean => LocalConfig.mBaseGoods[entry] !== undefined;

function refuse(...reason: unknown[]): false {
  console.log(...reason);
  return false;
}
