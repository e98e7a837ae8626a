import { invoke } from '@/core/events/invoke';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { CSSocket } from '@/core/net/CSSocket';
import { type Provided, provide, use } from '@/core/registry';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { TimeAtlas } from '@/core/time/TimeAtlas';
import { isNewer, type PackCallback } from '../shared/packs';
import { ResExtraQueMgr } from './ResExtraQueMgr';
import { ResExtraSDK, type ZipReply } from './ResExtraSDK';
import { ResExtraSet } from './ResExtraSet';

type Name = number | string;

const { TYPE_ZIP_map, TYPE_ZIP_dragonBone, TYPE_ZIP_avate, TYPE_ZIP_eff, TYPE_ZIP_snd, TYPE_ZIP_ini, TYPE_ZIP_mdu } =
  ResExtraSet;

/** The host bridge's switch for each type of packs. */
const SWITCHES = {
  [TYPE_ZIP_map]: 'sdk_canzip_map',
  [TYPE_ZIP_dragonBone]: 'sdk_canzip_ske',
  [TYPE_ZIP_avate]: 'sdk_canzip_avt',
  [TYPE_ZIP_eff]: 'sdk_canzip_eff',
  [TYPE_ZIP_snd]: 'sdk_canzip_snd',
  [TYPE_ZIP_ini]: 'sdk_canzip_ini',
} as const;
type Type = keyof typeof SWITCHES;

/** Milliseconds for which downloads wait while the game is being connected again. */
const NO_LINK_REST = 2000;
/** How long the host may owe an answer, and how long a download may go on at most. */
const ANSWER_LIMIT = 20_000;
const DOWNLOAD_LIMIT = 180_000;

const byType = <T>(): Map<string, T>[] => Array.from({ length: ResExtraSet.TYPE_ZIP_total }, () => new Map());

/** Keeps the state of every zip pack, asks the host about packs and has the missing ones downloaded, one at a time. */
export class ResExtra {
  static readonly KEY_ResExtra = 'step_ResExtra';
  static DEBUG_LOG = false;
  private static made: ResExtra | null = null;

  /** By type and name; a pack that was never asked about has none. */
  private readonly readZip_state = byType<number>();
  private readonly cacheZip_Param = byType<unknown>();
  private readonly QueZip__State = new ResExtraQueMgr('QueZipState');
  private readonly QueZip__Down = new ResExtraQueMgr('QueZipDown');
  /** Replies that wait for the next tick. */
  private QueZip__ready: ZipReply[] | null = null;
  private readonly comp: ResExtraSDK;
  // Milliseconds, without those in the background: of the running download, and since the host's last sign of life.
  private downloadTime = 0;
  private silence = 0;
  /** The host was asked whether the running download goes on. */
  private inquired = false;

  static get I(): ResExtra {
    return (ResExtra.made ??= new ResExtra());
  }

  private constructor() {
    use('ConfigUtil').checkSDK();
    this.comp = ResExtraSDK.createrIns();
    this.comp.reg_callJs('zipCompleted', this.SDKMsg_zipComp, this);
    this.comp.reg_callJs('hasRes', this.SDKMsg_hasZip, this);
  }

  // Whether a pack still has to be obtained through the host before its files are loaded.

  static actZip_toDown_map(sceneId: Name): boolean {
    return ResExtra.actZip_toDown(String(sceneId), TYPE_ZIP_map);
  }

  static actZip_toDown_dragonBone(file: Name): boolean {
    const pack = ResExtraSet.fn_zip_parse(file);
    if (ResExtraSet.indexOf_num(pack) === 0) return ResExtra.actZip_toDown(pack, TYPE_ZIP_dragonBone);
    if (ResExtra.DEBUG_LOG) console.log('= > [ResExtra] 第一个字符不是数值 , 使用本地文件', file);
    return false;
  }

  static actZip_toDown_avt(file: Name): boolean {
    return ResExtra.actZip_toDown(ResExtraSet.fn_zip_parse(file), TYPE_ZIP_avate);
  }

  static actZip_toDown_eff(file: Name): boolean {
    return ResExtra.actZip_toDown(ResExtraSet.fn_zip_parse(file), TYPE_ZIP_eff);
  }

  static actZip_toDown_snd(file: Name): boolean {
    return ResExtra.actZip_toDown(ResExtraSet.fn_zip_parse_snd(file), TYPE_ZIP_snd);
  }

  static actZip_toDown_ini(fileId: string): boolean {
    if (ResExtra.cdn_new(fileId, TYPE_ZIP_ini)) return false;
    return ResExtra.actZip_toDown(ResExtraSet.fn_zip_parse(fileId), TYPE_ZIP_ini);
  }

