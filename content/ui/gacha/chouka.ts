/*
 * Assembles the `chouka` package: the main prayer screen with its tabs, currency bar and draw
 * buttons, plus the pages, choices, cards and reveals spread in from neighbouring modules. Lists
 * and nests find components by the keys registered in definePackage, so a key and the strings
 * naming it must change together. Several controls on the main screen share one place and start
 * hidden; code is expected to show the set that suits the chosen pool. The `relate` constants tie
 * nodes to screen edges.
 */
import { band, mark } from '#content/art/controls';
import { gem, gilded } from '#content/art/frames';
import { RAMPS, type Ramp } from '#content/art/palette';
import { draw, path, rect } from '#content/art/svg';
import { component, definePackage, group, image, list, loader, nest } from '@/engine/ui/author';
import type { NodeOptions } from '@/engine/ui/schema';
import { button, label, panel, picture, roundButton, screen } from '../kit';
import { area, CENTERED, PRESS, RADIO, SELECTED, STILL, slot, UP, wallpaper } from '../roles/juese/parts';
import { signPlate, TAB } from './chouka/art';
import { cardScreen } from './chouka/cards';
import { choices } from './chouka/choices';
import { pages } from './chouka/pages';
import { characterReveal, petReveal } from './chouka/reveal';

export { skins } from './chouka/skins';

const TOP_LEFT = { relate: ['left', 'top'] } as const;
const TOP_RIGHT = { relate: ['right', 'top'] } as const;
const BOTTOM_RIGHT = { relate: ['right', 'bottom'] } as const;
/** The buttons of single pools stay hidden until a pool is shown. */
const AT_FOOT = { relate: ['left', 'bottom'], visible: false } as const;

/**
 * Nothing but a gradient, so this small picture can be stretched to the 320 × 720 strip behind the
 * tabs without visible loss.
 */
const rail = draw(80, 16, (d) => d.add(rect(0, 0, 80, 16, 0, { fill: d.linear('0 #070b18 .8, 1 #070b18 0', 0) })));

/**
 * UP and SELECTED put two pictures on the same rect, one for each state of the radio button. Seven
 * tabs fit the main screen's list, 7 × 76 + 6 × 2 = 544 of 548 px, and it does not scroll.
 */
const tab = component(
  TAB,
  {
    normal: slot([0, 0, ...TAB], UP),
    chosen: slot([0, 0, ...TAB], SELECTED),
    pool: label([14, 7, 156, 34], '', 'title', { size: 24, autoSize: 'shrink', wrap: false }),
    caption: label([14, 41, 196, 26], '', 'name', { size: 18, strokeWidth: 3, autoSize: 'shrink', wrap: false }),
  },
  RADIO,
);

/**
 * btn_tiaozhuan ends at 184, 6 px beyond the component, and the 8 px column gap of huobi_list
 * absorbs that. Three currencies take 3 × 178 + 2 × 8 = 550 of the list's 566 px.
 */
const currency = component([178, 60], {
  dark: panel([20, 11, 140, 38], 'plain'),
  light: panel([20, 11, 140, 38], 'note'),
  icon_loader: loader([0, 6, 48, 48]),
  amount_txt: label([46, 10, 84, 40], '', 'body', { size: 20, bold: true, ...CENTERED }),
  btn_tiaozhuan: nest([124, 0, 60, 60], 'ui://common/btn_more'),
});
const currencyBar = component([570, 60], {
  xian_L: slot([0, 50, 570, 16]),
  huobi_list: list([0, 0, 566, 60], { item: 'currency', layout: 'row', scroll: 'none', columnGap: 8, align: 'right' }),
});

function drawButton([light, bright, middle, deep]: Ramp, title: string, cost: string) {
  // Used twice, for the fill and for the gilded border, so both follow one outline. The gems at x
  // 14 and 242 sit near its side points, 5 and 251.
  const edge = 'M30 5H226L251 46L226 87H30L5 46z';
  const face = draw(256, 92, (d) =>
    d.add(
      path(edge, { fill: d.linear(`0 ${bright}, .45 ${middle}, 1 ${deep}`) }),
      path('M34 10H222L238 38H18z', { fill: light, opacity: 0.2 }),
      gilded(d, edge, 5),
      gem(d, 14, 46, 8),
      gem(d, 242, 46, 8),
    ),
  );
  // n3 and n5 occupy the same rect, so showing both would stack their icons. The cost given here
  // is the initial text beside them.
  return component(
    [256, 92],
    {
      bg: image([0, 0, 256, 92], picture(face)),
      caption: label([36, 10, 184, 38], title, 'title', { size: 28, ...CENTERED }),
      n3: loader([84, 46, 38, 38]),
      n5: loader([84, 46, 38, 38]),
      cost: label([126, 49, 70, 32], cost, 'name'),
    },
    PRESS,
  );
}
const drawButtons = {
  drawOne: drawButton(RAMPS.sapphire, '1次祈祷', 'x1'),
  drawTen: drawButton(RAMPS.amber, '10次祈祷', 'x10'),
  drawNewbie: drawButton(RAMPS.amber, '10次祈祷', 'x7'),
};
/**
 * Any name but drawOne goes to x 996, so drawTen and drawNewbie share a place and must not show
 * together. drawOne ends at 724 + 256 = 980, 16 px before it. The options are spread last and can
 * override the anchoring.
 */
