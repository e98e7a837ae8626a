import { Dispatcher } from '../events';

/** A named set of pages; children show, move and change by its selected page. Raises `Ev.CHANGE`. */
export declare class Controller extends Dispatcher {
  readonly name: string;
  readonly pageCount: number;
  selectedIndex: number;
  selectedPage: string;
  readonly previousIndex: number;
  /** Selects without raising `Ev.CHANGE`. */
  setSelectedIndex(index: number): void;
  hasPage(name: string): boolean;
}
