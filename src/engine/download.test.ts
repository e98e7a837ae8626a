/*
 * Checks how `fetchBytes` picks between `XMLHttpRequest` and `fetch` when the page itself was
 * opened from a `file:` address. The globals are stubbed and put back after the test.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { fetchBytes } from './download';

afterEach(() => vi.unstubAllGlobals());

test('files inside an app are read without fetch, those of servers with it', async () => {
  const packaged: Readonly<Record<string, string>> = { 'resource/a.json': 'inside' };
  // Relative addresses resolve against this to `file:` too and so count as packaged.
  vi.stubGlobal('location', { protocol: 'file:', href: 'file:///android_asset/game/index.html' });
  vi.stubGlobal('fetch', async (address: string) => new Response(`from ${address}`));
  vi.stubGlobal(
    'XMLHttpRequest',
    class {
      response = new ArrayBuffer(0);
      onload = () => {};
      onerror = () => {};
      private file?: string;
      open(_: string, address: string): void {
        this.file = packaged[address];
      }
      /**
       * Answers before it returns, so the handlers must be set before `send` is called.
       */
      send(): void {
        if (this.file === undefined) this.onerror();
        else {
          this.response = new TextEncoder().encode(this.file).buffer;
          this.onload();
        }
      }
    },
  );
  const read = async (address: string) => new TextDecoder().decode(await fetchBytes(address));
  expect(await read('resource/a.json')).toBe('inside');
  await expect(read('resource/b.json')).rejects.toThrow('not in the app');
  expect(await read('https://cdn/b.json')).toBe('from https://cdn/b.json');
});
