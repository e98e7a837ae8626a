import { callBridge, postToShell } from '@/core/host/shell';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { type Callback, listen, unlisten } from '@/engine/events';
import { stage } from '@/engine/stage';
import { page } from '../page/values';
import { ServiceUrls } from './ServiceUrls';

/** A JSON message of the shell; `event` names what it answers. */
interface ShellAnswer {
  event: string;
  [member: string]: unknown;
}

interface Pending {
  cbFunc: Callback | null;
  cbObj: object | null;
  /** Of the host call that waits for the answer. */
  args: readonly unknown[];
  /** Handed back to the callback as it came. */
  paramBack: unknown;
}

type Names = readonly string[] | null;

const ANSWER = 'callJSEvent';
const MOST_ARGUMENTS = 6;

/** Calls of the app's shell with and without an answer, the same for Android and iOS. Part of `ConfigUtil`. */
export class ShellCalls extends ServiceUrls {
  /** Logs every call and every answer. */
  static DEBUG_LOG_SDK = false;
  /** Who waits for an answer, by its name. */
  private static readonly evtMsgBack = new Map<string, Pending>();

  static get platform(): 'ios' | 'android' | 'wx' | '' {
    const { releaseType } = WebParamInfo.getInfo();
    if (releaseType === 'ios') return 'ios';
    if (releaseType === 'ml') return 'android';
    return WebParamInfo.myWinAPI ? 'wx' : '';
  }

  static has_SDK_func(name: string): boolean {
    if (this.platform === 'ios') return page.webkit?.messageHandlers?.[name] !== undefined;
    return this.platform === 'android' && page.Q4SDK?.[name] !== undefined;
  }

  /** Drops the function's own result. Names are those of the arguments on iOS. */
  static call_SDK_func(name: string, args: readonly unknown[] = [], names: Names = null): boolean {
    if (!this.has_SDK_func(name)) {
      console.log(`= > [ConfigUtil] sdk没有 ${name}`);
      return false;
    }
    console.log(`= > [ConfigUtil] 调用sdk ${name}`, args);
    this.callShell(name, args, names);
    return true;
  }

  /** Calls back with (answer, paramBack, args); the result is the member `retField` of the answer. */
  static call_SDK_withRet(
    name: string,
    args: readonly unknown[],
    retField: string,
    callback: Callback | null,
    cbObj: object | null,
    paramBack: unknown = null,
    names: Names = null,
  ): boolean {
    if (!this.has_SDK_func(name)) {
      console.warn(`= > [ConfigUtil] sdk没有 ${name}`);
      callback?.call(cbObj, null, paramBack);
      return false;
    }
    if (this.platform === 'ios') {
      Object.assign(this.pushEvtOBJ(name), { cbFunc: callback, cbObj, args, paramBack });
      this.callShell(name, args, names);
      return true;
    }
    const result = this.callShell(name, args, names);
    const answer: ShellAnswer = { event: name, args };
    if (retField) answer[retField] = result;
    callback?.call(cbObj, answer, paramBack);
    return true;
  }

  /** Calls back with (answer, undefined, args) once the shell sends the answer `replyEvent`. */
  static call_SDK_withBackMsg(
    name: string,
    args: readonly unknown[],
    replyEvent: string,
    callback: Callback | null,
    cbObj: object | null,
    names: Names = null,
  ): boolean {
    if (!this.has_SDK_func(name)) {
      console.log(`= > [ConfigUtil] sdk没有 ${name}`);
      callback?.call(cbObj, { event: replyEvent }, args);
      return false;
    }
    if (ShellCalls.evtMsgBack.has(replyEvent)) {
      console.error(`= > [ConfigUtil] 重复注册 strMsg 会覆盖原本的 : ${replyEvent}<=by=>${name}`);
    }
    Object.assign(this.pushEvtOBJ(replyEvent), { cbFunc: callback, cbObj, args });
    this.callShell(name, args, names);
    return true;
  }

  static call_SDK_func_android(name: string, args: readonly unknown[]): unknown {
    if (args.length <= MOST_ARGUMENTS) return callBridge(name, ...args);
    console.log(`= > [ConfigUtil] 这套系统设置无法调用 , 参数过多 [${args.length}] call_SDK_func_android`);
    return 0;
  }

  /** One argument is posted as text, several as a JSON object of texts. */
  static call_SDK_func_ios(name: string, args: readonly unknown[], names: Names = null): void {
    postToShell(name, pack(args, names ?? []));
  }

  /** A new entry for that answer, in place of an earlier one. The bridge listens while any entry waits. */
  static pushEvtOBJ(name: string): Pending {
    const { evtMsgBack } = ShellCalls;
    if (evtMsgBack.size === 0) listen(stage, ANSWER, this.callJsEvt, this);
    if (evtMsgBack.has(name)) console.warn(`= > [ConfigUtil] 警告 , 已经有一个[${name}]在等待了`);
    const entry: Pending = { cbFunc: null, cbObj: null, args: [], paramBack: undefined };
    evtMsgBack.set(name, entry);
    return entry;
  }

  static releaseMsg(name: string): void {
    if (ShellCalls.evtMsgBack.delete(name)) this.removeEvtOBJ();
  }

  static removeEvtOBJ(): void {
    if (ShellCalls.evtMsgBack.size === 0) unlisten(stage, ANSWER, this.callJsEvt, this);
  }

  static callJsEvt(event: { data?: unknown }): void {
    const answer = parse(event?.data);
    if (!answer) {
      console.log('= > [ConfigUtil] 有个异常回调 ');
      return;
    }
    if (!answer.event) {
      console.log('= > [ConfigUtil] 有个未知名的回调 ');
      return;
    }
    const entry = ShellCalls.evtMsgBack.get(answer.event);
    if (!entry) {
      console.log(`= > [ConfigUtil] 有个未注册的回调 ${answer.event}`);
      return;
    }
    if (this.DEBUG_LOG_SDK) console.log('= > [ConfigUtil] sdk => ', answer);
    ShellCalls.evtMsgBack.delete(answer.event);
    try {
      entry.cbFunc?.call(entry.cbObj, answer, entry.paramBack, entry.args);
    } finally {
      this.removeEvtOBJ();
    }
  }

  private static callShell(name: string, args: readonly unknown[], names: Names): unknown {
    if (this.DEBUG_LOG_SDK) console.log('= > [ConfigUtil] => sdk ', name, args, names);
    if (this.platform === 'android') return this.call_SDK_func_android(name, args);
    this.call_SDK_func_ios(name, args, names);
    return undefined;
  }
}

function parse(data: unknown): ShellAnswer | null {
  try {
    const answer: unknown = JSON.parse(String(data || ''));
    return typeof answer === 'object' ? (answer as ShellAnswer | null) : null;
  } catch {
    return null;
  }
}

function pack(args: readonly unknown[], names: readonly string[]): string {
  if (args.length === 0) return 'paramIOS';
  if (args.length === 1) return String(args[0]);
  if (args.length !== names.length) {
    console.error('= > [ConfigUtil] ios接口 输入的与接口不一样', args.length, names.length);
    return String(args[0]);
  }
  const message: Record<string, string> = {};
  for (const [position, name] of names.entries()) {
    if (!name) console.log('= > [ConfigUtil] 顺序参数异常:参数无名 ', position, names);
    else if (Object.hasOwn(message, name)) console.log('= > [ConfigUtil] 顺序参数异常:有相同参数名 =>', names);
    else message[name] = String(args[position]);
  }
  return JSON.stringify(message);
}
