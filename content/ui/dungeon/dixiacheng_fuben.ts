/*
 * Gathers the dungeon's parts into one package and adds the buff rows, speech bubble and buff tip
 * itself. The parts are spread into a single object, so their component names share one namespace
 * and a later part replaces an earlier one with the same key. The buff tip's list takes its rows
 * by the key 'buffRow'; its 348 pixels hold four of them, 4 × 84 + 3 × 4. The label for an empty
 * list lies over the first row's place, so it has to be hidden when there are rows.
 */
import { speechTail } from '#content/art/dungeonHud';
import { component, definePackage, image, list, loader } from '@/engine/ui/author';
import { badge, label, panel, picture } from '../kit';
import { campaignVictory } from './dixiacheng_fuben/campaign';
import { eventSkins } from './dixiacheng_fuben/eventArt';
import { eventComponents } from './dixiacheng_fuben/events';
import { hudComponents } from './dixiacheng_fuben/hud';
import { mapComponents, mapSkins } from './dixiacheng_fuben/maps';
import { promptComponents } from './dixiacheng_fuben/prompts';
import { skillBarComponents, skillBarSkins } from './dixiacheng_fuben/skillBar';
import { towerComponents } from './dixiacheng_fuben/tower';

/** The dungeon's screens and tips. */
const dungeon = definePackage('dixiacheng_fuben', {
  ...hudComponents,
  campaignVictory,
  ...promptComponents,
  ...skillBarComponents,
  ...mapComponents,
  ...eventComponents,
  ...towerComponents,
  buffRow: component([520, 84], {
    bg: panel([0, 2, 520, 80], 'inset'),
    buff_bg: loader([12, 10, 64, 64], { fit: 'scale' }),
    n2: loader([12, 10, 64, 64], { fit: 'scale' }),
    buff_num: label([40, 50, 40, 28], '', 'number'),
    n3: label([92, 8, 410, 32], '', 'gold', { autoSize: 'shrink' }),
    n4: label([92, 42, 410, 34], '', 'body', { size: 18, autoSize: 'shrink' }),
    n9: badge(490, 0),
  }),
  /** What an actor says. */
  chat: component([256, 128], {
    n0: loader([0, 0, 256, 128], { fit: 'scale' }),
    tail: image([100, 92, 30, 26], picture(speechTail()), {}, { pivot: [0.5, 0], anchor: true }),
    n2: label([18, 12, 220, 76], '', 'body', {
      size: 20,
      color: '#3a2c26',
      align: 'center',
      autoSize: 'shrink',
      wrap: true,
    }),
  }),
  /** The effects on a boss or monster; `showRows` makes it as high as they are. */
  buff_ty: component([544, 372], {
    bg: panel([0, 0, 544, 372], 'tooltip', { relate: ['height'] }),
    list: list([12, 12, 520, 348], { item: 'buffRow', scroll: 'vertical', lineGap: 4 }),
    none: label([12, 12, 520, 84], '没有buff！', 'hint', { size: 22, align: 'center' }),
  }),
});
export default dungeon;

/**
 * Skins merge in the same way as components: on an equal file name the event skins win, because
 * they are spread last.
 */
export const skins = { ...skillBarSkins, ...mapSkins, ...eventSkins };

declare module '@/engine/ui/view' {
  interface UIPackages {
    /**
     * The key has to equal the name passed to `definePackage`, since the type is looked up by it.
     */
    dixiacheng_fuben: typeof dungeon;
  }
}
