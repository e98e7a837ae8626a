/*
 * Gathers the game's notices and item tips into one package. Two notices are laid out here, and
 * the rest is spread in from the modules beside it, together with the pictures they need. All of
 * them share one space of names, and a key that appears twice is silently taken from the later
 * spread.
 */
import { band } from '#content/art/controls';
import { BLEED } from '#content/art/frames';
import { component, definePackage, group, loader } from '@/engine/ui/author';
import { button, label, richLabel, roundButton } from '../kit';
import { familyTips } from './Tips/family';
import { levelSkillTip } from './Tips/levelSkill';
import { panelSkins, panelTips } from './Tips/panels';
import { smallSkins, smallTips } from './Tips/small';

/** Notices of the game, and the tips of items. */
const Tips = definePackage('Tips', {
  /** The scrolling banner. */
  tip_ads: component([1280, 40], {
    n4: loader([0, 0, 1280, 40], { fit: 'scaleFree' }, { relate: ['width'] }),
    tip: group(),
    txt_content: richLabel([0, 0, 1200, 40], '', 'gold', { size: 22, autoSize: 'size' }, { group: 'tip' }),
  }),
  /** The connection is lost. */
  tip_duan: component([720, 384], {
    n19: loader([-BLEED, -BLEED - 34, 720 + 2 * BLEED, 384 + 2 * BLEED + 34], { fit: 'scaleFree' }),
    title: label([180, -33, 360, 48], '提示', 'title', { align: 'center' }),
    n5: richLabel([40, 36, 640, 220], '', 'paper', { size: 24, align: 'center', lineSpacing: 6, wrap: true }),
    n17: button([240, 282, 240, 72], '重新登录'),
    btn_close: roundButton(682, -24, 'close'),
  }),
  ...panelTips,
  ...familyTips,
  ...smallTips,
  tip_jineng: levelSkillTip,
});
export default Tips;

/**
 * Pictures are keyed by path, and here too a later spread replaces an equal key.
 */
export const skins = { 'tips/tp.png': band(1280, 40), ...panelSkins, ...smallSkins };

/**
 * Adds the package's type to the shared interface; the key has to equal the name given to
 * definePackage.
 */
declare module '@/engine/ui/view' {
  interface UIPackages {
    Tips: typeof Tips;
  }
}
