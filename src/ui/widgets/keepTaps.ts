import type { TouchInfo } from '@/engine/stage';
import type { UIList } from '@/engine/ui';

/** Keeps taps on the rows of a list from closing a window that any tap closes. Those below the last row close it. */
export const keepTaps =
  (list: UIList) =>
  (touch: TouchInfo): void => {
    const { y } = list.toLocal({ x: touch.stageX, y: touch.stageY });
    if (y < list.scrollPane!.contentHeight) touch.stopPropagation();
  };
