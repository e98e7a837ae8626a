import { component, graph, list, loader, nest } from '@/engine/ui/author';
import { bar, button, cell, check, screen } from './parts';
import { label, richLabel } from './style';

/** What draw boards are made of; their code is in `src/ui/draw`. */

const passive = { touchable: false } as const;
const centred = { align: 'center', autoSize: 'shrink' } as const;

/** A prize on the board: its frame, icon, name, count, how many are left, and how far a guaranteed one is. */
export const prizeBox = (width = 170, height = 190) =>
  component(
    [width, height],
    {
      frame: loader([0, 0, width, height], { fit: 'scale' }, passive),
      icon: loader([width * 0.17, 12, width * 0.66, height * 0.54], { fit: 'scale' }, passive),
      count: label([width * 0.3, height * 0.5, width * 0.56, 28], '', 'number', {}, passive),
      left: label([8, 4, width - 16, 28], '', 'hint', centred, passive),
      caption: richLabel(
        [14, height * 0.61, width - 28, height * 0.255],
        '',
        'name',
        { ...centred, size: 18, strokeWidth: 0 },
        passive,
      ),
      progress: bar([width * 0.06, height * 0.87, width * 0.88, 24], 'exp', { visible: false, ...passive }),
    },
    { extension: 'button', button: { downScale: 0.96 } },
  );

/** A button that shows what its draw costs. */
export const priceButton = (look: 'gold' | 'blue', width = 240, height = 78) =>
  component(
    [width, height],
    {
      plate: button([0, 0, width, height], '', look, passive),
      title: label([10, 4, width - 20, 40], '', 'title', { ...centred, size: 24 }, passive),
      ground: graph(
        [width / 2 - 62, 41, 124, 30],
        { shape: 'rect', color: 'rgba(255,242,208,0.88)', radius: 15 },
        passive,
      ),
      icon: loader([width / 2 - 50, 40, 32, 32], { fit: 'scale' }, passive),
      cost: richLabel(
        [width / 2 - 18, 40, 76, 32],
        '',
        'paper',
        { size: 20, bold: true, align: 'center', autoSize: 'shrink' },
        passive,
      ),
    },
    { extension: 'button', button: { downScale: 0.96 } },
  );

const again = priceButton('gold');

/**
 * The results of a draw (`src/ui/draw/DrawResult`); its buttons cover those of a board at the same place. Spread it into a package: `qhuodejiangli: drawResult, ...drawResultParts`.
 */
export const drawResultParts = {
  drawGain: component([176, 186], {
    item: cell([33, 8, 110, 110], 'itemNew'),
    name: label([2, 124, 172, 62], '', 'name', { size: 20, align: 'center', valign: 'top', autoSize: 'shrink' }),
  }),
  drawAgain: again,
};

export const drawResult = screen({
  bg: loader([0, 0, 1280, 720], { fit: 'scaleFree' }, { relate: ['width', 'height'] }),
  top: loader([0, 0, 1280, 720], { fit: 'scaleFree' }, { relate: ['width', 'height'], ...passive }),
  rays: loader([290, 22, 700, 160], { fit: 'scaleFree' }, passive),
  band: loader([0, 120, 1280, 420], { fit: 'scaleFree' }, { relate: ['width', 'middle'], ...passive }),
  // Hides the buttons of the board behind those of the results.
  floor: graph(
    [0, 536, 1280, 600],
    { shape: 'rect', color: 'rgba(4,6,16,0.8)' },
    { relate: ['width', 'middle'], ...passive },
  ),
  title: label([340, 60, 600, 56], '恭喜获得', 'headline', { align: 'center' }, passive),
  gains: list([170, 134, 940, 394], {
    item: 'drawGain',
    layout: 'flowRow',
    columns: 5,
    lineGap: 8,
    columnGap: 14,
    align: 'center',
    valign: 'middle',
    scroll: 'vertical',
    selection: 'none',
  }),
  btn_stop: button([370, 610, 240, 78], '停止', 'blue'),
  btn_again: nest([670, 610, 240, 78], 'drawAgain', again),
  btn_skip: check([976, 618, 220, 60], '跳过动画'),
});
