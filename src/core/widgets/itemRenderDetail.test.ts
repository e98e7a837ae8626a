import { expect, test } from 'vitest';
import type { UIList } from '@/engine/ui';
import { itemRenderDetail } from './itemRenderDetail';

/** A list that draws its rows when their number is set. */
class Rows {
  private renderer: ((index: number, item: never) => void) | null = null;
  private owner: object | null = null;
  private count = 0;
  setRenderer(renderer: Rows['renderer'], owner: object | null = null) {
    this.renderer = renderer;
    this.owner = owner;
  }
  get numItems() {
    return this.count;
  }
  set numItems(count: number) {
    this.count = count;
    // Draws nothing without a renderer, as after `destroy` has set it to null.
    for (let i = 0; i < count; i++) this.renderer?.call(this.owner, i, `row${i}` as never);
  }
}

test('one handler draws the inner lists of all rows', () => {
  const drawn: unknown[] = [];
  const owner = {};
  function draw(this: unknown, key: string, index: number, item: unknown) {
    drawn.push([this === owner, key, index, item]);
  }
  const list = new Rows();
  const adapter = itemRenderDetail.create<string>();
  adapter.reset('rule7', list as unknown as UIList, draw, owner);
  adapter.setItemNum('2');
  expect(drawn).toEqual([
    [true, 'rule7', 0, 'row0'],
    [true, 'rule7', 1, 'row1'],
  ]);
  // Text that is no number becomes NaN, which `setItemNum` turns into 0.
  adapter.setItemNum('二');
  expect(list.numItems).toBe(0);
  adapter.setItemNum(3);
  drawn.length = 0;
  // The second call finds no list and must not put the adapter into the pool twice, or two callers
  // could get the same one.
  adapter.destroy();
  adapter.destroy();
  list.numItems = 1;
  expect([drawn, itemRenderDetail.poolFree.length]).toEqual([[], 1]);
  expect(itemRenderDetail.create()).toBe(adapter);
});
