/** The values that a pop-up shows; setting one calls its view function at once. */
export class DataHolder<Values extends object> {
  private values: Partial<Values> = {};
  private views: { [K in keyof Values]?: (value: Values[K]) => void } = {};

  get<K extends keyof Values>(key: K): Values[K] | undefined {
    return this.values[key];
  }

  set(values: Partial<Values>): void {
    Object.assign(this.values, values);
    for (const key of Object.keys(values) as (keyof Values)[]) this.views[key]?.(values[key]!);
  }

  bind(views: { [K in keyof Values]?: (value: Values[K]) => void }): void {
    this.views = views;
  }

  clear(): void {
    this.values = {};
    this.views = {};
  }
}