  private static actZip_toDown(name: string, type: Type): boolean {
    const host = use('ConfigUtil');
    if (!host[SWITCHES[type]] || host.stateVer_no_SDK) return false;
    if (host.stateVer_zipMap && type !== TYPE_ZIP_map && type !== TYPE_ZIP_snd) return false;
    return !ResExtra.I.wasDownLoad(name, type);
  }

  /** The content server has something newer under that name. */
  static cdn_new(name: string, type: number): boolean {
    return isNewer(ResExtraSet.assetFolder(type) + name);
  }

  // The pack that a file is to be read from, or false.

  static zipUrl_ske(file: string, tail: string): string | false {
    return ResExtra.zipUrl(file, tail, TYPE_ZIP_dragonBone);
  }

  static zipUrl_avt(file: string, tail: string): string | false {
    return ResExtra.zipUrl(file, tail, TYPE_ZIP_avate);
  }

  static zipUrl_eff(file: string, tail: string): string | false {
    return ResExtra.zipUrl(file, tail, TYPE_ZIP_eff);
  }

  static zipUrl_snd(file: string, tail: string): string | false {
    return ResExtra.zipUrl(file, tail, TYPE_ZIP_snd);
  }

  static zipUrl_ini(file: string, tail = ''): string | false {
    return ResExtra.zipUrl(file, tail, TYPE_ZIP_ini);
  }

  private static zipUrl(file: string, tail: string, type: Type): string | false {
    if (!use('ConfigUtil')[SWITCHES[type]]) return false;
    const pack = type === TYPE_ZIP_snd ? ResExtraSet.fn_zip_parse_snd(file) : ResExtraSet.fn_zip_parse(file);
    if (!pack) {
      console.error('= > [ResExtra] 包名为空');
      return false;
    }
    if (!ResExtraSet.resState_wasdown(ResExtra.I.state(pack, type))) return false;
    return isNewer(ResExtraSet.assetFolder(type) + file + tail) ? false : pack;
  }

  // Having a pack fetched: the callback comes at once when it has landed or was given up.

  able_zip_map(sceneId: Name, callback: PackCallback, owner: object | null): void {
    this.able_zip(String(sceneId), TYPE_ZIP_map, callback, owner);
  }

  able_zip_dragonBone(file: Name, callback: PackCallback, owner: object | null): void {
    this.able_zip(ResExtraSet.fn_zip_parse(file), TYPE_ZIP_dragonBone, callback, owner);
  }

  able_zip_avt(file: Name, callback: PackCallback, owner: object | null): void {
    this.able_zip(ResExtraSet.fn_zip_parse(file), TYPE_ZIP_avate, callback, owner);
  }

  able_zip_eff(file: Name, callback: PackCallback, owner: object | null): void {
    this.able_zip(ResExtraSet.fn_zip_parse(file), TYPE_ZIP_eff, callback, owner);
  }

  able_zip_snd(file: Name, callback: PackCallback, owner: object | null): void {
    this.able_zip(ResExtraSet.fn_zip_parse_snd(file), TYPE_ZIP_snd, callback, owner);
  }

  able_zip_ini(fileId: Name, callback: PackCallback, owner: object | null): void {
    this.able_zip(ResExtraSet.fn_zip_parse(fileId), TYPE_ZIP_ini, callback, owner);
  }

  able_zip_mdu(uiPackage: Name, callback: PackCallback, owner: object | null): void {
    this.able_zip(String(uiPackage), TYPE_ZIP_mdu, callback, owner);
  }

  able_zip_forAny(name: Name, type: number, callback: PackCallback, owner: object | null): void {
    this.able_zip(String(name), type, callback, owner);
  }

  private able_zip(name: string, type: number, callback: PackCallback, owner: object | null): void {
    if (this.wasDownLoad(name, type)) {
      invoke(callback, owner, [name, type, !this.noMore_zip(name, type)]);
      return;
    }
    this.QueZip__State.push_single(callback, owner, name, type);
    this.startResExtra();
  }

  /** What becomes of the pack is settled: it has landed or was given up. */
  wasDownLoad(name: string, type: number): boolean {
    return ResExtraSet.resState_wasdown(this.state(name, type)) || this.noMore_zip(name, type);
  }

  private noMore_zip(name: string, type: number): boolean {
    return ResExtraSet.resState_error(this.state(name, type));
  }

  /** The host still has to bring the pack, after all that were asked for before. */
  isMissing(name: string, type: number): boolean {
    const state = this.state(name, type);
    return ResExtraSet.resState_no_down(state) || ResExtraSet.resState_downing(state);
  }

