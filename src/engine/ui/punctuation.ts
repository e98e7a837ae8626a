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
  '·': ' – ',
  '￥': '¥',
};

const MARKS = `[${Object.keys(LATIN).join('')}]`;
const ANY_MARK = new RegExp(MARKS);
const MARKS_WITH_BLANKS = new RegExp(`(?: ?${MARKS})+ ?`, 'g');
const HAN = /\p{Script=Han}/u;

/** Which marks texts are drawn with. Text in Chinese, such as a player's, always keeps its own. */
export const punctuation = { latin: false };

/** The text as it is drawn. A piece of a longer text keeps the blanks that its marks bring at either end. */
export function typeset(text: string, { isFirst = true, isLast = true } = {}): string {
  if (!punctuation.latin || !ANY_MARK.test(text) || HAN.test(text)) return text;
  return text.replace(MARKS_WITH_BLANKS, (found: string, at: number) => {
    let marks = [...found].map((mark) => LATIN[mark] ?? mark).join('');
    marks = marks.replace(/ +(?=[ :,;!?)\]]|\. )/g, '');
    if (isFirst && at === 0) marks = marks.trimStart();
    return isLast && at + found.length === text.length ? marks.trimEnd() : marks;
  });
}
