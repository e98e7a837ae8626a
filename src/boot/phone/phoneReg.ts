import { callBridge } from '@/core/host/shell';
import { PlatFromConst } from '@/core/launch/PlatFromConst';
import { page } from '@/core/launch/page';
import { type Provided, provide } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { GameTip_delMob } from './GameTip_delMob';

const { gettext } = GetTextUtil;
const tip = (text: string): void => projUtils.showTip(text);
const offers = (name: string): boolean => page.Q4SDK?.[name] !== undefined;

/** Asks the shell; only this one text means that the account has a phone. */
function isBound(): boolean {
  const answer = callBridge('isRegitPhone');
  if (phoneReg.DEBUG_REG_PHONE) tip(`isRegitPhone ${answer}`);
  return answer === 'true';
}

const allowMail = (): void => GameService.mail.reqCanMail();

/** Sends accounts without a phone number to the shell's binding screen before they recharge or open their mail. */
export class phoneReg {
  /** Recharges want a bound phone. */
  static USE_REG_PHONE_COST = true;
  /** Nobody has to bind a phone, and no phone can be taken off. */
  static BAN_RELEASE_PHONE = false;
  /** Shows every answer of the shell. */
  static DEBUG_REG_PHONE = false;
  private static made: phoneReg | null = null;

  static get I(): phoneReg {
    return (phoneReg.made ??= new phoneReg());
  }

  /** The account counts as bound for recharges, and for mail. */
  COST_WITH_PHONE = false;
  MAIL_WITH_PHONE = false;
  /** What the shell said last. */
  IS_MASTER = false;
  private toRegitPay = 0;
  private toRegitMail = 0;
  private releaseTip: GameTip_delMob | null = null;

  /** The gate before a recharge. */
  ablePhoneReg(): boolean {
    if (!phoneReg.USE_REG_PHONE_COST) return true;
    this.isPhoneRegPay();
    if (this.COST_WITH_PHONE) return true;
    this.runPhoneRegPay();
    this.isPhoneRegPay();
    return this.COST_WITH_PHONE;
  }

  /** Asks the shell. */
  isPhoneRegPay(): void {
    if (!page.Q4SDK) return;
    this.COST_WITH_PHONE = !offers('isRegitPhone') || isBound();
    if (!this.COST_WITH_PHONE && phoneReg.BAN_RELEASE_PHONE) {
      tip(gettext('未注册手机的账号,注册组件跟进中'));
      this.COST_WITH_PHONE = true;
    }
    if (this.COST_WITH_PHONE) allowMail();
  }

  /** Warns at the first press, and opens the binding screen at every later one. */
  runPhoneRegPay(): void {
    if (this.COST_WITH_PHONE) return;
    if (++this.toRegitPay < 2) {
      tip(gettext('没有注册手机的账号无法使用部分功能'));
      tip(gettext('再按一次将前往绑定手机号'));
    } else if (page.Q4SDK) {
      callBridge('runRegitPhone');
    } else {
      this.COST_WITH_PHONE = true;
      allowMail();
    }
  }

  /** The gate before mail; `runPhoneRegistMail` is the prompt when it is closed. */
  isPhoneRegistMail(): boolean {
    if (this.COST_WITH_PHONE) this.MAIL_WITH_PHONE = true;
    if (this.MAIL_WITH_PHONE) return true;
    if (page.Q4SDK) {
      this.askForMail();
    } else {
      console.log('= > [phoneReg] web版模拟注册邮箱注册');
      this.MAIL_WITH_PHONE = true;
    }
    if (this.MAIL_WITH_PHONE) allowMail();
    return this.MAIL_WITH_PHONE;
  }

  private askForMail(): void {
    const { CURRENT_PLATFORM, AUTO_SERVER, AUTO_OPEN_SERVER_TAP, AUTO_OPEN_SERVER_BILIBILI } = PlatFromConst;
    if (offers('isRegitPhone')) {
      this.MAIL_WITH_PHONE = isBound();
      if (this.MAIL_WITH_PHONE) this.COST_WITH_PHONE = true;
    } else {
      console.log('= > [phoneReg] 询问注册手机,但缺少接口');
      this.MAIL_WITH_PHONE = CURRENT_PLATFORM === AUTO_SERVER;
    }
    if ([AUTO_OPEN_SERVER_TAP, AUTO_OPEN_SERVER_BILIBILI].includes(CURRENT_PLATFORM)) this.MAIL_WITH_PHONE = true;
    if (!offers('runRegitPhone')) console.log('= > [phoneReg] 无法跳转到注册手机');
  }

  /** Warns and opens the binding screen in turns. */
  runPhoneRegistMail(): void {
    if (!page.Q4SDK) {
      console.log('注册手机,但没有SDK所以跳过');
      return;
    }
    if (++this.toRegitMail < 2) {
      tip(gettext('游客模式无法打开邮件系统，再按一次将前往绑定手机号'));
      return;
    }
    this.toRegitMail = 0;
    callBridge('runRegitPhone');
  }

  /** The main city was entered: the next press warns again. */
  resettoMail(): void {
    this.toRegitMail = 0;
  }

  /** The phone was taken off. */
  resetNEW(): void {
    this.COST_WITH_PHONE = this.MAIL_WITH_PHONE = false;
  }

  /** Tells the player whether the account is bound; false when that can't be known. */
  isMaster(): boolean {
    if (phoneReg.BAN_RELEASE_PHONE) return true;
    if (!page.Q4SDK) {
      console.log('= > [phoneReg] web版模拟');
      return true;
    }
    if (!offers('isRegitPhone')) {
      tip(gettext('3 正式玩家'));
      return false;
    }
    this.IS_MASTER = isBound();
    tip(this.IS_MASTER ? gettext('本账号已注册手机') : gettext('本账号未注册手机'));
    return true;
  }

  runReleasePhone(): void {
    if (phoneReg.BAN_RELEASE_PHONE) return;
    this.releaseTip ??= new GameTip_delMob();
    this.releaseTip.show();
  }
}

const classes = provide({ phoneReg });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
