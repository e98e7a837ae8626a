/*
 * Checks the loaded tables against each other: the looks displayed beside a pass must be among the
 * items that its reward gifts hold. Each test takes ids out of a display field, opens the gifts of
 * the matching track and compares the two as strings.
 */
import { beforeAll, expect, test } from 'vitest';
import { row } from '#server/kit';
import { loadTables, rows } from '#server/tables';

beforeAll(loadTables);

/**
 * An item text of '101;2|102;1' gives ['101', '102']: the amounts are dropped.
 */
const itemsOf = (gift: unknown): string[] =>
  String(row('mGift.parseData', gift).item)
    .split('|')
    .map((part) => part.split(';')[0]!);

const OWNERS = [
  ...(['FuWengZhanlingData', 'SandsZhanlingData', 'LingJianZhanlingData', 'XingHongZhanlingData'] as const),
  ...(['MiWuZhanlingData', 'RuinedDomainConfig'] as const),
];

/** A character's card has the number of the look that it brings. */
test.each(OWNERS)('who stands beside the pass of %s, in that look, is among its golden rewards', (owner) => {
  const shown = String(rows(`${owner}.parse_hd_zhanling`)[0]!.gift_show).split('|')[1];
  expect(rows(`${owner}.parse_hd_zhanling_dengji`).flatMap(({ gift2 }) => itemsOf(gift2))).toContain(shown);
});

test('so are both who stand beside the pass of the season', () => {
  const { gift_show1, gift_show2 } = rows('mZhanling.parse_zhanling_xianshi2')[0]!;
  const shown = [gift_show1, gift_show2].map((look) => String(look).split('|')[0]);
  const given = rows('mZhanling.parse_zhanling_jiangli').flatMap(({ gift_s1 }) => itemsOf(gift_s1));
  // Both looks have to be there, in whatever order and among other items.
  expect(given).toEqual(expect.arrayContaining(shown));
});

test('who stands beside the rotating pass comes with its deluxe track', () => {
  for (const { gift_show, gift_id2 } of rows('mZhanling.parse_rc_zhanling'))
    expect(itemsOf(gift_id2)).toContain(String(gift_show).split('|')[1]);
});