  private state(name: string, type: number): number | undefined {
    return this.readZip_state[type]?.get(name);
  }

  /** Parks a value for a pack while that is fetched. */
  reg_zipCache(name: string, type: number, value: unknown): void {
    const parked = this.cacheZip_Param[type];
    if (!parked) {
      console.error('= > [ResExtra] 没有这个种类', type);
      return;
    }
    if (parked.has(name)) console.error('= > [ResExtra] 已经有一个了', name);
    parked.set(name, value);
  }

  get_zipCache(name: string, type: number): unknown {
    const value = this.cacheZip_Param[type]?.get(name);
    this.cacheZip_Param[type]?.delete(name);
    return value;
  }

  private startResExtra(): void {
    const { KEY_ResExtra } = ResExtra;
    if (!TimeAtlas.I.haveLogic(KEY_ResExtra)) TimeAtlas.I.markUpdate(this.forNextRun, this, KEY_ResExtra);
  }

  /** Questions come before downloads, and while one runs: a pack that has landed long ago mustn't wait for its end. */
  private forNextRun(elapsed: number): void {
    const { QueZip__State: questions, QueZip__Down: downloads } = this;
    const isLoading = downloads.curRuning !== null;
    if (this.QueZip__ready) this.parser_QueZip_ready();
    else if (questions.curRuning !== null || (isLoading && this.inquired)) this.checkHost(elapsed);
    else if (!questions.isAllDone()) this.forStart_check();
    else if (isLoading) this.checkHost(elapsed);
    else if (downloads.cooling()) return;
    else if (!downloads.isAllDone()) {
      if (CSSocket.WAIT_CONNET_ING) downloads.toCooling(NO_LINK_REST);
      else this.forStart_downLoad();
    } else {
      console.log('= > [ResExtra] zip 任务已清空 , 队列下载器停止运作  ');
      TimeAtlas.I.removeUpdate(ResExtra.KEY_ResExtra);
    }
  }

  private forStart_check(): void {
    const path = this.QueZip__State.forStart();
    if (path === null) return;
    this.silence = 0;
    this.comp.has_zip(path, this.checkDone, this, path);
  }

  private checkDone(answer: unknown, path: string): void {
    const parsed = ResExtraSet.strZip_parse(path);
    const state = ResExtraSet.parse_version(answer);
    if (ResExtraSet.resState_wasdown(state)) {
      this.setState(path, state);
      this.QueZip__State.ready_zipQueue(path, '', parsed);
    } else if (ResExtraSet.resState_downing(state) || ResExtraSet.resState_no_down(state)) {
      this.setState(path, state);
      this.QueZip__Down.push_byAry(path, this.QueZip__State.take_zipQueue(path));
    } else {
      const text = ResExtraSet.mapState_str(state);
      ResExtraSet.showTip(`d:sdk资源模块异常${text}`);
      this.setState(path, ResExtraSet.STATE_ZIP_DL_err_zip);
      this.QueZip__State.ready_zipQueue(path, text, parsed);
    }
  }

  private forStart_downLoad(): void {
    const path = this.QueZip__Down.forStart();
    if (path === null) return;
    const { fn_zip, type_zip } = ResExtraSet.strZip_parse(path);
    this.setState(path, ResExtraSet.STATE_ZIP_DL_downing);
    this.downloadTime = this.silence = 0;
    this.inquired = false;
    this.comp.download_zip(fn_zip, type_zip);
  }

  /**
   * Ends what the host doesn't answer, so that the others get their turn. A download may take its time while the host
   * says that it goes on.
   */
  private checkHost(elapsed: number): void {
    this.silence += elapsed;
    this.downloadTime += elapsed;
    if (this.silence < ANSWER_LIMIT) return;
    const question = this.QueZip__State.curRuning;
    if (question !== null) this.checkDone(null, question);
    else if (this.inquired || this.downloadTime > DOWNLOAD_LIMIT) this.giveUp();
    else this.inquire();
  }

  private inquire(): void {
    this.inquired = true;
    this.silence = 0;
    this.comp.has_zip(this.QueZip__Down.curRuning!, this.inquiryDone, this, this.QueZip__Down.curRuning);
  }

  private inquiryDone(answer: unknown, path: string): void {
    if (this.QueZip__Down.curRuning !== path) return;
    const state = ResExtraSet.parse_version(answer);
    this.inquired = false;
    if (ResExtraSet.resState_wasdown(state)) this.next_zip_downLoad(path, state, '');
    else if (!ResExtraSet.resState_downing(state)) this.giveUp();
  }

