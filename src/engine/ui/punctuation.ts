/**
 * Fonts with Chinese glyphs draw these marks a whole character wide, which tears Latin text apart. The code puts many
 * of them between translated words, so they are replaced where a text is laid out.
 */
const LATIN: Readonly<Record<string, string>> = {
  '‘': "'",
  '’': "'",
  '“': '"',
  '”': '"',
  '…': '...',
  '【': '[',
  '】': '] ',
  '「': '(',
  '」': ') ',
  '（': ' (',
  '）': ') ',
  '：': ': ',
  '，': ', ',
  '、': ', ',
  '；': '; ',
  '。': '. ',
  '！': '! ',
  '？': '? ',
  // No line begins with a dash.
  '·': '\u00a0– ',
  '￥': '¥',
};

const MARKS = `[${Object.keys(LATIN).join('')}]`;
const MARKS_WITH_BLANKS = new RegExp(`(?: ?${MARKS})+ ?`, 'g');
/** Chinese needs no blank between a word and its count, level or value, so the code joins them without one. */
const JOINED = /([a-z])([*×](?=\d)|\+(?=\d)|LV\.(?=\d)|:(?=[A-Z\d])|\((?=\d|$))/g;
const PARTED: Readonly<Record<string, string>> = {
  '*': '\u00a0×',
  '×': '\u00a0×',
  '+': ' +',
  'LV.': ' LV.',
  ':': ': ',
  '(': ' (',
};
/** Levels are written in many ways, and aren't torn from their number. */
const LEVEL = /\b[Ll][Vv](?:\.|: ?|：| )(?=[\d?]|$)/g;
/** A count is written with a letter in many places. */
const TIMES = /(?:(^|[^\p{L}\p{N}])[xX]|^x )(?=[\d.,]+[KMB]?(?![\p{L}\p{N}]))/gu;
/** Prices are written with a blank in Chinese. */
const PRICE = /([¥$]) (?=\d)/g;
/** Behind a label in capitals anything may follow, such as a player's name. */
const COLON = /([A-Z]| ):(?=[\p{L}\d])/gu;
const COUNT = /^[×*xX]\d/;
const WORD_END = /[a-z]$/;
const HAN = /\p{Script=Han}/u;

export const punctuation = {
  /** Which marks texts are drawn with. Text in Chinese, such as a player's, always keeps its own. */
  latin: false,
  /** What is drawn in place of signs that most devices have no font for. */
  standIns: new Map<string, string>(),
};

/**
 * The text as it is drawn. A piece of a longer text keeps the blanks that its marks bring at either end, and a count is
 * parted from the word in the piece `before` it.
 */
export function typeset(source: string, { before = '', isLast = true } = {}): string {
  let text = source;
  for (const [rare, common] of punctuation.standIns) text = text.replaceAll(rare, common);
  if (!punctuation.latin || HAN.test(text)) return text;
  const isFirst = before === '';
  const isCountOfWord = COUNT.test(text) && WORD_END.test(before);
  const parted = (isCountOfWord ? `\u00a0×${text.slice(1)}` : text)
    .replace(JOINED, (_, letter: string, joint: string) => letter + PARTED[joint])
    .replace(TIMES, '$1×')
    .replace(PRICE, '$1')
    .replace(COLON, (_, end: string) => `${end.trim()}: `)
    .replace(LEVEL, (found, at: number, all: string) =>
      isLast && at + found.length === all.length ? 'Lv' : 'Lv\u00a0',
    );
  return parted.replace(MARKS_WITH_BLANKS, (found: string, at: number) => {
    // Chinese takes two for one ellipsis.
    let marks = [...found.replace(/…+/g, '…')].map((mark) => LATIN[mark] ?? mark).join('');
    marks = marks.replace(/ +(?=[ \u00a0:,;!?)\]]|\. )/g, '');
    if (isFirst && at === 0) marks = marks.trimStart();
    return isLast && at + found.length === parted.length ? marks.trimEnd() : marks;
  });
}
