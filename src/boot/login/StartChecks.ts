import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { loginTip } from '@/core/net/loginTip';
import { askOperator } from '@/core/net/operator';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { clock } from '@/engine/clock';
import type { Http, HttpAnswer } from '@/engine/Http';
import { res } from '@/engine/res';
import { ConfigUtil } from '../host/ConfigUtil';
import type { LoginServerLayer } from './LoginServerLayer';

const TRIES = 3;

interface VersionFile {
  time?: string | number;
  mdu?: unknown;
}

/** What the login screen asks for before it shows servers: the version files, once a run, and the server's time. */
export class StartChecks {
  /** Below every reading of the engine clock: no query runs. */
  static readonly KEY_CONFIG_NOSTART = -1;
  /** The version files that are still to be read, with their kinds. */
  private static readonly verTypeFile = new Map([
    ['resource/config/ver_now.json', 'json'],
    ['resource/config/ver_app.json', 'json'],
  ]);
  private static verTypeReady = false;
  private static verTypeCur = '';

  /** When the query that runs began. */
  waitConfig = StartChecks.KEY_CONFIG_NOSTART;
  /** Server time in milliseconds since 1970. */
  _serverTime = 0;
  /** Time stamp of the build as its version file has it. */
  packetTime: string | null = null;
  private _requestCountNum = 0;
  private request: Http | null = null;

  constructor(private readonly login: LoginServerLayer) {}

  get isRunning(): boolean {
    return this.waitConfig > StartChecks.KEY_CONFIG_NOSTART;
  }

  /** Starts a query unless one runs; answers whether it did. */
  startgGettime(): boolean {
    if (this.isRunning) return false;
    this.waitConfig = clock.now;
    this.login.showLoadingMsg();
    this._requestCountNum = 0;
    if (StartChecks.verTypeReady) this.forServerTime();
    else this.verTypeGet();
    return true;
  }

  /** Ends the query without a result: the next start tap begins another. */
  giveUp(text: string): void {
    this.waitConfig = StartChecks.KEY_CONFIG_NOSTART;
    this.login.offerStart();
    loginTip(text);
  }

  abort(): void {
    this.request?.abort();
    this.request = null;
  }

  private verTypeGet(): void {
    const [next] = StartChecks.verTypeFile;
    if (!next) {
      this.versionsRead();
      return;
    }
    const [url, type] = next;
    StartChecks.verTypeCur = url;
    StartChecks.verTypeFile.delete(url);
    res.getResByUrl(url, this.takeReady, this, type);
  }

  private takeReady(file: VersionFile | null): void {
    const url = StartChecks.verTypeCur;
    console.log('= > [LoginServerLayer] takeReady', url, file);
    if (file && url.includes('ver_now')) {
      this.packetTime = WebParamInfo.APP_VER_TIME_HEX = String(file.time);
    }
    if (file && url.includes('ver_app')) {
      console.log('= > [LoginServerLayer] 固定设置为 ', file.time, file.mdu);
      ConfigUtil.sdk_canzip_mdu_json(!!file.mdu);
    }
    if (ConfigUtil.DEBUG_LOG_MDU) ConfigUtil.sdk_canzip_mdu_json(true);
    this.verTypeGet();
  }

  private versionsRead(): void {
    StartChecks.verTypeReady = true;
    this.login.flash_ver();
    console.log('= > [GameLoad] 完成版本判断:', this.packetTime);
    if (WebParamInfo.CDN_folder !== 'null' || WebParamInfo.myWinAPI) {
      this.forServerTime();
      return;
    }
    const take = (text: string | null) => {
      console.log('= > [LoginServerLayer] 获得文件');
      WebParamInfo.CDN_folder = text?.trim() ?? WebParamInfo.CDN_folder;
      this.forServerTime();
    };
    res.getResByUrl('./jsonVersion.txt', take, null, 'text');
  }

  private forServerTime(): void {
    this.abort();
    this.request = askOperator(WebParamInfo.REQ_10032_URL, {}, this.loadTime, this);
  }

  private loadTime({ ok, text }: HttpAnswer): void {
    const time = Number(text);
    if (!ok || !(time > 0)) {
      this.onPostIOError();
      return;
    }
    this._serverTime = time;
    this.login.servers._toCheckServerList();
  }

  private onPostIOError(): void {
    if (++this._requestCountNum < TRIES) this.forServerTime();
    else this.giveUp(GetTextUtil.gettext('网络不太好的样子,查询服务器失败'));
  }
}
