/*
 * Shows a long document in a virtual list whose rows are drawn from equal slices of one text. The
 * owner calls `setData` for the text and the refusal callback, `setShowBtn` for title and buttons,
 * and then `show`. Agreeing stores the consent, refusing calls back, and both destroy the window,
 * as closing does.
 */
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import type { Callback } from '@/engine/events';
import { localStore } from '@/engine/storage';
import { escapeMarkup } from '@/engine/ui/UIRichText';
import { view } from '@/engine/ui/view';
import { LOGIN_PACKAGE, LoginWindow } from '../login/LoginWindow';
import { AGREED_IN_DOCUMENT } from './Win_GameYinSi';

const VIEW = view(LOGIN_PACKAGE, 'yinsi_panel');
const ROW = view(LOGIN_PACKAGE, 'documentPart');

/** Shows one of the agreements, cut into rows of equal length; used once. */
export class Yinsi_win extends LoginWindow<ReturnType<typeof VIEW.createInstance>> {
  static DEBUG_LOG = false;
  /** Characters of a row. */
  static readonly _size = 300;
  /**
   * Stays whole while the window lives, because rows are cut from it when they are drawn.
   */
  private _txt = '';
  private _ubbEnable = false;
  private _fun: Callback | null = null;
  private _thisObj: object | null = null;

  constructor(channel: string) {
    super(VIEW);
    if (Yinsi_win.DEBUG_LOG) console.log('= > [Yinsi_win] ', channel);
    const { m_txt_title, m_list_content, m_btn_yes, m_btn_no, m_btn_close } = this.comp!;
    if (WebParamInfo.myWinAPI) m_txt_title.text = GetTextUtil.gettext('用户隐私协议');
    m_list_content.setVirtual();
    m_list_content.setRenderer(this.drawPart, this);
    this.tap(m_btn_yes, this.agree);
    this.tap(m_btn_no, this.refuse);
    this.tap(m_btn_close, this.destroy);
    this.initEvent();
  }

  setData(text: string, refused: Callback | null = null, owner: object | null = null, isMarkup = false): void {
    if (!this.comp) return;
    this._txt = text;
    this._fun = refused;
    this._thisObj = owner;
    this._ubbEnable = isMarkup;
    // Set last, since `drawPart` reads the fields above. 601 characters give 3 rows, the last with
    // one character; an empty text gives none.
    this.comp.m_list_content.numItems = Math.ceil(text.length / Yinsi_win._size);
  }

  /** 0 the privacy policy with buttons to agree and refuse, 1 without, 2 the user agreement, 3 help with deletion. */
  setShowBtn(kind: number): void {
    if (!this.comp) return;
    // Page 0 has the buttons to agree and refuse; kinds 1 to 3 share page 1.
    this.comp.m_c1.selectedIndex = kind === 0 ? 0 : 1;
    // Kinds 0 and 1 keep this title. It replaces whatever the constructor has set.
    let title = GetTextUtil.gettext('隐私协议详情');
    if (kind === 2) title = GetTextUtil.gettext('用户协议详情');
    if (kind === 3) title = GetTextUtil.gettext('数据删除帮助');
    this.comp.m_txt_title.text = title;
  }

  private drawPart(index: number, row: ReturnType<typeof ROW.createInstance>): void {
    // Row 1 takes characters 300 to 599. `slice` stops at the end of the text, so the last row may
    // be shorter.
    const start = index * Yinsi_win._size;
    const part = this._txt.slice(start, start + Yinsi_win._size);
    console.log(`=====${index}`, part);
    // Without markup, brackets must show as they are: "[b]" is escaped to "\[b]".
    row.m_txt_content.text = this._ubbEnable ? part : escapeMarkup(part);
    // Read after the text is set, as the height follows from it.
    row.height = row.m_txt_content.height;
  }

  private agree(): void {
    // `Win_GameYinSi.isAgreed` reads this key too, so agreeing here also spares the player the
    // question before the login.
    localStore.set(AGREED_IN_DOCUMENT, '1');
    this.destroy();
  }

  private refuse(): void {
    // The window goes first, so the callback finds it already disposed.
    this.destroy();
    this._fun?.call(this._thisObj);
  }
}
