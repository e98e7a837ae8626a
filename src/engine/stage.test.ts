/*
 * Feeds touches, mouse moves and the wheel into the shared stage by coordinates, without a
 * renderer, and compares who heard what as lines of text in `log`. The clock, the stage and its
 * touch pipeline outlive a single test; the root's children and the log are renewed before each
 * one. The scale test makes a stage of its own, so the shared one keeps its size.
 */
import { Container, Graphics, Rectangle, Sprite, Texture } from 'pixi.js';
import { beforeEach, expect, test } from 'vitest';
import { ManualClock, setClock } from './clock';
import { Ev, listen } from './events';
import { Stage, stage, type TouchInfo, type WheelInfo } from './stage';

const TOUCHES = [Ev.TOUCH_BEGIN, Ev.TOUCH_MOVE, Ev.TOUCH_END, Ev.TOUCH_CANCEL, Ev.TAP];

const clock = setClock(new ManualClock());
/** What the finger rests between two taps that mean different things. */
const REST = 400;

let log: string[] = [];

function box(name: string, x: number, y: number, width: number, height: number): Container {
  const made = new Container({ label: name, x, y, hitArea: new Rectangle(0, 0, width, height), eventMode: 'static' });
  for (const type of TOUCHES) {
    // The text is built during the call because the record is reused: who heard it, the type
    // without its first three characters, and the object that was hit.
    listen(made, type, (touch: TouchInfo) => log.push(`${name} ${touch.type.slice(3)} ${touch.target.label}`));
  }
  return made;
}

beforeEach(() => {
  clock.advance(REST);
  stage.root.removeChildren();
  log = [];
});

test('touches bubble from the object they began on, wherever the finger goes', () => {
  const panel = stage.root.addChild(box('panel', 100, 100, 400, 400));
  panel.addChild(box('button', 10, 10, 50, 50));
  const seen: TouchInfo[] = [];
  listen(stage, Ev.TOUCH_MOVE, (touch: TouchInfo) => seen.push({ ...touch }), stage);
  stage.touch('begin', 7, 120, 120);
  // The button covers 110 to 160 both ways, so this point lies outside it and the panel. Both
  // still hear it, as the path was fixed at the begin; ending out here also means no tap.
  stage.touch('move', 7, 900, 50);
  stage.touch('end', 7, 900, 50);
  expect(log).toEqual([
    'button begin button',
    'panel begin button',
    'button move button',
    'panel move button',
    'button end button',
    'panel end button',
  ]);
  expect(seen).toMatchObject([{ touchId: 7, stageX: 900, stageY: 50 }]);
});

test('a tap needs both ends in the innermost object that listens for taps', () => {
  const panel = stage.root.addChild(box('panel', 0, 0, 400, 400));
  const button = panel.addChild(box('button', 10, 10, 100, 50));
  const icon = button.addChild(
    new Container({ label: 'icon', eventMode: 'static', hitArea: new Rectangle(0, 0, 40, 50) }),
  );
  const taps = () => log.filter((line) => line.includes('tap')).map((line) => line.split(' ')[0]);
  const drag = (fromX: number, toX: number) => {
    log = [];
    clock.advance(REST);
    stage.touch('begin', 1, fromX, 30);
    stage.touch('end', 1, toX, 30);
    return taps();
  };
  // The icon has no tap listener, so the button owns the tap: 90 is past the icon's edge at 50 but
  // within the button's at 110.
  expect(drag(20, 90)).toEqual(['button', 'panel']);
  // At 200 there is only the panel: a tap that has left its owner is lost for the panel too.
  expect(drag(20, 200)).toEqual([]);
  expect(drag(200, 20)).toEqual(['panel']);
  listen(button, Ev.TAP, (touch: TouchInfo) => touch.stopPropagation());
  expect(drag(20, 20)).toEqual(['button']);
  icon.destroy();
  button.visible = false;
  expect(drag(20, 20)).toEqual(['panel']);
});

test('a claimed touch is cancelled below, heard by capture listeners, and never taps', () => {
  const list = stage.root.addChild(box('list', 0, 0, 400, 400));
  list.addChild(box('row', 0, 0, 400, 50));
  const pane = {};
  const other = {};
  const moves: string[] = [];
  const follow = (touch: TouchInfo) => {
    moves.push(touch.type.slice(3));
    // The claim sends the cancel to row and list at once, in the middle of this move, which then
    // no longer reaches them.
    if (touch.stageY > 20) expect(stage.claimTouch(touch.touchId, pane)).toBe(true);
  };
  for (const type of [Ev.TOUCH_MOVE, Ev.TOUCH_END]) stage.capture(type, follow, pane);
  stage.touch('begin', 1, 10, 10);
  stage.touch('move', 1, 10, 30);
  expect(stage.claimTouch(1, other)).toBe(false);
  stage.touch('move', 1, 10, 12);
  stage.touch('end', 1, 10, 10);
  // These listeners belong to the shared stage, so clearing the root's children would leave them
  // in place for later tests.
  for (const type of [Ev.TOUCH_MOVE, Ev.TOUCH_END]) stage.uncapture(type, follow, pane);
  expect(moves).toEqual(['move', 'move', 'end']);
  expect(log).toEqual(['row begin row', 'list begin row', 'row cancel row', 'list cancel row']);
  // A new touch under the same id starts unclaimed, so it can tap.
  stage.touch('begin', 1, 10, 10);
  stage.touch('end', 1, 10, 10);
  expect(log.at(-1)).toBe('list tap row');
});

