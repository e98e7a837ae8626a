import { readFileSync } from 'node:fs';
import type { Page } from 'playwright-core';
import { build, type Plugin, preview } from 'vite';
import { buildClient } from '../../tools/bundles';
import { listVersions } from '../../tools/versions';

type Screen = typeof import('../kit/screen');

/** The page itself and its scripts; all else is the sample host's. */
const ELSEWHERE = '^/(?!(\\w+\\.(html|min\\.js)|versions\\.json|merger\\.bin|settings\\.js)?(\\?|$))';

/** What operators are told to let the pages do. */
const POLICY = /Content-Security-Policy "(.+)"/.exec(readFileSync('README.md', 'utf8'))![1]!;

/** Serves a built client as a plain web server does. With a host that has its content, only its scripts are built. */
export async function serveBuilt(
  outDir: string,
  host: string | null,
): Promise<{ url: string; close(): Promise<void> }> {
  if (host) {
    await buildClient(outDir);
    listVersions(outDir);
  }
  const proxy: Record<string, string> = host ? { [ELSEWHERE]: host } : {};
  const headers = { 'Content-Security-Policy': POLICY };
  const server = await preview({ build: { outDir }, preview: { host: '127.0.0.1', port: 8390, proxy, headers } });
  return { url: server.resolvedUrls!.local[0]!, close: () => server.close() };
}

/** Classes of the client are the built one's own, which its scripts share by name. */
const asBuilt: Plugin = {
  name: 'as-built',
  enforce: 'pre',
  resolveId: (id) => (id.startsWith('@/') ? `\0${id}` : null),
  load(id) {
    if (!id.startsWith('\0@/')) return null;
    const name = id.split('/').pop();
    return `export const ${name} = clientScripts['./merger.min.js'].${name} ?? class {};`;
  },
};

let code: Promise<string> | undefined;

async function kitCode(): Promise<string> {
  const result = await build({
    configFile: false,
    logLevel: 'warn',
    plugins: [asBuilt],
    build: { write: false, lib: { entry: 'test/kit/screen.ts', name: 'screenKit', formats: ['iife'] } },
  });
  const [{ output }] = result as { output: { code: string }[] }[] as [{ output: { code: string }[] }];
  return `${output[0]!.code};globalThis.screenKit = screenKit;`;
}

async function passFrames(): Promise<void> {
  for (let left = 5; left > 0; left--) await new Promise(requestAnimationFrame);
}

/** A finger on the page of a built client, which has no modules that a test could import. */
export class Finger {
  private constructor(
    private readonly page: Page,
    private readonly patience: number,
  ) {}

  /** Once the engine's script has run. */
  static async on(page: Page, patience: number): Promise<Finger> {
    code ??= kitCode();
    await page.waitForFunction(() => 'clientScripts' in globalThis, null, { timeout: patience });
    await page.evaluate(await code);
    return new Finger(page, patience);
  }

  /** Touches the object of that path as soon as it is there and free. */
  async tap(path: string): Promise<void> {
    const { x, y } = await this.point(path);
    await this.page.touchscreen.tap(x, y);
  }

  /** Holds a stick for so long, pulled to a side. */
  async pull(path: string, [dx, dy]: readonly [number, number], ms: number): Promise<void> {
    const { x, y } = await this.point(path);
    const session = await this.page.context().newCDPSession(this.page);
    const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
      session.send('Input.dispatchTouchEvent', { type, touchPoints });
    await touch('touchStart', { x, y });
    await touch('touchMove', { x: x + dx, y: y + dy });
    await this.page.waitForTimeout(ms);
    await touch('touchEnd');
    await session.detach();
  }

  /** Touches whatever may lead on until the goal can be touched. */
  async reach(goal: string, ways: readonly string[]): Promise<void> {
    for (const end = Date.now() + this.patience; !(await this.reaches(goal)); await this.page.waitForTimeout(700)) {
      if (Date.now() > end) await this.point(goal, 0);
      for (const way of ways) {
        const at = await this.point(way, 0).catch(() => null);
        if (at) await this.page.touchscreen.tap(at.x, at.y);
      }
    }
  }

  /** Waits until the object can't be touched. */
  async misses(path: string): Promise<void> {
    for (const end = Date.now() + this.patience; await this.reaches(path); await this.page.waitForTimeout(50)) {
      if (Date.now() > end) throw new Error(`"${path}" stays free`);
    }
  }

  private reaches(path: string): Promise<boolean> {
    return this.page.evaluate((at) => !!(globalThis as unknown as { screenKit: Screen }).screenKit.reachable(at), path);
  }

  /** Where the object is once it stands still, and a player would have seen it. */
  private async point(path: string, patience = this.patience): Promise<{ x: number; y: number }> {
    const look = () =>
      this.page.evaluate((at) => {
        const { pagePoint } = (globalThis as unknown as { screenKit: Screen }).screenKit;
        return pagePoint(at);
      }, path);
    let reason: unknown;
    for (const end = Date.now() + patience; !reason || Date.now() < end; await this.page.waitForTimeout(150)) {
      try {
        const before = await look();
        // Longer than the client takes no taps on what has just changed: 400 ms, and four frames.
        await Promise.all([this.page.waitForTimeout(450), this.page.evaluate(passFrames)]);
        const now = await look();
        if (now.x === before.x && now.y === before.y) return now;
        reason ??= new Error(`"${path}" moves on`);
      } catch (error) {
        reason = error;
      }
    }
    throw reason;
  }
}
