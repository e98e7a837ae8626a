import { vi } from 'vitest';
import { CSSocket } from '@/core/net/CSSocket';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';

/** What the client sends under that id from now on, until the mocks are restored. */
export function watch(): (cmd: number) => Record<string, unknown>[] {
  const spy = vi.spyOn(CSSocket.getInstance(), 'sendData');
  return (cmd) => spy.mock.calls.filter(([id]) => id === cmd).map(([, , data]) => data as Record<string, unknown>);
}

/** The toasts from now on, in place of showing them, until the mocks are restored. */
export function catchToasts(): string[] {
  const toasts: string[] = [];
  vi.spyOn(SystemAlert.getInstance(), 'showTip').mockImplementation((text) => void toasts.push(String(text)));
  return toasts;
}
