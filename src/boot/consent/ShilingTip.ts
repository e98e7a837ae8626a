import { view } from '@/engine/ui/view';
import { ConfigUtil } from '../host/ConfigUtil';
import { LOGIN_PACKAGE, LoginWindow } from '../login/LoginWindow';

const VIEW = view(LOGIN_PACKAGE, 'denglu_shiling');

/** Tells which age the game is meant for; a tap beside it closes it too. */
export class ShilingTip extends LoginWindow<ReturnType<typeof VIEW.createInstance>> {
  constructor() {
    super(VIEW);
    const { m_btn_back, m_n11, m_n17, m_ggmb_bg, m_n14 } = this.comp!;
    this.skin(m_ggmb_bg, ConfigUtil.getModuleSkin('login', 'ggmb_bg5.png'));
    this.skin(m_n14, ConfigUtil.getModuleSkin('login', 'bg2.png'));
    this.tap(m_btn_back, this.closeWindow);
    this.tap(m_n11, this.closeWindow);
    this.tap(m_n17, () => {});
  }

  removeEvent(): void {
    this.stopEvent();
    this.freeSkins();
  }
}
