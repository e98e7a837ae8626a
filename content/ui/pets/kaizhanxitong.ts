/*
 * Merges five component maps into one package and passes on the skins under the common name. A key
 * present in two maps is taken from the later spread, so names have to be unique across them;
 * lists and nested parts refer to these keys.
 */
import { definePackage } from '@/engine/ui/author';
import { parts } from './kaizhanxitong/parts';
import { pickerComponents } from './kaizhanxitong/pickers';
import { presetComponents } from './kaizhanxitong/presets';
import { lineUpSkins } from './kaizhanxitong/skins';
import { teamComponents } from './kaizhanxitong/teams';
import { windowComponents } from './kaizhanxitong/window';

/** The line-up before a fight, with its pickers, skill tips and presets. */
const kaizhanxitong = definePackage('kaizhanxitong', {
  ...parts,
  ...windowComponents,
  ...pickerComponents,
  ...presetComponents,
  ...teamComponents,
});
export default kaizhanxitong;

export const skins = lineUpSkins;

declare module '@/engine/ui/view' {
  interface UIPackages {
    kaizhanxitong: typeof kaizhanxitong;
  }
}
