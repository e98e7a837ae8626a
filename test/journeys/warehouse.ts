/*
 * Finds one piece of equipment in the warehouse by touch alone. Its position is worked out from
 * the client's bag records before the window opens; the list is then swiped until the cell at that
 * position can be tapped.
 */
import { BAG, WORN } from '#server/bag/goods';
import { listTab, NO_FILTERS } from '@/bag/warehouse/listing';
import { GameService } from '@/core/services/GameService';
import { stage } from '@/engine/stage';
import { pass, until } from '../kit/scenes';
import { tapPoint } from '../kit/screen';
import { canTap, press } from './moves';

const EQUIPMENT_TAB = 1;
const LIST = 'CangKuWin/list';
/**
 * One swipe drags the list by 8 × 25 = 200 pixels.
 */
const SWIPE = { steps: 8, pixels: 25 };

async function swipeUp(): Promise<void> {
  const { x, y } = tapPoint(LIST);
  const at = (step: number) => y - step * SWIPE.pixels;
  stage.touch('begin', 1, x, y);
  for (let step = 1; step <= SWIPE.steps; step++) {
    stage.touch('move', 1, x, at(step));
    await pass(33);
  }
  // A finger that rests before it lifts doesn't fling the list.
  await pass(300);
  stage.touch('end', 1, x, at(SWIPE.steps));
  await pass(500);
}

/** From the hub into the warehouse, and a tap on that piece of equipment. */
export async function inspectInWarehouse(uid: number): Promise<void> {
  const goods = [WORN, BAG].flatMap((page) => GameService.bag.records(page));
  // The index counts within the unfiltered equipment tab, so it names the right cell only while
  // the window shows that tab without filters.
  const place = listTab(goods, EQUIPMENT_TAB, NO_FILTERS, new Set()).findIndex(({ id }) => id === uid);
  await press('NewMainCity/baseSystem/list/cangku');
  await until(() => canTap(LIST), 'the warehouse shows');
  await pass(700);
  const cell = `${LIST}/#${place}`;
  // Cells further down can't be tapped until they are scrolled into view. After 20 swipes, 4000
  // pixels of dragging, the press is tried anyway.
  for (let swipes = 0; !canTap(cell) && swipes < 20; swipes++) await swipeUp();
  await press(cell);
  await pass(700);
}
