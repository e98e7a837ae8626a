import { readdirSync, readFileSync } from 'node:fs';
import type { Plugin } from 'vite';
import type { Settings } from '@/core/settings';

/** The launch pages: `index.html` is the standard one, and the others differ from it in a few settings. */

interface Variant {
  orientation: 'auto' | 'landscape';
  scaleMode: 'showAll' | 'fixedNarrow';
  overlay: 'standard' | 'debug' | 'none';
  steps?: 'standard' | 'narrow' | 'debug';
  /** The X5 web view has a name of its own for a page that wants to lie on its side. */
  x5?: boolean;
  noCache?: boolean;
}

const channel = (scaleMode: Variant['scaleMode'] = 'showAll'): Variant => ({
  orientation: 'landscape',
  scaleMode,
  overlay: 'none',
  noCache: true,
});

const VARIANTS: Readonly<Record<string, Variant>> = {
  index: { orientation: 'auto', scaleMode: 'showAll', overlay: 'standard' },
  debug: { orientation: 'landscape', scaleMode: 'showAll', overlay: 'debug', steps: 'debug', x5: true },
  fixedNarrow: { orientation: 'landscape', scaleMode: 'fixedNarrow', overlay: 'standard', steps: 'narrow', x5: true },
  code_korvanil_bilibili: channel('fixedNarrow'),
  code_korvanil_test: channel(),
  code_korvanil_test_fixedNarrow: channel(),
  code_korvanil_toutiao: channel(),
  index_korvanil: channel(),
  index_korvanil_ceshi: channel(),
  index_korvanil_debug: channel(),
  index_korvanil_debug1: channel(),
  index_korvanil_fixedNarrow: channel('fixedNarrow'),
  index_korvanil_ios: channel(),
};

const NO_CACHE = ['Pragma" content="no-cache', 'Cache-Control" content="no-cache', 'Expires" content="0']
  .map((one) => `<meta http-equiv="${one}" />`)
  .join('');

/** The page of that name; null for any other. */
export function launchPage(name: string): string | null {
  const variant = Object.hasOwn(VARIANTS, name) && VARIANTS[name];
  if (!variant) return null;
  const { orientation, scaleMode, overlay, steps = 'standard', x5, noCache } = variant;
  let page = readFileSync('index.html', 'utf8');
  const set = (setting: string, value: string) => {
    page = page.replace(new RegExp(`(data-${setting}=")[^"]*`), `$1${value}`);
  };
  set('orientation', orientation);
  set('scale-mode', scaleMode);
  set('overlay', overlay);
  set('steps', steps);
  if (x5) page = page.replace('"screen-orientation"', '"x5-orientation"');
  return noCache ? page.replace('<title>', `${NO_CACHE}<title>`) : page;
}

export const pageNames = Object.keys(VARIANTS);

/** The launch page's own script. It and `settings.js` load at the same time. */
export const LAUNCH_SCRIPT = 'launch.min.js';

/** The scripts that the launch page brings in, and what each begins with. */
export const SCRIPTS = {
  'merger.min.js': '/src/boot/engine.ts',
  'figures.min.js': '/src/boot/figures.ts',
  'main.min.js': '/src/boot/module.ts',
} as const;

/** Plays the shell of an app around the built page. */
export const SHELL_SCRIPT = 'shell.js';

/** The same from the sources. */
const SHELL = {
  tag: 'script',
  attrs: { type: 'module', src: '/content/shell/index.ts' },
  injectTo: 'head-prepend',
} as const;

const wantsShell = (url: string): boolean => /[?&]shell=/.test(url);

/** What the operator has set, and what takes its place. */
const settingsScript = (overrides: Partial<Settings>): string =>
  `${readFileSync('settings.js', 'utf8')}Object.assign(window.gameSettings, ${JSON.stringify(overrides)});`;

/**
 * The pages and scripts of a client that `buildClient` has built for the sample game, by their paths; null for what isn't
 * one of them. They are read at once, since another start builds into the same folder.
 */
export function builtPages(folder: string, overrides: Partial<Settings>) {
  const files = new Map(readdirSync(folder).map((name) => [name, readFileSync(`${folder}/${name}`)]));
  return (path: string, url: string): string | Buffer | null => {
    if (path === 'settings.js') return settingsScript(overrides);
    const name = path || 'index.html';
    const data = files.get(name) ?? null;
    if (!data || !name.endsWith('.html') || !wantsShell(url)) return data;
    return String(data).replace('<head>', `<head><script src="${SHELL_SCRIPT}"></script>`);
  };
}

/** The development server throws on a malformed escape in a page's address. */
function isWellFormed(path: string): boolean {
  try {
    return !decodeURIComponent(path).includes('\0');
  } catch {
    return false;
  }
}

/**
 * Serves the launch pages and their scripts from the sources, with a stand-in for the shell of an app where the address
 * asks for one: "?shell=android" or "?shell=ios". `overrides` take the place of what `settings.js` says.
 */
export function clientPages(overrides: Partial<Settings> = {}): Plugin {
  const scriptAt = (path: string): string | null => {
    if (path === 'settings.js') return settingsScript(overrides);
    return Object.hasOwn(SCRIPTS, path) ? `import '${SCRIPTS[path as keyof typeof SCRIPTS]}';` : null;
  };
  return {
    name: 'client-pages',
    apply: 'serve',
    transformIndexHtml: (_, { originalUrl = '' }) => (wantsShell(originalUrl) ? [SHELL] : []),
    configureServer({ middlewares, transformIndexHtml }) {
      middlewares.use((request, response, next) => {
        const path = (request.url ?? '/').split('?', 1)[0]!.slice(1);
        if (!isWellFormed(path)) {
          response.writeHead(400).end();
          return;
        }
        const send = (type: string, body: string) => response.setHeader('content-type', type).end(body);
        const script = scriptAt(path);
        const page = path !== 'index.html' && path.endsWith('.html') ? launchPage(path.slice(0, -5)) : null;
        if (script) send('text/javascript', script);
        else if (page) transformIndexHtml(`/${path}`, page, request.url).then((html) => send('text/html', html), next);
        else next();
      });
    },
  };
}
