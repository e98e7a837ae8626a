/** Translates by a dictionary: the text, or undefined when the dictionary has no words for it. */
export type Translator = (text: string) => string | undefined;

/**
 * An entry with "{0}", "{1}" and so on stands for all texts of its form; what is in their places is translated by
 * itself. The entry that says most about a text wins.
 */
export function translator(dictionary: Readonly<Record<string, string>>): Translator {
  const forms = Object.entries(dictionary)
    .map(([source, target]) => ({ parts: source.split(/\{\d\}/), target }))
    .filter(({ parts }) => parts.length > 1)
    .sort((a, b) => b.parts.join('').length - a.parts.join('').length);

  const fill = (text: string, known: Map<string, string | undefined>): string | undefined => {
    for (const { parts, target } of forms) {
      const values = valuesIn(text, parts)?.map((value) => translate(value, known));
      if (values?.every((value) => value !== undefined)) return target.replace(/\{(\d)\}/g, (_, n) => values[n]!);
    }
    return undefined;
  };
  const translate = (text: string, known: Map<string, string | undefined>): string | undefined => {
    if (Object.hasOwn(dictionary, text)) return dictionary[text];
    if (!/\p{Script=Han}/u.test(text)) return text;
    if (!known.has(text)) {
      known.set(text, undefined);
      known.set(text, fill(text, known));
    }
    return known.get(text);
  };
  // Words that stand within other texts begin with a small letter.
  return (text) => translate(text, new Map())?.replace(/^[a-z]/, (first) => first.toUpperCase());
}

/** What a text has in the places between these parts, each as short as can be; undefined when it hasn't that form. */
function valuesIn(text: string, parts: readonly string[]): string[] | undefined {
  const [first = '', last = ''] = [parts[0], parts.at(-1)];
  const end = text.length - last.length;
  if (!text.startsWith(first) || !text.endsWith(last)) return undefined;
  const values: string[] = [];
  let at = first.length;
  for (const part of parts.slice(1, -1)) {
    const next = text.indexOf(part, at + 1);
    if (next < 0) return undefined;
    values.push(text.slice(at, next));
    at = next + part.length;
  }
  return at < end ? [...values, text.slice(at, end)] : undefined;
}
