/** The object of a mini-game host that tells who runs the client. */
export interface MiniGameApi {
  channel: string;
  server: string;
  /** "wx" or "douying". */
  channelUID: string;
}

/** What the launch page and its host put on the page. Whoever reads a value declares it here, beside its class. */
export interface PageValues {
  myApi?: MiniGameApi;
}

export const page = globalThis as unknown as PageValues;

/** The user-agent text; empty outside of a browser. */
export const userAgent = (): string => globalThis.navigator?.userAgent ?? '';

/** True on phones and tablets with iOS; newer tablets call themselves a Mac but have a touch screen. */
export function judgeSystem(): boolean {
  const agent = userAgent();
  return /iphone|ipad|ipod/i.test(agent) || (/macintosh/i.test(agent) && globalThis.navigator.maxTouchPoints > 1);
}
