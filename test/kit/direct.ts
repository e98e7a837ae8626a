import { App } from '@/core/App';
import { GConst } from '@/core/const/GConst';
import { LayerManager } from '@/core/launch/LayerManager';
import { LoadConst } from '@/core/launch/LoadConst';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { CSSocket } from '@/core/net/CSSocket';
import type { Command } from '@/core/net/messages';
import { tryUse, use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { settings } from '@/core/settings';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { addUIPackage } from '@/core/uiPackages';
import { clock } from '@/engine/clock';
import { Ev } from '@/engine/events';
import { ResEv, res } from '@/engine/res';
import { stage } from '@/engine/stage';
import { UIPackage } from '@/engine/ui/UIPackage';
import { UIRoot } from '@/engine/ui/UIRoot';
import { LANGUAGES, type Language } from './languages';

/** A way into the game without the login and loading screens, in Node as in the browser. */

/** Every class of the client hands itself over. */
const features = import.meta.glob(['../../src/**/index.ts', '../../example/src/**/index.ts', '!../../src/engine/**']);

const once = (target: { once(type: string, done: (value: unknown) => void): unknown }, type: string) =>
  new Promise((done) => target.once(type, done));

function config(file: string): Promise<unknown> {
  const loaded = once(res, ResEv.CONFIG_COMPLETE);
  res.loadConfig(`resource/${file}`, 'resource/');
  return loaded;
}

export async function loadGroup(name: string): Promise<void> {
  if (!res.hasGroup(name)) return;
  await new Promise<void>((done) => {
    const check = (event: { groupName: string }) => {
      if (event.groupName !== name) return;
      res.off(ResEv.GROUP_COMPLETE, check);
      res.off(ResEv.GROUP_ERROR, check);
      done();
    };
    res.on(ResEv.GROUP_COMPLETE, check);
    res.on(ResEv.GROUP_ERROR, check);
    res.loadGroup(name);
  });
}

export async function loadClasses(): Promise<void> {
  await Promise.all(Object.values(features).map((load) => load()));
}

/** Resources, layers, design tables and services, as the game's own start brings them up. */
export async function loadDirectly(language: Language = 'cn'): Promise<void> {
  await loadClasses();
  for (const type of ['cfg', 'jn', 'jsn']) {
    if (!res.getProcessor(type)) res.registerProcessor(type, res.getProcessor(type === 'cfg' ? 'bin' : 'json')!);
  }
  LayerManager.init(stage);
  LayerManager.uiLayer.addChild(UIRoot.inst);
  App.LoaderToMainBridge();
  GConst.LoadToMainBridge();
  if (language !== 'cn') GetTextUtil.selectLang(LANGUAGES.indexOf(language));
  await new Promise<void>((done) => GetTextUtil.whenLoaded(done));
  await config('default1.res.json');
  await config('default.res.json');
  await loadGroup('login');
  await loadGroup('preload');
  await loadGroup('common');
  addUIPackage('common');
  // Run the frames at once: each reads one table, and nobody sees them.
  const hurry = setInterval(() => clock.tick(clock.now), 0);
  await new Promise<void>((done) =>
    new (use('ConfigLoader'))().loadConfig('resource/config/config.cfg', done, null, null),
  );
  clearInterval(hurry);
  use('GRES').init();
  GameService.init();
}

/** The next message of that id. */
export function hear<T>(cmd: number): Promise<T> {
  const socket = CSSocket.getInstance();
  return new Promise((done) => {
    const owner = {};
    const take = (_cmd: number, _type: number, message: T) => {
      socket.remove(String(cmd), take, owner);
      done(message);
    };
    socket.regist(String(cmd), take, owner);
  });
}

/** Sends a request and waits for the message of the same id. */
export function ask<T>(cmd: number, data: object): Promise<T> {
  const answer = hear<T>(cmd);
  CSSocket.getInstance().sendData(cmd as Command, 1, data);
  return answer;
}

/**
 * Logs in over the wire, to the server with that number or else the one that takes the connection; `beginGame` or
 * `askRecord` follows.
 */
export async function enterDirectly(account: string, first: 0 | 1 = 1, server?: number): Promise<void> {
  const info = WebParamInfo.getInfo();
  info.uid = account;
  const list = await res.fetch(`${info.gameConfUrl}config/serverList.json`);
  const { ip, port } = JSON.parse(new TextDecoder().decode(list))[1];
  const socket = CSSocket.getInstance();
  const connected = new Promise((done) => socket.regist(Ev.CONNECT, done, null));
  socket.connect(ip, port);
  await connected;
  await ask(1300, { accout: account, loginKey: '', version_id: settings.appCrc });
  const roles = await ask<{ list: { roleid: number }[] }>(1301, { first, server });
  // Set before the entry, with which the chat server is joined.
  LoadConst.myId = roles.list[0]!.roleid;
  await ask(1304, { uid: LoadConst.myId });
  socket.resetReConnectCout();
}

/** The player's record alone, for tests without resources and design tables. */
export async function askRecord(): Promise<void> {
  // The service that takes the player record is made when it is first asked for.
  if (tryUse('_MyDetailService')) void GameService.myDetail;
  // The move to the first map follows the record.
  await Promise.all([hear(1505), ask(1400, {})]);
}

/** Milliseconds from the player's record to the answers of the last wave of start-up requests. */
const START_UP = 3300;

/** After `loadDirectly` and the login: the game's own start, with the first scene and all start-up requests. */
export async function beginGame(): Promise<void> {
  if (GConst.isFirstInit) {
    await askRecord();
    GameService.reqOther();
  } else new (use('Main'))().loadMainGameComplete();
  await new Promise<void>((done) => void clock.once(START_UP, () => done()));
}

/** Waits until nothing has been loading for half a second. */
export async function quiet(): Promise<void> {
  for (let calm = 0; calm < 5; calm = res.stats.loading || res.stats.waiting ? 0 : calm + 1) {
    await new Promise<void>((done) => clock.once(100, () => done()));
  }
}

/** Opens a window of the module table, or shows a component of a UI package alone ("common/alert"). */
export async function show(key: string, params?: unknown): Promise<void> {
  const [name, component] = key.split('/') as [string, string?];
  if (!component) {
    use('LoadModuleManager').getInstance().loadModuleRes(key, params);
    await quiet();
    return;
  }
  await loadGroup(name);
  addUIPackage(name);
  const object = UIPackage.createObject(name, component);
  object.sortingOrder = App.FUI_LAYER_ALERT;
  UIRoot.inst.addChild(object);
  object.center();
}
