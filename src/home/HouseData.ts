import type { Cell } from '@/config/archive/cells';
import { GConst } from '@/core/const/GConst';
import { GEvent, raise } from '@/core/events/GEvent';
import type { AnswerOf } from '@/core/net/messages';
import { HouseConfig } from './HouseConfig';
import { HouseStreet } from './HouseStreet';
import type { HomeInfo } from './homeMessages';
import { S_JiaY_12480 } from './S_JiaY_12480';
import { StreelRoleData } from './StreelRoleData';
import { StreelSet } from './StreelSet';
import { StreelRole } from './street/StreelRole';

/** A milestone of the dormitory that makes room for more characters. */
const MORE_RESIDENTS = 104;

/** The state of the home base. */
export class HouseData extends HouseStreet {
  /** Lists the test entry of the home base in the floating city. */
  static HOMELAND_OPEN = false;
  /** Logs changes of the home plan in the line-up. */
  static DEBUG_LOG_PLAN = false;
  private static made: HouseData | null = null;

  static get I(): HouseData {
    return (HouseData.made ??= new HouseData());
  }

  private _ary_selRole: StreelRoleData[] = [];
  private readonly _dict_roleState: Record<string, StreelRoleData> = {};
  private readonly _pool_roleState: StreelRoleData[] = [];

  /** While the layout is edited, a record changes only the level and the residents. */
  parse_data_12480(reply: HomeInfo): void {
    if (this.isEditing && this.data12480) {
      this.data12480.level = reply.level;
      this.data12480.js = reply.js;
      this.initRoleMsg();
      return;
    }
    this.data12480 = new S_JiaY_12480();
    this.data12480.parse(reply);
    this.initJiayuanStreel(this.data12480);
  }

  /** Forgets what was changed in the layout that was shown before. */
  clear_all_msg(): void {
    this.map_edit_cancel = {};
    this.map_edit_record = {};
    this.mark_edit_record = false;
    for (const building of this.ary_actJZ) building.isTemp = false;
  }

  /** Takes the layout of the plan that is shown; which plans are in use and shown stays. */
  parse_data_12480s({ jiayuan_jz_id: _, ...reply }: AnswerOf<12502>): void {
    const home = (this.data12480 ??= new S_JiaY_12480());
    GConst.parseJsonToObj(home, reply);
    home.Parse_old_JZ(reply);
  }

  /** Refreshes the street after a home record. */
  initJiayuanStreel(_home: S_JiaY_12480): void {
    const saved = this._mark_state_save;
    this._mark_state_save = StreelSet.TYPE_12480_init;
    if (saved === StreelSet.TYPE_12480_init || saved === StreelSet.TYPE_12482_JZ) {
      this.updateStartEdit();
      this.toBase_build();
      if (saved === StreelSet.TYPE_12480_init) {
        this.initRoleMsg();
        return;
      }
    } else {
      if (saved === StreelSet.TYPE_12482_JS) this.initRoleMsg();
      this.initBagBulidMsg();
    }
    raise(GEvent.STREEL_VIEW_FLASH);
  }

  /** Keeps the order of residents who stay; new ones come last. */
  initRoleMsg(): void {
    if (!this.data12480?.js) return;
    for (const resident of this._ary_selRole) resident.del = true;
    for (const id of this._12480_js()) this.resident(id).del = false;
    for (const resident of this._ary_selRole.filter(({ del }) => del)) {
      delete this._dict_roleState[resident.role_id];
      this._pool_roleState.push(resident);
    }
    this._ary_selRole = this._ary_selRole.filter(({ del }) => !del);
  }

  numRole(): number {
    return this._ary_selRole.length;
  }

  role_byOrd(index: number): StreelRoleData | undefined {
    return this._ary_selRole[index];
  }

  role_byID(id: number | string): StreelRoleData | undefined {
    return this._dict_roleState[id];
  }

  /** How many characters may live on the street now. */
  num_canSetNow(): number {
    const level = this.get12480_level();
    const places = Number(HouseConfig.I.get_jiayuanxt_sushe_01_ByLv(level)?.jsgs ?? 0);
    return HouseConfig.I.get_jiayuanxt_sushe_01_Text()
      .filter((row) => Number(row.level) <= level && row.skill === MORE_RESIDENTS)
      .reduce((sum, row) => sum + row.skill_parm, places);
  }

  imgStr_blockGreen(): string {
    return 'block_green.png';
  }

  imgStr_blockRed(): string {
    return 'block_red.png';
  }

  /** The ground of a piece in the editor's list. */
  imgStr_jzBg(level: Cell): string {
    return `cell_${level}.png`;
  }

  /** The dormitory, by the picture of its level. */
  imgStr_houseMain(picture: Cell): string {
    return `${picture}.png`;
  }

  imgStr_house2(picture: Cell): string {
    return `house_${picture}.png`;
  }

  /** A tile of the near background; only the upper band lets the far one through. */
  imgStr_mapRoad(band: number, tile: number): string {
    return `road_${band}_${tile}.${band < 3 ? 'jpg' : 'png'}`;
  }

  /** A tile of the far background. */
  imgStr_mapCloud(band: number, tile: number): string {
    return `cloud_${band}_${tile}.jpg`;
  }

  private resident(id: number): StreelRoleData {
    const known = this._dict_roleState[id];
    if (known) return known;
    const resident = this._pool_roleState.pop() ?? new StreelRoleData();
    StreelRole.reset(resident);
    resident.role_id = id;
    this._dict_roleState[id] = resident;
    this._ary_selRole.push(resident);
    return resident;
  }
}
