import { type Browser, type BrowserContext, type BrowserContextOptions, chromium, type Page } from 'playwright-core';
import { CHROMIUM_ARGS, findChromium } from '../../tools/browser';
import type { Language } from '../kit/languages';

type Screen = typeof import('../kit/screen');
type Direct = typeof import('../kit/direct');

/** Milliseconds that whatever shall happen may take: the machine may have much else to do. */
const PATIENCE = 120_000;

type PageOpener = Browser | BrowserContext;

export interface GamePage {
  readonly page: Page;
  /** Errors of the page: thrown, logged as such, or files that didn't load. */
  readonly errors: string[];
  /** Goes into the game without the login screens. */
  enter(account?: string, language?: Language): Promise<void>;
  /** Opens a window by its module key, or shows a component ("common/alert") alone. */
  show(key: string, params?: unknown): Promise<void>;
  /** Touches the object of that path (see `test/kit`) where a finger would; waits until it is there and free. */
  tap(path: string): Promise<void>;
  type(path: string, text: string): Promise<void>;
  texts(): Promise<string[]>;
  /** Waits until the text is on the screen. */
  sees(text: string, ms?: number): Promise<void>;
  /** Saves what the page shows as a PNG file. */
  picture(file: string): Promise<void>;
}

/**
 * Without a graphics card each frame costs the processor so much that a page which draws as often as it can keeps several
 * cores busy. Ten frames a second are enough for a test.
 */
function drawLess(): void {
  const GAP = 100;
  const nextFrame = window.requestAnimationFrame.bind(window);
  window.requestAnimationFrame = (callback) => window.setTimeout(nextFrame, GAP - (performance.now() % GAP), callback);
  window.cancelAnimationFrame = clearTimeout;
}

/** With `atFullSpeed` pages draw as those of players do, for a benchmark. */
export async function openBrowser({ atFullSpeed = false } = {}): Promise<Browser> {
  const executablePath = findChromium() ?? undefined;
  // Without a graphics card, emulating one to put pages together costs a tenth of all that a test does.
  const args = atFullSpeed ? CHROMIUM_ARGS : [...CHROMIUM_ARGS, '--disable-gpu-compositing'];
  const browser = await chromium.launch({ executablePath, args, timeout: PATIENCE });
  browser.on('context', (context) => {
    context.setDefaultTimeout(PATIENCE);
    if (!atFullSpeed) context.addInitScript(drawLess);
  });
  return browser;
}

/** A page with nothing on it that can import the client's modules. */
export async function openEmpty(browser: PageOpener, url: string, options: BrowserContextOptions = {}): Promise<Page> {
  // No server sent this page, so it needs a permission to reach the sample server on this machine.
  const page = await browser.newPage({ permissions: ['local-network-access'], ...options });
  const address = `${url}empty`;
  const body = '<link rel="icon" href="data:,"><body style="margin:0">';
  await page.route(address, (route) => route.fulfill({ contentType: 'text/html', body }));
  await page.goto(address);
  // Remove the route: while there is one, each request of the page waits for this process.
  await page.unroute(address);
  return page;
}

export interface GameOptions extends BrowserContextOptions {
  /** A launch page with its query, such as "index.html?uid=mira"; without one the drawing area is there and nothing else. */
  launch?: string;
}

/** Opens the client in a page of its own and waits until it draws. Pages of one context share what players have saved. */
export async function openGame(browser: PageOpener, url: string, options: GameOptions = {}): Promise<GamePage> {
  const { launch, ...context } = options;
  const sized = { viewport: { width: 1280, height: 720 }, ...context };
  const page = launch === undefined ? await openEmpty(browser, url, sized) : await browser.newPage(sized);
  const errors: string[] = [];
  page.on('pageerror', (error) => errors.push(String(error)));
  page.on(
    'console',
    (message) => message.type() === 'error' && errors.push(`${message.text()} ${message.location().url}`),
  );
  if (launch === undefined) await page.evaluate("import('/test/kit/canvas.ts')");
  else {
    // Players whose account is known have given their consent before.
    if (launch.includes('uid=')) await page.addInitScript("localStorage.setItem('game_yinsi', '1')");
    await page.goto(url + launch);
  }
  await page.waitForFunction(() => document.querySelector('canvas')?.style.width);
  // The development server hands out the same modules that the client runs on.
  const screen = await page.evaluateHandle<Screen>("import('/test/kit/screen.ts')");
  const point = async (path: string): Promise<{ x: number; y: number }> => {
    let reason: unknown;
    for (const end = Date.now() + PATIENCE; Date.now() < end; await page.waitForTimeout(100)) {
      try {
        return await screen.evaluate((kit, at) => {
          if (kit.isTooNew(kit.tapPoint(at))) throw new Error(`"${at}" has just come up`);
          return kit.pagePoint(at);
        }, path);
      } catch (error) {
        reason = error;
      }
    }
    throw reason;
  };
  const tap = async (path: string) => {
    const { x, y } = await point(path);
    await page.mouse.click(x, y, { delay: 60 });
  };
  const texts = () => screen.evaluate((kit) => kit.texts());
  const direct = () => page.evaluateHandle<Direct>("import('/test/kit/direct.ts')");
  return {
    page,
    errors,
    async enter(account = 'test', language = 'cn') {
      const kit = await direct();
      await kit.evaluate((way, lang) => way.loadDirectly(lang), language);
      await kit.evaluate((way, name) => way.enterDirectly(name), account);
      await kit.evaluate((way) => way.beginGame());
    },
    async show(key, params) {
      await (await direct()).evaluate((way, [name, value]) => way.show(name as string, value), [key, params]);
    },
    tap,
    texts,
    async type(path, text) {
      await tap(path);
      await page.keyboard.type(text);
    },
    async sees(text, ms = PATIENCE) {
      const end = Date.now() + ms;
      while (!(await screen.evaluate((kit, part) => kit.sees(part), text))) {
        if (Date.now() > end) throw new Error(`"${text}" doesn't show; on the screen: ${(await texts()).join(' | ')}`);
        await page.waitForTimeout(100);
      }
    },
    async picture(file) {
      await page.screenshot({ path: file });
    },
  };
}