test('two fingers are told apart, a third one waits until one is lifted', () => {
  stage.root.addChild(box('left', 0, 0, 100, 100));
  stage.root.addChild(box('right', 200, 0, 100, 100));
  stage.touch('begin', 1, 10, 10);
  stage.touch('begin', 2, 210, 10);
  // It lies over the left box, but two fingers are already down: the begin is dropped, and its end
  // finds no touch to finish.
  stage.touch('begin', 3, 10, 10);
  stage.touch('end', 3, 10, 10);
  stage.touch('end', 1, 10, 10);
  stage.touch('cancel', 2, 210, 10);
  expect(log).toEqual(['left begin left', 'right begin right', 'left end left', 'left tap left', 'right cancel right']);
});

test('a list may exchange the pressed row: those around it still hear the end', () => {
  const list = stage.root.addChild(box('list', 0, 0, 400, 400));
  const row = list.addChild(box('row', 0, 0, 400, 50));
  stage.touch('begin', 1, 10, 10);
  // The path kept from the begin still holds the row: a destroyed node is passed over, its list is
  // not. A destroyed target also rules out the tap.
  row.destroy();
  stage.touch('end', 1, 10, 300);
  expect(log.slice(2)).toEqual(['list end row']);
});

test('a mouse rolls over and out, the wheel bubbles', () => {
  const panel = stage.root.addChild(box('panel', 0, 0, 400, 400));
  const button = panel.addChild(box('button', 10, 10, 50, 50));
  for (const one of [panel, button]) {
    listen(one, Ev.ROLL_OVER, () => log.push(`over ${one.label}`));
    listen(one, Ev.ROLL_OUT, () => log.push(`out ${one.label}`));
  }
  stage.touch('move', 1, 20, 20);
  stage.touch('move', 1, 21, 21);
  stage.touch('move', 1, 200, 200);
  expect(log).toEqual(['over button', 'over panel', 'out button']);
  listen(panel, Ev.WHEEL, (wheel: WheelInfo) => log.push(`${wheel.target.label} ${wheel.deltaY}`));
  stage.wheel(20, 20, 0, 100);
  expect(log.at(-1)).toBe('button 100');
});

test('hits follow the drawing package: order, modes, masks, turned and scaled parents, without a drawn frame', () => {
  const back = stage.root.addChild(box('back', 0, 0, 1280, 720));
  const turned = stage.root.addChild(new Container({ x: 500, y: 100, angle: 90, scale: 2 }));
  const picture = turned.addChild(new Sprite({ texture: Texture.WHITE, width: 50, height: 10, eventMode: 'static' }));
  const at = (x: number, y: number) => stage.hitTest(x, y);
  // Turned by 90° and doubled, a local point (x, y) lands at (500 - 2y, 100 + 2x). The 50 × 10
  // sprite thus covers 480 to 500 across and 100 to 200 down, and 510 misses it.
  expect(at(490, 190)).toBe(picture);
  expect(at(510, 190)).toBe(back);
  turned.eventMode = 'none';
  expect(at(490, 190)).toBe(back);

  const button = stage.root.addChild(new Container({ eventMode: 'static', label: 'button' }));
  button.addChild(new Sprite({ texture: Texture.WHITE, width: 100, height: 100 }));
  expect(at(50, 50)).toBe(button);
  const mask = button.addChild(new Graphics().rect(0, 0, 40, 100).fill(0xffffff));
  button.mask = mask;
  expect(at(50, 50)).toBe(back);
  expect(at(30, 50)).toBe(button);
});

test('objects hear when they or those around them come onto the stage or leave it, once each', () => {
  const window = new Container({ label: 'window' });
  const page = window.addChild(new Container({ label: 'page' }));
  const cell = page.addChild(new Container({ label: 'cell' }));
  for (const one of [window, cell]) {
    listen(one, Ev.ADDED_TO_STAGE, () => log.push(`+${one.label}`));
    listen(one, Ev.REMOVED_FROM_STAGE, () => log.push(`-${one.label}`));
  }
  const layer = new Container();
  layer.addChild(window);
  expect(log).toEqual([]);
  stage.root.addChild(layer);
  // `splice(0)` also empties the log, so the next check sees only what the next step causes.
  expect(log.splice(0)).toEqual(['+window', '+cell']);
  window.removeChild(page);
  expect(log.splice(0)).toEqual(['-cell']);
  layer.addChildAt(page, 0);
  expect(log.splice(0)).toEqual(['+cell']);
  layer.destroy({ children: true });
  expect(log.splice(0)).toEqual(['-window', '-cell']);
});

test('both scale modes fit the page, also one that stands upright', async () => {
  const wide = new Stage();
  await wide.init({ headless: true, width: 900, height: 400 });
  const corner = () => {
    const { x, y } = wide.pageMatrix.apply({ x: 0, y: 0 });
    return [wide.stageWidth, wide.stageHeight, Math.round(x), Math.round(y)];
  };
  // The scale is min(900 / 1280, 400 / 720) = 0.556, which makes the picture 711 wide and leaves
  // (900 - 711) / 2 = 94 on either side.
  expect(corner()).toEqual([1280, 720, 94, 0]);
  wide.scaleMode = 'fixedNarrow';
  // At the same scale the stage grows to 900 × 720 / 400 = 1620 instead of leaving bars.
  expect(corner()).toEqual([1620, 720, 0, 0]);
  wide.resize(400, 300);
  // Now the width is the tighter side: the scale is 400 / 1280 = 0.3125, and 300 / 0.3125 = 960.
  expect(corner()).toEqual([1280, 960, 0, 0]);
  await wide.init({ headless: true, width: 400, height: 900, orientation: 'landscape' });
  // Fitted as 900 × 400 and then turned: the 94 lie above the picture, and the stage's origin is
  // at the page's right edge. Without a scale mode, `init` has gone back to "showAll".
  expect(corner()).toEqual([1280, 720, 400, 94]);
});
