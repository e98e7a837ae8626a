/*
 * Takes over what a mini-game host knows about the launch and picks the game server. Both
 * functions write to the shared launch info. takeMiniGame has to run first, because chooseReview
 * builds its address from the gameConfUrl set there and then overwrites the server.
 */
import { PlatFromConst } from '@/core/launch/PlatFromConst';
import type { MiniGameApi } from '@/core/launch/page';
import { ARY_SERVER } from '@/core/launch/services';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { random } from '@/engine/random';
import { res } from '@/engine/res';
import { page } from '../page/values';
import { versionTip } from '../versionTip';

const REVIEWED = 'code_korvanil_wx_tishen';

/** What a mini-game host tells about the launch. */
export function takeMiniGame({ channel, server }: MiniGameApi): void {
  const info = WebParamInfo.getInfo();
  const { AUTO_TEST, AUTO_SERVER } = PlatFromConst;
  PlatFromConst.CURRENT_PLATFORM = AUTO_TEST ? AUTO_SERVER : channel;
  info.server = AUTO_TEST ? AUTO_SERVER : server;
  info.CDNVersion = page.gVer ?? info.CDNVersion;
  if (WebParamInfo.isWx) WebParamInfo.CDN_folder = 'wx';
  if (WebParamInfo.isTiktok) WebParamInfo.CDN_folder = 'tt';
  info.gameConfUrl = `${ARY_SERVER.gn_ver1.cdnList}gameConfig/`;
  versionTip.I.setVersion(info.CDNVersion, info.appRVersion);
}

/**
 * A missing version becomes NaN, which equals nothing, so it never counts as reviewed.
 */
const toInteger = (version: unknown): number => Number.parseInt(String(version), 10);

/** The build that the host's store reviews has a server list of its own. */
export function chooseReview(version: number | string, done: () => void): void {
  const file = page.mirevo?.mCode === 1 ? 'korvanil_wx.json' : 'korvanil_tt.json';
  const url = `${WebParamInfo.getInfo().gameConfUrl}config/tishen_xuanze/${file}?${random()}`;
  // A null choice or another version leads to the usual server, and done is called in either case.
  // With '12' listed, version 12 is reviewed and 13 is not.
  const take = (choice: { tishenVersion?: number | string; isTishen?: boolean } | null) => {
    const reviewed = choice?.isTishen === true && toInteger(choice.tishenVersion) === toInteger(version);
    WebParamInfo.getInfo().server = reviewed ? REVIEWED : 'code_korvanil_wx';
    done();
  };
  res.getResByUrl(url, take, null, 'json');
}
