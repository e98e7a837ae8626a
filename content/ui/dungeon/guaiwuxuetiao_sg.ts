/*
 * Builds the life bar of a boss, with its name, element, buffs and a toggle, and the rows of the
 * damage statistics. Smaller components are nested in larger ones both by key and by reference, so
 * the string and the constant given to a nest must name the same component. Sizes are shared
 * through constants or repeated by hand, and have to agree between a component and the place where
 * it is nested.
 */
import { mark } from '#content/art/controls';
import { box, gilded } from '#content/art/frames';
import { RAMPS } from '#content/art/palette';
import { portraitFrame, socket, tray } from '#content/art/skillBar';
import { draw, path } from '#content/art/svg';
import { component, definePackage, image, list, loader, nest } from '@/engine/ui/author';
import { label, panel, picture, richLabel } from '../kit';
import { BAR, buffComponents, buffList, fill, SMALL, track } from './dixiacheng_fuben/fightParts';

/**
 * Size of the life bar itself; the rim is drawn 40 wider and 28 higher, 484 by 54, and set back by
 * 20 and 14 to lie evenly around it.
 */
const [W, H] = [444, 26];

/** A gilded rim with a horn at either end. */
const rim = draw(W + 40, H + 28, (d) => {
  const horn = path('M24 40C8 38 2 22 8 2C12 14 20 16 44 15L24 19z', {
    fill: d.linear(`0 ${RAMPS.gold[0]}, 1 ${RAMPS.gold[2]}`),
    stroke: '#35200b',
  });
  // The right horn is the left one mirrored: x becomes 484 - x, so the span from 2 to 44 lands on
  // 440 to 482. The gilded box comes last and covers the roots of both horns.
  d.add(
    horn,
    `<g transform="translate(${W + 40} 0) scale(-1 1)">${horn}</g>`,
    gilded(d, box(21, 15, W - 2, H - 2, 6), 3),
  );
});

/**
 * Three fills of equal size lie on one another, ruby last, so gold and silver show only where the
 * fills above them are shorter. The rim follows them to cover their ends.
 */
const bossLife = component(
  [W, H],
  {
    track: track(W, H),
    bar1: fill(W, H, RAMPS.gold),
    hdbar: fill(W, H, RAMPS.silver),
    bar: fill(W, H, RAMPS.ruby),
    rim: image([-20, -14, W + 40, H + 28], picture(rim)),
  },
  BAR,
);

const disc = picture(socket(48));
/**
 * A check button keeps its state after a tap. The controller page picks the steel or the gold
 * sign, which share one place, so exactly one shows.
 */
const statisticsToggle = component(
  [60, 60],
  {
    socket: image([-2, -2, 64, 64], disc),
    off: image([14, 13, 32, 32], picture(mark('histogram', 32, RAMPS.steel)), {}, { pages: { button: ['up'] } }),
    on: image([14, 13, 32, 32], picture(mark('histogram', 32, RAMPS.gold)), {}, { pages: { button: ['selected'] } }),
  },
  { extension: 'button', button: { mode: 'check' }, controllers: { button: ['up', 'selected'] } },
);

/**
 * Its 304 by 30 must match the nest in hurtRow. Rows are 37 high, so five of them fill the 185 of
 * the list, which does not scroll.
 */
const hurtBar = component(
  [304, 30],
  {
    track: image([0, 0, 304, 30], picture(tray(304, 30, 5)), {}, { alpha: 0.6 }),
    bar: fill(304, 30, RAMPS.amber, 2, { alpha: 0.75 }),
    bar2: fill(304, 30, RAMPS.sapphire, 2, { alpha: 0.75 }),
    bar3: fill(304, 30, RAMPS.jade, 2, { alpha: 0.75 }),
    n2: label([8, 2, 130, 26], '', 'name', SMALL),
    n3: label([138, 2, 162, 26], '', 'number', { ...SMALL, bold: false }),
  },
  BAR,
);

/** The bar of the monster that is being fought, and the damage statistics below it. */
const bossBar = definePackage('guaiwuxuetiao_sg', {
  ...buffComponents,
  bossLife,
  statisticsToggle,
  hurtBar,
  guaiwuxuetiao4: component([580, 118], {
    txt_name: richLabel([80, 2, 420, 30], '', 'gold', { align: 'center', autoSize: 'shrink' }),
    boss_hpprogress: nest([68, 34, W, H], 'bossLife', bossLife),
    socket: image([-6, 15, 64, 64], disc),
    shuxing: loader([4, 25, 44, 44], { fit: 'scale' }),
    buff_list: buffList([72, 64, 436, 34]),
    n8: nest([524, 17, 60, 60], 'statisticsToggle', statisticsToggle),
  }),
  hurtRow: component([344, 37], {
    n5: loader([2, 3, 31, 31], { fit: 'scale' }),
    frame: image([0, 1, 35, 35], picture(portraitFrame(35))),
    n3: nest([39, 3, 304, 30], 'hurtBar', hurtBar),
  }),
  /** At the right of its width: the cast bar hangs at the left. */
  hp_xq: component([660, 260], {
    n1: panel([296, 18, 360, 200], 'tooltip', { alpha: 0.35, touchable: false }),
    n4: list([304, 25, 344, 185], { item: 'hurtRow', scroll: 'none', selection: 'none' }, { touchable: false }),
  }),
});
export default bossBar;

/**
 * Affects types only: it lets the view look up this package by name, so the key must equal the
 * name given to definePackage.
 */
declare module '@/engine/ui/view' {
  interface UIPackages {
    guaiwuxuetiao_sg: typeof bossBar;
  }
}
