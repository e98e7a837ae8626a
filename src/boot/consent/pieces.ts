/** Up to the last end of a line; an empty line after it begins the next piece. */
const LINES = /^.*[^\n]\n/s;
const SENTENCES = /^.*(?:[。！？；]|[.!?;] )/s;

/** Fills a text up with blanks, so that cuts after every `size` characters fall between its paragraphs or sentences. */
export function pieces(text: string, size: number): string {
  let filled = '';
  let rest = text;
  while (rest.length > size) {
    const whole = rest.slice(0, size);
    const [part] = LINES.exec(whole) ?? SENTENCES.exec(whole) ?? [whole];
    filled += part.trimEnd().padEnd(size);
    rest = rest.slice(part.length);
  }
  return filled + rest;
}
