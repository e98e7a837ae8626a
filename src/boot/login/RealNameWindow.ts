/*
 * Sends the typed name and identity number, with the account's uid, to ShimingUtil and acts on the
 * answer. A code of 0 closes the window and then passes the number to the rule, while a missing or
 * non-zero code shows a tip and leaves the window open for another attempt.
 */
import { GameEventDispatcher } from '@/core/events/GameEventDispatcher';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { loginTip } from '@/core/net/loginTip';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui/view';
import { LOGIN_PACKAGE, LoginWindow } from './LoginWindow';
import type { RealName } from './RealName';
import { ShimingUtil } from './ShimingUtil';

const VIEW = view(LOGIN_PACKAGE, 'shiming');

/** Takes a name and an identity number from the player and has them verified. */
export class RealNameWindow extends LoginWindow<ReturnType<typeof VIEW.createInstance>> {
  constructor(private readonly rule: RealName) {
    super(VIEW);
    this.tap(this.comp!.m_btn_sure, this.verify);
    this.tap(this.comp!.m_btn_close, this.closeWindow);
  }

  override initEvent(): void {
    super.initEvent();
    // Removing first keeps a repeated initEvent from registering loginTip a second time.
    GameEventDispatcher.remove('showLoginTips', loginTip);
    GameEventDispatcher.regist('showLoginTips', loginTip);
  }

  override stopEvent(): void {
    super.stopEvent();
    GameEventDispatcher.remove('showLoginTips', loginTip);
  }

  private verify(): void {
    const { m_name, m_id } = this.comp!;
    const { uid } = WebParamInfo.getInfo();
    const idNum = m_id.text;
    ShimingUtil.shiming(uid, m_name.text, idNum, ({ code, msg }: { code?: number; msg?: string }) => {
      // The answer can arrive after the window has closed; it is then dropped, and the rule isn't
      // told.
      if (!this.comp) return;
      if (code === undefined || Number(code) !== 0) loginTip(msg ? String(msg) : GetTextUtil.gettext('认证失败'));
      else {
        this.closeWindow();
        this.rule.passed(idNum);
      }
    });
  }
}
