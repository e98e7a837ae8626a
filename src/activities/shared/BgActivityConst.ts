import { type Provided, provide } from '@/core/registry';

/** The window of the server's activities, and the numbers of its pages in the server's list (2037). */
export class BgActivityConst {
  /** Its UI package, and the module key that opens it on a page. */
  static readonly NAME_PACKAGE_BGACTIVITY = 'huodong_new';
  static readonly PAGE_1 = 1;
  static readonly PAGE_2 = 2;
  static readonly PAGE_3 = 3;
  static readonly PAGE_5 = 5;
  static readonly PAGE_6 = 6;
  static readonly PAGE_7 = 7;
  static readonly PAGE_8 = 8;
  static readonly PAGE_9 = 9;
  static readonly PAGE_10 = 10;
  static readonly PAGE_11 = 11;
  static readonly PAGE_12 = 12;
  static readonly PAGE_13 = 13;
  static readonly PAGE_14 = 14;
  /** Shows the city's button whatever the server has switched on. */
  static readonly DEBUG_TEST: boolean = false;
}

const classes = provide({ BgActivityConst });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
