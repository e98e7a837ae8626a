import { existsSync, mkdirSync, readdirSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { modulesIn } from '#server/modules';
import type { ModuleRow } from '@/ui/ModuleRow';
import { type GamePage, openBrowser, openGame } from '../test/browser/game';
import { buildContent } from './content/build';
import { startHost } from './host';

/**
 * Pictures against the sample game, each written to `shots/<name>.png`:
 *
 *   npm run shot bag '{"tab":1}'    a window by its module key; without parameters with its "example", if it has one
 *   npm run shot common/alert       a component of a UI package alone
 *   npm run shot dialogs            the scenes of `test/shots/dialogs.ts`, in all languages; `dialogs:alert` is one
 *   npm run shot                    all windows and scenes
 *
 * `--lang=en` and `--lang=cht` choose another language, `--size=2400x1080` another screen, which the game then fills.
 */
const args = process.argv.slice(2);
const [key, params] = args.filter((arg) => !arg.startsWith('--'));
const LANGUAGES = { cn: 0, en: 1, cht: 2 };
type Language = keyof typeof LANGUAGES;
const chosen = args.find((arg) => arg.startsWith('--lang='))?.slice(7) as Language | undefined;
const size = args.find((arg) => arg.startsWith('--size='))?.slice(7);
const [width = 1280, height = 720] = size?.split('x').map(Number) ?? [];
const SCENES = 'test/shots';
const PAGES = 3;

const files: string[] = [];

/** Enters the game on a page of its own; errors are told and fail the run, but the picture is taken. */
async function visit(language: Language, act: (game: GamePage) => Promise<void>): Promise<void> {
  const game = await openGame(browser, host.url, { viewport: { width, height } });
  try {
    if (size)
      await game.page.evaluate("import('/src/engine/stage.ts').then((m) => (m.stage.scaleMode = 'fixedNarrow'))");
    await game.enter('shot', LANGUAGES[language]);
    await act(game);
  } catch (error) {
    game.errors.push(String(error));
  }
  for (const error of game.errors) console.error(`  ${error}`);
  if (game.errors.length) process.exitCode = 1;
  await game.page.close();
}

async function save(game: GamePage, name: string, language: Language): Promise<void> {
  const file = `${name}${language === 'cn' ? '' : `_${language}`}${size ? `_${size}` : ''}.png`;
  mkdirSync(dirname(`shots/${file}`), { recursive: true });
  await game.picture(`shots/${file}`);
  files.push(file);
  console.log(`shots/${file}`);
}

interface ModuleFile {
  default: ModuleRow[];
  /** What windows that show nothing without parameters are opened with here and in tests. */
  examples?: (now: number) => object;
}
const modules = Object.values(await modulesIn<ModuleFile>('content/modules'));
const examples: Record<string, unknown> = Object.assign({}, ...modules.map((file) => file.examples?.(Date.now())));

const shootWindow = (module: string, data: unknown = examples[module] ?? null) => {
  const language = chosen ?? 'cn';
  return visit(language, async (game) => {
    await game.show(module, data).catch((error) => game.errors.push(String(error)));
    await save(game, module.replaceAll('/', '_'), language);
  });
};

const shootScenes = (feature: string, only: string | undefined, language: Language) =>
  visit(language, async (game) => {
    const kit = await game.page.evaluateHandle<typeof import('../test/kit/scenes')>("import('/test/kit/scenes.ts')");
    for (const name of await kit.evaluate((scenes, file) => scenes.sceneNames(file), feature)) {
      if (only && name !== only) continue;
      await kit
        .evaluate((scenes, [file, scene]) => scenes.play(file!, scene!), [feature, name])
        .catch((error) => game.errors.push(`${name}: ${error}`));
      await save(game, `${feature}/${name}`, language);
    }
  });

const featuresWithScenes = () => readdirSync(SCENES).map((file) => file.replace(/\.ts$/, ''));
const inLanguages = (act: (language: Language) => Promise<void>) =>
  (chosen ? [chosen] : (Object.keys(LANGUAGES) as Language[])).map((language) => () => act(language));

function work(): (() => Promise<void>)[] {
  if (key) {
    const [feature, scene] = key.split(':') as [string, string?];
    if (!existsSync(`${SCENES}/${feature}.ts`))
      return [() => shootWindow(key, params ? JSON.parse(params) : undefined)];
    return inLanguages((language) => shootScenes(feature, scene, language));
  }
  return [
    ...featuresWithScenes().flatMap((feature) => inLanguages((language) => shootScenes(feature, undefined, language))),
    ...modules.flatMap((file) => file.default.map((row) => () => shootWindow(row.groupName))),
  ];
}

await buildContent();
const host = await startHost(0, 0);
const browser = await openBrowser();
const waiting = work();
const next = async (): Promise<void> => {
  for (let act = waiting.shift(); act; act = waiting.shift()) await act();
};
await Promise.all(Array.from({ length: PAGES }, next));
if (files.length > 1) {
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
