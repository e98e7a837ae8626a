/*
 * Drives translation, placeholder filling and picture choice against a fake loader that answers
 * from the files record. Answers come at once unless slow.answers holds a list, which queues them
 * so that a test decides when each arrives. The catalogue and suffix are static and cleared after
 * each test, while files and the picture table carry over to the next.
 */
import { afterEach, expect, test, vi } from 'vitest';

const files = vi.hoisted(() => ({}) as Record<string, unknown>);
const slow = vi.hoisted(() => ({ answers: null as (() => void)[] | null }));
vi.mock('@/engine/res', () => {
  const getResByUrl = (address: string, done: (value: unknown) => void, owner: object | null) => {
    // Looks the address up when it runs, not when it is asked for, so a test can change files
    // between two tries.
    const answer = () => done.call(owner, files[address] ?? null);
    if (slow.answers) slow.answers.push(answer);
    else answer();
  };
  return { res: { getResByUrl, awaitResByUrl: getResByUrl } };
});
const { GetTextUtil, translated } = await import('./GetTextUtil');

afterEach(() => {
  GetTextUtil.gt = null;
  GetTextUtil.suffix = '';
  // Setting gt by hand doesn't raise the version, and readers made by translated would keep their
  // old texts.
  GetTextUtil.version++;
});

test.each([
  ['{0}分{1}秒', [3, 10], '3分10秒'],
  ['[color={1}]x{0}[/color]', [5, '#fff'], '[color=#fff]x5[/color]'],
  ['当前{0}（{1}），消耗[{2}]召唤{0}（{3}）', ['甲', '乙', '丙', '丁'], '当前甲（乙），消耗[丙]召唤甲（丁）'],
  ['m_n{0}', 12, 'm_n12'],
  ['{0}', 0, '0'],
  ['{0}', undefined, '{0}'],
  ['{0}{1}', ['$&'], '$&'],
  // A placeholder that comes with an inserted text is hit by the next one of the same number.
  ['{0}-{1}-{1}', ['{1}', 'b'], 'b-b-{1}'],
])('%s filled with %j', (text, values, wanted) => {
  expect(GetTextUtil.gettext(text, values)).toBe(wanted);
});

test('without a language texts stay as they are; a catalogue translates, also by context and count', () => {
  expect(GetTextUtil.gettext('攻击{0}', 3)).toBe('攻击3');
  const names = translated(['攻击', '防御']);
  expect(names()).toEqual(['攻击', '防御']);
  files['resource/config/i18n/en_US.json'] = {
    '': { language: 'en-US' },
    攻击: 'Attack',
    '攻击{0}': 'Attack {0}',
    'menu\u0004攻击': 'Fight',
    '{0}天': ['{0} day', '{0} days'],
  };
  GetTextUtil.selectLang(1);
  expect(names()).toEqual(['Attack', '防御']);
  expect(GetTextUtil.gettext('攻击{0}', 3)).toBe('Attack 3');
  expect(GetTextUtil.gettext('攻击', undefined, 'myapp', 'menu')).toBe('Fight');
  // English takes the second form for every count but 1. The plural and count arguments choose the
  // form, while the 2 in args only fills {0}; the next call leaves count at 1 and gets the
  // singular.
  expect(GetTextUtil.gettext('{0}天', 2, 'myapp', '', '{0}天', 2)).toBe('2 days');
  expect(GetTextUtil.gettext('{0}天', 1)).toBe('1 day');
  expect(GetTextUtil.gettext('constructor')).toBe('constructor');
  const data = { name: 'bag', rows: [{ text: '攻击', size: 3 }] };
  expect(GetTextUtil.translateData(data)).toEqual({ name: 'bag', rows: [{ text: 'Attack', size: 3 }] });
});

test.each([
  ['品阶：{0}', 'Grade: 7'],
  ['{0}类型装备无法洗练', "7 can't be rerolled"],
  ['今日获取{0}：{1}', 'Today 7: 8'],
  ['消耗{0}', 'Costs 7'],
  ['原价: {0}', 'Before: 7'],
  ['{0}', '7'],
])('a table may have "%s" without the placeholders at its ends', (text, wanted) => {
  // This makes a new catalogue, so the entries below have to be loaded after it.
  GetTextUtil.selectLang(1);
  GetTextUtil.gt!.load('myapp', {
    '品阶：': 'Grade: ',
    类型装备无法洗练: " can't be rerolled",
    '今日获取{0}：': 'Today {0}: ',
    '消耗 ': 'Costs ',
    '原价:': 'Before: ',
  });
  expect(GetTextUtil.gettext(text, [7, 8], 'myapp', 'somewhere')).toBe(wanted);
});

test('pictures with text in them are replaced in their own module only', () => {
  const check = (module: string, file: string) => GetTextUtil.checkPng(module, file);
  GetTextUtil.pngjson = { _cht: { 'img_fk.png': { name: 'img_fk_cht.png', module: 'a_zhucheng' } } };
  expect(check('a_zhucheng', 'img_fk.png')).toBe('img_fk.png');
  GetTextUtil.selectLang(2);
  expect(check('a_zhucheng', 'img_fk.png')).toBe('img_fk_cht.png');
  expect(check('cangku', 'img_fk.png')).toBe('img_fk.png');
});

test('who needs the texts of a language can wait for them, also in vain', () => {
  const calls: string[] = [];
  GetTextUtil.whenLoaded(() => calls.push('at once'));
  slow.answers = [];
  GetTextUtil.selectLang(2);
  GetTextUtil.whenLoaded(() => calls.push('later'));
  expect(calls).toEqual(['at once']);
  // The loop also reaches answers queued while it runs: the first null asks again, the second
  // releases the waiting callback and asks once more, and the third only raises the version.
  for (const answer of slow.answers) answer();
  slow.answers = null;
  expect(calls).toEqual(['at once', 'later']);
  expect(GetTextUtil.gettext('攻击')).toBe('攻击');
});

test('texts that stayed away are asked for once more before anybody goes on without them', () => {
  const calls: string[] = [];
  slow.answers = [];
  GetTextUtil.selectLang(1);
  GetTextUtil.whenLoaded(() => calls.push(GetTextUtil.gettext('防御')));
  const file = 'resource/config/i18n/en_US.json';
  delete files[file];
  // This answer finds no file, so a second request is queued and loading stays at 1, which holds
  // the callback back.
  slow.answers.shift()!();
  expect(calls).toEqual([]);
  files[file] = { 防御: 'Defence' };
  // The texts enter the catalogue before the callbacks run, so the callback already reads Defence.
  slow.answers.shift()!();
  slow.answers = null;
  expect(calls).toEqual(['Defence']);
});
