/*
 * Hides and shows a page in a window, then hides it again without naming it, which works only
 * because the shared instance remembers the page. Showing must also survive the window's disposal.
 */
import { expect, test } from 'vitest';
import { UIComponent, UIWindow } from '@/engine/ui';
import { tipBase_blurMsg } from './tipBase_blurMsg';

test('the window around a component hides under an overlay and comes back; the component stays marked', () => {
  const { I } = tipBase_blurMsg;
  const window = new UIWindow();
  window.contentPane = new UIComponent();
  const page = window.contentPane.addChild(new UIComponent());
  const shown = () => [window.visible, page.visible];
  I.HideMain(page);
  expect(shown()).toEqual([false, false]);
  I.viewMain();
  expect(shown()).toEqual([true, true]);
  I.HideMain();
  expect(shown()).toEqual([false, false]);
  window.dispose();
  expect(() => I.viewMain()).not.toThrow();
});
