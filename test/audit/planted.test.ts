/*
 * Plants faults in a small window and expects the audit to name them, after the same window has
 * passed without any. The screens that trial() builds go to audit, leaks or taps of one English
 * client, which all tests here share, and the sentences that come back are matched by pattern.
 * Where the planted fault must be the only one, the whole list is compared. Whatever a test adds
 * outside its own window stays for the tests after it unless it is taken away again.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { button, label, panel, tabs } from '#content/ui/kit';
import { panels } from '#content/ui/kit/pictures';
import { eventLister } from '@/core/events/eventLister';
import { GEvent } from '@/core/events/GEvent';
import type { Command } from '@/core/net/messages';
import { provide, use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { send } from '@/core/services/requests';
import { clock } from '@/engine/clock';
import { Ev } from '@/engine/events';
import { type NodeDef, type UIComponent, type UIList, UILoader, UIPackage, UIRoot, UIWindow } from '@/engine/ui';
import { component, definePackage, image, list, loader as picture } from '@/engine/ui/author';
import { loader } from '../kit/scenes';
import { moduleOpening, type Screen, select } from './catalogue';
import { freshClient } from './suite';
import { visit } from './visit';

/** The guards on trial: a sound window passes, and each fault that is planted in it is named. */

let client: Awaited<ReturnType<typeof freshClient>>;
beforeAll(async () => {
  // The first call of freshClient keeps the modules that are already loaded, so the registry,
  // clock and packages imported above are those of the running client. A second call would renew
  // them and leave these imports behind.
  client = await freshClient('en');
});
afterAll(() => client.stop());

/**
 * The empty list of intended patterns lets no leak be excused, and the id is what the expected
 * faults begin with.
 */
const screenOf = (open: Screen['open']): Screen => ({
  id: 'trial',
  feature: '',
  group: '',
  repeats: true,
  intended: [],
  open,
});

/**
 * The given children are spread last: a key such as "price" or "buy" replaces the sound child in
 * its place, while a new key comes after all the others. `act` gets the view once the window is
 * shown.
 */
function trial(children: Record<string, NodeDef> = {}, act?: (view: UIComponent) => unknown): Screen {
  // The window is built only when the screen is opened. The table of faults below is put together
  // before beforeAll has started the client, so nothing may touch the stage earlier.
  return screenOf(() => {
    const main = component(
      [1280, 720],
      {
        ...tabs('top', [100, 20], 'page', ['One', 'Two']),
        price: label([100, 100, 200, 30], 'Price'),
        stock: label([320, 100, 200, 30], 'Stock'),
        buy: button([100, 600, 200, 60], 'Buy'),
        ...children,
      },
      { controllers: { page: ['0', '1'] } },
    );
    // Every trial uses the same package name, and the leak check opens one screen up to ten times,
    // so the former definition has to go before the new one is added.
    UIPackage.remove('trial');
    UIPackage.add(definePackage('trial', { main }), () => null);
    const window = new UIWindow();
    window.contentPane = UIPackage.createObject('trial', 'main') as UIComponent;
    // The test with a full screen in front relies on this number: its cover has 30.
    window.sortingOrder = 20;
    window.show();
    act?.(window.contentPane);
    return () => window.dispose();
  });
}

/**
 * The price spans 100 to 300 and the stock starts at 320, so a text that sizes itself needs more
 * than 220 pixels to reach its neighbour.
 */
const priced = (text: string, style = {}) => trial({ price: label([100, 100, 200, 30], text, 'body', style) });
const LONG = 'The price of this offer rises with every purchase';

test('a sound window passes, also with a panel over its texts and a word that must shrink to stay whole', async () => {
  // The cover comes after the price and the stock and hides both, so the note may lie where the
  // price is without counting as an overlap.
  const sound = trial({ cover: panel([50, 90, 600, 400]), note: label([100, 100, 110, 80], 'Companions') });
  expect(await client.audit(sound)).toEqual([]);
  expect(await client.leaks(sound)).toEqual([]);
});

