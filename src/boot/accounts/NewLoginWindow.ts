/*
 * Lets a player log in with an account and a password, then hands both to the callback and closes.
 * The channel decides what a login takes: TapTap asks the operator, iOS compares with the password
 * in the settings, and elsewhere an account name is enough. On TapTap the last accepted login is
 * filled in again, and a registration window can take the form's place until it reports back
 * through `closeRegiste`. A null `comp` marks the window as closed, which late answers and
 * repeated closing check for.
 */
import { PlatFromConst } from '@/core/launch/PlatFromConst';
import { loginTip } from '@/core/net/loginTip';
import { askOperator, readObject } from '@/core/net/operator';
import { type Provided, provide } from '@/core/registry';
import { settings } from '@/core/settings';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import type { Callback } from '@/engine/events';
import type { Http, HttpAnswer } from '@/engine/Http';
import { localStore, secretStore } from '@/engine/storage';
import { view } from '@/engine/ui/view';
import { ConfigUtil } from '../host/ConfigUtil';
import { LOGIN_PACKAGE, LoginWindow } from '../login/LoginWindow';
import { readSecret } from '../login/readSecret';
import { RegistWindow } from './RegistWindow';

const VIEW = view(LOGIN_PACKAGE, 'zhudenglu');

/**
 * The account lies in `localStore`, the password in `secretStore`; under other keys the remembered
 * login would not be found.
 */
const ACCOUNT = 'taptap_uid';
const PASSWORD = 'taptap_psw';

const isOn = (channel: string): boolean => PlatFromConst.CURRENT_PLATFORM === channel;

/** Takes an account name and a password from the player; calls back with both and closes. */
export class NewLoginWindow extends LoginWindow<ReturnType<typeof VIEW.createInstance>> {
  private _registPanel: RegistWindow | null = null;
  /**
   * Kept so that another attempt, or closing the window, can abort it.
   */
  private loginRequest: Http | null = null;

  constructor(
    private _callback: Callback | null,
    private _callbackTarget: object | null = null,
  ) {
    super(VIEW);
    const { m_zhuce_img, m_n12, m_n13 } = this.comp!.m_n29;
    this.skin(m_zhuce_img, ConfigUtil.getModuleSkin('login', 'zhdl_bg.png'));
    this.tap(m_n12, this.login);
    this.tap(m_n13, this.openRegist);
    this.initEvent();
    if (isOn(PlatFromConst.TAPTAP)) void this.recall();
    else {
      // Nobody registers here: the other button takes the middle.
      m_n13.visible = false;
      // Centres the button: in a form 600 wide, a button of 200 lands at x = 200.
      m_n12.x = (this.comp!.m_n29.width - m_n12.width) / 2;
    }
  }

  /** The registration ended: 1 with a new account, 2 without. */
  closeRegiste(code: number, account = '', password = ''): void {
    if (!this.comp) return;
    this.comp.m_n29.visible = true;
    if (code === 1) this.fill(account, password);
  }

  /**
   * Runs once: a callback that closes the window itself makes the call from `done` return at the
   * first check.
   */
  override closeWindow(): void {
    if (!this.comp) return;
    super.closeWindow();
    this._callback = this._callbackTarget = null;
    this._registPanel?.destroy();
    this.loginRequest?.abort();
    this._registPanel = this.loginRequest = this.comp = null;
    this.dispose();
  }

  private fill(account: string, password: string): void {
    const { m_id, m_password } = this.comp!.m_n29;
    m_id.text = account;
    m_password.text = password;
  }

  /** Shows the account of the last login. */
  private async recall(): Promise<void> {
    const account = localStore.get(ACCOUNT);
    // Shown before the wait, so that the check after it can tell whether the player has changed
    // the name.
    this.comp!.m_n29.m_id.text = account;
    // If the window closes during this wait, `comp` is null and the comparison below fails, so
    // nothing is written.
    const password = await readSecret(PASSWORD);
    // The player may have begun to type by now.
    if (this.comp?.m_n29.m_id.text === account && !this.comp.m_n29.m_password.text) this.fill(account, password);
  }

  private login(): void {
    const { m_id, m_password } = this.comp!.m_n29;
    // Taken once, so that what is stored and reported later is the pair that was sent, even if the
    // fields change meanwhile.
    const [account, password] = [m_id.text, m_password.text];
    // The first check that fails gives the only tip. On iOS an empty password is refused even if
    // the configured one is empty too.
    if (!account) loginTip(GetTextUtil.gettext('账号不能为空'));
    else if (isOn(PlatFromConst.IOS) && !(password && password === settings.iosLoginPassword)) {
      loginTip(GetTextUtil.gettext('密码错误'));
    } else if (!isOn(PlatFromConst.TAPTAP)) this.done(account, password);
    else if (!password) loginTip(GetTextUtil.gettext('密码不能为空'));
    else {
      const url = ConfigUtil.getLoginToServer(PlatFromConst.CURRENT_USE_CHANNEL, account, password, 1);
      this.loginRequest?.abort();
      this.loginRequest = askOperator(url, { secret: true }, (answer) => this.answered(answer, account, password));
    }
  }

  private answered({ ok, text }: HttpAnswer, account: string, password: string): void {
    if (!ok) return;
    // Takes 0 as well as "0". An answer without a result becomes NaN and ends at the last tip.
    const result = Number.parseInt(String(readObject(text)?.result), 10);
    console.log('登陆结果？？ ', result);
    if (result === 0) {
      // Stored only after the operator has accepted the pair, so a mistyped login never replaces
      // the remembered one.
      localStore.set(ACCOUNT, account);
      void secretStore.set(PASSWORD, password);
      this.done(account, password);
    } else if (result === 1) loginTip(GetTextUtil.gettext('登陆失败，账号不存在'));
    else if (result === 2) loginTip(GetTextUtil.gettext('登陆失败，密码错误'));
    else loginTip(GetTextUtil.gettext('未知结果导致登陆失败'));
  }

  private done(account: string, password: string): void {
    // Must come before closing, which clears the callback and its target.
    this._callback?.call(this._callbackTarget, account, password);
    this.closeWindow();
  }

  private openRegist(): void {
    if (!isOn(PlatFromConst.TAPTAP)) return;
    if (!this._registPanel) {
      this._registPanel = new RegistWindow(this.closeRegiste, this);
      // Centres the panel on a width of 640, rounded down: a panel of 501 gets x = 139 >> 1 = 69.
      this._registPanel.setXY((640 - this._registPanel.width) >> 1, 400);
    }
    // The panel's constructor sets up no events, so it has to be started before it shows.
    this._registPanel.start();
    this._registPanel.show();
    // Stays hidden until `closeRegiste` shows it again, whatever the code.
    this.comp!.m_n29.visible = false;
  }
}

const classes = provide({ NewLoginWindow });
/**
 * Adds the provided class to the registry's type; this exists for the type checker alone.
 */
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
