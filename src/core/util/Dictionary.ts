/** Values by key. Whole-number keys come first, ascending, then the others as they were added; 1 and "1" are one key. */
export class Dictionary<T = unknown> {
  private dict: Record<string | number, T> = Object.create(null);

  add(key: string | number, value: T): void {
    this.dict[key] = value;
  }

  find(key: string | number): T | undefined {
    return this.dict[key];
  }

  remove(key: string | number): void {
    delete this.dict[key];
  }

  count(): number {
    return Object.keys(this.dict).length;
  }

  clear(): void {
    this.dict = Object.create(null);
  }

  has(key: string | number): boolean {
    return key in this.dict;
  }

  toString(): string {
    return Object.entries(this.dict)
      .map(([key, value]) => `${key}->${value}`)
      .join('\n');
  }

  /** Goes on until the callback answers a false value. */
  foreach(callback: (key: string, value: T) => unknown): void {
    Object.entries(this.dict).every(([key, value]) => callback(key, value));
  }
}