// Each row changes one thing. The button at 1200 ends at 1400 on a stage 1280 wide, and "Sell"
// from 200 to 400 meets "Buy" from 100 to 300. The fault on the second tab appears only after a
// tap, so its pattern asks for the tab's number too.
test.each<[string, Screen, RegExp]>([
  [
    'a missing picture',
    trial({ art: picture([0, 0, 50, 50]) }, (view) => (view.getChild('art')!.icon = 'resource/no.png')),
    /no\.png didn't load/,
  ],
  [
    'a missing picture of a package',
    trial({ art: picture([0, 0, 50, 50]) }, (view) => (view.getChild('art')!.icon = 'ui://common/no')),
    /ui:\/\/common\/no .* doesn't exist/,
  ],
  ['a text that runs onto its neighbour', priced(LONG, { autoSize: 'size' }), /price .* and .*stock .* overlap/],
  ['a text that overflows', priced(LONG), /price .* overflows/],
  ['a text that shrinks too far', priced(LONG.slice(0, 32)), /price .* shrinks to 1[2-5] pixels/],
  [
    'a word that is split',
    trial({ price: label([100, 100, 50, 200], 'Incomprehensibilities') }),
    /breaks inside a word/,
  ],
  ['an unfilled text', priced('Price: {0}'), /price .* shows a missing value/],
  ['Chinese', priced('没有翻译的字'), /price .* is Chinese/],
  ['words and numbers without a blank', priced('Difficulty1'), /price .* is joined without a blank/],
  ['a button off the stage', trial({ buy: button([1200, 600, 200, 60], '') }), /button .*buy is off the stage/],
  ['buttons that overlap', trial({ sell: button([200, 600, 200, 60], '') }), /buttons .*buy.* and .*sell overlap/],
  ['a request without a handler', trial({}, () => send(99_999 as Command, {})), /request 99999 has no handler/],
  [
    'a misspelt window class',
    screenOf(() => loader().held.show({ window: 'TrailWindow', order: 5, calls: [] })),
    /TrailWindow isn't in the client yet/,
  ],
  ['a use() without a provider', trial({}, () => use('Nobody' as never)), /Nothing provides "Nobody"/],
  ['a logged error', trial({}, () => console.error('broken')), /logged: broken/],
  [
    'a fault on the second tab',
    trial({}, (view) => view.getChild('tab1')!.on(Ev.TAP, () => (view.getChild('price')!.text = 'NaN'))),
    /^trial \(tab 1\): .* shows a missing value/,
  ],
])('%s fails the audit', async (_, screen, fault) => {
  const faults = await client.audit(screen);
  expect(faults).toContainEqual(expect.stringMatching(fault));
  // One planting may cause several faults, but all must be put down to this screen.
  expect(faults.filter((one) => !one.startsWith('trial'))).toEqual([]);
});

test('a button whose handler throws is named, and so is one that does nothing', async () => {
  // Starts at 300, just where "Buy" ends, so the two don't overlap.
  const sell = button([300, 600, 200, 60], 'Sell');
  const screen = trial({ sell }, (view) => {
    view.getChild('buy')!.on(Ev.TAP, () => {
      throw new Error('no price');
    });
  });
  // Unlike those of audit, these faults come without the screen's id, which auditShard puts in
  // front itself.
  const { faults } = await client.taps(screen);
  expect(faults).toContainEqual(expect.stringMatching(/^a tap on .*buy: Error: no price/));
  expect(faults).toContainEqual(expect.stringMatching(/^the button .*sell does nothing/));
});

test('a window that never asks for its record stays empty, and fails, whatever its tabs and currencies show', async () => {
  const bar = (x: number) => list([x, 500, 200, 56], { item: 'ui://common/subTab', layout: 'row' });
  // Only "offers" counts as content: emptyLists leaves out lists whose name starts with "tabs",
  // and the ornament "huobi_list". Both get an item below, to prove that this doesn't hide the
  // emptiness.
  const lists = { offers: list([100, 150, 400, 300], { item: 'offer' }), tabs: bar(100), huobi_list: bar(400) };
  const empty = trial(lists, (view) => {
    for (const name of ['tabs', 'huobi_list']) view.getChild<UIList>(name)!.numItems = 1;
  });
  expect(await client.audit(empty)).toContainEqual(expect.stringMatching(/^trial: it is empty: nothing is in offers/));
});

// A list goes on visibly when a tab starts more than 24 pixels above the lower edge and ends more
// than 1 below it. For a view 140 high, that is a tab from above 116 to beyond 141.
test.each([
  [112, [expect.stringMatching(/^trial: its tabs end as if no more followed/)]],
  [140, []],
])('a list of five tabs that is %i high fails the audit unless it shows that it goes on', async (height, faults) => {
  const screen = trial({ tabs: list([100, 150, 200, height], { item: 'ui://common/subTab' }) }, (view) => {
    view.getChild<UIList>('tabs')!.numItems = 5;
  });
  expect(await client.audit(screen)).toEqual(faults);
});

