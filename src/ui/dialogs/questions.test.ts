/*
 * Puts questions to four dialogs and checks what comes back: which callback runs, with which
 * `this` and arguments, and whether the dialog is gone. The callbacks of `owner` write their
 * answers into `said`, which is emptied before each test. A question goes through `open`, which
 * asks, wires, shows and lets 200 ms pass; `alert`, `prompt`, `portal` and `item` do so with a new
 * dialog. Answers come from `tap`, a click on a named button, or from `touch`, a finger that can
 * also miss the panel.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import common from '#content/ui/common';
import { loadSampleTables } from '#test/kit/tables';
import '@/bag';
import '@/core/player';
import { DefConst } from '@/core/const/DefConst';
import { provide, type Registry } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { ManualClock, setClock } from '@/engine/clock';
import { stage } from '@/engine/stage';
import { type UIButton, type UIComponent, UIPackage, type UIWindow } from '@/engine/ui';
import { Alert } from './Alert';
import { AlertTip } from './AlertTip';
import { AlertWupin } from './AlertWupin';
import { PortalTip } from './PortalTip';

/**
 * Set here already, since the first `beforeEach` reads the time of the clock before it.
 */
let clock = new ManualClock();
/**
 * One entry for each answer: its name, whether `this` was `owner`, then the arguments.
 */
const said: unknown[][] = [];
const owner = {
  yes(...args: unknown[]) {
    said.push(['yes', this === owner, ...args]);
  },
  no(...args: unknown[]) {
    said.push(['no', this === owner, ...args]);
  },
};
type Answers = [typeof owner.yes, typeof owner.no, unknown[] | null, object];
/**
 * The four arguments that end the calls below: both callbacks, the arguments for them, and the
 * object to call them on.
 */
const answers = (params: unknown[] | null): Answers => [owner.yes, owner.no, params, owner];

beforeEach(async () => {
  for (const level of ['log', 'warn'] as const) vi.spyOn(console, level).mockImplementation(() => {});
  // The finger has rested since the test before.
  const begin = clock.now + 1000;
  clock = setClock(new ManualClock());
  clock.advance(begin);
  await stage.init({ headless: true });
  UIPackage.add(common, () => null);
  loadSampleTables();
  // The list outlives a dialog, so a box ticked in one test would still count in the next.
  DefConst.ALERT_LIST.fill(false);
  said.length = 0;
});

type Dialog = UIWindow & { initEvent(): void; stopEvent(): void };

function open<D extends Dialog>(dialog: D, ask: (dialog: D) => void): D {
  ask(dialog);
  dialog.initEvent();
  dialog.show();
  clock.advance(200);
  return dialog;
}
/**
 * Looks in the last child of the content pane; what lies beneath that isn't searched.
 */
const part = <T = UIButton>(dialog: Dialog, name: string): T =>
  dialog.contentPane!.childAt<UIComponent>(dialog.contentPane!.numChildren - 1)!.getChild(name) as T;
const tap = (dialog: Dialog, name: string) => part(dialog, name).fireClick();
/** A finger at that point of the stage. */
function touch(x: number, y: number): void {
  clock.advance(400);
  stage.touch('begin', 1, x, y);
  stage.touch('end', 1, x, y);
}

const alert = (params: unknown[] | null, kind = 0) =>
  open(new Alert(), (on) => on.showMessage2(kind, '?', '', '', '', ...answers(params)));
const prompt = (params: unknown[] | null) =>
  open(new AlertTip(), (on) => on.showMessage3(0, '?', '', '', ...answers(params)));
const portal = (params: unknown[] | null, kind = 0) =>
  open(new PortalTip(), (on) => on.showMessage3(kind, '?', '', '', '', ...answers(params)));
const item = (params: unknown[] | null) =>
  open(new AlertWupin(), (on) => on.showMessage3(0, 1, '?', '', '', '', ...answers(params)));

