import { loader } from '@/engine/ui/author';
import { floor, label, panel, richLabel, roundButton, screen, shade } from '../kit';

/** The tower's explanation, which shows in its window and on its floors. */
export const towerParts = {
  xq_ty: screen({
    mask: shade(),
    floor: floor([340, 200, 600, 300]),
    board: panel([340, 200, 600, 300]),
    xq_ty: loader([360, 220, 560, 84]),
    title: label([390, 234, 360, 56], '月神梦境', 'title', { autoSize: 'shrink' }),
    text: richLabel([380, 320, 520, 150], '', 'body', { align: 'center', wrap: true, autoSize: 'shrink' }),
    btn_close: roundButton(902, 176, 'close'),
  }),
};
