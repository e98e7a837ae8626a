import { expect, test } from 'vitest';
import { FioLang } from '@/core/text/FioLang';
import { memoryContext } from '../memoryContext';
import step from './texts';

test('what the step writes is what the client reads', async () => {
  const files: Record<string, unknown> = {};
  const content: Record<string, Record<string, unknown>> = {
    'content/texts': { a: { default: { 背包: 'Bag', 头发: 'Hair' } }, b: { default: { 背包: 'Bag' } } },
    'content/lang': { a: { default: { st_7: 800, tip: '第一行\n第二行' } } },
    'content/ui': {
      bag: {
        default: { name: 'bag', components: { main: { children: { n1: { text: '整理' } } } } },
        skins: { 'a.png': 0, 'a_cht.png': 0, 'b.png': 0, 'other/c.png': 0, 'other/c_en.png': 0 },
      },
    },
  };
  const write = (path: string, data: unknown) => (files[path.split('/').pop()!] = data);
  await step.run(memoryContext(content, write, () => {}));
  expect(files['en_US.json']).toMatchObject({ 背包: 'Bag', 头发: 'Hair' });
  expect(files['zh_cht.json']).toMatchObject({ 头发: '頭髮', '{0}级': '{0}級' });
  expect(files['i18npng.json']).toEqual({
    _cht: { 'a.png': { name: 'a_cht.png', module: 'bag' } },
    _en: { 'c.png': { name: 'c_en.png', module: 'other' } },
  });
  FioLang.parseConfig(files['lang.xml'] as string);
  expect({ ...FioLang.configs }).toEqual({ st_7: '800', tip: '第一行\n第二行' });
});

test('two English texts for one Chinese text fail the build, which names both files', async () => {
  const content = { 'content/texts': { a: { default: { 背包: 'Bag' } }, b: { default: { 背包: 'Backpack' } } } };
  await expect(
    step.run(
      memoryContext(
        content,
        () => {},
        () => {},
      ),
    ),
  ).rejects.toThrow('"背包" is "Bag" in content/texts/a.ts and "Backpack" in content/texts/b.ts');
});
