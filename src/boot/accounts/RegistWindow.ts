/*
 * Registers a new account with the operator and reports the outcome to whoever opened the window.
 * Input is checked here first, so only a name and password of fitting form are sent, and a loading
 * view shows until the answer comes. Success or going back closes the window and calls back, while
 * a refusal leaves it open for another try. The opener may keep the window and use it again,
 * calling `start` before `show`.
 */
import { PlatFromConst } from '@/core/launch/PlatFromConst';
import { loginTip } from '@/core/net/loginTip';
import { askOperator, readObject } from '@/core/net/operator';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import type { Callback } from '@/engine/events';
import type { Http, HttpAnswer } from '@/engine/Http';
import { view } from '@/engine/ui/view';
import { ConfigUtil } from '../host/ConfigUtil';
import { LoginLoading } from '../login/LoginLoading';
import { LOGIN_PACKAGE, LoginWindow } from '../login/LoginWindow';

const VIEW = view(LOGIN_PACKAGE, 'register');

/**
 * Finds a single Chinese character of this range. Without the g flag `test` remembers no position,
 * so the constant can be shared between calls.
 */
const restrict = /[\u4e00-\u9fa5]/;
/**
 * Both limits are included: "abc" fits, while "ab" and a text of 21 characters don't.
 */
const fits = (text: string): boolean => text.length >= 3 && text.length <= 20 && !restrict.test(text);

/** Makes a new account; calls back with (1, account, password), or with 2 when the player goes back. */
export class RegistWindow extends LoginWindow<ReturnType<typeof VIEW.createInstance>> {
  private _loadingView: LoginLoading | null = null;
  private _registRequest: Http | null = null;

  constructor(
    private readonly _callBack: Callback,
    private readonly _callBackTarget: object | null = null,
  ) {
    super(VIEW);
    const { m_zhuce_img, m_n12, m_n13 } = this.comp!;
    this.skin(m_zhuce_img, ConfigUtil.getModuleSkin('dengluUI', 'zhuce_img.png'));
    this.tap(m_n12, this.regist);
    this.tap(m_n13, () => this.leave(2));
  }

  start(): void {
    this.initEvent();
  }

  stop(): void {
    this.stopEvent();
  }

  /**
   * The request goes first, so that no answer reaches a destroyed window. The loading view is a
   * window of its own and has to be taken away separately.
   */
  override destroy(): void {
    this._registRequest?.abort();
    this.hideLoading();
    super.destroy();
  }

  private leave(code: number, account?: string, password?: string): void {
    // Closes before calling back, so the opener brings its own form back when this window has
    // already gone.
    this.closeWindow();
    this._callBack.call(this._callBackTarget, code, account, password);
  }

  private regist(): void {
    const [account, password] = [this.comp!.m_id.text, this.comp!.m_password.text];
    if (!account || !password) loginTip(GetTextUtil.gettext('账号或密码为空'));
    else if (!fits(account)) loginTip(GetTextUtil.gettext('请输入3-20位字母和数字组合的用户名'));
    else if (!fits(password)) loginTip(GetTextUtil.gettext('请输入3-20位字母和数字组合的密码'));
    else {
      // `hideLoading` drops the view after each answer, so a further attempt makes a new one.
      this._loadingView ??= new LoginLoading();
      this._loadingView.show();
      this._registRequest?.abort();
      const url = ConfigUtil.getRegistToServer(PlatFromConst.CURRENT_USE_CHANNEL, account, password, 1);
      this._registRequest = askOperator(url, { secret: true }, this.answered, this);
    }
  }

  private answered({ ok, text }: HttpAnswer): void {
    // Comes before the check of `ok`, or a failed request would leave the loading view standing.
    this.hideLoading();
    if (!ok) return;
    const { result, user_id, password } = readObject(text) ?? {};
    const code = Number.parseInt(String(result), 10);
    // Passes on the name and password from the answer, not those typed in.
    if (code === 0) this.leave(1, String(user_id), String(password));
    else if (code === 1) loginTip(GetTextUtil.gettext('账号已存在'));
    else if (code === 2) loginTip(GetTextUtil.gettext('账号或者密码为空'));
  }

  private hideLoading(): void {
    // Does nothing without a view, so `destroy` may call it at any time.
    this._loadingView?.destroy();
    this._loadingView = null;
  }
}
