import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { type ResConfig, res } from '@/engine/res';
import { fetchScript, GAME_SCRIPT } from '../page/scripts';

/** What the game begins with, fetched before it is asked for. What fails here is fetched again when its turn comes. */

/** Priority: after everything that a screen needs. */
const BEHIND = -1;

const ignore = (): void => {};

/** Fetches the game's script and first pictures while the player reads the login screen. */
export function fetchGame(): void {
  // Mini-game hosts bring the game themselves.
  if (WebParamInfo.myWinAPI) return;
  fetchScript(GAME_SCRIPT);
  const { baseUrl } = WebParamInfo.getInfo();
  const address = `${baseUrl}default.res.json`;
  const load = (config: ResConfig | null): void => {
    if (!config) return;
    res.destroyRes(address);
    res.addConfig(config, baseUrl);
    res.loadGroup('preload', BEHIND);
  };
  res.getResByUrl(address, load, null, 'json', BEHIND);
}

/** Fetches the design tables once the player has started: they are needed after the script and the first pictures. */
export function fetchTables(): void {
  const tables = `${WebParamInfo.getInfo().baseUrl}config/config`;
  const locale = GetTextUtil.getI18n()?.locale ?? 'zh-CN';
  res.getResByUrl(`${tables}.cfg`, ignore, null, 'bin');
  res.getResByUrl(`${tables}.json`, ignore, null, 'json');
  if (locale !== 'zh-CN') res.getResByUrl(`${tables}.${locale}.json`, ignore, null, 'json');
}
