import { PlatFromConst } from '@/core/launch/PlatFromConst';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { loginTip } from '@/core/net/loginTip';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { secretStore } from '@/engine/storage';
import { page } from '../page/values';
import type { LoginServerLayer } from './LoginServerLayer';
import { readSecret } from './readSecret';
import { ShimingUtil } from './ShimingUtil';

/** Account and identity number of the last verdict, joined by "_". */
const RECORD = 'shiming_idNumber';

/** The way to an account where the host asks for real names: who isn't known yet enters one, and minors keep their hours. */
export class RealName {
  constructor(private readonly login: LoginServerLayer) {}

  async check(): Promise<void> {
    const record = await readSecret(RECORD);
    // Split at the last mark: account names may contain it, identity numbers can't.
    const end = record.lastIndexOf('_');
    if (end >= 0 && record.slice(0, end) === this.login.link.pid) {
      this.passed(record.slice(end + 1));
      return;
    }
    ShimingUtil.checkShiming(WebParamInfo.getInfo().uid, this.checked, this);
  }

  /** Applies the rule to a verified player; true when play was refused. */
  shimingJieguo(idNum: string): boolean {
    void secretStore.set(RECORD, `${this.login.link.pid}_${idNum}`);
    if (ShimingUtil.isAdult(idNum) || !ShimingUtil.isJiejiari567()) {
      this.goOn();
      return false;
    }
    if (PlatFromConst.CURRENT_PLATFORM === PlatFromConst.TT) {
      page.tt?.showModal?.({
        title: GetTextUtil.gettext('防沉迷提醒'),
        content: GetTextUtil.gettext(
          '根据我过相关法律法规以及我司青少年保护政策，你当前时间段不可进行游戏，请下线休息',
        ),
        confirmText: GetTextUtil.gettext('下线休息'),
        showCancel: false,
        success: () => page.tt?.exitApp?.(),
      });
    }
    return true;
  }

  private goOn(): void {
    this.login.setUidComplete(WebParamInfo.getInfo().uid);
    this.login.notices.openNotice();
  }

  private checked({ code, data, msg }: { code?: number; data?: { idNum?: string }; msg?: string }): void {
    if (Number(code) !== 0 || code === undefined) {
      if (msg) loginTip(String(msg));
      ShimingUtil.checkZhuce(WebParamInfo.getInfo().uid, this.registered, this);
      return;
    }
    if (data?.idNum) this.passed(data.idNum);
    else this.goOn();
  }

  /** The player is verified. Also under the host's dialog for minors the login goes on. */
  passed(idNum: string): void {
    if (this.shimingJieguo(idNum)) this.goOn();
  }

  private registered({ status }: { status?: number }): void {
    const open = () => this.login.openShiming();
    if (status !== undefined && Number(status) === 0) open();
    else ShimingUtil.zhuce(WebParamInfo.getInfo().uid, open);
  }
}
