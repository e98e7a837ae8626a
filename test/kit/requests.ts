import { vi } from 'vitest';
import { CSSocket } from '@/core/net/CSSocket';

/** What the client sends under that id from now on, until the mocks are restored. */
export function watch(): (cmd: number) => unknown[] {
  const spy = vi.spyOn(CSSocket.getInstance(), 'sendData');
  return (cmd) => spy.mock.calls.filter(([id]) => id === cmd).map(([, , data]) => data);
}
