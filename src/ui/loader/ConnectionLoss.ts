import { GConst } from '@/core/const/GConst';
import { GameEvent } from '@/core/events/GameEvent';
import { GameEventDispatcher } from '@/core/events/GameEventDispatcher';
import { LoadConst } from '@/core/launch/LoadConst';
import { CSSocket } from '@/core/net/CSSocket';
import { HeartBeat } from '@/core/net/HeartBeat';
import { Cmd } from '@/core/net/messages';
import { reasonText } from '@/core/net/reasonText';
import { askForGoodAgain, requestsOf, sendAgain } from '@/core/net/sentRequests';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { whenDone } from '@/core/services/requests';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { needUIPackage } from '@/core/uiPackages';
import { clock } from '@/engine/clock';
import { res } from '@/engine/res';
import { ResManager } from '@/res/pools/ResManager';
import { UrlManager } from '@/res/urls/UrlManager';
import { SocketTip } from '../dialogs/SocketTip';
import { uncover } from '../windows/cover';
import { Scope } from '../windows/Scope';
import type { LoadModuleManager } from './LoadModuleManager';

/** What the reconnect dialog's button does. */
const REFRESH_GAME = 0;
const RELOAD = 1;
/** So long the connecting notice waits for answers at most: a server may owe some. */
const LONGEST_CATCH_UP = 8000;

/** Tells the player that the connection to the game server is lost, and tidies up when it is back. */
export class ConnectionLoss {
  private socketTip: SocketTip | null = null;
  /** Takes the notice away though answers are missing. */
  private limit = 0;

  constructor(private readonly loader: LoadModuleManager) {
    GameEventDispatcher.regist(GameEvent.SOCKET_CLOSE, this.closeSocket, this);
    GameEventDispatcher.regist(GameEvent.SOCKET_CONNECT_OUTTIME, this.reconnectOuttime, this);
    GameEventDispatcher.regist(GameEvent.LOGIN_REFUSED, this.loginRefused, this);
    GameEventDispatcher.regist(GameEvent.SOCKET_CONNECT, this.connectSocket, this);
    fetchGrounds();
  }

  closeSocket(reason: number): void {
    clock.clear(this.limit);
    if (reason === GameEvent.TYPE_0_RELINK) {
      if (LoadConst.IS_CONNECTING && needUIPackage('common')) (this.socketTip ??= new SocketTip()).show();
    } else {
      const type = reason > GameEvent.TYPE_2_SERVER_CLOSE ? REFRESH_GAME : RELOAD;
      this.tell(reasonText(reason), type, reason !== GameEvent.TYPE_2_SERVER_CLOSE);
    }
    LoadConst.IS_CONNECTING = false;
  }

  reconnectOuttime(): void {
    this.tell(GetTextUtil.gettext('网络不给力，请检查网络连接后重试'), REFRESH_GAME, true);
  }

  loginRefused(text: string): void {
    this.tell(text, REFRESH_GAME, true);
  }

  connectSocket(): void {
    const { loader } = this;
    use('battleRule').I.mark_reconnet(true);
    loader.hideDxcYuyan();
    loader.hideDxcJitanTip();
    loader.hideDxcRoutineTip();
    loader.hideDxcGujitan();
    loader.hideEventSelectPanel();
    loader.hideEventEndPanel();
    loader.hideConnetTip();
    res.tryAgain();
    GConst.HAS_CASTATT = false;
    // The server tells a client that comes back what still waits.
    GameService.bag.recastResults.clear();
    use('GameSceneManager').getInstance().mCollecter.reconnectReset();
    // Blows go on falling, and whoever fights can choose nothing that was lost.
    if (GConst.isAutoFight) this.socketTip?.hide();
    this.limit = clock.once(LONGEST_CATCH_UP, this.goOn, this);
    GameService.battle.askStateAnew();
    GameService.myDetail.registCommand(Cmd.reqMyDetail, this.catchUp, this);
  }

  /**
   * Repeats what was lost, and asks for what has become of everything: until that is known, taps would be meant for an older
   * screen. Waits for the player's record, from which the bag takes its currencies.
   */
  private catchUp(): void {
    const { myDetail, scene } = GameService;
    myDetail.removeRegistOf(Cmd.reqMyDetail, this.catchUp, this);
    const lost = CSSocket.getInstance().takeLost();
    sendAgain(lost);
    scene.repeatEntry();
    Scope.askAgain([...lost, ...requestsOf(askForChanges)]);
    whenDone(() => this.goOn());
  }

  private goOn(): void {
    clock.clear(this.limit);
    this.socketTip?.hide();
  }

  /** Replaces the connecting notice, which would take the taps on the dialog's button. */
  private tell(text: string, type: number, refresh: boolean): void {
    this.socketTip?.hide();
    // Nothing is expected from the server any more.
    HeartBeat.I.stopBeatCheck();
    uncover();
    // Without that package the game is still loading, and its loading screen offers the restart.
    if (needUIPackage('common')) this.loader.showConnetTip(text, type, refresh);
    else console.warn(`= > [LoadModuleManager] ${text}`);
  }
}

/** Loads the grounds of the dialog and the toasts ahead: no file can be had once the connection is lost. */
function fetchGrounds(): void {
  for (const picture of ['ty_bj.png', 'mwrq_xx_2.png']) {
    const address = UrlManager.getMView_Skin('common', picture);
    ResManager.instance.retain(address);
    res.getResByUrl(address, () => {}, null, 'image', -1);
  }
}

/** Asks for what the server tells only when it changes: the news may be lost, and windows don't ask for all of it. */
function askForChanges(): void {
  GameEventDispatcher.notify(GameEvent.CATCH_UP);
  askForGoodAgain();
  const { myDetail, treasure } = GameService;
  if (treasure.taskInfo) treasure.getTaskReward();
  // Asks for stamina again: the server grants it only then, and a phone that wakes asks before it is connected.
  if (myDetail.myDetail.dxc_tili < myDetail.myDetail.max_dxc_tili) myDetail.reqCheckPower(0);
}
