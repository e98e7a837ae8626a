/*
 * Checks that attributeTitle drops each X and % and keeps the rest.
 */
import { expect, test } from 'vitest';
import { attributeTitle } from './AttributeScreenTip';

test.each([
  ['攻击增加X%', '攻击增加'],
  ['复活时间缩短X秒', '复活时间缩短秒'],
  ['X对X%', '对'],
])('%s is offered as %s', (name, title) => {
  expect(attributeTitle({ id: 1, name })).toBe(title);
});
