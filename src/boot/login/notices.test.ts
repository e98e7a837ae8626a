/*
 * Checks which announcement is chosen from a list, and which theme holds just inside and outside
 * its dates. The platform names are shared values that outlive a case, so they are emptied after
 * each one.
 */
import { afterEach, expect, test } from 'vitest';
import { PlatFromConst } from '@/core/launch/PlatFromConst';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { chooseNotice } from './noticeList';
import { chooseTheme, themeFile } from './theme';

afterEach(() => {
  PlatFromConst.CURRENT_PLATFORM = '';
  WebParamInfo.getInfo().plat = '';
});

/**
 * Keys count from 1, since chooseNotice falls back to entry 1; the text repeats the key, so '3'
 * means the third.
 */
const list = (...plats: string[]) =>
  Object.fromEntries(plats.map((plat, i) => [i + 1, { plat, notice: String(i + 1) }]));

test.each([
  ['the platform, before the launch record', ['x', 'dunvo', 'here', 'told'], '3'],
  ['the launch record', ['x', 'told', 'here'], '2'],
  ['all platforms: the last of them', ['x', 'dunvo', 'dunvo'], '3'],
  ['nobody in particular: the first one', ['x', 'y'], '1'],
])('a notice for %s', (_, plats, chosen) => {
  PlatFromConst.CURRENT_PLATFORM = 'here';
  WebParamInfo.getInfo().plat = 'told';
  expect(chooseNotice(list(...plats))?.notice).toBe(chosen);
});

// The dated theme has only a ground picture, so its figure is empty. Times without a zone are
// local, here as in the theme.
test.each([
  ['2025/1/23 00:00:59', 'loading.jpg', 'LODING1', 'denglu'],
  ['2025/1/23 00:01', 'hd_loading.jpg', '', 'jiemian31'],
  ['2025/2/21 23:59:59', 'hd_loading.jpg', '', 'jiemian31'],
  ['2025/2/22 00:00', 'loading.jpg', 'LODING1', 'denglu'],
])('the theme of %s', (time, ground, figure, music) => {
  const theme = chooseTheme(Date.parse(time));
  expect([themeFile(theme, 'bg'), themeFile(theme, 'db1'), theme.music]).toEqual([ground, figure, music]);
});
