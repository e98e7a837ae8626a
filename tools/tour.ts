import { SEASONS, type SeasonName } from '#server/seasons';
import { ManualClock, setClock } from '@/engine/clock';
import { openBrowser } from '../test/browser/game';
import { startServer } from './host';
import { buildStudio, openStudio } from './studio';

/**
 * Prints, as its last line, the megabytes of textures on arrival in the city and after a tour through all modes, for each
 * server of the list whose events have maps of their own. For `npm run bench`: it needs a process with its own clock.
 */
const TOURS: Partial<Record<SeasonName, readonly string[]>> = {
  dusk: [
    'fight:melee',
    'tower:doors',
    'dungeonHud:endless',
    'campaign:panel',
    'board:lastFight',
    'stages:stageLayer',
    'stages:ruinsLayer',
    'street:street',
  ],
  sands: ['sandsBoard:sandsLastFight'],
  crimson: ['summon:abyssFight'],
  gods: ['summonGods:godsFight'],
};

const clock = setClock(new ManualClock());
const building = buildStudio();
const host = await startServer(
  0,
  building.then(({ pages }) => pages),
);
const browser = await openBrowser();
const sums = { before: 0, after: 0 };
for (const [season, ids] of Object.entries(TOURS)) {
  const fail = (fault: string) => console.error(fault);
  const { studio, account } = await openStudio(browser, host, { width: 1280, height: 720 }, `Tour${season}`, fail);
  const entry = {
    account,
    server: SEASONS[season as SeasonName].id,
    language: 'cn' as const,
    wall: clock.wall(),
    addresses: host.server.addresses,
    fills: false,
  };
  await studio.evaluate((kit, given) => kit.enter(given), entry);
  const { before, after, faults } = await studio.evaluate((kit, screens) => kit.tour(screens), [...ids]);
  for (const fault of faults) fail(fault);
  sums.before += before;
  sums.after += after;
}
console.log(JSON.stringify(sums));
await browser.close();
await host.close();
process.exit();
