const ENTRY = /^[ \t\f\v]*(\w.*)$/s;

/** The table of "lang.xml": mostly times and offsets that drawing code looks up by key. */
export class FioLang {
  static configs: Record<string, string> = Object.create(null);
  static readonly reg = /\{(\d+)\}/g;

  /** Adds the entries of a file: one `key=value` a line; lines that begin otherwise are passed over. */
  static parseConfig(text: string): void {
    for (const line of text.split(/\r?\n/)) {
      const entry = ENTRY.exec(line)?.[1];
      if (entry === undefined) continue;
      const whole = entry
        .replaceAll('\\t', '\t')
        .replace(/\[color#([0-9a-f]+)\]/gi, "<font color='#$1'>")
        .replace(/\[color\]/gi, '</font>')
        .replace(/\\[nr]/g, '\n');
      const at = whole.indexOf('=');
      FioLang.configs[at < 0 ? whole : whole.slice(0, at)] = at < 0 ? '' : whole.slice(at + 1);
    }
  }

  /** The value with its placeholders filled; empty for a key that isn't there. */
  static getLang(key: string, ...values: readonly unknown[]): string {
    const value = FioLang.configs[key] ?? '';
    if (!values.length) return value;
    return value.replace(FioLang.reg, (_, index: string) => String(values[Number(index)] ?? ''));
  }

  static toLinkText(text: string, ...values: readonly unknown[]): string {
    return `<a href="event:${values.join(',')}">${text}</a>`;
  }

  static toColor(text: string, color: number): string {
    return `<font color="#${FioLang.uintToString(color)}">${text}</font>`;
  }

  /** At least six hexadecimal digits. */
  static uintToString(color: number): string {
    return color.toString(16).padStart(6, '0');
  }

  /** Each character in a colour of its own, running from one colour to the other. */
  static toMultiColor(text: string, start = 0xff0000, end = 0xffff00): string {
    const from = FioLang.numberToRGB(start);
    const to = FioLang.numberToRGB(end);
    const steps = Math.max(1, text.length - 1);
    return text
      .split('')
      .map((char, i) => {
        const [red, green, blue] = from.map((value, c) => value + ((to[c]! - value) / steps) * i);
        return FioLang.toColor(char, FioLang.RGBToNumber(red!, green!, blue!));
      })
      .join('');
  }

  static numberToRGB(color: number): [red: number, green: number, blue: number] {
    return [color >> 16, (color >> 8) & 255, color & 255];
  }

  static RGBToNumber(red: number, green: number, blue: number): number {
    return (red << 16) | (green << 8) | blue;
  }
}
