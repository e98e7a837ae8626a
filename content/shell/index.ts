import { page } from '@/boot/page/values';
import { functions } from './functions';

/**
 * Plays the shell of an app around the client: "?shell=android" or "?shell=ios" in the address of the sample game. It
 * has to be there before the launch page's own script.
 */
const address = new URL(location.href);
const kind = address.searchParams.get('shell');

declare module '@/core/launch/page' {
  interface PageValues {
    /** The device's own buttons, for tests: the app goes to the background and comes back. */
    shellPause?(): void;
    shellResume?(): void;
  }
}

function open(launch: Readonly<Record<string, string>>): void {
  for (const [name, value] of Object.entries(launch)) {
    if (!address.searchParams.has(name)) address.searchParams.set(name, value);
  }
  history.replaceState(null, '', address);
}

function setVersions(): void {
  const { getAssetCnd, getCDNVersion, getRVersion } = functions;
  Object.assign(page, {
    assetCnd: getAssetCnd!(),
    cdnAssetVersion: getCDNVersion!(),
    RVersion: getRVersion!(),
    Vversion: '1.0',
  });
}

/** On iOS a message is one value, or a JSON object of several. What a function answers comes as a later message. */
const ANSWERS: Readonly<Record<string, string>> = { hasResZip: 'hasRes' };

function receive(name: string, message: unknown): void {
  const text = typeof message === 'string' ? message : JSON.stringify(message);
  const isList = text.startsWith('{') && name !== 'pay' && name !== 'submitData';
  const values = isList ? Object.values(JSON.parse(text) as Record<string, string>) : [text];
  const result = functions[name]!(...values);
  const member = ANSWERS[name];
  if (member) setTimeout(() => page.callJS?.(JSON.stringify({ event: name, [member]: result })), 20);
}

if (kind === 'android') {
  page.Q4SDK = functions as NonNullable<typeof page.Q4SDK>;
  open({ releaseType: 'ml', channel: 'sample', debug: '0' });
  setVersions();
}
if (kind === 'ios') {
  const handlers = Object.keys(functions).map((name) => [
    name,
    { postMessage: (message: unknown) => receive(name, message) },
  ]);
  page.webkit = { messageHandlers: Object.fromEntries(handlers) };
  open({ releaseType: 'ios', channel: 'sample', debug: '0' });
  setVersions();
}

// Apps talk to their servers over secure connections; the sample server on this machine has none.
globalThis.WebSocket = class extends WebSocket {
  constructor(url: string | URL, protocols?: string | string[]) {
    super(String(url).replace(/^wss:\/\/(?=127\.|localhost)/, 'ws://'), protocols);
  }
};

function hide(hidden: boolean): void {
  Object.defineProperty(document, 'hidden', { configurable: true, value: hidden });
  document.dispatchEvent(new Event('visibilitychange'));
}
page.shellPause = () => hide(true);
page.shellResume = () => hide(false);
