/*
 * Hands the window and page classes to the registry under their own names and widens the Registry
 * type to match, so a class joins both by joining the list.
 */
import { type Provided, provide } from '@/core/registry';
import { HuoDongZaiLinWin, XingHongDuiHuang_Sub, XinghongZaiLin_Sub } from './HuoDongZaiLinWin';
import {
  HuoDongBox_ReflowActivity,
  HuoDongBox_ReflowTask,
  HuoDongBox_ReflowTeam,
  HuoDongBox_SvrReflowReward,
} from './ReturnPages';

const classes = provide({
  HuoDongBox_ReflowActivity,
  HuoDongBox_ReflowTask,
  HuoDongBox_ReflowTeam,
  HuoDongBox_SvrReflowReward,
  HuoDongZaiLinWin,
  XingHongDuiHuang_Sub,
  XinghongZaiLin_Sub,
});
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
