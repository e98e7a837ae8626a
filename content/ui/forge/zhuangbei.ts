/*
 * Joins the parts of the blacksmith's window into one package and one map of pictures. The pages
 * live in their own modules; the screen here gives just the frame.
 */
import { mark } from '#content/art/controls';
import { RAMPS } from '#content/art/palette';
import { definePackage } from '@/engine/ui/author';
import { frameA, screen } from '../kit';
import { furnaceComponents, furnaceSkins } from './zhuangbei/furnace';
import { inlayComponents, inlaySkins } from './zhuangbei/inlay';
import { partComponents } from './zhuangbei/parts';
import { recastComponents, recastSkins } from './zhuangbei/recast';
import { synthesisComponents, synthesisSkins } from './zhuangbei/synthesis';

/** The blacksmith's: gem inlay, synthesis, recast and furnace. */
const zhuangbei = definePackage('zhuangbei', {
  ...partComponents,
  ...inlayComponents,
  ...synthesisComponents,
  ...recastComponents,
  ...furnaceComponents,
  zhuangbei_ui: screen({ bg: frameA() }),
});
export default zhuangbei;

/**
 * The spreads share one set of names, and a later module silently replaces an equal key of an
 * earlier one, so names must differ between modules.
 */
export const skins = {
  'sign.png': mark('anvil-impact', 60, RAMPS.steel, RAMPS.amber),
  ...inlaySkins,
  ...synthesisSkins,
  ...recastSkins,
  ...furnaceSkins,
};

declare module '@/engine/ui/view' {
  interface UIPackages {
    zhuangbei: typeof zhuangbei;
  }
}
