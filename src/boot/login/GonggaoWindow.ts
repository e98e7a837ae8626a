/*
 * Loads a list of notices as soon as the window is built, and shows the one written for the
 * current platform. A load that brings no list is remembered in hasFailed, and the next initEvent
 * tries again. Once a list has arrived, reopening doesn't fetch it anew.
 */
import { PlatFromConst } from '@/core/launch/PlatFromConst';
import { res } from '@/engine/res';
import { view } from '@/engine/ui/view';
import { ConfigUtil } from '../host/ConfigUtil';
import { LOGIN_PACKAGE, LoginWindow } from './LoginWindow';
import { type NoticeList, noticeUrl } from './noticeList';

const VIEW = view(LOGIN_PACKAGE, 'denglu_gonggao1');

/** The bulletin that the notice button opens. */
export class GonggaoWindow extends LoginWindow<ReturnType<typeof VIEW.createInstance>> {
  private readonly gongGaoPath = noticeUrl();
  private hasFailed = false;

  constructor() {
    super(VIEW);
    const comp = this.comp!;
    this.skin(comp.m_ggmb_bg, ConfigUtil.getModuleSkin('login', 'ggmb_bg5.png'));
    this.tap(comp.m_btn_back, this.closeWindow);
    this.load();
  }

  override initEvent(): void {
    super.initEvent();
    if (this.hasFailed) this.load();
  }

  private load(): void {
    this.hasFailed = false;
    res.getResByUrl(this.gongGaoPath, this.arrived, this, 'json');
  }

  private arrived(list: NoticeList | null): void {
    this.hasFailed = !list;
    res.destroyRes(this.gongGaoPath);
    const platform = PlatFromConst.CURRENT_PLATFORM || 'index_korvanil';
    const own = Object.values(list ?? {}).find(({ plat }) => plat === platform);
    // The window may have lost its comp while the list was loading. Without a notice for this
    // platform the text is emptied.
    if (this.comp) this.comp.m_comp.m_n6.text = own?.notice ?? '';
  }
}
