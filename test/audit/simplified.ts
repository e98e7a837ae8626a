/** The rows and columns of the character set of Taiwan that hold its own characters. */
const ROWS = { first: 0xa4, last: 0xf9 };
const COLUMNS = [
  [0x40, 0x7e],
  [0xa1, 0xfe],
] as const;

function charactersOfTaiwan(): ReadonlySet<string> {
  const bytes: number[] = [];
  for (let row = ROWS.first; row <= ROWS.last; row++) {
    for (const [first, last] of COLUMNS) for (let column = first; column <= last; column++) bytes.push(row, column);
  }
  return new Set(new TextDecoder('big5').decode(Uint8Array.from(bytes)));
}

let known: ReadonlySet<string> | undefined;

/** Whether a text has characters that nobody writes in Taiwan. */
export function isSimplified(text: string): boolean {
  known ??= charactersOfTaiwan();
  return [...text].some((one) => /\p{Script=Han}/u.test(one) && !known!.has(one));
}
