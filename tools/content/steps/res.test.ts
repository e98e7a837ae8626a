/*
 * Checks how `configuration` joins groups, module rows and UI packages, on small data that the
 * tests share. Packages are given as a ready map, so no step has to run first. Faults arrive
 * through a callback, which either throws or collects them.
 */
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

/**
 * Passed as `tell`, it makes any reported fault end the test.
 */
const fail = (fault: string) => {
  throw new Error(fault);
};

test('a module has the files of its packages, but those that are there from the start', () => {
  const config = configuration('game', [{ groups }], rows, packages, fail);
  expect(Object.fromEntries(config.groups.map((group) => [group.name, group.keys]))).toEqual({
    preload: 'ui_common,ui_common_0',
    cangku: 'ui_tips,ui_bag',
    common: '',
    bag: 'ui_bag',
    tips: 'ui_tips',
  });
  // Four, because an entry that several groups name, such as ui_bag, is listed once.
  expect(config.resources).toHaveLength(4);
});

// Sources without a stage count as the game's, so `groups` adds nothing here.
test('the login stage lists only what its own groups name', () => {
  const login = { stage: 'login', groups: [{ name: 'login', packages: ['tips'] }] } as const;
  expect(configuration('login', [{ groups }, login], rows, packages, fail).resources).toEqual([file('ui_tips')]);
});

test('what groups ask for in vain is told', () => {
  const told: string[] = [];
  const group = { name: 'a', keys: ['no_entry'], packages: ['no_package'] };
  configuration('game', [{ groups: [group] }], [], packages, (fault) => told.push(fault));
  expect(told.join()).toMatch(/no_package.*no_entry/);
});
