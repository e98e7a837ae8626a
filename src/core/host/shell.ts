import { page } from '../launch/page';
import { type Settings, settings } from '../settings';

declare module '../launch/page' {
  interface PageValues {
    /** The bridge of the Android shell: its functions by name. */
    Q4SDK?: Partial<Record<string, (...values: unknown[]) => unknown>>;
    /** The message handlers of the iOS shell. */
    webkit?: { messageHandlers?: Partial<Record<string, { postMessage(message: unknown): void }>> };
  }
}

/** Functions whose absence is an error: the client waits for their answers. */
const NEEDED: readonly string[] = ['login', 'pay'];

function need(name: string, isThere: boolean): void {
  if (!isThere && NEEDED.includes(name)) console.error(`The shell of the app has no "${name}"`);
}

/** Calls a function of the Android shell; nothing happens where the shell lacks it. */
export function callBridge(name: string, ...values: unknown[]): unknown {
  need(name, page.Q4SDK?.[name] !== undefined);
  return page.Q4SDK?.[name]?.(...values);
}

/** Posts to a message handler of the iOS shell, where it has that. */
export function postToShell(name: string, message: unknown): void {
  need(name, page.webkit?.messageHandlers?.[name] !== undefined);
  page.webkit?.messageHandlers?.[name]?.postMessage(message);
}

/** Calls a function that the page of a partner's web host brings; the settings name it. Returns whether it is there. */
export function callPage(name: keyof Settings['pageFunctions'], ...values: unknown[]): boolean {
  const found = (page as Record<string, unknown>)[settings.pageFunctions[name]];
  if (typeof found !== 'function') return false;
  found(...values);
  return true;
}