// `beside` is what a touch outside the panel says: a no from two of the dialogs and nothing from
// the other two, though all four close.
test.each<[string, (params: unknown[] | null) => Dialog, yes: string, no: string, beside: unknown[][]]>([
  ['Alert', alert, 'btn1', 'btn2', []],
  ['AlertTip', prompt, 'n5', 'n6', [['no', true, 'b']]],
  ['PortalTip', portal, 'n14', 'n15', [['no', true, 'b']]],
  ['AlertWupin', item, 'btn1', 'btn2', []],
])('%s closes and hands its arguments over', (_, ask, yes, no, beside) => {
  vi.spyOn(GameService.myDetail, 'reqScript').mockImplementation(() => {});
  // Yes gets all the arguments and no just the second: from ['a', 'b'] yes gets both and no gets
  // 'b', while ['a'] leaves nothing for no.
  for (const params of [null, ['a'], ['a', 'b']]) {
    for (const name of [yes, no]) {
      const dialog = ask(params);
      tap(dialog, name);
      expect(dialog.isShowing).toBe(false);
      // The second click meets a closed dialog and must add nothing: 12 clicks make 6 answers.
      tap(dialog, name);
    }
  }
  // `splice` empties the log as it is read, so that the touch below is judged alone.
  expect(said.splice(0)).toEqual([
    ['yes', true],
    ['no', true],
    ['yes', true, 'a'],
    ['no', true],
    ['yes', true, 'a', 'b'],
    ['no', true, 'b'],
  ]);
  const dialog = ask(['a', 'b']);
  touch(20, 20);
  expect([dialog.isShowing, said]).toEqual([false, beside]);
});

test('a tap on the panel itself answers nothing', () => {
  // Kind 2 starts locked, so even its yes button can be touched without an answer.
  for (const dialog of [alert(null), portal(null, 2)]) {
    touch(640, 300);
    // The locked button.
    if (dialog instanceof PortalTip) touch(820, 490);
    expect(dialog.isShowing).toBe(true);
    // No answer has closed the dialog, so it is taken away by hand.
    dialog.stopEvent();
    dialog.hide();
  }
  expect(said).toEqual([]);
});

test('an answer may ask the next question in the same dialog', () => {
  vi.spyOn(GameService.myDetail, 'reqScript').mockImplementation(() => {});
  const dialog = new AlertWupin();
  const ask = (then: () => void) => open(dialog, (on) => on.showMessage3(1, 0, '?', '', '', '', then));
  // The first yes asks again from inside its own callback. The dialog has to be closed before the
  // callback runs, or the new question would vanish along with the old one.
  ask(() => ask(owner.yes));
  tap(dialog, 'btn1');
  expect([dialog.isShowing, said]).toEqual([true, []]);
  tap(dialog, 'btn1');
  // No owner was passed along, so the answers are counted and not compared with an entry.
  expect([dialog.isShowing, said.length]).toEqual([false, 1]);
});

// A tick counts together with a yes, not with a no. The list has 25 places, so 24 is the last kind
// with a box and 25 the first without.
test.each([
  [24, 'btn1', true, true],
  [24, 'btn2', true, false],
  [24, 'btn1', false, false],
  [25, 'btn1', false, false],
])('question %s answered with %s, ticked: %s, is not asked again: %s', (kind, button, ticked, remembered) => {
  const dialog = alert(null, kind);
  expect(part(dialog, 'n17').isShown).toBe(kind < DefConst.ALERT_LIST.length);
  if (ticked) tap(dialog, 'n17');
  tap(dialog, button);
  expect(DefConst.ALERT_LIST.indexOf(true)).toBe(remembered ? kind : -1);
  // An answer stored for kind 25 would have made the list longer.
  expect(DefConst.ALERT_LIST).toHaveLength(25);
});

test('two kinds are also saved with the player, even without a callback', () => {
  const saved = vi.spyOn(GameService.myDetail, 'reqSet').mockImplementation(() => {});
  for (const kind of [DefConst.GEM_AUTO_INLAY, DefConst.GEM_AUTO_UNLOAD, DefConst.OTHER_ALERT]) {
    // No callbacks are given, and yes still has to save the tick. The first two kinds reach
    // `reqSet`, the third doesn't, and none of the three leaves a tick in the list.
    const dialog = open(new Alert(), (on) => on.showMessage2(kind, '?'));
    tap(dialog, 'n17');
    tap(dialog, 'btn1');
  }
  expect(saved.mock.calls).toEqual([
    [19, 1],
    [20, 1],
  ]);
  expect(DefConst.ALERT_LIST).not.toContain(true);
});

test('an empty title leaves the one of the question before', () => {
  const dialog = open(new Alert(), (on) => on.showMessage2(0, '?', '', '前往', '以后'));
  // An empty caption means no change: yes keeps 前往, while no turns from 以后 into 不.
  dialog.showMessage2(0, '?', '', '', '不');
  expect([part(dialog, 'btn1').text, part(dialog, 'btn2').text]).toEqual(['前往', '不']);
});

