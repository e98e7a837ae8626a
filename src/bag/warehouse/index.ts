/*
 * Registers the window and the parts of the warehouse with the core registry and merges their
 * types into the registry's interface, so that code elsewhere can look them up by name with full
 * typing.
 */
import { type Provided, provide } from '@/core/registry';
import { CangKuWin } from './CangKuWin';
import { Bag_Controller } from './parts/Bag_Controller';
import { CangKuSelectTip } from './parts/CangKuSelectTip';
import { HouseDetail } from './parts/HouseDetail';
import { ResolveFinishDialog } from './parts/ResolveFinishDialog';
import { ResolveTyView } from './parts/ResolveTyView';
import { SortTyView } from './parts/SortTyView';

const classes = provide({
  CangKuWin,
  Bag_Controller,
  CangKuSelectTip,
  HouseDetail,
  ResolveFinishDialog,
  ResolveTyView,
  SortTyView,
});
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
