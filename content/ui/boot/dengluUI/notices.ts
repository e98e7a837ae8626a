/*
 * Declares two announcement windows that share the frame from `board` and differ in what scrolls
 * inside. `sheet` holds text alone, while `pictured` has a loader for a picture under its text.
 * The text is empty here and is set through `comp` and its child `n6` in both windows.
 */
import { label, panel, ribbon, roundButton, shade, styles } from '#content/ui/kit';
import { component, loader, nest, rich } from '@/engine/ui/author';

/** The operator's announcements. */

const paper = { ...styles.paper, size: 24, valign: 'top', lineSpacing: 10, wrap: true, autoSize: 'height' } as const;
const sheet = component([800, 430], { n6: rich([0, 0, 784, 430], '', paper) }, { scroll: 'vertical', clip: true });
const pictured = component(
  [800, 430],
  { n1: loader([0, 0, 800, 430], { fit: 'scaleFree' }), n6: rich([0, 0, 784, 430], '', paper) },
  { scroll: 'vertical', clip: true },
);

const middle = { relate: ['center', 'middle'] } as const;
/**
 * `ggmb_bg` reaches 8 beyond the panel on every side and follows it in order, so a picture loaded
 * there covers the panel.
 */
const board = (title: string) => ({
  shade: shade(),
  board: panel([200, 110, 880, 540], 'paper', middle),
  ggmb_bg: loader([192, 102, 896, 556], { fit: 'scaleFree' }, middle),
  ribbon: ribbon([440, 72, 400], middle),
  title: label([500, 82, 280, 48], title, 'title', { align: 'center' }, middle),
});

/**
 * The close buttons have different names, `btn_back` and `n9`, so code that handles both windows
 * cannot look for one name.
 */
export const notices = {
  sheet,
  pictured,
  /** What the notice button opens. */
  denglu_gonggao1: component(
    [1280, 720],
    {
      ...board('公告'),
      comp: nest([240, 170, 800, 430], 'sheet', sheet, middle),
      btn_back: roundButton(1042, 86, 'close', middle),
    },
    { opaque: true },
  ),
  /** What shows by itself before the login. */
  denglu_gonggao: component(
    [1280, 720],
    {
      ...board('温馨提示'),
      n14: loader([200, 110, 880, 540], { fit: 'scaleFree' }, middle),
      comp: nest([240, 170, 800, 430], 'pictured', pictured, middle),
      n9: roundButton(1042, 86, 'close', middle),
    },
    { opaque: true },
  ),
};
