import { random } from '@/engine/random';
import { GetTextUtil } from './GetTextUtil';
import { NumberTexts } from './NumberTexts';

const PARAMETERS = ['X', 'Y', 'Z', 'C'];

/** Turns numbers, durations, dates and parameters into the texts that windows show. */
export class StringUtil extends NumberTexts {
  /** Fills "{0}", "{1}" and so on. */
  static replaceAll(template: string, ...values: readonly unknown[]): string {
    return GetTextUtil.replaceAll(template, ...values);
  }

  /**
   * A skill description for a level: each "base;growth" of the parameters, in hundredths, takes the place of X, Y, Z
   * and C.
   */
  static makeSkillMsg(template: string, parameters: string, level: number): string {
    if (!template.includes('X')) return '';
    const values = parameters.split('|').filter((entry) => entry !== '');
    return PARAMETERS.slice(0, values.length).reduce((result, letter, i) => {
      const [base, growth] = values[i]!.split(';').map((part) => Number(part) / 100);
      const value = base! + (growth ?? 0) * level;
      return result.replace(letter, String(Number(value.toFixed(2))));
    }, template);
  }

  static trim(text: string): string {
    return text.trim();
  }

  static ltrim(text: string): string {
    return text.trimStart();
  }

  static rtrim(text: string): string {
    return text.trimEnd();
  }

  /** Takes white space away at both ends and around line feeds, and leaves one space of every other run of it. */
  static fulltrim(text: string): string {
    return text.replace(/(?:^|\n)\s+|\s+(?:$|\n)/g, '').replace(/\s+/g, ' ');
  }

  /** Turns the first written-out line feed into a real one. */
  static wrapLine(text: string): string {
    return text.replace('\\n', '\n');
  }

  /** The low byte of each character, which is all of it in ASCII. */
  static encodeText(text: string): Uint8Array {
    return Uint8Array.from({ length: text.length }, (_, i) => text.charCodeAt(i));
  }

  static uint8ArrayToBase64(bytes: Uint8Array): string {
    let binary = '';
    for (const byte of bytes) binary += String.fromCharCode(byte);
    return btoa(binary);
  }

  static base64ToUint8Array(text: string): Uint8Array {
    const plain = text.replace(/[^\w+/]|_/g, '');
    return StringUtil.encodeText(atob(plain.length % 4 === 1 ? plain.slice(0, -1) : plain));
  }

  static CopyArray<T>(list: readonly T[]): T[] {
    return list.slice();
  }

  /** Both ends are included and come half as often as what lies between them. */
  static getRandomNum(min: number, max: number): number {
    return min + Math.round(random() * (max - min));
  }

  /** With one decimal. */
  static getRan2(min: number, max: number): number {
    return Math.round((min + random() * (max - min)) * 10) / 10;
  }

  /** The id of one of the "id;weight" entries, by their weights; empty when none can be chosen. */
  static getRandomItem(entries: readonly string[]): string {
    const pairs = entries.map((entry) => entry.split(';'));
    const weight = (pair: readonly string[]) => Number.parseInt(pair[1] ?? '', 10);
    let left = random() * pairs.reduce((sum, pair) => sum + weight(pair), 0);
    return pairs.find((pair) => (left -= weight(pair)) <= 0)?.[0] ?? '';
  }

  static getStrResult(text: string): string {
    return StringUtil.getRandomItem(text.split('|').map((entry) => entry.trim()));
  }
}
