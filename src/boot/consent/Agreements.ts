import { LoadConst } from '@/core/launch/LoadConst';
import { PlatFromConst } from '@/core/launch/PlatFromConst';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { res } from '@/engine/res';
import { ConfigUtil } from '../host/ConfigUtil';
import { pieces } from './pieces';
import { ShilingTip } from './ShilingTip';
import { Win_GameYinSi } from './Win_GameYinSi';
import { Yinsi_win } from './Yinsi_win';

const USER_AGREEMENT = 2;
const DELETION = 3;

/** By channel: how the names of its text files end, and whether the texts hold markup. */
const FAMILIES: Readonly<Record<string, readonly [ending: string, isMarkup: boolean]>> = {
  code_korvanil_huawei: ['_huawei', true],
  index_korvanil: ['_taptap', true],
  code_korvanil_test: ['_taptap', true],
  code_korvanil_yh: ['2', false],
  code_korvanil_bilibili: ['2', false],
};

/** Told whether the question has started the Android shell's own kit, which also needs the consent. */
export type AfterConsent = (hasStartedShell: boolean) => void;

/** What the login screen has players agree to: the question before the first login, the documents, the age tip. */
export class Agreements {
  private openQGYinSi_type = 0;
  private openQGYinSi_ubb = false;
  private _yinsiWin: Win_GameYinSi | null = null;
  private reader: Yinsi_win | null = null;
  private ageTip: ShilingTip | null = null;
  /** What waits for the player's consent. */
  private waiting: AfterConsent | null = null;

  /** Something waits for the player's consent: an app would have quit, a web page can only ask again. */
  get isWithheld(): boolean {
    return this.waiting !== null;
  }

  /** Goes on with that once the player has agreed, at once if that was earlier. Only the last one waits. */
  afterConsent(next: AfterConsent): void {
    this.waiting = next;
    this.openGameYinSi();
  }

  /** Asks for the player's consent unless it was given. */
  openGameYinSi(): void {
    if (Win_GameYinSi.isAgreed) {
      this.goOn();
      return;
    }
    this._yinsiWin ??= new Win_GameYinSi((hasStartedShell) => this.goOn(hasStartedShell));
    this._yinsiWin.setOpenFun(this.openQGYinSi, this);
    this._yinsiWin.setPid(WebParamInfo.getInfo().uid);
    this._yinsiWin.show();
  }

  /** 0 the privacy policy with buttons to agree and refuse, 1 without, 2 the user agreement, 3 help with deletion. */
  openQGYinSi(kind = 0): void {
    this.openQGYinSi_type = kind;
    const url = `resource/config/${this.chooseFile(kind)}.txt`;
    const take = (text: string | null) => {
      res.destroyRes(url);
      if (text && kind === this.openQGYinSi_type) this.openQGYinSi_ex(text);
    };
    res.getResByUrl(url, take, null, 'text');
  }

  showSltip(): void {
    this.ageTip ??= new ShilingTip();
    this.ageTip.initEvent();
    this.ageTip.show();
  }

  destroy(): void {
    this._yinsiWin?.destroy();
    this.reader?.destroy();
    this.ageTip?.destroy();
    this._yinsiWin = this.reader = this.ageTip = this.waiting = null;
    // Don't show a document that is still loading.
    this.openQGYinSi_type = -1;
  }

  private goOn(hasStartedShell = false): void {
    const next = this.waiting;
    this.waiting = null;
    next?.(hasStartedShell);
  }

  private chooseFile(kind: number): string {
    if (kind === DELETION) return 'logoff';
    let [ending, isMarkup] = FAMILIES[PlatFromConst.CURRENT_PLATFORM] ?? ['', false];
    if (!LoadConst.IsHttps) {
      console.error('= > [LoginServerLayer] 非加密页面 , 显示的是测试文本');
      [ending, isMarkup] = ['_taptap', true];
    }
    this.openQGYinSi_ubb = isMarkup;
    return (kind === USER_AGREEMENT ? 'yonghu' : 'yinsi') + ending;
  }

  private openQGYinSi_ex(text: string): void {
    const translated = text.split('\n').map((line) => line && GetTextUtil.gettext(line));
    this.reader?.destroy();
    this.reader = new Yinsi_win(PlatFromConst.CURRENT_PLATFORM);
    this.reader.setData(
      pieces(translated.join('\n'), Yinsi_win._size),
      ConfigUtil.quitQuickMEQO,
      null,
      this.openQGYinSi_ubb,
    );
    this.reader.setShowBtn(this.openQGYinSi_type);
    this.reader.show();
  }
}
