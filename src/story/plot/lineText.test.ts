/*
 * Checks, with tables of fixed cells and no running game, how plot texts, speakers, chapter
 * progress and campaign skill texts are worked out.
 */
import { expect, test } from 'vitest';
import type { CampaignRow } from '@/config/tables/ZhanYiConfig';
import { parseMarkup } from '@/engine/ui/markup';
import { cardPercent, countsOf, isCleared, screenPercent } from '../campaign/chapter/chapterRules';
import { counterText, explanationOf, offerOf, periodText } from '../campaign/skills/skillTexts';
import { campaignSpeaker, plotSpeaker, timedWords, withName } from './lineText';

// `$&` would be expanded by a plain string replacement, and the color tag would vanish in
// `parseMarkup` if the name weren't escaped. The small x stays.
test.each(['Xena', '$&', '[color=#f00]a[/color]'])('the name %s is put in once, as it stands', (name) => {
  const shown = parseMarkup(withName('X and x and X', name)).map((run) => run.text);
  expect(shown.join('')).toBe(`${name} and x and ${name}`);
});

// In `x的X` the campaign rule replaces the small x, as the first of either case, while the dungeon
// rule takes only the capital. `0` is numeric and gives no speaker.
test.each([
  ['0', '', ''],
  ['X与X', '$&Z与X', '$&Z与X'],
  ['x的X', '$&Z的X', 'x的$&Z'],
  ['Z与X', 'Z与$&Z', 'Vera与$&Z'],
  ['Max', 'Max', 'Max'],
])('the speaker %s', (cell, inCampaign, inDungeon) => {
  expect([campaignSpeaker(cell, '$&Z'), plotSpeaker(cell, '$&Z', 'Vera')]).toEqual([inCampaign, inDungeon]);
});

test('a line is what stands between the first two bars', () => {
  expect(['900|a|b', '900|', 'a'].map(timedWords)).toEqual([{ ms: 900, words: 'a' }, { ms: 900, words: '' }, null]);
});

// The second row has a count as text, the last no progress at all, which must give zeros and not
// fail.
test.each([
  [1, 0, { boss: 0, baoxiang: 1, shijian: 0 }, [100, 10, [1, 2, 4], true]],
  [1, 1, { boss: '1', baoxiang: 1, shijian: 0 }, [50, 100, [1, 1, 0], true]],
  [2, 1, { boss: 1, baoxiang: 2, shijian: 3 }, [90, 90, [1, 2, 3], true]],
  [2, 1, undefined, [0, 0, [0, 0, 0], false]],
])('chapter %i of type %i with %o', (id, type, progress, expected) => {
  const row = { id, type, tansuojindu: '1;2;4' } as CampaignRow;
  expect([screenPercent, cardPercent, countsOf, isCleared].map((rule) => rule(row, progress))).toEqual(expected);
});

// Only the first `+Y` of the text gives way to the number.
test.each([
  [0, 500, '+7500.00 +Y', '+0.75 +Y'],
  [5000, 500, '+75.00 +Y', '+75.00 +Y'],
  [0, 0, '+0 +Y', '+0 +Y'],
])('a campaign skill with the numbers %i and %i', (num_x1, num_x2, explained, offered) => {
  const skill = { skill_xxsm: '+Y +Y', num_x1, num_x2 };
  expect([explanationOf(skill, 15_000), offerOf(skill, 15_000)]).toEqual([explained, offered]);
});

// Two days are 172,800 seconds, so 172,805 leaves five seconds and 172,799 falls back to one day.
test('counters and the countdown of the skill panel', () => {
  expect(['3/3', '1/3'].map(counterText)).toEqual(['[color=#32CD32]3[/color]/3', '[color=#DC143C]1[/color]/3']);
  expect([172_805, 172_799, 190_800].map(periodText)).toEqual(['2天00:00:05', '1天23:59:59', '2天5:00:00']);
});
