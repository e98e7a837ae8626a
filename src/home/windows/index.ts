import { type Provided, provide } from '@/core/registry';
import { HouseWin_BuildFactory } from './HouseWin_BuildFactory';
import { HouseWin_BuildFactoryTip } from './HouseWin_BuildFactoryTip';
import { HouseWin_BuildModel } from './HouseWin_BuildModel';
import { jiayuanWindow } from './jiayuanWindow';

const classes = provide({ jiayuanWindow, HouseWin_BuildFactory, HouseWin_BuildFactoryTip, HouseWin_BuildModel });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
