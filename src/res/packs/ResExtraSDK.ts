import { GEvent } from '@/core/events/GEvent';
import { invoke } from '@/core/events/invoke';
import { ZIP_CALLS, ZIP_COMPLETED } from '@/core/host/zipModes';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { type Provided, provide, use } from '@/core/registry';
import { clock } from '@/engine/clock';
import type { Callback } from '@/engine/events';
import { ResExtraSet } from './ResExtraSet';

/** What the host tells when a download has ended, or what was made up in its place. */
export interface ZipReply {
  event: string;
  /** The pack's path, from a host for all kinds of packs and from one for maps alone. */
  cdnPacket?: string;
  path?: string;
  id_version?: number | string;
  /** Empty or absent on success. */
  zipFailed?: string;
}

/** Called with the host's answer as it came, and with the parameter of the question. */
export type HasZipCallback = (answer: unknown, param: never) => void;

/** A download that was started so long ago no longer counts as running. */
const MARKER_AGE = 20_000;

type Calls = (typeof ZIP_CALLS)['all' | 'maps'];

/** An iOS host for maps alone takes nothing but the pack's path. */
const taken = (calls: Calls, args: readonly unknown[]): readonly unknown[] =>
  calls === ZIP_CALLS.maps && use('ConfigUtil').platform === 'ios' ? args.slice(0, 1) : args;

const packagedVersion = () => WebParamInfo.getInfo().appRVersion;

declare module '@/core/events/GEvent' {
  interface BusEvents {
    RES_EXREA_COMPLETE: [pack: string];
  }
}

/** Asks the host about zip packs, has it download and delete them, and takes its replies. */
export class ResExtraSDK {
  private readonly ary_callJsMsg = new Map<string, { callback: Callback; owner: object | null }[]>();
  /** The download that was started last, while it runs: pack name, engine time of its start, pack path. */
  private last_dl_zip = -1;
  private last_downcall = 0;
  private last_zipPath = '';

  static createrIns(): ResExtraSDK {
    console.log('= > [ResExtraSDK] 地图下载初始化');
    return new ResExtraSDK();
  }

  /** 200 worked, 403 forbidden, 404 not there, 999 anything else. */
  static ret_OKHttp3(failure: string | null | undefined): 200 | 403 | 404 | 999 {
    if (!failure || failure.includes('OK')) return 200;
    if (failure.includes('Forbidden')) return 403;
    return failure.includes('Found') || failure.includes('ENOENT') ? 404 : 999;
  }

  /** Handlers get the whole reply, in the order in which they were registered. */
  reg_callJs(event: string, callback: Callback, owner: object | null): void {
    const handlers = this.ary_callJsMsg.get(event) ?? [];
    this.ary_callJsMsg.set(event, handlers);
    handlers.push({ callback, owner });
  }

  has_zip(zipPath: string, callback: HasZipCallback, owner: object | null, param: unknown = null): void {
    const calls = this.calls(`没有sdk[${this.mode}] 来询问 ${zipPath}`);
    if (!calls) return;
    const [name, member] = calls.has;
    const answered = (reply: Record<string, unknown> | null): void => {
      callback.call(owner, reply?.[member], param as never);
    };
    use('ConfigUtil').call_SDK_withRet(name, [zipPath], member, answered, null);
  }

  /** False for a type that has no packs. */
  download_zip(name: string, type: number): boolean {
    return this.withPath(name, type, (zipPath) =>
      this.SDK_Download_zip(name, type, zipPath, ResExtraSet.STATE_ZIP_DL_no_down),
    );
  }

  /** Asks first, and downloads what isn't there. */
  download_zip_withCheck(name: string, type: number): boolean {
    return this.withPath(name, type, (zipPath) => {
      const answered = (answer: unknown): void =>
        this.SDK_Download_zip(name, type, zipPath, ResExtraSet.parse_version(answer));
      this.has_zip(zipPath, answered, null);
    });
  }

  /** Deletes a pack that has landed. */
  del_zip(name: string, type: number): void {
    this.withPath(name, type, (zipPath) => {
      const answered = (answer: unknown): void => {
        if (!ResExtraSet.resState_wasdown(ResExtraSet.parse_version(answer))) return;
        const calls = this.calls(`没有sdk [${this.mode}]  删除 : ${zipPath}`);
        if (!calls) return;
        const args = [zipPath, ResExtraSet.asset(name, type)];
        use('ConfigUtil').call_SDK_func(calls.del, taken(calls, args), ['cdnPacket', 'unZip']);
      };
      this.has_zip(zipPath, answered, null);
    });
  }

