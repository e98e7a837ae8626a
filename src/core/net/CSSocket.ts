import { clock } from '@/engine/clock';
import { type Callback, Ev, listen, unlisten } from '@/engine/events';
import { idOf } from '@/engine/ids';
import type { Socket } from '@/engine/Socket';
import { stage } from '@/engine/stage';
import { ListenerTable } from '../events/ListenerTable';
import { LoadConst } from '../launch/LoadConst';
import { tryUse } from '../registry';
import { GetTextUtil } from '../text/GetTextUtil';
import { LONGEST_GAP } from '../time/longestGap';
import { frameRequest } from './codec';
import { Inbox } from './Inbox';
import { loginTip } from './loginTip';
import { Cmd, type Command, isSentOnce, type RequestOf } from './messages';
import type { SCSocketItem } from './SCSocketItem';
import { SocketManager } from './SocketManager';
import type { SentRequest } from './sentRequests';
import { Unanswered } from './Unanswered';

/** A queue that hasn't been empty for this long is beyond catching up: the connection starts anew. */
const LONGEST_BACKLOG = 300_000;
const BUDGET = 33;
/** How long the heartbeat keeps still after a payment was handed to the channel. */
const PAYMENT_PAUSE = 60_000;
/** How many messages wait for a service that isn't made yet. */
const MOST_UNHEARD = 200;
/** A server that owes a word for so long can't be reached over this connection, though nothing has closed it. */
const LONGEST_SILENCE = 20_000;
/** The same once the page shows again. */
const LONGEST_AWAKING = 5000;
/** Before the player has entered the game it answers nothing but the login, for which it may take its time. */
const LONGEST_LOGIN = 60_000;

/** The one connection to the game server: framed JSON requests out, queued messages to listeners once a frame. */
export class CSSocket {
  /** Wire mode; only JSON text is left. */
  static parseType = 1;
  static IS_BYTE = false;
  static readonly DATATYPE_BYTE = 0;
  static readonly DATATYPE_JSON = 1;
  static readonly DATATYPE_AMF = 2;
  /** Clock time of the last data from the server; 0 until the first. */
  static TIME_HEARTH_SC_LAST = 0;
  /** Clock time of the last request, or a time in the future while the heartbeat pauses; 0 until the first. */
  static TIME_HEARTH_CS_LAST = 0;
  /** True from the loss of a socket to the next connect. */
  static WAIT_CONNET_ING = true;

  private static made: CSSocket | null = null;

  static getInstance(): CSSocket {
    return this.made ?? new CSSocket();
  }

  /** Hears of every request, whether or not there is a connection for it. */
  onRequest: ((cmd: Command, data: RequestOf<Command> | null | undefined) => void) | null = null;
  private socket: Socket | null = null;
  private _host = '';
  private _port: number | string = 0;
  private inbox = new Inbox(BUDGET);
  private readonly unanswered = new Unanswered();
  /** What the server told before anybody listened, oldest first. */
  private unheard: { id: number; data: unknown }[] = [];
  private eventDic = new ListenerTable(true, false);
  /** When the queue was last empty. */
  private oldTime = 0;
  /** For how long the new connection or a heartbeat has had no answer, while the client ran; null when none is due. */
  private silence: number | null = null;
  /** For how long a login may have no answer. The first one after a lost line is the likeliest to be lost with it. */
  private patience = LONGEST_LOGIN;
  private _numLinkOrd = 0;
  /** Arguments of the message listeners: id, type, data, 0. */
  private readonly message: unknown[] = [0, 1, null, 0];

  constructor() {
    if (CSSocket.made) throw new Error(GetTextUtil.gettext('CSSocket只提供getInstance方法获取实例！'));
    CSSocket.made = this;
    this.connectSocket(SocketManager.createSocket(this, this.diposeSocket, this.connectSocket));
    clock.onFrame(this.onTimer, this);
    listen(stage, Ev.ACTIVATE, this.awake, this);
  }

  connect(host: string, port: number | string): void {
    if (!host || !port) {
      console.error(`socket::host${host}-port${port}`);
      return;
    }
    this._host = host;
    this._port = port;
    this.silence = 0;
    this.socket?.connect(host, port, LoadConst.IsHttps);
  }

