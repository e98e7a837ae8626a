const SYMBOLS = /[ !-/:-@[-`{-~！￥…（）—【】｛｝；‘：“”，。《》？～]/;

/** Tests texts that players choose against the banned words, and masks those. */
export class FilterWordConfig {
  filter_words: readonly string[] | null = null;
  /** Marks that would break a line where the text is shown. */
  readonly lineSpaList: readonly string[] = ['\\n', '\\r', '<br>'];

  parseData(words: readonly string[]): void {
    this.filter_words = words;
  }

  /** True for a text that is refused. */
  isFilter(text: string): boolean {
    if (!this.filter_words) {
      console.log('isFilter ~~~~~~~null');
      return false;
    }
    return [...this.lineSpaList, ...this.filter_words].some((word) => word !== '' && text.includes(word));
  }

  /** The text with one asterisk for every banned word. */
  changeFilter(text: string): string {
    if (!this.filter_words) {
      console.log('!~change filter~~~null');
      return text;
    }
    const plain = text.replaceAll('\\', '');
    const start = text && this.filter_words.includes(text) ? plain.replaceAll(text, '*') : plain;
    return this.filter_words.reduce((result, word) => (word ? result.replaceAll(word, '*') : result), start);
  }

  containsSpecialSymbols(text: string): boolean {
    return SYMBOLS.test(text);
  }
}
