import { view } from '@/engine/ui/view';
import { ConfigUtil } from '../host/ConfigUtil';
import { LOGIN_PACKAGE, LoginWindow } from '../login/LoginWindow';

const VIEW = view(LOGIN_PACKAGE, 'denglu_shiling');

/** The same as `ShilingTip`, but only its button closes it, for good. */
export class ShilingTipWindow extends LoginWindow<ReturnType<typeof VIEW.createInstance>> {
  constructor() {
    super(VIEW);
    this.skin(this.comp!.m_ggmb_bg, ConfigUtil.getModuleSkin('login', 'ggmb_bg5.png'));
    this.tap(this.comp!, () => {});
    this.tap(this.comp!.m_btn_back, this.destroy);
  }
}
