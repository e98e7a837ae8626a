/*
 * Holds the names that tie the client together as text against what they should lead to. The first
 * two tests look at the project's real sources and shortcuts, and expect nothing to be missing.
 * The others hand `compare` and `checkMessages` small invented sources, as a map from path to
 * code, and compare the fault lines word for word, so a new wording has to be carried over here.
 */
import { beforeAll, expect, test } from 'vitest';
import { lookup } from '@/core/registry';
import { checkMessages } from '../../tools/messages';
import { compare, describeNeed, providedBy, readSources } from '../../tools/wiring';
import { loadClasses } from '../kit/direct';
import { shortcutDialogs } from './shortcutDialogs';

beforeAll(loadClasses);

test('every file that provides a class is imported by an index', () => {
  expect(providedBy(readSources()).filter((name) => lookup(name) === undefined)).toEqual([]);
});

test('every method that a shortcut calls by name exists on its class', async () => {
  const dialogs = await shortcutDialogs();
  // An empty list of dialogs would pass the next check without testing anything, so one known name
  // has to be in it.
  expect(dialogs.map(({ name }) => name)).toContain('showAlert');
  expect(dialogs.flatMap(({ name, window, missing }) => missing.map((call) => `${name}: ${window}.${call}`))).toEqual(
    [],
  );
});

/**
 * `Thing` is provided under the key `Other`, and the key is what counts: `use('Other')` is found,
 * `use('Thing')` isn't.
 */
const PROVIDED = { 'src/mail/index.ts': 'const classes = provide({ MailWindow, Other: Thing });' };

test.each([
  ['content/modules/mail.ts', "{ groupName: 'mail', module: 'MailWindwo' }", 'the class MailWindwo has no provider'],
  ['src/mail/MailWindow.ts', "use('Other'); use('Thing').I", 'the class Thing has no provider'],
  ['src/ui/loader/shortcuts/hub.ts', "opens({ window: 'MailTip' })", 'the class MailTip has no provider'],
  ['src/ui/loader/shortcuts/hub.ts', "hides('MailTpi')", 'the class MailTpi has no provider'],
  ['src/mail/MailWindow.ts', "openTarget('bga')", 'the module bga has no row'],
  ['src/res/PoolManager.ts', "static readonly CFly = 'Fly';", 'the class Fly has no provider'],
  [
    'src/mail/mailMessages.ts',
    'export const mailMessages = messages({\n  reqAll: { id: 2701 },\n  2702: { request: { id: int } },\n});',
    'the request 2702 has no handler in the sample server',
  ],
])('%s: %s is found out', (file, code, fault) => {
  // Exactly one fault may come out of each row, so its correct parts are tested too: request 2701
  // is in the second argument and goes unreported, while 2702 is named.
  const { missing } = compare({ ...PROVIDED, [file]: code }, ['2701'], []);
  expect(missing.map(describeNeed)).toEqual([`${file}: ${fault}`]);
});

test('a pending entry excuses what is missing, until it is there or no longer needed', () => {
  const code = { ...PROVIDED, 'src/a.ts': "use('MailWindow'); use('Later');" };
  // `Later` has no provider, but its entry excuses it. `MailWindow` has one by now and nothing
  // here declares request 1234, so both entries are stale.
  expect(compare(code, [], ['class Later', 'class MailWindow', 'request 1234'])).toEqual({
    missing: [],
    stale: ['class MailWindow', 'request 1234'],
  });
});

test('a message without a line, and one that nobody listens to, are named', () => {
  const file = 'src/mail/mailMessages.ts';
  const declared = `export const mailMessages = messages({
  /** Lists the letters. */
  reqAll: { id: 2701, answer: is<Mail[]>() },
  2702: {
    request: { id: int },
  },
});`;
  const noLine = `${file}: 2702 has no line that says what it is for`;
  expect(checkMessages({ [file]: declared })).toEqual([`${file}: nobody listens to reqAll`, noLine]);
  const service = 'class _MailService extends serviceWith(mailMessages) {}';
  // A service built on `mailMessages` counts as the listener, which leaves only the absent line of
  // 2702.
  expect(checkMessages({ [file]: declared, 'src/mail/_MailService.ts': service })).toEqual([noLine]);
  const unloaded = declared.replace('= messages', '= partyMessages');
  expect(checkMessages({ [file]: unloaded, 'src/mail/index.ts': '' })).toContain(`${file}: nobody listens to reqAll`);
  // Messages declared through `partyMessages` need no service, but an index has to import their
  // file: with an empty index `reqAll` is still unheard.
  expect(checkMessages({ [file]: unloaded, 'src/mail/index.ts': "import './mailMessages';" })).toEqual([noLine]);
});

test('a request that waits for a message which never comes is named', () => {
  const file = 'src/mail/mailMessages.ts';
  const declared = (once: string) =>
    `export const mailMessages = messages({\n  /** Claims all. */\n  reqAll: { id: 2703, once: ${once} },\n});`;
  for (const [once, id] of [
    ['true', 2703],
    ['[2701, 2702]', 2701],
  ] as const) {
    // With `true` the request waits for its own number, 2703; with a list, the fault names its
    // first entry, 2701.
    expect(checkMessages({ [file]: declared(once) })).toContain(`${file}: reqAll waits for ${id}, which is no answer`);
  }
});

test('a message that is named by number alone is found out, and so is an unexplained method', () => {
  const declared = 'export const mailMessages = messages({\n  /** Lists the letters. */\n  reqAll: { id: 2701 },\n});';
  const handler = 'on(2701, () => {});\n  req2701(): void {\n';
  // The declaration supplies the name `reqAll` for the number that the handler writes out.
  expect(checkMessages({ 'src/mail/mailMessages.ts': declared, 'server/mail.ts': handler })).toEqual([
    'server/mail.ts: req2701 has no line that says what it is for',
    'server/mail.ts: write 2701 as Cmd.reqAll, which says what it is for',
  ]);
});
