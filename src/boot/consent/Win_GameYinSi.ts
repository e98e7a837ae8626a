import { loginTip } from '@/core/net/loginTip';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { clock } from '@/engine/clock';
import { Ev, listen } from '@/engine/events';
import type { TouchInfo } from '@/engine/stage';
import { localStore } from '@/engine/storage';
import { view } from '@/engine/ui/view';
import { ConfigUtil } from '../host/ConfigUtil';
import { LOGIN_PACKAGE, LoginWindow } from '../login/LoginWindow';
import type { AfterConsent } from './Agreements';

const VIEW = view(LOGIN_PACKAGE, 'yinsi_one');

const AGREED = 'game_yinsi';
/** Written by the documents, which can be agreed to by themselves. */
export const AGREED_IN_DOCUMENT = 'qg_yinsi';
const PRIVACY = 1;
const AGREEMENT = 2;

/** Asks for the player's consent before the first login. */
export class Win_GameYinSi extends LoginWindow<ReturnType<typeof VIEW.createInstance>> {
  /** Logs how the window lies on the screen, and names the parts of its background that are touched. */
  static DEBUG_FIT = false;
  private _openFun: ((kind: number) => void) | null = null;
  private _openThat: object | null = null;
  private _pid = '';

  static get isAgreed(): boolean {
    return localStore.get(AGREED_IN_DOCUMENT) !== '' || localStore.get(AGREED) === '1';
  }

  constructor(private readonly agreed: AfterConsent = () => {}) {
    super(VIEW);
    const { m_txt_com, m_btn_yes, m_btn_no, m_btn_yinsi, m_btn_yonghu, m_n19 } = this.comp!;
    m_txt_com.m_txt_content.text = GetTextUtil.gettext(
      '为保证您的正常游戏体验，向你申请一下权限，未经您的授权，不会向第三方提供您的个人信息，请阅读并同意《隐私政策》。在你使用本产品前，请认真阅读并充分理解我们的《用户协议》。',
    );
    this.tap(m_btn_yes, this.agree);
    this.tap(m_btn_no, this.refuse);
    this.tap(m_btn_yinsi, () => this._openFun?.call(this._openThat, PRIVACY));
    this.tap(m_btn_yonghu, () => this._openFun?.call(this._openThat, AGREEMENT));
    this.tap(m_n19, this.hide);
    this.initEvent();
    if (Win_GameYinSi.DEBUG_FIT) this.watchFit();
  }

  /** Called with 1 for the privacy policy and 2 for the user agreement. */
  setOpenFun(open: (kind: number) => void, owner: object | null): void {
    this._openFun = open;
    this._openThat = owner;
  }

  /** The account that is known already, if any; ticks the box for who has agreed before. */
  setPid(account: string): void {
    this._pid = account;
    if (this.comp) this.comp.m_btn_agreed.selected = localStore.get(AGREED) === '1';
  }

  override show(): void {
    super.show();
    if (Win_GameYinSi.DEBUG_FIT) clock.once(200, this.logFit, this);
  }

  private agree(): void {
    if (!this.comp!.m_btn_agreed.selected) {
      loginTip(GetTextUtil.gettext('请先阅读服务协议与隐私政策,并勾选圆圈'));
      return;
    }
    console.log('同意服务协议与隐私政策');
    localStore.set(AGREED, '1');
    const startsShell = !this._pid || this._pid === '0';
    if (startsShell) ConfigUtil.initQuickMEQO();
    this.hide();
    this.agreed(startsShell);
  }

  private refuse(): void {
    ConfigUtil.quitQuickMEQO();
    this.hide();
  }

  private watchFit(): void {
    const comp = this.comp!;
    for (const part of [comp.m_shade, comp.m_n20, comp.m_ribbon, comp.m_txt_title]) {
      listen(part, Ev.TOUCH_BEGIN, ({ stageX, stageY }: TouchInfo) => {
        console.log('= > [Win_GameYinSi] ', part.name, stageX, stageY);
        comp.m_txt_title.text = part.name;
      });
    }
  }

  private logFit(): void {
    this.comp?.makeFullScreen();
    for (const { x, y, width, height } of [this, this.comp!]) console.log('= > [Win_GameYinSi] ', x, y, width, height);
  }
}
