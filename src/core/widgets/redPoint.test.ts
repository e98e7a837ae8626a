/*
 * Checks where `ItemCells.addredPoint` puts the dot, on a button without a parent and on a row
 * inside a scrolling list.
 */
import { beforeAll, expect, test } from 'vitest';
import { stage } from '@/engine/stage';
import { UIComponent, type UILoader } from '@/engine/ui';
import { ItemCells } from './ItemCells';

beforeAll(() => stage.init({ headless: true }));

const pointOf = (component: UIComponent) => component.getChild<UILoader>('red_p')!;

// At a width of 120 the dot, 30 wide, gets x = 120 - 30 + 4 = 94, so its right edge lies at 124, 4
// beyond the button.
test.each([120, 300])('a red point sticks out of the upper right corner of a button %i wide', (width) => {
  const button = new UIComponent();
  button.setUISize(width, 60);
  ItemCells.addredPoint(button, true);
  const { x, y, width: size } = pointOf(button);
  expect([x + size - width, y]).toEqual([4, -6]);
  ItemCells.addredPoint(button, false);
  // Hiding leaves the dot among the children, so it is still found here.
  expect(pointOf(button).visible).toBe(false);
});

/** As lists do. */
class Scrolling extends UIComponent {
  constructor() {
    super();
    this.makeScroll('vertical');
  }
}

test('the point of a row that scrolls stays within it', () => {
  const list = new Scrolling();
  const row = new UIComponent();
  row.setUISize(200, 80);
  // The row must be in the list before the dot is placed, as `addredPoint` looks for the parent's
  // scroll pane on each call. Here x = 200 - 30 = 170.
  list.addChild(row);
  ItemCells.addredPoint(row, true);
  const { x, y, width } = pointOf(row);
  expect([x + width, y]).toEqual([200, 0]);
});