  private giveUp(): void {
    const path = this.QueZip__Down.curRuning!;
    console.warn('= > [ResExtra] 没有回应 ', path);
    this.setState(path, ResExtraSet.STATE_ZIP_DL_err_zip);
    this.QueZip__Down.ready_zipQueue(path, '没有回应', ResExtraSet.strZip_parse(path));
  }

  private SDKMsg_zipComp({ event, path, cdnPacket, id_version, zipFailed }: ZipReply): void {
    const reply: ZipReply = { event, path, cdnPacket, id_version, zipFailed };
    if (zipFailed) {
      console.error(`= > [ResExtra] SDKMsg_zipComp 下载失败 , zipFailed=${JSON.stringify(reply)}`);
    }
    if (use('ConfigUtil').stateVer_zipMap) {
      reply.id_version = WebParamInfo.getInfo().appRVersion;
      console.log('= > [ResExtra] 旧版,强制定义id_version 为当前的', reply.id_version);
    }
    (this.QueZip__ready ??= []).push(reply);
    this.startResExtra();
  }

  private SDKMsg_hasZip(message: object): void {
    console.log('= > [ResExtra] SDKMsg_hasZip ', message);
  }

  private parser_QueZip_ready(): void {
    const replies = this.QueZip__ready!;
    this.QueZip__ready = null;
    const maps = use('ConfigUtil').stateVer_zipMap;
    for (const { path, cdnPacket, id_version, zipFailed } of replies) {
      const pack = maps ? path : cdnPacket;
      if (pack) this.next_zip_downLoad(pack, id_version, zipFailed);
      // A reply that names no pack: ask the host how the download stands.
      else if (this.QueZip__Down.curRuning !== null && this.QueZip__State.curRuning === null) this.inquire();
    }
  }

  private next_zip_downLoad(path: string, version: unknown, failure: string | undefined): void {
    const parsed = ResExtraSet.strZip_parse(path);
    if (parsed.type_zip === ResExtraSet.TYPE_ZIP_unknow) console.error('= > [ResExtra] 未知的种类 ', path);
    const result = this.parseFile(failure, path, parsed.type_zip);
    if (result > 0) {
      this.QueZip__Down.markRetry(path, result);
      return;
    }
    const ok = result === ResExtraSet.RESULT_OK;
    this.setState(path, ok ? version : ResExtraSet.STATE_ZIP_DL_err_zip);
    this.QueZip__Down.ready_zipQueue(path, ok ? '' : failure, parsed);
  }

  /** What follows from a download's end: it worked, it is given up, or it is tried again after so many milliseconds. */
  private parseFile(failure: string | undefined, path: string, type: number): number {
    if (!failure) return ResExtraSet.RESULT_OK;
    console.log('= > [ResExtra] 进行资源下载失败的分析', path);
    const status = ResExtraSDK.ret_OKHttp3(failure);
    const missing = status === 403 || status === 404;
    if (type === TYPE_ZIP_ini) {
      // A map can't be entered without its grid, so the download is always tried again.
      if (missing) ResExtraSet.showTip(GetTextUtil.gettext('ResExt:关键文件缺失:{0}', [failure]));
      return missing ? 5000 : 2000;
    }
    if (status === 200) return ResExtraSet.RESULT_OK;
    if (missing) {
      ResExtraSet.showTip(GetTextUtil.gettext('ResExt:文件缺失 [{0}]', [path]));
      return ResExtraSet.RESULT_SKIP;
    }
    const tries = this.QueZip__Down.numRetry(path);
    if (tries >= (type === TYPE_ZIP_map ? 10 : 4)) {
      ResExtraSet.showTip(GetTextUtil.gettext('网络很糟糕 , 跳过动态资源文件[{0}] , 重启游戏后再尝试', [path]));
      return ResExtraSet.RESULT_SKIP;
    }
    const seconds = Math.min(tries + 2, 7);
    ResExtraSet.showTip(GetTextUtil.gettext('网络波动 ,[{0}]秒后重试动态资源文件:{1}', [seconds, path]));
    return seconds * 1000;
  }

  /** A version that isn't a number leaves the pack as if it had never been asked about. */
  private setState(path: string, version: unknown): void {
    const { fn_zip, type_zip } = ResExtraSet.strZip_parse(path);
    const state = version === '' || version === null ? Number.NaN : Number(version);
    if (Number.isNaN(state)) this.readZip_state[type_zip]!.delete(fn_zip);
    else this.readZip_state[type_zip]!.set(fn_zip, state);
  }
}

const classes = provide({ ResExtra });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
