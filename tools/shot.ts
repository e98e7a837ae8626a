import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import type { Browser } from 'playwright-core';
import type { ModuleRow } from '@/ui/ModuleRow';
import { openBrowser, openGame } from '../test/browser/game';
import { buildContent, OUT } from './content/build';
import { type Host, startHost } from './host';

/**
 * Pictures of windows against the sample game: `npm run shot bag '{"tab":1}'`, or "common/alert" for a component of a
 * UI package alone; all windows without a key. `--lang=en` and `--lang=cht` choose another language.
 */
const options = process.argv.slice(2).filter((arg) => arg.startsWith('--'));
const [key, params] = process.argv.slice(2).filter((arg) => !arg.startsWith('--'));
const LANGUAGES = { en: 1, cht: 2 };
const language = options.find((option) => option.startsWith('--lang='))?.slice(7) as keyof typeof LANGUAGES | undefined;
const PAGES = 3;

async function shoot(browser: Browser, { url }: Host, module: string, data: unknown): Promise<string> {
  const game = await openGame(browser, url);
  const file = `${module.replaceAll('/', '_')}${language ? `_${language}` : ''}.png`;
  try {
    await game.enter('shot', language ? LANGUAGES[language] : 0);
    await game.show(module, data);
  } catch (error) {
    game.errors.push(String(error));
  }
  await game.picture(`shots/${file}`);
  console.log(`shots/${file}`);
  for (const error of game.errors) console.error(`  ${error}`);
  if (game.errors.length) process.exitCode = 1;
  await game.page.close();
  return file;
}

await buildContent();
mkdirSync('shots', { recursive: true });
const host = await startHost(0, 0);
const browser = await openBrowser();
if (key) {
  await shoot(browser, host, key, params && JSON.parse(params));
} else {
  const rows = JSON.parse(readFileSync(`${OUT}/resource/config/viewModule.json`, 'utf8')) as ModuleRow[];
  const keys = rows.map((row) => row.groupName);
  const files: string[] = [];
  const next = async (): Promise<void> => {
    for (let module = keys.shift(); module; module = keys.shift()) files.push(await shoot(browser, host, module, null));
  };
  await Promise.all(Array.from({ length: PAGES }, next));
  const figure = (file: string) => `<figure><img src="${file}" width="640"><figcaption>${file}</figcaption></figure>`;
  const style = 'body{display:flex;flex-wrap:wrap;background:#222;color:#eee;font:14px sans-serif}';
  writeFileSync(
    'shots/index.html',
    `<meta charset="utf-8"><style>${style}</style>${files.sort().map(figure).join('')}`,
  );
  console.log('shots/index.html');
}
await browser.close();
await host.close();
process.exit();
