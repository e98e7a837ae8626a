/*
 * Lays out a framed main screen, a page with a scrolling list, and the row which that list
 * repeats.
 */
import { button, frameA, label, panel, screen } from '#content/ui/kit';
import { component, definePackage, list } from '@/engine/ui/author';

/**
 * The list finds its item by the key `row`, so both change together.
 */
const titles = definePackage('titles', {
  row: component([1040, 90], {
    bg: panel([0, 0, 1040, 84], 'plain'),
    name: label([24, 16, 700, 52]),
    btn_buy: button([850, 12, 170, 60], '购买'),
  }),
  page: component([1084, 616], { list: list([22, 10, 1040, 596], { item: 'row', scroll: 'vertical' }) }),
  main: screen({ bg: frameA() }),
});
export default titles;

declare module '@/engine/ui/view' {
  interface UIPackages {
    titles: typeof titles;
  }
}
