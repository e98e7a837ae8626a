/*
 * Shows one notice in a window of the login package, with its text picked by server time when
 * setInfo is called.
 */
import { view } from '@/engine/ui/view';
import { ConfigUtil } from '../host/ConfigUtil';
import { LOGIN_PACKAGE, LoginWindow } from './LoginWindow';
import type { Notice } from './noticeList';

const VIEW = view(LOGIN_PACKAGE, 'denglu_gonggao');

/** The notice that shows by itself. */
export class NoticeWindow extends LoginWindow<ReturnType<typeof VIEW.createInstance>> {
  constructor() {
    super(VIEW);
    const comp = this.comp!;
    this.skin(comp.m_ggmb_bg, ConfigUtil.getModuleSkin('login', 'ggmb_bg5.png'));
    this.skin(comp.m_n14, ConfigUtil.getModuleSkin2('denglu', 'bg2.png'));
    this.skin(comp.m_comp.m_n1, ConfigUtil.getModuleSkin2('denglu', 'ggmb_bg5.png'));
    this.tap(comp.m_n9, this.closeWindow);
  }

  /** `time` is the server's, in milliseconds. */
  setInfo({ notice, notice2 = '', notice2Time }: Notice, time: number): void {
    // A missing notice2Time becomes NaN, which fails both comparisons and keeps notice. With
    // notice2Time 1000, a time of 999 gives notice and 1000 gives notice2.
    const from = Number(notice2Time);
    if (this.comp) this.comp.m_comp.m_n6.text = from > 0 && time >= from ? notice2 : notice;
  }

  removeEvent(): void {
    this.stopEvent();
  }
}
