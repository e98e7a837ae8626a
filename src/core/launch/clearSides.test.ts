/*
 * Checks where the parts of a view come to lie once its sides are cleared for a notch of 60 on a
 * stage of 1600 by 720. Each test fills a view first and calls clearSides then, because the edges
 * found at that moment decide how a child is treated. The inset sits in the launch record that all
 * tests share, so it is set back to 0 after each of them.
 */
import { afterEach, expect, test } from 'vitest';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { ManualClock, setClock } from '@/engine/clock';
import { Ev } from '@/engine/events';
import { stage } from '@/engine/stage';
import { UIComponent, UIGraph, UIList, UIObject, UIRoot } from '@/engine/ui';
import { clearSides } from './clearSides';

afterEach(() => {
  WebParamInfo.getInfo().screenTop = 0;
});

/** A view on a long screen with a notch. */
async function besideNotch(width: number): Promise<UIComponent> {
  await stage.init({ headless: true, width: 1600, height: 720 });
  stage.scaleMode = 'fixedNarrow';
  WebParamInfo.getInfo().screenTop = 60;
  const view = UIRoot.inst.addChild(new UIComponent()) as UIComponent;
  view.setUISize(width, 720);
  return view;
}

test('the rows of a list that is as wide as the screen come to rest beside a notch', async () => {
  const clock = setClock(new ManualClock());
  const view = await besideNotch(1600);
  const list = view.addChild(new UIList());
  list.setUISize(1600, 560);
  const row = list.addChild(new UIObject());
  clearSides(view);
  clock.advance(100);
  expect([list.x, list.width, row.x]).toEqual([0, 1600, 60]);
  view.dispose();
});

test('what lies on a scrolled landscape stays where it is painted', async () => {
  const view = await besideNotch(1600);
  const land = view.addChild(new UIComponent());
  land.setUISize(1600, 720);
  (land as unknown as { makeScroll(direction: string): void }).makeScroll('both');
  const node = land.addChild(new UIObject());
  node.setUISize(80, 80);
  node.setXY(260, 400);
  clearSides(view);
  // Inside a plain component that fills the view it would drift by 60, to 320; a scrolled
  // landscape is passed over with all that lies on it.
  expect(node.x).toBe(260);
  view.dispose();
});

test('beside a notch the content of a view stands clear of both sides, and its background goes on filling it', async () => {
  const view = await besideNotch(1280);
  const before = stage.listenerCount(Ev.RESIZE);
  const put = <T extends UIObject>(
    parent: UIComponent,
    made: T,
    x: number,
    width: number,
    ...relations: string[]
  ): T => {
    made.setUISize(width, 720);
    made.setXY(x, 0);
    made.relations = relations as UIObject['relations'];
    return parent.addChild(made) as unknown as T;
  };
  const frame = put(view, new UIComponent(), 0, 1280, 'width', 'height');
  const parts = {
    ground: put(frame, new UIGraph(), 0, 1280, 'width', 'height'),
    strip: put(frame, new UIObject(), 0, 190, 'height'),
    rail: put(frame, new UIObject(), -400, 618, 'center', 'height'),
    tabs: put(frame, new UIObject(), 6, 168),
    page: put(frame, new UIObject(), 184, 1084, 'width'),
    close: put(frame, new UIObject(), 1206, 60, 'right'),
    panel: put(view, new UIObject(), 340, 600, 'center'),
  };
  const places = () => Object.fromEntries(Object.entries(parts).map(([name, { x, width }]) => [name, [x, width]]));
  view.makeFullScreen();
  const bare = places();
  clearSides(view);
  // Without an inset the page is 1084 + 320 = 1404 wide at 184. It loses 2 × 60 and drifts by 60,
  // which gives 1284 at 244. The panel stays at 500, as its centring takes 60 away and the drift
  // gives them back.
  expect(places()).toEqual({
    ground: [0, 1600],
    strip: [0, 250],
    rail: [-240, 618],
    tabs: [66, 168],
    page: [244, 1284],
    close: [1466, 60],
    panel: [500, 600],
  });
  // At 1280 nothing is left beyond the least width, so the inset falls to 0 and the earlier 60 are
  // taken back.
  stage.resize(1280, 720);
  expect([parts.tabs.x, parts.page.width, parts.close.x]).toEqual([6, 1084, 1206]);
  stage.resize(1600, 720);
  WebParamInfo.getInfo().screenTop = 0;
  // The size is the same, but the changed inset is read only when the stage reports a size.
  stage.resize(1600, 720);
  expect(places()).toEqual(bare);
  view.dispose();
  expect(stage.listenerCount(Ev.RESIZE)).toBe(before);
});
