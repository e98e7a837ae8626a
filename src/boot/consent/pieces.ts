/** The last end of a line or of a sentence. */
const ENDS = /^.*(?:\n|[。！？；]|[.!?;] )/s;

/** Fills a text up with blanks, so that cuts after every `size` characters fall between its sentences. */
export function pieces(text: string, size: number): string {
  let filled = '';
  let rest = text;
  while (rest.length > size) {
    const part = ENDS.exec(rest.slice(0, size))?.[0] ?? rest.slice(0, size);
    filled += part.trimEnd().padEnd(size);
    rest = rest.slice(part.length);
  }
  return filled + rest;
}
