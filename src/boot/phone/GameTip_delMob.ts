/*
 * Runs the dialog that takes a phone number off an account, in two requests to the business
 * service. `askForCode` stores the typed number and has a code sent to it; `release` checks the
 * fields and sends number and code; the answer to that ends in `bind`, which leads on to the
 * shell's binding screen. `ReadyHex`, `phone` and `curProcStep` carry the state from one step to
 * the next and are set back by closing or showing again. The time of the last request outlives
 * closing, so reopening doesn't shorten the wait for a new code.
 */
import { App } from '@/core/App';
import { eventLister } from '@/core/events/eventLister';
import { callBridge } from '@/core/host/shell';
import { page } from '@/core/launch/page';
import { CSHttpMsg } from '@/core/net/CSHttpMsg';
import { readObject } from '@/core/net/operator';
import { type Provided, provide, use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { serviceUrl, settings } from '@/core/settings';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { TimeUI } from '@/core/time/TimeUI';
import { projUtils } from '@/core/util/projUtils';
import { uiPkgUtils } from '@/core/util/uiPkgUtils';
import { clock } from '@/engine/clock';
import { type UIInput, UIWindow, view } from '@/engine/ui';
import { UrlManager } from '@/res/urls/UrlManager';

const VIEW = view('common', 'Component12');
const COOL_TASK = 'delphone';
const CODE_LENGTH = 6;
/**
 * Digits only, 9 to 15 of them: no plus sign, spaces or dashes.
 */
const PHONE = /^\d{9,15}$/;
/** Taps beside the panel that close it. */
const TAPS_TO_CLOSE = 10;
/** How often the shell's answer is checked while the player binds a phone there. */
const CHECKS = 5;
const CHECK_GAP = 500;

const { gettext } = GetTextUtil;
const tip = (text: string): void => projUtils.showTip(text);
const business = (path: string): string => `${serviceUrl(settings.business)}velkoBusiness/${path}`;

/** Takes the phone number off the player's account: with a code that is sent to that phone. */
export class GameTip_delMob extends UIWindow {
  static readonly TIME_COOL = 60_000;
  /**
   * Values of `curProcStep`: nothing asked yet, code requested, code reported as sent.
   */
  static readonly STEP_START = 0;
  static readonly STEP_sendHex = 1;
  static readonly STEP_backHex = 2;

  private readonly view: ReturnType<typeof VIEW.createInstance>;
  private eL: eventLister | null = null;
  /** When a code was last asked for. */
  private hexCall = -9_999_000;
  /**
   * Set once the server has confirmed a code, and cleared on closing; `release` sends nothing
   * without it.
   */
  private ReadyHex = false;
  /**
   * Cleared by `show` and not on closing, so `isDone` still tells the result after the dialog has
   * gone.
   */
  private ReadyPhone = false;
  private curProcStep: number = GameTip_delMob.STEP_START;
  /** The number that the code was sent to. */
  private phone = '';
  private hexNum = '';
  /**
   * A copy of `phone`, which `stopEvent` empties while this one stays.
   */
  private _phoneEnd = '';
  private touchNum_forClose = 0;
  private checkNum = 0;
  private keyTimeout = -1;
  private codeRequest: CSHttpMsg | null = null;
  private releaseRequest: CSHttpMsg | null = null;

  constructor() {
    super();
    uiPkgUtils.addPackage('common');
    this.view = VIEW.createInstance();
    this.contentPane = this.view;
    this.sortingOrder = App.FUI_LAYER_SORT_6;
    this.view.m_ty_11.url = UrlManager.getMView_Skin('common', 'ty_11.png');
    this.view.m_ty_12.url = UrlManager.getMView_Skin('common', 'ty_12.png');
  }

  /** The number was taken off since the dialog was shown. */
  get isDone(): boolean {
    return this.ReadyPhone;
  }

  /** The number that was sent to be taken off. */
  get phoneEnd(): string {
    return this._phoneEnd;
  }

  /**
   * `ReadyPhone` must be cleared before `initEvent`, which unlocks the fields only then, and
   * `super.show` must come before `check`, which does nothing while the dialog is hidden. The
   * button text is set back because a success replaces it.
   */
  override show(): void {
    if (this.isShowing) return;
    this.ReadyPhone = false;
    this.view.m_btn_unbind.text = gettext('解除绑定');
    super.show();
    this.check();
    this.initEvent();
    this.showCool();
    this.view.makeFullScreen();
  }

  destory(dispose = false): void {
    if (!this.isShowing) return;
    this.stopEvent();
    this.hide();
    if (dispose) this.dispose();
  }

  private initEvent(): void {
    this.touchNum_forClose = 0;
    const { m_txt_tel, m_txt_code, m_mask, m_btn_close, m_btn_code, m_btn_unbind, m_btn_bind } = this.view;
    if (!this.ReadyPhone) {
      lock(m_txt_tel, false);
      lock(m_txt_code, false);
      this.curProcStep = GameTip_delMob.STEP_START;
    }
    this.eL = eventLister.flashIns(this, this.eL);
    this.eL.addClick(m_mask, this.tapGround);
    this.eL.addClick(m_btn_close, this.close);
    this.eL.addClick(m_btn_code, this.askForCode);
    this.eL.addClick(m_btn_unbind, this.release);
    this.eL.addClick(m_btn_bind, this.bind);
  }

  private stopEvent(): void {
    eventLister.recycle(this.eL);
    this.eL = null;
    TimeUI.I().removeUpdate(COOL_TASK);
    clock.clear(this.keyTimeout);
    this.ReadyHex = false;
    this.hexNum = this.phone = '';
    this.touchNum_forClose = 0;
    this.view.m_txt_tel.text = this.view.m_txt_code.text = '';
  }

  /**
   * The tenth tap closes: the ninth leaves a rest of 1 and still shows a tip. Asking for a code or
   * trying to release starts the count again.
   */
  private tapGround(): void {
    const rest = TAPS_TO_CLOSE - ++this.touchNum_forClose;
    if (rest > 0) tip(`${gettext('再按背景')}${rest}${gettext('次关闭窗口')}`);
    else this.close();
  }

  private close(): void {
    tip(gettext('关闭窗口'));
    this.destory();
  }

  private askForCode(): void {
    this.check();
    this.touchNum_forClose = 0;
    const { TIME_COOL, STEP_sendHex } = GameTip_delMob;
    const passed = clock.now - this.hexCall;
    if (passed < TIME_COOL) {
      tip(`${gettext('冷却中')}${Math.floor(passed)}/${TIME_COOL}`);
      return;
    }
    const typed = this.view.m_txt_tel.text;
    if (!PHONE.test(typed)) {
      tip(gettext('1 请正确填写手机号') + typed.length);
      return;
    }
    this.curProcStep = STEP_sendHex;
    // Set before the answer is known, so a failed request also costs the full minute.
    this.hexCall = clock.now;
    this.showCool();
    this.phone = typed;
    // The field is locked while the code belongs to this number; `release` compares the two again.
    lock(this.view.m_txt_tel, true);
    tip(gettext('获取验证码中'));
    this.codeRequest ??= CSHttpMsg.create(this.backForHex, this);
    this.codeRequest.send(business('getNumberCode'), { tel: typed, uid: playerId() });
  }

  /**
   * `ok` is about the transport, `message` about the server's verdict. On either failure the
   * number can be edited again, though the next request still waits for the cool-down.
   */
  private backForHex(text: string, ok: boolean): void {
    const message = ok ? readObject(text)?.message : undefined;
    if (message === 'ok') {
      tip(gettext('注意查收短信'));
      this.ReadyHex = true;
      this.curProcStep = GameTip_delMob.STEP_backHex;
      return;
    }
    tip(ok ? gettext('0 请正确填写手机号:') + (message ?? '') : gettext(' 0 网络错误'));
    lock(this.view.m_txt_tel, false);
  }

  /**
   * The first check that fails gives the only tip. The code is tested for its length alone;
   * whether it is right is for the server to say.
   */
  private release(): void {
    this.check();
    if (this.ReadyPhone) {
      tip(gettext('你已成功解绑过手机'));
      return;
    }
    this.touchNum_forClose = 0;
    const { m_txt_tel, m_txt_code } = this.view;
    this.hexNum = m_txt_code.text;
    if (!this.ReadyHex) tip(gettext('请先获取验证码'));
    else if (m_txt_tel.text !== this.phone) tip(gettext('手机号异常'));
    else if (this.hexNum.length !== CODE_LENGTH) tip(gettext('请正确填写验证码'));
    else this.sendRelease();
  }

  private sendRelease(): void {
    lock(this.view.m_txt_tel, true);
    lock(this.view.m_txt_code, true);
    tip(gettext('正在申请解绑手机{0}', [this.phone]));
    tip(gettext('成功解绑手机号后会自动跳转到注册手机号'));
    this._phoneEnd = this.phone;
    this.releaseRequest ??= CSHttpMsg.create(this.backForRelease, this);
    const body = { tel: this.phone, code: this.hexNum, uid: playerId() };
    this.releaseRequest.send(business('vkUserTelUnbound'), body);
  }

  /**
   * An empty answer counts as a network error. The code field opens first, so that a wrong code
   * can be corrected, while the number stays locked to the one the code was made for.
   */
  private backForRelease(text: string, ok: boolean): void {
    lock(this.view.m_txt_code, false);
    if (!ok || !text) {
      tip(ok ? gettext('12 网络错误') : gettext('11 网络错误'));
      return;
    }
    this.check();
    const message = readObject(text)?.message;
    if (message !== 'ok') {
      tip(gettext('BFR - 请正确填写信息:{0}', [message]));
      return;
    }
    lock(this.view.m_txt_code, true);
    this.view.m_btn_unbind.text = `${gettext('解绑手机')}${this._phoneEnd}${gettext('成功')}`;
    this.ReadyPhone = true;
    // Makes the recharge and mail gates forget the old binding, or they would stay open for an
    // account without a phone. It comes from the registry because `phoneReg.ts` already imports
    // this dialog.
    use('phoneReg').I.resetNEW();
    this.bind();
  }

  /**
   * Serves the bind button as well as a successful release; the polling starts only if the shell's
   * screen was really opened.
   */
  private bind(): void {
    if (bindPhone()) this.checkMax();
  }

  private checkMax(): void {
    // A second press would otherwise leave two rows of checks running.
    clock.clear(this.keyTimeout);
    this.checkNum = 0;
    this.ansyncCheck();
  }

  /**
   * The first check is immediate and four follow, at about 500, 1000, 1500 and 2000 ms; at the
   * fifth `checkNum` is 5 and no timer is set. Closing the dialog ends the row early.
   */
  private ansyncCheck(): void {
    if (!this.isShowing) return;
    this.check();
    if (++this.checkNum < CHECKS) this.keyTimeout = clock.once(CHECK_GAP, this.ansyncCheck, this);
  }

  /** Shows whether the shell wants a phone for this account. */
  private check(): void {
    if (!this.isShowing) return;
    this.view.m_txt_check.text = checkText(ablePhone()) + gettext('绑定手机 ');
  }

  private showCool(): void {
    TimeUI.I().pushUpdate(this.updateCool, this, COOL_TASK, '', 1000);
    this.updateCool();
  }

  /**
   * Shows the button exactly when `askForCode` would accept a press, at 60,000 ms passed. Seconds
   * are rounded up: 100 ms after a request the rest is 59,900, shown as 60. The timer removes
   * itself once the rest is used up.
   */
  private updateCool(): void {
    const { m_btn_code, m_txt_cd, m_txt_code } = this.view;
    const rest = GameTip_delMob.TIME_COOL - (clock.now - this.hexCall);
    m_btn_code.visible = rest <= 0;
    m_txt_cd.visible = rest > 0;
    m_txt_cd.text = `${gettext('冷却中(')}${Math.ceil(rest / 1000)})`;
    if (this.isShowing && rest > 0) return;
    if (this.curProcStep === GameTip_delMob.STEP_backHex) lock(m_txt_code, false);
    TimeUI.I().removeUpdate(COOL_TASK);
  }
}

function checkText(state: number): string {
  if (state === 0) return gettext('当前检测结果表示 :\n这个账号不需要');
  const needs = state > 0 ? gettext('[color=#00FF00]不需要[/color]继续') : gettext('[color=#FF0000]需要[/color]');
  return gettext('当前检测结果表示 :\n这个账号') + needs;
}

const playerId = (): string => String(GameService.myDetail.myDetail?.guid ?? '');

function lock(input: UIInput, locked: boolean): void {
  input.touchable = !locked;
  input.color = locked ? '#797979' : '#000000';
}

/**
 * Compares with the text, so a boolean true from the shell doesn't count as bound.
 */
const isBound = (): boolean => callBridge('isRegitPhone') === 'true';

/** 0 without a shell, 1 when the account has a phone or needs none, -1 when it needs one. */
function ablePhone(): number {
  if (!page.Q4SDK) return 0;
  return !page.Q4SDK.isRegitPhone || isBound() ? 1 : -1;
}

/** Opens the shell's own screen; false when there is nothing to do. */
function bindPhone(): boolean {
  if (!page.Q4SDK) return false;
  if (!page.Q4SDK.isRegitPhone) tip(gettext('此版本不需要注册手机'));
  else if (!isBound()) {
    callBridge('runRegitPhone');
    return true;
  }
  tip(gettext('已经注册过手机'));
  return false;
}

const classes = provide({ GameTip_delMob });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
