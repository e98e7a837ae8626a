/*
 * Tries the translator on a small dictionary, then checks the English of all sample tables. That
 * English is made once, when the module loads, and the later tests share it.
 */
import { expect, it } from 'vitest';
import { BOOKS } from '#content/tables/kit/items';
import { translator } from '#server/translator';
import { sampleTables } from '#test/kit/tables';
import { translateTables } from './tableTexts';

it('translates whole texts first, then by the form that says most, with what stands in its places', () => {
  const translate = translator({
    莉丝: 'Lis',
    灵狐: 'the spirit fox',
    '{0}的誓约': 'Oath of {0}',
    无名的誓约: 'Nameless Oath',
    '第{0}层·{1}': '{1} ({0})',
    '{0}·{1}': '{0}: {1}',
    '{0}（限时）': '{0} (limited)',
  });
  // "第12层·莉丝" fits both "第{0}层·{1}" and "{0}·{1}"; the first has more fixed text and wins. A name
  // without an entry leaves the whole text undefined.
  const cases: [string, string | undefined][] = [
    ['莉丝', 'Lis'],
    ['灵狐', 'The spirit fox'],
    ['灵狐的誓约', 'Oath of the spirit fox'],
    ['无名的誓约', 'Nameless Oath'],
    ['第12层·莉丝', 'Lis (12)'],
    ['莉丝·灵狐（限时）', 'Lis: the spirit fox (limited)'],
    ['霍克的誓约', undefined],
  ];
  expect(cases.map(([text]) => [text, translate(text)])).toEqual(cases);
});

const words = import.meta.glob<Record<string, string>>('/content/tableTexts/*.ts', {
  eager: true,
  import: 'default',
});
const { english } = translateTables(Object.values(sampleTables), Object.values(words));

// "EXP" goes first, as its X is no place. Sorting lets a translation change the order of places,
// but not drop or add one.
it('leaves cells whole: no separators, and the places that the client fills', () => {
  // The client fills X and Y, also as X2 or XY, and {0}.
  const places = (text: string) => (text.replaceAll('EXP', '').match(/[XY](?=s\b|[^a-z]|$)|\{\d\}/g) ?? []).sort();
  const broken = Object.entries(english).filter(
    ([text, other]) => /[;|]/.test(other) || places(text).join() !== places(other).join(),
  );
  expect(broken).toEqual([]);
});

it('writes a single thing in the singular', () => {
  // Catches "1 days", but neither "11 days" nor "1 pass", where a second s precedes the last.
  const plural = /(?<![\d.,/+×-])1 [a-z]*[^s\W]s\b/;
  expect(Object.values(english).filter((text) => plural.test(text))).toEqual([]);
});

it('writes the names of skill books in capitals', () => {
  // A name without English counts as a failure too.
  const names = BOOKS.flatMap((book) => ['初级', '高级', '特级'].map((rank) => english[rank + book]));
  expect(names.filter((name) => !name || / [a-z]/.test(name))).toEqual([]);
});
