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

/** Calls a function of the Android shell; nothing happens where the shell lacks it. */
export function callBridge(name: string, ...values: unknown[]): unknown {
  return page.Q4SDK?.[name]?.(...values);
}

/** Posts to a message handler of the iOS shell, where it has that. */
export function postToShell(name: string, message: unknown): void {
  page.webkit?.messageHandlers?.[name]?.postMessage(message);
}

/** Calls a function that the page of a partner's web host brings; the settings name it. Returns whether it is there. */
export function callPage(name: keyof Settings['pageFunctions'], ...values: unknown[]): boolean {
  const found = (page as Record<string, unknown>)[settings.pageFunctions[name]];
  if (typeof found !== 'function') return false;
  found(...values);
  return true;
}
