/*
 * Decides when the residentActive window opens, by itself or on demand. The automatic path returns
 * without touching the pop-up queue while the hub or its data is not ready. On demand, the window
 * opens at once unless a release switch must be fetched first; the module-wide isAsking lets one
 * request run at a time, and its answer is kept in the shared launch info.
 */
import { DungeonsRule } from '@/config/rules/DungeonsRule';
import { GConst } from '@/core/const/GConst';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { openModule } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { Http } from '@/engine/Http';
import { MainPopUpMgr } from '../../popups/MainPopUpMgr';
import type { NewMainCity } from '../NewMainCity';

const NO_VERSION = '0.0.0';
const UNKNOWN = '-1';
/** Milliseconds to wait for the operator's answer; short, because nothing shows meanwhile. */
const SWITCH_TIMEOUT = 3000;
let isAsking = false;

const openWindow = () => openModule('residentActive', 0);

/** Opens the sign-in by itself when the player can sign; else the pop-up queue goes on. */
export function autoOpenSign(hub: NewMainCity): void {
  const { xshd, scene, guild } = GameService;
  const record = xshd.get12403;
  // Readiness comes before eligibility: this return does not advance the queue, so a later call
  // can still decide.
  if (!hub.isInView || !record || !scene.mySceneInfo || hub.leftBar.numItems < 2) return;
  const isFree = !use('ZYEvent').IS_XINSHOU && DungeonsRule.I.mapType_atCity() && guild.MainXinShouState;
  if (!isFree || Number(record.state) !== 0) {
    MainPopUpMgr.I.nextPopUp();
  } else if (!WebParamInfo.isIosTishen) {
    GConst.AUTO_OPEN_SIGN = true;
    openWindow();
  }
}

/** Opens the resident activities. An iOS release first asks the operator whether it may offer gift codes. */
export function isShowDuiHuan(): void {
  const info = WebParamInfo.getInfo();
  const needsSwitch = info.releaseType === 'ios' && Number(info.debug) !== 1 && info.banben !== NO_VERSION;
  if (!needsSwitch || (info.isShowTishen !== UNKNOWN && info.isShowTishenBanben !== NO_VERSION)) {
    openWindow();
    return;
  }
  // A further tap during the wait is dropped; the callback of the first request opens the window.
  if (isAsking) return;
  isAsking = true;
  const address = `${info.LOGIN_IOS_ZHUIHUAN}?version=${encodeURIComponent(info.banben)}`;
  Http.send(address, { timeout: SWITCH_TIMEOUT }, ({ ok, text }) => {
    isAsking = false;
    const answer = ok ? readSwitch(text) : null;
    if (answer) {
      info.isShowTishenBanben = answer.version;
      info.isShowTishen = answer.isclose;
    }
    // Runs for a failed or unreadable answer too, which leaves the stored switch unchanged.
    openWindow();
  });
}

function readSwitch(text: string): { version: string; isclose: string } | null {
  try {
    const { version, isclose } = JSON.parse(text);
    const isValid = [version, isclose].every((value) => typeof value === 'string' || typeof value === 'number');
    return isValid ? { version: String(version), isclose: String(isclose) } : null;
  } catch {
    return null;
  }
}
