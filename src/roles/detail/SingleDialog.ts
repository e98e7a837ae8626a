/** Holds the one instance of a dialog: created on first use, and again after it was destroyed. */
export class SingleDialog<D extends { readonly disposed: boolean; destroy(): void }> {
  private instance: D | null = null;

  constructor(private readonly create: () => D) {}

  get(): D {
    if (!this.instance || this.instance.disposed) this.instance = this.create();
    return this.instance;
  }

  destroy(): void {
    this.instance?.destroy();
    this.instance = null;
  }
}