const drawAt = (name: keyof typeof drawButtons, options: NodeOptions) =>
  nest([name === 'drawOne' ? 724 : 996, 608, 256, 92], name, drawButtons[name], { ...BOTTOM_RIGHT, ...options });

/**
 * Starts at 104, to the right of the round socket, which ends at 96 in the pictures from
 * socketPlate.
 */
const plateCaption = (text = '') => label([104, 28, 174, 48], text, 'gold', CENTERED);
const choiceButton = component(
  [300, 104],
  { btn_zd: slot([0, 0, 300, 104]), guaiwu: loader([12, 12, 80, 80]), n4: plateCaption() },
  PRESS,
);
/**
 * Keeps the caption's name, n4, and the size of choiceButton, so both kinds fit the same place at
 * the foot.
 */
const signButton = (sign: string, tones: Ramp, text: string) =>
  component(
    [300, 104],
    { bg: image([0, 0, 300, 104], picture(signPlate(sign, tones))), n4: plateCaption(text) },
    PRESS,
  );
/**
 * Shared by n67, n72, n55 and n71. They would cover each other, so at most one should be made
 * visible for a pool.
 */
const FOOT = [290, 602, 300, 104] as const;

/**
 * drawOne and drawTen are nested twice on the main screen, singly as n8 and n36 and again inside
 * the group n50. The copies coincide, as does drawNewbie in n42 with the ten-draw button, so
 * showing one set means hiding the others.
 */
const chouka = definePackage('chouka', {
  ...pages,
  ...choices,
  ...cardScreen,
  ...characterReveal,
  ...petReveal,
  ...drawButtons,
  tab,
  currency,
  currencyBar,
  choiceButton,
  claimButton: signButton('laurel-crown', RAMPS.ruby, '五星自选'),
  exchangeButton: signButton('ticket', RAMPS.violet, '兑换'),
  choukaMain: screen({
    n0: wallpaper(),
    n22: slot([280, 0, 1000, 420], STILL),
    n2: area([0, 0, 1280, 720], { relate: ['width', 'height'] }),
    rail: image([0, 0, 320, 720], picture(rail), {}, { ...STILL, relate: ['left', 'height'] }),
    crest: image([14, 12, 56, 56], picture(mark('star-gate', 56, RAMPS.gold)), {}, TOP_LEFT),
    heading: label([76, 12, 230, 56], '祈祷', 'headline', { autoSize: 'shrink', wrap: false }, TOP_LEFT),
    n29: roundButton(200, 10, 'help', TOP_LEFT),
    n34: list([10, 84, 264, 548], { item: 'tab', layout: 'column', scroll: 'none', lineGap: 2 }, TOP_LEFT),
    n7: button([16, 636, 220, 60], '命运商店', 'blue', { relate: ['left', 'bottom'] }),
    n68: image([560, 8, 760, 66], picture(band(760, 66, '#070b18', 0.5)), {}, { ...STILL, ...TOP_RIGHT }),
    n10: nest([624, 10, 570, 60], 'currencyBar', currencyBar, TOP_RIGHT),
    n1: roundButton(1206, 10, 'back', TOP_RIGHT),
    n8: drawAt('drawOne', { visible: false }),
    n36: drawAt('drawTen', { visible: false }),
    n42: group(undefined, { visible: false }),
    n39: drawAt('drawNewbie', { group: 'n42' }),
    n41: label(
      [640, 634, 340, 40],
      '',
      'name',
      { align: 'right', autoSize: 'shrink' },
      { ...BOTTOM_RIGHT, group: 'n42' },
    ),
    n50: group(undefined, { visible: false }),
    n44: drawAt('drawOne', { group: 'n50' }),
    n45: drawAt('drawTen', { group: 'n50' }),
    n67: nest(FOOT, 'choiceButton', choiceButton, AT_FOOT),
    n72: nest(FOOT, 'choiceButton', choiceButton, AT_FOOT),
    n55: nest(FOOT, 'claimButton', undefined, AT_FOOT),
    n71: nest(FOOT, 'exchangeButton', undefined, AT_FOOT),
  }),
});
export default chouka;

/**
 * Merges the package into the engine's UIPackages interface, so its type can be looked up there
 * under the key `chouka`.
 */
declare module '@/engine/ui/view' {
  interface UIPackages {
    chouka: typeof chouka;
  }
}
