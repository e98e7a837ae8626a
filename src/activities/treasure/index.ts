/*
 * Registers the five treasure windows by class name and adds those names to the registry's type,
 * so a new window must join the list below.
 */
import { type Provided, provide } from '@/core/registry';
import { Jierikuanghuan_MWin } from './carnival';
import { Jinbang_MWin } from './goldList';
import { CJXYBaoLvWindow, XYBaoLvWindow } from './luckyDrops';
import { JiFenDuoBao_MWin } from './pointsTreasure';

const classes = provide({
  CJXYBaoLvWindow,
  JiFenDuoBao_MWin,
  Jierikuanghuan_MWin,
  Jinbang_MWin,
  XYBaoLvWindow,
});
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