test('what has one button answers with it, and without arguments beside it', () => {
  // One dialog is asked three times, so a wiring left over from an earlier round would show as an
  // extra answer.
  const dialog = new AlertTip();
  const ask = () => {
    dialog.initEvent();
    dialog.showMessage5(0, '?', '好', owner.yes, [1, 2], owner, 1);
    dialog.show();
    clock.advance(200);
  };
  ask();
  expect(['n5', 'n6', 'n15', 'n11'].map((name) => part(dialog, name).visible)).toEqual([false, false, true, true]);
  // The button hands over 1 and 2. The touch beside the panel and the close button say yes as
  // well, but without arguments.
  tap(dialog, 'n15');
  ask();
  touch(20, 20);
  ask();
  part<UIComponent>(dialog, 'n11').getChild<UIButton>('btn_close')!.fireClick();
  expect(said).toEqual([
    ['yes', true, 1, 2],
    ['yes', true],
    ['yes', true],
  ]);
});

test('what has no way back is locked for 5 s and asks twice', () => {
  const dialog = portal(null, 2);
  const button = part(dialog, 'n14');
  const hint = part(dialog, 'n21');
  // A set keeps the order of arrival, so a number that is skipped or comes out of turn fails the
  // comparison below.
  const seen = new Set([hint.text]);
  // `open` has let 200 ms pass, so these looks fall at 1200, 2200, 3200 and 4200 ms, while the
  // hint goes from 4 down to 1. One more second leads to 5200 ms, past the lock.
  for (let i = 0; i < 4; i++) {
    clock.advance(1000);
    seen.add(hint.text);
    expect(button.enabled).toBe(false);
  }
  expect([...seen]).toEqual([5, 4, 3, 2, 1].map((n) => `${n}秒后可以操作`));
  clock.advance(1000);
  expect([button.enabled, hint.visible]).toEqual([true, false]);
  // A double tap hasn't read the warning.
  const { x, y } = button.localToRoot(button.width / 2, button.height / 2);
  clock.advance(400);
  // Both taps come at the same moment: the first makes the button ask again, and the second is too
  // early to confirm. The touch further down comes 400 ms later and counts.
  for (const phase of ['begin', 'end', 'begin', 'end'] as const) stage.touch(phase, 1, x, y);
  expect([dialog.isShowing, said]).toEqual([true, []]);
  touch(x, y);
  expect([dialog.isShowing, said]).toEqual([false, [['yes', true]]]);
});

test('a lock that was closed leaves the next question with a live button', () => {
  const dialog = portal(null, 2);
  tap(dialog, 'n15');
  // The no that closed the locked question is of no interest here.
  said.length = 0;
  open(dialog, (on) => on.showIconMessage('1', '2', 'icon.png', '好', '不', ...answers(null)));
  // Longer than the 5 s of the old lock, whose countdown must not reach into this question. One
  // click is enough for yes now, as this question doesn't ask twice.
  clock.advance(6000);
  expect(part(dialog, 'n6').visible).toBe(false);
  tap(dialog, 'n14');
  expect(said).toEqual([['yes', true]]);
  clock.advance(200);
  // Neither question may leave a timer behind.
  expect(clock.pending.timers).toBe(0);
});

test('a question about an item shows it, and its tip at a tap', () => {
  vi.spyOn(GameService.myDetail, 'reqScript').mockImplementation(() => {});
  const tips: unknown[][] = [];
  const loader = { showItemTips: (...args: unknown[]) => tips.push(args) };
  // Replaces the loader in the registry, so that a request for an item's tip lands in `tips`.
  provide({ LoadModuleManager: { getInstance: () => loader } } as unknown as Partial<Registry>);
  const dialog = item(null);
  const cell = part<UIButton>(dialog, 'n21');
  expect(cell.getChild('n6')!.text).toBe('20');
  cell.fireClick();
  // Item 1 is passed on as entry 210002 with a count of 20, and asking for its tip closes the
  // question.
  expect([tips, dialog.isShowing]).toEqual([[[1, { entry: 210002, num: 20 }, -1]], false]);
  // For number 99 the count stays empty and the cell opens no tip, so `tips` still has one entry.
  // Number 0 hides the cell altogether.
  open(dialog, (on) => on.showMessage3(1, 99, '?'));
  cell.fireClick();
  expect([cell.getChild('n6')!.text, tips.length, part(dialog, 'n17').isShown]).toEqual(['', 1, false]);
  open(dialog, (on) => on.showMessage3(1, 0, '?'));
  expect(cell.visible).toBe(false);
});
