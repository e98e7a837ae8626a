/*
 * Gathers the pages and rows of several modules into one package and adds the bounty page and the
 * window itself. Everything ends up in one flat table, where a later spread silently replaces an
 * earlier entry of the same key, so new parts need names that are still free.
 */
import { frameC, screen } from '#content/ui/kit';
import { PAGE_C } from '#content/ui/kit/frames';
import { component, definePackage, loader } from '@/engine/ui/author';
import { bountyPage, bountyParts, tracks } from '../backend/huodong_new/bounties';
import { passes, passSkins } from './changzhuhuodong/passes';
import { signInPages, signInSkins } from './changzhuhuodong/signIn';

/** The window of the permanent activities. */
const changzhuhuodong = definePackage('changzhuhuodong', {
  ...passes,
  ...signInPages,
  ...bountyParts,
  huodong5: component(
    [PAGE_C[2], PAGE_C[3]],
    {
      bg: loader([0, 0, PAGE_C[2], PAGE_C[3]], { fit: 'scaleFree' }, { touchable: false }),
      ...bountyPage([PAGE_C[0], PAGE_C[1]], {
        emblem: [8, 2, 56, 56],
        title: [[70, 2, 326, 56], { size: 22, wrap: true }],
        time: [[12, 60, 130, 26]],
        figureY: 90,
      }),
    },
    tracks,
  ),
  huodong_UI: screen({ bg: frameC() }, { opaque: true }),
});
export default changzhuhuodong;

/**
 * The same holds for picture names: the sign-in's would win over those of the passes, though none
 * coincide now.
 */
export const skins = { ...passSkins, ...signInSkins };

declare module '@/engine/ui/view' {
  interface UIPackages {
    changzhuhuodong: typeof changzhuhuodong;
  }
}
