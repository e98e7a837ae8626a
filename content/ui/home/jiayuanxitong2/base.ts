/*
 * Lays out the main window of the home base and draws its menu medallions and wood piles. `base`
 * registers the small components under the names by which lists and nests refer to them, so a key
 * such as `homeBar` has to match the string given to `nest`. The window ties its parts to the
 * edges of the screen.
 */
import { band } from '#content/art/controls';
import { RAMPS } from '#content/art/palette';
import { type Art, draw, ellipse, g, n, path } from '#content/art/svg';
import { medallion } from '#content/art/tips';
import { label, picture, roundButton, screen } from '#content/ui/kit';
import { component, graph, image, list, loader, nest } from '@/engine/ui/author';

/** The main window of the home base, over the street. */

const passive = { touchable: false } as const;
const centred = { align: 'center', autoSize: 'shrink' } as const;

/**
 * The title is 116 wide in a component of 104 and starts at -6, so it stands out by six on both
 * sides. Icon and title are untouchable, which leaves the press to the button.
 */
const menuEntry = component(
  [104, 116],
  {
    icon: loader([12, 0, 80, 80], { fit: 'scale' }, passive),
    title: label([-6, 78, 116, 36], '', 'name', { ...centred, size: 20 }, passive),
  },
  { extension: 'button', button: { downScale: 0.94 } },
);

const topBar = component([470, 72], {
  currencies: list([0, 6, 390, 60], {
    item: 'ui://common/currency',
    layout: 'row',
    columnGap: 8,
    align: 'right',
    scroll: 'none',
    selection: 'none',
  }),
  btn_close: roundButton(404, 6, 'close'),
});

/** Where stars fly; it is filled by code. */
const flight = component([1280, 720], {});

const woodPile = component([190, 130], {
  picture: loader([0, 0, 190, 130], { fit: 'scale', valign: 'bottom' }, passive),
});

/**
 * `more` is spread last, so that a caller can override a default.
 */
const menu = (layout: 'column' | 'row', more = {}) =>
  ({ item: 'menuEntry', layout, scroll: 'none', selection: 'none', lineGap: 4, columnGap: 10, ...more }) as const;

/**
 * In `qbjy_zjm` the order of children is the order of layers: the street lies at the bottom, and
 * `flight` covers the whole window at the top, untouchable so that presses reach the menus.
 */
export const base = {
  menuEntry,
  homeBar: topBar,
  woodPile,
  qbjy_zjm: screen({
    street: graph([0, 0, 1280, 720], { shape: 'rect' }, { relate: ['width', 'height'] }),
    wood: nest([300, 218, 190, 130], 'woodPile', woodPile, { relate: ['top'] }),
    menuLeft: list([20, 96, 108, 360], menu('column'), { relate: ['left', 'top'] }),
    menuBonus: list([1156, 470, 108, 116], menu('row', { align: 'right' }), { relate: ['right', 'bottom'] }),
    menuBottom: list([924, 592, 340, 116], menu('row', { align: 'right' }), { relate: ['right', 'bottom'] }),
    heading: image([20, 18, 290, 60], picture(band(290, 60)), {}, { relate: ['left', 'top'], ...passive }),
    title: label([44, 20, 240, 56], '家园', 'headline', { align: 'center' }, { relate: ['left', 'top'], ...passive }),
    topBar: nest([798, 10, 470, 72], 'homeBar', topBar, { relate: ['right', 'top'] }),
    flight: nest([0, 0, 1280, 720], 'flight', flight, { relate: ['width', 'height'], ...passive }),
  }),
  flight,
};

/** Logs with their ends to the viewer, in rows that narrow upwards. */
const pile = (rows: readonly number[]): Art => {
  // Keeps the centre of the top row at 22 for any number of rows: four rows give 114, and 114 - 26
  // - 3 * 22 = 22. A log reaches 21 above its centre, so it just fits.
  const height = 26 + rows.length * 22;
  return draw(190, height, (d) => {
    const log = (x: number, y: number) =>
      g(
        {},
        path(`M${n(x)} ${n(y - 13)}L${n(x + 16)} ${n(y - 21)}a13 13 0 0 1 0 26L${n(x)} ${n(y + 13)}z`, {
          fill: d.linear('0 #9a6236, 1 #4c2a14'),
          stroke: '#2a1408',
          'stroke-width': 1.5,
        }),
        ellipse(x, y, 13, 13, {
          fill: d.radial('0 #f6dcae, .7 #d8a868, 1 #a8743c'),
          stroke: '#4c2a14',
          'stroke-width': 2,
        }),
        ellipse(x, y, 7, 7, { fill: 'none', stroke: '#a8743c', 'stroke-width': 1.4 }),
        ellipse(x, y, 2.6, 2.6, { fill: '#8a5a2c' }),
      );
    d.add(ellipse(98, height - 12, 88, 10, { fill: '#0a0614', opacity: 0.4 }));
    for (const [row, count] of rows.entries()) {
      // Six logs have centres from 23 to 153 and reach from 10 to 182 of the 190; a seventh would
      // be cut off. A row with one log fewer shifts by 13, over the gaps below. Going from right
      // to left lets a log overlap its neighbour on the right.
      for (let i = count - 1; i >= 0; i--) d.add(log(88 + (i - (count - 1) / 2) * 26, height - 26 - row * 22));
    }
  });
};

const FOLDER = 'jiayuanxitong_2';
export const baseSkins: Record<string, Art> = {
  [`${FOLDER}/bc_1.png`]: medallion('three-friends', RAMPS.violet, 80, RAMPS.frost),
  [`${FOLDER}/bc_2.png`]: medallion('anvil-impact', RAMPS.ruby, 80),
  [`${FOLDER}/bc_3.png`]: medallion('sofa', RAMPS.jade, 80),
  [`${FOLDER}/bc_5.png`]: medallion('open-book', RAMPS.sapphire, 80, RAMPS.paper),
  [`${FOLDER}/bc_6.png`]: medallion('ticket', RAMPS.amber, 80, RAMPS.ruby),
  [`${FOLDER}/bc_13.png`]: medallion('family-house', RAMPS.bronze, 80, RAMPS.frost),
  [`${FOLDER}/wood_1.png`]: pile([4]),
  [`${FOLDER}/wood_2.png`]: pile([5, 4]),
  [`${FOLDER}/wood_3.png`]: pile([6, 5, 4, 3]),
};
