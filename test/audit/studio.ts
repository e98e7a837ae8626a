import type { WebGLRenderer } from 'pixi.js';
import type { GameServer } from '#server/GameServer';
import type { LinkKind } from '#server/Session';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { settings } from '@/core/settings';
import { clock, ManualClock, setClock } from '@/engine/clock';
import { Socket } from '@/engine/Socket';
import { stage } from '@/engine/stage';
import { UILoader } from '@/engine/ui';
import { UrlManager } from '@/res/urls/UrlManager';
import { beginGame, enterDirectly, loadDirectly } from '../kit/direct';
import { drive, driver } from '../kit/driver';
import { type Language, settingOf } from '../kit/languages';
import { MemorySocket } from '../kit/MemorySocket';
import { loader, open, pass } from '../kit/scenes';
import { allScreens, type Screen, select } from './catalogue';
import { NOTCH } from './shapes';
import { isTab, visit, watchLog } from './visit';

/**
 * The page's side of `npm run shot`. Client and server go frame by frame together, as they do in a unit test, and the
 * stage is drawn only for a picture: drawing in software is what takes time.
 */

/** What happens on a connection, in either direction. */
export interface Traffic {
  link: number;
  open?: LinkKind;
  /** Of the address that the client opens. */
  path?: string;
  text?: string;
  close?: boolean;
}

/** Functions of the tool that the page can call. */
export interface Bridge {
  /** Hands over what the client has sent, runs the server for that long, and returns what it has sent. */
  exchange(sent: Traffic[], ms: number): Promise<Traffic[]>;
  given(state: string, args: unknown[]): Promise<unknown>;
}

const FRAME = 33;
/** Milliseconds of a frame while only time has to pass. */
const LONG_FRAME = 500;
let pace = FRAME;
const bridge = globalThis as unknown as Bridge;
const outgoing: Traffic[] = [];
const links: { send(text: string): void; close(): void }[] = [];

const remoteServer = {
  addresses: {},
  connect(kind: LinkKind, send: (text: string) => void, close: () => void, _peer: string, path: string) {
    const link = links.push({ send, close }) - 1;
    outgoing.push({ link, open: kind, path });
    return {
      open: true,
      receive: (text: string) => outgoing.push({ link, text }),
      close: () => outgoing.push({ link, close: true }),
    };
  },
};

async function frame(): Promise<void> {
  try {
    clock.tick(clock.now + pace);
  } catch (error) {
    console.error(error);
  }
  for (const { link, text } of await bridge.exchange(outgoing.splice(0), pace)) {
    if (text === undefined) links[link]!.close();
    else links[link]!.send(text);
  }
}

export async function list(names: string[]): Promise<Pick<Screen, 'id' | 'group' | 'fromLogin' | 'server'>[]> {
  return select(await allScreens(), names).map(({ id, group, fromLogin, server }) => ({
    id,
    group,
    fromLogin,
    server,
  }));
}

export interface Entry {
  /** Null leaves the start and the login to the scene. */
  account: string | null;
  /** The number of the server that it enters. */
  server: number;
  language: Language;
  /** The server's wall clock and ports. */
  wall: number;
  addresses: GameServer['addresses'];
  /** Fills a screen of another shape than the design's. */
  fills: boolean;
  hasNotch?: boolean;
}

/** Returns what went wrong on the way in. */
export async function enter({ account, server, language, wall, addresses, fills, hasNotch }: Entry): Promise<string[]> {
  const faults: string[] = [];
  const unwatch = watchLog((fault) => faults.push(`entering: ${fault}`));
  setClock(new ManualClock()).wallStart = wall;
  remoteServer.addresses = addresses;
  Socket.factory = (url) => new MemorySocket(url, remoteServer as unknown as GameServer) as never;
  Object.assign(driver, { frame, given: bridge.given });
  const canvas = document.body.appendChild(document.createElement('canvas'));
  await stage.init({ canvas, scaleMode: fills ? 'fixedNarrow' : 'showAll' });
  clock.offFrame(stage.render, stage);
  if (hasNotch) WebParamInfo.getInfo().screenTop = NOTCH;
  if (account === null) settings.language = settingOf(language);
  else {
    await loadDirectly(language);
    await drive(async () => {
      await enterDirectly(account, 1, server);
      addGround();
      await beginGame();
    });
  }
  unwatch();
  return faults;
}

/** Shows behind pop-ups where no map does. */
function addGround(): void {
  const ground = stage.root.addChildAt(new UILoader(), 0);
  ground.fit = 'scaleNoBorder';
  ground.url = UrlManager.getMView_Skin('common', 'windowA_bg.png');
  ground.makeFullScreen();
}

/** The faults of a screen and its pictures, as data addresses by tab. */
export async function shoot(names: string[], id: string, withTabs: boolean) {
  const screen = select(await allScreens(), names).find((one) => one.id === id)!;
  const pictures: [tab: string, data: string][] = [];
  const faults = await visit(screen, (tab) => {
    // A scene is about one state; its other tabs are checked but need no picture.
    if (isTab(tab) && !(withTabs && screen.repeats)) return;
    stage.render();
    const data = stage.canvas!.toDataURL();
    pictures.push([isTab(tab) ? `tab${tab}` : tab, data]);
  });
  return { faults, pictures };
}

/** What isn't used for that long is released when the next window closes. */
const RELEASE = 61_000;
const DRAWN = 15;

/** Megabytes of textures in the graphics memory: on arrival in the city, and back there after a tour through those screens. */
export async function tour(ids: string[]): Promise<{ before: number; after: number; faults: string[] }> {
  const screens = await allScreens();
  const faults: string[] = [];
  let frames = 0;
  clock.onFrame(() => void (frames++ % DRAWN || stage.render()), null, 1000);
  const held = async (): Promise<number> => {
    const { gc, texture } = stage.renderer as WebGLRenderer;
    const start = performance.now();
    pace = LONG_FRAME;
    for (let i = 0; i < 2; i++) {
      await drive(() => pass(RELEASE));
      await drive(() => open('offline'));
      await drive(() => loader().closeAllWindow());
    }
    pace = FRAME;
    await drive(() => pass(1000));
    // The drawing package releases by real time, of which little has passed: what wasn't drawn in these minutes goes.
    const { maxUnusedTime } = gc;
    gc.maxUnusedTime = performance.now() - start;
    gc.run();
    gc.maxUnusedTime = maxUnusedTime;
    const pixels = texture.managedTextures.reduce((sum, one) => sum + (one ? one.pixelWidth * one.pixelHeight : 0), 0);
    return (pixels * 4) / 1e6;
  };
  const before = await held();
  for (const id of ids) faults.push(...(await visit(screens.find((one) => one.id === id)!)));
  return { before, after: await held(), faults };
}
