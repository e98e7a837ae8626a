import { ZIP_CALLS, ZIP_COMPLETED, ZipMode, zipModeText } from '@/core/host/zipModes';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { tryUse } from '@/core/registry';
import { ShellCalls } from './ShellCalls';

/** Whether the shell can bring zip packs, and for which kinds of resources. Part of `ConfigUtil`. */
export class ZipPacks extends ShellCalls {
  static readonly ZIP_VER_UNKNOW = ZipMode.UNKNOWN;
  static readonly ZIP_VER_NOINIT = ZipMode.UNSET;
  static readonly ZIP_VER_NO_SDK = ZipMode.NONE;
  static readonly ZIP_VER_MAPONLY = ZipMode.MAPS;
  static readonly ZIP_VER_RESALL = ZipMode.ALL;
  static readonly ZIP_VER_DEBUG = ZipMode.DEBUG;

  static readonly KEY_SDK_download = ZIP_CALLS.all.download;
  static readonly KEY_SDK_has = ZIP_CALLS.all.has[0];
  static readonly KEY_SDK_del = ZIP_CALLS.all.del;
  static readonly KEY_SDK_map_download = ZIP_CALLS.maps.download;
  static readonly KEY_SDK_map_has = ZIP_CALLS.maps.has[0];
  static readonly KEY_SDK_map_del = ZIP_CALLS.maps.del;
  /** The answer that a download has ended, and the members that hold a pack's state: of any kind, and of maps. */
  static readonly RPC_zipCompleted = ZIP_COMPLETED;
  static readonly RPC_hasZip = ZIP_CALLS.all.has[1];
  static readonly RPC_SDK_has = ZIP_CALLS.maps.has[1];

  /** Lets modules have packs, whatever the version file says. */
  static DEBUG_LOG_MDU = false;

  // The kinds of resources that packs bring.
  static sdk_canzip_snd = false;
  static sdk_canzip_ske = false;
  static sdk_canzip_eff = false;
  static sdk_canzip_avt = false;
  static sdk_canzip_map = false;
  static sdk_canzip_ini = false;
  static sdk_canzip_mdu = false;
  /** What the shell and what the version file say about packs of modules. */
  private static _sdk_canzip_mdu_1 = false;
  private static _sdk_canzip_mdu_2 = false;

  /** What the shell offers, and what was found when the packs were started. */
  private static _state_sdk: number = ZipMode.UNSET;
  private static _sdk_canzip_start: number = ZipMode.UNSET;

  static get state_sdk(): number {
    this.initResExt_SDK();
    return this._state_sdk;
  }
  static get stateVer_unknow(): boolean {
    return this._state_sdk === ZipMode.UNKNOWN;
  }
  static get stateVer_notSet(): boolean {
    return this._state_sdk === ZipMode.UNSET;
  }
  static get stateVer_no_SDK(): boolean {
    return this._state_sdk === ZipMode.NONE;
  }
  static get stateVer_zipMap(): boolean {
    return this._state_sdk === ZipMode.MAPS;
  }
  static get stateVer_zipRes(): boolean {
    return this._state_sdk === ZipMode.ALL;
  }
  static get stateVer_debug(): boolean {
    return this._state_sdk === ZipMode.DEBUG;
  }
  static get str_state_sdk(): string {
    return tryUse('ResExtraSet')?.mapState_str(this._state_sdk) ?? String(this._state_sdk);
  }

  /** The packs run. */
  static get resExtra_start(): boolean {
    return this._sdk_canzip_start > ZipMode.NONE;
  }
  static get sdkzip_init(): boolean {
    return this._sdk_canzip_start !== ZipMode.UNSET;
  }

  static sdkState_str(state: number): string {
    return zipModeText(state);
  }

  static checkSDK(): void {
    this.initResExt_SDK();
    if (!isWanted()) return;
    const offered = JSON.stringify(this.checkInsBatch([...FOR_MAPS, ...FOR_ALL]));
    const state = `[${this._state_sdk}]  : [${this.resExtra_start}]`;
    console.log(`= > [ConfigUtil] 小包SDK设置 种类 ${state} : ${offered}`);
  }

  /** Asks the shell, once in a run. */
  static initResExt_SDK(): void {
    if (this._state_sdk !== ZipMode.UNSET) return;
    this._state_sdk = this.isResExt_SDK_Ready();
    const all = this._state_sdk === ZipMode.ALL;
    this.sdk_canzip_snd = this.sdk_canzip_map = all || this._state_sdk === ZipMode.MAPS;
    this.sdk_canzip_ske = this.sdk_canzip_eff = this.sdk_canzip_avt = this.sdk_canzip_ini = all;
    this._sdk_canzip_mdu_1 = all && this.DEBUG_LOG_MDU;
    this.sdk_canzip_mdu_check();
  }

  static isResExt_SDK_Ready(): number {
    const offers = (names: readonly string[]) => this.checkInsBatch(names).length === names.length;
    if (!isWanted()) return ZipMode.NONE;
    if (offers(FOR_MAPS)) return ZipMode.MAPS;
    return offers(FOR_ALL) ? ZipMode.ALL : ZipMode.NONE;
  }

  /** From now on resources are taken from packs, if the shell brings them. */
  static start_sdkzip(): void {
    if (this.sdkzip_init) return;
    const found = this._state_sdk;
    if (!isWanted()) this._sdk_canzip_start = ZipMode.NONE;
    else if (found === ZipMode.NONE || found === ZipMode.ALL || found === ZipMode.MAPS) this._sdk_canzip_start = found;
    else {
      this._sdk_canzip_start = ZipMode.UNKNOWN;
      console.error(`= > [ConfigUtil] start_sdkzip 无法开启 , 处于一种未知状态:${found}`);
    }
    const text = this.sdkState_str(this.state_sdk);
    console.warn('= > [ConfigUtil] start_sdkzip 小包模式启动', this.resExtra_start, text);
  }

  /** The version file allows packs of modules. */
  static sdk_canzip_mdu_json(allowed: boolean): void {
    this._sdk_canzip_mdu_2 = allowed;
    this.sdk_canzip_mdu_check();
  }

  static sdk_canzip_mdu_check(): void {
    this.sdk_canzip_mdu = this._sdk_canzip_mdu_1 && this._sdk_canzip_mdu_2;
  }

  static checkIns(name: string): void {
    console.log(`= > [ResExtraImp] d:ResExt SDK: [${name}] = ${this.has_SDK_func(name)}`);
  }

  /** Those of the functions that the shell offers. */
  static checkInsBatch(names: readonly string[]): string[] {
    return names.filter((name) => this.has_SDK_func(name));
  }
}

const FOR_MAPS = [ZipPacks.KEY_SDK_map_download, ZipPacks.KEY_SDK_map_has, ZipPacks.KEY_SDK_map_del];
const FOR_ALL = [ZipPacks.KEY_SDK_download, ZipPacks.KEY_SDK_has, ZipPacks.KEY_SDK_del];

const isWanted = (): boolean => WebParamInfo.USE_DOWN_LOAD_AUTO || WebParamInfo.USE_MAP_DOWN_LOAD;
