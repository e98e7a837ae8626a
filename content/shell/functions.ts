import { page } from '@/boot/page/values';
import { ask } from './dialog';

/** The version of the resources inside the app, and the newest one on the content server. */
const PACKAGED = '1';
const NEWEST = '2';
const KIND = new URLSearchParams(location.search).get('shell')!;
const CONTENT = new URL(`/korvanil_weixin/release_korvanil/${NEWEST}/`, location.href).href;

/** What the shell keeps on the device: packs with their versions, the account, its phone. */
function memory<T>(name: string, start: T) {
  const key = `shell_${name}`;
  return {
    get: (): T => JSON.parse(localStorage.getItem(key) ?? JSON.stringify(start)) as T,
    set: (value: T) => localStorage.setItem(key, JSON.stringify(value)),
  };
}
const packs = memory<Record<string, string>>('packs', {});
const account = memory('account', 1);
const phone = memory('phone', '');

/** Answers come when the shell has time, never within the call. */
const later = (answer: () => void, ms = 20): void => void setTimeout(answer, ms);
const reply = (event: string, members: object): void => page.callJS?.(JSON.stringify({ event, ...members }));
const raise = (event: string, data: unknown): void => void page.stage?.emit(event, { data });

async function download(cdnPacket: string, _unZip = '', id_version = PACKAGED): Promise<void> {
  packs.set({ ...packs.get(), [cdnPacket]: 'downloading' });
  let zipFailed = '';
  try {
    const { ok, status, statusText } = await fetch(CONTENT + cdnPacket);
    if (!ok) zipFailed = `HTTP ${status} ${statusText || 'Not Found'}`;
  } catch (error) {
    zipFailed = String(error);
  }
  const { [cdnPacket]: _, ...others } = packs.get();
  // The content server hands the files out as if they were unpacked here.
  packs.set(zipFailed ? others : { ...others, [cdnPacket]: id_version });
  reply('zipCompleted', { cdnPacket, id_version, zipFailed });
}

/** The money reaches the operator, who tells the game server. */
async function pay(text: string): Promise<void> {
  const order = JSON.parse(text) as Record<string, string>;
  const price = order.price ?? order.amount;
  if (!(await ask(`${order.productName ?? order.subject} · ${price} ${order.currency ?? ''}`, 'Pay', 'Cancel'))) {
    raise('payResultEvent', 'cancel');
    return;
  }
  const answer = await fetch('/public/index.php/index/Index/payback', { method: 'POST', body: text });
  const { result } = (await answer.json()) as { result: number };
  raise('payResultEvent', result === 0 ? 'success' : 'fail');
}

async function bindPhone(): Promise<void> {
  if (await ask('Bind the phone 13800000000 to this account?', 'Bind', 'Cancel')) phone.set('13800000000');
}

const report =
  (name: string) =>
  (...values: unknown[]): void =>
    console.log(`shell: ${name}`, ...values);

let isStarted = false;
const start = (): void => {
  isStarted = true;
};

/** Refuses a login before `start`, as channels' kits do: they need the player's consent first. */
function login(): void {
  if (isStarted) later(() => page.loginNotifierQ4SDK?.(KIND + account.get(), 'sample'), 200);
  else console.error('shell: the login came before the start');
}

/** What the shells of the apps can do, the same on Android and on iOS. */
export const functions: Readonly<Record<string, (...values: string[]) => unknown>> = {
  getAssetCnd: () => CONTENT,
  getCDNVersion: () => NEWEST,
  getRVersion: () => PACKAGED,
  getStatusBarHeight: () => '24',
  init: start,
  initSDK: start,
  login,
  switchAccounts() {
    account.set(account.get() + 1);
    login();
  },
  quitGame: () => location.replace('about:blank'),
  pay: (order) => void pay(order),
  isRegitPhone: () => String(phone.get() !== ''),
  runRegitPhone: () => void bindPhone(),
  playVideo: () => later(() => reply('videoCompleted', {}), 1500),
  startResZip: (...values) => void download(...(values as [string])),
  hasResZip: (pack) => packs.get()[pack] ?? 'false',
  delResZip(pack) {
    const { [pack]: _, ...others } = packs.get();
    packs.set(others);
  },
  ...Object.fromEntries(
    [
      'SDKLog',
      'share',
      'submitData',
      'submitGameData',
      'logCompleteTutorialEvent',
      'logInitiateCheckoutEvent',
      'checkGooglePay',
    ].map((name) => [name, report(name)]),
  ),
};
