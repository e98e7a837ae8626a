import { openModule } from '@/core/openModule';
import { clock } from '@/engine/clock';
import { GConst } from '../const/GConst';
import { PlatFromConst } from '../launch/PlatFromConst';
import { judgeSystem } from '../launch/page';
import { WebParamInfo } from '../launch/WebParamInfo';
import { use } from '../registry';
import { GetTextUtil } from '../text/GetTextUtil';
import { GameBlureWin } from '../widgets/GameBlureWin';
import { copyText } from './copyText';
import { logout } from './logout';
import { miniGameHost, onMiniGamePlatform } from './miniGame';
import { callBridge, postToShell } from './shell';

/** What windows ask of the world outside of the game: sharing, links, restarts, payments, milestones. */
export class HostCalls {
  /** Copies a text and hands it to the channel's own share. */
  static reqShare(text: string): void {
    HostCalls.onCopy(text);
    if (PlatFromConst.CURRENT_PLATFORM === 'pelq_ios') postToShell('share', text);
    else if (onMiniGamePlatform()) HostCalls.onShare(PlatFromConst.CURRENT_PLATFORM, text);
    else callBridge('share', text);
  }

  static onCopy(text: string): void {
    copyText(text);
  }

  static onShare(_platformId: string, title = ''): void {
    miniGameHost()?.shareAppMessage?.({ title });
  }

  static shareSuccess(): void {
    use('SystemAlert').showTip(GetTextUtil.gettext('分享成功'));
  }

  /** Store builds take the second link where there is one, channel builds the first. */
  static openBrowserByNotice(link: string | null, link1: string | null): void {
    const store = WebParamInfo.VER_HaiWai || judgeSystem();
    const address = (store ? link1 || link : link || link1)?.trim();
    // Notices come from outside; only addresses of pages and stores are opened.
    if (address && /^(https?|market|itms-apps):/i.test(address)) window.open(address, '_blank', 'noopener');
  }

  static saveImageWithUrl(url: string): void {
    const link = document.createElement('a');
    link.href = url;
    link.download = url.replace(/[?#].*$/, '').replace(/^.*\//, '');
    link.click();
  }

  static restartMiniProgram(): void {
    const host = miniGameHost();
    if (host?.restartMiniProgram) host.restartMiniProgram({});
    else location.reload();
  }

  static logout(): void {
    logout();
  }

  /** A store's review build, or a mini-game on an iOS device that may not sell. */
  static isHidePay(): boolean {
    const onIos = WebParamInfo.isWxIos || WebParamInfo.isTiktokIos;
    return WebParamInfo.isIosTishen || (onIos && !Number(WebParamInfo.getInfo().iosCanPay));
  }

  static openPayView(): void {
    openModule('giftbaglaunch', 3);
  }

  static judgeSystem(): boolean {
    return judgeSystem();
  }

  /** The shared blur behind pop-ups. */
  static setBlur(on: boolean): void {
    GameBlureWin.setBlur(on);
  }

  static setUpFrame(): void {
    clock.frameRate = GConst.SETUP_FRAME ? 60 : 30;
  }

  static openYHJS(flag: string): void {
    callBridge('openYHJS', flag);
  }

  static logCompleteRegistrationEvent(): void {
    callBridge('logCompleteRegistrationEvent');
  }

  static tutorialBegin(): void {
    callBridge('tutorialBegin');
  }

  static loadingCompleted(): void {
    callBridge('loadingCompleted');
  }

  /** The player used a control at a place of the stage. */
  static SaveFunActions(name: string, stageX: number, stageY: number): void {
    callBridge('SaveFunActions', name, stageX, stageY);
  }
}
