import { beforeAll, expect, test } from 'vitest';
import { lookup } from '@/core/registry';
import { compare, describeNeed, providedBy, readSources } from '../../tools/wiring';
import { loadClasses } from '../kit/direct';
import { shortcutDialogs } from './shortcutDialogs';

beforeAll(loadClasses);

test('every file that provides a class is imported by an index', () => {
  expect(providedBy(readSources()).filter((name) => lookup(name) === undefined)).toEqual([]);
});

test('every method that a shortcut calls by name exists on its class', async () => {
  const dialogs = await shortcutDialogs();
  expect(dialogs.map(({ name }) => name)).toContain('showAlert');
  expect(dialogs.flatMap(({ name, window, missing }) => missing.map((call) => `${name}: ${window}.${call}`))).toEqual(
    [],
  );
});

const PROVIDED = { 'src/mail/index.ts': 'const classes = provide({ MailWindow, Other: Thing });' };

test.each([
  ['content/modules/mail.ts', "{ groupName: 'mail', module: 'MailWindwo' }", 'the class MailWindwo has no provider'],
  ['src/mail/MailWindow.ts', "use('Other'); use('Thing').I", 'the class Thing has no provider'],
  ['src/ui/loader/shortcuts/hub.ts', "opens({ window: 'MailTip' })", 'the class MailTip has no provider'],
  ['src/mail/MailWindow.ts', "openTarget('bga')", 'the module bga has no row'],
  ['src/res/PoolManager.ts', "static readonly CFly = 'Fly';", 'the class Fly has no provider'],
  [
    'src/mail/_MailService.ts',
    "serviceWith({ reqAll: [2701], reqRead: [2702, 'id'] })",
    'the request 2702 has no handler in the sample server',
  ],
  [
    'src/mail/mailRequests.ts',
    'export const mailRequests = { reqSend: [2704] };',
    'the request 2704 has no handler in the sample server',
  ],
  ['src/mail/MailWindow.ts', 'send(2703, {})', 'the request 2703 has no handler in the sample server'],
])('%s: %s is found out', (file, code, fault) => {
  const { missing } = compare({ ...PROVIDED, [file]: code }, ['2701'], []);
  expect(missing.map(describeNeed)).toEqual([`${file}: ${fault}`]);
});

test('a pending entry excuses what is missing, until it is there or no longer needed', () => {
  const code = { ...PROVIDED, 'src/a.ts': "use('MailWindow'); use('Later');" };
  expect(compare(code, [], ['class Later', 'class MailWindow', 'request 1234'])).toEqual({
    missing: [],
    stale: ['class MailWindow', 'request 1234'],
  });
});
