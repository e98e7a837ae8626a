import { Dispatcher, Ev } from '../events';

/** A named set of pages; children show, move and change by its selected page. Raises `Ev.CHANGE`. */
export class Controller extends Dispatcher {
  /** The page selected before. */
  previousIndex = -1;
  private index = 0;

  /** `applied` puts the selected page into effect, before anybody hears of the change. */
  constructor(
    readonly name: string,
    private readonly pages: readonly string[],
    private readonly applied: (controller: Controller) => void,
  ) {
    super();
  }

  get selectedIndex(): number {
    return this.index;
  }

  set selectedIndex(value: number) {
    if (this.select(value)) this.emit(Ev.CHANGE, this);
  }

  get selectedPage(): string {
    return this.pages[this.index] ?? '';
  }

  /** A page that isn't there changes nothing. */
  set selectedPage(name: string) {
    this.selectedIndex = this.pages.indexOf(name);
  }

  /** Selects without raising `Ev.CHANGE`. */
  setSelectedIndex(index: number): void {
    this.select(index);
  }

  hasPage(name: string): boolean {
    return this.pages.includes(name);
  }

  /** Whether the selected page is the one of that name or index. */
  isOn(page: string | number): boolean {
    return typeof page === 'number' ? page === this.index : page === this.selectedPage;
  }

  private select(index: number): boolean {
    if (index === this.index || !(index >= 0 && index < this.pages.length)) return false;
    this.previousIndex = this.index;
    this.index = index;
    this.applied(this);
    return true;
  }
}
