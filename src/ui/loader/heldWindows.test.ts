/*
 * Checks how windows are kept, shown, hidden and destroyed through shortcuts that are declared as
 * a table. Two small window classes are entered in the registry, and holding turns the table into
 * methods that find them by name. The tests share these classes, but each makes its own Windows,
 * so no instance passes from one test to the next.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { type Provided, provide } from '@/core/registry';
import { ManualClock, setClock } from '@/engine/clock';
import { stage } from '@/engine/stage';
import { UIWindow } from '@/engine/ui';
import { GameWindowE } from '../windows/GameWindowE';
import { closeAccess, showAccess } from './HeldWindows';
import { destroys, destroysAll, gets, hides, holding, opens, shows } from './shortcuts/shortcut';

class Picker extends GameWindowE {
  chosen = 0;
  /**
   * Counts the runs of initEvent, which shows that a kept window is started again at each showing.
   */
  started = 0;

  setData(id: number): void {
    this.chosen = id;
  }

  override initEvent(): void {
    super.initEvent();
    this.started++;
  }
}

class Result extends Picker {}

const classes = provide({ Picker, Result });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}

class Windows extends holding({
  showPicker: opens({ window: 'Picker', order: 7 }),
  showPickerAt: opens({
    window: 'Picker',
    // Both functions get the arguments of the shortcut itself: showPickerAt(6, 12) puts the window
    // on order 6 and hands only 12 to setData.
    order: (order: number, _id: number) => order,
    calls: ['setData', 'initEvent', 'show'],
    args: (_order: number, id: number) => [id] as const,
  }),
  picker: gets('Picker'),
  hidePicker: hides('Picker'),
  closePicker: destroys('Picker'),
  showResult: opens({ window: 'Result', order: 8, outlives: true }),
  ask: opens({ window: 'Result', slot: 'question', order: 8, endsWithOpener: true }),
  isAsking: shows('question'),
  result: gets('Result'),
  destoryAll: destroysAll(),
}) {}

beforeEach(() => stage.init({ headless: true }));

test('a registry keeps one window of each kind, on the order of its last showing', () => {
  const windows = new Windows();
  // Nothing has been shown yet, so destroying must simply do nothing.
  windows.closePicker();
  windows.showPicker();
  const picker = windows.picker()!;
  expect([picker.isShowing, picker.started, picker.sortingOrder]).toEqual([true, 1, 7]);
  windows.hidePicker();
  windows.showPickerAt(6, 12);
  expect([windows.picker() === picker, picker.sortingOrder, picker.chosen, picker.started]).toEqual([true, 6, 12, 2]);
  windows.showResult();
  windows.destoryAll();
  // The second sweep finds the picker gone already and must not fail; the result stays, since its
  // row says that it outlives the sweep.
  windows.destoryAll();
  expect([windows.picker(), picker.disposed, windows.result()?.isShowing]).toEqual([null, true, true]);
});

/** Between two frames it goes on with each look, as in the browser. */
class RunningClock extends ManualClock {
  private looks = 0;

  /**
   * Each reading adds a hundredth, so two readings in a row never give the same time even though
   * the test has not advanced the clock.
   */
  override get now(): number {
    return super.now + ++this.looks / 100;
  }
}

test('a question closes with the window in which it was opened, but for one that has made way for it', async () => {
  const manual = setClock(new RunningClock());
  const windows = new Windows();
  const opener = new UIWindow();
  opener.setUISize(400, 400);
  opener.touchable = true;
  const later = () => manual.advance(1000);
  let act: () => void = () => {};
  opener.onClick(() => act(), null);
  // Shows the opener, then touches it at 200, 200, inside its 400 by 400 area, so that the steps
  // run within a real click. What is opened there can be traced to the tapped window.
  const tap = (steps: () => void) => {
    opener.show();
    later();
    act = steps;
    stage.touch('begin', 1, 200, 200);
    stage.touch('end', 1, 200, 200);
    later();
  };
  tap(() => windows.ask());
  expect(windows.isAsking()).toBe(true);
  opener.hide();
  expect(windows.isAsking()).toBe(false);

  const ask = () => windows.ask();
  const makeWay = () => opener.hide();
  // Here the opener hides in the same tap that asks. In either order the question must not be tied
  // to it, so showing and hiding the opener again leaves the question up.
  for (const [first, second] of [
    [ask, makeWay],
    [makeWay, ask],
  ] as const) {
    tap(() => {
      first();
      second();
    });
    opener.show();
    later();
    opener.hide();
    expect(windows.isAsking()).toBe(true);
  }

  // Asked without a tap, the question belongs to no opener, although one is in view.
  opener.show();
  windows.ask();
  later();
  opener.hide();
  expect(windows.isAsking()).toBe(true);
});

test('a window that has closed itself is made anew', () => {
  const first = showAccess(null, Picker);
  expect(showAccess(first, Picker)).toBe(first);
  first.destroy();
  const second = showAccess(first, Picker);
  expect([second === first, second.isShowing]).toEqual([false, true]);
  // closeAccess gives null in every case, also for a window that is closed already and for null,
  // so a caller can assign the result to its field.
  expect([closeAccess(second), closeAccess(second), closeAccess(null), second.disposed]).toEqual([
    null,
    null,
    null,
    true,
  ]);
});

test('a spy on a shortcut ends with the test that has set it', () => {
  const windows = new Windows();
  vi.spyOn(windows, 'showPicker').mockReturnValue();
  vi.restoreAllMocks();
  windows.showPicker();
  // If the stub were still in place, showPicker would open nothing and picker() would give null.
  expect(windows.picker()).not.toBeNull();
});
