/*
 * Puts together the bdjn package from shared panes, the adventure components and the passive page,
 * and pairs it with the pictures it shows. The package lists components by name, with later
 * entries winning over spread ones of the same key. The skins map gives picture file names their
 * drawn art, and the declaration at the end makes the package's type known to the view module.
 */
import { feature } from '#content/art/features';
import { dialog } from '#content/art/frames';
import { RAMPS } from '#content/art/palette';
import { skillIcons } from '#content/art/series';
import { component, definePackage } from '@/engine/ui/author';
import { badge, frameA, screen } from '../kit';
import { olderAdventureComponents } from './bdjn/adventure';
import { glow, headingBand, sheet, yard } from './bdjn/art';
import { panes, SHEET } from './bdjn/parts';
import { passiveCard, passiveChildren } from './bdjn/passive';
import { iconRim, magicCircle, maxMark, medal } from './juese/art';
import { PAGE_SIZE, STILL, slot } from './juese/parts';

/** The older form of the skill window, and the pictures of both forms. */
const bdjn = definePackage('bdjn', {
  ...panes,
  ...olderAdventureComponents,
  passiveCard,
  lanmu: component(PAGE_SIZE, {
    bj_1: slot([26, 0, 616, 616], STILL),
    ...passiveChildren,
    n83: badge(SHEET + 290, 518),
  }),
  bdjn_ui: screen({ bg: frameA() }),
});
export default bdjn;

/**
 * The sizes 576 by 60 and 664 by 616 are those of the grounds in levelNote and allLevels less 8 on
 * each side.
 */
export const skins = {
  'common/bt_5.png': feature('skills'),
  ...skillIcons('sk{}.png', 96),
  'img_z.png': sheet(),
  'img_g.png': glow(),
  'img_k.png': iconRim(96),
  'img_yuan.png': iconRim(96),
  'img_45.png': headingBand(),
  'img_bg.png': yard(),
  'bj_1.png': magicCircle(),
  'manji01.png': maxMark(true),
  'qk1.png': medal(RAMPS.jade, 'rank-1'),
  'qk2.png': medal(RAMPS.sapphire, 'rank-3'),
  'qk3.png': medal(RAMPS.ruby, 'crown'),
  'qk4.png': medal(RAMPS.steel, 'padlock'),
  'qn.png': dialog(576, 60, 'plain'),
  'qn1.png': dialog(576, 60, 'inset'),
  'qn2.png': dialog(664, 616, 'ink'),
};

declare module '@/engine/ui/view' {
  interface UIPackages {
    bdjn: typeof bdjn;
  }
}
