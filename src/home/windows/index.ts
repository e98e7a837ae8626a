/*
 * Registers the window classes of the home under their own names, so that code elsewhere can reach
 * them through the registry.
 */
import { type Provided, provide } from '@/core/registry';
import { HouseWin_BuildBuff } from './HouseWin_BuildBuff';
import { HouseWin_BuildDetail } from './HouseWin_BuildDetail';
import { HouseWin_BuildFactory } from './HouseWin_BuildFactory';
import { HouseWin_BuildFactoryTip } from './HouseWin_BuildFactoryTip';
import { HouseWin_BuildModel } from './HouseWin_BuildModel';
import { HouseWin_Dormitory } from './HouseWin_Dormitory';
import { HouseWin_DormitoryCard } from './HouseWin_DormitoryCard';
import { HouseWin_Wood } from './HouseWin_Wood';
import { HouseWin_WoodDetail } from './HouseWin_WoodDetail';
import { jiayuanWindow } from './jiayuanWindow';

const classes = provide({
  jiayuanWindow,
  HouseWin_BuildBuff,
  HouseWin_BuildDetail,
  HouseWin_BuildFactory,
  HouseWin_BuildFactoryTip,
  HouseWin_BuildModel,
  HouseWin_Dormitory,
  HouseWin_DormitoryCard,
  HouseWin_Wood,
  HouseWin_WoodDetail,
});
/**
 * Derived from the object passed to provide, so a window added there is typed in the registry too
 * and needs no second list.
 */
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
