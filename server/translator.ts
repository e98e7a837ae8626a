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
    .sort((a, b) => b.parts.join('').length - a.parts.join('').length)
    .map(({ parts, target }) => ({ form: new RegExp(`^${parts.map(literal).join('(.+?)')}$`, 's'), target }));
  const translate: Translator = (text) => {
    if (Object.hasOwn(dictionary, text)) return dictionary[text];
    if (!/\p{Script=Han}/u.test(text)) return text;
    for (const { form, target } of forms) {
      const values = form.exec(text)?.slice(1).map(translate);
      if (values?.every((value) => value !== undefined)) return target.replace(/\{(\d)\}/g, (_, n) => values[n]!);
    }
    return undefined;
  };
  // Words that stand within other texts begin with a small letter.
  return (text) => translate(text)?.replace(/^[a-z]/, (first) => first.toUpperCase());
}

const literal = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');
