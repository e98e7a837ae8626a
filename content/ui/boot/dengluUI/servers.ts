/*
 * Builds two windows for choosing a server. One pairs a list of zones with a list of servers, the
 * other shows a single list of suggested servers with a box for the role. The lists name their row
 * by a string, such as `item: 'zoneRow'`, so the rows are exported in the same object as the
 * windows and under exactly those keys. Most texts in the rows start empty, and the row's own
 * state light starts without a picture.
 */
import { circle, draw } from '#content/art/svg';
import { label, panel, picture, ribbon, roundButton, row, shade } from '#content/ui/kit';
import { divider } from '#content/ui/kit/pictures';
import { component, image, list, loader } from '@/engine/ui/author';
import type { NodeOptions } from '@/engine/ui/schema';

/** Windows to choose a server in. */

const light = (color: string) =>
  draw(32, 32, (d) =>
    d.add(
      circle(16, 16, 15, { fill: d.radial(`0 ${color} .7, 1 ${color} 0`) }),
      circle(16, 16, 7.5, { fill: d.radial(`0 #fff, .5 ${color}, 1 ${color}`, 0.4, 0.35, 0.7) }),
    ),
  );

/** Lights of the states 1 to 3: busy, normal, maintenance. */
export const serverPictures = { state_1: light('#ff5a4a'), state_2: light('#5ae07a'), state_3: light('#9a8a7a') };

/**
 * The three strokes of the path draw the letters N, E and W as lines, so the badge depends on no
 * font. Both kinds of server row share this picture. It is drawn at 64 by 32 and the suggested row
 * shows it at 56 by 28, which keeps the ratio of 2 to 1 and so doesn't distort it.
 */
const fresh = picture(
  draw(64, 32, (d) =>
    d.add(
      '<path d="M4 4H56L62 16L56 28H4z" fill="#e0452f" stroke="#ffe0a0" stroke-width="2"/>' +
        `<path d="${'M12 22V10L20 22V10M26 10H34M26 16H32M26 22H34M26 10V22M39 10L43 22L47 12L51 22L55 10'}" fill="none" stroke="#fff" stroke-width="2.6" stroke-linecap="round" stroke-linejoin="round"/>`,
    ),
  ),
);

/**
 * Must stay narrower than the zone list, which is 258 wide. A long name shrinks to fit the 202
 * units of the title instead of running over the edge.
 */
const zoneRow = row([250, 76], {
  title: label([24, 0, 202, 76], '', 'body', { size: 24, bold: true, align: 'center', autoSize: 'shrink' }),
});
/**
 * Two of these fit in a line of the server list: 382 + 12 + 382 = 776, within its width of 780. A
 * wider row or column gap would leave one in a line.
 */
const serverRow = row([382, 84], {
  n17: loader([16, 26, 32, 32], { fit: 'scale' }),
  txt_quName: label([58, 2, 230, 56], '', 'body', { size: 26, bold: true, autoSize: 'shrink' }),
  txt_ip: label([58, 52, 250, 26], '', 'hint', { autoSize: 'shrink' }),
  txt_newLogo: image([306, 26, 64, 32], fresh),
});

/** A server, and the role that the account has there. */
const suggestedRow = row([482, 104], {
  closed: loader([18, 36, 32, 32], { url: 'state_3', fit: 'scale' }),
  n12: loader([18, 36, 32, 32], { url: 'state_2', fit: 'scale' }),
  n17: loader([18, 36, 32, 32], { fit: 'scale' }),
  txt_quName: label([62, 10, 230, 46], '', 'body', { size: 26, bold: true, autoSize: 'shrink' }),
  txt_ip: label([62, 56, 230, 36], '', 'hint', { autoSize: 'shrink' }),
  n18: panel([300, 16, 168, 72], 'inset'),
  txt_ip1: label([308, 18, 152, 68], '', 'gold', { size: 20, align: 'center', autoSize: 'shrink', wrap: true }),
  txt_newLogo: image([232, 60, 56, 28], fresh),
  n21: label([62, 56, 160, 36], '上次登录', 'gold', { size: 18 }),
});

/**
 * Ties a child to the centre of the window on both axes, so that the pieces keep their places
 * relative to each other when the window isn't 1280 by 720.
 */
const middle: NodeOptions = { relate: ['center', 'middle'] };

/**
 * In the suggested list two rows and their gap fill the width exactly, 482 + 16 + 482 = 980, so
 * there is no room to widen either. The three lights of that row lie on the same spot, as do the
 * starts of `txt_ip` and `n21`, so whatever is visible there together overlaps.
 */
export const servers = {
  zoneRow,
  serverRow,
  suggestedRow,
  /** Zones and their servers. */
  fuwuqi_ui: component([1280, 720], {
    fwq_bg: loader([0, 0, 1280, 720], { fit: 'scaleNoBorder' }, { relate: ['width', 'height'] }),
    board: panel([90, 108, 1100, 580], 'ink', { relate: ['center', 'middle'] }),
    title: label([440, 36, 400, 60], '选择服务器', 'headline', { align: 'center' }, { relate: ['center', 'middle'] }),
    line: image([480, 92, 320, 16], divider, {}, { relate: ['center', 'middle'] }),
    list: list(
      [112, 140, 258, 520],
      { item: 'zoneRow', scroll: 'vertical', lineGap: 10, selection: 'single' },
      { relate: ['center', 'middle'] },
    ),
    qu_list: list(
      [392, 140, 780, 520],
      { item: 'serverRow', layout: 'flowRow', scroll: 'vertical', lineGap: 12, columnGap: 12 },
      { relate: ['center', 'middle'] },
    ),
    btn_back: roundButton(1196, 24, 'back', { relate: ['right'] }),
  }),
  /** Suggested servers, with the player's roles on them. */
  fuwuqi_ui2: component(
    [1280, 720],
    {
      shade: shade(),
      fwq_bg: loader([112, 58, 1056, 648], { fit: 'scaleFree' }, middle),
      ribbon: ribbon([440, 26, 400], middle),
      title: label([500, 36, 280, 48], '推荐服务器', 'title', { align: 'center', autoSize: 'shrink' }, middle),
      n5: label([390, 350, 500, 56], '暂无可选的服务器', 'paper', { size: 24, align: 'center' }, middle),
      qu_list: list(
        [150, 116, 980, 550],
        { item: 'suggestedRow', layout: 'flowRow', scroll: 'vertical', lineGap: 14, columnGap: 16 },
        middle,
      ),
      btn_back: roundButton(1118, 44, 'close', middle),
    },
    { opaque: true },
  ),
};