  /** Sends a request, unless an equal one has to be answered first. */
  request<C extends Command>(cmd: C, data: RequestOf<C>): void {
    if (this.unanswered.holds(cmd, data)) {
      this.onRequest?.(cmd, data);
      return;
    }
    this.sendData(cmd, CSSocket.DATATYPE_JSON, data);
    // What is refused may get no answer. That of a heartbeat tells.
    if (isSentOnce(cmd, data)) this.sendData(Cmd.req1408, CSSocket.DATATYPE_JSON, {});
  }

  /** Whether the answer to a request of this command is still to come. */
  awaits(cmd: Command): boolean {
    return this.unanswered.awaits(cmd);
  }

  /**
   * Calls back once the server is done with all that was sent so far, whatever came of it: after the answers, or a second
   * after a later heartbeat is answered, which `isPatient` always waits for. Never when the connection is lost before. False
   * without a connection.
   */
  whenDone(callback: () => void, isPatient = false): boolean {
    if (!this.getIsconnected()) return false;
    this.unanswered.whenDone(callback, isPatient);
    this.request(Cmd.req1408, {});
    return true;
  }

  /** Sends a request. The type and what follows the data belong to wire modes that are gone. */
  sendData<C extends Command>(cmd: C, _dataType = 0, data?: RequestOf<C> | null, _length = 0, _bytes?: unknown): void {
    if (cmd === 1601) console.log('tid', (data as { tid?: unknown } | null | undefined)?.tid);
    this.onRequest?.(cmd, data);
    if (this.unanswered.isBehind(cmd, data) || !this.send(frameRequest(cmd, data))) {
      this.unanswered.missed(cmd, data);
      return;
    }
    this.unanswered.add(cmd, data);
    if (cmd === Cmd.req1408) this.silence ??= 0;
  }

  /** Hands over what the loss of earlier connections has left to be sent: `lasting` requests, and what became of claims. */
  takeLost(): readonly SentRequest[] {
    return this.unanswered.takeLost();
  }

  /** Tells the server that a payment is under way; the heartbeat then keeps still for a minute. */
  sendData_later(): void {
    if (this.send('open_pay_mrqe')) CSSocket.TIME_HEARTH_CS_LAST += PAYMENT_PAUSE;
  }

  /** Listens to a command id (called with id, type, data, 0) or to the connect event. */
  regist(key: string | number, callback: Callback, owner: object | null = null): void {
    this.eventDic.add(key, callback, owner);
  }

  /** For a service, which also wants what came before it was made: the messages of that id follow in their order. */
  registService(id: number, callback: Callback, owner: object): void {
    this.regist(String(id), callback, owner);
    const missed = this.unheard.filter((one) => one.id === id);
    if (!missed.length) return;
    this.unheard = this.unheard.filter((one) => one.id !== id);
    this.inbox.putFirst(missed);
  }

  remove(key: string | number, callback: Callback, owner: object | null = null): void {
    this.eventDic.remove(key, callback, owner);
  }

  notifyEvent(key: string | number, ...args: unknown[]): void {
    this.eventDic.raise(key, args);
  }

  getIsconnected(): boolean {
    return this.socket?.connected === true;
  }

  /** Closes the socket; the socket manager then replaces it. */
  closeConnect(): void {
    this.socket?.close();
  }

  resetReConnectCout(): void {
    SocketManager.resetConnectCout(this.socketHex);
  }

  /** Id of the current socket, 0 without one. */
  get socketHex(): number {
    return this.socket ? idOf(this.socket) : 0;
  }

  /** How many sockets there were, to tell one connection from the next. */
  get socketLinkOrd(): number {
    return this._numLinkOrd;
  }

  socketLinkOrd_add(): void {
    this._numLinkOrd++;
  }

  /** Lets go of the current socket; what it brought and nobody heard yet is dropped. */
  diposeSocket(): void {
    if (this.socket) {
      console.log('= > [CSSocket] diposeSocket ', this.socketHex);
      this.forget(this.socket);
    } else {
      console.error('= > [CSSocket] diposeSocket but socket is null');
    }
    this.socket = null;
    CSSocket.WAIT_CONNET_ING = true;
    this.inbox.clear();
    this.unheard = [];
  }

