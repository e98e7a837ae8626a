/*
 * Takes one control near each side of the stage through changes of scale mode and size, and checks
 * that each shifts by 100 towards the middle while the sides are covered and returns afterwards.
 * The resize listeners must also go with the controls.
 */
import { expect, test } from 'vitest';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { Ev } from '@/engine/events';
import { stage } from '@/engine/stage';
import { UIObject, UIRoot } from '@/engine/ui';
import { clearNotch } from './clearNotch';

test('controls at both sides move inwards while a notch covers the sides of the stage, which black bars keep free', async () => {
  await stage.init({ headless: true, width: 812, height: 375 });
  WebParamInfo.getInfo().screenTop = 44;
  const root = UIRoot.inst;
  const before = stage.listenerCount(Ev.RESIZE);
  const [left, right] = [14, 1206].map((x) => {
    const control = root.addChild(new UIObject()) as UIObject;
    control.setUISize(60, 60);
    control.setXY(x, 12);
    return control;
  }) as [UIObject, UIObject];
  clearNotch([left, right], 100);
  const places = () => [left.x, right.x];
  expect(places()).toEqual([14, 1206]);
  stage.scaleMode = 'fixedNarrow';
  expect(places()).toEqual([114, 1106]);
  // The size stays the same, so a shift applied twice would show up here as 214 and 1006.
  stage.resize(812, 375);
  expect(places()).toEqual([114, 1106]);
  stage.scaleMode = 'showAll';
  expect(places()).toEqual([14, 1206]);
  left.dispose();
  right.dispose();
  expect(stage.listenerCount(Ev.RESIZE)).toBe(before);
});
