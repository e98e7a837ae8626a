/*
 * Registers the abyss's red points and its two main windows by name, and adds their types to
 * Registry.
 */
import { type Provided, provide } from '@/core/registry';
import { AbyssPoints } from './AbyssPoints';
import { WuguangRank_Win } from './rank/WuguangRank_Win';
import { WuGuangShenYuan_MWin } from './window/WuGuangShenYuan_MWin';

const classes = provide({ AbyssPoints, WuGuangShenYuan_MWin, WuguangRank_Win });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
