import type { TouchInfo } from '@/engine/stage';
import type { UIList } from '@/engine/ui';

/** For a window that any tap closes: taps on the rows of a list stay there. Below the last one nothing lies. */
export const keepTaps =
  (list: UIList) =>
  (touch: TouchInfo): void => {
    const { y } = list.toLocal({ x: touch.stageX, y: touch.stageY });
    if (y < list.scrollPane!.contentHeight) touch.stopPropagation();
  };