  /** Takes a new socket and connects it to the last address. */
  connectSocket(socket: Socket): void {
    if (this.socket) this.replaceDouble(this.socket, socket);
    this.socket = socket;
    listen(socket, Ev.SOCKET_DATA, this.onData, this);
    listen(socket, Ev.CONNECT, this.getBaseEvent, this);
    if (this._host) {
      this.silence = 0;
      socket.connect(this._host, this._port, LoadConst.IsHttps);
    }
    console.log('= > [CSSocket] connectSocket ', this.socketHex);
    this.socketLinkOrd_add();
  }

  private replaceDouble(old: Socket, next: Socket): void {
    console.warn('= > [CSSocket] connectSocket ', idOf(old), idOf(next));
    this.forget(old);
    if (old !== next) loginTip(`${GetTextUtil.gettext('有重复性的socket')}${idOf(old)}=>${idOf(next)}`);
  }

  private forget(socket: Socket): void {
    unlisten(socket, Ev.SOCKET_DATA, this.onData, this);
    unlisten(socket, Ev.CONNECT, this.getBaseEvent, this);
  }

  private send(text: string): boolean {
    if (!this.getIsconnected()) {
      console.log('[CSSocket] :: ERROR : socket未连接到服务器');
      return false;
    }
    this.socket!.sendText(text);
    CSSocket.TIME_HEARTH_CS_LAST = clock.now;
    return true;
  }

  private onData(): void {
    this.silence = null;
    if (!this.inbox.receive(this.socket!.readText())) this.closeConnect();
    if (this.inbox.isDismissed) SocketManager.leaveClosed(this.socketHex);
    this.inbox.isDismissed = false;
    CSSocket.TIME_HEARTH_SC_LAST = clock.now;
  }

  private getBaseEvent(event: unknown): void {
    console.log('= > [CSSocket] getBaseEvent 连接成功 ', Ev.CONNECT);
    CSSocket.WAIT_CONNET_ING = false;
    this.silence = null;
    this.unanswered.forget();
    this.notifyEvent(Ev.CONNECT, event);
  }

  /** While the page was hidden the line may have been lost without a word. */
  private awake(): void {
    if (!LoadConst.IS_CONNECTING || !this.getIsconnected()) return;
    this.sendData(Cmd.req1408, CSSocket.DATATYPE_JSON, {});
    this.silence = LONGEST_SILENCE - LONGEST_AWAKING;
  }

  private onTimer(dt: number): void {
    // A long gap between frames counts neither as silence of the server nor as backlog: the client itself stood still.
    if (dt > LONGEST_GAP) {
      this.oldTime += dt;
      if (CSSocket.TIME_HEARTH_SC_LAST > 0)
        CSSocket.TIME_HEARTH_SC_LAST = Math.min(clock.now, CSSocket.TIME_HEARTH_SC_LAST + dt);
    }
    if (this.silence !== null) this.silence += Math.min(dt, LONGEST_GAP);
    const isLoggingIn = this.getIsconnected() && !LoadConst.IS_CONNECTING;
    if (LoadConst.IS_CONNECTING) this.patience = LONGEST_SILENCE;
    if (this.silence! > (isLoggingIn ? this.patience : LONGEST_SILENCE)) {
      if (isLoggingIn) this.patience = LONGEST_LOGIN;
      this.silence = null;
      this.closeConnect();
      // The other connection went the same way. It expects no answers, and wouldn't notice.
      tryUse('Gsocket')?.ins().closeConnect();
    }
    if (this.inbox.count === 0) {
      this.oldTime = clock.now;
      return;
    }
    if (tryUse('SpaceTimeMgr')?.ins()?.battle_isPauseing()) return;
    if (this.inbox.dispatch(this.deliver)) {
      this.oldTime = clock.now;
    } else if (clock.now - this.oldTime > LONGEST_BACKLOG) {
      this.closeConnect();
      this.oldTime = clock.now;
      this.inbox.clearQueue();
    }
  }

  private readonly deliver = (item: SCSocketItem): void => {
    this.unanswered.hear(item.id, item.data);
    this.handOn(item);
    this.unanswered.settle();
  };

  private handOn(item: SCSocketItem): void {
    if (this.eventDic.count(item.id) === 0) {
      this.unheard.push({ id: item.id, data: item.data });
      if (this.unheard.length > MOST_UNHEARD) this.unheard.shift();
      return;
    }
    const { message } = this;
    message[0] = item.id;
    message[1] = item.type;
    message[2] = item.data;
    this.eventDic.raise(item.id, message);
    message[2] = null;
  }
}
