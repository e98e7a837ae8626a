/*
 * Registers the dungeon's windows and the blessing card, so that other modules can reach them by
 * name without importing them.
 */
import { type Provided, provide } from '@/core/registry';
import { BlessingCard } from './altars/BlessingCard';
import { DungeonsGujitan } from './altars/DungeonsGujitan';
import { DungeonsJitanTip } from './altars/DungeonsJitanTip';
import { DungeonsYuyanTip } from './altars/DungeonsYuyanTip';
import { DungeonsWindow } from './entry/DungeonsWindow';
import { DxcLoading } from './loading/DxcLoading';
import { DungeonsEventEndWin } from './rooms/DungeonsEventEndWin';
import { DungeonsEventSelectWin } from './rooms/DungeonsEventSelectWin';
import { DungeonsRoutineTip } from './rooms/DungeonsRoutineTip';

/**
 * The property names become the lookup names, so renaming a class here changes what callers must
 * ask for.
 */
const classes = provide({
  DungeonsWindow,
  DxcLoading,
  DungeonsRoutineTip,
  DungeonsEventSelectWin,
  DungeonsEventEndWin,
  DungeonsJitanTip,
  DungeonsGujitan,
  DungeonsYuyanTip,
  BlessingCard,
});
/**
 * Derives the registry's types from the object above, which keeps both in step when a class is
 * added.
 */
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
