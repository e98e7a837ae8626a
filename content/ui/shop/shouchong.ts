/*
 * Builds the first-charge window and its art. Three day tabs stand over a tray with three item
 * cells and one larger prize, and below them lie four charge tiers with their gains. Small
 * factories turn an index from 0 into a position, so the columns keep an even pitch. The offer
 * parts share a group, while the thanks line starts hidden in the same area.
 */
import { tab } from '#content/art/controls';
import { RAMPS } from '#content/art/palette';
import { presenter, thing } from '#content/art/perks';
import { poster, rays } from '#content/art/posters';
import { draw } from '#content/art/svg';
import { component, definePackage, group, image, nest } from '@/engine/ui/author';
import { button, cell, floor, label, panel, picture, roundButton, screen, shade } from '../kit';
import { bleed } from '../kit/shared';
import { CENTRED, INERT } from './shop/parts';
import { art, CHOICE, SHRINK, WHEN_SELECTED, WHEN_UP } from './shop/perkParts';

/**
 * Both tab images are widened by bleed from the same rectangle, so the face does not shift when
 * the page changes.
 */
const dayTab = component(
  [150, 60],
  {
    off: image(bleed([0, 0, 150, 60]), picture(tab('top', false)), {}, WHEN_UP),
    on: image(bleed([0, 0, 150, 60]), picture(tab('top', true)), {}, WHEN_SELECTED),
    title: label([10, 8, 130, 48], '', 'name', CENTRED),
  },
  CHOICE,
);

/**
 * Ties the hint, the tiers and the gains to the group() child named offer.
 */
const OFFER = { group: 'offer' } as const;
/**
 * A pitch of 158 leaves 8 pixels between tabs: they start at 140, 298 and 456. They end at y 292,
 * two pixels above the tray.
 */
const day = (i: number, title: string) => nest([140 + 158 * i, 232, 150, 60], 'dayTab', dayTab, { title });
/**
 * Cells start at 160, 282 and 404. The third ends at 514, short of the prize art at 530.
 */
const item = (i: number) => cell([160 + 122 * i, 336, 110, 110], 'itemNew');
const tier = (i: number) => button([139 + 176 * i, 528, 162, 66], '', 'gold', OFFER);
/**
 * Wider than its tier button but centred on it: 134 + 86 and 139 + 81 both give 220 for the first
 * column. Changing the pitch of 176 in one factory alone would break that.
 */
const gain = (i: number) =>
  label([134 + 176 * i, 596, 172, 30], '', 'number', { ...CENTRED, size: 18, color: '#9ff4f0' }, OFFER);

const firstCharge = definePackage('shouchong', {
  dayTab,
  shouchong4: screen({
    mask: shade(),
    floor: floor([90, 60, 1100, 610]),
    bg: art([90, 60, 1100, 610]),
    heading: label([140, 92, 600, 84], '首充有礼', 'headline', { size: 62, ...SHRINK }),
    promise: label([144, 176, 620, 40], '连领三天，同伴与神兵入队', 'gold', { size: 26, ...SHRINK }),
    ...{ day1: day(0, '第一天'), day2: day(1, '第二天'), day3: day(2, '第三天') },
    tray: panel([140, 294, 660, 190], 'inset'),
    ...{ item1: item(0), item2: item(1), item3: item(2) },
    title: art([530, 262, 270, 220], INERT),
    prize: cell([600, 308, 130, 130], 'itemNew'),
    prizeName: label([540, 442, 250, 34], '', 'gold', CENTRED),
    offer: group(),
    hint: label([140, 490, 690, 34], '充值任意金额即可领取', 'name', CENTRED, OFFER),
    ...{ tier1: tier(0), tier2: tier(1), tier3: tier(2), tier4: tier(3) },
    ...{ gain1: gain(0), gain2: gain(1), gain3: gain(2), gain4: gain(3) },
    thanks: label([140, 496, 660, 34], '感谢支持！每天都有新的礼物', 'name', CENTRED, { visible: false }),
    btn_get: button([330, 548, 280, 72], '立即领取'),
    btn_close: roundButton(1150, 40, 'close'),
  }),
});
export default firstCharge;

/**
 * The day pictures have the size of the title loader, 270 by 220. Their rays centre on 135, 110,
 * and the prize cell's middle lies at 135, 111 of that loader, so the light spreads from behind
 * the prize. File numbers start at 1, hence i + 1.
 */
export const skins = {
  'schd_4/z.png': poster([1100, 610], { mood: 'dusk', seed: 6, castle: [0.6, 0.6, 0.2] }, 'left', (d) =>
    presenter(d, 32, RAMPS.gold, 900, 20, 800),
  ),
  ...Object.fromEntries(
    [RAMPS.gold, RAMPS.violet, RAMPS.ruby].map((tones, i) => [
      `schd_4/day${i + 1}.png`,
      draw(270, 220, (d) => d.add(rays(d, 135, 110, 125, tones), thing(d, 'crown', RAMPS.gold, 135, 26, 52))),
    ]),
  ),
};

declare module '@/engine/ui/view' {
  interface UIPackages {
    shouchong: typeof firstCharge;
  }
}
