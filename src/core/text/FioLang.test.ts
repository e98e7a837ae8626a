/*
 * Feeds small language files to the static table and reads them back, then checks the colour and
 * link markup. The table belongs to the class and each parse adds to it, so it is replaced before
 * every test.
 */
import { beforeEach, expect, test } from 'vitest';
import { ColorConst } from './ColorConst';
import { FioLang } from './FioLang';

beforeEach(() => {
  FioLang.configs = Object.create(null);
});

test('reads the entries of a file, each line by itself', () => {
  // Block comments aren't tracked: a line counts when its first character after blanks is an ASCII
  // letter, digit or underscore. So inside=yes is read and 中文=3 is not.
  FioLang.parseConfig(
    [
      '/**',
      ' * note=no entry',
      'inside=yes',
      ' */',
      '',
      '   \t st_12=800 ',
      'a=b=c\r',
      'key =1',
      'st_12=900',
      '<x y="1">',
      '--- part=2',
      '中文=3',
      'alone',
      'text=one\\ntwo\\tthree',
      'red=[color#ff0000]a[color][COLOR#0F]',
    ].join('\n'),
  );
  expect({ ...FioLang.configs }).toEqual({
    inside: 'yes',
    st_12: '900',
    a: 'b=c',
    'key ': '1',
    alone: '',
    text: 'one\ntwo\tthree',
    red: "<font color='#ff0000'>a</font><font color='#0F'>",
  });
  FioLang.parseConfig('a=new\nst_1=5');
  expect([
    FioLang.getLang('a'),
    FioLang.getLang('inside'),
    FioLang.getLang('missing'),
    FioLang.getLang('alone'),
  ]).toEqual(['new', 'yes', '', '']);
});

test('fills placeholders once', () => {
  FioLang.parseConfig('t={1}-{0}-{12}');
  // Value 1 looks like a placeholder itself and must come out as {0}, because the template is
  // scanned in a single pass.
  const many = Array.from({ length: 13 }, (_, i) => (i === 1 ? '{0}' : `v${i}`));
  expect(FioLang.getLang('t', ...many)).toBe('{0}-v0-v12');
  expect(FioLang.getLang('t')).toBe('{1}-{0}-{12}');
});

test('colours as texts and markup', () => {
  expect([0, ColorConst.G, ColorConst.RED].map(ColorConst.getSymbolColor)).toEqual(['#000000', '#00ff00', '#ff0000']);
  expect([255, 0x1234567].map(FioLang.uintToString)).toEqual(['0000ff', '1234567']);
  // Green climbs by 255 / 2 a character; 127.5 loses its fraction in the bit shift and gives 7f.
  expect(FioLang.toMultiColor('abc')).toBe(
    '<font color="#ff0000">a</font><font color="#ff7f00">b</font><font color="#ffff00">c</font>',
  );
  expect(FioLang.toMultiColor('a', 0x010203)).toBe('<font color="#010203">a</font>');
  expect(FioLang.toLinkText('去', 'npc', 5)).toBe('<a href="event:npc,5">去</a>');
  expect(ColorConst.getHtmlColor('a', ColorConst.G)).toBe("<font color='#00ff00' size='12'>a</font>");
  expect(ColorConst.addUBBColor(3, ColorConst.UBB_RED)).toBe('[color=#FF0000]3[/color]');
});
