/*
 * Turns XML text into a tree of elements by cutting it into tokens and keeping the elements that
 * are still open on a stack.
 */
import type { SkillElement } from './L_Skill';

interface Parsed extends SkillElement {
  children: Parsed[];
  textContent: string;
}

/**
 * Quoted values are consumed whole, so a > inside one doesn't end its tag. Comments and
 * declarations match without filling a group, and so add no text.
 */
const TOKEN = /<!--.*?-->|<\?.*?\?>|<!\[CDATA\[(.*?)\]\]>|<(\/?)([\w:.-]+)((?:"[^"]*"|'[^']*'|[^'">])*)>|([^<]+)/gs;
const ATTRIBUTE = /([\w:.-]+)\s*=\s*(?:"([^"]*)"|'([^']*)')/g;
const ENTITIES: Readonly<Record<string, string>> = { lt: '<', gt: '>', amp: '&', quot: '"', apos: "'" };

/**
 * Works in a single pass, so the result of one replacement is never decoded again.
 */
const decoded = (text: string): string =>
  text.replace(/&(lt|gt|amp|quot|apos);/g, (_, name: string) => ENTITIES[name]!);

function element(nodeName: string, source = ''): Parsed {
  const attributes = Array.from(source.matchAll(ATTRIBUTE), ([, name, double, single]) => ({
    name: name!,
    value: decoded(double ?? single!),
  }));
  return { nodeName, attributes, children: [], textContent: '' };
}

/** The root element of the skill document. Mini-game hosts have no XML parser of their own. */
export function readSkillXml(xml: string | null): SkillElement {
  const document = element('');
  const open = [document];
  for (const [, data, closing, name, rest, text] of (xml ?? '').matchAll(TOKEN)) {
    const parent = open.at(-1) ?? document;
    // Closing tags carry a name too, so this test comes first. It closes the innermost element
    // without comparing names.
    if (closing) open.pop();
    else if (name) {
      const child = element(name, rest);
      parent.children.push(child);
      if (!rest!.endsWith('/')) open.push(child);
    } else parent.textContent += data ?? decoded(text ?? '');
  }
  // Null or empty input gives the unnamed document, which has no children.
  return document.children[0] ?? document;
}
