import type { RedPoint } from '@/core/const/DefConst';
import { type Provided, provide } from '@/core/registry';
import type { TabSubClass } from '@/ui/windows/TabPanel';

/** A tab that the server switches on, of the activity window or a festival box. */
export class PanelMessage<Page = TabSubClass> {
  /** The item that pays a draw of the box that the server fills. */
  static key_cost_1 = 0;
  /** Its place among the tabs; undefined for a page that the table lacks. */
  sort: number | undefined;
  /** Codes of the currencies that the window shows with it. */
  currencyArr: readonly number[] = [];

  constructor(
    readonly cls: Page | undefined,
    /** Its number in the server's list (2037). */
    readonly id: number,
    public name: string | null,
    readonly isShow: boolean,
    /** The package of its pictures. */
    readonly tag: string,
    readonly redPoint: readonly RedPoint[],
  ) {}
}

const classes = provide({ PanelMessage });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
