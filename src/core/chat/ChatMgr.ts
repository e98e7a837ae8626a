import { LoadConst } from '../launch/LoadConst';
import { PlatFromConst } from '../launch/PlatFromConst';
import { WebParamInfo } from '../launch/WebParamInfo';
import type { RequestOf } from '../net/messages';
import { use } from '../registry';
import { BaseDataMgr } from './BaseDataMgr';
import { Gsocket } from './Gsocket';

const LOGIN = 1300;
const ENTER = 1304;
const NOTICE = 1930;
const IOS_PLATFORM = 'code_korvanil_ios';

/** Logs in at the chat server and shows its notices. */
export class ChatMgr extends BaseDataMgr {
  private static made: ChatMgr | null = null;
  private address = '';
  private isIn = false;

  static ins(): ChatMgr {
    return (this.made ??= new ChatMgr());
  }

  constructor() {
    super();
    this.listenSocketCmd(LOGIN, ENTER, NOTICE);
    Gsocket.ins().setConnectedCallBack(this.loginChatServer, this);
  }

  /** Joins the chat server. The game server says where it is with every scene entry; a connection that works stays. */
  join(host: string, port: number | string): void {
    const address = `${host}:${port}`;
    // Another address means another player or another server.
    if (address !== this.address) Gsocket.ins().leave();
    if (!Gsocket.ins().connected) Gsocket.ins().loginNew(host, port);
    // Log in again: the chat server has refused it while the game connection was down.
    else if (!this.isIn) this.loginChatServer();
    this.address = address;
  }

  loginChatServer(): void {
    this.isIn = false;
    const { uid, sign } = WebParamInfo.getInfo();
    const { CURRENT_PLATFORM, CURRENT_PLATFORM_SON, CURRENT_USE_CHANNEL, QQ } = PlatFromConst;
    const data: RequestOf<1300> = {
      accout: uid,
      loginKey: '',
      version_id: WebParamInfo.APP_CRC,
      first: 1,
      sign,
      ios: 1,
    };
    if (CURRENT_USE_CHANNEL) data.channelid = CURRENT_USE_CHANNEL;
    if (WebParamInfo.myWinAPI) data.channelid = PlatFromConst.AUTO_OPEN_SERVER_TAP;
    if (CURRENT_PLATFORM === QQ) data.pf = CURRENT_PLATFORM_SON;
    if (CURRENT_PLATFORM === IOS_PLATFORM) data.pf = IOS_PLATFORM;
    Gsocket.ins().sendJson(LOGIN, data);
  }

  override parseData(cmd: number, data: { result?: number; msg?: string }): boolean {
    const accepted = Number(data?.result ?? 0) === 0;
    if (cmd === LOGIN && accepted) Gsocket.ins().sendJson(ENTER, { uid: LoadConst.myId });
    if (cmd === ENTER) {
      console.log('1304返回：', data?.result);
      this.isIn = accepted;
      if (accepted) use('ChatService').init();
    }
    if (cmd === NOTICE) use('SystemAlert').showTip(String(data?.msg));
    return false;
  }
}
