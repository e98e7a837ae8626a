import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { SEASONS, type SeasonName, SUGGESTED } from '#server/seasons';
import { ManualClock, setClock } from '@/engine/clock';
import { openBrowser } from '../test/browser/game';
import { LANGUAGES, type Language, settingOf } from '../test/kit/languages';
import { writeContactSheets } from './contactSheet';
import { startServer } from './host';
import { buildStudio, openStudio } from './studio';

/**
 * Pictures against the sample game, each written to `shots/<name>.png` and all together to `shots/sheet.png`. The run
 * fails on an unknown name and on whatever the audit of screens fails on.
 *
 *   npm run shot mail showOfflineTip    windows by module key, with their tabs; shortcut dialogs
 *   npm run shot 'cangku=1'             with other parameters than its example
 *   npm run shot dialogs city:arrival   all screens of a feature; one scene of `test/shots`
 *   npm run shot common/alert           a component of a UI package alone
 *   npm run shot                        everything
 *
 * After `--`: `--lang=en,cht` chooses languages, `--size=2400x1080` another screen, `--notch` one with a notch,
 * `--server=sands` another server of the list (`server/seasons.ts`), `--no-tabs` leaves out the tabs.
 */
const args = process.argv.slice(2);
const option = (name: string) => args.find((arg) => arg.startsWith(`--${name}=`))?.slice(name.length + 3);
const names = args.filter((arg) => !arg.startsWith('--'));
const languages = (option('lang') ?? 'cn').split(',') as Language[];
const size = option('size');
const [width = 1280, height = 720] = size?.split('x').map(Number) ?? [];
const hasNotch = args.includes('--notch');
const season = option('server') as SeasonName | undefined;
const withTabs = !args.includes('--no-tabs');

const files: string[] = [];
let visitors = 0;

function fail(fault: string): void {
  console.error(`✗ ${toSources(fault)}`);
  process.exitCode = 1;
}

const openPage = () => openStudio(browser, host, { width, height }, `Aria${visitors++ || ''}`, fail);

function takeUnanswered(id: string): string[] {
  const faults = [...server.unanswered].map((cmd) => `${id}: the request ${cmd} has no handler`);
  server.unanswered.clear();
  return faults;
}

async function shoot({ page, account, studio }: Studio, screens: Screens, language: Language): Promise<void> {
  server.language = settingOf(language);
  const entry = {
    account: screens[0]!.fromLogin ? null : account,
    server: SEASONS[season ?? screens[0]!.server ?? SUGGESTED].id,
    language,
    wall: clock.wall(),
    addresses: server.addresses,
    fills: size !== undefined,
    hasNotch,
  };
  const onEntry = await studio.evaluate((kit, given) => kit.enter(given), entry);
  // With names given, faults on the way in only warn: they aren't those of the named screens.
  for (const fault of [...onEntry, ...takeUnanswered('entering')]) (names.length ? console.warn : fail)(fault);
  for (const { id } of screens) {
    const job = [names, id, withTabs] as [string[], string, boolean];
    const { faults, pictures } = await studio.evaluate((kit, given) => kit.shoot(...given), job);
    for (const [tab, data] of pictures) {
      const parts = [
        id.replace('/', '_').replace(':', '/'),
        tab,
        language !== 'cn' && language,
        size,
        hasNotch && 'notch',
      ];
      const file = `shots/${parts.filter(Boolean).join('_')}.png`;
      mkdirSync(dirname(file), { recursive: true });
      writeFileSync(file, Buffer.from(data.slice(data.indexOf(',') + 1), 'base64'));
      files.push(file);
      console.log(file);
    }
    for (const fault of [...faults, ...takeUnanswered(id)]) fail(`[${language}] ${fault}`);
  }
  await page.close();
  for (const link of [...server.links]) link.close();
}

type Screens = Awaited<ReturnType<typeof import('../test/audit/studio').list>>;
type Studio = Awaited<ReturnType<typeof openPage>>;

const clock = setClock(new ManualClock());
const building = buildStudio();
const [{ toSources }, host, browser] = await Promise.all([
  building,
  startServer(
    0,
    building.then(({ pages }) => pages),
  ),
  openBrowser(),
]);
const { server } = host;
server.log = (text, error) => error && fail(`${text}: ${error instanceof Error ? error.stack : error}`);
try {
  const unknown = languages.find((language) => !LANGUAGES.includes(language));
  if (unknown) throw new Error(`"${unknown}" is none of the languages ${LANGUAGES.join(', ')}`);
  if (season && !(season in SEASONS))
    throw new Error(`"${season}" is none of the servers ${Object.keys(SEASONS).join(', ')}`);
  let unused: Studio | null = await openPage();
  const screens = await unused.studio.evaluate((kit, given) => kit.list(given), names);
  // Windows that are merely opened change nothing: they come first, on the page of the first file of scenes.
  const groups = [...new Set(screens.map(({ group }) => group))];
  const pages = groups.map((group) => screens.filter((screen) => screen.group === group));
  const plain = groups.indexOf('plain windows');
  const scenes = pages.find(([first], i) => i !== plain && !first!.fromLogin && !first!.server);
  if (plain >= 0) scenes?.unshift(...pages.splice(plain, 1)[0]!);
  for (const language of languages) {
    for (const ofPage of pages) {
      await shoot(unused ?? (await openPage()), ofPage, language);
      unused = null;
    }
  }
} catch (error) {
  fail(error instanceof Error ? error.message.replace(/^jsHandle.evaluate: Error: |\n\s+at .*/g, '') : String(error));
}
if (files.length > 1) for (const sheet of await writeContactSheets(files, 'shots/sheet')) console.log(sheet);
await browser.close();
await host.close();
process.exit();