test('a window that lies behind a full screen fails the audit', async () => {
  const cover = new UILoader();
  cover.url = 'ui://common/no';
  cover.sortingOrder = 30;
  UIRoot.inst.addChild(cover);
  cover.makeFullScreen();
  expect(await client.audit(trial())).toEqual([expect.stringMatching(/^trial: it is hidden/)]);
  // The cover hangs on the root and not in the window, so closing the trial doesn't remove it, and
  // it would hide the windows of later tests.
  cover.dispose();
});

test('the tabs of a framed window are walked with their sub-tabs, but for those that are locked', async () => {
  const tabs: string[] = [];
  await visit(client.screens.find(({ id }) => id === 'windows:tabs')!, (tab) => tabs.push(tab));
  // A tab with sub-tabs isn't reported by itself, only through them: "0.0" and "0.1", but no "0".
  expect(tabs).toEqual(['', '0.0', '0.1', '1.0', '1.1', '2.0', '2.1']);
});

test('the type check refuses what is misspelt, undeclared or of another type', () => {
  const listeners = eventLister.create({});
  // @ts-expect-error The notice of this message is no text.
  listeners.addServicCommand(1940, (lineUp: string) => lineUp, GameService.battle);
  // @ts-expect-error No event has this name.
  listeners.addNotifyEvent(GEvent.UPDATE_GOLD_CHAGNE, () => {});
  // @ts-expect-error The event carries a number.
  listeners.addNotifyEvent(GEvent.RED_POINT_CHANGE, (key: string) => key);
  // @ts-expect-error The event carries a number.
  if (!listeners) GEvent.event.notifyEvent(GEvent.RED_POINT_CHANGE, 'mail');
  // @ts-expect-error Nobody has declared this message.
  if (!listeners) send(99_998, {});
  // @ts-expect-error The request has no such field.
  if (!listeners) send(1418, { type: 1, vaule: 1 });
  eventLister.recycle(listeners);
});

test('a window that leaves a timer behind is named', async () => {
  // More than one: a timer of the running game may end meanwhile.
  const leave = () => {
    // The leak check wants a rise at every step from the second opening to the tenth. With three
    // new timers, the count still grows by two when one of the game's ends.
    for (let i = 0; i < 3; i++) clock.every(1000, () => {});
  };
  const leaks = await client.leaks(trial({}, leave));
  expect(leaks).toEqual([expect.stringMatching(/^trial: leaves timers behind/)]);
});

// The long screen is 2400 by 1080, which makes the stage 1600 by 720. The centred button moves by
// half of the added 320, from 540 to 700, and lands exactly on "Keep".
test('what breaks only on a screen of another shape is named with that', async () => {
  const middle = { ...button([540, 600, 100, 60], 'Sell'), relate: ['center'] } as const;
  const screen = trial({ middle, still: button([700, 600, 100, 60], 'Keep') }, (view) => view.makeFullScreen());
  expect(await client.audit(screen)).toEqual([]);
  const fault = /^trial on a long screen: the buttons .*middle.* and .*still.* overlap/;
  expect(await client.audit(screen, true)).toContainEqual(expect.stringMatching(fault));
});

test('what ends with the design’s screen, and not with a larger one, is named', async () => {
  const relate = ['center', 'middle'] as const;
  // The list ends at 715 of 720. At 4:3 the stage is 960 high, and the list, kept in the middle,
  // moves down by 120 and ends at 835. The ground keeps its width of 1280, which leaves 160 free
  // on either side of a stage 1600 wide.
  const rows = { ...list([900, 100, 200, 615], { item: 'ui://common/subTab' }), relate };
  const screen = trial({ ground: image([0, 0, 1280, 720], panels.ink, {}, { relate }), rows }, (view) => {
    view.getChild<UIList>('rows')!.numItems = 20;
    view.makeFullScreen();
  });
  expect(await client.audit(screen)).toEqual([]);
  const faults = await client.audit(screen, true);
  expect(faults).toContainEqual(expect.stringMatching(/^trial on a long screen: the ground .*ground ends before/));
  expect(faults).toContainEqual(expect.stringMatching(/^trial at 4:3: the list .*rows ends above/));
});

test('a window that reads parameters and has no example fails, and so does an unknown name', () => {
  class Needy extends UIWindow {
    initModule(_params: unknown): void {}
  }
  provide({ Needy });
  // It is the returned opening that throws, when `expect` calls it, and not moduleOpening.
  expect(moduleOpening({ groupName: 'needy', module: 'Needy' }, new Set([UIWindow]))).toThrow(/Needy takes parameters/);
  expect(() => select(client.screens, ['nothing'])).toThrow(/"nothing" is no feature/);
});
