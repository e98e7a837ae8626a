/*
 * Loads the notice list as JSON, keeps the one entry chosen from it and shows that in a window
 * made at first use. One path carries the login on once the list is answered, the other only
 * displays. Both store the URL in fetch and release it in take.
 */
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { res } from '@/engine/res';
import { GonggaoWindow } from './GonggaoWindow';
import type { LoginServerLayer } from './LoginServerLayer';
import { NoticeWindow } from './NoticeWindow';
import { chooseNotice, type Notice, type NoticeList, noticeUrl } from './noticeList';

/** The announcements of the login screen. */
export class Notices {
  private _currentNotice: Notice | null = null;
  private _noticeURL = '';
  private _noticeView: NoticeWindow | null = null;
  private _gonggao: GonggaoWindow | null = null;

  constructor(private readonly login: LoginServerLayer) {}

  /** Reads the notices; the login goes on with the account that is known by then. */
  read(): void {
    this.fetch(this.noticeComplete);
  }

  /**
   * A null list still leads on to setUidComplete, so the login doesn't hang on the notices; only
   * debug 1 stops it here.
   */
  noticeComplete(list: NoticeList | null): void {
    this.take(list);
    const { debug, uid } = WebParamInfo.getInfo();
    if (Number(debug) !== 1) this.login.setUidComplete(uid, this.login.link._password);
  }

  /** Shows the notice that was chosen; looks for one first where none was read yet. */
  openNotice(): void {
    if (this._currentNotice) this.show(this._currentNotice);
    else {
      this.fetch((list) => {
        this.take(list);
        if (this._currentNotice) this.show(this._currentNotice);
      });
    }
  }

  openGongGaoWin(): void {
    this._gonggao ??= new GonggaoWindow();
    this._gonggao.initEvent();
    this._gonggao.show();
  }

  destroy(): void {
    this._noticeView?.destroy();
    this._gonggao?.destroy();
    // A destroyed window has lost its component, so the next opening has to build a new one.
    this._noticeView = this._gonggao = this._currentNotice = null;
  }

  private fetch(done: (list: NoticeList | null) => void): void {
    this._noticeURL = noticeUrl();
    res.getResByUrl(this._noticeURL, done, this, 'json');
  }

  private take(list: NoticeList | null): void {
    this._currentNotice = list && chooseNotice(list);
    res.destroyRes(this._noticeURL);
  }

  private show(notice: Notice): void {
    // The list may arrive after the login screen has gone.
    if (this.login.disposed) return;
    this._noticeView ??= new NoticeWindow();
    // Read at every showing, so a notice kept from earlier can still switch to its second text.
    this._noticeView.setInfo(notice, this.login.checks._serverTime);
    this._noticeView.initEvent();
    this._noticeView.show();
  }
}
