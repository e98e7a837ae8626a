/*
 * Shows a message with a button that starts the client again and, for one kind, a close button as
 * well. `setContent` stores the kind, which later decides how the main button restarts; the close
 * button takes the same way whatever the kind. `showRefresh` can hide the main button.
 */
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { OtherUtil } from '@/core/OtherUtil';
import { type Provided, provide } from '@/core/registry';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { needUIPackage } from '@/core/uiPackages';
import { view } from '@/engine/ui';
import { UrlManager } from '@/res/urls/UrlManager';
import { TipBase } from '../windows/TipBase';
import { placePanel } from './placePanel';

const VIEW = view('Tips', 'tip_duan');
const RELOAD = 1;

/** Tells that the connection to the game server is lost for good. Its only way out is to start the client anew. */
export class ReconnectTip extends TipBase {
  private _type = 0;
  private readonly panel: ReturnType<typeof VIEW.createInstance>;

  constructor() {
    super();
    needUIPackage('Tips');
    this.panel = VIEW.createInstance();
    this.tip_bg.addChild(this.panel);
    placePanel(this.panel);
    this.panel.m_n19.url = this.loadUIPng('common', 'ty_bj');
  }

  setContent(text: string, kind: number): void {
    const { m_n5: message, m_n17: button, m_btn_close } = this.panel;
    this._type = kind;
    message.text = text;
    button.text = GetTextUtil.gettext('确定按钮');
    m_btn_close.visible = kind === RELOAD;
  }

  showRefresh(shown: boolean): void {
    this.panel.m_n17.visible = shown;
  }

  override initEvent(): void {
    this.panel.m_n17.onClick(this.logInAgain, this);
    this.panel.m_btn_close.onClick(this.restart, this);
  }

  override stopEvent(): void {
    this.panel.m_n17.offClick(this.logInAgain, this);
    this.panel.m_btn_close.offClick(this.restart, this);
  }

  /**
   * Destroys and disposes the window, so a closed one isn't kept for the next message.
   */
  override closeWindow(): void {
    this.destroy();
    this.dispose();
  }

  /**
   * Kind 0 goes through `refreshGame`. Any other kind restarts the mini program where `myWinAPI`
   * is set, and elsewhere reloads the page.
   */
  private logInAgain(): void {
    if (this._type === 0) this.restart();
    else if (WebParamInfo.myWinAPI) OtherUtil.restartMiniProgram();
    else globalThis.location.reload();
  }

  private restart(): void {
    UrlManager.refreshGame();
  }
}

const classes = provide({ ReconnectTip });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
