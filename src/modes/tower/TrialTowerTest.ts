/*
 * Offers debugging actions as static functions: changing a config row in memory, sending tower and
 * potion requests, logging the server time and the network type, and posting to two paths from the
 * settings. The actions are wrapped by debugOnly, which gives back a function with the same
 * parameters.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import { CSHttpMsg } from '@/core/net/CSHttpMsg';
import { GameService } from '@/core/services/GameService';
import { serviceUrl, settings } from '@/core/settings';
import { projUtils } from '@/core/util/projUtils';

const TOWER_ROW = 3;
const USE_POTION = 1;
const NETWORKS: Readonly<Record<string, string>> = { wifi: 'wifi', '4g': '4g', '3g': '3g', '3gnet': '3g', '2g': '2g' };

/**
 * The switch is read when an action is called, not when the class loads, so turning it on later
 * takes effect.
 */
const debugOnly =
  <A extends unknown[]>(action: (...args: A) => void) =>
  (...args: A): void => {
    if (GConst.DEBUG) action(...args);
  };

function post(path: string, body: Record<string, string>): void {
  const report = (text: string, ok: boolean) => (ok ? console.log(text) : projUtils.showTip('net wrong'));
  CSHttpMsg.create(report, TrialTowerTest).send(serviceUrl(settings.business) + path, body);
}

/** For the debug console; nothing happens without the debug switch. */
export class TrialTowerTest {
  static readonly openYueShen = debugOnly(() => {
    const row = LocalConfig.mCopy.getMijingDic()[TOWER_ROW];
    if (row) Object.assign(row, { show: '0', condition: '0;0' });
  });
  static readonly savePoint = debugOnly((id: number) => GameService.trialTower.req12438(id));
  static readonly useAmgf = debugOnly((id: number) => GameService.gongFang.req12500(USE_POTION, id));
  static readonly serverTime = debugOnly(() => console.log(GameService.getServerTime()));
  static readonly logIP = debugOnly(() => post(settings.ipInfoPath, {}));
  static readonly saveData = debugOnly(() => post(settings.ipReportPath, { ip: 'test', facility: 'test' }));
  static readonly netType = debugOnly(() => {
    // A user agent with NetType/WIFI gives 'wifi', and one with NetType/3GNET gives '3g'. Without
    // such a mark the log says 'other'.
    const type = /NetType\/(\w+)/.exec(navigator.userAgent)?.[1]?.toLowerCase() ?? '';
    // The own-key check keeps inherited names such as 'constructor' from counting as networks.
    console.log(Object.hasOwn(NETWORKS, type) ? NETWORKS[type] : 'other');
  });
}