  res_callJs(reply: ZipReply): void {
    this.parse_callJs(reply);
  }

  parse_callJs(reply: ZipReply): void {
    const { event } = reply;
    if (event === ZIP_COMPLETED || event === 'hasRes') use('ConfigUtil').releaseMsg(event);
    if (event === ZIP_COMPLETED) this.zip_down_complate(reply);
    else console.log('= > [ResExtraSDK] parse_callJs ', event);
    for (const { callback, owner } of this.ary_callJsMsg.get(event) ?? []) invoke(callback, owner, [reply]);
  }

  make_virtual_ready(zipPath: string): void {
    console.log('= > [ResExtraSDK] 模拟下载成功');
    this.parse_callJs({ event: ZIP_COMPLETED, cdnPacket: zipPath, id_version: packagedVersion(), zipFailed: '' });
  }

  make_virtual_error(zipPath: string): void {
    console.log('= > [ResExtraSDK] 模拟下载失败');
    this.parse_callJs({ event: ZIP_COMPLETED, cdnPacket: zipPath, id_version: 'false', zipFailed: '模拟失败' });
  }

  private get mode(): string {
    return use('ConfigUtil').str_state_sdk;
  }

  /** What the host offers; null, and a toast, where it has no packs. */
  private calls(complaint: string): Calls | null {
    const { stateVer_zipMap, stateVer_zipRes } = use('ConfigUtil');
    if (stateVer_zipRes) return ZIP_CALLS.all;
    if (stateVer_zipMap) return ZIP_CALLS.maps;
    ResExtraSet.showTip(`= > [ResExtraSDK] ${complaint}`);
    return null;
  }

  private withPath(name: string, type: number, act: (zipPath: string) => void): boolean {
    const zipPath = ResExtraSet.cdnZip(name, type);
    if (zipPath) act(zipPath);
    else console.error('= > [ResExtraSDK] kf_bind_ex ', name, type);
    return zipPath !== null;
  }

  private SDK_Download_zip(name: string, type: number, zipPath: string, state: number): void {
    if (ResExtraSet.resState_wasdown(state)) {
      ResExtraSet.showTip(`= > [ResExtraSDK] ResExtraSet.resState_wasdown${zipPath}`);
      this.make_virtual_ready(zipPath);
      return;
    }
    if (!ResExtraSet.resState_no_down(state)) {
      console.warn(`= > [ResExtraSDK] 无法启动下载 [${zipPath}] : ${ResExtraSet.sdkState_str(state)}`);
      return;
    }
    this.forWaitComplate(name, zipPath);
    const asset = ResExtraSet.asset(name, type);
    if (asset) {
      this.callDownload(zipPath, asset);
      return;
    }
    console.log(`= > [ResExtraSDK] error 无法生成指定类型的路径[${zipPath}]`);
    this.make_virtual_error(zipPath);
  }

  private callDownload(zipPath: string, asset: string): void {
    const calls = this.calls(`没有sdk 下载 [${this.mode}] 来下载 ${zipPath}`);
    if (!calls) return;
    const args = taken(calls, [zipPath, asset, packagedVersion()]);
    const names = ['cdnPacket', 'unZip', 'id_version'];
    use('ConfigUtil').call_SDK_withBackMsg(calls.download, args, ZIP_COMPLETED, this.res_callJs, this, names);
  }

  private zip_down_complate({ zipFailed, cdnPacket, path }: ZipReply): void {
    const pack = String(cdnPacket ?? path ?? '');
    if (zipFailed) console.error(`= > [ResExtraSDK] 资源下载异常:[${zipFailed}]|[${pack}]`);
    this.WaitComplateDone();
    if (!zipFailed) GEvent.event.notifyEvent(GEvent.RES_EXREA_COMPLETE, pack);
  }

  private WaitComplateDone(): void {
    this.last_dl_zip = -1;
  }

  /** Two downloads at a time are only logged: the queue never starts a second one. */
  private forWaitComplate(name: string, zipPath: string): void {
    if (this.last_dl_zip !== -1 && clock.now - this.last_downcall < MARKER_AGE) {
      console.log(`= > [ResExtraSDK] 无法启动下载${zipPath}`, name, this.last_zipPath);
    }
    this.last_dl_zip = Number(name);
    this.last_downcall = clock.now;
    this.last_zipPath = zipPath;
  }
}

const classes = provide({ ResExtraSDK });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
