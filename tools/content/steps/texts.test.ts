/*
 * Runs the text steps on modules made up in memory and checks their output, partly with the
 * client's own parser. The helper `make` stands in for the build: it hands each step the modules
 * by folder and joins what they return. A fault in any step rejects the whole, which the last test
 * relies on.
 */
import { expect, test } from 'vitest';
import { FioLang } from '@/core/text/FioLang';
import type { Files } from '../step';
import steps, { translatedPictures } from './texts';

type Modules = Record<string, Record<string, unknown>>;

/** What the steps make of these modules, by file name. */
async function make(content: Modules): Promise<Files> {
  // Modules come from the test's own object, so nothing is read from the content folders.
  const modules = async <T>(folder: string) => content[folder] as Record<string, T>;
  const files = await Promise.all(steps.map((step) => step.make({ modules, paths: [] })));
  const all = Object.entries(Object.assign({}, ...files) as Files);
  // Only the last part of a path is kept, so two files of one name would overwrite each other.
  return Object.fromEntries(all.map(([path, data]) => [path.split('/').pop()!, data]));
}

test('what the steps make is what the client reads', async () => {
  const files = await make({
    'content/texts': { a: { default: { 背包: 'Bag', 头发: 'Hair' } }, b: { default: { 背包: 'Bag' } } },
    'content/lang': { a: { default: { st_7: 800, tip: '第一行\n第二行' } } },
    'content/ui': { bag: { default: { name: 'bag', components: { main: { children: { n1: { text: '整理' } } } } } } },
  });
  expect(files['en_US.json']).toMatchObject({ 背包: 'Bag', 头发: 'Hair' });
  // No module above holds '{0}级', yet it has to come out as well.
  expect(files['zh_cht.json']).toMatchObject({ 头发: '頭髮', '{0}级': '{0}級' });
  FioLang.parseConfig(files['lang.xml'] as string);
  // Numbers come back as strings, and the line break has to survive the XML.
  expect({ ...FioLang.configs }).toEqual({ st_7: '800', tip: '第一行\n第二行' });
});

test('pictures with text in them are replaced in the languages that have their own', () => {
  // bag/b.png has no variant with an ending, so it must not turn up in the result.
  const skins = ['bag/a.png', 'bag/a_cht.png', 'bag/b.png', 'other/c.png', 'other/c_en.png'];
  expect(translatedPictures(skins.map((skin) => `resource/module_korvanil/${skin}`))).toEqual({
    _cht: { 'a.png': { name: 'a_cht.png', module: 'bag' } },
    _en: { 'c.png': { name: 'c_en.png', module: 'other' } },
  });
});

// The same Chinese text may stand in two files if the English agrees, as 背包 does in the first
// test; here it differs.
test('two English texts for one Chinese text fail the build, which names both files', async () => {
  const content = { 'content/texts': { a: { default: { 背包: 'Bag' } }, b: { default: { 背包: 'Backpack' } } } };
  await expect(make(content)).rejects.toThrow(
    '"背包" is "Bag" in content/texts/a.ts and "Backpack" in content/texts/b.ts',
  );
});
