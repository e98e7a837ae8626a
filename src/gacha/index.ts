/*
 * Provides the gacha window and its picker windows to the registry under their class names, and
 * extends the `Registry` interface by the same classes for the type checker.
 */
import { type Provided, provide } from '@/core/registry';
import {
  Chouka_roleSelect_DetailWin,
  Chouka_roleSelect_SelectWin,
  Chouka_SqRoleSelect_DetailWin,
  Chouka_SqRoleSelect_SelectWin,
  PetAssignWin,
  PetSelectWin,
} from './pickers/windows';
import { Choukachi_MWin } from './window/Choukachi_MWin';

const classes = provide({
  Choukachi_MWin,
  Chouka_roleSelect_DetailWin,
  Chouka_roleSelect_SelectWin,
  Chouka_SqRoleSelect_DetailWin,
  Chouka_SqRoleSelect_SelectWin,
  PetAssignWin,
  PetSelectWin,
});
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
