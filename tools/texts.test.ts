import { expect, test } from 'vitest';
import { packageTexts, shownTexts } from './texts';

test('texts are found in calls and in package data, as the player sees them', () => {
  const code = String.raw`
    GetTextUtil.gettext('确定');
    gettext("它\"说\"\n好", [1]);
    gettext(name); gettext('OK'); gettext(${'`第{0}层`'});`;
  expect(shownTexts(code)).toEqual(['确定', '它"说"\n好', '第{0}层']);
  expect(packageTexts({ name: 'bag', rows: [{ text: '背包', src: 'a.png' }, '整理'] })).toEqual(['背包', '整理']);
});
