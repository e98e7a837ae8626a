/*
 * Builds addresses as text and sends nothing itself. Account addresses take their base from
 * `WebParamInfo` and pass through `fresh`, which adds a random field to the query; asset addresses
 * put a path behind the launch's `assetsUrl`. Sounds alone choose among several sources, by the
 * CDN rules and the edition.
 */
import { PlatFromConst } from '@/core/launch/PlatFromConst';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { tryUse } from '@/core/registry';
import { encodeQuery } from '@/engine/Http';
import { random } from '@/engine/random';

/** Endings of a skeletal figure's files by kind: data, atlas, picture. */
const FIGURE = ['', '_ske.dbbin', '_tex.json', '_tex.png'];

const asset = (path: string): string => WebParamInfo.getInfo().assetsUrl + path;

/** On the QQ platform one account has a record for each kind of phone. */
function accountId(uid: string | number): string {
  // On QQ, uid "u5" with `phone_type` 2 becomes "u5_2"; elsewhere it stays "u5". The phone type
  // must therefore be set before an address is built.
  const onQQ = PlatFromConst.CURRENT_PLATFORM === PlatFromConst.QQ;
  return onQQ ? `${uid}_${WebParamInfo.getInfo().phone_type}` : String(uid);
}

/** An address that no cache answers. */
const fresh = (address: string, fields: Readonly<Record<string, unknown>>): string =>
  `${address}?${encodeQuery({ ...fields, r: random() })}`;

/**
 * Addresses of pictures, sounds and figures at login time, and of the operator's account services. Part of
 * `ConfigUtil`.
 */
export class ServiceUrls {
  static getLoginToServer(pf: string, user: string, password: string, type: number): string {
    return fresh(WebParamInfo.REQ_LOGIN, { pf, user_id: user, password, type });
  }

  static getRegistToServer(pf: string, user: string, password: string, type: number): string {
    return fresh(WebParamInfo.REQ_REGIST, { pf, user_id: user, password, type });
  }

  static getLastServer(pf: string, uid: string | number, serverId: string | number = 0, bs = ''): string {
    // Server 0, as number or text, means that no server is named, and the field becomes undefined.
    // Other values pass unchanged.
    const serverid = Number(serverId) === 0 ? undefined : serverId;
    return fresh(WebParamInfo.GET_LAST_SERVER_URL, { pf: pf || 'my', uid: accountId(uid), serverid, bs: bs || 'qq3' });
  }

  static req10037(pf: string, uid: string | number, serverId: string | number = 0): string {
    const server_id = Number(serverId) === 0 ? undefined : serverId;
    return fresh(WebParamInfo.REQ_10037_URL, { pf: pf || 'my', uid: accountId(uid), server_id });
  }

  /**
   * Unlike the two methods above, this sends `pf` under the name `bs` and the uid without the
   * phone type, even on QQ.
   */
  static logCreate(pf: string | undefined, uid: string | number, serverId: string | number = 0): string {
    const server_id = Number(serverId) === 0 ? undefined : serverId;
    return fresh(WebParamInfo.LOG_CREATE, { bs: pf || 'qq', uid, server_id });
  }

  static getModuleSkin(module: string, file: string): string {
    return asset(`login_m/${module}/${file}`);
  }

  static getIconUrl(file: string): string {
    return asset(`icon_korvanil/${file}`);
  }

  /** Kinds: 1 data, 2 atlas, 3 picture; undefined for any other. */
  static getDragonbone(id: string, kind: number): string | undefined {
    // The kind is the index into `FIGURE`: id "hero" with kind 2 ends in
    // "assets/kvl_dragonbone/hero_tex.json".
    return FIGURE[kind] ? asset(`assets/kvl_dragonbone/${id}${FIGURE[kind]}`) : undefined;
  }

  static getSoundUrl(name: string, ext = 'mp3'): string {
    const path = `sound_korvanil/${name}.${ext}`;
    const overseas = WebParamInfo.VER_HaiWai;
    const rules = tryUse('GameLoad');
    // The order matters: a copy listed by the CDN rules wins in both editions, and only then does
    // the overseas edition turn to the remote server. The lookup needs the "resource/" prefix,
    // while `url_cdn` takes the path without it.
    if (rules?.hasCdn(`resource/${path}`)) {
      console.log(overseas ? '海外用更新sound:::' : '用更新sound:::', path);
      return rules.url_cdn(path);
    }
    if (overseas) {
      console.log('海外使用远端sound:::', path);
      return `${WebParamInfo.SERVER_ASSET}pallo_res/${path}`;
    }
    console.log('用本地sound:::', path);
    return asset(path);
  }
}
