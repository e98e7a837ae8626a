import { expect, test } from 'vitest';
import { configuration } from './res';

const file = (name: string) => ({ name, url: `ui/${name}`, type: 'image' });
const packages = new Map([
  ['common', [file('ui_common'), file('ui_common_0')]],
  ['bag', [file('ui_bag')]],
  ['tips', [file('ui_tips')]],
]);
const rows = [{ groupName: 'cangku', module: 'Cangku', bindui: 'bag|common' }];
const groups = [
  { name: 'preload', packages: ['common'] },
  { name: 'cangku', packages: ['tips'] },
];

test('a module has the files of its packages, but those that are there from the start', () => {
  const config = configuration('game', [{ groups }], rows, packages);
  expect(Object.fromEntries(config.groups.map((group) => [group.name, group.keys]))).toEqual({
    preload: 'ui_common,ui_common_0',
    cangku: 'ui_tips,ui_bag',
    common: '',
    bag: 'ui_bag',
    tips: 'ui_tips',
  });
  expect(config.resources).toHaveLength(4);
});

test('the login stage lists only what its own groups name', () => {
  const login = { stage: 'login', groups: [{ name: 'login', packages: ['tips'] }] } as const;
  expect(configuration('login', [{ groups }, login], rows, packages).resources).toEqual([file('ui_tips')]);
});

test.each([
  [{ name: 'a', keys: ['nowhere'] }, 'there is no entry "nowhere"'],
  [{ name: 'a', packages: ['nowhere'] }, 'there is no UI package "nowhere"'],
])('%o ends the build', (group, message) => {
  expect(() => configuration('game', [{ groups: [group] }], [], packages)).toThrow(message);
});
