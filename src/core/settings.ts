/** Base addresses of one operator region. Relative ones count from the page, as do those that are left out. */
export interface ServiceSet {
  /** Accounts, server time, suggested server. */
  root: string;
  /** Statistics and payments. */
  count: string;
  /** Newer copies of resources, version lists, packs. */
  asset: string;
  /** Server lists and notices. */
  cdnList: string;
}

/** In the order of the ids that `GetTextUtil.selectLang` takes. */
export const LANGUAGES = ['zh-CN', 'en', 'zh-TW'] as const;
export type Language = (typeof LANGUAGES)[number];

/** What an operator sets without building the client: `settings.js` beside the page puts it on `gameSettings`. */
export interface Settings {
  /** The launch page asks "gn_ver1", the game "gn_ver2", the edition for overseas markets "hw_ver1". */
  services: { gn_ver1: ServiceSet; gn_ver2: ServiceSet; hw_ver1: ServiceSet };
  /** Telemetry, store review switch, phone codes. */
  business: string;
  /** Below `business`: the address lookup and the device report of the debug console. */
  ipInfoPath: string;
  ipReportPath: string;
  /** Real-name checks. */
  realName: string;
  payment: string;
  channelSign: string;
  /** Below `payment`: gives a new payment its order id. */
  orderPath: string;
  /** The game's number at the operator, in reports and real-name checks. */
  productId: string;
  /** Fixed address text of the real-name requests. */
  realNameIp: string;
  /** Build check number, which the game server compares. */
  appCrc: number;
  qqAppId: string;
  k7AppKey: string;
  iosLoginPassword: string;
  /** Scripts that the launch page loads before its own, such as a debug console and an error reporter. */
  pageScripts: readonly string[];
  /** The error reporter's global function that takes the account. */
  reportAccount: string;
  /** The in-house server that plain web builds choose by themselves, and the test server that they add; empty: none. */
  testServer: { name: string; addedName: string; addedIp: string };
  /** Number of the launch preset that a test build plays with; 0 for none. */
  testPreset: number;
  /** Functions that the pages of web hosts bring, by what the client calls them for. */
  pageFunctions: Record<
    'loginTumbelo' | 'login7K' | 'pay9G' | 'payTumbelo' | 'payQQ' | 'payXQ' | 'shareTraceInit' | 'shareTraceDownload',
    string
  >;
  /** The app key of the launch page's share-trace kit: 16 hexadecimal digits. */
  shareTraceKey: string;
  /** Where players meet: the dice game of the autumn festival hands it out. */
  communityTopic: string;
  /** The edition for overseas markets: its own servers, traditional Chinese, prices in dollars. */
  overseas: boolean;
  /** The language of all texts. Unset: simplified Chinese, and traditional Chinese in the overseas edition. */
  language?: Language;
  /** Launch of the overseas edition, milliseconds since 1970; 0 none. */
  overseasLaunch: number;
}

const here: ServiceSet = { root: './', count: './', asset: './', cdnList: './' };

const defaults: Settings = {
  services: { gn_ver1: here, gn_ver2: here, hw_ver1: here },
  business: './',
  ipInfoPath: 'velkoBusiness/getIpInfo',
  ipReportPath: 'velkoBusiness/userIpFacility',
  realName: './',
  payment: './',
  channelSign: './',
  orderPath: 'public/index.php/index/Index/getOrder',
  productId: '1001',
  realNameIp: '127.0.0.1',
  appCrc: 240724164,
  qqAppId: '',
  k7AppKey: '',
  iosLoginPassword: '',
  pageScripts: [],
  reportAccount: 'reportAccount',
  testServer: { name: '', addedName: '', addedIp: '' },
  testPreset: 0,
  pageFunctions: {
    loginTumbelo: 'onReady',
    login7K: 'load7kjs',
    pay9G: 'pay9G',
    payTumbelo: 'hjy_pay',
    payQQ: 'tentcentPaySuc',
    payXQ: 'xqgame_pay',
    shareTraceInit: 'shareTraceInit',
    shareTraceDownload: 'shareTraceDownload',
  },
  shareTraceKey: '7d41e09f5a36b821',
  communityTopic: 'https://example.com/moon-feast',
  overseas: false,
  overseasLaunch: 0,
};

const scope = globalThis as { gameSettings?: Partial<Settings>; document?: { baseURI: string } };
const page = scope.document?.baseURI ?? 'http://localhost/';
const given = scope.gameSettings ?? {};

/** What isn't set of a region counts from the page, too. */
const regionOf = (name: keyof Settings['services']): ServiceSet => ({ ...here, ...given.services?.[name] });

export const settings: Settings = {
  ...defaults,
  ...given,
  services: { gn_ver1: regionOf('gn_ver1'), gn_ver2: regionOf('gn_ver2'), hw_ver1: regionOf('hw_ver1') },
};
const { language } = settings;
if (language && !LANGUAGES.includes(language)) {
  console.error(`settings.js: the language is one of ${LANGUAGES.join(', ')}, not "${language}"`);
  delete settings.language;
}
// Chosen here, since the launch page shows texts before the client runs.
if (settings.overseas) settings.language ??= 'zh-TW';

/** The full address of a base address from the settings; one that can't be read counts as not set. */
export function serviceUrl(base: string): string {
  try {
    const { href } = new URL(base, page);
    return base === '' || href.endsWith('/') ? href : `${href}/`;
  } catch {
    console.error(`settings.js: "${base}" is no address`);
    return serviceUrl(here.root);
  }
}
