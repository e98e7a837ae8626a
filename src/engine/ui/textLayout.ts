import { DOMAdapter } from 'pixi.js';

/** A run of text in one font; `width` stands for something that isn't text, such as a picture. */
export interface TextRun {
  text: string;
  font: string;
  letterSpacing: number;
  width?: number;
}

/** A piece of a line: text of one run, and where it begins. */
export interface TextPiece<R extends TextRun = TextRun> {
  run: R;
  text: string;
  x: number;
  width: number;
}

export interface TextLine<R extends TextRun = TextRun> {
  pieces: TextPiece<R>[];
  /** A word that is too long for a line of its own was split; set on the line that holds its end. */
  splitsWord?: boolean;
  width: number;
}

/** Chinese, Japanese and Korean characters and their punctuation: a line may end between any two of them. */
const WIDE =
  '\\u1100-\\u11ff\\u2e80-\\u9fff\\ua960-\\ua97f\\uac00-\\ud7ff\\uf900-\\ufaff\\ufe30-\\ufe4f\\uff00-\\uffef';
/** A no-break space is part of its word. */
const UNITS = new RegExp(
  `\\n|[ \\t]+|[${WIDE}]|[\\ud800-\\udbff][\\udc00-\\udfff]|(?:[^\\s${WIDE}\\ud800-\\udfff]|\\u00a0)+|[^]`,
  'g',
);
const NOT_FIRST = /^[\u00a0,.!?:;)\]}%，。！？：；、）】」』》〉”’…％～·]/;
/** A blank that no line ends at, unless the words that it ties are too long for a line. */
const TIE = '\u00a0';
const BEFORE_TIE = /(?!^)(?=\u00a0)/;
const WIDE_LETTER = new RegExp(`^[${WIDE}]$`);
const NOT_LAST = /[([{（【「『《〈“‘]$/;

const widths = new Map<string, Map<string, number>>();
let context: { font: string; measureText(text: string): { width: number } } | null = null;
let contextFont = '';

/** The width of a text in a font; words and characters are measured once. */
export function measure(text: string, font: string, letterSpacing = 0): number {
  let known = widths.get(font);
  if (!known) widths.set(font, (known = new Map()));
  let width = known.get(text);
  if (width === undefined) {
    context ??= DOMAdapter.get().createCanvas(1, 1).getContext('2d')!;
    if (contextFont !== font) context.font = contextFont = font;
    width = context.measureText(text).width;
    if (known.size > 5000) known.clear();
    known.set(text, width);
  }
  return letterSpacing ? width + text.length * letterSpacing : width;
}

/**
 * Breaks runs into lines no wider than `limit`: between words, and anywhere in Chinese. Words that are too long break
 * too. With `keepsCompany`, the last letter of a Chinese paragraph doesn't stand alone: for texts that don't grow.
 */
export function layout<R extends TextRun>(
  runs: readonly R[],
  limit = Number.POSITIVE_INFINITY,
  keepsCompany = false,
): TextLine<R>[] {
  const lines: TextLine<R>[] = [];
  let line: TextLine<R> = { pieces: [], width: 0 };
  /** The line before, while its paragraph goes on. */
  let above: TextLine<R> | null = null;
  const put = (run: R, text: string, width: number) => {
    line.pieces.push({ run, text, x: line.width, width });
    line.width += width;
  };
  const wrap = () => {
    // A line neither begins with a closing sign nor ends with an opening one: the letter before moves along.
    const taken: TextPiece<R>[] = [];
    while (line.pieces.length > 1 && NOT_LAST.test(line.pieces.at(-1)!.text)) taken.unshift(line.pieces.pop()!);
    above = endLine();
    for (const piece of taken) put(piece.run, piece.text, piece.width);
  };
  const endLine = () => {
    while (line.pieces.length > 1 && /^[ \t]+$/.test(line.pieces.at(-1)!.text)) line.pieces.pop();
    const last = line.pieces.at(-1);
    line.width = last ? last.x + last.width : 0;
    const ended = line;
    lines.push(ended);
    line = { pieces: [], width: 0 };
    return ended;
  };
  const endParagraph = () => {
    const [first, second, ...others] = line.pieces;
    const isAlone = keepsCompany && isLetter(first) && !others.length && (!second || NOT_FIRST.test(second.text));
    const company = above?.pieces.at(-1);
    if (above && isAlone && isLetter(company) && above.pieces.length > 3 && line.width + company.width <= limit) {
      if (!NOT_LAST.test(above.pieces.at(-2)!.text)) {
        above.pieces.pop();
        above.width = company.x;
        const rest = line.pieces;
        line = { ...line, pieces: [], width: 0 };
        for (const { run, text, width } of [company, ...rest]) put(run, text, width);
      }
    }
    endLine();
    above = null;
  };
  const place = (run: R, unit: string, width: number) => {
    if (line.width + width > limit && line.pieces.length && !/^[ \t]/.test(unit)) {
      const before = line.pieces.at(-1)!;
      const isTied = unit.startsWith(TIE);
      const fitsTogether = !isTied || before.width + width <= limit;
      if (NOT_FIRST.test(unit) && fitsTogether && line.pieces.length > 1 && before.run.width === undefined) {
        line.pieces.pop();
        line.width = before.x;
        wrap();
        put(before.run, before.text, before.width);
      } else {
        wrap();
        if (isTied) return placeWord(run, unit.slice(1));
      }
    }
    put(run, unit, width);
  };
  const placeWord = (run: R, unit: string) => {
    const width = measure(unit, run.font, run.letterSpacing);
    if (width <= limit || unit.length === 1) place(run, unit, width);
    else if (unit.includes(TIE, 1)) for (const word of unit.split(BEFORE_TIE)) placeWord(run, word);
    else {
      for (const letter of unit) place(run, letter, measure(letter, run.font, run.letterSpacing));
      line.splitsWord = true;
    }
  };
  for (const run of runs) {
    if (run.width !== undefined) {
      place(run, run.text, run.width);
      continue;
    }
    for (const unit of run.text.match(UNITS) ?? []) {
      if (unit === '\n') endParagraph();
      else placeWord(run, unit);
    }
  }
  endParagraph();
  return lines.map(join);
}

/** Keeps that many lines; an ellipsis stands for the others. */
export function shorten<R extends TextRun>(lines: TextLine<R>[], most: number, limit: number): TextLine<R>[] {
  if (lines.length <= most) return lines;
  const kept = lines.slice(0, most);
  while (kept.length > 1 && !kept.at(-1)!.pieces.length) kept.pop();
  const last = kept.at(-1)!;
  const end = last.pieces.at(-1);
  if (!end || end.run.width !== undefined) return kept;
  const widthOf = (text: string) => measure(text, end.run.font, end.run.letterSpacing);
  while (end.text.length > 1 && end.x + widthOf(`${end.text}…`) > limit) end.text = end.text.slice(0, -1);
  end.text += '…';
  end.width = widthOf(end.text);
  last.width = end.x + end.width;
  return kept;
}

const isLetter = <R extends TextRun>(piece: TextPiece<R> | undefined): piece is TextPiece<R> =>
  !!piece && piece.run.width === undefined && WIDE_LETTER.test(piece.text) && !NOT_FIRST.test(piece.text);

/** A line ends, and the next one begins, with a Chinese letter: perhaps those of one word. */
export const isWithinChinese = (line: string, next: string): boolean =>
  [line.at(-1) ?? '', next[0] ?? ''].every((letter) => WIDE_LETTER.test(letter) && !NOT_FIRST.test(letter));

/** Neighbouring pieces of one run become one. */
function join<R extends TextRun>(line: TextLine<R>): TextLine<R> {
  const joined: TextPiece<R>[] = [];
  for (const piece of line.pieces) {
    const last = joined.at(-1);
    if (last && last.run === piece.run && piece.run.width === undefined) {
      last.text += piece.text;
      last.width += piece.width;
    } else joined.push(piece);
  }
  line.pieces = joined;
  return line;
}
