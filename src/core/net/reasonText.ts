import { GameEvent } from '../events/GameEvent';
import { GetTextUtil } from '../text/GetTextUtil';

/** What the player is told when the connection has ended for good. */
export function reasonText(reason: number): string {
  if (reason === GameEvent.TYPE_1_LOGIN_OTHER)
    return GetTextUtil.gettext('有玩家登陆您账号，请刷新游戏\n并检查账号安全');
  if (reason === GameEvent.TYPE_2_SERVER_CLOSE) return GetTextUtil.gettext('服务器已关闭，请稍后再登陆');
  return GetTextUtil.gettext('游戏需要重新登录 : {0}', [reason]);
}
